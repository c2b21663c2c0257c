namespace Lumipa.Runner;

/// <summary>A little hand that leads the hero somewhere: quick, so that there is time to copy it.</summary>
public sealed class FlightGuide : HandsGuide
{
    public required FlyingPlayer Hero { get; init; }

    protected override async Flow Show()
    {
        Hand.WorldPosition = Hero.Node.Position;
        await Hand.FadeTo(1, 0.12f);
        Press(leavesTrail: true);
        await Seconds(0.1f);
        await Hand.MoveToWorld(Hero.IsInRed ? Hero.WayOut : Hero.Boss.Items.Next ?? Hero.WayOut, 0.35f).Ease(InOutQuad);
        await Seconds(0.25f);
        Lift();
        await Hand.FadeTo(0, 0.15f);
    }
}

/// <summary>
/// Helps while the fight goes on: whoever hovers in the red without a finger is shown the way out, and whoever does nothing for long the way to
/// what drifts by. Who has found out is left alone for a while.
/// </summary>
public sealed class FlightHint : Component
{
    const float Idle = 1.2f, Bored = 6, Follows = 3, Trusts = 15;

    readonly FlightGuide guide;
    readonly FlyingPlayer hero;
    float idle, shownAt = -Follows;
    bool wasRed;

    public FlightHint(FlyingPlayer hero) => (this.hero, guide) = (hero, new FlightGuide { Hero = hero, playOnWake = false, loop = false, startDelay = 0, IsLed = true });

    protected override void OnCreate() => Node.Add(new Node("hand") { guide });

    protected override void OnUpdate()
    {
        idle = Pointer.IsDown ? 0 : idle + Clock.Step;
        if (wasRed && !hero.IsInRed && Pointer.IsDown && Clock.Time - shownAt > Follows) shownAt = Clock.Time + Trusts;
        wasRed = hero.IsInRed;
        bool isBored = idle > Bored && hero.Boss.Items.Next is not null;
        if (!hero.CanMove || !isBored && (idle < Idle || !hero.IsInRed || Clock.Time - shownAt < Follows)) return;
        (shownAt, idle) = (Clock.Time, 0);
        guide.StartHandGuide();
    }
}
