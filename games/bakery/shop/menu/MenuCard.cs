namespace Lumipa.Bakery;

/// <summary>One recipe on the menu board: ready, to be bought, or coming soon.</summary>
public sealed class MenuCard(int recipe) : Component
{
    const float Faint = 0.45f;
    readonly UserInput input = new() { useClick = true };
    readonly Node food = new("food", 0, -0.76f), soon = new("soon", 0.62f, -0.5f) { new Sprite("bakery/shop/soon") };
    readonly Particles sparkle = new(Effects.Sparkle(size: 0.6f) with { Burst = 0, Rate = 5, Spread = new(1, 0.5f) });
    readonly bool exists = GameData.Exists(recipe);
    IdleHint hint = null!;

    protected override void OnCreate()
    {
        food.Add(new Sprite("bakery/shop/food:" + GameData.NameOf(recipe)));
        Node.Add(input);
        Node.Add(new Box(2.1f, 2));
        Node.Add(food, soon, new Node("price", 0.1f, -0.8f) { sparkle, Tag }.Sized(1.3f));
        Tag.Read = () => (exists && !UserControl.UserContentData.ConfirmCanContent(recipe) ? UserContentData.RecipePrice : 0, UserControl.ConfirmGold(UserContentData.RecipePrice));
        Node.Add(hint = new IdleHint { Show = () => food.PulseTwice(1.12f), TapsAt = food.Position, Enabled = false });
        input.onPress += _ => Pressed?.Invoke();
    }

    public int Recipe => recipe;
    public ScrollBarCoinBar Tag { get; } = new() { CoinsComeInArc = true };
    public bool IsOpen { set => input.Interactable = value; }

    /// <summary>It can be baked, or bought and baked.</summary>
    public bool CanBeHad => exists && (Tag.Price == 0 || UserControl.ConfirmGold(Tag.Price));

    /// <summary>A hand shows that it can be touched.</summary>
    public bool Beckons { set => hint.Enabled = value; }

    /// <summary>Seen from near, a recipe that is not ready yet is pale and says so; from far all look delicious.</summary>
    public bool IsNear
    {
        set
        {
            soon.Active = value && !exists;
            food.FadeTo(soon.Active ? Faint : 1, 0.3f);
        }
    }

    protected override void OnUpdate() => sparkle.IsOpen = Tag.Price > 0 && UserControl.ConfirmGold(Tag.Price);

    public event Action? Pressed;
}
