using System.Text.RegularExpressions;
namespace Purlo.Module;

/// <summary>A longer text for grown-ups. What it marks as <c>[words](address)</c> becomes a line below it that opens the page, behind the parental lock.</summary>
public sealed partial class PrivacyPolicy : PopupBase
{
    public override void SetSubTitleText(string contents)
    {
        base.SetSubTitleText(Links().Replace(contents, "$1"));
        var links = Links().Matches(contents).Where(m => m.Groups[2].Length > 0).ToArray();
        if (links.Length == 0) return;
        var column = new Node("links");
        for (int i = 0; i < links.Length; i++)
        {
            string words = links[i].Groups[1].Value, address = links[i].Groups[2].Value;
            column.Add(new Node(words, 0, ((links.Length - 1) / 2f - i) * TextHyperLink.LineHeight) { new TextHyperLink(words, address) });
        }
        Add(Row.Content, column, () => new(1, links.Length * TextHyperLink.LineHeight));
    }

    [GeneratedRegex(@"\[([^\]]*)\]\(([^)]*)\)")] private static partial Regex Links();
}
