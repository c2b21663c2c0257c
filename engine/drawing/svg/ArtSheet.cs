using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;
namespace Toybox;

/// <summary>
/// One drawing, turned into plain SVG: shared parts put in, mirrored parts copied, dressed in a skin, with one look of each
/// slot left and all named colours filled in.
/// </summary>
sealed partial class ArtSheet
{
    static readonly XNamespace Svg = "http://www.w3.org/2000/svg";
    /// <summary>Drawings that others take parts from. They are only read: what is taken is copied.</summary>
    static readonly ReadOnce<string, XElement> kits = new(file => Parse(Content.Text(file)!));

    readonly string name;
    readonly XElement root;
    readonly Dictionary<string, string> colours = new(Palette.All), looks = [], shapes = [];
    readonly HashSet<string> chosen = [];

    /// <param name="name">The picture's name, as "cast/ui/button".</param>
    /// <param name="skin">One of the drawing's skins, or null for the first.</param>
    /// <param name="changes">Colours and looks of its own: "coat=#FFAA00;mouth=sad".</param>
    /// <param name="forPuppet">Keeps all looks and all bones, to be moved later.</param>
    public ArtSheet(string name, string? skin = null, string changes = "", bool forPuppet = false)
    {
        this.name = name;
        root = Parse(Content.Text(name + ".svg") ?? throw ArtHead.NoPicture(name));
        Head = ArtHead.Of(name);
        Borrow();
        AddKits();
        AddCopies();
        var skins = root.Descendants().Where(e => e.Name.LocalName == "skin").ToList();
        Skins = [.. skins.Select(s => (string?)s.Attribute("id") ?? "")];
        if (forPuppet) skin ??= Skins.FirstOrDefault();
        Dress(skins, skin, changes);
        if (forPuppet) foreach (var group in root.Descendants().Where(e => e.Attribute("data-still") is not null).ToList()) HoldStill(group, skin);
        else HoldStill(root, skin);
        AddPictures();
    }

    public XElement Root => root;
    public string[] Skins { get; }
    public ArtHead Head { get; }

    static bool IsLayer(XElement e) => e.Attribute("data-depth") is not null;

    /// <summary>Leaves only one named group, at its place.</summary>
    public ArtSheet Only(string part)
    {
        var group = root.Descendants().FirstOrDefault(e => (string?)e.Attribute("id") == part && e.Name.LocalName != "skin")
            ?? throw new KeyNotFoundException($"it has no part \"{part}\"");
        foreach (var e in group.AncestorsAndSelf().SelectMany(e => e.ElementsBeforeSelf().Concat(e.ElementsAfterSelf())).ToList())
            if (e.Name != Svg + "defs") e.Remove();
        return this;
    }

    /// <summary>Leaves only those layers of a place whose number passes; plain shapes belong to the layer before them.</summary>
    public ArtSheet Only(Func<int, bool> layer)
    {
        int i = -1;
        foreach (var e in root.Elements().Where(e => e.Name != Svg + "defs").ToList())
        {
            if (IsLayer(e)) i++;
            if (!layer(Math.Max(i, 0))) e.Remove();
        }
        return this;
    }

    /// <summary>Leaves out what moves by itself, or what rides on a part that does: it is drawn on its own.</summary>
    public ArtSheet WithoutLife(string? part = null)
    {
        var within = part is null ? root : root.Descendants().First(e => (string?)e.Attribute("id") == part);
        within.Descendants().Where(e => e.Attribute("data-life") is not null).Remove();
        return this;
    }

    /// <summary>Plain SVG of a region of the drawing, whose upper left corner becomes the origin.</summary>
    public string ToSvg(float left, float top, float width, float height)
    {
        string text = Paint(string.Concat(root.Elements().Select(e => e.ToString(SaveOptions.DisableFormatting))));
        return string.Create(CultureInfo.InvariantCulture, $"<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink' width='{width}' height='{height}' viewBox='{left} {top} {width} {height}'>{text}</svg>");
    }

    /// <summary>Fills in the colours that are named in a text.</summary>
    public string Paint(string text) => ColourName().Replace(text, m => colours.TryGetValue(m.Groups[1].Value, out var hex) ? Palette.Shade(hex, m.Groups[2].Value) : throw new KeyNotFoundException($"it has no colour {m.Value}"));

