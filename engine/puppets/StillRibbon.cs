using System.Globalization;
using System.Numerics;
using System.Text;
using System.Xml.Linq;
namespace Toybox;

/// <summary>Draws the ribbons of a puppet that is shown as a picture and never moves.</summary>
static class StillRibbon
{
    public static void DrawAll(XElement within)
    {
        var tubes = within.Descendants().Where(ArtSheet.IsTube).ToList();
        if (tubes.Count == 0) return;
        var pivots = within.AncestorsAndSelf().Last().Descendants().Where(e => e.Attribute("id") is not null && e.Attribute("data-pivot") is not null)
            .GroupBy(e => e.Attribute("id")!.Value).ToDictionary(g => g.Key, g => ArtSheet.Numbers(g.First().Attribute("data-pivot")!.Value) is var p ? new Vector2(p[0], p[^1]) : default);
        foreach (var tube in tubes) Draw(tube, pivots);
    }

    static void Draw(XElement tube, Dictionary<string, Vector2> pivots)
    {
        string[] bones = Ribbon.BonesOf(tube);
        var ribbon = Ribbon.Read(tube, "#FFFFFF", 0, -1, new int[bones.Length]);
        var joints = bones.Select((b, i) => pivots.TryGetValue(b, out var at) ? new Vector3(at, ribbon.WidthAt(i)) : throw new FormatException($"there is no bone \"{b}\"")).ToArray();
        var line = ribbon.Trace(joints, new Ribbon.Spot[Ribbon.MostSpots]);

        var outline = new StringBuilder();
        void Add(char verb, Vector2 to) => outline.Append(CultureInfo.InvariantCulture, $"{verb}{to.X:0.#} {to.Y:0.#}");
        void Turn(Ribbon.Spot end, Vector2 to)
        {
            if (ribbon.HasFlatEnds || ribbon.HasThinEnds) Add('L', to);
            else outline.Append(CultureInfo.InvariantCulture, $"A{end.Width:0.#} {end.Width:0.#} 0 0 1 {to.X:0.#} {to.Y:0.#}");
        }
        Add('M', line[0].Left);
        foreach (var spot in line[1..]) Add('L', spot.Left);
        Turn(line[^1], line[^1].Right);
        for (int i = line.Length - 2; i >= 0; i--) Add('L', line[i].Right);
        Turn(line[0], line[0].Left);
        tube.SetAttributeValue("d", outline.Append('Z').ToString());
        tube.Attribute("data-tube")!.Remove();
    }
}
