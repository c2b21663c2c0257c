namespace Shell;

/// <summary>One button switches a mixer on for a while, the other one has to be held.</summary>
public sealed class PowerCorner : Corner
{
    readonly PowerButton power = new(), pump = new() { IsToBeHeld = true };
    readonly Node mixer = new("mixer", -3.4f, 0.6f) { new Sprite("cast/kitchen/mixer:0") }, star = new Node("star", 3.4f, 1) { new Sprite("cast/ui/star:gold") }.Sized(0.4f);

    public override string Title => "PowerButton";
    public override string Task => "Press the first, hold the second";

    protected internal override void Build()
    {
        Add(mixer);
        Add(star);
        Add(new Node("power", -3.4f, -1.9f) { power }.Hidden());
        Add(new Node("pump", 3.4f, -1.9f) { pump }.Hidden());
    }

    protected override void OnStart()
    {
        Run(Mix());
        Run(pump.Come());
    }

    async Flow Mix()
    {
        await power.Come(new(-6, 0));
        await power.UntilOn();
        using (mixer.Animate().MoveBy(0, 0.1f, 0.06f).MoveBy(0, -0.1f, 0.06f).Loop()) await power.Work(2);
        await power.Leave(new(-6, 0));
    }

    protected override void OnUpdate() { if (pump.IsRunning && star.Scale.X < 2) star.Scale += new Vector2(Clock.Step / 2); }

    public override void Try(Play play)
    {
        play.Until(() => power.IsReady && pump.IsReady, "both are there");
        play.Tap(power);
        play.Wait(1);
        Check(power.IsRunning, "the mixer runs by itself");
        play.Press(pump);
        play.Wait(1.5f);
        play.Picture("sandbox_power");
        play.Release();
        play.Wait(0.2f);
        Check(!pump.IsRunning && star.Scale.X > 1, "the star grows only while the button is held");
        play.Until(() => !power.IsRunning && !power.IsOn, "the mixer has done its work");
    }
}
