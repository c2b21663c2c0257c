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
/// comes early; later only as a last call, so that who has found out never sees it. Who only taps asks her with each tap to go there.
/// </summary>
public sealed class SwipeHint : Component
{
    const float Early = 7, LastCall = 4.4f, InReach = 3.4f, TooLate = 2.2f, Apart = 1.6f, Asked = 2.4f;
    const int First = 4, AfterCrash = 3, Vain = 3;

    readonly SwipeGuide guide = new() { playOnWake = false, loop = false, startDelay = 0, IsLed = true };
    float shownAt = -Apart, askedUntil;
    int early = First, taps;

    public required PlayerController Hero { get; init; }

    protected override void OnCreate()
    {
        Node.Add(new Node("hand") { guide });
        Hero.Tapped += () =>
        {
            if (++taps >= Vain) askedUntil = Clock.Time + Asked;
            if (Hero.CanMove) Hero.Body.Press(1);
        };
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
        if (!Hero.CanMove || !Hero.Stands || Hero.Way.Wanted(Hero.Node.Position.X) is not var (row, far) || row == Hero.Row) return;
        bool isUp = row < Hero.Row;
        if (!Hero.Way.LeadsOn(Hero.Node.Position.X, Hero.Row, isUp)) return;
        if (Clock.Time < askedUntil && far < InReach)
        {
            askedUntil = 0;
            Hero.Go(isUp);
        }
        else if (Clock.Time - shownAt > Apart && far > TooLate && far < (early > 0 || taps > 1 ? Early : LastCall)) Show(isUp);
    }

    void Show(bool isUp)
    {
        (guide.IsUp, shownAt, early) = (isUp, Clock.Time, early - 1);
        guide.StartHandGuide();
    }
}
