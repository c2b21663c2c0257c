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
/// Helps while the run goes on: the hand shows the way to the floor of the jelly, and until somebody answers, the way comes slower. Whoever
/// needs the hand, has crashed or taps in vain sees it early; who has found out, only if he would run into something. Who only taps asks her with each
/// tap to go there.
/// </summary>
public sealed class SwipeHint : Component
{
    const float InReach = 3.4f, TooLate = 2.2f, LastCall = 4.6f, Apart = 1.6f, Asked = 2.4f;

    /// <summary>Beside the upper floor the hand stays below what is counted up there.</summary>
    const float Highest = 1.8f;
    const int First = 4, AfterCrash = 3, Vain = 3, Patient = 3;

    /// <summary>So slow the way comes while the hand waits for an answer: the nearer something that hurts is, the slower. And so long at most.</summary>
    const float Slow = 0.6f, Slowest = 0.12f, Near = 1.4f, Far = 6, Waits = 3.2f;

    readonly SwipeGuide guide = new() { playOnWake = false, loop = false, startDelay = 0, IsLed = true };
    float shownAt = -Apart, askedUntil, waitsUntil;
    int early = First, taps, unanswered;

    public required RunningPlayer Hero { get; init; }
    public required PlayerPowers Powers { get; init; }
    MapBuilder Way => Hero.Way;

    protected override void OnCreate()
    {
        Node.Add(new Node("hand") { guide });
        Hero.Tapped += () =>
        {
            if (++taps >= Vain) askedUntil = Clock.Time + Asked;
            unanswered = 0;
            if (Hero.CanMove) Hero.Body.Press(1);
        };
        Hero.Swiped += up =>
        {
            taps = unanswered = 0;
            if (!LeadsToJelly(up)) return;                  // that was no answer yet
            if (Clock.Time > waitsUntil) early--;
            waitsUntil = 0;
        };
    }

    bool LeadsToJelly(bool up) => Way.Wanted(Hero.Node.Position.X) is var (row, _) && row != Hero.Row && up == row < Hero.Row;

    /// <summary>Something has gone wrong: the next times it comes early again.</summary>
    public void Comfort() => early = Math.Max(early, AfterCrash);

    protected override void OnUpdate()
    {
        var hero = Hero.Node.Position;
        Node.Position = new(hero.X + 2.5f, Math.Min(hero.Y + 1.2f, Highest));
        if (!Hero.CanMove) guide.StopHandGuide();
        float danger = Way.Danger(hero.X, Hero.Row);
        bool waits = Hero.CanMove && !Powers.IsStrong && Clock.Time < waitsUntil;
        Way.Ease = waits ? Math.Clamp((danger - Near) / (Far - Near), Slowest, Slow) : 1;

        if (!Hero.CanMove || !Hero.Stands || Way.Wanted(hero.X) is not var (row, far) || row == Hero.Row) return;
        bool isUp = row < Hero.Row;
        if (!Way.LeadsOn(hero.X, Hero.Row, isUp)) return;
        if (Clock.Time < askedUntil && far < InReach)
        {
            askedUntil = 0;
            Hero.Go(isUp);
            return;
        }
        bool comesEarly = far > TooLate && (early > 0 || taps > 1);
        if (!Powers.IsStrong && Clock.Time - shownAt > Apart && (comesEarly || danger < LastCall)) Show(isUp);
    }

    /// <summary>The way waits for an answer, but not for ever for somebody who gives none.</summary>
    void Show(bool isUp)
    {
        (guide.IsUp, shownAt) = (isUp, Clock.Time);
        guide.StartHandGuide();
        if (Clock.Time > waitsUntil + 1 && ++unanswered <= Patient) waitsUntil = Clock.Time + Waits;
    }
}
