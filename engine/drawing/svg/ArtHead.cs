using System.Globalization;
using System.Numerics;
using System.Xml;
namespace Toybox;

/// <summary>The measures of a drawing, read from its first lines: the rest of it can wait until it is seen.</summary>
sealed class ArtHead
{
    static readonly ReadOnce<string, ArtHead> known = new(name => new(name), StringComparer.OrdinalIgnoreCase);
    readonly string name;
    readonly Lazy<(string[] Parts, (string, float)[] Layers, LivePart[] Life)> place;

    ArtHead(string name)
    {
        this.name = name;
        using var reader = Open();
        float[] box = ArtSheet.Numbers(reader.GetAttribute("viewBox") ?? throw new FormatException("it has no viewBox"));
        (Left, Top, Width, Height) = (box[0], box[1], box[2], box[3]);
        string? grip = reader.GetAttribute("data-grip") ?? reader.GetAttribute("data-ground");
        Grip = grip is null ? [Left + Width / 2, Top + Height / 2] : ArtSheet.Numbers(grip);
        string hold = reader.GetAttribute("data-hold") ?? "", turn = hold.Replace("level", "").Trim();
        Hold = turn.Length > 0 ? (ArtSheet.Numbers(turn)[0], hold.StartsWith("level", StringComparison.Ordinal)) : (0, hold.Length > 0);
        place = new(ReadPlace);
    }

    /// <summary>Tells what may have been meant.</summary>
    public static FileNotFoundException NoPicture(string name) =>
        new("there is no such picture. " + Nearest.Hint(name, Content.Names.Where(n => n.EndsWith(".svg", StringComparison.Ordinal)).Select(n => n[..^4])));

    /// <summary>The head of a drawing; fails if there is none or its first lines are broken.</summary>
    public static ArtHead Of(string name) => known[name];

    public float Left { get; }
    public float Top { get; }
    public float Width { get; }
    public float Height { get; }

    /// <summary>Where a hand holds it, or the point between its feet, else its middle.</summary>
    public float[] Grip { get; }

    /// <summary>How it is turned in a hand, with the clock, and whether it stays level whatever the hand does.</summary>
    public (float Turn, bool IsLevel) Hold { get; }

    /// <summary>Its outermost groups by name, from back to front.</summary>
    public string[] Parts => place.Value.Parts;

    /// <summary>The layers of a place from back to front; empty for everything else.</summary>
    public (string Name, float Depth)[] Layers => place.Value.Layers;

    /// <summary>What moves by itself in them, in the order it is drawn.</summary>
    public LivePart[] Life => place.Value.Life;

    (string[], (string, float)[], LivePart[]) ReadPlace()
    {
        var parts = new List<string>();
        var layers = new List<(string, float)>();
        var life = new List<LivePart>();
        var around = new Stack<(int Depth, LivePart Part)>();
        using var reader = Open();
        while (reader.Read())
        {
            if (reader.NodeType != XmlNodeType.Element) continue;
            while (around.TryPeek(out var outer) && outer.Depth >= reader.Depth) around.Pop();
            string id = reader.GetAttribute("id") ?? "";
            if (reader is { Depth: 1, Name: "g" } && id != "") parts.Add(id);
            if (reader.Depth == 1 && reader.GetAttribute("data-depth") is { } depth) layers.Add((id, ArtSheet.Numbers(depth)[0]));
            if (reader.GetAttribute("data-life") is not { } how) continue;
            float[] pivot = ArtSheet.Numbers(reader.GetAttribute("data-pivot") ?? "0 0");
            var mount = around.TryPeek(out var under) ? under.Part : null;
            life.Add(new($"{name}#{id}", Math.Max(layers.Count - 1, 0), life.Count, how, new Vector2(pivot[0] - Grip[0], Grip[1] - pivot[1]) / View.PixelsPerUnit, mount));
            around.Push((reader.Depth, life[^1]));
        }
        return ([.. parts], [.. layers], [.. life]);
    }

    /// <summary>Stands on the outermost element.</summary>
    XmlReader Open()
    {
        var reader = XmlReader.Create(Content.Open(name + ".svg") ?? throw NoPicture(name), new() { CloseInput = true });
        reader.MoveToContent();
        return reader;
    }
}
