using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>Gathers images that follow each other and come from the same pixels, and draws them in one call.</summary>
sealed class ImageBatch(SKCanvas canvas) : IDisposable
{
    const int Most = 256;
    readonly SKPaint paint = new();
    readonly Pixels? pixels = Pixels.Of(canvas);
    readonly SKRect[] pieces = new SKRect[Most];
    readonly Matrix3x2[] places = new Matrix3x2[Most];
    readonly SKColor[] colors = new SKColor[Most];
    // The library takes whole arrays: one set for each power of two, the rest of it filled with nothing.
    readonly (SKRect[] Pieces, SKRotationScaleMatrix[] Places, SKColor[] Colors)[] sets = new (SKRect[], SKRotationScaleMatrix[], SKColor[])[9];
    readonly Dictionary<SKColor, SKColorFilter> tints = [];
    SKImage? image;
    int count;

    public void Add(SKImage from, SKRect piece, Matrix3x2 place, Color color)
    {
        if (color.A <= 0 || place.GetDeterminant() == 0) return;         // one that has shrunk to nothing would take the others along
        var tint = color.ToSkia();
        if (pixels?.Draw(from, piece, IsWhole(place) && !IsTinted(tint) ? OnWholePixels(place) : place, tint) == true) return;
        if (image != from || count == Most) Flush();
        image = from;
        pieces[count] = piece;
        places[count] = place;
        colors[count++] = tint;
        if (pixels is not null) Flush();
    }

    /// <summary>The processor draws, and each call at once: fewer pixels matter more than fewer calls.</summary>
    public bool IsOnPixels => pixels is not null;

    /// <summary>Those the processor draws on.</summary>
    public Pixels? Pixels => pixels;

    /// <summary>For what the library draws.</summary>
    public SKCanvas Canvas => pixels?.Canvas ?? canvas;

    public void Flush()
    {
        if (count == 0) return;
        DrawInCalls();
        count = 0;
        image = null;
    }

    void DrawInCalls()
    {
        for (int i = 0; i < count;)
        {
            int end = i;
            while (end < count && Turns(places[end])) end++;
            if (end - i > 1 || end > i && IsTinted(colors[i])) Many(i, end - i);
            else One(end = i);
            i = Math.Max(end, i + 1);
        }
    }

    /// <summary>Turned, moved and sized evenly, but neither mirrored nor stretched.</summary>
    static bool Turns(Matrix3x2 m)
    {
        float slack = 0.001f * (MathF.Abs(m.M11) + MathF.Abs(m.M12));
        return MathF.Abs(m.M11 - m.M22) <= slack && MathF.Abs(m.M12 + m.M21) <= slack;
    }

    /// <summary>Neither turned nor sized: it may as well lie on whole pixels, where it is drawn quickest.</summary>
    static bool IsWhole(Matrix3x2 m) => MathF.Abs(m.M11 - 1) < 0.0005f && MathF.Abs(m.M22 - 1) < 0.0005f && m.M12 == 0 && m.M21 == 0;

    static Matrix3x2 OnWholePixels(Matrix3x2 m) => Matrix3x2.CreateTranslation(MathF.Round(m.M31), MathF.Round(m.M32));

    static bool IsTinted(SKColor c) => (c.Red & c.Green & c.Blue) != 255;

    void One(int i)
    {
        var m = places[i];
        if (IsWhole(m)) places[i] = OnWholePixels(m);
        Canvas.SetMatrix(places[i].ToSkia());
        paint.Color = new SKColor(255, 255, 255, colors[i].Alpha);
        if (IsTinted(colors[i])) paint.ColorFilter = Tint(colors[i].WithAlpha(255));
        // A whole image is drawn quicker than a piece, whose borders must be watched. The processor would make smaller copies of a piece anew each time.
        bool isAll = pieces[i].Width == image!.Width && pieces[i].Height == image.Height;
        var sampling = Sampling(image, isAll || pixels is null ? places[i].Growth() : 1);
        if (isAll) Canvas.DrawImage(image, 0, 0, sampling, paint);
        else Canvas.DrawImage(image, pieces[i], new SKRect(0, 0, pieces[i].Width, pieces[i].Height), sampling, paint);
        paint.ColorFilter = null;
    }

    /// <summary>Kept, as what is shaded strip by strip asks for the same ones in each frame.</summary>
    SKColorFilter Tint(SKColor color)
    {
        if (tints.TryGetValue(color, out var known)) return known;
        if (tints.Count == Most) ForgetTints();
        return tints[color] = SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);
    }

    void ForgetTints()
    {
        foreach (var tint in tints.Values) tint.Dispose();
        tints.Clear();
    }

    void Many(int from, int many)
    {
        int size = (int)BitOperations.RoundUpToPowerOf2((uint)many), power = BitOperations.Log2((uint)size);
        ref var set = ref sets[power];
        if (set.Pieces is null) set = (new SKRect[size], new SKRotationScaleMatrix[size], new SKColor[size]);
        bool isPlain = true;
        for (int i = 0; i < many; i++)
        {
            var m = places[from + i];
            isPlain &= colors[from + i] == SKColors.White;
            set.Pieces[i] = pieces[from + i];
            set.Places[i] = new(m.M11, m.M12, m.M31, m.M32);
            set.Colors[i] = colors[from + i];
        }
        for (int i = many; i < size; i++) (set.Pieces[i], set.Places[i], set.Colors[i]) = (default, default, default);
        Canvas.ResetMatrix();
        paint.Color = SKColors.White;
        if (isPlain) Canvas.DrawAtlas(image, set.Pieces, set.Places, Sampling(image!, places[from].Growth()), paint);
        else Canvas.DrawAtlas(image, set.Pieces, set.Places, set.Colors, SKBlendMode.Modulate, Sampling(image!, places[from].Growth()), paint);
    }

    /// <summary>What is shown much smaller than it is takes its pixels from smaller copies; the largest images have none.</summary>
    public static SKSamplingOptions Sampling(SKImage image, float size) =>
        new(SKFilterMode.Linear, size < 0.6f && Rasters.HasCopies(image) ? SKMipmapMode.Linear : SKMipmapMode.None);

    public void Dispose()
    {
        ForgetTints();
        paint.Dispose();
        pixels?.Dispose();
    }
}
