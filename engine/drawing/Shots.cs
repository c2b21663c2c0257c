using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>Pictures of a running game, with or without a window.</summary>
public static class Shots
{
    /// <summary>Leaves what is seen at this moment in a PNG file; the view takes the shape asked for.</summary>
    public static void Shot(this Game game, string file, int width = 1280, int height = 720) => Save(file, game.Shot(width, height));

    /// <summary>What is seen at this moment as the bytes of a PNG file.</summary>
    public static byte[] Shot(this Game game, int width, int height)
    {
        var before = game.View.Window;
        var stage = game.Service<Stage>();
        game.View.Resize(width, height);
        try { return Png(stage.Rasters.OpenSheet, width, height, canvas => stage.Draw(canvas, game.View.Shown), isOpaque: true); }
        finally { game.View.Resize(before.X, before.Y); }      // a photo that fails must not leave all touches beside their things
    }

    /// <summary>Leaves a drawing by code in a PNG file, 100 pixels a unit, with the origin at its lower left.</summary>
    public static void Draw(string file, Vector2 size, Action<Painter> draw) => Save(file, Draw(size, draw));

    /// <summary>The same as the bytes of such a file.</summary>
    /// <param name="isOpaque">It is painted all over: such a file has no transparency.</param>
    public static byte[] Draw(Vector2 size, Action<Painter> draw, bool isOpaque = false) => Png(SKSurface.Create, (int)MathF.Round(size.X * View.PixelsPerUnit), (int)MathF.Round(size.Y * View.PixelsPerUnit), canvas =>
    {
        canvas.SetMatrix(new SKMatrix(View.PixelsPerUnit, 0, 0, 0, -View.PixelsPerUnit, size.Y * View.PixelsPerUnit, 0, 0, 1));
        using var painter = new Painter(canvas);
        draw(painter);
    }, isOpaque);

    static void Save(string file, byte[] png)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, png);
    }

    /// <param name="open">What a graphics card keeps, only it can draw.</param>
    static byte[] Png(Func<SKImageInfo, SKSurface> open, int width, int height, Action<SKCanvas> draw, bool isOpaque)
    {
        using var surface = open(new(width, height, SKImageInfo.PlatformColorType, isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        draw(surface.Canvas);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
