namespace Purlo.Module;

/// <summary>Pictures to choose from, in rows of two or three; the chosen one wears a golden frame and a tick.</summary>
public sealed class Image4Button(int columns) : PopupBase
{
    const float Gap = 0.35f, Rounding = 0.22f, Rim = 0.09f;
    readonly Vector2 card = columns == 2 ? new(3.5f, 1.97f) : new(2.9f, 1.63f);
    Node[] marks = [];

    /// <summary>The place of the picture that was touched.</summary>
    public event Action<int>? onClickButton;

    public void SetButtonImage(IReadOnlyList<Picture> pictures)
    {
        marks = [.. pictures.Select(_ => Mark())];
        int rows = (pictures.Count + columns - 1) / columns;
        var cell = card + new Vector2(Gap);
        var grid = new Node("pictures");
        for (int i = 0; i < pictures.Count; i++) grid.Add(Card(pictures[i], i).Moved((i % columns - (columns - 1) / 2f) * cell.X, ((rows - 1) / 2f - i / columns) * cell.Y));
        Add(Row.Content, grid, () => cell * new Vector2(columns, rows));
    }

    Node Card(Picture picture, int index)
    {
        var mask = Mask.Box(card.X, card.Y, Rounding);
        var button = new CustomUIButton();
        button.onComplete += () =>
        {
            Check(index);
            onClickButton?.Invoke(index);
        };
        return new Node(picture.Name) {
            button, new Box(card.X, card.Y), mask, Frame(Paint.Sand),
            new Node("picture") { new Sprite(picture) { Pivot = new(0.5f) }.ShowIn(mask) }.Sized(Math.Min(card.X / picture.Size.X, card.Y / picture.Size.Y)),
            marks[index],
        };
    }

    Node Mark() => new Node("chosen") { Frame(Paint.Orange), new Node("tick", card.X / 2 - 0.3f, 0.3f - card.Y / 2) { new Sprite("cast/ui/tick") } }.Hidden();

    Drawing Frame(Color color) => new(card.X + 4 * Rim, card.Y + 4 * Rim, p => p.Frame(Rect.Around(Vector2.Zero, card).Grow(Rim / 2), Rim, color, Rounding + Rim / 2));

    /// <summary>Marks the present choice.</summary>
    public void Check(int index)
    {
        for (int i = 0; i < marks.Length; i++) marks[i].Active = i == index;
    }
}
