using System.Numerics;
using System.Xml.Linq;
namespace Toybox;

/// <summary>Where the bones of a drawing are while nothing moves them: a still picture shows a puppet as it stands.</summary>
sealed class Standing
{
    readonly ArtSheet sheet;
    readonly Dictionary<string, XElement> bones;
    readonly Dictionary<XElement, Matrix3x2> known = [];

    public Standing(ArtSheet sheet)
    {
        this.sheet = sheet;
        bones = sheet.Root.Descendants().Where(e => e.Attribute("id") is not null && ArtSheet.IsBone(e)).GroupBy(e => e.Attribute("id")!.Value).ToDictionary(g => g.Key, g => g.First());
    }

    public XElement? Find(string bone) => bones.GetValueOrDefault(bone);

    /// <summary>From one part's own coordinates to another's.</summary>
    public Matrix3x2 Within(XElement part, XElement other) => Of(part) == Of(other) ? Matrix3x2.Identity : Matrix3x2.Invert(Of(other), out var back) ? Of(part) * back : Of(part);

    public static Vector2 PivotOf(XElement? part) =>
        part is null ? default : (part.Attribute("data-pivot") ?? part.Attribute("data-at")) is { } at && ArtSheet.Numbers(at.Value) is var xy ? new(xy[0], xy[^1]) : PivotOf(part.Parent);

    Matrix3x2 Of(XElement part)
    {
        if (known.TryGetValue(part, out var place)) return place;
        if (part.Parent is not { } around) return Matrix3x2.Identity;
        known[part] = Matrix3x2.Identity;                   // whoever follows himself stands still
        return known[part] = (string?)part.Attribute("data-follow") is { } leader && Find(leader) is { } bone ? Of(bone)
            : ArtSheet.IsBone(part) ? sheet.Stance(part, PivotOf(part)) * Of(around) : Of(around);
    }
}
