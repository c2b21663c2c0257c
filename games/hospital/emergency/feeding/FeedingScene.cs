/*
 * Runs the feeding game: a bar offers ten foods in shuffled order, the mouth accepts good ones,
 * and Play counts three meals before the hiccups and the ending. The array column is shared by the
 * picture, the test for good food and the colour of the crumbs, so it must not change once the bar
 * is built. Eating and refusing go through DoNow, and Look keeps its clips back while IsDoing is
 * set. The board shows the bad foods, and it warns when one is refused.
 */
namespace Lumipa.Hospital;

/// <summary>The tummy is well again, and the dog hungry.</summary>
[Scene(HospitalData.StomachSticker)]
public sealed class FeedingScene : TreatmentScene
{
    protected override string Music => "bgm_stomach_03";
    protected override IReadOnlyList<ActivityBase> Activities => [new FeedingActivity()];
}

/// <summary>
/// Foods ride by in a column, good ones and some that make a dog ill. It eats three good ones, so greedily that it gets the hiccups; what is on the red
/// board it refuses with a face.
/// </summary>
public sealed class FeedingActivity : ActivityBase
{
    internal const string Art = "hospital/emergency/feeding/";
    /// <summary>
    /// Good is the border in foods: places 0 to 5 are good, 6 to 9 are bad. Whoever adds a good
    /// food must raise it, put the food before the border and add a colour to crumbs.
    /// </summary>
    const int Enough = 3, Good = 6, Hics = 3;
    const float Chews = 1.6f, Hop = 0.4f;

    static readonly Vector2 below = new(0, -0.85f);

    /// <summary>What is good comes first.</summary>
    static readonly string[] foods = ["meat", "carrot", "paprika", "salmon", "sweetpotato", "cabbage", "choco", "grape", "onion", "candy"];

    /// <summary>What the good ones crumble to.</summary>
    static readonly Color[] crumbs = [Paint.Brown, Paint.Orange, Paint.Orange, Paint.Orange, Paint.Violet, Paint.Lime];

    readonly Puppet dog = Patient(4.6f);
    readonly DropTarget mouth;
    /// <summary>
    /// Takes the part from place 6 on: choco, grape, onion and candy.
    /// </summary>
    readonly CantEatBoard board = new(foods[Good..]);
    readonly Node barPlace = new Node("bar").Hidden();
    /// <summary>
    /// Says for each place in the bar which food lies there, as an index into foods.
    /// </summary>
    readonly int[] column = [.. Enumerable.Range(0, foods.Length)];
    ItemBar bar = null!;

    /// <summary>
    /// Made in the constructor because IsGood belongs to the instance and cannot be named in a
    /// field initializer.
    /// </summary>
    public FeedingActivity() => mouth = new() { WantsItem = IsGood, TakesAnyPart = true, Reach = 1, Spot = below };

    /// <summary>
    /// If the shuffle put 7 at place 0, item 0 is a grape, and 7 &lt; 6 fails, so the mouth refuses
    /// it.
    /// </summary>
    bool IsGood(int item) => column[item] < Good;

    protected override void OnCreate()
    {
        // Shuffled before the bar is made, since the bar's pictures are looked up through it.
        Dice.Shuffle(column);
        bar = new()
        {
            Goods = new() { Count = foods.Length, Look = item => new Node("food") { new Sprite($"{Art}food:{foods[column[item]]}") } }, Speed = 0.8f, Frame = "cast/ui/bar:pink",
            Sound = new() { Appear = "stomach_5_bar_appear", Disappear = "stomach_5_bar_disappear", Select = "stomach_5_food_select",
                Guide = "stomach_5_food_guide", Put = "stomach_5_food_put_01" },
        };
        Add(new Node("place") { new Backdrop(Art + "room") });
        // The gaze asks for the bar's thing anew each time, and gets null when there is none.
        Add(new Node("dog", -0.4f, -2.9f) { dog, new Node("eyes", 0, 2.9f) { new Gaze(dog) { At = () => bar.Thing?.WorldPosition } } });
        dog.Bone("mouth").Add(new Node("mouth") { mouth, new Circle(0.9f) });
        barPlace.Add(bar);
        Add(new Node("board at the edge") { new Anchor(Edge.Left, 1.35f), new Node("board", 0, -0.95f) { board }.Sized(0.9f).Hidden() });
        Add(new Node("bar at the edge") { new Anchor(Edge.Right, -1.1f), barPlace, new SortGroup { Order = Shelf.Menu } });
        bar.Taken += (_, _) => Look("open_mouth");
        bar.Dropped += () => Look("glad");
        mouth.Refused += _ => DoNow(Refuse());
        Aids.Tickle(dog, Visit.Animal);
    }

