using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Bench;

/// <summary>The crowd drawn by the drawing library alone, in the same kind of window.</summary>
sealed unsafe class SkiaPainter : ICrowdPainter
{
    readonly Crowd.Place[] places;
    readonly SDL_Window* window;
    readonly Screen screen;
    readonly SKImage[] images;
    readonly Rasters rasters = new();
    int frame;

    public SkiaPainter(Crowd crowd)
    {
        places = [.. crowd.Places()];
        using var game = new Game();
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        window = SDL_CreateWindow("SkiaSharp", Crowd.Width, Crowd.Height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        screen = Screen.Open(window, rasters, new());
        SDL_GL_SetSwapInterval(0);
        images = [.. crowd.Images().Select(rasters.Upload!)];
    }

    public void Frame()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) { }
        frame++;
        var canvas = screen.Begin(Crowd.Width, Crowd.Height);
        canvas.Clear(SKColors.Beige);
        var sampling = new SKSamplingOptions(SKFilterMode.Linear);
        foreach (var place in places)
        {
            var image = images[place.Picture];
            canvas.Save();
            canvas.Translate(place.At.X, place.At.Y);
            canvas.RotateDegrees(-frame * place.Step);
            canvas.DrawImage(image, -image.Width / 2f, -image.Height / 2f, sampling);
            canvas.Restore();
        }
        screen.Present();
    }

    public void Dispose()
    {
        foreach (var image in images) image.Dispose();
        screen.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
