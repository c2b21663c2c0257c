using System.Numerics;
namespace Toybox;

/// <summary>Finds which shapes overlap. Only shapes that somebody listens to are tested, along the way they and the others moved, so that nothing quick is skipped.</summary>
sealed class Contacts(Game game)
{
    List<Shape> shapes = [];
    int version = -1;
    bool isIdle;
    readonly List<long> pairs = [];
    readonly List<Swept> everybody = [], listeners = [];

    /// <summary>All that are on. A change makes a new list, so that whoever is going through the old one may change things.</summary>
    public List<Shape> Shapes
    {
        get
        {
            if (version == game.TreeVersion) return shapes;
            shapes = [.. game.Shown.OfType<Shape>()];
            version = game.TreeVersion;
            return shapes;
        }
    }

    public void Find(bool all, bool scaled)
    {
        var list = Shapes;
        bool wasIdle = isIdle;
        if (isIdle = !list.Exists(Listening)) return;
        for (int i = 0; i < list.Count; i++) if (list[i].IsOn) list[i].Remember(i, isNew: wasIdle);
        FindPairs(list);
        long last = -1;
        foreach (long pair in pairs)
        {
            if (pair == last) continue;
            last = pair;
            var (shape, other) = (list[(int)(pair >> 32)], list[(int)pair]);
            if (shape.Listens && shape.IsOn && other.IsOn && Tree.Runs(shape.Node, all, scaled)) Compare(shape, other, shape.Around.Grow(Shape.Skin));
        }
    }
    static readonly Predicate<Shape> Listening = s => s.Listens;

    /// <summary>
    /// Pairs of places in the list, first whoever listens: those whose ways may have crossed and those that touched before, in the
    /// order of the tree. From left to right each shape is held only against those that begin before it ends, so that a thousand
    /// coins may listen for whoever picks them up.
    /// </summary>
    void FindPairs(List<Shape> list)
    {
        pairs.Clear();
        everybody.Clear();
        listeners.Clear();
        foreach (var shape in list) if (shape.IsOn) everybody.Add(new(shape));
        everybody.Sort(FromLeft);
        foreach (var one in everybody) if (one.Listens) listeners.Add(one);
        int heard = 0;
        for (int i = 0; i < everybody.Count; i++)
        {
            var one = everybody[i];
            if (one.Listens) heard++;
            var others = one.Listens ? everybody : listeners;
            for (int k = one.Listens ? i + 1 : heard; k < others.Count && others[k].Left <= one.Right; k++)
            {
                var other = others[k];
                if (other.Low > one.High || one.Low > other.High) continue;
                if (one.Listens) pairs.Add(Pair(one.Place, other.Place));
                if (other.Listens) pairs.Add(Pair(other.Place, one.Place));
            }
        }
        foreach (var one in listeners)
            foreach (var other in list[one.Place].Touching)
                if (other.Place < list.Count && list[other.Place] == other) pairs.Add(Pair(one.Place, other.Place));
        pairs.Sort();
    }
    static readonly Comparison<Swept> FromLeft = (a, b) => a.Left.CompareTo(b.Left);
    static long Pair(int shape, int other) => (long)shape << 32 | (uint)other;

    /// <summary>What a shape has covered since the last frame, with room to spare.</summary>
    readonly record struct Swept(float Left, float Right, float Low, float High, int Place, bool Listens)
    {
        public Swept(Shape shape) : this(shape.Around.Grow(2 * Shape.Skin), shape.Way, shape) { }
        Swept(Rect now, Vector2 way, Shape shape) : this(now.X - Math.Max(0, way.X), now.Right - Math.Min(0, way.X), now.Y - Math.Max(0, way.Y), now.Top - Math.Min(0, way.Y), shape.Place, shape.Listens) { }
    }

    static void Compare(Shape shape, Shape other, Rect bounds)
    {
        var way = shape.Way - other.Way;
        if (way != default) bounds = bounds.Join(bounds with { X = bounds.X - way.X, Y = bounds.Y - way.Y });
        bool touches = other.Around.Overlaps(bounds) && shape.Meets(other, way);
        if (touches) shape.Tell(shape.Touching.Add(other) ? Contact.Enter : Contact.Stay, other);
        else if (shape.Touching.Remove(other)) shape.Tell(Contact.Leave, other);
    }

    /// <summary>A shape has been switched off: whoever it touched is told.</summary>
    public void Forget(Shape gone)
    {
        foreach (var other in gone.Touching.ToArray()) gone.Tell(Contact.Leave, other);
        gone.Touching.Clear();
        foreach (var shape in shapes) if (shape != gone && shape.Touching.Remove(gone)) shape.Tell(Contact.Leave, gone);
    }
}

enum Contact { Enter, Stay, Leave }

/// <summary>Finds things by place and type.</summary>
public static class World
{
    /// <summary>What of this type lies at a point of the scene or within reach of it, the nearest first and, among those at the point, the front one.</summary>
    public static T? At<T>(Vector2 point, float reach = 0) where T : class => AllAt<T>(point, reach).FirstOrDefault();

    /// <inheritdoc cref="At{T}"/>
    public static IEnumerable<T> AllAt<T>(Vector2 point, float reach = 0) where T : class => Game.Current.Contacts.Shapes
        .Select((shape, index) => (shape, index, far: shape.Distance(point)))
        .Where(s => s.far <= reach && s.shape.IsOn).OrderBy(s => s.far).ThenByDescending(s => s.index)
        .Select(s => s.shape as T ?? s.shape.Node.Above<T>()).OfType<T>().Distinct();

    /// <summary>What of this type a shape overlaps at this moment.</summary>
    public static IEnumerable<T> Under<T>(Shape shape) where T : class => Game.Current.Contacts.Shapes
        .Where(s => s != shape && s.IsOn && s.Overlaps(shape)).Select(s => s as T ?? s.Node.Above<T>()).OfType<T>().Distinct();
}
