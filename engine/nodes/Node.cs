using System.Collections;
using System.Numerics;
namespace Toybox;

/// <summary>A place in the scene that carries components and other nodes. 100 pixels are 1 unit, y goes up.</summary>
public sealed class Node : IEnumerable
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    Vector2 position, scale = Vector2.One;
    bool active = true;

    public Node(string name = "node", float x = 0, float y = 0)
    {
        Name = name;
        position = new(x, y);
    }

    public string Name { get; set; }
    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>The place within the parent; a reference, so that <c>node.Position.Y += 1</c> works.</summary>
    public ref Vector2 Position { get { Alive(); return ref position; } }

    /// <summary>The size within the parent; a minus mirrors.</summary>
    public ref Vector2 Scale { get { Alive(); return ref scale; } }

    /// <summary>The turn within the parent, in degrees against the clock.</summary>
    public float Turn { get; set; }

    /// <summary>How solid this node and all below it are drawn, 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Breaks ties between renderers of the same group and order; higher lies in front.</summary>
    public float Depth { get; set; }

    /// <summary>Goes on while the game is paused, with everything below it.</summary>
    public bool IgnoresPause { get; set; }

    /// <summary>Shown by its own wish; whether it is seen depends on its parents too, see <see cref="IsShown"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            Alive();
            if (active == value) return;
            active = value;
            Game?.Tree.Refresh(this);
        }
    }

    /// <summary>In the running game, and active with all its parents.</summary>
    public bool IsShown { get; internal set; }

    /// <summary>Gone, or going at the end of this frame.</summary>
    public bool IsDestroyed { get; internal set; }

    internal Game? Game { get; set; }

    // ---- the tree

    /// <summary>Puts a node below this one, where its own position says.</summary>
    public void Add(Node child) => child.Join(this, children.Count);

    /// <summary>Several of them, one in front of the other.</summary>
    public void Add(params ReadOnlySpan<Node> parts) { foreach (var part in parts) Add(part); }

    /// <summary>Gives this node a component; it starts with the next frame once the node is in the game.</summary>
    public void Add(Component component)
    {
        Alive();
        component.Attach(this);
        components.Add(component);
        Game?.Tree.Refresh(this);
    }

    public void Add(params ReadOnlySpan<Component> parts) { foreach (var part in parts) Add(part); }

    /// <summary>Adds a component and returns it.</summary>
    public T With<T>(T component) where T : Component { Add(component); return component; }

    /// <summary>Moves this node below another one; it stays where it is seen unless told otherwise.</summary>
    public void MoveInto(Node parent, bool keepPlace = true)
    {
        if (Parent == parent) return;
        if (!keepPlace) { Join(parent, parent.children.Count); return; }
        var (place, turn, size) = (WorldPosition, WorldTurn, WorldScale);
        Join(parent, parent.children.Count);
        WorldPosition = place;
        Turn = turn - parent.WorldTurn;
        var outer = parent.WorldScale;
        scale = new(outer.X == 0 ? size.X : size.X / outer.X, outer.Y == 0 ? size.Y : size.Y / outer.Y);
    }

    /// <summary>Moves this node below another one, to this place and size there.</summary>
    public void MoveInto(Node parent, Vector2 place, float size = 1)
    {
        MoveInto(parent, keepPlace: false);
        (position, scale) = (place, new(size));
    }

    /// <summary>The place among its siblings; later ones lie in front.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            Game?.Tree.Changed();
        }
    }

    /// <summary>Lies in front of all its siblings from now on.</summary>
    public void ToFront() => Index = int.MaxValue;

    void Join(Node parent, int index)
    {
        Alive();
        parent.Alive();
        if (parent.IsWithin(this)) throw new InvalidOperationException($"{this} cannot lie below itself.");
        Parent?.children.Remove(this);
        Parent = parent;
        parent.children.Insert(Math.Min(index, parent.children.Count), this);
        if (Game is null && parent.Game is null) return;
        (Game ?? parent.Game)!.Tree.Refresh(this);
    }

    /// <summary>Removes this node with all below it at the end of the frame; from now on it is hidden and silent.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        if (Game is { } game) game.Tree.Destroy(this);
        else { Parent?.children.Remove(this); Parent = null; IsDestroyed = true; }
    }

    /// <summary>Destroys all that is below it.</summary>
    public void Clear() { foreach (var child in children.ToArray()) child.Destroy(); }

    internal void Forget(Node child) => children.Remove(child);
    internal void Forget(Component component) => components.Remove(component);

    // ---- finding things

    /// <summary>The first component of this type on this node, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in components) if (c is T found) return found;
        return null;
    }

    /// <summary>The first component of this type on this node; fails by name if there is none.</summary>
    public T Need<T>() where T : class => Get<T>() ?? throw new InvalidOperationException($"{this} has no {typeof(T).Name}.");

    /// <summary>The first component of this type here or below, or null.</summary>
    public T? Find<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children) if (child.Find<T>() is { } found) return found;
        return null;
    }

    /// <summary>All components of this type here and below, in the order of the tree.</summary>
    public IEnumerable<T> All<T>() where T : class
    {
        foreach (var c in components) if (c is T own) yield return own;
        foreach (var child in children)
            foreach (var found in child.All<T>()) yield return found;
    }

    /// <summary>The first component of this type on this node or the nearest node above, or null.</summary>
    public T? Above<T>() where T : class => Get<T>() ?? Parent?.Above<T>();

    /// <summary>Whether it lies somewhere below another node, or is that node.</summary>
    public bool IsWithin(Node other)
    {
        for (var up = this; up is not null; up = up.Parent) if (up == other) return true;
        return false;
    }

    /// <summary>The first node of this name below, or null.</summary>
    public Node? Find(string name)
    {
        foreach (var child in children)
            if ((child.Name == name ? child : child.Find(name)) is { } found) return found;
        return null;
    }

    // ---- places

    /// <summary>From this node's own units to those of the whole scene.</summary>
    public Matrix3x2 World => Parent is null ? Local : Local * Parent.World;

    internal Matrix3x2 Local
    {
        get
        {
            var m = Turn == 0 ? Matrix3x2.Identity : Matrix3x2.CreateRotation(Turn * MathF.PI / 180);
            return new(m.M11 * scale.X, m.M12 * scale.X, m.M21 * scale.Y, m.M22 * scale.Y, position.X, position.Y);
        }
    }

    public Vector2 WorldPosition
    {
        get => Parent is null ? position : Vector2.Transform(position, Parent.World);
        set => position = Parent is null ? value : Parent.ToLocal(value);
    }

    public float WorldTurn => Turn + (Parent?.WorldTurn ?? 0);
    public Vector2 WorldScale => Parent is null ? scale : scale * Parent.WorldScale;
    public float WorldAlpha => Parent is null ? Alpha : Alpha * Parent.WorldAlpha;

    /// <summary>A point of this node as a point of the scene.</summary>
    public Vector2 ToWorld(Vector2 point) => Vector2.Transform(point, World);

    /// <summary>A point of the scene as a point of this node.</summary>
    public Vector2 ToLocal(Vector2 point) => Matrix3x2.Invert(World, out var back) ? Vector2.Transform(point, back) : point - WorldPosition;

    /// <summary>Stands still because the game is paused: no updates, no touches.</summary>
    public bool IsPaused => Game is { Pace: 0 } && !RunsInPause;

    internal bool RunsInPause => IgnoresPause || Parent is { RunsInPause: true };

    /// <summary>Whoever still uses a node that has gone is told so in tests; a child's game goes on.</summary>
    void Alive()
    {
        if (IsDestroyed && Game is null && Toybox.Game.IsRunning && Toybox.Game.Current.IsStrict) throw new InvalidOperationException($"{this} has been destroyed.");
    }

    /// <summary>The way from the scene down to this node, for messages.</summary>
    public override string ToString() => Parent is { Parent: not null } ? $"{Parent}/{Name}" : Name;

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();
}
