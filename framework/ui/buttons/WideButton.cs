namespace Purlo.Module;

/// <summary>A wide button that grows with its words. For grown-ups: children get signs, not words.</summary>
public sealed class WideButton : Component
{
    const float Margin = 0.8f, LetterSize = 0.4f;
    static readonly Vector2 corner = new(0.62f, 0.6f);
    readonly Label label = new("", LetterSize) { Color = Color.White };
    readonly Panel face;
    readonly Box area = new(1, 1);

    WideButton(string skin) => face = new("cast/ui/button_wide:" + skin, corner);

    /// <summary>A button on a node that is named by its words: "green", "blue", "orange", "red" or "violet".</summary>
    public static Node Make(string text, Action onComplete, string skin = "green")
    {
        var words = new WideButton(skin);
        var button = new CustomUIButton();
        button.onComplete += onComplete;
        var node = new Node(text) { words, button, words.area, words.face, words.label };
        words.Text = text;
        return node;
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Size = new(label.Area.Width + 2 * Margin, face.Size.Y);
        }
    }

    /// <summary>As its words need it, until somebody makes it wider.</summary>
    public Vector2 Size { get; set => (field, face.Size, area.Width, area.Height) = (value, value, value.X, value.Y); }
}
