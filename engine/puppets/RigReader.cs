using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
namespace Toybox;

/// <summary>Reads a puppet's drawing: groups with a pivot become bones, what lies between them becomes pieces and ribbons.</summary>
sealed class RigReader
{
    readonly ArtSheet sheet;
    readonly string? skin;
    readonly string defs;
    readonly Vector2 size;
    readonly List<(XElement? Element, int Parent)> groups = [(null, -1)];
    readonly Dictionary<string, int> named = [];
    readonly List<Rig.Slot> slots = [];
    readonly List<Rig.Look> looks = [];
    readonly List<Func<int[], Rig.Item>> items = [];
    readonly Dictionary<int, (Page Page, List<Page.Source> Sources)> pages = [];

    RigReader(ArtSheet sheet, string? skin)
    {
        (this.sheet, this.skin) = (sheet, skin);
        size = new(sheet.Head.Width, sheet.Head.Height);
        defs = sheet.Paint(sheet.Root.Elements().FirstOrDefault(e => e.Name.LocalName == "defs")?.ToString(SaveOptions.DisableFormatting) ?? "");
    }

    public static Rig Read(string name, string? skin)
    {
        try
        {
            var sheet = new ArtSheet(name, skin, forPuppet: true);
            return new RigReader(sheet, skin ?? sheet.Skins.FirstOrDefault()).Build(name);
        }
        catch (Exception e) when (ArtSheet.IsBroken(e))
        {
            return new() { Name = name, Plan = "", Size = new(100), Ground = new(50), Height = 100, Skins = [], Bones = [], LooseParts = [], Slots = [], Looks = [], Items = [], Page = new([]), Fault = e.Message };
        }
    }

    Rig Build(string name)
    {
        Walk(sheet.Root, 0, -1);
        var (bones, order) = Arrange();
        return new Rig
        {
            Name = name,
            Plan = (string?)sheet.Root.Attribute("data-plan") ?? "",
            Size = size,
            Ground = new(sheet.Head.Grip[0], sheet.Head.Grip[1]),
            Height = (string?)sheet.Root.Attribute("data-tall") is { } tall ? ArtSheet.Number(tall) : size.Y,
            Skins = sheet.Skins,
            Bones = bones,
            LooseParts = [.. FindLoose(bones, order).OrderBy(l => l.Bone)],
            Slots = [.. slots],
            Looks = [.. looks],
            Items = items.Select(make => make(order)).ToArray(),
            Page = PageFor(-1).Page,
        }.Indexed();
    }

    /// <summary>Goes through the drawing from back to front.</summary>
    void Walk(XElement group, int bone, int look)
    {
        var plain = new List<XElement>();
        foreach (var e in group.Elements().Where(e => e.Name.LocalName is not ("defs" or "skins")))
        {
            bool isBone = ArtSheet.IsBone(e), isTube = ArtSheet.IsTube(e);
            if (!isBone && !isTube)
            {
                if (e.Descendants().Any(d => ArtSheet.IsBone(d) || ArtSheet.IsTube(d))) throw new FormatException($"a bone lies inside a plain group ({(string?)e.Attribute("id") ?? e.Name.LocalName}): give the group a data-pivot");
                plain.Add(e);
                continue;
            }
            AddPiece(plain, bone, look);
            if (isTube) AddRibbon(e, bone, look);
            else AddGroup(e, bone, look, group);
        }
        AddPiece(plain, bone, look);
    }

    void AddGroup(XElement e, int bone, int look, XElement outer)
    {
        int slot = slots.FindIndex(s => s.Name == (string?)outer.Attribute("id"));
        if (slot >= 0 && e.Attribute("data-look") is { } names)
        {
            string[] all = names.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            slots[slot].Looks.UnionWith(all);
            looks.Add(new(slot, all, look));
            look = looks.Count - 1;
        }
        string? id = (string?)e.Attribute("id");
        if (id is not null || e.Attribute("data-pivot") is not null)
        {
            groups.Add((e, bone));
            bone = groups.Count - 1;
            if (!named.TryAdd(id ?? $"#{bone}", bone)) throw new FormatException($"two bones are named \"{id}\"");
        }
        if (e.Attribute("data-slot") is not null) slots.Add(new(id ?? "", sheet.LookOf(e, skin)));
        int own = bone, when = look;
        Walk(e, bone, look);
        if (id is not null) items.Add(order => new Rig.Hold(order[own], when));
    }

    void AddPiece(List<XElement> plain, int bone, int look)
    {
        if (plain.Count == 0) return;
        string text = sheet.Paint(string.Concat(plain.Select(e => e.ToString(SaveOptions.DisableFormatting))));
        plain.Clear();
        var (page, sources) = PageFor(PageOf(look));
        int index = sources.Count;
        sources.Add(new(room => string.Create(CultureInfo.InvariantCulture,
            $"<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink' width='{2 * room + size.X}' height='{2 * room + size.Y}' viewBox='{-room} {-room} {2 * room + size.X} {2 * room + size.Y}'>{defs}{text}</svg>"), size));
        items.Add(order => new Rig.Piece(order[bone], look, page, index));
    }

