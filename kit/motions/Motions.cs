namespace PlayKit;

/// <summary>The small movements that all games share, with their exact times. Hints among them are taken back with <c>Undo</c>.</summary>
public static class Motions
{
    // ---- coming and going

    /// <summary>Slides in from beside its place, with a little overshoot.</summary>
    public static Tween SlideIn(this Node node, Vector2 from, float seconds = 1)
    {
        var place = node.Position;
        node.Position = place + from;
        return node.MoveTo(place, seconds).Ease(OutBack);
    }

    public static Tween SlideOut(this Node node, Vector2 to, float seconds = 1) => node.MoveBy(to, seconds).Ease(InBack);

    /// <summary>Pops up from nothing.</summary>
    public static Tween PopIn(this Node node, float size = 1, float seconds = 1)
    {
        (node.Active, node.Scale) = (true, Vector2.Zero);
        node.Get<CustomUIButton>()?.IsLeaving = false;
        return node.ScaleTo(size, seconds).Ease(OutBack);
    }

    public static Tween PopOut(this Node node, float seconds = 1) => node.ScaleTo(0, seconds).Ease(InBack);

    /// <summary>The same, and is hidden until it pops up again.</summary>
    public static Tween PopAway(this Node node, float seconds = 1)
    {
        node.Get<CustomUIButton>()?.IsLeaving = true;
        return node.PopOut(seconds).OnDone(() => node.Active = false);
    }

    /// <summary>The small hop of something that was let go beside its goal.</summary>
    public static Tween HopBack(this Node node, Vector2 home, float seconds = 0.3f) => node.JumpTo(home, 0.35f, seconds).Ease(OutQuad);

    /// <summary>An arc with two eases: slow at the top, quick below.</summary>
    public static Tween ArcTo(this Node node, Vector2 goal, float height, float seconds, Action? atTop = null)
    {
        var from = node.Position;
        var top = (from + goal) / 2 + new Vector2(0, height);
        return node.Animate()
            .Value(0, 1, seconds / 2, t => node.Position = new(from.X + (top.X - from.X) * t * t, from.Y + (top.Y - from.Y) * OutQuad(t))).Ease(Linear)
            .Then(() => atTop?.Invoke())
            .Value(0, 1, seconds / 2, t => node.Position = new(top.X + (goal.X - top.X) * OutQuad(t), top.Y + (goal.Y - top.Y) * t * t)).Ease(Linear);
    }

    // ---- answers to a touch

    /// <summary>Grows or shrinks in the hand.</summary>
    public static Tween Grow(this Node node, float size, float seconds = 0.3f) => node.Grow(new Vector2(size), seconds);
    public static Tween Grow(this Node node, Vector2 size, float seconds = 0.3f) => node.ScaleTo(size, seconds).Ease(InOutQuad);

    /// <summary>Wide and low, then back.</summary>
    public static Tween Squash(this Node node, float by = 0.1f)
    {
        var tween = node.Pass();
        var size = node.Scale;
        return tween.ScaleTo(size * new Vector2(1 + by, 1 - by), 0.3f).ScaleTo(size, 0.2f);
    }

    /// <summary>A quick jelly wobble.</summary>
    public static Tween Wobble(this Node node, float x = 0.05f, float y = 0.1f, float seconds = 0.3f)
    {
        var tween = node.Pass();
        var size = node.Scale;
        var by = new Vector2(x, -y);
        return tween.ScaleTo(size + by, seconds / 3).ScaleTo(size - by, seconds / 3).ScaleTo(size, seconds / 3);
    }

    /// <summary>Swells, sinks and settles at a size.</summary>
    public static Tween Swell(this Node node, float size = 1, float by = 0.1f, float seconds = 0.5f) => node.Animate()
        .ScaleTo(size + by, seconds * 0.4f).Ease(Linear).ScaleTo(size - 2 * by, seconds * 0.4f).Ease(Linear).ScaleTo(size, seconds * 0.2f).Ease(Linear);

    /// <summary>Shakes its head: not this one.</summary>
    public static Tween Refuse(this Node node, float degrees = 10)
    {
        var tween = node.Pass();
        float turn = node.Turn;
        return tween.TurnTo(turn + degrees, 0.1f).TurnTo(turn, 0.1f).TurnTo(turn - degrees, 0.1f).TurnTo(turn, 0.1f);
    }

    /// <summary>Swings wildly to and fro: no, no, no!</summary>
    public static Tween Protest(this Node node, int times = 3, float degrees = 30)
    {
        var tween = node.Pass();
        float turn = node.Turn;
        for (int i = 0; i < times; i++) tween.TurnTo(turn + (i % 2 == 0 ? degrees : -degrees), i == 0 ? 0.08f : 0.16f);
        return tween.TurnTo(turn, 0.08f);
    }

