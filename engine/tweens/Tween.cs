using System.Numerics;
namespace Toybox;

/// <summary>
/// A movement of a node, step after step. It belongs to the node and ends silently with it; a new one on the same
/// property replaces the running one. The default ease is OutQuad.
/// </summary>
public sealed class Tween : Wait, IDisposable
{
    readonly List<Act> acts = [];
    Action? done;
    int at, rounds = 1, frames;
    float startedAt;
    bool swings, back, begun;
    (Vector2 Place, Vector2 Size, float Turn, float Alpha) before;

    internal Tween(Node node, object? key = null)
    {
        Node = node;
        Key = key;
        Game.Current.Tweens.Add(this);
    }

    public Node Node { get; }
    public bool IsEnded { get; private set; }
    internal object? Key { get; }
    internal Track Tracks { get; private set; }
    internal bool HasBegun => begun;
    internal bool LeavesNothing { get; init; }

    /// <summary>It ends as it began.</summary>
    bool IsPassing => LeavesNothing || acts.TrueForAll(act => act.IsPassing);

    /// <summary>It leads somewhere: cut short, the node would stand half way.</summary>
    bool Arrives => !IsPassing && rounds != int.MaxValue;

    protected internal override bool IsOver(Flow flow) => IsEnded || Node.IsDestroyed || Node.Game is null;

    // ---- the verbs; each is the next step

    public Tween Wait(float seconds) => Then(new Pause(), seconds);
    public Tween Then(Action action) => Then(new Call(action), 0);

    public Tween MoveTo(Vector2 place, float seconds) => Then(new Glide(Track.Place, place), seconds);
    public Tween MoveTo(float x, float y, float seconds) => MoveTo(new Vector2(x, y), seconds);
    public Tween MoveX(float x, float seconds) => Then(new Glide(Track.X, new(x, 0)), seconds);
    public Tween MoveY(float y, float seconds) => Then(new Glide(Track.Y, new(0, y)), seconds);
    public Tween MoveBy(Vector2 way, float seconds) => Then(new Glide(Track.Place, way, by: true), seconds);
    public Tween MoveBy(float x, float y, float seconds) => MoveBy(new Vector2(x, y), seconds);
    /// <summary>To a point of the scene.</summary>
    public Tween MoveToWorld(Vector2 place, float seconds) => Then(new Glide(Track.Place, place, inWorld: true), seconds);
    /// <summary>In a leap, or in several.</summary>
    public Tween JumpTo(Vector2 place, float height, float seconds, int times = 1) => Then(new Hop(place, height, times, false), seconds).Ease(Eases.Linear);
    public Tween JumpToWorld(Vector2 place, float height, float seconds, int times = 1) => Then(new Hop(place, height, times, true), seconds).Ease(Eases.Linear);
    public Tween Along(Curve way, float seconds, bool inWorld = false, bool turns = false) => Then(new Travel(way, inWorld, turns), seconds);

    public Tween ScaleTo(float size, float seconds) => ScaleTo(new Vector2(size), seconds);
    public Tween ScaleTo(Vector2 size, float seconds) => Then(new Glide(Track.Size, size), seconds);
    public Tween ScaleX(float size, float seconds) => Then(new Glide(Track.Width, new(size, 0)), seconds);
    public Tween ScaleY(float size, float seconds) => Then(new Glide(Track.Height, new(0, size)), seconds);

    /// <summary>Turns to this angle the shortest way.</summary>
    public Tween TurnTo(float degrees, float seconds) => Then(new Rotate(degrees, false), seconds);
    /// <summary>Turns by this angle, whole turns included.</summary>
    public Tween TurnBy(float degrees, float seconds) => Then(new Rotate(degrees, true), seconds);

    public Tween FadeTo(float alpha, float seconds) => Then(new FadeTo(alpha), seconds);

    /// <summary>Any value, set each frame.</summary>
    public Tween Value(float from, float to, float seconds, Action<float> set) => Then(new Follow(t => set(from + (to - from) * t)), seconds);

    public Tween PunchScale(float by, float seconds, int swings = 4) => Then(new Swing(Track.Size, new(by), swings), seconds).Ease(Eases.Linear);
    public Tween PunchPlace(Vector2 by, float seconds, int swings = 4) => Then(new Swing(Track.Place, by, swings), seconds).Ease(Eases.Linear);
    public Tween PunchTurn(float degrees, float seconds, int swings = 4) => Then(new Swing(Track.Turn, new(degrees, 0), swings), seconds).Ease(Eases.Linear);
    public Tween Shake(float reach, float seconds) => Then(new Tremble(reach), seconds).Ease(Eases.Linear);

    internal Tween Then(Act act, float seconds)
    {
        act.Seconds = Math.Max(0, seconds);
        acts.Add(act);
        Tracks |= act.Track;
        return this;
    }