    /// <summary>What is worn at rest, and all faces, lie on the first page; every other look has a page of its own, made when it is first shown.</summary>
    int PageOf(int look)
    {
        if (look < 0) return -1;
        var (slot, names, outer) = looks[look];
        int page = PageOf(outer);
        return page >= 0 || names.Contains(slots[slot].Rest) || Rig.IsFace(slots[slot].Name) ? page : look;
    }

    (Page Page, List<Page.Source> Sources) PageFor(int look)
    {
        if (pages.TryGetValue(look, out var known)) return known;
        var sources = new List<Page.Source>();
        return pages[look] = (new Page(sources), sources);
    }

    void AddRibbon(XElement e, int bone, int look)
    {
        string[] through = Ribbon.BonesOf(e);
        string paint = sheet.Paint((string?)e.Attribute("fill") ?? "#FFFFFF");
        items.Add(order => Ribbon.Read(e, paint, order[bone], look, through.Select(n => order[Find(n)]).ToArray()));
    }

    int Find(string bone) => named.TryGetValue(bone, out int i) ? i : throw new FormatException($"there is no bone \"{bone}\"");

    /// <summary>Puts every bone after the one it moves with; <c>order</c> leads from a group to its bone.</summary>
    (Rig.Bone[] Bones, int[] Order) Arrange()
    {
        var bones = new List<Rig.Bone>();
        int[] order = new int[groups.Count];
        Array.Fill(order, -1);
        for (int i = 0; i < groups.Count; i++) Place(i, 0);
        return ([.. bones], order);

        int Place(int i, int depth)
        {
            if (order[i] >= 0) return order[i];
            if (depth > groups.Count) throw new FormatException("bones follow each other in a ring");
            var (e, parent) = groups[i];
            string? follows = (string?)e?.Attribute("data-follow");
            int leader = e is null ? -1 : Place(follows is null || !named.ContainsKey(follows) ? parent : Find(follows), depth + 1);
            var pivot = PivotOf(i);
            bones.Add(new((string?)e?.Attribute("id") ?? $"#{i}", pivot, leader, ArtSheet.Number((string?)e?.Attribute("data-gain") ?? "1"), follows is null && e is not null ? sheet.Stance(e, pivot) : Matrix3x2.Identity));
            return order[i] = bones.Count - 1;
        }
    }

    static readonly string[] loose = ["ear", "tail", "hair", "crest", "cape"];
    const float MostAlone = 0.45f, MostInChain = 0.2f;

    /// <summary>What swings behind: its end is the next link of its chain, or else the middle of what is drawn.</summary>
    IEnumerable<Rig.Loose> FindLoose(Rig.Bone[] bones, int[] order)
    {
        for (int i = 1; i < groups.Count; i++)
        {
            var (e, parent) = groups[i];
            if ((string?)e!.Attribute("id") is not { } id || Array.Find(loose, l => id.StartsWith(l, StringComparison.Ordinal)) is not { } kind) continue;
            var pivot = bones[order[i]].Pivot;
            int next = groups.FindIndex(g => g.Parent == i && ((string?)g.Element!.Attribute("id"))?.StartsWith(kind, StringComparison.Ordinal) == true);
            bool isLink = next > 0 || ((string?)groups[parent].Element?.Attribute("id"))?.StartsWith(kind, StringComparison.Ordinal) == true;
            yield return new(order[i], next > 0 ? PivotOf(next) : MiddleOf(e, pivot) ?? 2 * pivot - PivotOf(parent), isLink ? MostInChain : MostAlone);
        }
    }

    /// <summary>The middle of the first shape; one that is mirrored is still written as the other side's.</summary>
    Vector2? MiddleOf(XElement part, Vector2 pivot)
    {
        if (part.Descendants().FirstOrDefault(e => e.Attribute("d") is not null) is not { } shape) return null;
        using var path = SkiaSharp.SKPath.ParseSvgPathData(shape.Attribute("d")!.Value);
        if (path is null) return null;
        float x = path.Bounds.MidX, axis = ArtSheet.Number((string?)sheet.Root.Attribute("data-axis") ?? "300");
        return new(part.Attribute("data-mirror") is null ? x : 2 * axis - x, path.Bounds.MidY);
    }

    Vector2 PivotOf(int i) => i <= 0 ? Vector2.Zero
        : (groups[i].Element!.Attribute("data-pivot") ?? groups[i].Element!.Attribute("data-at")) is { } p && ArtSheet.Numbers(p.Value) is var xy ? new(xy[0], xy[^1]) : PivotOf(groups[i].Parent);
}
