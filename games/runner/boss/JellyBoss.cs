namespace Lumipa.Runner;

/// <summary>
/// How all of them are made: a figure with a belly of glass, full of the jelly of its world. It is soft: what hits it makes it swing, and its eyes
/// follow whoever flies there. At the end it has had too much.
/// </summary>
public abstract class JellyBoss : BossBase
{
    const float Raised = 132;

    readonly JellyBelly jelly = new() { Order = 1 };
    readonly Sprite glass = new("runner/boss/glass") { Order = 2 };
    readonly Node soft = new("soft");
    readonly Particles steam = new(Effects.Steam(size: 1.2f) with { Rate = 9, Spread = new(2, 0.1f), Angle = (60, 120), Speed = (1.2f, 2.2f) }) { Order = 3, IsOpen = false };
    readonly string drawing;
    Vector2 knock, swing;

    protected JellyBoss(EMapKind world, float height = 4.15f)
    {
        drawing = $"runner/worlds/{world.ToString().ToLowerInvariant()}/boss/boss";
        Figure = new(drawing) { Height = height };
        Head = new Picture(drawing + "#head").Trimmed();
        jelly.Kind = world;
        Figure.Bone("belly").Add(jelly, glass);
        soft.Add(Figure);
        Body.Add(new SortGroup { Order = Order });
        Body.Add(soft);
    }

    public override Puppet Figure { get; }
    public override Picture Head { get; }
    protected override Shape Outline => new Capsule(new(0, -0.7f), new(0, 1.5f), 1.05f);

    protected override void OnCreate()
    {
        base.OnCreate();
        // What it will look like later is made ready with the rest.
        Body.Add(new Node("later") { new Puppet(drawing) { Height = Figure.Height, Skin = "angry" }, new Sprite("runner/boss/glass:burst") }.Hidden());
        Body.Add(new Node("steam", 0, 2) { steam });
    }

    public override void Bump(Vector2 place, float force = 1)
    {
        var at = Body.ToLocal(place);
        jelly.Splash(Math.Clamp(at.X, -0.6f, 0.6f), 2.6f * force);
        swing += new Vector2(at.X < 0 ? 1 : -1, 0.25f) * (1.5f * force);
    }

    protected override void OnAnimate()
    {
        swing += (-300 * knock - 13 * swing) * Clock.Step;
        knock += swing * Clock.Step;
        soft.Position = knock;
        soft.Turn = -50 * knock.X;
        Figure.Pose("look", Math.Clamp((Watched().Y - Body.Position.Y) / 4 + 0.5f, 0, 1), layer: 2);
        jelly.Heat = IsBeaten ? 1 : 1 - HpPer;
    }

    protected override void Redden() => steam.IsOpen = true;

    /// <summary>It is too much: the belly swells, and swells.</summary>
    public override async Flow Burst(Action<Vector2> burst)
    {
        var belly = Figure.Bone("belly");
        PlaySound("scream_02");
        Figure.Play("swell");
        Body.ScaleTo(1.14f, 1.1f).Ease(InQuad);
        for (float size = 1.1f; size < 1.4f; size += 0.08f)
        {
            Sounds.Play("boss_belly_swells");
            Bump(belly.WorldPosition + new Vector2(size > 1.2f ? 0.5f : -0.5f, 0), 3);
            await belly.ScaleTo(size, 0.27f).Ease(OutBack);
        }
        Body.ScaleTo(1, 0.2f);
        steam.IsOpen = false;
        (jelly.Enabled, glass.Picture, belly.Scale) = (false, "runner/boss/glass:burst", Vector2.One);
        Figure.Skin = "plain";
        Figure.Play("hit", loop: true);
        swing += new Vector2(4, 2);
        burst(belly.WorldPosition);
        await Seconds(1.1f);
        Figure.Bone("hand_l").Add(new Node("hanky", 0, -0.32f) { new Sprite("runner/boss/hanky") { Order = 3, FlipX = true } }.Turned(Raised));
    }
}
