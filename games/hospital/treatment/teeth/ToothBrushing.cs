namespace Lumipa.Hospital;

/// <summary>A tube puts toothpaste on the brush, and the teeth grow white.</summary>
public sealed class ToothBrushing(ToothLamp lamp) : TeethStep(lamp)
{
    const float TubeTurn = 75;
    static readonly Vector2 above = new(1, 6);
    readonly ToothBrush brush = new();
    readonly Node tube = new Node("tube") { new Sprite(Art + "tooth_paste") }.Turned(TubeTurn).Hidden();
    Scratch dirtyTeethScratch = null!;
    Foam foam = null!;

    protected override void OnCreate()
    {
        dirtyTeethScratch = new()
        {
            Sheets = Mouth.Film, Width = 1.5f, eraseCompleteProgress = 0.75f, Brush = "cast/brushes/bubbles", Noise = "tooth_8_brush_bubble",
            Splash = new Node("foam") { new Particles(Effects.Bubbles(size: 1.2f)) },
        };
        dirtyTeethScratch.onPaintComplete += _ => Mouth.Do("tickle");
        Node.Add(new Node("foam") { (foam = new(dirtyTeethScratch)) });
        Node.Add(new Node("brush") { brush, dirtyTeethScratch }.Hidden());
        Node.Add(tube);
    }

    public override async Flow Play()
    {
        Aids.Praise("tooth_7_particle", new(0, -1));
        await supportHand.In(brush);
        await Squeeze();
        Mouth.Mood("enjoy");
        Lamp.Live("brush");
        await Finish(dirtyTeethScratch);
        Lamp.Live("idle");
        await All(brush.Leave(Away), foam.Burst());
    }

    /// <summary>The brush can be taken when it has its paste.</summary>
    async Flow Squeeze()
    {
        brush.IsReady = false;
        tube.Active = true;
        tube.WorldPosition = brush.Node.WorldPosition + new Vector2(0, 0.4f);
        await tube.SlideIn(above, 0.5f);
        await Seconds(0.5f);
        Sounds.Play("tooth_8_tube");
        tube.Squash(0.15f);
        await brush.TakePaste();
        await tube.SlideOut(above, 0.5f);
        tube.Active = false;
        brush.IsReady = true;
    }
}

/// <summary>It hums in the hand, and its paste turns to foam at the first touch.</summary>
public sealed class ToothBrush : TeethTool
{
    readonly Node paste = new Node("paste", 0, 0.1f) { new Sprite(TeethStep.Art + "paste") }.Hidden();

    public ToothBrush() : base("tooth_brush", "tooth_8_brush_elec") => Body.Add(paste);

    public Tween TakePaste() => paste.PopIn(1, 0.5f);

    protected override void OnTaken()
    {
        if (paste.Active) Effects.Play(Effects.Puff(size: 0.6f), Node.WorldPosition);
        paste.Active = false;
    }

    protected override void OnUpdate() => Body.Position.X = IsHeld ? 0.03f * MathF.Sin(Clock.Time * 90) : 0;
}
