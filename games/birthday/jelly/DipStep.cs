/*
 * Runs the dipping as one sequence: the berry slides in above the bowl, and each finished pull
 * starts a dive, until the third is followed by the move to the saucer. The berry hangs in the
 * bowl's Inside while it dives, so heights are measured from the bowl's foot. The pull's events
 * change only the face; Play alone decides when a dive begins. Dived tells listeners the number of
 * each dive, counted from 1.
 */
namespace Lumipa.Birthday;

/// <summary>The strawberry holds its breath and dives into the chocolate, three times, each time deeper. Then it lies down on a plate.</summary>
public sealed class DipStep(WarmBowl bowl) : Step
{
    const int Times = 3;
    const float Size = 0.74f, Resting = 0.56f, Above = 4.6f, Down = 0.3f, Up = 0.5f;
    static readonly Vector2 aside = new(7, 0), plate = new(4.3f, -2.5f);
    readonly PullDown pull = new() { Way = 1.2f, Grip = new(0, 2), SelectSound = "jelly_3_strawberry_select" };
    readonly Node saucer = new("saucer", plate.X, plate.Y) { new Sprite("birthday/jelly/saucer") };
    readonly Node berry = new("strawberry", 0, Above), fork = new("fork", 0, 1.3f) { new Sprite("birthday/jelly/fork") };

    public Strawberry Strawberry { get; } = new();

    /// <summary>It has been below, for the first time, the second time …</summary>
    public event Action<int>? Dived;

    protected override void OnCreate()
    {
        berry.Add(fork);
        berry.Add(Strawberry, pull, new Box(2.8f, 5) { Offset = new(0, 0.8f) });
        bowl.Inside.Add(berry.Sized(Size).Hidden());
        Add(saucer.Hidden());
        pull.Taken += () => Look("open", "smile", holdsBreath: true);
        pull.LetGo += () => Look("open", "smile");
        pull.Pulled += share => { if (share > 0.4f) Look("closed", "held", holdsBreath: true); };
    }

    void Look(string eyes, string mouth, bool holdsBreath = false) => (Strawberry.Mood, Strawberry.HoldsBreath) = ((eyes, mouth), holdsBreath);

    public override async Flow Play()
    {
        Sounds.Play("jelly_3_strawberry_appear");
        berry.Active = true;
        await berry.SlideIn(new(0, 4), 0.6f);
        for (int i = 1; i <= Times; i++)
        {
            await pull.UntilPulled();
            await Dive(i);
        }
        await LieDown();
    }

    async Flow Dive(int time)
    {
        Look("closed", "held", holdsBreath: true);
        // Full is 0.7 + 1.3 = 2, so the three dives end at 2.78, 2.51 and 2.24.
        await berry.MoveY(WarmBowl.Full + 1.05f - 0.27f * time, Down).Ease(InQuad);
        Sounds.Play("jelly_3_strawberry_choco");
        bowl.Splash(0.7f + 0.2f * time);
        // Set while the berry is down, so it comes up with the new state already on it.
        Strawberry.Dips = time;
        berry.Squash(0.12f);
        await Seconds(0.25f);
        Look("ouch", "shaken");
        await berry.MoveY(Above, Up).Ease(OutBack);
        Effects.Play(Effects.Drops(Color.FromHex(WarmBowl.Taste), 1.2f) with { Duration = 0.5f }, berry.WorldPosition - new Vector2(0, 0.6f), Shelf.Near - 1);
        await berry.Protest(4, 14);
        Dived?.Invoke(time);
        Look("happy", "lick");
        await Seconds(0.7f);
        // After the last dive the licking face stays until LieDown changes it.
        if (time < Times) Look("open", "smile");
    }

    async Flow LieDown()
    {
        saucer.Active = true;
        // Not awaited: the saucer needs 0.7 seconds, while the berry starts after 0.4 and lands
        // 0.8 later, when the saucer is already in place.
        saucer.SlideIn(aside, 0.7f);
        await Seconds(0.4f);
        // The berry leaves the bowl's Inside for this step's own node, because its goal is no
        // longer in the bowl.
        berry.MoveInto(Node);
        // The fork was a child of the berry; taken out, it can rise by itself and doesn't shrink
        // and jump along.
        fork.MoveInto(Node);
        fork.MoveBy(0, 6, 0.6f).Ease(InQuad).OnDone(fork.Destroy);
        berry.ScaleTo(Resting, 0.8f);
        await berry.JumpToWorld(plate + new Vector2(0, 0.74f), 1, 0.8f);
        berry.Squash(0.12f);
        saucer.Squash(0.06f);
        Look("open", "smile");
        await Seconds(0.4f);
    }
}
