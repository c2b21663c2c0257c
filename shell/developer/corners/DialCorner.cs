namespace Shell;

/// <summary>A knob makes the picture sharp, a lever lights its lamps and springs back, a reel pulls up what hangs on its line.</summary>
public sealed class DialCorner : Corner
{
    const float Deep = -1.9f, High = 1.2f;
    const int Circles = 3;
    readonly Dial knob = new() { Goal = 360 }, lever = new() { Goal = 90, TurnsBack = true, SpringsBack = 160, Notch = 18 };
    readonly Crank reel = new();
    readonly Node soft = new("soft") { new Sprite(new Picture("cast/ui/star").Soft(0.3f)) }, sharp = new("sharp") { new Sprite("cast/ui/star") }, hook = new("hook", 0, Deep);
    readonly Sprite[] lamps = [.. Enumerable.Range(0, 5).Select(_ => new Sprite("cast/ui/star:empty"))];
    int pulled, caught;

    public override string Title => "Dial, Crank";
    public override string Task => "Turn the knob, pull the lever, wind up the line";

    protected internal override void Build()
    {
        Add(new Node("view", -4, 1.3f) { soft, sharp }.Sized(1.5f));
        Add(new Node("knob", -4, -1.1f) { knob, new Circle(0.9f), new Drawing(2, 2, DrawKnob) });

        Add(new Node("box", -0.2f, -1.1f) { new Drawing(1.6f, 1.6f, p => p.Box(Rect.Around(Vector2.Zero, new(1.6f)), Paint.Violet, 0.4f)) });
        Add(new Node("lever", -0.2f, -1.1f) { lever, new Circle(0.6f) { Offset = new(0, 1.7f) }, new Drawing(Rect.Around(new(0, 0.9f), new(1.2f, 2.8f)), DrawLever) }.Turned(45));
        for (int i = 0; i < lamps.Length; i++) Add(new Node("lamp", -1.2f + i * 0.5f, -2.3f) { lamps[i] }.Sized(0.4f));
        lever.Notched += notch => { for (int i = 0; i < lamps.Length; i++) lamps[i].Picture = i < notch ? "cast/ui/star:gold" : "cast/ui/star:empty"; };

        Add(new Node("water", 4.4f, -2.2f) { new Drawing(1.9f, 0.7f, p => p.Oval(Rect.Around(Vector2.Zero, new(1.9f, 0.7f)), Paint.Teal)) });
        hook.Add(new Sprite("cast/things/carrot"));
        var tip = new Node("tip", 4.4f, 2);
        Add(tip);
        Add(new Node("line") { new Cable(0.05f, Paint.Brown, tip, hook) });
        Add(new Node("pond", 4.4f) { hook });
        Add(new Node("reel", 2.6f, -0.6f) { reel, new Circle(0.9f), new Drawing(2, 2.4f, DrawReel) });
        reel.Moved += degrees => hook.Position.Y = Deep + (High - Deep) * Math.Min(1, degrees / 360 / Circles);
        knob.Moved += _ => (soft.Alpha, sharp.Alpha) = (1 - knob.Share * knob.Share, knob.Share);
        sharp.Alpha = 0;
        foreach (var thing in new Turnable[] { knob, lever, reel }) thing.Notched += _ => Sounds.Play("sandbox_notch");
    }

    static void DrawKnob(Painter p)
    {
        p.Circle(Vector2.Zero, 0.9f, Paint.White);
        p.Ring(Vector2.Zero, 0.82f, 0.16f, Paint.Teal);
        p.Line(new(0, 0.15f), new(0, 0.6f), 0.2f, Paint.Ink);
    }

    static void DrawLever(Painter p)
    {
        p.Line(Vector2.Zero, new(0, 1.7f), 0.24f, Paint.Ink);
        p.Circle(new(0, 1.7f), 0.36f, Paint.Red);
        p.Circle(new(-0.1f, 1.8f), 0.1f, Paint.White.Fade(0.7f));
    }

    static void DrawReel(Painter p)
    {
        p.Circle(Vector2.Zero, 0.85f, Paint.Brown);
        p.Ring(Vector2.Zero, 0.45f, 0.12f, Paint.Cream);
        p.Line(Vector2.Zero, new(0, 0.85f), 0.2f, Paint.Ink);
        p.Circle(new(0, 0.85f), 0.26f, Paint.Yellow);
    }

    protected override void OnStart()
    {
        Run(Look());
        Run(Pull());
        Run(Fish());
    }

    async Flow Look()
    {
        while (true)
        {
            await knob.UntilTurned();
            Effects.Play(Effects.Sparkle(), sharp.WorldPosition);
            await Seconds(2);
            await knob.WindBack(1);
        }
    }

    async Flow Pull()
    {
        while (true)
        {
            await lever.UntilTurned();
            pulled++;
            Effects.Play(Effects.Burst(), lever.Position);
            await lever.WindBack(0.6f).Ease(OutBack);
        }
    }

    async Flow Fish()
    {
        while (true)
        {
            await reel.UntilTurned(360 * Circles);
            caught++;
            await hook.Squash();
            Effects.Play(Effects.Hearts(), hook.WorldPosition);
            await reel.WindBack(1);
        }
    }

    public override void Try(Play play)
    {
        Round(play, knob, 1.2f);
        play.Picture("sandbox_dial_sharp");
        Check(knob.Share >= 1, "a whole turn makes it sharp");
        play.Press(lever);
        play.Move(lever.Position + new Vector2(0, 1.7f), 0.3f);
        play.Release();
        play.Wait(1);
        Check(lever.Turned == 0 && pulled == 0, "a lever that is let go half way springs back");
        play.Press(lever);
        play.Move(lever.Position + new Vector2(0, 1.7f), 0.3f);
        play.Move(lever.Position + new Vector2(1.4f, 0.9f), 0.3f);
        Check(pulled == 1, "the lever is down");
        play.Release();
        Round(play, reel, Circles + 0.2f);
        Check(caught == 1, "three turns pull it up");
    }

    static void Round(Play play, Turnable thing, float circles)
    {
        play.Press(thing.Position + new Vector2(0, 0.7f));
        for (float turn = 0; turn < circles; turn += 0.05f)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            play.Move(thing.Position + new Vector2(sin, cos) * 0.7f, 0.05f);
        }
        play.Release();
    }
}
