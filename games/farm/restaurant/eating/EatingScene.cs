namespace Lumipa.Farm;

/// <summary>The dining room: the hatch hands out the dish, and the child feeds a guest, who pays when nothing is left.</summary>
[Scene(RestaurantScene.Table)]
public sealed class EatingScene : FarmScene
{
    const string Art = RestaurantScene.Art + "eating/";
    const int TableFront = Shelf.Scene + 10;
    const float Teases = 0.2f;
    static readonly Vector2 plate = new(1.2f, -2.1f), spoonPlace = new(3.6f, -1.85f), tongue = new(-4.35f, -0.35f);

    readonly Dish dish = Dish.All[Math.Clamp(Farm.Cooked, 0, Dish.All.Count - 1)];
    readonly Puppet hatch = new(Art + "hatch");
    EatingCustomer guest = null!;
    Meal meal = null!;

    protected override string Music => "bgm_restaurant_02";
    protected override int Area => TownPlace.Restaurant;
    protected override void Leave() => Go(RestaurantScene.Kitchen, Area, goesOn: true, hasAdvert: false);

    protected override void Prepare()
    {
        foreach (int item in dish.Ingredients) Farm.saveData.itemCounts[item] = Math.Max(2, Farm.saveData.itemCounts[item]);
    }

    protected override void Build()
    {
        guest = new() { Look = Customers.Next(ref Farm.saveData.eatingCustomer, Customers.Eat) };
        meal = new(dish) { Guest = guest };
        Add(new Node("place") { new Backdrop(Art + "dining") { FrontFrom = "table_layer", FrontOrder = TableFront } });
        Add(new Node("hatch", -4.35f, -1.5f) { hatch, new Box(2.4f, 3.4f) { Offset = new(0, 1.7f) }, new Ticklish(hatch, "restaurant_2_hatch", "tease") });
        Add(new Node("guest", -0.6f, -3.3f) { new SortGroup { Order = Shelf.Scene + 1 }, guest });
        Add(new Node("meal", tongue.X, tongue.Y) { new SortGroup { Order = Shelf.Menu }, meal }.Sized(0));
    }

    protected override async Flow Play()
    {
        if (meal.Spoon is { } spoon) Add(new Node("spoon", spoonPlace.X, spoonPlace.Y)
        {
            new SortGroup { Order = Shelf.Held }, new Box(2.9f, 1.7f) { Offset = new(0.9f, -0.4f) }, new Sprite(Art + "spoon"), spoon,
        }.Hidden());
        await Serve();
        await Until(() => meal.IsEaten);
        await GameClear();
        await ClearTable();
        Go(RestaurantScene.Kitchen, Area, goesOn: true);
    }

    /// <summary>Past the guest's nose it hops onto the table. Now and then the hatch would rather keep it.</summary>
    async Flow Serve()
    {
        await Seconds(0.8f);
        guest.Watch(meal.Node);
        await PutOut();
        if (Dice.Chance(Teases))
        {
            await Seconds(0.5f);
            Sounds.Play("restaurant_2_hatch");
            hatch.Play("tease");
            await meal.Node.ScaleTo(0, 0.15f);
            guest.BeStartled();
            await Seconds(1.2f);
            await PutOut();
        }
        meal.Node.ScaleTo(1, 0.9f);
        await meal.Node.JumpTo(plate, 2.4f, 0.9f);
        meal.Node.Squash(0.2f);
        guest.Watch(null);
        Sounds.Play("narr_bakery_38");
        if (meal.Spoon is { } spoon) await spoon.Come(new(6, 0));
        meal.Begin();
    }

    async Flow PutOut()
    {
        hatch.Play("hand_out");
        Sounds.Play("restaurant_2_food_put");
        await meal.Node.ScaleTo(0.5f, 0.4f).Ease(OutBack);
    }

    async Flow GameClear()
    {
        await Seconds(0.8f);
        Sounds.Play("restaurant_2_particle");
        Effects.Play(Effects.Hearts(), guest.Face + new Vector2(0, 1.6f));
        var purse = await guest.PlayFull();
        int coins = MakeCoin();
        Run(ShowEarned(coins, purse));
        guest.PlayJoy();
        Sounds.Play("restaurant_2_particle_03");
        Effects.Celebrate();
    }

    /// <summary>The hatch swallows the empty plate. It agrees with it.</summary>
    async Flow ClearTable()
    {
        await Seconds(0.5f);
        meal.Node.ScaleTo(0.4f, 0.8f);
        await meal.Node.JumpTo(tongue, 2, 0.8f);
        meal.Node.Active = false;
        Sounds.Play("restaurant_2_hatch");
        hatch.Play("swallow");
        await hatch.Event("burp");
        Sounds.Play("restaurant_2_burp");
        Effects.Play(Effects.Sparkle(Paint.Yellow, 0.8f), tongue);
        await Seconds(0.6f);
    }

    /// <summary>What was cooked is used up and paid for, all at once, before a coin flies.</summary>
    int MakeCoin()
    {
        FirebaseManager.Instance.CoinGain("restaurant", dish.Price);
        Farm.ChangeMoney(dish.Price);
        foreach (int item in dish.Ingredients) Farm.saveData.itemCounts[item] = Math.Max(0, Farm.saveData.itemCounts[item] - 1);
        Farm.saveData.countItemGet++;
        return dish.Price;
    }
}
