/*
 * Leads one WarmBowl through tipping, stirring and dipping, then opens the popup for the
 * sprinkles. The steps share the bowl's state: the pieces that are poured are the ones that later
 * circle and shrink, and the spoon's progress on bowl.Stirring drives the melting. The sprinkles
 * travel through the save data, which the popup writes and Play reads back for the strawberry on
 * the saucer.
 */
namespace Lumipa.Birthday;

/// <summary>Chocolate melts in a warm bowl, a strawberry dives into it three times and gets its sprinkles.</summary>
[Scene("Birthday_JellyPrepare")]
public sealed class JellyPrepareScene : KitchenScene
{
    const float Ground = -3.2f;
    readonly WarmBowl bowl = new();
    readonly Step chocolate, stirring;
    readonly DipStep dipping;
    readonly SprinklePopup sprinkling = new();

    public JellyPrepareScene() : base("jelly")
    {
        // The heap is made of bowl.Pieces themselves, not of copies, so what falls in is what
        // melts.
        var dish = new Node("chocolate")
        {
            Dish.With(Dish.Heap(bowl.Pieces, inRow: 5, apart: new(0.39f, 0.3f))),
            new Pouring { Lip = new(-1.15f, 0.4f), Tilt = 120, Height = 1.4f, Lasts = 1.8f, Things = [.. bowl.Pieces.Reverse()], Below = bowl.Inside, Sound = "jelly_1_choco_pour" },
        };
        chocolate = new TippingIn(dish, new(2.6f, 1.9f), bowl.Mouth) { Sound = ToolSounds.Of("jelly_1_choco") };
        stirring = new BakingRub
        {
            Looks = Spoons(WarmBowl.Taste), LooksFollowWork = true, Spot = bowl.Stirring, Over = bowl.Middle, Room = new(3, 4.4f), RoomAt = new(0, 1.7f), Aside = new(0, 7),
            Gauge = Gauge(), Sound = ToolSounds.Of("jelly_2_spoon"), Noise = "jelly_2_spoon",
        };
        dipping = new(bowl);
    }

    protected override string Music => "bgm_jelly";

    protected override void Build()
    {
        base.Build();
        Add(new Node("bowl", 0, Ground) { bowl });
        // The bowl stands at -3.2; raising the node by 3.2 cancels that, so the step keeps the
        // scene's height although it lies inside the bowl.
        bowl.Inside.Add(new Node("stirring", 0, -Ground) { stirring });
        AddSteps(chocolate, dipping);
        Add(new Node("close-up") { new SortGroup { Order = Shelf.Held }, sprinkling });
        dipping.Dived += time => Onlooker.Answer(time == 1 ? "curious" : "laugh", time == 1 ? "joy_01" : "joy_02");
    }

    protected override async Flow Play()
    {
        await Begin("narr_birth_58", () => bowl.Middle.WorldPosition);
        await Do(chocolate);
        Sounds.Play("narr_birth_59");
        // Has to stand between pouring and stirring: it stops the pieces' physics and takes their
        // orbits from where they lie now. Without orbits the stirring would raise the chocolate
        // but leave the pieces as they are.
        bowl.GetWarm();
        await Do(stirring);
        await Do(dipping);
        await DoUpClose(sprinkling);
        dipping.Strawberry.Kept = Made.strawberryToppingDatas;
        Sounds.Play("jelly_4_particle");
        Admire(dipping.Strawberry.Node);
        await Seconds(1.4f);
        await GoOn();
    }
}