    /// <summary>Two heartbeats.</summary>
    public static Tween Beat(this Node node, float by = 1.1f)
    {
        var tween = node.Pass();
        var size = node.Scale;
        return tween.ScaleTo(size * by, 0.15f).ScaleTo(size, 0.15f).ScaleTo(size * by, 0.15f).ScaleTo(size, 0.15f);
    }

    // ---- hints: one round each

    /// <summary>A small and a larger pulse.</summary>
    public static Tween Pulse(this Node node)
    {
        var tween = node.Pass();
        var size = node.Scale;
        return tween.ScaleTo(size * 1.1f, 0.2f).ScaleTo(size, 0.2f).ScaleTo(size * 1.2f, 0.3f).ScaleTo(size, 0.1f);
    }

    /// <summary>Two even pulses.</summary>
    public static Tween PulseTwice(this Node node, float by = 1.2f)
    {
        var tween = node.Pass();
        var size = node.Scale;
        for (int i = 0; i < 2; i++) tween.ScaleTo(size * by, 0.2f).Ease(Linear).ScaleTo(size, 0.2f).Ease(Linear);
        return tween;
    }

    /// <summary>One after the other swells: these are meant.</summary>
    public static void Ripple(this IEnumerable<Node> row, float by = 1.25f)
    {
        foreach (var (i, node) in row.Index())
        {
            var tween = node.Pass();
            var size = node.Scale;
            tween.Wait(i * 0.1f).ScaleTo(size * by, 0.2f).Ease(Linear).ScaleTo(size, 0.2f).Ease(Linear);
        }
    }

    /// <summary>Rocks to and fro and ends where it was.</summary>
    public static Tween Wiggle(this Node node, bool clockwise = true)
    {
        var tween = node.Pass();
        float turn = node.Turn, way = clockwise ? -1 : 1;
        return tween.TurnTo(turn + 15 * way, 0.2f).TurnTo(turn, 0.2f).TurnTo(turn + 7 * way, 0.2f).TurnTo(turn, 0.2f);
    }

    /// <summary>Shakes sideways.</summary>
    public static Tween Rattle(this Node node, float way = 0.3f, float seconds = 0.4f)
    {
        var tween = node.Pass();
        float x = node.Position.X;
        return tween.MoveX(x + way, seconds / 4).MoveX(x - way, seconds / 4).MoveX(x + way, seconds / 4).MoveX(x, seconds / 4);
    }

    /// <summary>Shows the way of a drag, twice.</summary>
    public static Tween Beckon(this Node node, Vector2 way, float seconds = 1)
    {
        var tween = node.Pass();
        var place = node.Position;
        for (int i = 0; i < 2; i++) tween.MoveTo(place + way, seconds / 4).Ease(Linear).MoveTo(place, seconds / 4).Ease(Linear);
        return tween;
    }

    // ---- for ever, until they are undone

    /// <summary>Bobs up and down around its place.</summary>
    public static Tween Bob(this Node node, float height = 0.15f, float seconds = 2)
    {
        float y = node.Position.Y;
        return node.Animate().MoveY(y + height / 2, seconds / 4).Ease(Linear).MoveY(y, seconds / 4).Ease(Linear)
            .MoveY(y - height / 2, seconds / 4).Ease(Linear).MoveY(y, seconds / 4).Ease(Linear).Loop();
    }

    public static Tween Breathe(this Node node, float size, float seconds) => node.ScaleTo(size, seconds).Swings();

    /// <summary>Softly appears and fades.</summary>
    public static Tween Glimmer(this Node node)
    {
        node.Alpha = 0;
        return node.Animate().Wait(0.2f).FadeTo(1, 0.3f).Ease(Linear).FadeTo(0.5f, 0.3f).Ease(Linear).FadeTo(1, 0.3f).Ease(Linear).FadeTo(0, 0.3f).Ease(Linear).Loop();
    }

    // ---- puppets

    /// <summary>What its face says, whatever its movement says; without a word that counts again.</summary>
    public static void Mood(this Puppet who, string? eyes = null, string? mouth = null) => (who.Slot("eyes").Look, who.Slot("mouth").Look) = (eyes, mouth);

    /// <summary>Says a line while its mouth moves.</summary>
    public static async Flow Say(this Puppet speaker, string key, string clip = "talk")
    {
        speaker.Play(clip, loop: true);
        await Sounds.Play(key);
        speaker.Play("idle", loop: true);
    }

    /// <summary>Only its mouth moves as long as the words last; all else of it goes on.</summary>
    public static async Flow Speak(this Puppet speaker, Wait words)
    {
        speaker.Play("speak", loop: true, layer: 1);
        try { await words; }
        finally { speaker.Stop(1); }
    }
}
