namespace Shell;

/// <summary>A tool that rubs: the dough turns only while the hand stirs.</summary>
public sealed class StirCorner : Corner
{
    const float Turns = -1080;
    static readonly Vector2 grip = new(0.35f, 0.45f);
    readonly RubSpot dough = new() { Seconds = 3 };
    readonly Tool whisk = new() { ShowsWay = true, Sound = ToolSounds.Of("sandbox_whisk") };
    readonly Node swirl = new("swirl") { new Drawing(1.4f, 1.4f, DrawSwirl) };

    public override string Title => "Tool, Rub, IdleHint";
    public override string Task => "Stir the dough";

    protected internal override void Build()
    {
        var seenFromTheSide = new Node("dough", 0, 0.56f) { swirl };
        seenFromTheSide.Scale = new(1, 0.3f);
        var bowl = new Node("bowl", -1, -1.5f) { new Sprite("cast/things/bowl"), new Circle(0.7f) { Offset = new(0, 0.6f) }, dough, seenFromTheSide }.Sized(1.8f);
        dough.Progressed += share => swirl.Turn = Turns * share;
        dough.Finished += () => Effects.Play(Effects.Sparkle(), bowl.Position);
        Add(bowl);
        Add(new Node("whisk", 3, 0) {
            whisk, new Rub { Spots = [dough], Tip = new Circle(0.4f), Noise = "sandbox_whisk" }, new Circle(0.8f) { Offset = grip },
            new Node("upside down", grip.X, grip.Y) { new Sprite("cast/things/whisk") { Order = 1 } }.Turned(180),
        });
    }

    static void DrawSwirl(Painter p)
    {
        p.Circle(Vector2.Zero, 0.68f, Paint.Cream);
        for (int i = 0; i < 3; i++) p.Arc(Vector2.Zero, 0.2f + i * 0.17f, 0.07f, i * 120, 200, Paint.Sand);
    }

    protected override void OnStart() => Run(whisk.Come(new(8, 0)));

    public override void Try(Play play)
    {
        play.Press(whisk);
        play.RubOn(2, Play.PlaceOf(dough) + grip);
        play.Picture("sandbox_stir");
        play.RubOn(2, Play.PlaceOf(dough) + grip);
        play.Release();
        Check(dough.IsFinished, "four seconds of stirring are enough");
        play.Until(() => whisk.IsReady, "the whisk is back");
    }
}
