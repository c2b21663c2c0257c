namespace Lumipa.Bakery;

/// <summary>The customer at the counter: walks in, orders by voice and balloon, and leaves glad or sad.</summary>
public sealed class Customer : Visitor
{
    const float ComesIn = 2.8f, GoesOut = 3, GoesSadly = 4, Height = 3.75f, BalloonSize = 0.74f, BalloonOverHat = -0.1f, OverCake = 2.95f, ForgetsAfter = 6, Chin = 1.4f;
    static readonly Vector2 counter = new(-2.78f, -3.05f);

    readonly Node dish = new("dish", 2.5f, 0.28f);
    readonly Sprite ordered = new("bakery/shop/food");
    readonly IdleHint reminder;
    string name = "";

    public Customer() => reminder = new() { Every = ForgetsAfter, Show = OrderAgain, TapsAt = new(2.8f, 0.8f), Enabled = false };

    protected override float Place => counter.X;
    protected override float WishSize => BalloonSize;
    protected override string Voice(string what) => $"contents_{name}_{what}";

    protected override void OnCreate()
    {
        base.OnCreate();
        Wish.Position = new(1.2f, 3.1f);
        Wish.Add(new Sprite("bakery/shop/wish"));
        dish.Add(ordered);
        dish.Scale = new(0.86f);
        Wish.Add(dish);
        Wish.Add(reminder);
        Wish.Add(BalloonInput);
        Wish.Add(new Box(2.8f, 2) { Offset = new(2.5f, 1.1f) });
        Node.Position = counter;
        Node.Add(Input);
        Node.Add(new Box(2, Height) { Offset = new(0, Height / 2) });
        Node.Add(Hands);
    }

    /// <summary>Somebody stands at the counter; he still does when the child comes back from the kitchen.</summary>
    public static bool IsEntered { get => ShopDay.Today.HasCustomer; set => ShopDay.Today.HasCustomer = value; }

    public UserInput Input { get; } = new() { useClick = true };
    public UserInput BalloonInput { get; } = new() { useClick = true };

    /// <summary>Now and then the order is said again, and a hand shows that it can be touched.</summary>
    public bool ShowsWay { set => reminder.Enabled = value; }

    Tween OrderAgain()
    {
        Who.Play("talk");
        Say("order");
        return dish.PulseTwice(1.15f);
    }

    public DropTarget Hands { get; } = new() { ByFinger = true, Snaps = false, Spot = new(0, 1.1f), Wants = tool => tool.Node.Get<ShowcaseItem>() is not null };

    /// <summary>Shows one of the eight customers.</summary>
    void Setup(int customerIndex)
    {
        name = BakeryNames.CustomerNamed(customerIndex)!;
        Become(new(name) { Height = Height });
        Wish.Position.Y = Math.Min(Who.Bone("hat").Position.Y + BalloonOverHat, OverCake);        // hides the cake on the counter with its plate
    }

    void ShowOrder(int recipe)
    {
        string dishName = BakeryNames.NameOf(recipe);
        FirebaseManager.Instance.ContentShow("contents_show_" + dishName);      // the statistics know it by this double name
        ordered.Picture = "bakery/shop/food:" + dishName;
        ShowWish();
        dish.Breathe(0.95f, 0.8f);
    }

    /// <summary>Still waits at the counter, as the child comes back from the kitchen.</summary>
    public void GoOnWaiting()
    {
        var data = BakeryRecord.Shop;
        Setup(data.CustomerIndex);
        ShowOrder(data.OrderedRecipe);
    }

    /// <summary>Walks in and orders; who knows what to do need not hear him out.</summary>
    public async Flow ComeIn(int customerIndex, int recipe)
    {
        IsEntered = true;
        Setup(customerIndex);
        await WalkIn(ComesIn);
        Who.Play("talk");
        Sounds.Play("contents_order");
        ShowOrder(recipe);
        Say("order");
    }

    /// <summary>Has waited too long.</summary>
    public async Flow GoDisappointed()
    {
        IsEntered = false;
        Say("disappointed");
        Who.Play("sadwalk", loop: true);
        await Node.MoveX(Door, GoesSadly).Ease(InOutQuad);
        Figure.Active = false;
    }

    /// <summary>On it is whoever bought something last.</summary>
    public Flow? WayHome { get; private set; }

    /// <summary>Is glad, and turns to go.</summary>
    public async Flow GoGlad()
    {
        IsEntered = false;
        FirebaseManager.Instance.LogEvent("coin_gain_" + RecipeScene.RecipeName);
        Run(HideWish());
        Say("buy");
        Effects.Play(Effects.Hearts() with { Angle = (100, 150) }, Node.WorldPosition + new Vector2(-0.6f, Height + 0.2f));           // away from the stove's face
        await Who.Play("joy");
        WayHome = MakeRoom(GoesOut);
    }

    /// <summary>Takes what was bought in both hands and carries it home; what is tall is held so deep that the face stays free.</summary>
    public void Receive(ShowcaseItem item) => Carry(item.Node, new(0, Chin - item.Height));

    /// <summary>What was ordered is finished.</summary>
    public void Marvel() => Who.Play("marvel", loop: true);

    /// <summary>This is not what was ordered.</summary>
    public void Refuse()
    {
        Say("refuse");
        Who.Play("sad");
    }

    public void Hide()
    {
        Wish.ScaleTo(0, 0.3f);
        Figure.ScaleTo(0, 0.5f).Ease(InBack);
    }

    public void Show()
    {
        if (!IsEntered) return;
        Figure.Animate().Wait(0.25f).ScaleTo(1, 0.5f).Ease(OutBack);
        Wish.Animate().Wait(0.5f).ScaleTo(BalloonSize, 0.4f).Ease(OutBack);
    }
}
