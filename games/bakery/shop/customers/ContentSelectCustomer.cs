namespace Lumipa.Bakery;

/// <summary>The customer at the counter: walks in, orders by voice and balloon, and leaves glad or sad.</summary>
public sealed class ContentSelectCustomer : Component
{
    const float WalkIn = 2.8f, WalkOut = 3, SadWalkOut = 4, Height = 3.75f, Outside = 1.6f, BalloonSize = 0.74f, BalloonOverHat = -0.1f, OverCake = 2.95f, ForgetsAfter = 6, Chin = 1.4f;
    static readonly Vector2 counter = new(-1.85f, -3.05f);

    readonly Node body = new("body"), balloon = new("balloon", 1.3f, 3.1f), dish = new("dish", 1.18f, 0.42f);
    readonly Sprite ordered = new("bakery/shop/food");
    readonly IdleHint reminder;
    Puppet? who;
    string name = "";

    public ContentSelectCustomer() => reminder = new() { Every = ForgetsAfter, Show = OrderAgain, TapsAt = new(1.5f, 0.9f), Enabled = false };

    protected override void OnCreate()
    {
        balloon.Add(new Sprite("cast/ui/balloon"));
        dish.Add(ordered);
        dish.Scale = new(0.86f);
        balloon.Add(dish);
        balloon.Add(reminder);
        balloon.Add(BalloonInput);
        balloon.Add(new Box(2.8f, 2) { Offset = new(1.15f, 1.2f) });
        Node.Position = counter;
        Node.Add(body);
        Node.Add(balloon);
        Node.Add(Input);
        Node.Add(new Box(2, Height) { Offset = new(0, Height / 2) });
        Node.Add(Hands);
        body.Active = balloon.Active = false;
    }

    /// <summary>Somebody stands at the counter; he still does when the child comes back from the kitchen.</summary>
    public static bool IsEntered { get => ShopDay.Today.HasCustomer; set => ShopDay.Today.HasCustomer = value; }

    public UserInput Input { get; } = new() { useClick = true };
    public UserInput BalloonInput { get; } = new() { useClick = true };

    /// <summary>Now and then the order is said again, and a hand shows that it can be touched.</summary>
    public bool ShowsWay { set => reminder.Enabled = value; }

    Tween OrderAgain()
    {
        who!.Play("talk");
        Sounds.Play($"contents_{name}_order");
        return dish.PulseTwice(1.15f);
    }

    public DropTarget Hands { get; } = new() { ByFinger = true, Snaps = false, Spot = new(0, 1.1f), Wants = tool => tool.Node.Get<ShowcaseItem>() is not null };

    static float Door => -Game.Current.View.Width / 2 - Outside;

    /// <summary>Shows one of the eight customers.</summary>
    void Setup(int customerIndex)
    {
        who?.Node.Destroy();
        name = GameData.GetCustomerName(customerIndex)!;
        who = new(name) { Height = Height };
        body.Add(new Node(name) { who });
        (body.Active, body.Scale) = (true, Vector2.One);
        balloon.Position.Y = Math.Min(who.Bone("hat").Position.Y + BalloonOverHat, OverCake);        // hides the cake on the counter with its plate
    }

    void ShowOrder(int recipe)
    {
        string dishName = GameData.NameOf(recipe);
        FirebaseManager.Instance.ContentShow("contents_show_" + dishName);      // the statistics know it by this double name
        ordered.Picture = "bakery/shop/food:" + dishName;
        balloon.Active = true;
        balloon.PopIn(BalloonSize, 0.5f);
        dish.Breathe(0.95f, 0.8f);
    }

    /// <summary>Still waits at the counter, as the child comes back from the kitchen.</summary>
    public void GoOnWaiting()
    {
        var data = UserControl.UserContentData;
        Setup(data.CustomerIndex);
        ShowOrder(data.CustomerContentIndex);
    }

    /// <summary>Walks in and orders; over when the order has been spoken.</summary>
    public async Flow ComeIn(int customerIndex, int recipe)
    {
        IsEntered = true;
        Setup(customerIndex);
        Node.Position.X = Door;
        await who!.WalkTo(counter.X, WalkIn, Node);
        who!.Play("talk");
        Sounds.Play("contents_order");
        ShowOrder(recipe);
        await Sounds.Play($"contents_{name}_order");
    }

    public async Flow HideOrder()
    {
        if (!balloon.Active) return;
        await balloon.PopAway(0.3f);
    }

    /// <summary>Has waited too long.</summary>
    public async Flow GoDisappointed()
    {
        IsEntered = false;
        Sounds.Play($"contents_{name}_disappointed");
        who!.Play("sadwalk", loop: true);
        await Node.MoveX(Door, SadWalkOut).Ease(InOutQuad);
        body.Active = false;
    }

    /// <summary>Is glad, and then turns to go.</summary>
    public async Flow GoGlad(Action customerExit)
    {
        IsEntered = false;
        FirebaseManager.Instance.LogEvent("coin_gain_" + DContentBase.ContentName);
        Run(HideOrder());
        Sounds.Play($"contents_{name}_buy");
        Effects.Play(Effects.Hearts(), Node.WorldPosition + new Vector2(0, Height));
        await who!.Play("joy");
        customerExit();
        await who.WalkTo(Door, WalkOut, Node);
        body.Active = false;
    }

    /// <summary>Takes what was bought in both hands and carries it home; what is tall is held so deep that the face stays free.</summary>
    public void Receive(ShowcaseItem item)
    {
        item.Node.MoveInto(who!.Bone("body"));
        item.Node.MoveTo(new(0, Chin - item.Height), 0.2f);
        who.Play("carry", loop: true, layer: 1);
    }

    /// <summary>This is not what was ordered.</summary>
    public void Refuse()
    {
        Sounds.Play($"contents_{name}_refuse");
        who!.Play("sad");
    }

    public void Hide()
    {
        balloon.ScaleTo(0, 0.3f);
        body.ScaleTo(0, 0.5f).Ease(InBack);
    }

    public void Show()
    {
        if (!IsEntered) return;
        body.Animate().Wait(0.25f).ScaleTo(1, 0.5f).Ease(OutBack);
        balloon.Animate().Wait(0.5f).ScaleTo(BalloonSize, 0.4f).Ease(OutBack);
    }
}
