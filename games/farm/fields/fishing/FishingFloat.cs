namespace Lumipa.Farm;

/// <summary>The float: it flies in an arc, bobs on the water, dips when somebody nibbles, and comes nearer with each turn of the crank.</summary>
public sealed class FishingFloat : Component
{
    const float Flight = 1, Settling = 0.667f, BeforeTip = 0.3f, LeastWay = 3.4f, Flees = 0.9f, BesideFrog = 4;
    readonly Node body = new("body");
    readonly Sprite picture = new(FishingScene.Art + "float");
    Vector2 from, to;

    /// <summary>Where the line is tied to it.</summary>
    public Node Eye { get; } = new("eye", 0, 0.8f);

    /// <summary>Away from whoever pulls.</summary>
    public Vector2 Pull => Vector2.Normalize(from - to + new Vector2(0, 0.001f));

    public bool IsInWater { get; private set; }

    string Look { set => picture.Picture = $"{FishingScene.Art}float:{value}"; }

    protected override void OnCreate()
    {
        body.Add(picture);
        body.Add(Eye);
        Node.Add(body);
    }

    protected override void OnUpdate()
    {
        body.Position.Y = IsInWater ? 0.05f * MathF.Sin(Clock.Time * 2.6f) : 0;
        if (IsInWater) body.Turn = 5 * MathF.Sin(Clock.Time * 1.9f);
    }

    public async Flow ThrowFloat(Vector2 from, Vector2 to)
    {
        (IsInWater, Node.Active, Look) = (false, true, "joy");
        Position = from;
        body.Animate().TurnTo(-360, Flight).Then(() => body.Turn = 0);
        await Node.ArcTo(to, Math.Max(0, from.Y - to.Y) / 2 + 1, Flight);
        Sounds.Play("fish_1_float");
        Splash(0.8f);
        Look = "calm";
        await Dip();
        IsInWater = true;
    }

    void Splash(float size)
    {
        Effects.Play(Effects.Splash(size: size), Position, Shelf.Scene + 30);
        Effects.Play(Effects.Ring(Paint.White, size), Position, Shelf.Scene + 1);
    }

    Tween Dip() => body.Animate().ScaleTo(new Vector2(1.1f, 0.45f), 0.12f).ScaleTo(1.1f, 0.2f).ScaleTo(1, Settling - 0.32f);

    /// <summary>Somebody nibbles.</summary>
    public void Shake()
    {
        Sounds.Play("fish_1_bite_01");
        Splash(0.45f);
        Dip();
    }

    /// <summary>The nearest fish, if it is near enough to bite.</summary>
    public FishShadow? CheckShadow(IEnumerable<FishShadow> shadows)
    {
        var nearest = shadows.MinBy(s => Vector2.Distance(s.Position, Position));
        return nearest is not null && Vector2.Distance(nearest.Position, Position) <= FishingRules.Reach ? nearest : null;
    }

    /// <summary>A fish has taken the hook and runs, so that there is a way to wind it in. From then on the crank says where the float is.</summary>
    public async Flow SetCatch(Vector2 tip)
    {
        Sounds.Play("fish_1_gulp");
        var way = Position - tip;
        from = tip + Vector2.Normalize(way.Length() > 0.1f ? way : Vector2.UnitY) * Math.Max(LeastWay, way.Length());
        var edge = ResolutionManager.GameRealSize;
        from = Vector2.Clamp(from, new(1 - edge.X, -0.6f), new(Math.Min(edge.X - 1, BesideFrog), edge.Y - 1.2f));
        to = tip - BeforeTip * Vector2.Normalize(tip - from);
        Splash(1);
        Dip();
        await Node.MoveTo(from, Flees).Ease(OutQuad);
        Splash(0.6f);
    }

    /// <param name="share">How much of the way to the rod is done.</param>
    public void SetDistance(float share) => Position = Vector2.Lerp(from, to, share);

    /// <summary>Flies out of the water, alone or with what hangs on it.</summary>
    public async Flow PullFloat(Vector2 hand, Picture? caught = null)
    {
        IsInWater = false;
        Splash(caught is null ? 0.6f : 1.4f);
        Node? prey = null;
        if (caught is not null)
        {
            body.Add(prey = new Node("catch", 0, -0.5f) { new Sprite(caught) { Order = 1 } }.Sized(0.3f));
            prey.Animate().ScaleTo(0.9f, 0.5f).ScaleTo(0.4f, 0.5f);
            prey.Wobble(0.1f, 0.1f);
        }
        await Node.ArcTo(hand, Math.Max(0, Position.Y - hand.Y) / 2 + (caught is null ? 1 : 1.8f), Flight);
        prey?.Destroy();
        Node.Active = false;
    }
}
