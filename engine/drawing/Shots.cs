using SkiaSharp;
namespace Toybox;

/// <summary>Pictures of a running game, with or without a window.</summary>
public static class Shots
{
    /// <summary>Leaves what is seen at this moment in a PNG file; the view takes the shape asked for.</summary>
    public static void Shot(this Game game, string file, int width = 1280, int height = 720)
    {
        var before = game.View.Window;
        game.View.Resize(width, height);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        game.Service<Stage>().Draw(surface.Canvas, game.View.Shown);
        game.View.Resize(before.X, before.Y);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
