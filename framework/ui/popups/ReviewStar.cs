namespace Purlo.Module;

/// <summary>Five stars to choose from; the chosen one and all before it shine.</summary>
public sealed class ReviewStar : PopupBase
{
    const int Count = 5;
    const float Spacing = 1.15f, Size = 1;
    static readonly Picture empty = "cast/ui/star:empty", gold = "cast/ui/star:gold";
    readonly Node[] stars;

    public ReviewStar()
    {
        stars = Enumerable.Range(0, Count).Select(i =>
        {
            var star = Buttons.Make(empty, new Box(Spacing, Spacing), () => onClickStar?.Invoke(i), Layers.World);
            star.Position.X = (i - (Count - 1) / 2f) * Spacing;
            var button = star.Need<CustomUIButton>();
            button.activeSize = 1;
            button.onPress += () => Choose(i);
            return star;
        }).ToArray();
    }

    /// <summary>The star that was touched, counted from 0.</summary>
    public event Action<int>? onClickStar;

    void Choose(int index)
    {
        for (int i = 0; i < Count; i++) stars[i].Need<Sprite>().Picture = i <= index ? gold : empty;
    }

    protected override void OnCreate()
    {
        var row = new Node("stars");
        foreach (var star in stars) row.Add(star);
        Add(Row.Content, row, () => new(Count * Spacing, Size));
    }
}
