namespace Lumipa.Bakery;

/// <summary>One recipe on the menu board: ready or to be bought.</summary>
public sealed class MenuCard(int recipe) : Component
{
    readonly UserInput input = new() { useClick = true };
    readonly Node food = new("food", 0, -0.76f);
    readonly Particles sparkle = new(Effects.Sparkle(size: 0.6f) with { Burst = 0, Rate = 5, Spread = new(1, 0.5f) });
    IdleHint hint = null!;

    protected override void OnCreate()
    {
        food.Add(new Sprite("bakery/shop/food:" + BakeryNames.NameOf(recipe)));
        Node.Add(input);
        Node.Add(new Box(2.1f, 2));
        Node.Add(food, new Node("price", 0.1f, -0.8f) { sparkle, Tag }.Sized(1.3f));
        Tag.Read = () => (!BakeryRecord.Shop.CanBake(recipe) ? ShopRecord.RecipePrice : 0, BakeryRecord.HasGold(ShopRecord.RecipePrice));
        Node.Add(hint = new IdleHint { Show = () => food.PulseTwice(1.12f), TapsAt = food.Position, Enabled = false });
        input.onPress += _ => Pressed?.Invoke();
    }

    public int Recipe => recipe;
    public PriceTag Tag { get; } = new() { CoinsComeInArc = true };
    public bool IsOpen { set => input.Interactable = value; }

    /// <summary>It can be baked, or bought and baked.</summary>
    public bool CanBeHad => Tag.Price == 0 || BakeryRecord.HasGold(Tag.Price);

    /// <summary>A hand shows that it can be touched.</summary>
    public bool Beckons { set => hint.Enabled = value; }

    protected override void OnUpdate() => sparkle.IsOpen = Tag.Price > 0 && BakeryRecord.HasGold(Tag.Price);

    public event Action? Pressed;
}
