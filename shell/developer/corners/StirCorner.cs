namespace Shell;

/// <summary>A tool that rubs: the dough turns only while the hand stirs.</summary>
public sealed class StirCorner : Corner
{
    readonly RubSpot dough = new() { Seconds = 3 };
    readonly Tool whisk = new() { ShowsWay = true, Sound = ToolSounds.Of("sandbox_whisk") };

    public override string Title => "Tool, Rub, IdleHint";
    public override string Task => "Stir the dough";

    protected internal override void Build()
    {
        var bowl = new Node("bowl", -1, -1.5f) { new Sprite("cast/things/bowl"), new Circle(0.8f), dough }.Sized(1.8f);
        dough.Finished += () => Effects.Play(Effects.Sparkle(), bowl.Position);
        Add(bowl);
        Add(new Node("whisk", 3, 0) {
            new Sprite("cast/things/whisk") { Order = 1 }, new Circle(0.7f), whisk,
            new Rub { Spots = [dough], Noise = "sandbox_whisk" },
        });
    }

    protected override void OnStart() => Run(whisk.Come(new(8, 0)));

    public override void Try(Play play)
    {
        play.Rub(whisk, 4, over: dough);
        Check(dough.IsFinished, "four seconds of stirring are enough");
        play.Until(() => whisk.IsReady, "the whisk is back");
    }
}
