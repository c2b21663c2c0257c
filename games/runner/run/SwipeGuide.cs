namespace Lumipa.Runner;

/// <summary>A little hand that slides up or down beside the hero: quick, so that there is time to copy it.</summary>
public sealed class SwipeGuide : HandsGuide
{
    const float Way = 1.5f;

    public bool IsUp { get; set; } = true;

    protected override async Flow Show()
    {
        float half = IsUp ? Way / 2 : -Way / 2;
        Hand.Position = new(0, -half);
        await Hand.FadeTo(1, 0.15f);
        Press(leavesTrail: true);
        await Seconds(0.12f);
        await Hand.MoveY(half, 0.4f).Ease(InOutQuad);
        await Seconds(0.08f);
        Lift();
        await Hand.FadeTo(0, 0.2f);
    }
}

/// <summary>
/// Helps while the run goes on: the hand shows the way to the floor of the jelly. At first, after a crash and for whoever taps in vain it
/// comes early; later only as a last call, so that who has found out never sees it.
/// </summary>
public sealed class SwipeHint : Component
{
    const float Early = 7, LastCall = 4.4f, TooLate = 2.2f, Apart = 1.6f;
    const int First = 4, AfterCrash = 3;

    readonly SwipeGuide guide = new() { playOnWake = false, loop = false, startDelay = 0, IsLed = true };
    float shownAt = -Apart;
    int early = First, taps;

    public required PlayerController Hero { get; init; }

    protected override void OnCreate()
    {
        Node.Add(new Node("hand") { guide });
        Hero.Tapped += () => taps++;
        Hero.Swiped += _ =>
        {
            taps = 0;
            if (Clock.Time - shownAt > Apart) early--;
        };
    }

    /// <summary>Something has gone wrong: the next times it comes early again.</summary>
    public void Comfort() => early = AfterCrash;

    protected override void OnUpdate()
    {
        Node.Position = Hero.Node.Position + new Vector2(2.5f, 1.2f);
        if (!Hero.CanMove) guide.StopHandGuide();
        if (!Hero.CanMove || !Hero.Stands || Clock.Time - shownAt < Apart || Hero.Way.Wanted(Hero.Node.Position.X) is not var (row, far) || row == Hero.Row) return;
        bool isUp = row < Hero.Row;
        if (far < TooLate || far > (early > 0 || taps > 1 ? Early : LastCall) || !Hero.Way.LeadsOn(Hero.Node.Position.X, Hero.Row, isUp)) return;
        (guide.IsUp, shownAt, taps, early) = (isUp, Clock.Time, 0, early - 1);
        guide.StartHandGuide();
    }
}
