using System.Numerics;
namespace Toybox;

/// <summary>Finds which shapes overlap. Only shapes that somebody listens to are tested, along the way they and the others moved, so that nothing quick is skipped.</summary>
sealed class Contacts(Game game)
{
    List<Shape> shapes = [];
    int version = -1;
    bool isIdle;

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
        foreach (var shape in list) if (shape.IsOn) shape.Remember(isNew: wasIdle);
        foreach (var shape in list)
        {
            if (!shape.Listens || !shape.IsOn || !Tree.Runs(shape.Node, all, scaled)) continue;
            var bounds = shape.Around.Grow(Shape.Skin);
            foreach (var other in list)
                if (other != shape && other.IsOn && shape.IsOn) Compare(shape, other, bounds);
        }
    }
    static readonly Predicate<Shape> Listening = s => s.Listens;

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
