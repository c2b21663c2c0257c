using System.Globalization;
namespace Purlo.Module;

/// <summary>A box to write in with the keyboard. What does not fit is not taken.</summary>
public sealed class TextField(float width, float height, int longest, int mostLines) : Component
{
    const float Margin = 0.25f, LetterSize = 0.3f;
    readonly Label label = new("", LetterSize) { Width = width - 2 * Margin, Height = height - 2 * Margin };

    /// <summary>What stands there while nothing is written.</summary>
    public string Placeholder { get; set { field = value; Show(); } } = "";

    public string Text { get; private set; } = "";

    protected override void OnCreate()
    {
        Node.Add(new Drawing(width, height, p =>
        {
            var area = Rect.Around(Vector2.Zero, new(width, height));
            p.Box(area, Paint.Sand, 0.2f);
            p.Box(area.Grow(-0.05f), Paint.White, 0.16f);
        }));
        Node.Add(label);
        Show();
    }

    protected override void OnEnable()
    {
        Game.Current.Keys.Typed += Write;
        Game.Current.Keys.Pressed += Press;
    }

    protected override void OnDisable()
    {
        Game.Current.Keys.Typed -= Write;
        Game.Current.Keys.Pressed -= Press;
    }

    void Press(Key key)
    {
        if (key == Key.Enter) Write("\n");
        if (key == Key.Backspace && Text.Length > 0) Set(Text[..StringInfo.ParseCombiningCharacters(Text)[^1]]);
    }

    void Write(string more) => Set(Text + more);

    void Set(string text)
    {
        if (text.Length > longest || text.Count(c => c == '\n') >= mostLines) return;
        Text = text;
        Show();
    }

    void Show()
    {
        label.Text = Text.Length == 0 ? Placeholder : Text;
        label.Color = Text.Length == 0 ? Define.INACTIVE_TEXT_COLOR : Define.ACTIVE_TEXT_COLOR;
    }
}
