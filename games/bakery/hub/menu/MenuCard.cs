namespace Lumipa.Bakery;

/// <summary>One recipe on the menu board: ready, to be bought, or coming soon.</summary>
public sealed class MenuCard : Piece
{
    const float Faint = 0.35f;
    readonly UserInput input = new() { useClick = true };

    public MenuCard(int recipe, float x, float y) : base(x, y)
    {
        Recipe = recipe;
        bool exists = GameData.Exists(recipe);
        var food = new Node("food", 0, -0.76f) { new Sprite("bakery/hub/food:" + GameData.NameOf(recipe)) { Order = 1 } };
        Node.Add(input);
        Node.Add(new Box(2.1f, 2));
        Add(food);
        if (!exists)
        {
            food.Alpha = Faint;
            Add(new Node("soon", 0.68f, -0.55f) { new Sprite("bakery/hub/soon") { Order = 2 } });
        }
        Add(new Node("price", 0.1f, -0.85f) { Tag });
        Tag.Read = () => (exists && !UserControl.UserContentData.ConfirmCanContent(recipe) ? UserContentData.RecipePrice : 0, UserControl.ConfirmGold(UserContentData.RecipePrice));
        input.onPress += _ => Pressed?.Invoke();
    }

    public int Recipe { get; }
    public PriceTag Tag { get; } = new() { CoinsComeInArc = true };
    public bool IsOpen { set => input.Interactable = value; }

    public event Action? Pressed;
}