    // ---- putting it together

    /// <summary>Groups of another drawing, with all that hangs on them: a face in its close-up. The other's skins come along; of those that both have, it keeps what is its own.</summary>
    void Borrow()
    {
        foreach (var group in root.Descendants().Where(e => e.Attribute("data-from") is not null).ToList())
        {
            var (lender, part) = FindPart(group.Attribute("data-from")!.Value);
            foreach (var a in part.Attributes()) if (group.Attribute(a.Name) is null) group.Add(a);
            group.Add(part.Elements());
            AddSkins(lender);
            AddDefs(lender);
        }
    }

    void AddSkins(XElement lender)
    {
        if (root.Element(Svg + "skins") is not { } ours) { root.AddFirst(lender.Element(Svg + "skins")); return; }
        foreach (var theirs in lender.Element(Svg + "skins")?.Elements() ?? [])
            if (ours.Elements().FirstOrDefault(s => (string?)s.Attribute("id") == (string?)theirs.Attribute("id")) is { } same)
                same.Add(theirs.Attributes().Where(a => same.Attribute(a.Name) is null));
    }

    (XElement Drawing, XElement Part) FindPart(string way)
    {
        string[] names = way.Split('#');
        var drawing = kits[FindKit(names[0])];
        var part = drawing.Descendants().FirstOrDefault(e => (string?)e.Attribute("id") == names[1])
            ?? throw new KeyNotFoundException($"\"{names[0]}\" has no part \"{names[1]}\". {Nearest.Hint(names[1], drawing.Elements().Attributes("id").Select(id => id.Value))}");
        return (drawing, part);
    }

    void AddDefs(XElement lender)
    {
        if (lender.Element(Svg + "defs") is not { } theirs) return;
        XElement? ours = root.Element(Svg + "defs");
        if (ours is null) root.AddFirst(ours = new XElement(Svg + "defs"));
        foreach (var e in theirs.Elements()) if (ours.Elements().All(o => (string?)o.Attribute("id") != (string?)e.Attribute("id"))) ours.Add(e);
    }

    void AddKits()
    {
        foreach (var group in root.Descendants().Where(e => e.Attribute("data-kit") is not null).ToList())
        {
            var (kit, shared) = FindPart(group.Attribute("data-kit")!.Value);
            if (group.Attribute("data-slot") is null && shared.Attribute("data-slot") is { } slot) group.SetAttributeValue("data-slot", slot.Value);
            var at = Numbers((string?)group.Attribute("data-at") ?? "0 0");
            string place = Text($"translate({at[0]} {at[1]}) scale({(string?)group.Attribute("data-scale") ?? "1"})");
            foreach (var e in shared.Elements())
                group.Add(e.Attribute("data-look") is { } look
                    ? new XElement(Svg + "g", look, new XElement(Svg + "g", new XAttribute("transform", place), e.Elements()))
                    : new XElement(Svg + "g", new XAttribute("transform", place), e));
            AddDefs(kit);
        }
    }

    void AddCopies()
    {
        float axis = Number((string?)root.Attribute("data-axis") ?? "300");
        foreach (var group in root.Descendants().Where(e => e.Attribute("data-mirror") is not null || e.Attribute("data-copy") is not null).ToList())
        {
            bool mirrors = group.Attribute("data-mirror") is not null;
            string from = ((string?)group.Attribute("data-mirror") ?? (string?)group.Attribute("data-copy"))!;
            var shift = Numbers((string?)group.Attribute("data-shift") ?? "0 0");
            var source = root.Descendants().FirstOrDefault(e => (string?)e.Attribute("id") == from) ?? throw new KeyNotFoundException($"it has no part \"{from}\"");
            Copy(source, group, new(mirrors, axis, shift[0], shift[^1]));
        }
    }

    sealed record Shift(bool Mirrors, float Axis, float X, float Y)
    {
        public string Transform => Mirrors ? Text($"matrix(-1 0 0 1 {2 * Axis} 0)") : Text($"translate({X} {Y})");
        public string Pivot(string pivot) => Numbers(pivot) is var p && Mirrors ? Text($"{2 * Axis - p[0]} {p[1]}") : Text($"{p[0] + X} {p[1] + Y}");
        public string Names(string names) => Mirrors ? SideName().Replace(names, m => m.Value == "_l" ? "_r" : "_l") : names;
    }

