namespace Lumipa.Hospital;

/// <summary>The empty bag of the drip goes into the trash box, and a full one onto its hook.</summary>
public sealed class DripCare : Component
{
    const float BagSize = 1.25f, Press = 0.2f;
    static readonly Vector2 place = new(0, 0.35f), trashPlace = new(-4, 0);
    readonly CloseUp popup = Aids.CloseUp(HospitalizeActivity.Art + "room", HospitalData.Instance.Visit, aside: 1.4f);
    readonly TrashBox trash = Aids.Trash();
    readonly Node tube = new Node("tube").Faded(HospitalizeActivity.DryTube);
    readonly EmptyBag empty = new();
    readonly FullBag full = new();
    readonly GuideLine hook;

    public DripCare() => hook = new(full, HospitalizeActivity.Art + "bag:full");

    public required SupportHand supportHand { get; init; }

    protected override void OnCreate()
    {
        var pole = new Node("pole", -Drip.Hook.X, -Drip.Hook.Y) { new Sprite("hospital/common/tools/stand").ShowIn(popup.Mask) };
        popup.Inside.Add(new Node("stand", place.X, place.Y) { pole }.Sized(BagSize));
        var line = new Line(0.14f, Paint.Teal).ShowIn(popup.Mask);
        line.Hang(place - new Vector2(0, 1.25f), new(-5, -1.6f), 0.8f);
        tube.Add(line);
        popup.Inside.Add(tube);
        popup.Inside.Add(new Node("hook", place.X, place.Y) { hook }.Sized(BagSize));
        popup.Inside.Add(Bag("empty", empty).Moved(place.X, place.Y).Sized(BagSize));
        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("trash", trashPlace.X, trashPlace.Y) { trash });
        empty.Taken += () => empty.Node.MoveInto(Node);         // in front of the frame and the box
        Node.Add(Bag("full", full).Moved(0, 0.8f).Sized(BagSize).Hidden());
    }

    static Node Bag(string look, HospitalTool tool) => new(look + " bag") { tool, new Sprite(HospitalizeActivity.Art + "bag:" + look), new Box(1.5f, 2.2f) };

    public async Flow Play()
    {
        Run(trash.Come());
        await popup.Come();
        empty.IsReady = true;
        await trash.ThrowTrash(empty, "ward_1_sap_put_in");
        Run(trash.Leave());

        Sounds.Play("narr_vet_31");
        await hook.Fill(supportHand);
        await Stick();
        await Seconds(1);
        await popup.Leave();
    }

    async Flow Stick()
    {
        full.Node.MoveInto(popup.Inside);
        await full.Node.MoveBy(0, -Press, 0.5f);
        tube.FadeTo(1, 0.5f);
        Sounds.Play("ward_2_ward");
        Sounds.Play("ward_2_ward_stick");
        Effects.Play(Effects.Bubbles(Paint.Teal), full.Node.WorldPosition - new Vector2(0, 1.4f));
        await full.Node.Squash();
    }
}

public sealed class FullBag : HospitalTool
{
    public FullBag() => Sound = new() { Select = "ward_1_sap_out" };
}

public sealed class EmptyBag : HospitalTool
{
    public EmptyBag() => (StaysWhereDropped, ShowsWay, Sound) = (true, true, new() { Select = "ward_1_sap_out" });
}
