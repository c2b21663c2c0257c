using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;
using Svg.Skia;
namespace Toybox;

/// <summary>
/// A picture by its name: "cast/ui/button", in a skin ("cast/ui/button:home"), or one part of it at its place ("kitchen/bowl#front").
/// Variants are derived from the same drawing. Its size is known without a window.
/// </summary>
public sealed record Picture : IRasterSource
{
    enum Change { None, Grey, Silhouette, Outline }
    const float Unit = 1 / View.PixelsPerUnit;
    static readonly ConcurrentDictionary<(string, string?, string?, string, int, bool), Art> known = new();

    readonly string name;
    readonly string? part;
    readonly Drawn? drawn;
    sealed record Drawn(Vector2 Size, Action<Painter> Draw);

    string? Skin { get; init; }
    string Changes { get; init; } = "";
    int Layers { get; init; }
    bool IsTrimmed { get; init; }
    Change Variant { get; init; }
    Color VariantColor { get; init; }
    float Rim { get; init; }

    public Picture(string name)
    {
        int colon = name.IndexOf(':');
        if (colon >= 0) (name, Skin) = (name[..colon], name[(colon + 1)..]);
        int hash = name.IndexOf('#');
        if (hash >= 0) (name, part) = (name[..hash], name[(hash + 1)..]);
        this.name = name;
    }

    /// <summary>A picture drawn once by code, around its middle, in units with y up.</summary>
    public static Picture Of(Vector2 size, Action<Painter> draw) => new("drawn by code", new Drawn(size, draw));
    Picture(string name, Drawn drawn) => (this.name, this.drawn) = (name, drawn);

    public static implicit operator Picture(string name) => new(name);

    public string Name => name + (part is null ? "" : "#" + part) + (Skin is null ? "" : ":" + Skin);

    // ---- variants

    /// <summary>Without colour, for what is locked or used up.</summary>
    public Picture Grey() => this with { Variant = Change.Grey };

    /// <summary>Its shape in one colour.</summary>
    public Picture Silhouette(Color color) => this with { Variant = Change.Silhouette, VariantColor = color };

    /// <summary>With a rim around its shape, in units.</summary>
    public Picture Outline(float width, Color color) => this with { Variant = Change.Outline, VariantColor = color, Rim = width };

    /// <summary>With another colour ("coat", "#FFAA00" or a name of the palette) or another look of a slot ("mouth", "sad").</summary>
    public Picture With(string what, string how) => this with { Changes = $"{Changes}{what}={ArtSheet.Colour(how) ?? how};" };

    /// <summary>In another skin.</summary>
    public Picture Dressed(string wanted) => this with { Skin = wanted };

    /// <summary>Some layers of a place, by their bits, also beyond its frame; without the empty rest if asked for.</summary>
    internal Picture OnlyLayers(int bits, bool trim = false) => this with { Layers = bits, IsTrimmed = trim };

    /// <summary>The layers of a place from back to front, each with its depth.</summary>
    internal static (string Name, float Depth)[] LayersOf(string name)
    {
        try { return new ArtSheet(name).Layers; }
        catch (Exception e) when (Art.IsBroken(e)) { return []; }
    }

    /// <summary>Its drawing as SVG, to be put into another one.</summary>
    internal ArtSheet Sheet => part is null ? new(name, Skin, Changes) : new ArtSheet(name, Skin, Changes).Only(part);

    /// <summary>How it lies in a hand.</summary>
    internal (float Turn, bool IsLevel) Hold => drawn is null && Fault is null ? Sheet.Hold : default;

    // ---- measures

    Art Drawing => known.GetOrAdd((name, Skin, part, Changes, Layers, IsTrimmed), Art.Read);

    public Vector2 Size => drawn?.Size ?? Drawing.Area.Size;

    /// <summary>The rectangle it fills around its grip: where a hand holds it, else its middle.</summary>
    public Rect Area => (drawn is null ? Drawing.Area : Rect.Around(Vector2.Zero, drawn.Size)).Grow(Variant == Change.Outline ? Rim : 0);

    /// <summary>Why it cannot be shown as asked, or null.</summary>
    public string? Fault => drawn is null ? Drawing.Fault : null;

    /// <summary>Notes it as missing if it cannot be shown as asked.</summary>
    internal void Report()
    {
        if (Fault is { } fault) Log.Missing("picture", Name, fault);
    }

    /// <summary>Its pixels, at so many a unit.</summary>
    SKImage IRasterSource.Rasterise(float scale)
    {
        var area = Area;
        var info = new SKImageInfo((int)MathF.Ceiling(area.Width * scale) + 2 * Rasters.Margin, (int)MathF.Ceiling(area.Height * scale) + 2 * Rasters.Margin, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Translate(Rasters.Margin, Rasters.Margin);
        canvas.Scale(scale, -scale);
        canvas.Translate(-area.X, -area.Top);
        if (Variant == Change.Outline) DrawRim(canvas);
        using var paint = new SKPaint { ColorFilter = Filter() };
        bool changes = Variant is Change.Grey or Change.Silhouette;
        if (changes) canvas.SaveLayer(paint);
        DrawPlain(canvas);
        if (changes) canvas.Restore();
        return surface.Snapshot();
    }

    void DrawPlain(SKCanvas canvas)
    {
        canvas.Save();
        if (drawn is not null) drawn.Draw(new Painter(canvas)); else Drawing.Draw(canvas);
        canvas.Restore();
    }

    /// <summary>The shape in one colour, pushed out to all sides.</summary>
    void DrawRim(SKCanvas canvas)
    {
        const int Sides = 24;
        using var paint = new SKPaint { ColorFilter = Filter() };
        for (int i = 0; i < Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Sides);
            canvas.Save();
            canvas.Translate(cos * Rim, sin * Rim);
            canvas.SaveLayer(paint);
            DrawPlain(canvas);
            canvas.Restore();
            canvas.Restore();
        }
    }

