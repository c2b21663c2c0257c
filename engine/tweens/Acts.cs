using System.Numerics;
namespace Toybox;

/// <summary>What of a node a tween changes; two tweens on the same track replace each other.</summary>
[Flags]
enum Track { None = 0, X = 1, Y = 2, Place = X | Y, Width = 4, Height = 8, Size = Width | Height, Turn = 16, Alpha = 32 }

/// <summary>One step of a tween: a change over some seconds.</summary>
abstract class Act(Track track)
{
    public Track Track => track;
    public float Seconds;
    public Ease Ease = Eases.OutQuad;
    /// <summary>Leaves nothing behind: stopped halfway, it gives back what it found.</summary>
    public virtual bool IsPassing => false;
    public virtual void Begin(Node node) { }
    public abstract void Apply(Node node, float t);
}

sealed class Pause() : Act(Track.None) { public override void Apply(Node node, float t) { } }

sealed class Call(Action action) : Act(Track.None)
{
    public override void Apply(Node node, float t) => action();
}

/// <summary>Place or size, one axis or both.</summary>
sealed class Glide(Track track, Vector2 to, bool by = false, bool inWorld = false) : Act(track)
{
    Vector2 from, way;
    public override void Begin(Node node)
    {
        from = (Track & Track.Place) != 0 ? node.Position : node.Scale;
        way = by ? to : (inWorld && node.Parent is { } parent ? parent.ToLocal(to) : to) - from;
    }
    public override void Apply(Node node, float t)
    {
        ref var value = ref (Track & Track.Place) != 0 ? ref node.Position : ref node.Scale;
        if ((Track & (Track.X | Track.Width)) != 0) value.X = from.X + way.X * t;
        if ((Track & (Track.Y | Track.Height)) != 0) value.Y = from.Y + way.Y * t;
    }
}

sealed class Hop(Vector2 to, float height, int times, bool inWorld) : Act(Track.Place)
{
    Vector2 from, goal;
    public override void Begin(Node node) => (from, goal) = (node.Position, inWorld && node.Parent is { } parent ? parent.ToLocal(to) : to);
    public override void Apply(Node node, float t)
    {
        float hop = t >= 1 ? 1 : t * times % 1;
        node.Position = Vector2.Lerp(from, goal, t) + new Vector2(0, height * 4 * hop * (1 - hop));
    }
}

sealed class Rotate(float degrees, bool by) : Act(Track.Turn)
{
    float from, way;
    public override void Begin(Node node)
    {
        from = node.Turn;
        way = by ? degrees : MathF.IEEERemainder(degrees - from, 360);
    }
    public override void Apply(Node node, float t) => node.Turn = !by && t >= 1 ? degrees : from + way * t;
}

sealed class FadeTo(float alpha) : Act(Track.Alpha)
{
    float from;
    public override void Begin(Node node) => from = node.Alpha;
    public override void Apply(Node node, float t) => node.Alpha = from + (alpha - from) * t;
}

/// <summary>Any value: the action gets the eased share of the way.</summary>
sealed class Follow(Action<float> set, Action? begin = null) : Act(Track.None)
{
    public override void Begin(Node node) => begin?.Invoke();
    public override void Apply(Node node, float t) => set(t);
}

/// <summary>A push that swings out and ends where it began.</summary>
sealed class Swing(Track track, Vector2 by, int swings) : Act(track)
{
    Vector2 rest;
    public override bool IsPassing => true;
    public override void Begin(Node node) => rest = Track switch { Track.Place => node.Position, Track.Size => node.Scale, _ => new(node.Turn, 0) };
    public override void Apply(Node node, float t)
    {
        var at = rest + by * (t >= 1 ? 0 : MathF.Sin(t * swings * MathF.PI) * (1 - t));
        if (Track == Track.Place) node.Position = at; else if (Track == Track.Size) node.Scale = at; else node.Turn = at.X;
    }
}

/// <summary>Trembles within a distance that fades away, the same way each time.</summary>
sealed class Tremble(float reach) : Act(Track.Place)
{
    Vector2 rest;
    public override bool IsPassing => true;
    public override void Begin(Node node) => rest = node.Position;
    public override void Apply(Node node, float t) =>
        node.Position = t >= 1 ? rest : rest + new Vector2(MathF.Sin(t * 97), MathF.Cos(t * 71)) * (reach * (1 - t));
}

/// <summary>Along a smooth line through the points, at an even pace.</summary>
sealed class Travel(Curve curve, bool inWorld, bool turns) : Act(turns ? Track.Place | Track.Turn : Track.Place)
{
    public override void Apply(Node node, float t)
    {
        var at = curve.At(t);
        if (inWorld) node.WorldPosition = at; else node.Position = at;
        if (!turns) return;
        var ahead = curve.At(Math.Min(1, t + 0.01f)) - curve.At(Math.Max(0, t - 0.01f));
        if (ahead != Vector2.Zero) node.Turn = MathF.Atan2(ahead.Y, ahead.X) * 180 / MathF.PI;
    }
}
