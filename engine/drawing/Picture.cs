using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
namespace Toybox;

/// <summary>
/// A picture by its name: "cast/ui/button", in a skin ("cast/ui/button:home"), or one part of it at its place ("kitchen/bowl#front").
/// Variants are derived from the same drawing. Its size is known without a window.
/// </summary>
public sealed record Picture : IRasterSource
{
    enum Change { None, Grey, Silhouette, Outline }

    readonly string name;
    readonly string? part;
    readonly Drawn? drawn;
    sealed record Drawn(Rect Area, Action<Painter> Draw, bool IsFree);

    string? Skin { get; init; }
    string Changes { get; init; } = "";
    int Layers { get; init; }
    bool IsTrimmed { get; init; }
    Change Variant { get; init; }
    Color VariantColor { get; init; }
    float Rim { get; init; }
    float Blur { get; init; }

    public Picture(string name)
    {
        int colon = name.IndexOf(':');
        if (colon >= 0) (name, Skin) = (name[..colon], name[(colon + 1)..]);
        int hash = name.IndexOf('#');
        if (hash >= 0) (name, part) = (name[..hash], name[(hash + 1)..]);
        this.name = name;
    }

    /// <summary>A picture drawn once by code, around its middle, in units with y up. The same code is the same picture: what it depends on, it captures.</summary>
    /// <param name="isFree">The code asks nothing of the game, so that it can run beside the play.</param>
    public static Picture Of(Vector2 size, Action<Painter> draw, bool isFree = false) => Filling(Rect.Around(Vector2.Zero, size), draw, isFree);

    /// <summary>The same, filling this rectangle around its grip.</summary>
    public static Picture Filling(Rect area, Action<Painter> draw, bool isFree = false) => new("drawn by code", new Drawn(area, draw, isFree));
    Picture(string name, Drawn drawn) => (this.name, this.drawn) = (name, drawn);

