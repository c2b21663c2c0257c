using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Toybox;

/// <summary>What a window shows its pictures on.</summary>
abstract unsafe class Screen(SDL_Window* window) : IDisposable
{
    protected SDL_Window* Window { get; } = window;

    /// <summary>The canvas for the next frame of a window that has so many pixels; it may be smaller.</summary>
    public abstract SKCanvas Begin(int width, int height);

    /// <summary>How wide the canvas is, in its own pixels.</summary>
    public int Width { get; protected set; }

    /// <summary>Shows what was drawn.</summary>
    public abstract void Present();

    public abstract void Dispose();

    /// <summary>False where Linux knows of no graphics card. To ask its OpenGL, and to learn that it only imitates one, would take 60 MB for good.</summary>
    public static bool MayHaveCard => !OperatingSystem.IsLinux() || Array.Exists(cards, Path.Exists);
    static readonly string[] cards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg", "/dev/mali0", "/dev/pvrsrvkm", "/dev/kgsl-3d0"];

    /// <summary>The graphics card where there is one, else the processor.</summary>
    public static Screen Open(SDL_Window* window, Rasters rasters, GameOptions options)
    {
        if (!options.IsSoft && (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_OPENGL) != 0 && GlScreen.TryOpen(window, rasters, options.TakesAnyOpenGl) is { } gl) return gl;
        Log.Info("no OpenGL of a graphics card: drawing on the processor");
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);      // it would bring each picture to the window through an OpenGL that only imitates a card
        rasters.Upload = image => image;      // a window: pictures are made ahead, off the main thread
        return new SoftScreen(window);
    }
}

/// <summary>Draws with OpenGL.</summary>
sealed unsafe class GlScreen : Screen
{
    const uint Rgba8 = 0x8058;
    const long CacheBytes = 256L << 20;

    readonly SDL_GLContextState* gl;
    readonly GRContext context;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    SKCanvas? canvas;

    GlScreen(SDL_Window* window, SDL_GLContextState* gl, GRContext context) : base(window)
    {
        this.gl = gl;
        this.context = context;
    }

    /// <summary>Drivers in which the processor stands in for a graphics card: drawing on it directly is several times as quick.</summary>
    static readonly string[] imitations = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software Rasterizer", "Basic Render", "GDI Generic"];

    static bool IsImitation()
    {
        const uint Renderer = 0x1F01;
        var ask = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        string name = ask is null ? "" : Marshal.PtrToStringUTF8((nint)ask(Renderer)) ?? "";
        return imitations.Any(i => name.Contains(i, StringComparison.OrdinalIgnoreCase));
    }

    public static GlScreen? TryOpen(SDL_Window* window, Rasters rasters, bool takesAny)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl is null) return null;
        SDL_GL_SetSwapInterval(1);
        var context = !takesAny && IsImitation() ? null : Connect(GRGlInterface.Create()) ?? Connect(GRGlInterface.Create(name => SDL_GL_GetProcAddress(name)));
        if (context is null)
        {
            SDL_GL_DestroyContext(gl);
            return null;
        }
        context.SetResourceCacheLimit(CacheBytes);
        rasters.Upload = image => image.ToTextureImage(context, mipmapped: Rasters.HasCopies(image)) ?? image;
        rasters.Tidy = () => context.PurgeUnlockedResources(scratchResourcesOnly: false);
        rasters.OpenSheet = info => SKSurface.Create(context, budgeted: true, info);
        return new(window, gl, context);
    }

    /// <summary>Which way to the system's functions works depends on how it opens its contexts; the wrong one gives nothing.</summary>
    static GRContext? Connect(GRGlInterface? functions)
    {
        using (functions) return functions is null ? null : GRContext.CreateGl(functions);
    }

    public override SKCanvas Begin(int width, int height)
    {
        if (canvas is not null && target!.Width == width && target.Height == height) return canvas;
        Forget();
        Width = width;
        target = new(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        return canvas = surface.Canvas;
    }

    public override void Present()
    {
        context.Flush();
        SDL_GL_SwapWindow(Window);
    }

    void Forget()
    {
        canvas = null;
        surface?.Dispose();
        target?.Dispose();
    }

    public override void Dispose()
    {
        Forget();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}

/// <summary>Draws on the processor, where there is no OpenGL: at most as many pixels as it can, enlarged to the window.</summary>
sealed unsafe class SoftScreen(SDL_Window* window) : Screen(window)
{
    const float MostPixels = 1280 * 720;
    readonly Enlarger enlarger = new();
    SKSurface? surface;
    SKPixmap? pixels;

    public override SKCanvas Begin(int width, int height)
    {
        float share = MathF.Min(1, MathF.Sqrt(MostPixels / width / height));
        (width, height) = (Math.Max(2, (int)MathF.Round(width * share)), Math.Max(2, (int)MathF.Round(height * share)));
        if (pixels?.Width == width && pixels.Height == height) return surface!.Canvas;
        Dispose();
        Width = width;
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        pixels = surface.PeekPixels();
        return surface.Canvas;
    }

    public override void Present()
    {
        var to = SDL_GetWindowSurface(Window);
        if (to is null || pixels is null) return;
        if (to->format == SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888) Fill(to);
        else
        {
            var from = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, pixels.GetPixels(), pixels.RowBytes);
            SDL_SetSurfaceColorspace(to, SDL_Colorspace.SDL_COLORSPACE_SRGB);      // one with ten bits a colour is taken for HDR, and all would be dull
            SDL_BlitSurfaceScaled(from, null, to, null, SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
            SDL_DestroySurface(from);
        }
        SDL_UpdateWindowSurface(Window);
    }

    void Fill(SDL_Surface* to)
    {
        using var window = new SKPixmap(new SKImageInfo(to->w, to->h, SKColorType.Bgra8888, SKAlphaType.Opaque), to->pixels, to->pitch);
        if (window.Size == pixels!.Size) pixels.ReadPixels(window);
        else enlarger.Enlarge(pixels, window);
    }

    public override void Dispose()
    {
        pixels?.Dispose();
        surface?.Dispose();
    }
}
