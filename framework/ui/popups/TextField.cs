using System.Globalization;
namespace Purlo.Module;

/// <summary>A box to write in with the keyboard; the arrows move the cursor, up and down to the beginning and the end. What does not fit is not taken.</summary>
public sealed class TextField(float width, float height, int longest, int mostLines) : Component
{
    const float Margin = 0.25f, LetterSize = 0.3f;
    const string Cursor = "|";
    int at;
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
        switch (key)
        {
            case Key.Enter: Write("\n"); break;
            case Key.Backspace: Set(Text.Remove(Before, at - Before), Before); break;
            case Key.Left: Set(Text, Before); break;
            case Key.Right: Set(Text, at + StringInfo.GetNextTextElementLength(Text, at)); break;
            case Key.Up: Set(Text, 0); break;
            case Key.Down: Set(Text, Text.Length); break;
        }
    }

    /// <summary>Where the sign before the cursor begins; some signs are several characters long.</summary>
    int Before => StringInfo.ParseCombiningCharacters(Text).LastOrDefault(i => i < at);

    void Write(string more) => Set(Text.Insert(at, more), at + more.Length);

    void Set(string text, int cursor)
    {
        if (text.Length > longest || text.Count(c => c == '\n') >= mostLines) return;
        (Text, at) = (text, cursor);
        Show();
    }

    void Show()
    {
        label.Text = Text.Length == 0 ? Placeholder : Text.Insert(at, Cursor);
        label.Color = Text.Length == 0 ? Define.INACTIVE_TEXT_COLOR : Define.ACTIVE_TEXT_COLOR;
    }
}
