namespace Purlo.Module;

/// <summary>Underlined words that open a web page, behind the parental lock.</summary>
public sealed class TextHyperLink(string words, string address) : Component
{
    const float LetterSize = 0.32f, Underline = -0.2f;

    /// <summary>From one link to the next below it.</summary>
    public const float LineHeight = 0.6f;

    protected override void OnCreate()
    {
        var label = new Label(words, LetterSize) { Color = Paint.Blue };
        float width = label.Area.Width;
        var button = new CustomUIButton();
        button.onComplete += () => Parentgate.OpenPage(address);
        Node.Add(label);
        Node.Add(new Line(0.03f, Paint.Blue, new(-width / 2, Underline), new(width / 2, Underline)));
        Node.Add(new Box(width, LineHeight));
        Node.Add(button);
    }
}