    // ---- how

    /// <summary>The ease of the last step.</summary>
    public Tween Ease(Ease ease) { acts[^1].Ease = ease; return this; }

    /// <summary>Again and again, or this many times in all.</summary>
    public Tween Loop(int times = int.MaxValue) { rounds = times; return this; }

    /// <summary>There and back, again and again, or this many single ways.</summary>
    public Tween Swings(int times = int.MaxValue) { swings = true; return Loop(times); }

    /// <summary>Called at the end, not when it is stopped.</summary>
    public Tween OnDone(Action then) { done += then; return this; }

    // ---- its end

    /// <summary>Stops where it is and calls nobody; whoever waits for it goes on.</summary>
    public void Kill()
    {
        if (IsEnded) return;
        if (LeavesNothing) { Undo(); return; }
        if (begun && at < acts.Count && acts[at].IsPassing && !Node.IsDestroyed) acts[at].Apply(Node, 1);
        IsEnded = true;
    }

    /// <summary>Stops and takes its changes back, as a hint must.</summary>
    public void Undo()
    {
        if (IsEnded) return;
        IsEnded = true;
        if (!begun || Node.IsDestroyed) return;
        ref var place = ref Node.Position;
        ref var size = ref Node.Scale;
        if (Tracks.HasFlag(Track.X)) place.X = before.Place.X;
        if (Tracks.HasFlag(Track.Y)) place.Y = before.Place.Y;
        if (Tracks.HasFlag(Track.Width)) size.X = before.Size.X;
        if (Tracks.HasFlag(Track.Height)) size.Y = before.Size.Y;
        if (Tracks.HasFlag(Track.Turn)) Node.Turn = before.Turn;
        if (Tracks.HasFlag(Track.Alpha)) Node.Alpha = before.Alpha;
    }

    /// <summary>For <c>using (hint)</c>: undone at the end.</summary>
    public void Dispose() => Undo();

    // ---- each frame

    internal void Begin()
    {
        if (begun) return;
        begun = true;
        before = (Node.Position, Node.Scale, Node.Turn, Node.Alpha);
        if (acts.Count > 0) acts[0].Begin(Node);
    }

    /// <summary>What only passes has no business with a node that is still on its way.</summary>
    internal bool GivesWayTo(Tween other) => !other.IsEnded && IsPassing && other.Arrives && Collides(other);

    /// <summary>Over before it has begun.</summary>
    internal void Skip()
    {
        IsEnded = true;
        done?.Invoke();
    }

    internal bool Collides(Tween other) => other.Node == Node && other != this && ((Tracks & other.Tracks) != 0 || Key is not null && Key.Equals(other.Key));

    internal void Advance()
    {
        frames++;
        for (int guard = 0; !IsEnded && guard < 1000; guard++)
        {
            if (at >= acts.Count) { if (!NextRound()) return; continue; }
            var act = acts[at];
            float passed = frames / (float)Clock.Rate - startedAt;
            if (passed + 0.0001f < act.Seconds) { Apply(act, passed / act.Seconds); return; }
            Apply(act, 1);
            startedAt += act.Seconds;
            if (!IsEnded && ++at < acts.Count) acts[at].Begin(Node);
        }
    }

    void Apply(Act act, float t) => act.Apply(Node, act.Ease(back ? 1 - t : t));

    bool NextRound()
    {
        bool isEmpty = startedAt == 0;
        if (rounds != int.MaxValue) rounds--;
        if (rounds <= 0 || isEmpty)
        {
            IsEnded = true;
            done?.Invoke();
            return false;
        }
        at = 0;
        if (swings) back = !back; else acts[0].Begin(Node);
        return true;
    }
}

/// <summary>All running tweens of a game.</summary>
sealed class Tweens(Game game)
{
    readonly List<Tween> running = [];

    public void Add(Tween tween) => running.Add(tween);

    public void Advance(bool all, bool scaled)
    {
        for (int i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (tween.IsEnded || tween.Node.Game is null || !Tree.Runs(tween.Node, all, scaled)) continue;
            try
            {
                Replace(tween, i);
                tween.Begin();
                tween.Advance();
            }
            catch (Exception e)
            {
                tween.Kill();
                game.Report($"a tween of {tween.Node}", e);
            }
        }
        running.RemoveAll(Over);
    }
    static readonly Predicate<Tween> Over = t => t.IsEnded || t.Node.IsDestroyed;

    /// <summary>The first time a tween runs, it ends older ones on the same property; a squash or pulse lets them arrive.</summary>
    void Replace(Tween tween, int index)
    {
        if (tween.HasBegun) return;
        for (int i = 0; i < index; i++) if (tween.GivesWayTo(running[i])) { tween.Skip(); return; }
        for (int i = 0; i < index; i++) if (!running[i].IsEnded && tween.Collides(running[i])) running[i].Kill();
    }

