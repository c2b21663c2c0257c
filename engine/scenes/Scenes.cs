using System.Numerics;
namespace Toybox;

/// <summary>Short words for the scenes of the running game.</summary>
public static class Scenes
{
    /// <summary>Whether a scene of this name has been built yet; names ignore case.</summary>
    public static bool Has(string name) => SceneKeeper.Known.ContainsKey(name);
    public static IEnumerable<string> Names => SceneKeeper.Known.Keys.Order(StringComparer.OrdinalIgnoreCase);
    public static Scene? Current => Game.Current.Scenes.Scene;
    public static string Name => Game.Current.Scenes.Name;

    /// <summary>Leaves the present scene and opens another one; over when the new one stands and its pictures are ready. Called by what covers the screen.</summary>
    public static Wait Open(string name) => Game.Current.Scenes.Open(name);
}

/// <summary>Keeps the one scene that is open and changes it between two frames.</summary>
public sealed class SceneKeeper(Game game)
{
    internal static readonly IReadOnlyDictionary<string, Type> Known = Content.Types
        .SelectMany(t => Attribute.GetCustomAttributes(t, typeof(SceneAttribute)), (t, mark) => (Type: t, ((SceneAttribute)mark).Name))
        .ToDictionary(s => s.Name, s => s.Type, StringComparer.OrdinalIgnoreCase);

    Opening? wanted, present;

    public Scene? Scene { get; private set; }
    public string Name { get; private set; } = "";

    /// <summary>Raised before the present scene goes: touches, loops and hooks end here.</summary>
    public event Action? Leaving;

    /// <summary>Raised when the next scene belongs to another game, before it is built: what only the present one needs is given back.</summary>
    public event Action? LeavingGame;

    /// <summary>Raised when a new scene stands, before its first frame.</summary>
    public event Action<Scene>? Opened;

    /// <summary>Whoever loads something for a new scene says here whether it is still busy: so long the screen stays covered.</summary>
    public List<Func<bool>> Loading { get; } = [];

    /// <summary>A scene has been asked for and does not stand yet.</summary>
    public bool IsOpening => wanted is not null || present is { IsReady: false };

    /// <summary>A new scene that has had its first update and now waits for what is being loaded: it starts with everything there.</summary>
    internal Node? Resting { get; private set; }

    /// <summary>Whether a component stays when the present scene goes.</summary>
    internal bool IsOutlivedBy(Component component) => Scene is { } scene && component.HasNode && !component.Node.IsWithin(scene.Node);

    /// <summary>Opens a scene at the end of this frame. An unknown name is an error at once; a scene that fails to build leaves the old one open.</summary>
    public Wait Open(string name, bool alone = false)
    {
        if (!Known.TryGetValue(name, out var type)) throw new ArgumentException($"There is no scene \"{name}\". {Nearest.Hint(name, Known.Keys)}");
        if (wanted is not null)
        {
            Log.Warn($"scene \"{name}\" replaces \"{wanted.Name}\", which was about to open");
            wanted.IsReady = true;
        }
        return wanted = new Opening(this, Known.Keys.First(k => k.Equals(name, StringComparison.OrdinalIgnoreCase)), type, alone);
    }

    /// <summary>Opens the present scene once more, the way it was opened.</summary>
    internal void OpenAnew()
    {
        if (present is not null) Open(present.Name, present.IsAlone);
    }

    internal void Advance()
    {
        if (present is { IsReady: false }) present.Look();
        if (present is { IsReady: true, IsTidy: false }) Tidy(present);
        Resting = present is { IsReady: false, HasUpdated: true } ? Scene?.Node : null;
        if (wanted is null) return;
        var opening = wanted;
        wanted = null;
        Scene scene;
        var root = new Node(opening.Name);
        // Each scene begins with the camera at its origin, wherever the last one has led it.
        var (camera, look) = (game.Camera, (game.Camera.Position, game.Camera.Scale, game.Camera.Turn));
        game.Tweens.Stop(camera);
        (camera.Position, camera.Scale, camera.Turn) = (Vector2.Zero, Vector2.One, 0);
        opening.LeavesGame = Scene is not null && Scene.GetType().Assembly != opening.Type.Assembly;
        if (opening.LeavesGame) game.Tell(LeavingGame, "leaving a game");
        try
        {
            scene = (Scene)Activator.CreateInstance(opening.Type)!;
            scene.Name = opening.Name;
            root.Add(scene);
            if (opening.IsAlone) scene.Prepare();
            scene.Build();
        }
        catch (Exception e) when (!game.IsStrict)
        {
            Log.Warn($"scene \"{opening.Name}\" could not be built: {e}");
            (camera.Position, camera.Scale, camera.Turn) = look;
            opening.IsReady = true;
            if (present is not null && present.Type != opening.Type) OpenAnew();        // it was left already: nothing in it may answer any more
            return;
        }
        Leave();
        (Scene, Name, present) = (scene, opening.Name, opening);
        game.Root.Add(root);
        root.Index = 0;
        Opened?.Invoke(scene);
    }

    /// <summary>What was read for a new scene has become pictures by now: several times as much as stays. It goes beside the play; after another game, which leaves far more, before the screen is uncovered.</summary>
    void Tidy(Opening opening)
    {
        opening.IsTidy = true;
        if (!game.Options.HasWindow) return;
        if (opening.LeavesGame) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        else GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        NativeHeap.Tidy();
    }

    void Leave()
    {
        if (present is not null) present.IsReady = true;
        if (Scene is null) return;
        game.Tell(Leaving, "leaving a scene");
        Scene.Node.Destroy();
        game.Tree.RemoveGone();
    }

    sealed class Opening(SceneKeeper keeper, string name, Type type, bool alone) : Wait
    {
        int updates;
        public string Name => name;
        public Type Type => type;
        public bool IsAlone => alone;
        public bool IsReady { get; set; }
        public bool IsTidy { get; set; }
        public bool LeavesGame { get; set; }
        public bool HasUpdated => updates > 1;
        /// <summary>The scene gets one update before it is seen, and has its pictures.</summary>
        public void Look() => IsReady = ++updates > 1 && !keeper.Loading.Exists(busy => busy());
        protected internal override bool IsOver(Flow flow) => IsReady;
    }
}