    public override async Flow Play()
    {
        dog.Play("glad", loop: true);
        await Seconds(1);
        Sounds.Play("narr_vet_63");
        // Not awaited, so board and bar come in together.
        Run(board.Come());
        await bar.Come();
        for (int i = 1; i <= Enough; i++)
        {
            var food = await bar.Next();
            // With the third food the bar leaves at once, while the dog still chews, so no fourth
            // can be taken.
            if (i == Enough) Run(bar.Leave());
            await DoNow(Eat(food));
        }
        await Hiccup();
        Run(board.Leave());
        Sounds.Play("stomach_5_food_particle");
        TreatmentStep.Voice("stomach_6_{0}_joy");
        Effects.Celebrate();
        dog.Play("happy", loop: true);
        await Seconds(2.4f);
    }

    /// <summary>A dog that chews or pulls a face does not care for what the child holds.</summary>
    void Look(string clip) { if (!IsDoing) dog.Play(clip, loop: true); }

    async Flow Eat(Pick food)
    {
        Sounds.Play("stomach_5_food_stick");
        TreatmentStep.Voice("stomach_5_{0}_eat");
        // The index stays within the six colours because the mouth lets only good foods through.
        Effects.Play(Effects.Crumbs(crumbs[column[food.Item]], 1.2f) with { Burst = 10, Duration = 0.4f }, mouth.Place, Shelf.Held + 1);
        dog.Play("eat", loop: true);
        food.Thing.MoveToWorld(dog.Bone("mouth").WorldPosition, 0.35f).Ease(InQuad);
        // The food is gone after 0.35 seconds, long before the 1.6 seconds of chewing are over.
        food.Thing.ScaleTo(0.1f, 0.35f).Ease(InQuad).OnDone(food.Thing.Destroy);
        await Seconds(Chews);
        Effects.Play(Effects.Hearts(size: 0.8f), dog.Bone("face").WorldPosition + new Vector2(0, 1.5f));
        dog.Play("glad", loop: true);
    }

    /// <summary>Hic! Dog and board leap up each time.</summary>
    async Flow Hiccup()
    {
        for (int i = 0; i < Hics; i++)
        {
            Sounds.Play("stomach_6_hiccup");
            dog.Play("surprise");
            // Each leaps to where it already is, so it goes up and comes down on the same spot.
            // The pause below, at least 0.7 seconds, outlasts the leap of 0.35; a shorter one
            // could read a position in mid-air and leave the node there.
            foreach (var node in (Node[])[dog.Node, board.Node]) node.JumpTo(node.Position, Hop, 0.35f);
            await Seconds(Dice.Between(0.7f, 1));
        }
    }

    /// <summary>Ugh! The board says why.</summary>
    async Flow Refuse()
    {
        TreatmentStep.Voice("stomach_5_{0}_scream");
        Sounds.Play("stomach_5_food_put_02");
        board.Warn();
        // The face is played to its end before the dog goes back to its loop.
        await dog.Play("yuck");
        dog.Play("glad", loop: true);
    }
}

/// <summary>A queasy face, and below it what brings it about.</summary>
public sealed class CantEatBoard(IReadOnlyList<string> foods) : Component
{
    static readonly Vector2 outside = new(-5, 0);

    protected override void OnCreate()
    {
        Node.Add(new Sprite(FeedingActivity.Art + "board"));
        // Two columns and two rows: foods 0 and 1 lie above, 2 and 3 below, even ones on the left.
        // There is room for four; a fifth would cover the third.
        foreach (var (i, food) in foods.Index())
            Node.Add(new Node(food, i % 2 == 0 ? -0.46f : 0.46f, i < 2 ? -0.15f : -1.25f) { new Sprite($"{FeedingActivity.Art}food:{food}") }.Sized(0.6f));
    }

    public async Flow Come()
    {
        // Switched on before it slides in, and off only after it has slid out, so both ways can be
        // seen.
        Node.Active = true;
        await Node.SlideIn(outside);
    }

    public async Flow Leave()
    {
        await Node.SlideOut(outside);
        Node.Active = false;
    }

    /// <summary>These!</summary>
    public void Warn()
    {
        Node.Refuse(4);
        Node.Children.Ripple(1.3f);
    }
}
