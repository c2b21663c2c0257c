namespace Lumipa.Hospital;

/// <summary>A sore place on the rabbit: ointment soothes it, then it takes one pad.</summary>
public sealed class FurHurtPoint : DabSpot
{
    const float SoreSize = 0.62f, GelSize = 0.62f;

    /// <summary>The patient's places where the fur is sore.</summary>
    internal static readonly int[] Places = [0, 1, 3, 6, 7, 8];

    readonly Node sore = new Node("sore") { new Sprite("hospital/common/tools/sore") }.Sized(SoreSize), gel = new Node("gel") { new Sprite("hospital/common/tools/gel") }.Sized(0);
    readonly DropTarget place = new() { Wants = tool => tool is FurPad, HoldsOne = true, Reach = 0.9f, Enabled = false };

    public FurHurtPoint(int index)
    {
        Slot = $"spot_{index}";
        Touched += _ => Soothe();
    }

    /// <summary>Where it is, and what shows its pad.</summary>
    public string Slot { get; }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.4f));
        Node.Add(sore, gel);
        Node.Add(place);
    }

    void Soothe()
    {
        Sounds.Play("fur_2_oinment_stick");
        Effects.Play(Effects.Ring(Paint.Teal, 0.7f), Node.WorldPosition);
        sore.Animate().Wait(0.2f).ScaleTo(0.5f * SoreSize, 0.4f);
        gel.ScaleTo(GelSize, 0.5f).Ease(OutBack);
    }

    /// <summary>Now it waits for a pad.</summary>
    public void Open()
    {
        place.Enabled = true;
        gel.PulseTwice(1.15f);
    }

    /// <summary>The pad stays on the rabbit, wherever that goes.</summary>
    public void AttachPad(Puppet rabbit)
    {
        Sounds.Play("fur_3_pad_stick");
        Effects.Play(Effects.Sparkle(size: 0.8f), Node.WorldPosition);
        rabbit.Slot(Slot).Look = "pad";
        Node.Active = false;
    }
}

/// <summary>Ointment for each sore place.</summary>
public sealed class OintmentCare(FurHurtPoint[] wounds) : TreatmentStep
{
    const float Near = 1.1f;
    static readonly Vector2 middle = new(0.4f, 0.25f), tip = new(0, 1.25f);
    readonly HospitalTool ointment = new(stays: true) { Slant = () => 28 };
    Dab spreading = null!;

    protected override void OnCreate()
    {
        foreach (var wound in wounds) Patient.Bone(wound.Slot).Add(new Node("wound") { wound });
        spreading = new() { Tip = new Circle(0.32f) { Offset = tip }, Spots = wounds };
        Node.Add(new Node("ointment") { ointment, spreading, new Box(1.4f, 2.5f) { Offset = new(0, 0.2f) }, new Sprite(FurScene.Art + "ointment") }.Sized(0.82f).Hidden());
        foreach (var wound in wounds) wound.Touched += _ => ointment.Node.Wobble(0.04f, 0.1f);
    }

    public override async Flow Play()
    {
        await Room.Zoom(Near, middle, 1);
        Sounds.Play("narr_vet_15_rabbit");
        wounds.Select(w => w.Node).Ripple();
        await supportHand.In(ointment);
        await spreading.UntilFinished();
        Patient.Play("relieved_2", loop: true);
        await ointment.Leave(Away);
    }
}

/// <summary>The hand brings a stack of pads, and waits until the last one is taken.</summary>
public sealed class FurPadCare(FurHurtPoint[] wounds) : TreatmentStep
{
    readonly FurPad[] pads = [.. wounds.Select(_ => new FurPad())];
    readonly PadStack stack = new(wounds.Length - 1);

    protected override void OnCreate()
    {
        Node.Add(new Node("stack") { stack }.Hidden());
        foreach (var pad in pads) Node.Add(new Node("pad") { pad, new Circle(0.8f), new Sprite(FurScene.Art + "pad") }.Sized(FurPad.Small).Hidden());
    }

    public override async Flow Play()
    {
        foreach (var wound in wounds) wound.Open();
        foreach (var (i, pad) in pads.Index())
        {
            stack.Left = pads.Length - 1 - i;
            supportHand.StaysUp = pad != pads[^1];
            await supportHand.In(pad, stack);
            var place = await pad.UntilLanded();
            pad.Node.Active = false;
            place.Node.Need<FurHurtPoint>().AttachPad(Patient);
            Sounds.Play("fur_3_rabbit_surprise");
            Patient.Play("giggle");
            Patient.Queue("relieved_2", loop: true);
        }
        Room.Zoom(1, seconds: 1);
        Aids.Praise("fur_3_particle", Patient.Bone("face").WorldPosition, 2.4f);
        Patient.Play("glad", loop: true);
        await Seconds(1.4f);
    }
}

public sealed class FurPad : HospitalTool
{
    internal const float Small = 0.62f;
}

/// <summary>The pads that are still to come, below the one that is offered.</summary>
public sealed class PadStack(int most) : ToolCase
{
    const float Thick = 0.13f;

    protected override void OnCreate()
    {
        for (int i = most; i > 0; i--) Node.Add(new Node("pad", 0, -Thick * i) { new Sprite(FurScene.Art + "pad") }.Sized(FurPad.Small));
    }

    /// <summary>So many.</summary>
    public int Left { set { for (int i = 0; i < most; i++) Node.Children[i].Active = most - i <= value; } }
}
