/*
 * Drives a dinosaur puppet through a meal and its change into a grown one. Watch sets the node
 * that mouth and eyes are drawn to, Eat runs one bite and raises Ate in the middle of it, and Grow
 * plays the ending. The three share watched, IsEating and the touch switch, which decide when idle
 * grumbles, taps and drops are let through. Grow may be called during a bite, as it waits for that
 * bite to end.
 */
namespace Lumipa.Dinosaur;

/// <summary>The baby at the table. Its mouth follows the food, it grumbles when there is none, and after the last bite it grows.</summary>
public sealed class EatingBaby(DinosaurData data) : Component
{
    const float Tall = 3.9f, Patience = 3, EachBite = 0.08f;
    static readonly string[] answers = ["roar", "attack", "angry"];

    readonly Puppet puppet = new($"cast/dinosaurs/{data.dinosaur}") { Skin = "default", Height = Tall };
    readonly Node body = new("body");
    readonly UserInput touch = new() { useClick = true };
    Node? watched;
    /// <summary>
    /// Starts at the id, so babies differ in their first answer: id 4 gives 4 % 3 = 1, "attack",
    /// then "angry", then "roar".
    /// </summary>
    int answer = data.id;
    float waits, size = 1;

    /// <summary>A bite is down.</summary>
    public event Action<Food>? Ate;

    /// <summary>What lies on the table.</summary>
    public Func<Vector2?>? Smells { get; set; }

    public bool IsEating { get; private set; }
    public Vector2 Mouth => puppet.Bone("mouth").WorldPosition;

    protected override void OnCreate()
    {
        body.Add(puppet);
        Node.Add(new SortGroup { Order = 3 });
        Node.Add(body);
        puppet.Bone("mouth").Add(new Node("bites") { new Circle(1), new DropTarget { Wants = tool => !IsEating && tool.Node.Get<Food>() is not null, TakesHeldAfter = 0, TakesAnyPart = true, Snaps = false } });
        // Has a target only while something is watched, the gaze below only while nothing is, so
        // the two never pull at once.
        body.Add(new Node("follows", 0, 0.5f * Tall) { new Gaze(puppet) { Movement = "open", At = () => IsEating ? null : watched?.WorldPosition } });
        body.Add(new Node("eyes", 0, 0.5f * Tall) { new Gaze(puppet) { Layer = 1, At = () => watched is null ? Smells?.Invoke() : null } });
        Node.Add(touch, new Capsule(new(0, 0.8f), new(0, 1.7f), 0.9f));
        touch.onPress += _ => Answer();
    }

    /// <summary>How much larger it is in the end; a long neck needs more, its head has become small.</summary>
    float Swollen => data.dinosaur == Species.brachio ? 1.42f : 1.25f;

    void Say(string what) => Sounds.Play($"park_3_{data.dinosaur}_{what}");
    bool IsFree => puppet.IsResting && watched is null;

    protected override void OnUpdate()
    {
        // Nothing sets the count back after a grumble except this line, which relies on the puppet
        // not resting while "hungry" plays.
        waits = IsFree ? waits + Clock.Step : 0;
        if (waits < Patience || !touch.Interactable) return;
        Sounds.Play("park_3_dino_hungry");
        Say("hungry");
        puppet.Play("hungry");
    }

    /// <summary>Something smells good.</summary>
    public void Notice() { if (IsFree) puppet.Play("surprise"); }

    /// <summary>What the child holds up.</summary>
    public void Watch(Node? food)
    {
        watched = food;
        if (food is null) return;
        puppet.Stop();
        Say("open_mouth");
    }

    public void Pout()
    {
        Say("roar");
        puppet.Play("angry");
    }

    void Answer()
    {
        body.PunchScale(0.08f, 0.3f);
        if (!IsFree) return;
        Say("roar");
        puppet.Play(answers[answer++ % answers.Length]);
    }

    /// <summary>
    /// Returns at once and does not look at IsEating; only the drop target's Wants keeps a second
    /// food away during a bite.
    /// </summary>
    public void Eat(Food food) => Run(Bite(food));

    async Flow Bite(Food food)
    {
        IsEating = true;
        watched = null;
        // Not awaited, but 0.1 is shorter than the 0.12 of shrinking, so the food reaches the
        // mouth before it is gone.
        food.Node.MoveToWorld(Mouth, 0.1f);
        await food.Node.ScaleTo(0, 0.12f);
        food.Node.Destroy();
        Effects.Play(Effects.Crumbs(food.Crumbs, 1.6f) with { Rate = 0, Burst = 16 }, Mouth, order: 10);
        Sounds.Play("park_3_dino_eat");
        // Listeners get a food whose node is already destroyed, and IsEating is still true.
        Ate?.Invoke(food);
        size += EachBite;
        // Aims at the total, 1.08 after one bite and 1.16 after two, so an unfinished stretch does
        // not spoil the next.
        body.ScaleTo(size, 1.2f).Ease(OutElastic);
        await puppet.Play("gulp");
        IsEating = false;
    }

    // ---- growing

    /// <summary>It swells up like a balloon, goes back, swells again, and there it stands, surprised at its own feet.</summary>
    public async Flow Grow()
    {
        // Also silences the grumbling, since OnUpdate checks this switch.
        touch.Interactable = false;
        await Until(() => !IsEating);
        Say("joy");
        Sounds.Play("park_3_particle");
        Effects.Play(Effects.Hearts(), Node.ToWorld(new(0, 2.4f)));
        puppet.Play("joy", loop: true);
        await Node.MoveTo(new(0, -2.6f), 0.9f).Ease(InOutQuad);
        Sounds.Play("park_3_dino_grown");
        Say("surprise");
        var halo = new Halo { Order = -1 };
        Add(new Node("halo", 0, 1.6f) { halo });
        halo.Come(size: 2.4f);
        // Glow never ends by itself; leaving the using stops it once "change" is over.
        using (Run(Glow())) await puppet.Play("change");
        await BeGrown();
    }

    void Add(Node node) => Node.Add(node);

    /// <summary>Light gathers in it.</summary>
    async Flow Glow()
    {
        while (true)
        {
            Effects.Play(Effects.FlyUp(data.dinosaur.Coat(), 2.2f), Node.ToWorld(new(0, 0.3f)), order: 2);
            await Seconds(0.5f);
        }
    }

    async Flow BeGrown()
    {
        Dusk.Flash(0.5f);
        puppet.Skin = "basic";
        Camera.Shake(0.14f, 0.4f);
        Sounds.Play("park_3_dino_grown_02");
        Effects.Play(Splotch.Of(data.dinosaur.Coat(), 1.5f, 36), Node.ToWorld(new(0, 1.6f)));
        Effects.Play(Effects.Sparkle(size: 3.4f), Node.ToWorld(new(0, 1.8f)));
        // Drops the size gained by bites. With 1.25 it starts 1.69 wide and 0.88 high, then
        // springs to 1.25 both ways.
        body.Scale = new Vector2(1.35f, 0.7f) * Swollen;
        body.ScaleTo(Swollen, 0.7f).Ease(OutElastic);
        puppet.Play("surprise");
        await Seconds(0.8f);
        Sounds.Play("narr_dino_29");
        Say("03_roar_01");
        await puppet.Play("roar");
        Effects.Celebrate();
        // Goes on looping after Grow has returned.
        puppet.Play("joy", loop: true);
        await Seconds(1.3f);
    }
}