    /// <summary>Bones stay bones, at their new pivots; what is drawn between them is moved as it is.</summary>
    static void Copy(XElement from, XElement to, Shift shift)
    {
        foreach (var a in from.Attributes())
            if (a.Name != "id" && to.Attribute(a.Name) is null)
                to.SetAttributeValue(a.Name, a.Name.LocalName switch { "data-pivot" or "data-at" => shift.Pivot(a.Value), "data-tube" or "data-follow" => shift.Names(a.Value), _ => a.Value });
        foreach (var e in from.Elements())
        {
            if (!IsBone(e) && !IsTube(e)) { to.Add(new XElement(Svg + "g", new XAttribute("transform", shift.Transform), e)); continue; }
            var copy = new XElement(e.Name);
            if (e.Attribute("id") is { } id) copy.SetAttributeValue("id", shift.Names(id.Value));
            to.Add(copy);
            Copy(e, copy, shift);
        }
    }

    /// <summary>A group that moves or changes by itself.</summary>
    public static bool IsBone(XElement e) => e.Attribute("data-pivot") is not null || e.Attribute("data-slot") is not null || e.Attribute("data-look") is not null || e.Attribute("data-follow") is not null;

    /// <summary>A ribbon through the pivots of bones.</summary>
    public static bool IsTube(XElement e) => e.Attribute("data-tube") is not null;

    void Dress(List<XElement> skins, string? skin, string changes)
    {
        if (skin is not null && !Skins.Contains(skin)) throw new KeyNotFoundException($"it has no skin \"{skin}\"");
        foreach (var s in skins)
        {
            if (s == skins[0] || (string?)s.Attribute("id") == skin)
                foreach (var a in s.Attributes()) if (a.Name != "id") Wear(a.Name.LocalName, a.Value);
            s.Remove();
        }
        foreach (var change in changes.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            string key = change[..change.IndexOf('=')];
            if (!colours.ContainsKey(key) && root.Descendants().All(e => (string?)e.Attribute("id") != key.Split('.')[0])) throw new KeyNotFoundException($"it has no colour or slot \"{key}\"");
            Wear(key, change[(change.IndexOf('=') + 1)..]);
        }
    }

    void Wear(string key, string value)
    {
        if (value is ['#' or '$', ..]) colours[key] = Paint(value);
        else if (key.Contains('.')) shapes[key] = value;
        else { looks[key] = value; chosen.Add(key); }
    }

    /// <summary>Leaves one look of each slot and every part at its place: from here on it is one picture.</summary>
    void HoldStill(XElement group, string? skin)
    {
        ChooseLooks(group, skin);
        var standing = new Standing(this);
        PlaceParts(group, standing);
        StillRibbon.DrawAll(group, standing);
        if (group != root) group.Descendants().Attributes().Where(a => a.Name.LocalName is "data-pivot" or "data-slot" or "data-look" or "data-follow").Remove();
    }

    void ChooseLooks(XElement within, string? skin)
    {
        foreach (var slot in within.Descendants().Where(e => e.Attribute("data-slot") is not null).ToList())
        {
            string look = LookOf(slot, skin);
            foreach (var e in LooksOf(slot)) if (!Shows(e, look)) e.Remove();
        }
    }

    /// <summary>What a slot shows at rest: the skin's choice, a look that bears the skin's name, or its own.</summary>
    public string LookOf(XElement slot, string? skin)
    {
        string id = (string?)slot.Attribute("id") ?? "";
        return chosen.Contains(id) ? looks[id] : skin is not null && LooksOf(slot).Exists(e => Shows(e, skin)) ? skin : slot.Attribute("data-slot")!.Value;
    }

    static List<XElement> LooksOf(XElement slot) => slot.Elements().Where(e => e.Attribute("data-look") is not null).ToList();
    static bool Shows(XElement e, string look) => e.Attribute("data-look")!.Value.Split(' ').Contains(look);

