using System.Numerics;
namespace Toybox;

/// <summary>The one pointer: the mouse with any button, or the first finger until it lifts.</summary>
public static class Pointer
{
    static PointerState State => Game.Current.Pointer;

    /// <summary>Where it is in the view, whose origin is the middle of the screen.</summary>
    public static Vector2 InView => State.Position;

    /// <summary>Where it is in the scene.</summary>
    public static Vector2 Position => Game.Current.Camera.ToWorld(State.Position);
    public static bool IsDown => State.IsDown;
}

/// <summary>Takes the pointer's events from a window or a scripted hand and hands them out at the start of a frame, each of them, in their order.</summary>
public sealed class PointerState
{
    enum Kind { Move, Press, Release, Cancel }
    readonly Queue<(Kind Kind, Vector2 Point)> events = [];

    public Vector2 Position { get; private set; }
    public bool IsDown { get; private set; }

    public event Action? Pressed;
    public event Action? Moved;
    /// <summary>Lifted, or taken away by a lost focus or a key (true); measured at the last known point.</summary>
    public event Action<bool>? Released;

    /// <summary>Tells what would be touched at a point of the view; set by who hands touches out.</summary>
    public Func<Vector2, Component?> TargetAt { get; set; } = _ => null;

    public void Move(Vector2 inView) => events.Enqueue((Kind.Move, inView));
    public void Press(Vector2 inView) => events.Enqueue((Kind.Press, inView));
    public void Release(Vector2 inView) => events.Enqueue((Kind.Release, inView));

    /// <summary>Ends a touch without a lift: the window lost the focus, or a key took over.</summary>
    public void Cancel() => events.Enqueue((Kind.Cancel, default));

    internal void Deliver()
    {
        bool pressed = false;
        while (events.TryPeek(out var e))
        {
            // A press and its release never fall into one frame, so that everybody sees the touch.
            if (pressed && e.Kind is Kind.Release or Kind.Cancel) return;
            events.Dequeue();
            pressed |= e.Kind == Kind.Press;
            if (e.Kind != Kind.Cancel) Position = e.Point;
            try { Tell(e.Kind); }
            catch (Exception error) { Game.Current.Report($"a touch at {Position}", error); }
        }
    }

    void Tell(Kind kind)
    {
        switch (kind)
        {
            case Kind.Move: Moved?.Invoke(); break;
            case Kind.Press when !IsDown: IsDown = true; Pressed?.Invoke(); break;
            case Kind.Release or Kind.Cancel when IsDown: IsDown = false; Released?.Invoke(kind == Kind.Cancel); break;
        }
    }
}
