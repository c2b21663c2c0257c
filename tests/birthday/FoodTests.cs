namespace Lumipa.Birthday.Tests;

public class FoodTests
{
    static PartyRecord Made => PartyData.Instance.saveData;

    [Theory]
    [InlineData("Birthday_CakePrepare", 0, false)]
    [InlineData("Birthday_CakePrepare", 0.4f, false)]
    [InlineData("Birthday_CakePrepare", 0, true)]
    [InlineData("Birthday_JellyPrepare", 0, false)]
    [InlineData("Birthday_JellyPrepare", 0.4f, false)]
    [InlineData("Birthday_JellyPrepare", 0, true)]
    [InlineData("Birthday_PopcornPrepare", 0, false)]
    [InlineData("Birthday_PopcornPrepare", 0.4f, false)]
    [InlineData("Birthday_PopcornPrepare", 0, true)]
    [InlineData("Birthday_PizzaPrepare", 0, false)]
    [InlineData("Birthday_PizzaPrepare", 0.4f, false)]
    [InlineData("Birthday_PizzaPrepare", 0, true)]
    [InlineData("Birthday_SteakPrepare", 0, false)]
    [InlineData("Birthday_SteakPrepare", 0.4f, false)]
    [InlineData("Birthday_SteakPrepare", 0, true)]
    public void Whoever_copies_the_hand_misses_or_only_taps_makes_it_and_finds_it_on_the_party_table(string first, float clumsy, bool onlyTaps)
    {
        using var play = Play.Open(first);
        var present = ((WorkScene)Scenes.Current!).Present;
        play.CopyTheHand(until: () => Made.heart > 0, clumsy, onlyTaps: onlyTaps);
        play.Until(() => Scenes.Name == "Birthday_ContentsSelect", "the party room opens");
        var done = present.Draw().GetType();
        play.Until(() => play.Every<DoneItem>().Any(d => d.GetType() == done), "it arrives");
    }

    [Fact]
    public void Whoever_goes_while_it_is_still_admired_has_made_it()
    {
        using var play = Play.Open("Birthday_PizzaDecoration");
        play.CopyTheHand(until: () => play.Every<Halo>().Any());
        play.Tap(play.The<CustomUIButton>("back"));
        play.Until(() => Scenes.Name == "Birthday_ContentsSelect" && play.Every<PizzaDone>().Any(), "it arrives");
    }

    [Theory, InlineData("Birthday_PopcornPrepare"), InlineData("Birthday_SteakOil")]
    public void However_wildly_somebody_stirs_and_shakes_nothing_is_lost(string scene)
    {
        using var play = Play.Open(scene);
        play.CopyTheHand(until: () => play.Every<Rub>().Any(r => r.Node.Need<Tool>().IsReady));
        var middle = play.The<RubSpot>().Node.WorldPosition;
        play.Press(play.The<Rub>());
        for (int i = 0; i < 40 && play.The<RubSpot>().Share < 0.95f; i++) play.Move(middle + Dice.Inside(4), 0.05f);
        play.Release();
        play.Until(() => scene == "Birthday_SteakOil" ? play.The<FryingStep>().HasAll : play.The<Pot>().HasAll, "all lie in it again", within: 5);
    }

    [Fact]
    public void Taken_by_the_end_of_its_handle_the_brush_reaches_all_of_the_steak()
    {
        using var play = Play.Open("Birthday_SteakPrepare");
        var painting = play.The<Painting>();
        play.Until(() => painting.Node.Need<Tool>().IsReady);
        var steak = painting.Sheets[0].Area;
        var (center, reach) = (painting.Sheets[0].Node.ToWorld(steak.Center), 0.4f * steak.Width);
        play.Press(painting.Node.WorldPosition + new Vector2(0.8f, -0.8f));
        for (float y = center.Y + 1.4f; y > -Game.Current.View.Height / 2 && !painting.IsFinished; y -= 0.5f)
            foreach (int side in (int[])[-1, 1]) play.Move(new(center.X + 0.5f + side * reach, y), 0.4f);
        Assert.True(painting.IsFinished);
    }

    [Fact]
    public void Whoever_lets_go_of_the_next_jelly_as_the_last_one_lands_gets_on()
    {
        using var play = Play.Open("Birthday_JellyDeco");
        var jellies = play.The<JellyDone>().Jellies;
        int InReach() => play.Every<BarSlot>().First(s => InputManager.Instance.CanTouch(s.Input) && Math.Abs(s.Node.WorldPosition.Y) < 2).Item;
        play.CopyTheHand(until: () => jellies.Count == 1);
        play.TakeFromBar(InReach(), jellies.Inside);
        bool hasLanded = false;
        jellies.Landed += _ => hasLanded = true;
        play.PullFromBar(InReach());
        play.Until(() => hasLanded, "it lands");
        play.Release();
        play.CopyTheHand(until: () => Made.heart > 0);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_copies_the_hand_or_only_taps_lays_five_toppings_on_the_pizza_none_on_another(bool onlyTaps)
    {
        using var play = Play.Open("Birthday_PizzaPrepare");
        play.CopyTheHand(until: () => Made.pizzaToppingDatas.Count > 0, onlyTaps: onlyTaps);
        var toppings = Made.pizzaToppingDatas.Select(t => (Vector2)t.localPosition).ToList();
        Assert.True(toppings.Count >= 5);
        Assert.All(toppings, t => Assert.DoesNotContain(toppings, o => o != t && Vector2.Distance(o, t) < 0.5f));
    }

    [Fact]
    public void A_pizza_with_fifty_things_on_it_is_full()
    {
        using var play = Play.Open("Birthday_PizzaPrepare");
        play.CopyTheHand(until: () => play.Every<ItemBar>().Any(b => b.IsOpen));
        var pizza = play.The<PizzaDone>();
        pizza.Toppings.All = Enumerable.Repeat(new Topping(2, Vector2.Zero), PizzaDone.Most - 1);
        play.TakeFromBar(1, pizza.Middle.WorldPosition);
        play.Until(() => Made.pizzaToppingDatas.Count == PizzaDone.Most, "nobody has to say yes", within: 2);
    }
}
