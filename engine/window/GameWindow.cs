using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Toybox;

/// <summary>A native window that shows a game, paces it and brings it what hands and keys do.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    const int Width = 1280, Height = 720, Smallest = 320, MostLate = 15;
    const ulong Second = 1_000_000_000, FrameTime = Second / Clock.Rate;

    readonly Game game;
    readonly Stage stage;
    readonly SDL_Window* window;
    readonly Screen screen;
    readonly PosixSignalRegistration end;
    ulong due;
    int skipped;
    byte button;
    DateTime leftAt;
    bool isShown, isAway, isScripted;

    public GameWindow(Game game, string title)
    {
        NativeHeap.KeepSmall();
        this.game = game;
        stage = game.Service<Stage>();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoWindowException($"There is no display: {SDL_GetError()}");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var (width, height) = FirstSize();
        if (game.Options.TakesAnyOpenGl || !game.Options.IsSoft && Screen.MayHaveCard) window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is null) window = SDL_CreateWindow(title, width, height, flags);
        if (window is null) throw new NoWindowException($"The window cannot be opened: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(window, Smallest, Smallest * 9 / 16);
        screen = Screen.Open(window, stage.Rasters, game.Options);
        end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        Resize();
        due = SDL_GetTicksNS();
    }

    public Game Game => game;

    /// <summary>Pictures drawn so far, and how long the last step, its drawing and its showing took.</summary>
    internal int Drawn { get; private set; }
    internal (long Step, long Draw, long Show) Ticks;
    internal bool IsOpenGl => screen is GlScreen;

    /// <summary>The user, or the game itself, wants to end.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>The picture the system shows for this window.</summary>
    public Picture Icon
    {
        set
        {
            const int Pixels = 128;
            using var image = ((IRasterSource)value).Rasterise(Pixels / Math.Max(value.Size.X, value.Size.Y));
            using var bitmap = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            image.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
            var icon = SDL_CreateSurfaceFrom(bitmap.Width, bitmap.Height, SDL_PIXELFORMAT_RGBA32, bitmap.GetPixels(), bitmap.RowBytes);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
        }
    }

    /// <summary>Fills the display; F11, or Alt and Enter, make it a window and back.</summary>
    public bool IsFull
    {
        get;
        set
        {
            field = value;
            SDL_SetWindowFullscreen(window, value);
        }
    }

    /// <summary>The system shuts down, or the user logs off: the window closes as if he had closed it, so that all is saved.</summary>
    static void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    /// <summary>Tells whoever sits before the screen why the program ends; also where no window is open.</summary>
    public static void Announce(string title, string text)
    {
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);
    }

    /// <summary>Keeps to the game's 60 frames a second; a measurement draws as fast as it can.</summary>
    public bool IsPaced
    {
        get;
        set
        {
            field = value;
            due = SDL_GetTicksNS();
            SDL_GL_SetSwapInterval(value ? 1 : 0);
        }
    } = true;

    /// <summary>Plays until the window is closed.</summary>
    public void Run()
    {
        while (!IsClosed) Frame();
    }

    /// <summary>Shows a play-through to somebody who watches; real hands and keys are left out.</summary>
    public void Show(string playThrough)
    {
        isScripted = true;
        game.Camera.Add(new Node("hand") { new ScriptedHand { Group = Layers.Cover, Order = int.MaxValue } });
        try { PlayThroughs.Run(playThrough, new Play(game, () => { Frame(); if (IsClosed) throw new OperationCanceledException(); })); }
        catch (OperationCanceledException) when (IsClosed) { }
    }

    /// <summary>One frame, on time: events, a step of the game, and its picture unless the game is late. So time stays true however long pictures take.</summary>
    public void Frame()
    {
        Listen();
        while (isAway && !IsClosed) Rest();
        if (IsClosed) return;
        Step();
        if (!IsPaced) { Draw(); return; }
        ulong now = SDL_GetTicksNS();
        due += FrameTime;
        if (now > due + FrameTime && skipped < MostLate) { skipped++; return; }
        if (now > due + MostLate * FrameTime) due = now;      // nobody can catch up with that
        skipped = 0;
        Draw();
        now = SDL_GetTicksNS();
        if (now < due) SDL_DelayNS(due - now);
    }

    /// <summary>Whatever goes wrong, the window stays open: a child can go on with something else.</summary>
    void Step()
    {
        long began = Stopwatch.GetTimestamp();
        try { game.Step(); }
        catch (Exception e) { game.Report("the game", e); }
        Ticks.Step = Stopwatch.GetTimestamp() - began;
        IsClosed |= game.WantsToClose;
    }

    void Draw()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        if (width < 1 || height < 1) return;
        long began = Stopwatch.GetTimestamp();
        var canvas = screen.Begin(width, height);
        float density = screen.Width / game.View.Window.X;
        var shown = game.View.Shown;
        stage.Draw(canvas, new Rect(shown.X * density, shown.Y * density, shown.Width * density, shown.Height * density));
        long drawn = Stopwatch.GetTimestamp();
        screen.Present();
        (Ticks.Draw, Ticks.Show) = (drawn - began, Stopwatch.GetTimestamp() - drawn);
        Drawn++;
        if (isShown) return;
        isShown = true;
        Appear();
    }

    /// <summary>The system first shows every window as such: one that is to fill the display has its size and no frame by then, so that nothing small flashes up.</summary>
    void Appear()
    {
        int width, height;
        SDL_Rect all = default;
        SDL_GetWindowSize(window, &width, &height);
        bool covers = IsFull && SDL_GetDisplayBounds(SDL_GetDisplayForWindow(window), &all);
        if (covers)
        {
            SDL_SetWindowBordered(window, false);
            SDL_SetWindowPosition(window, all.x, all.y);
            SDL_SetWindowSize(window, all.w, all.h);
        }
        SDL_ShowWindow(window);
        if (!covers) return;
        SDL_SetWindowBordered(window, true);
        SDL_SetWindowSize(window, width, height);      // for when it stops filling the display
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
    }

    /// <summary>Another window is in use: the game stands still, but its picture stays whole.</summary>
    void Rest()
    {
        SDL_Event e;
        if (SDL_WaitEventTimeout(&e, 250)) Take(e);
        Listen();
        game.Preferences.Save();      // the disk may still have been busy with the frame before
        Draw();
        due = SDL_GetTicksNS();
    }

    /// <summary>Another window is in use from now on: nothing is held any more, and the sound fades.</summary>
    void Leave()
    {
        if (isAway || isScripted) return;
        (isAway, leftAt) = (true, DateTime.Now);
        Speaker.IsAsleep = true;
        button = 0;      // it may be lifted over another window, which nobody tells us
        game.Leave();
        Step();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);      // others may need the memory now, and nobody notices the pause
    }

    void Return()
    {
        if (!isAway) return;
        isAway = false;
        game.Away += DateTime.Now - leftAt;
        Speaker.IsAsleep = false;
        Speaker.FindDevice();
    }

    // ---- what comes in

    void Listen()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
        if (game.Keys.AreTyped != SDL_TextInputActive(window)) ShowKeyboard(game.Keys.AreTyped);
    }

    /// <summary>Tablets show a keyboard as long as text is wanted.</summary>
    void ShowKeyboard(bool show)
    {
        if (show) SDL_StartTextInput(window);
        else SDL_StopTextInput(window);
    }

    void Take(in SDL_Event e)
    {
        switch ((SDL_EventType)e.type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: IsClosed = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Resize(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST or SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Leave(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_RESTORED: Return(); break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED: Speaker.FindDevice(); break;
            case var _ when isScripted: break;
            // Fingers arrive as a mouse: the first one down, until it lifts.
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: game.Pointer.Move(InView(e.motion.x, e.motion.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when button == 0:
                Return();
                button = e.button.button;
                game.Pointer.Press(InView(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when button == e.button.button:
                button = 0;
                game.Pointer.Release(InView(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsForSize(e.key): if (!e.key.repeat) IsFull = !IsFull; break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(e.key.key) is { } key && (!e.key.repeat || game.Keys.AreTyped): game.Keys.Press(key); break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyOf(e.key.key) is { } key: game.Keys.Release(key); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when e.text.GetText() is { } text: game.Keys.Type(text); break;
        }
    }

    Vector2 InView(float x, float y) => game.View.FromWindow(new(x, y));

    void Resize()
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        game.View.Resize(width, height);
    }

    static bool IsForSize(SDL_KeyboardEvent e) => e.key == SDL_Keycode.SDLK_F11 || e.key == SDL_Keycode.SDLK_RETURN && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    static Key? KeyOf(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F5 => Key.F1 + (int)(code - SDL_Keycode.SDLK_F1),
        _ => null,
    };

    /// <summary>As large as the picture, or nine tenths of a smaller display.</summary>
    (int Width, int Height) FirstSize()
    {
        if (game.Options.WindowSize is { } wanted) return wanted;
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)) return (Width, Height);
        if (free.w >= Width && free.h >= Height) return (Width, Height);
        float fit = 0.9f * Math.Min(free.w / (float)Width, free.h / (float)Height);
        return ((int)(Width * fit), (int)(Height * fit));
    }

    public void Dispose()
    {
        end.Dispose();
        game.Dispose();
        screen.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}

/// <summary>This machine cannot show a window at the moment.</summary>
public sealed class NoWindowException(string message) : Exception(message);
