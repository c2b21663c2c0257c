using System.Numerics;
using System.Xml.Linq;
namespace Toybox;

/// <summary>Draws the ribbons of a puppet that is shown as a picture and never moves.</summary>
static class StillRibbon
{
    public static void DrawAll(XElement within, Standing standing)
    {
        foreach (var tube in within.Descendants().Where(ArtSheet.IsTube).ToList()) Draw(tube, standing);
    }

    static void Draw(XElement tube, Standing standing)
    {
        string[] bones = Ribbon.BonesOf(tube);
        var ribbon = Ribbon.Read(tube, "#FFFFFF", 0, -1, new int[bones.Length]);
        var joints = bones.Select((b, i) =>
        {
            var bone = standing.Find(b) ?? throw new FormatException($"there is no bone \"{b}\"");
            var place = standing.Within(bone, tube.Parent!);
            return new Vector3(Vector2.Transform(Standing.PivotOf(bone), place), ribbon.WidthAt(i) * place.Growth());
        }).ToArray();
        var line = ribbon.Trace(joints, new Ribbon.Spot[Ribbon.MostSpots]);
        using var outline = ribbon.Outline(line);
        tube.SetAttributeValue("d", outline.ToSvgPathData());
        tube.Attribute("data-tube")!.Remove();
    }
}
