namespace Lumipa.Hospital;

/// <summary>A pad is laid under each eye. They soak up the tears and go into the box.</summary>
public sealed class TearCare : EyeStep
{
    const float Soaking = 3;
    readonly TrashBox trashBox = Aids.Trash();
    readonly TearPad[] pads = [new(), new()];
    readonly TearMark[] tearMarks = [new(), new()];

    protected override void OnCreate()
    {
        for (int side = 0; side < 2; side++)
        {
            var under = OnEye(side, "tear");
            under.Position.Y = -0.55f;
            under.Add(tearMarks[side]);
            under.Active = false;
            Node.Add(new Node($"pad {side}") { pads[side], new Circle(0.8f) }.Hidden());
        }
        Node.Add(new Node("trash", -4) { trashBox });
    }

    /// <summary>The tears are seen as soon as the microscope goes.</summary>
    protected override void OnEnable()
    {
        foreach (var mark in tearMarks) mark.Node.Active = true;
    }

    public override async Flow Play()
    {
        Patient.Mood("sad", "sad");
        foreach (var pad in pads)
        {
            foreach (var mark in tearMarks) mark.IsWaiting = true;
            await supportHand.In(pad);
            var place = await pad.UntilLanded();
            foreach (var mark in tearMarks) mark.IsWaiting = false;
            place.Node.Need<TearMark>().AttachPad(pad);
        }
        Sounds.Play("eye_8_pad_absorbed");
        Patient.Mood("closed", "smile");
        await All(pads.Select(p => p.MakeDirty(Soaking)));
        foreach (var pad in pads) pad.ComeOff(Node);
        await trashBox.Come();
        await All(pads.Select(p => trashBox.ThrowTrash(p, "eye_8_pad_throw")));
        await trashBox.Leave();
        Voice("eye_8_{0}_joy");
        Patient.Mood("happy", "laugh");
        Aids.Praise("eye_8_particle", Patient.Bone("face").WorldPosition);
        await Seconds(1.2f);
        Patient.Mood();
        Room.Zoom(1);
    }
}

/// <summary>A tear stain. Its outline glimmers as long as a pad is wanted there.</summary>
public sealed class TearMark : Component
{
    readonly Node stain = new("stain") { new Sprite(EyeStep.Art + "tear") },
        line = new Node("line") { new Sprite(new Picture(EyeStep.Art + "tear_pad").Silhouette(Paint.White)) }.Faded(0.5f).Hidden();
    readonly DropTarget place;

    public TearMark() => place = new() { Wants = t => t is TearPad && line.Active, Reach = 0.7f };

    protected override void OnCreate()
    {
        Node.Add(place);
        Node.Add(stain);
        Node.Add(line);
    }

    public bool IsWaiting { set => line.Active = value && place.Held is null; }

    public void AttachPad(TearPad pad)
    {
        Sounds.Play("eye_8_pad_stick");
        Effects.Play(Effects.Sparkle(size: 0.6f), Node.WorldPosition);
        stain.FadeTo(0, 0.3f);
        pad.Node.MoveInto(Node);
    }
}

/// <summary>Clean it can be laid under an eye, dirty it can be thrown away.</summary>
public sealed class TearPad : HospitalTool
{
    readonly Node clean = new("clean") { new Sprite(EyeStep.Art + "tear_pad") };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("dirty") { new Sprite(EyeStep.Art + "tear_pad:dirty") });
        Node.Add(clean);
    }

    public async Flow MakeDirty(float seconds) => await clean.FadeTo(0, seconds);

    /// <summary>It can be peeled off; let go beside the box it hops back to where it stuck.</summary>
    public void ComeOff(Node into)
    {
        WayHome = null;
        Taken += () => { Node.MoveInto(into); returnPos = Position; };
        IsReady = ShowsWay = true;
    }
}
