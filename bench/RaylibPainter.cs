using System.Numerics;
using Raylib_cs;
using SkiaSharp;
using Color = Raylib_cs.Color;
namespace Bench;

/// <summary>The crowd drawn by a plain peer library.</summary>
sealed class RaylibPainter : ICrowdPainter
{
    readonly Crowd.Place[] places;
    readonly Texture2D[] textures;
    int frame;

    public RaylibPainter(Crowd crowd)
    {
        places = [.. crowd.Places()];
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitWindow(Crowd.Width, Crowd.Height, "Raylib");
        textures = [.. crowd.Images().Select(Load)];
    }

    static Texture2D Load(SKImage image)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        var pixels = Raylib.LoadImageFromMemory(".png", png.ToArray());
        var texture = Raylib.LoadTextureFromImage(pixels);
        Raylib.UnloadImage(pixels);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        return texture;
    }

    public void Frame()
    {
        frame++;
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Beige);
        foreach (var place in places)
        {
            var texture = textures[place.Picture];
            Raylib.DrawTexturePro(texture, new(0, 0, texture.Width, texture.Height), new(place.At, texture.Width, texture.Height), new Vector2(texture.Width, texture.Height) / 2, -frame * place.Step, Color.White);
        }
        Raylib.EndDrawing();
    }

    public void Dispose() => Raylib.CloseWindow();
}
