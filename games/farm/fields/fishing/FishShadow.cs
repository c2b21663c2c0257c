namespace Lumipa.Farm;

/// <summary>A fish under the water, of which only its shadow and its eyes are seen. It swims from place to place, nibbles at the float, and pulls when it is on the hook.</summary>
public sealed class FishShadow : Renderer
{
    const int Joints = 40;
    const float Pace = 1, Deep = 0.4f, Quick = 0.3f, Giant = 3;
    static readonly (float Length, float Width)[] builds = [(1.05f, 0.25f), (1.25f, 0.2f), (0.9f, 0.3f)];
    static readonly Color dark = Color.FromHex("#1F6FA8");
    readonly (float Length, float Width) build = Dice.Pick(builds);
    readonly Vector2[] outline = new Vector2[2 * Joints + 1];
    Tween? swim;
    FishingFloat? hook;
    float stroke, splash, effort = 0.3f;

    public required IReadOnlyList<FishingWater> Waters { get; init; }

    /// <summary>So many turns of the crank bring it out.</summary>
    public int Count { get; init; } = Dice.Pick(FishingRules.Turns);

    /// <summary>It rests at one place, so that it can be aimed at.</summary>
    public bool IsResting { get; private set; }

    /// <summary>On the hook: it pulls as hard as it can.</summary>
    public bool Fights { get; set; }

    public override Rect Area => Rect.Around(Vector2.Zero, new(build.Length * 2));

    /// <summary>It does this now and nothing else.</summary>
    void Do(Flow flow)
    {
        swim?.Kill();
        DoNow(flow);
    }

    // ---- in the pond

    /// <summary>Swims in from outside and wanders about.</summary>
    public void Init()
    {
        var edge = ResolutionManager.GameRealSize;
        Position = Dice.Chance(0.5f) ? new(Dice.Between(-edge.X, edge.X), edge.Y + 2) : new(Dice.Pick(-1, 1) * (edge.X + 2), Dice.Between(0, edge.Y));
        Do(Wander());
    }

    /// <summary>The first fish of all comes to one place and waits there.</summary>
    public async Flow InitTutorial(Vector2 place)
    {
        var edge = ResolutionManager.GameRealSize;
        Position = new(1 - edge.X, edge.Y + 1);
        Do(SwimTo(place, 2.5f));
        await Until(() => IsResting);
        await Seconds(1);
    }

    /// <summary>A giant swims through and never bites.</summary>
    public async Flow PassBy()
    {
        var edge = ResolutionManager.GameRealSize + new Vector2(Giant * build.Length, 0);
        int side = Dice.Pick(-1, 1);
        Node.Scale = new(Giant);
        Position = new(side * edge.X, 1.2f);
        await SwimTo(new(-side * edge.X, 2), 2.2f);
        Node.Destroy();
    }

    async Flow Wander()
    {
        while (true)
        {
            await SwimTo(GetGoalPosition());
            await Seconds(Dice.Between(2f, 3f));
        }
    }

    Vector2 GetGoalPosition()
    {
        var water = Dice.Pick(Waters).Area;
        return new(Dice.Between(water.X, water.Right), Dice.Between(water.Y, water.Top));
    }

    /// <summary>Somebody wonders what that red thing is.</summary>
    public void Visit(Vector2 place) => Do(BeCurious(place));

    async Flow BeCurious(Vector2 place)
    {
        await SwimTo(place + Dice.Inside(0.6f), 1.5f);
        await Seconds(2);
        await Wander();
    }

    async Flow SwimTo(Vector2 place, float speed = Pace)
    {
        IsResting = false;
        effort = 1;
        Head(place - Position);
        await (swim = Node.MoveAtSpeed(place, speed));
        effort = 0.3f;
        IsResting = true;
    }

    void Head(Vector2 way)
    {
        if (way.Length() < 0.01f) return;
        float to = way.Angle() - 90;
        Node.TurnTo(to + 360 * MathF.Round((Node.Turn - to) / 360), Quick);
    }

    // ---- at the float

    /// <summary>Comes, nibbles, thinks better of it, nibbles again, and takes the hook.</summary>
    public async Flow CatchFish(FishingFloat to)
    {
        Do(Nibble(to));
        await Until(() => hook is not null);
    }

