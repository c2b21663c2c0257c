namespace Lumipa.Bakery;

/// <summary>The menu board on the wall. Tapped, it comes close, and each of its six pictures opens a recipe.</summary>
public sealed class RecipeMenu : Component
{
    /// <summary>A slow double tap on the order only opens the board.</summary>
    const float ClosedSize = 0.22f, Way = 0.6f, RestsFor = 0.6f;
    const int CoinsShown = 15;
    const int Nothing = -1, Closed = -2;
    static readonly Vector2 open = new(0, -0.25f);

    readonly Dusk dusk = new() { Order = Shelf.Menu - 1 };
    readonly Node board = new("board"), face = new("customer");
    readonly SortGroup order = new();
    readonly CustomUIButton close = new();
    readonly MenuCard[] cards = [.. Enumerable.Range(0, BakeryNames.RecipeCount).Select(recipe => new MenuCard(recipe))];
    IdleHint hint = null!;
    int chosen;

    protected override void OnCreate()
    {
        board.Add(order, new Sprite("bakery/shop/menu"), Input, new Box(9, 6), hint = new() { Show = () => board.PulseTwice(1.12f), Enabled = false });
        foreach (var card in cards)
        {
            board.Add(new Node("card", (card.Recipe % 3 - 1) * 2.7f, card.Recipe < 3 ? 1.14f : -1.14f) { card });
            card.Pressed += () => { if (chosen == Nothing) OnPress(card); };
        }
        board.Add(face, new Node("close", 4.35f, 2.6f) { close, new BackKey(), new Circle(0.55f), new Sprite("cast/ui/button:close") });
        close.onComplete += () => chosen = Closed;
        Node.Add(new Node("dusk") { dusk }, board.Sized(ClosedSize));
        IsOpen = false;
    }

    /// <summary>Opens the board; the shop listens to it.</summary>
    public UserInput Input { get; } = new() { useClick = true };

    /// <summary>Shows now and then that it can be touched.</summary>
    public bool Beckons { set => hint.Enabled = value; }

    bool IsOpen
    {
        set
        {
            close.Node.Active = value;
            foreach (var card in cards) card.IsOpen = value;
        }
    }

    /// <summary>Lets the child choose a recipe; -1 if it has closed the board again.</summary>
    public async Flow<int> OpenMenu()
    {
        chosen = Nothing;
        Sounds.Play("contents_menu_open");
        order.Order = Shelf.Menu;
        dusk.Fall();
        board.ScaleTo(1, Way).Ease(OutBack);
        await board.MoveTo(Node.ToLocal(open), Way);
        close.Node.Active = true;
        Sounds.Play("narr_bakery_42");
        if (Customer.IsEntered) ShowOrder();
        await Seconds(RestsFor);
        if (chosen == Nothing) IsOpen = true;
        var suggested = Suggested;
        suggested?.Beckons = true;
        await Until(() => chosen != Nothing);
        suggested?.Beckons = false;
        if (chosen != Closed) return chosen;
        await CloseMenu();
        return Nothing;
    }

    async Flow CloseMenu()
    {
        Sounds.Play("contents_menu_close");
        IsOpen = false;
        if (face.Children.FirstOrDefault() is { } balloon)
        {
            await balloon.PopOut(0.2f);
            balloon.Destroy();
        }
        dusk.Lift();
        board.ScaleTo(ClosedSize, Way).Ease(InOutQuad);
        await board.MoveTo(Vector2.Zero, Way);
        order.Order = Shelf.Scene;
    }

    /// <summary>A new recipe, once there is gold for it, otherwise what was ordered; a small hand shows it.</summary>
    MenuCard? Suggested => cards.FirstOrDefault(c => c.CanBeHad && c.Tag.Price > 0) ?? cards.FirstOrDefault(c => c.CanBeHad && BakeryRecord.Shop.IsOrdered(c.Recipe)) ?? cards.FirstOrDefault(c => c.CanBeHad);

    /// <summary>The waiting customer looks out beside what was ordered.</summary>
    void ShowOrder()
    {
        var data = BakeryRecord.Shop;
        float side = data.OrderedRecipe % 3 == 2 ? -1 : 1;        // never over the edge
        var head = new Node("head", 1.18f * side, -1.1f) { new Sprite($"cast/people/{BakeryNames.CustomerNamed(data.CustomerIndex)}#head") };
        head.Scale = new(0.42f);
        var paper = new Node("paper") { new Sprite("cast/ui/balloon") };
        paper.Scale.X = side;
        var balloon = new Node("balloon") { paper, head };
        face.Add(balloon);
        face.Position = cards[data.OrderedRecipe].Node.Position + new Vector2(0.55f * side, 0.35f);
        balloon.PopIn(0.5f, 0.5f);
        face.Bob(0.12f, 1.6f);
    }

    void OnPress(MenuCard card)
    {
        var data = BakeryRecord.Shop;
        if (data.IsOrdered(card.Recipe)) FirebaseManager.Instance.NoneTimeContentsClick("customer_" + BakeryNames.NameOf(card.Recipe));
        card.Node.Swell();
        if (data.CanBake(card.Recipe))
        {
            Sounds.Play("contents_menu_select");
            FirebaseManager.Instance.NoneTimeContentsClick("menu_" + BakeryNames.NameOf(card.Recipe));
            Choose(card);
        }
        else if (data.BuyRecipe(card.Recipe)) Run(Pay(card));
        else Run(card.Tag.RejectToBuy());
    }

    /// <summary>Nothing else can be touched meanwhile.</summary>
    async Flow Pay(MenuCard card)
    {
        IsOpen = false;
        await card.Tag.HideToBuy(CoinsShown);
        Sounds.Play("contents_menu_select_02");
        Choose(card);
    }

    void Choose(MenuCard card)
    {
        Effects.Play(Effects.Burst(), card.Node.WorldPosition);
        chosen = card.Recipe;
    }
}