    /// <summary>Takes back what only passes, so that the node stands as it belongs.</summary>
    public void Settle(Node node)
    {
        foreach (var tween in running) if (tween.LeavesNothing && tween.Node == node) tween.Undo();
    }

    /// <summary>Ends what moves this node, but not what lies below it.</summary>
    public void Stop(Node node)
    {
        foreach (var tween in running) if (tween.Node == node) tween.Kill();
    }

    public void Kill(Node node)
    {
        foreach (var tween in running) if (tween.Node.IsWithin(node)) tween.Kill();
    }
}

/// <summary>Short words for a tween of one step.</summary>
public static class NodeTweens
{
    /// <summary>A tween to be told step by step.</summary>
    public static Tween Animate(this Node node) => new(node);

    /// <summary>A tween that ends as it began: cut short, it takes its changes back. The last one of the node does so now, before its place and size are read.</summary>
    public static Tween Pass(this Node node)
    {
        Game.Current.Tweens.Settle(node);
        return new(node) { LeavesNothing = true };
    }

    public static Tween MoveTo(this Node node, Vector2 place, float seconds) => new Tween(node).MoveTo(place, seconds);
    public static Tween MoveTo(this Node node, float x, float y, float seconds) => new Tween(node).MoveTo(x, y, seconds);
    public static Tween MoveX(this Node node, float x, float seconds) => new Tween(node).MoveX(x, seconds);
    public static Tween MoveY(this Node node, float y, float seconds) => new Tween(node).MoveY(y, seconds);
    public static Tween MoveBy(this Node node, Vector2 way, float seconds) => new Tween(node).MoveBy(way, seconds);
    public static Tween MoveBy(this Node node, float x, float y, float seconds) => new Tween(node).MoveBy(x, y, seconds);
    public static Tween MoveToWorld(this Node node, Vector2 place, float seconds) => new Tween(node).MoveToWorld(place, seconds);
    /// <summary>To a place at so many units a second.</summary>
    public static Tween MoveAtSpeed(this Node node, Vector2 place, float speed) => node.MoveTo(place, Vector2.Distance(node.Position, place) / speed).Ease(Eases.Linear);
    public static Tween JumpTo(this Node node, Vector2 place, float height, float seconds, int times = 1) => new Tween(node).JumpTo(place, height, seconds, times);
    public static Tween JumpToWorld(this Node node, Vector2 place, float height, float seconds, int times = 1) => new Tween(node).JumpToWorld(place, height, seconds, times);
    public static Tween Along(this Node node, Curve way, float seconds, bool inWorld = false, bool turns = false) => new Tween(node).Along(way, seconds, inWorld, turns);
    public static Tween ScaleTo(this Node node, float size, float seconds) => new Tween(node).ScaleTo(size, seconds);
    public static Tween ScaleTo(this Node node, Vector2 size, float seconds) => new Tween(node).ScaleTo(size, seconds);
    public static Tween TurnTo(this Node node, float degrees, float seconds) => new Tween(node).TurnTo(degrees, seconds);
    public static Tween TurnBy(this Node node, float degrees, float seconds) => new Tween(node).TurnBy(degrees, seconds);
    public static Tween FadeTo(this Node node, float alpha, float seconds) => new Tween(node).FadeTo(alpha, seconds);
    public static Tween PunchScale(this Node node, float by, float seconds, int swings = 4) => new Tween(node).PunchScale(by, seconds, swings);
    public static Tween PunchPlace(this Node node, Vector2 by, float seconds, int swings = 4) => new Tween(node).PunchPlace(by, seconds, swings);
    public static Tween PunchTurn(this Node node, float degrees, float seconds, int swings = 4) => new Tween(node).PunchTurn(degrees, seconds, swings);
    public static Tween Shake(this Node node, float reach, float seconds) => new Tween(node).Shake(reach, seconds);

    /// <summary>Any value over time, set each frame; one with the same key replaces it.</summary>
    public static Tween Value(this Node node, float from, float to, float seconds, Action<float> set, object? key = null) => new Tween(node, key).Value(from, to, seconds, set);

    /// <summary>The colour of a sprite, puppet or label.</summary>
    public static Tween ColorTo(this Renderer thing, Color color, float seconds)
    {
        var from = thing.Color;
        return new Tween(thing.Node, thing).Then(new Follow(t => thing.Color = Color.Mix(from, color, t), () => from = thing.Color), seconds);
    }

    /// <summary>Stops all tweens of this node and those below it, where they are.</summary>
    public static void KillTweens(this Node node) => Game.Current.Tweens.Kill(node);
}
