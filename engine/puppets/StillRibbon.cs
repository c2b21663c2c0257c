using System.Numerics;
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
        using var outline = ribbon.Outline(line);
        tube.SetAttributeValue("d", outline.ToSvgPathData());
        tube.Attribute("data-tube")!.Remove();
    }
}
