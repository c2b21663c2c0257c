namespace Lumipa.Hospital;

/// <summary>Five leaves have got caught in the ear. Tweezers pick them out, one after the other, and drop them into the box.</summary>
public sealed class EarLeafCare : EarStep
{
    const int Leaves = 5;
    static readonly Vector2 besideBox = new(-0.9f, 0.3f);
    readonly TrashBox trashBox = Aids.Trash();
    readonly RemoverPincette pincette = new();
    readonly List<DabSpot> inEar = [];

    protected override void OnCreate()
    {
        Room.Node.Add(new Node("ear") { new NearEar(Visit) }.Hidden());
        for (int i = 0; i < Leaves; i++)
        {
            var leaf = new EarLeaf(i);
            Ear.Bone($"leaf_{i}").Add(new Node("leaf") { leaf });
            leaf.Touched += _ => Grab(leaf);
            inEar.Add(leaf);
        }
        pincette.Landed += _ => { if (pincette.Held is null) Run(ComeOut()); };      // there was nothing to throw away
        Node.Add(new Node("trash", UnderEar) { trashBox });
        Node.Add(new Node("pincette") { pincette, new Dab { Tip = new Circle(0.4f), Spots = pincette.Wanted }, new Box(1.4f, 2.2f) { Offset = new(0.3f, -0.9f) } }.Hidden());
    }

    void Grab(EarLeaf leaf)
    {
        Sounds.Play("ear_1_tong");
        Ear.Flinch();
        inEar.Remove(leaf);
        pincette.Grab(leaf.Node);
    }

    public override async Flow Play()
    {
        Patient.Play("ill_ear", loop: true);
        await Seconds(0.5f);
        Voice("ear_1_{0}_surprise");
        await Room.Zoom(Near, new(0, 0.4f));
        Sounds.Play("ear_1_mark");
        await Patient.Node.Squash(0.05f);
        Room.Zoom(1);
        await Ear.Come();
        Room.IsCleared = true;
        supportHand.Node.Position.X = UnderEar;
        pincette.Look(inEar);
        await supportHand.In(pincette);
        for (int i = 0; i < Leaves; i++)
        {
            await Until(() => pincette.Held is not null);
            await trashBox.Come();
            await pincette.UntilLanded();
            var leaf = pincette.Release();
            pincette.Look(inEar);
            if (i < Leaves - 1) Run(ComeOut());
            await trashBox.Swallow(leaf, "ear_1_leaf_throw");
            Ear.Enjoy();
        }
        await All(trashBox.Leave(), pincette.Leave(Away));
    }

    /// <summary>The tweezers wait beside the box for the next leaf.</summary>
    async Flow ComeOut()
    {
        await pincette.Node.HopBack(besideBox);
        pincette.IsReady = true;
    }
}

public sealed class EarLeaf(int number) : DabSpot
{
    protected override void OnCreate()
    {
        Node.Add(new Circle(0.55f));
        Node.Add(new Sprite("hospital/common/tools/leaf:" + (number % 3) switch { 0 => "green", 1 => "yellow", _ => "red" }));
    }
}

public sealed class RemoverPincette() : Pincette(EarStep.Art + "tweezers")
{
    readonly List<DabSpot> wanted = [];

    /// <summary>What it can pick up now; nothing while it holds something.</summary>
    public IReadOnlyList<DabSpot> Wanted => wanted;

    public void Look(IEnumerable<DabSpot> leaves)
    {
        wanted.Clear();
        wanted.AddRange(leaves);
    }

    public override void Grab(Node thing)
    {
        wanted.Clear();
        base.Grab(thing);
    }
}
