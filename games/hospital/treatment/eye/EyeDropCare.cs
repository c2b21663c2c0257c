namespace Lumipa.Hospital;

/// <summary>The eye is still red. Five drops, one for each tap, and it is clear.</summary>
public sealed class EyeDropCare : EyeStep
{
    const int Drops = 5;
    static readonly Vector2 above = new(0.1f, 1.35f);
    readonly EyeDrop eyeDrop = new();
    readonly DropTarget dropArea;

    public EyeDropCare() => dropArea = new() { Wants = t => t == eyeDrop, Reach = 2.2f, TakesAnyPart = true };

    protected override void OnCreate()
    {
        Node.Add(new Node("drop area", above.X, above.Y) { dropArea });
        Node.Add(new Node("eye drop") { eyeDrop, new Box(1.4f, 2) { Offset = new(0, 0.9f) } }.Sized(0.85f).Hidden());
    }

    public override async Flow Play()
    {
        Look("idle", loop: true);
        await supportHand.In(eyeDrop);
        await eyeDrop.UntilLanded();
        for (int drop = 1; drop <= Drops; drop++)
        {
            if (drop > 1) await eyeDrop.UntilTapped();
            await eyeDrop.LetDropFall();
            Sounds.Play("eye_7_eyewash");
            Effects.Play(Effects.Splash(Paint.Sky), new(above.X, -0.3f));
            Look("blink");
            await Patient.Node.Find<Redness>()!.Node.FadeTo(1 - drop / (float)Drops, 0.3f);
        }
        Aids.Praise("eye_7_particle", Vector2.Zero, 2);
        Look("wink");
        Effects.Play(Effects.Hearts(), new(0, 0.5f));
        await eyeDrop.Leave(Away);
        Look("happy", loop: true);
        await Seconds(1);
    }
}

/// <summary>Over the eye it stays, and each tap squeezes out one drop.</summary>
public sealed class EyeDrop : HospitalTool
{
    const float Falls = 0.35f;
    readonly UserInput tap = new() { useClick = true, Interactable = false };
    readonly Node bottle = new("bottle") { new Sprite(EyeStep.Art + "eye_drop") }, drop = new Node("drop") { new Sprite(EyeStep.Art + "drop") }.Hidden();
    IdleHint hint = null!;
    int taps;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(drop);
        Node.Add(bottle);
        Node.Add(new Node("squeeze", 0, 0.9f) { tap, new Circle(1.2f) });
        Node.Add(hint = new IdleHint { Every = 3, Show = () => bottle.Wobble(), TapsAt = new(0.2f, 0.9f), Enabled = false });
        tap.onPress += _ =>
        {
            taps++;
            Sounds.Play("eye_7_squeeze");
        };
    }

    /// <summary>Waits for the next tap; one that came too early counts, too.</summary>
    public async Flow UntilTapped()
    {
        tap.Interactable = hint.Enabled = true;
        await Until(() => taps > 0);
        taps = 0;
        hint.Enabled = false;
    }

    public async Flow LetDropFall()
    {
        tap.Interactable = true;
        await bottle.ScaleTo(new Vector2(0.88f, 1.08f), 0.15f);
        bottle.ScaleTo(1, 0.3f).Ease(OutBack);
        (drop.Active, drop.Position) = (true, new(0, -0.2f));
        await drop.PopIn(1, 0.2f);
        await drop.MoveBy(0, -2, Falls).Ease(InQuad);
        drop.Active = false;
    }
}
