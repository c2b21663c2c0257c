namespace Lumipa.Farm;

/// <summary>The dining room: the dish comes out of the hatch, and the child feeds a guest, who pays when nothing is left.</summary>
[Scene(RestaurantScene.Table)]
public sealed class EatingScene : FarmScene
{
    const string Kitchen = "Haymoor_game090_Restaurant", Art = RestaurantScene.Art + "eating/";
    const int MostCoins = 10, TableFront = Shelf.Scene + 10;
    static readonly Vector2 hatch = new(-4.3f, -0.1f), plate = new(1.9f, -2), spoonPlace = new(3, 0.9f);

    readonly Dish dish = Dish.All[Math.Clamp(Farm.MENU_FOOD, 0, Dish.All.Count - 1)];
    EatingCustomer guest = null!;
    Meal meal = null!;
    readonly Particles steam = new(Effects.Steam() with { Duration = 6 });

    protected override string Music => "bgm_restaurant_02";
    protected override int Area => RestaurantScene.Number;
    protected override void Leave() => Go(Kitchen, Area);

    protected override void Prepare()
    {
        foreach (int item in dish.Ingredients) Farm.saveData.itemCounts[item] = Math.Max(2, Farm.saveData.itemCounts[item]);
    }

    protected override void Build()
    {
        guest = new() { Look = Customers.Next(ref Farm.saveData.eatingCustomer, Customers.Eat) };
        DataMNG.SaveData();
        meal = new(dish) { Guest = guest };
        Add(new Node("place") { new Backdrop(Art + "dining") { FrontFrom = "table_layer", FrontOrder = TableFront } });
        Add(new Node("guest", -1.1f, -3.3f) { guest });
        Add(new Node("meal", hatch.X, hatch.Y) { new SortGroup { Order = Shelf.Menu }, meal }.Sized(0));
    }

    protected override async Flow Play()
    {
        if (meal.Spoon is { } spoon) Add(new Node("spoon", spoonPlace.X, spoonPlace.Y) { new SortGroup { Order = Shelf.Held }, new Box(2.9f, 1.6f) { Offset = new(0.9f, 0.35f) }, new Sprite(Art + "spoon"), spoon }.Hidden());
        await Serve();
        await Until(() => meal.IsEaten);
        await GameClear();
        Go(Kitchen, Area);
    }

    /// <summary>Past the guest's nose it hops onto the table.</summary>
    async Flow Serve()
    {
        await Seconds(0.8f);
        Sounds.Play("restaurant_2_food_put");
        guest.Watch(meal.Node);
        await meal.Node.ScaleTo(0.5f, 0.4f).Ease(OutBack);
        meal.Node.ScaleTo(1, 0.9f);
        await meal.Node.JumpTo(plate, 2.4f, 0.9f);
        meal.Node.Squash(0.2f);
        guest.Watch(null);
        if (dish.IsHot) meal.Node.Add(new Node("steam", 0, 0.5f) { steam });
        Sounds.Play("narr_bakery_38");
        if (meal.Spoon is { } spoon) await spoon.Come(new(6, 0));
        meal.IsReady = true;
    }

    async Flow GameClear()
    {
        await Seconds(2);
        Sounds.Play("restaurant_2_particle");
        Effects.Play(Effects.Hearts(), guest.Face);
        var purse = await guest.PlayFull();
        int coins = MakeCoin();
        await FlyingReward.Earn(Math.Min(coins, MostCoins), purse, 0.7f);
        guest.PlayJoy();
        Sounds.Play("restaurant_2_particle_03");
        Effects.Play(Effects.Confetti(), new(0, Camera.Area.Top + 0.5f));
        await Seconds(3);
    }

    /// <summary>What was cooked is used up and paid for, all at once, before a coin flies.</summary>
    int MakeCoin()
    {
        FirebaseManager.Instance.CoinGain("restaurant", dish.Price);
        Farm.ChangeMoney(dish.Price);
        foreach (int item in dish.Ingredients) Farm.saveData.itemCounts[item] = Math.Max(0, Farm.saveData.itemCounts[item] - 1);
        Farm.saveData.countItemGet++;
        DataMNG.SaveData();
        return dish.Price;
    }
}
