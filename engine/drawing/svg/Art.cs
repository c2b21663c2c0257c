using SkiaSharp;
using Svg.Skia;
namespace Toybox;

/// <summary>One drawing in one dress: read once, when it is first needed, and shared by all games of this program. What cannot be read becomes a stand-in.</summary>
sealed class Art
{
    /// <param name="Layers">Some layers of a place, by their bits; 0 for everything else.</param>
    /// <param name="IsTrimmed">Without the empty rest around them.</param>
    public sealed record Wish(string Name, string? Skin, string? Part, string Changes, int Layers, bool IsTrimmed);

    const float Unit = 1 / View.PixelsPerUnit;
    const string StandIn = "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'><rect x='4' y='4' width='92' height='92' rx='20' fill='#FF9FB8' stroke='#9B7BE0' stroke-width='8' stroke-dasharray='14 9'/>" +
        "<path d='M34 38Q36 22 51 22T68 38Q68 50 51 56V64' fill='none' stroke='#9B7BE0' stroke-width='11' stroke-linecap='round'/><circle cx='51' cy='80' r='7' fill='#9B7BE0'/></svg>";
    static readonly ReadOnce<Wish, Art> known = new(wish => new(wish));

    readonly Wish wish;
    readonly SKRect region = new(0, 0, 100, 100);
    readonly float[] grip = [50, 50];
    readonly Lazy<SKPicture> picture;
    readonly Lazy<Rect> area;
    readonly Lock reading = new();
    string? text, fault;
    bool isRead;

    Art(Wish wish)
    {
        this.wish = wish;
        picture = new(Record);
        area = new(Measure);
        try
        {
            var head = ArtHead.Of(wish.Name);
            grip = head.Grip;
            region = SKRect.Create(head.Left, head.Top, head.Width, head.Height);
            if (wish.Layers != 0) region.Inflate(Backdrop.Bleed.X, Backdrop.Bleed.Y);
        }
        catch (Exception e) when (ArtSheet.IsBroken(e)) { fault = e.Message; }
    }

    public static Art Of(Wish wish) => known[wish];

    /// <summary>The layers of a place from back to front, each with its depth, and what moves in them, in the place's skin; none where the drawing is missing.</summary>
    public static ((string Name, float Depth)[] Layers, LivePart[] Life) PlaceOf(string name)
    {
        string[] names = name.Split(':');
        try { return (ArtHead.Of(names[0]).Layers, [.. ArtHead.Of(names[0]).Life.Select(part => names.Length > 1 ? part.Dressed(names[1]) : part)]); }
        catch (Exception e) when (ArtSheet.IsBroken(e)) { return ([], []); }
    }

    /// <summary>What it fills around its grip, in units. Without its empty rest it must be drawn to know that, which takes time.</summary>
    public Rect Area => area.Value;

    /// <summary>Why it cannot be shown as asked, or null; reads the whole drawing.</summary>
    public string? Fault
    {
        get
        {
            Read();
            return fault;
        }
    }

    /// <summary>The same, as far as it is known by now.</summary>
    public string? KnownFault => fault;

    public void Draw(SKCanvas canvas)
    {
        var shapes = picture.Value;
        bool isStandIn = Fault is not null;
        canvas.Scale(Unit, -Unit);
        canvas.Translate(isStandIn ? -50 : region.Left - grip[0], isStandIn ? -50 : region.Top - grip[1]);
        canvas.DrawPicture(shapes);
    }

    /// <summary>Its text is kept only until it has become shapes.</summary>
    string? Read()
    {
        lock (reading)
        {
            if (!isRead) text = ReadText();
            isRead = true;
            return text;
        }
    }

    SKPicture Record()
    {
        var shapes = Parse(Read()!) ?? Parse(StandIn)!;
        text = null;
        return shapes;
    }

    string ReadText()
    {
        if (fault is not null) return StandIn;
        try { return Sheet().ToSvg(region.Left, region.Top, region.Width, region.Height); }
        catch (Exception e) when (ArtSheet.IsBroken(e))
        {
            fault = e.Message;
            return StandIn;
        }
    }

    ArtSheet Sheet()
    {
        var sheet = new ArtSheet(wish.Name, wish.Skin, wish.Changes);
        if (wish.Part is not null)
        {
            sheet.Only(wish.Part);
            if (wish.Layers != 0) sheet.WithoutLife(wish.Part);
        }
        else if (wish.Layers != 0) sheet.WithoutLife().Only(i => (wish.Layers >> i & 1) != 0);
        return sheet;
    }

    SKPicture? Parse(string drawing)
    {
        var parsed = new SKSvg();
        try { parsed.FromSvg(drawing); }
        catch (Exception e) { fault ??= e.Message; }
        return parsed.Picture;
    }

    Rect Measure()
    {
        var filled = region;
        var shapes = wish.IsTrimmed ? picture.Value : null;
        if (shapes is not null && fault is null)
        {
            filled = Extent.Of(shapes, region.Width, region.Height);
            filled.Offset(region.Left, region.Top);
            filled.Intersect(region);
        }
        return new((filled.Left - grip[0]) * Unit, (grip[1] - filled.Bottom) * Unit, filled.Width * Unit, filled.Height * Unit);
    }
}
