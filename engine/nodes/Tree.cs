using System.Collections.Concurrent;
using System.Reflection;
namespace Toybox;

/// <summary>All nodes of the running game: who is shown, who starts, who goes, and in which order they are called.</summary>
sealed class Tree(Game game)
{
    readonly List<Component> starting = [];
    readonly List<Node> going = [];
    List<Component> shown = [];
    bool changed = true;

    /// <summary>Rises whenever something appears, goes or changes its place.</summary>
    public int Version { get; private set; }

    public void Changed() { changed = true; Version++; }

    /// <summary>All components that are on, in the order of the tree. A change makes a new list, so that whoever is going through the old one calls nobody twice.</summary>
    public List<Component> Shown
    {
        get
        {
            if (!changed) return shown;
            changed = false;
            shown = new(shown.Count);
            Collect(game.Root);
            return shown;
        }
    }

    void Collect(Node node)
    {
        if (!node.IsShown) return;
        foreach (var c in node.Components) if (c.IsOn) shown.Add(c);
        foreach (var child in node.Children) Collect(child);
    }

    /// <summary>Brings a node and all below it up to date with what its parents and its own switches say.</summary>
    public void Refresh(Node node)
    {
        Changed();
        bool inGame = node.Parent is null ? node == game.Root : node.Parent.Game is not null;
        Refresh(node, inGame ? game : null, inGame && (node.Parent?.IsShown ?? true));
    }

    void Refresh(Node node, Game? owner, bool parentShown)
    {
        node.Game = owner;
        node.IsShown = parentShown && node.Active && !node.IsDestroyed;
        for (int i = 0; i < node.Components.Count; i++) Refresh(node.Components[i]);
        for (int i = 0; i < node.Children.Count; i++)
        {
            var child = node.Children[i];
            Refresh(child, owner, node.IsShown);
            if (i < node.Children.Count && node.Children[i] != child) i--;      // it has just moved elsewhere, and another one has taken its place
        }
    }

    public void Refresh(Component c)
    {
        if (c.IsCreating) return;           // it is adding its own parts
        if (!c.IsCreated && c.Node is { Game: not null, IsDestroyed: false })
        {
            c.IsCreated = c.IsCreating = true;
            c.Call(Moment.Create);
            c.IsCreating = false;
        }
        bool on = c.Enabled && c.Node.IsShown;
        if (on == c.IsOn) return;
        Changed();
        c.IsOn = on;
        if (on)
        {
            c.Call(Moment.Enable);
            if (!c.IsStarted) starting.Add(c);
        }
        else
        {
            c.Call(Moment.Disable);
            c.StopFlows();
        }
    }

    /// <summary>Starts whatever appeared since the last time, and what appears by that.</summary>
    public void Start()
    {
        for (int i = 0; i < starting.Count; i++)
        {
            var c = starting[i];
            if (!c.IsOn || c.IsStarted) continue;
            c.IsStarted = true;
            c.Call(Moment.Start);
        }
        starting.Clear();
    }

    public void Each(Moment moment, bool all, bool scaled)
    {
        var list = Shown;
        var calls = Calls.For(moment);
        for (int i = 0; i < list.Count; i++)
        {
            var c = list[i];
            if (calls.Has(c) && c.IsOn && c.IsStarted && Runs(c.Node, all, scaled)) c.Call(moment);
        }
    }

    public void AdvanceFlows(bool all, bool scaled)
    {
        var list = Shown;
        for (int i = 0; i < list.Count; i++)
            if (list[i].HasFlows && list[i].IsOn && Runs(list[i].Node, all, scaled)) list[i].AdvanceFlows();
    }

    /// <summary>Whether a node takes part in this step: the first step of a frame is for all or, in a pause, for those that ignore it.</summary>
    public static bool Runs(Node node, bool all, bool scaled) => (all && scaled || (node.RunsInPause ? all : scaled)) && !Rests(node);

    static bool Rests(Node node) => node.Game?.Scenes.Resting is { } scene && node.IsWithin(scene);

    public void Destroy(Node node)
    {
        going.Add(node);
        MarkGoing(node);
        Refresh(node);
    }

    static void MarkGoing(Node node)
    {
        node.IsDestroyed = true;
        foreach (var child in node.Children) MarkGoing(child);
    }

    public void RemoveGone()
    {
        for (int i = 0; i < going.Count; i++)
        {
            var node = going[i];
            if (node.Game is null) continue;
            End(node);
            node.Parent?.Forget(node);
        }
        if (going.Count > 0) Changed();
        going.Clear();
    }

    void End(Node node)
    {
        for (int i = 0; i < node.Children.Count; i++) End(node.Children[i]);
        foreach (var c in node.Components) if (c.IsCreated) c.Call(Moment.Destroy);
        (node.Game, node.IsDestroyed) = (null, true);
    }

    /// <summary>Which types answer a call at all, so that the others cost nothing.</summary>
    sealed class Calls(string method)
    {
        readonly ConcurrentDictionary<Type, bool> known = new();
        static readonly Calls Update = new("OnUpdate"), Animate = new("OnAnimate"), Late = new("OnLateUpdate");
        public static Calls For(Moment m) => m switch { Moment.Update => Update, Moment.Animate => Animate, _ => Late };
        public bool Has(Component c) => known.TryGetValue(c.GetType(), out bool has) ? has : known[c.GetType()] = Overrides(c.GetType());
        bool Overrides(Type type) => type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
    }
}
