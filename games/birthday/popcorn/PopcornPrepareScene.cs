/*
 * Makes popcorn in one shared pot: corn is tipped in, pops over the flame, gets syrup and is
 * stirred until it is coloured. The constructor ties the steps to that pot, Build sets the pot on
 * the burner and links the events, and Play awaits the steps in order. The snack and the settling
 * are started with Run and go on beside them. During the stirring, OnUpdate keeps a solid spoon
 * end at the rubbing point, where it can push the grains.
 */
namespace Lumipa.Birthday;

/// <summary>Corn rattles into a pot of glass and pops, syrup and stirring colour it.</summary>
[Scene("Birthday_PopcornPrepare")]
public sealed class PopcornPrepareScene : KitchenScene
{
    const float Ground = -3.35f, Size = 0.84f;
    const string Taste = "#FF86AE";
    readonly Burner burner = new("popcorn_1_burn");
    readonly Pot pot = new();
    readonly PoppingStep popping;
    readonly TippingIn corn, syrup;
    readonly BakingRub stirring;
    readonly Node spoon = new Node("spoon's end") { new Circle(0.4f), new Body { IsStill = true } }.Hidden();

    public PopcornPrepareScene() : base(Cart, hasStove: false)
    {
        popping = new(pot, burner);
        var dish = new Node("corn")
        {
            Dish.With(Dish.Heap(pot.Grains, inRow: 9, apart: new(0.2f, 0.14f)), "teal"),
            new Pouring { Lip = new(-1.15f, 0.4f), Tilt = 125, Height = 0.3f, Lasts = 2.2f, Things = [.. pot.Grains.Reverse()], Below = pot.Inside, Sound = "popcorn_1_corn_pour" },
        };
        corn = new(dish, new(2.6f, 1.9f), pot.Mouth) { Sound = ToolSounds.Of("popcorn_1_corn") with { Appear = "popcorn_1_bowl_appear", Disappear = "popcorn_1_bowl_disappear" } };
        var bottle = new Node("syrup")
        {
            new Sprite(new Picture("cast/kitchen/bottle").With("taste", Taste)),
            new Pouring { Lip = new(0, 1.1f), Tilt = 140, Height = 0.8f, Lasts = 1.8f, Color = Color.FromHex(Taste), Width = 0.3f, Sound = "popcorn_2_syrup" },
        };
        syrup = new(bottle, new(1.5f, 2.6f), pot.Mouth) { Sound = ToolSounds.Of("popcorn_2_syrup"), StaysWhereDropped = true, Depth = 0.6f };
        stirring = new()
        {
            Looks = Spoons(Taste), LooksFollowWork = true, Spot = pot.Stirring, Over = pot.Middle, Room = new(2.1f, 4), RoomAt = new(0, 1.6f), Aside = new(0, 7),
            Gauge = Gauge(), Sound = ToolSounds.Of("popcorn_3_spoon"), Noise = "popcorn_3_spoon", DoneSound = "popcorn_3_particle",
        };
    }

    protected override string Music => "bgm_popcorn";

    protected override void Build()
    {
        base.Build();
        Add(new Node("burner", 0, Ground) { burner }.Sized(Size));
        burner.Top.Add(new Node("pot") { pot });
        pot.Inside.Add(spoon);
        Add(new Node("stirring") { stirring });
        AddSteps(corn, popping, syrup);
        popping.Popped += Answer;
        // Not awaited: the snack takes more than 2.25 seconds and the popping step rests for 1.6,
        // so it reaches into what follows.
        popping.Opened += () => Run(Snack());
        // The colour is set from the share of stirring done, so it stands still when the stirring
        // does.
        pot.Stirring.Progressed += share => { foreach (var grain in pot.Corn) grain.Colour = share; };
    }

    /// <summary>
    /// The count runs from 1 to 42, once for each grain. Pops 1 and 16 have answers of their own,
    /// and 5, 10 and so on up to 40 share the last one; the others pass without an answer.
    /// </summary>
    void Answer(int popped)
    {
        if (popped == 1) Onlooker.Answer("surprise", "joy_02");
        else if (popped == 16) Onlooker.Friend.Do("nervous");
        else if (popped % 5 == 0) Onlooker.Start();
    }

    /// <summary>One piece flies out, right onto the friend's nose, and is eaten.</summary>
    async Flow Snack()
    {
        // This Size hides the scene's 0.84. The eaten piece shrinks to 0.8 * 0.2 = 0.16.
        const float High = 2, Flies = 0.9f, Sits = 1.1f, Size = 0.8f;
        var (friend, piece) = (Onlooker.Friend, new Node("snack") { new SortGroup { Order = Shelf.Held }, new Sprite(PopcornDone.Popped(0, "white")) });
        var mouth = friend.Body.Bone("mouth");
        Add(piece);
        piece.WorldPosition = pot.Mouth.WorldPosition;
        piece.TurnTo(400, Flies);
        await piece.JumpToWorld(mouth.WorldPosition + new Vector2(0, 0.25f), High, Flies);
        // As a child of the bone the piece goes along with the head, and the later move to zero
        // ends at the mouth itself.
        piece.MoveInto(mouth);
        Onlooker.Start();
        Onlooker.LooksAt = () => mouth.WorldPosition;
        await piece.Wobble(0.1f, 0.1f);
        await Seconds(Sits);
        Sounds.Play("popcorn_1_eat");
        piece.ScaleTo(Size * 0.2f, 0.25f);
        await piece.MoveTo(Vector2.Zero, 0.25f);
        piece.Active = false;
        Onlooker.LooksAt = () => pot.Middle.WorldPosition;
        await friend.Do("munch");
    }

    /// <summary>The end of the spoon pushes the popcorn about.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        // There must be a Rub below the stirring node for as long as the spoon is active.
        if (spoon.Active) spoon.WorldPosition = stirring.Node.Find<Rub>()!.Point;
    }

    protected override async Flow Play()
    {
        await Begin("narr_birthday_63", () => pot.Middle.WorldPosition);
        await Do(corn);
        await Do(popping);
        Sounds.Play("narr_birthday_64");
        await syrup.Play();
        // Hooked up before the stirring starts, so that its end is not missed.
        pot.Stirring.Finished += () =>
        {
            spoon.Active = false;
            Run(pot.Settle());
        };
        spoon.Active = true;
        await Do(stirring);
        // Settle jolts at 0, 0.3 and 0.6 seconds from its own start; this wait leaves room for all
        // three.
        await Seconds(0.8f);
        await GoOn();
    }
}