    async Flow Nibble(FishingFloat to)
    {
        var place = to.Position - new Vector2(0, Deep);
        var away = Vector2.Distance(place, Position) < 0.05f ? new(0.6f, -0.3f) : Vector2.Normalize(Position - place);
        IsResting = false;
        await Go(place, 1);
        to.Shake();
        await Go(place + 1.2f * away, 2, backwards: true);
        await Go(place, 1);
        to.Shake();
        await Go(place + away, 1, backwards: true);
        await Go(place, 0.4f);
        hook = to;
    }

    async Flow Go(Vector2 place, float seconds, bool backwards = false)
    {
        effort = backwards ? 0.4f : 1;
        if (!backwards) Head(place - Position);
        await (swim = Node.MoveTo(place, seconds).Ease(InOutQuad));
    }

    public async Flow RunAway()
    {
        hook = null;
        Fights = false;
        var up = new Vector2(Position.X, ResolutionManager.GameRealSize.Y + 2);
        effort = 1.5f;
        Head(up - Position);
        await Node.MoveAtSpeed(up, 1 / 0.35f);
        Node.Destroy();
    }

    protected override void OnUpdate()
    {
        stroke += Clock.Step * (2 + 8 * (hook is null ? effort : Fights ? 2 : 1));
        if (hook is null) return;
        // It pulls away from the rod, to the left and to the right.
        float side = MathF.Sin(Clock.Time * (Fights ? 9 : 4));
        Position = hook.Position + 0.75f * hook.Pull + new Vector2(0.16f * side, -0.1f);
        if (Fights && (splash -= Clock.Step) < 0)
        {
            splash = 0.45f;
            Effects.Play(Effects.Splash(size: 0.5f) with { Rate = 0 }, Position, Shelf.Scene + 19);
        }
        var away = hook.Pull;
        Node.Turn = away.Angle() - 90 + 24 * side;
    }

    // ---- how it looks: its head is up, and all of it is one soft shape

    protected override void Draw(Painter painter)
    {
        float bend = 0.05f + 0.07f * Math.Min(1, hook is null ? effort : 1.2f), flap = 0.03f * MathF.Sin(stroke * 0.7f);
        Vector2 Spine(float s) => new(bend * (0.25f + s) * MathF.Sin(stroke - 3.4f * s), build.Length * (0.42f - s));
        for (int i = 0; i < Joints; i++)
        {
            float s = i / (Joints - 1f);
            outline[i] = Spine(s) - new Vector2(Wide(s, flap), 0);
            outline[^(i + 1)] = Spine(s) + new Vector2(Wide(s, -flap), 0);
        }
        outline[Joints] = Spine(0.93f);             // the notch of its tail
        painter.Polygon(outline, dark.Fade(0.55f));
        foreach (int side in new[] { -1, 1 }) DrawEye(painter, Spine(0.16f) + new Vector2(side * build.Width * 0.56f, 0), side);
    }

    /// <summary>Half as wide as it is there: a round body, two fins, and a tail like a heart.</summary>
    float Wide(float s, float flap)
    {
        float body = s < 0.84f ? build.Width * MathF.Sqrt(MathF.Max(0, MathF.Sin(MathF.PI * MathF.Pow(s / 0.84f, 0.66f)))) : 0;
        float fin = (0.13f + flap) * MathF.Exp(-MathF.Pow((s - 0.46f) / 0.065f, 2)), tail = s > 0.74f ? 0.2f * MathF.Sin(MathF.PI * 0.62f * (s - 0.74f) / 0.26f) : 0;
        return MathF.Max(s is > 0.5f and < 0.9f ? 0.045f : 0, MathF.Max(body + fin, tail));
    }

    void DrawEye(Painter painter, Vector2 at, int side)
    {
        if (hook is not null && Fights)
        {
            painter.Line([at + new Vector2(side * 0.08f, 0.08f), at - new Vector2(side * 0.06f, 0), at + new Vector2(side * 0.08f, -0.08f)], 0.045f, Paint.White);
            return;
        }
        float size = hook is null ? 0.08f : 0.115f;
        painter.Circle(at, size, Paint.White.Fade(0.92f));
        painter.Circle(at + new Vector2(0, 0.02f), size * 0.58f, Paint.Navy);
        painter.Circle(at + new Vector2(-0.02f, 0.04f), size * 0.2f, Paint.White);
    }
}