    /// <summary>A picture from a file's bytes, as large as its pixels; null if that is no picture, not whole, or larger than 4096 pixels.</summary>
    /// <param name="withoutWhite">It was drawn on white paper, which becomes air: only the drawing is left, with soft edges and no rim.</param>
    public static Picture? Read(byte[] bytes, bool withoutWhite = false)
    {
        const int LongestSide = 4096;
        using var codec = SKCodec.Create(new MemoryStream(bytes));
        if (codec is null || codec.Info.Width > LongestSide || codec.Info.Height > LongestSide || codec.GetPixels(out _) != SKCodecResult.Success) return null;
        // Small in memory: it becomes pixels only for the size it is shown at.
        var image = withoutWhite ? PaperToAir(codec.Info.Size) : SKImage.FromEncodedData(bytes);
        var size = new Vector2(image.Width, image.Height) / View.PixelsPerUnit;
        return Of(size, painter =>
        {
            // As small as it is shown, before all processors draw: else each would read the whole file for its rows.
            using var print = new SKBitmap((int)MathF.Ceiling(size.X * painter.Scale), (int)MathF.Ceiling(size.Y * painter.Scale));
            using (var pixels = print.PeekPixels()) image.ScalePixels(pixels, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            var canvas = painter.Canvas;
            canvas.Scale(1, -1);
            canvas.DrawBitmap(print, new SKRect(-size.X / 2, -size.Y / 2, size.X / 2, size.Y / 2), new SKSamplingOptions(SKFilterMode.Linear));
        });

        SKImage PaperToAir(SKSizeI extent)
        {
            using var drawing = SKBitmap.Decode(bytes, new SKImageInfo(extent.Width, extent.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            foreach (ref var pixel in MemoryMarshal.Cast<byte, uint>(drawing.GetPixelSpan())) pixel = WithoutWhite(pixel);
            return SKImage.FromBitmap(drawing);
        }
    }

    /// <summary>The palest felt pen still is solid; what is paler is its edge, mixed with the paper.</summary>
    static uint WithoutWhite(uint pixel)
    {
        const float Solid = 0.69f;
        var colour = new Vector3(pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255) / 255;
        float alpha = Math.Min(1, (1 - Math.Min(colour.X, Math.Min(colour.Y, colour.Z))) / Solid);
        if (alpha <= 0) return 0;
        colour = Vector3.Clamp((colour - new Vector3(1 - alpha)) / alpha, Vector3.Zero, Vector3.One) * 255;
        return (uint)colour.X | (uint)colour.Y << 8 | (uint)colour.Z << 16 | (uint)(alpha * 255) << 24;
    }

    public static implicit operator Picture(string name) => new(name);

    public string Name => name + (part is null ? "" : "#" + part) + (Skin is null ? "" : ":" + Skin);

    // ---- variants

    /// <summary>Without colour, for what is locked or used up.</summary>
    public Picture Grey() => this with { Variant = Change.Grey };

    /// <summary>Its shape in one colour.</summary>
    public Picture Silhouette(Color color) => this with { Variant = Change.Silhouette, VariantColor = color };

    /// <summary>With a rim around its shape, in units.</summary>
    public Picture Outline(float width, Color color) => this with { Variant = Change.Outline, VariantColor = color, Rim = width };

    /// <summary>Out of focus: its edges run out this wide, in units. To let it become sharp, fade it over the sharp one.</summary>
    public Picture Soft(float width) => this with { Blur = width };

    /// <summary>With another colour ("coat", "#FFAA00" or a name of the palette) another look of a slot ("mouth", "sad") or a part turned, moved or sized ("arm_l.turn", "80").</summary>
    public Picture With(string what, string how) => this with { Changes = $"{Changes}{what}={Palette.Colour(how) ?? how};" };

    /// <summary>Without the empty rest around it: the middle of a part is that of its area.</summary>
    public Picture Trimmed() => this with { IsTrimmed = true };

    /// <summary>In another skin.</summary>
    public Picture Dressed(string wanted) => this with { Skin = wanted };

    /// <summary>All it can wear.</summary>
    public IReadOnlyList<string> Skins => Sheet.Skins;

    /// <summary>Some layers of a place, by their bits, also beyond its frame; without the empty rest if asked for.</summary>
    internal Picture OnlyLayers(int bits, bool trim = false) => this with { Layers = bits, IsTrimmed = trim };

    /// <summary>The named groups it is made of, from back to front: <c>skeleton#head</c> is one of them.</summary>
    public IReadOnlyList<string> Parts => ArtHead.Of(name).Parts;

    /// <summary>Its drawing as SVG, to be put into another one.</summary>
    internal ArtSheet Sheet => part is null ? new(name, Skin, Changes) : new ArtSheet(name, Skin, Changes).Only(part);

    /// <summary>How it lies in a hand.</summary>
    internal (float Turn, bool IsLevel) Hold => drawn is null && Fault is null ? ArtHead.Of(name).Hold : default;

    // ---- measures

    Art Drawing
    {
        get
        {
            if (memo.Of(this) is { } known) return known;
            var art = Art.Of(new(name, Skin, part, Changes, Layers, IsTrimmed));
            memo = new(this, art);
            return art;
        }
    }

    /// <summary>Remembers the drawing as long as it is known, which takes no part in whether two pictures are the same.</summary>
    sealed class Memo(Picture? owner, Art? art)
    {
        public static readonly Memo None = new(null, null);
        readonly int age = ReadOnce.Age;
        readonly WeakReference<Art?> art = new(art);
        public Art? Of(Picture picture) => (object)picture == owner && age == ReadOnce.Age && art.TryGetTarget(out var known) ? known : null;
        public override bool Equals(object? other) => true;
        public override int GetHashCode() => 0;
    }
    Memo memo = Memo.None;

    public Vector2 Size => drawn?.Area.Size ?? Drawing.Area.Size;

    /// <summary>The rectangle it fills around its grip: where a hand holds it, else its middle.</summary>
    public Rect Area => (drawn?.Area ?? Drawing.Area).Grow((Variant == Change.Outline ? Rim : 0) + Blur);

    /// <summary>Why it cannot be shown as asked, or null.</summary>
    public string? Fault => drawn is null ? Drawing.Fault : null;

    /// <summary>Notes it as missing if it cannot be shown as asked. A game in a window does not wait for that: it finds out when the pixels are there.</summary>
    internal void Report()
    {
        if (drawn is null && (Game.Current.Options.HasWindow ? Drawing.KnownFault : Drawing.Fault) is { } fault) Log.Missing("picture", Name, fault);
    }

    bool IRasterSource.IsFree => drawn is null or { IsFree: true };

    /// <summary>What is soft needs few pixels.</summary>
    int IRasterSource.MostPixels
    {
        get
        {
            const float Enough = 12;
            return Blur > 0 ? (int)Math.Min(int.MaxValue, Size.X * Size.Y * Enough * Enough / (Blur * Blur)) : int.MaxValue;
        }
    }

    /// <summary>Its pixels, at so many a unit.</summary>
    SKImage IRasterSource.Rasterise(float scale)
    {
        var area = Area;
        var info = new SKImageInfo((int)MathF.Ceiling(area.Width * scale) + 2 * Rasters.Margin, (int)MathF.Ceiling(area.Height * scale) + 2 * Rasters.Margin, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Translate(Rasters.Margin, Rasters.Margin);
        canvas.Scale(scale, -scale);
        canvas.Translate(-area.X, -area.Top);
        using var soft = new SKPaint { ImageFilter = Blur > 0 ? SKImageFilter.CreateBlur(Blur / 2, Blur / 2) : null };
        if (Blur > 0) canvas.SaveLayer(soft);
        if (Variant == Change.Outline) DrawRim(canvas);
        using var paint = new SKPaint { ColorFilter = Filter() };
        bool changes = Variant is Change.Grey or Change.Silhouette;
        if (changes) canvas.SaveLayer(paint);
        DrawPlain(canvas);
        if (changes) canvas.Restore();
        if (Blur > 0) canvas.Restore();
        return surface.Snapshot();
    }

    void DrawPlain(SKCanvas canvas)
    {
        canvas.Save();
        if (drawn is null) Drawing.Draw(canvas);
        else using (var painter = new Painter(canvas)) drawn.Draw(painter);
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
}
