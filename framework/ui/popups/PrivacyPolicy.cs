using System.Text.RegularExpressions;
namespace Purlo.Module;

/// <summary>A longer text for grown-ups. What it marks as <c>[words](address)</c> becomes a line below it that opens the page, behind the parental lock.</summary>
public sealed partial class PrivacyPolicy(string text) : PopupBase
{
    const float LineHeight = 0.6f;

    protected override void OnCreate()
    {
        SetSubTitleText(Links().Replace(text, "$1"));
        var links = Links().Matches(text).Where(m => m.Groups[2].Length > 0).ToArray();
        if (links.Length == 0) return;
        var column = new Node("links");
        for (int i = 0; i < links.Length; i++) column.Add(Link(links[i].Groups[1].Value, links[i].Groups[2].Value, ((links.Length - 1) / 2f - i) * LineHeight));
        Add(Row.Content, column, () => new(1, links.Length * LineHeight));
    }

    static Node Link(string words, string address, float y)
    {
        var label = new Label(words, TextSize) { Color = Paint.Blue };
        float width = label.Area.Width;
        var button = new CustomUIButton();
        button.onComplete += () => Parentgate.OpenPage(address);
        return new Node(words, 0, y) { label, new Line(0.03f, Paint.Blue, new(-width / 2, -0.2f), new(width / 2, -0.2f)), new Box(width, LineHeight), button };
    }

    [GeneratedRegex(@"\[([^\]]*)\]\(([^)]*)\)")] private static partial Regex Links();
}