    SKColorFilter? Filter() => Variant switch
    {
        Change.Grey => SKColorFilter.CreateColorMatrix([.24f, .44f, .12f, 0, .16f, .24f, .44f, .12f, 0, .16f, .24f, .44f, .12f, 0, .18f, 0, 0, 0, 1, 0]),
        Change.Silhouette or Change.Outline => SKColorFilter.CreateBlendMode(VariantColor.ToSkia(), SKBlendMode.SrcIn),
        _ => null,
    };

    /// <summary>A drawing that was read once and is shared by all games of this program; what cannot be read becomes a stand-in.</summary>
    sealed class Art
    {
        readonly Lazy<SKSvg> svg;
        readonly float left, top;

        Art(Rect area, float left, float top, string? fault, Func<string> text)
        {
            (Area, Fault, this.left, this.top) = (area, fault, left, top);
            svg = new(() =>
            {
                var drawing = new SKSvg();
                try { drawing.FromSvg(text()); }
                catch (Exception e) { Fault = e.Message; }
                if (drawing.Picture is null) drawing.FromSvg(StandIn);
                return drawing;
            });
        }

        public Rect Area { get; }
        public string? Fault { get; private set; }

        public static Art Read((string Name, string? Skin, string? Part, string Changes, int Layers, bool IsTrimmed) wanted)
        {
            try
            {
                var sheet = new ArtSheet(wanted.Name, wanted.Skin, wanted.Changes);
                if (wanted.Part is not null) sheet.Only(wanted.Part);
                float x = sheet.Left, y = sheet.Top, w = sheet.Width, h = sheet.Height;
                if (wanted.Layers != 0)
                {
                    sheet.Only(i => (wanted.Layers >> i & 1) != 0);
                    (x, y, w, h) = (x - Backdrop.Bleed.X, y - Backdrop.Bleed.Y, w + 2 * Backdrop.Bleed.X, h + 2 * Backdrop.Bleed.Y);
                }
                string text = sheet.ToSvg(x, y, w, h);
                if (wanted.IsTrimmed) (x, y, w, h) = Trim(text, x, y, w, h);
                if (wanted.IsTrimmed) text = sheet.ToSvg(x, y, w, h);
                return new(new Rect((x - sheet.Grip[0]) * Unit, (sheet.Grip[1] - y - h) * Unit, w * Unit, h * Unit), sheet.Grip[0] - x, sheet.Grip[1] - y, null, () => text);
            }
            catch (Exception e) when (IsBroken(e))
            {
                return new(Rect.Around(Vector2.Zero, Vector2.One), 50, 50, e.Message, () => StandIn);
            }
        }

        public static bool IsBroken(Exception e) => e is IOException or FormatException or KeyNotFoundException or System.Xml.XmlException or ArgumentException or InvalidOperationException or IndexOutOfRangeException;

        /// <summary>The part of a region that is not empty, found on a small copy.</summary>
        static (float, float, float, float) Trim(string text, float x, float y, float w, float h)
        {
            const int Cell = 8;
            using var svg = new SKSvg();
            svg.FromSvg(text);
            using var small = new SKBitmap((int)(w / Cell) + 1, (int)(h / Cell) + 1, SKColorType.Rgba8888, SKAlphaType.Premul);
            using (var canvas = new SKCanvas(small))
            {
                canvas.Clear();
                canvas.Scale(1f / Cell);
                if (svg.Picture is { } picture) canvas.DrawPicture(picture);
            }
            int left = small.Width, top = small.Height, right = 0, bottom = 0;
            var pixels = small.GetPixelSpan();
            for (int i = 3; i < pixels.Length; i += 4)
            {
                if (pixels[i] == 0) continue;
                int row = i / small.RowBytes, column = i % small.RowBytes / 4;
                (left, right, top, bottom) = (Math.Min(left, column), Math.Max(right, column + 1), Math.Min(top, row), Math.Max(bottom, row + 1));
            }
            if (right == 0) return (x, y, 1, 1);
            float Low(int cell) => Math.Max(0, (cell - 1) * Cell);
            return (x + Low(left), y + Low(top), Math.Min(w, (right + 1) * Cell) - Low(left), Math.Min(h, (bottom + 1) * Cell) - Low(top));
        }

        public void Draw(SKCanvas canvas)
        {
            canvas.Scale(Unit, -Unit);
            canvas.Translate(-left, -top);
            if (svg.Value.Picture is { } picture) canvas.DrawPicture(picture);
        }

        const string StandIn = "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'><rect x='4' y='4' width='92' height='92' rx='20' fill='#FF9FB8' stroke='#9B7BE0' stroke-width='8' stroke-dasharray='14 9'/>" +
            "<path d='M34 38Q36 22 51 22T68 38Q68 50 51 56V64' fill='none' stroke='#9B7BE0' stroke-width='11' stroke-linecap='round'/><circle cx='51' cy='80' r='7' fill='#9B7BE0'/></svg>";
    }
}