    /// <summary>How a part is moved, turned or sized at rest, by the skin or by the drawing.</summary>
    public string? Rest(XElement part, string what) => shapes.TryGetValue($"{(string?)part.Attribute("id")}.{what}", out var own) ? own : (string?)part.Attribute("data-" + what);

    /// <summary>How a part stands within the one around it while nothing moves it.</summary>
    public Matrix3x2 Stance(XElement part, Vector2 pivot)
    {
        if ((Rest(part, "move"), Rest(part, "turn"), Rest(part, "size")) is (null, null, null)) return Matrix3x2.Identity;
        float[] move = Numbers(Rest(part, "move") ?? "0 0"), size = Numbers(Rest(part, "size") ?? "1");
        return Matrix3x2.CreateTranslation(-pivot) * Matrix3x2.CreateScale(size[0], size[^1]) * Matrix3x2.CreateRotation(Number(Rest(part, "turn") ?? "0") * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(pivot + new Vector2(move[0], move[^1]));
    }

    /// <summary>Parts that are shifted, turned or sized at rest, and those that move with them.</summary>
    void PlaceParts(XElement within, Standing standing)
    {
        foreach (var part in within.Descendants().Where(IsBone))
            if (standing.Within(part, part.Parent!) is { IsIdentity: false } m) part.SetAttributeValue("transform", Text($"matrix({m.M11} {m.M12} {m.M21} {m.M22} {m.M31} {m.M32})"));
    }

    /// <summary>Other drawings shown inside this one, as a face on a sign. Their names get a mark of their own, so that no two gradients meet.</summary>
    void AddPictures()
    {
        int count = 0;
        foreach (var group in root.Descendants().Where(e => e.Attribute("data-picture") is not null).ToList())
        {
            string mark = $"p{++count}_";
            var shown = new Picture(group.Attribute("data-picture")!.Value).Sheet;
            var at = Numbers((string?)group.Attribute("data-at") ?? "0 0");
            var svg = Parse(DrawnName().Replace(shown.ToSvg(shown.Head.Left, shown.Head.Top, shown.Head.Width, shown.Head.Height), "$1" + mark));
            svg.Descendants().Attributes().Where(a => a.Name.LocalName.StartsWith("data-", StringComparison.Ordinal)).Remove();
            string place = Text($"translate({at[0]} {at[1]}) scale({(string?)group.Attribute("data-scale") ?? "1"}) translate({-shown.Head.Grip[0]} {-shown.Head.Grip[1]})");
            group.Add(new XElement(Svg + "g", new XAttribute("transform", place), svg.Elements()));
        }
    }

    /// <summary>A kit lies beside the drawing, in a folder above it, or at the top of the cast.</summary>
    string FindKit(string kit)
    {
        for (string folder = name; folder.LastIndexOf('/') is > 0 and var cut;)
        {
            folder = folder[..cut];
            if (Content.Has($"{folder}/{kit}.svg")) return $"{folder}/{kit}.svg";
        }
        string full = $"{PuppetName.Full(kit)}.svg", ending = "/" + full;
        if (Content.Has(full)) return full;
        return Content.Names.FirstOrDefault(n => n.EndsWith(ending, StringComparison.OrdinalIgnoreCase)) ?? throw new FileNotFoundException($"there is no kit \"{kit}\"");
    }

    // ---- small tools

    /// <summary>What a drawing that is missing or badly written throws.</summary>
    public static bool IsBroken(Exception e) => e is IOException or FormatException or KeyNotFoundException or System.Xml.XmlException or ArgumentException or InvalidOperationException or IndexOutOfRangeException;

    static XElement Parse(string text) => XDocument.Parse(text, LoadOptions.PreserveWhitespace).Root!;
    public static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    public static float[] Numbers(string text) => text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(Number).ToArray();
    static string Text(FormattableString text) => FormattableString.Invariant(text);

    [GeneratedRegex("""(\bid=["']|url\(#|href=["']#)""")] private static partial Regex DrawnName();
    [GeneratedRegex(@"\$([a-z]\w*)([+-]*)")] private static partial Regex ColourName();
    [GeneratedRegex(@"_[lr]\b")] private static partial Regex SideName();
}
