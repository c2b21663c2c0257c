using System.Numerics;
namespace Toybox;

/// <summary>One running game. It runs in a window or without one and happens the same way in both; several can run side by side, each on its own thread.</summary>
public sealed class Game : IDisposable
{
    [ThreadStatic] static Game? current;
    readonly Dictionary<Type, object> services = [];
    readonly HashSet<string> faults = [];
    float owed;

    public Game(GameOptions? options = null)
    {
        current = this;
        Options = options ?? new();
        Random = new Random(Options.Seed);
        Tree = new Tree(this);
        Tweens = new Tweens(this);
        Contacts = new Contacts(this);
        Preferences = new Preferences(Options.DataFolder);
        Root = new Node("game") { Game = this, IsShown = true };
        Camera = new Node("camera") { IgnoresPause = true };
        Root.Add(Camera);
        Scenes = new SceneKeeper(this);
    }

    public static Game Current => current ?? throw new InvalidOperationException("No game is running on this thread.");
    public static bool IsRunning => current is not null;

    public GameOptions Options { get; }
    public bool IsStrict => Options.IsStrict;

    /// <summary>Above all scenes: what lies here stays when the scene changes.</summary>
    public Node Root { get; }

    /// <summary>Where the view looks; interface elements stay fixed to the view.</summary>
    public Node Camera { get; }

    public View View { get; } = new();
    public PointerState Pointer { get; } = new();
    public Keys Keys { get; } = new();
    public Preferences Preferences { get; }
    public SceneKeeper Scenes { get; }

    /// <summary>Frames of the game's own time.</summary>
    public int Frame { get; private set; }

    /// <summary>Steps since the start, those in a pause included.</summary>
    public long Ticks { get; private set; }

    /// <summary>How long the window has not been in use.</summary>
    internal TimeSpan Away { get; set; }

    internal float Pace { get; set; } = 1;
    internal Random Random { get; }
    internal Tree Tree { get; }
    internal Tweens Tweens { get; }
    internal Contacts Contacts { get; }
    internal Bodies Bodies { get; } = new();
    internal List<Flow> Fresh { get; } = [];
    internal List<IOutsideWork> Outside { get; } = [];

    /// <summary>Everything that was asked for but does not exist.</summary>
    public HashSet<string> MissingContent { get; } = [];

    /// <summary>All components that are on, in the order of the tree.</summary>
    public IReadOnlyList<Component> Shown => Tree.Shown;

    /// <summary>Rises whenever something appears, goes or changes its place in the tree.</summary>
    public int TreeVersion => Tree.Version;

    /// <summary>Raised after each frame, before it is drawn.</summary>
    public event Action? FrameEnded;

    /// <summary>Raised when the user turns to another window, and may not come back.</summary>
    public event Action? Left;

    /// <summary>The user turns to another window: nothing is held any more.</summary>
    public void Leave()
    {
        Pointer.Cancel();
        Keys.ReleaseAll();
        Tell(Left, "turning to another window");
    }

    /// <summary>Set when the game itself wants to end, as the exit button does.</summary>
    public bool WantsToClose { get; set; }

    /// <summary>The one object of this type in this game, made on first use; it outlives scenes.</summary>
    public T Service<T>() where T : class, new()
    {
        if (services.TryGetValue(typeof(T), out var known)) return (T)known;
        var made = new T();
        services[typeof(T)] = made;
        if (made is Component component) Root.Add(new Node(typeof(T).Name) { component });
        return made;
    }

    /// <summary>One frame: pointer, updates, flows, tweens, puppets, contacts, late updates, what was born, what goes.</summary>
    public void Step()
    {
        current = this;
        Arrive();
        Pointer.Deliver();
        owed += Pace;
        int steps = Math.Min((int)(owed + 0.0001f), 20);
        owed = Math.Max(0, owed - steps);
        Step(all: true, scaled: steps > 0);
        for (int i = 1; i < steps; i++) Step(all: false, scaled: true);
        Keys.EndFrame();
        Tell(FrameEnded, "the end of a frame");
        Preferences.Save();
    }

    void Step(bool all, bool scaled)
    {
        Ticks++;
        if (scaled) Frame++;
        Tree.Start();
        Tree.Each(Moment.Update, all, scaled);
        Tree.AdvanceFlows(all, scaled);
        Tweens.Advance(all, scaled);
        Tree.Each(Moment.Animate, all, scaled);
        if (scaled) Bodies.Step();
        Contacts.Find(all, scaled);
        Tree.Each(Moment.LateUpdate, all, scaled);
        Scenes.Advance();
        Tree.Start();
        Tree.RemoveGone();
        FindForgotten();
    }

    void Arrive()
    {
        if (Outside.Count == 0) return;
        foreach (var work in Outside.ToArray())
        {
            if (!Options.HasWindow) Task.WaitAny(work.Task);
            if (!work.Task.IsCompleted) continue;
            work.HasArrived = true;
            Outside.Remove(work);
        }
    }

    void FindForgotten()
    {
        if (Fresh.Count == 0) return;
        var lost = Fresh.Find(f => f.IsForgotten);
        Fresh.Clear();
        if (lost is null) return;
        var error = new InvalidOperationException($"{lost} was called but neither awaited nor run.");
        if (IsStrict) throw error;
        Log.Warn(error.Message);
    }

    /// <summary>An error in a component: it is logged with its place and switched off, and play goes on; in tests it ends the run.</summary>
    public void Fault(Component component, Exception e)
    {
        Report(component, e);
        component.Enabled = false;
    }

    /// <summary>An error in what somebody hung on a touch, a contact or a tween: it is logged once, and play goes on; in tests it ends the run.</summary>
    public void Report(object where, Exception e)
    {
        if (faults.Add($"{where}: {e.Message}")) Log.Warn($"{where} in \"{Scenes.Name}\": {e}");
        if (IsStrict) System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(e);
    }

    /// <summary>Calls all who listen: whoever fails keeps the others from nothing.</summary>
    internal void Tell(Action? listeners, string what)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try { listener(); }
            catch (Exception e) { Report(what, e); }
    }

    public void Dispose()
    {
        current = this;
        try
        {
            Root.Destroy();
            Tree.RemoveGone();
            foreach (var service in services.Values) (service as IDisposable)?.Dispose();
        }
        finally
        {
            Preferences.Close();
            current = null;
        }
    }
}
