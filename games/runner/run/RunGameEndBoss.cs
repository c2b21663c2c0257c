namespace Lumipa.Runner;

/// <summary>Who has taken the world's sweets: it runs through the picture and makes a face, or peeps up when a run was lost.</summary>
public sealed class RunGameEndBoss : Component
{
    const float Far = 0.5f, Aside = 9.5f;
    static readonly Vector2 below = new(2.4f, -8), peeps = new(2.4f, -4.9f);

    readonly Node body = new("body");

    public required HeroWorld World { get; init; }

    protected override void OnCreate()
    {
        body.Add(new Sprite($"runner/worlds/{World.Name}/boss") { Order = Shelf.Near + 1 });
        Node.Add(body);
        Node.Position = new(Aside, below.Y);
    }

    protected override void OnUpdate()
    {
        float step = MathF.Sin(Clock.Time * 16);
        (body.Turn, body.Position.Y, body.Scale) = (4 * step, 0.14f * MathF.Abs(step), new(1 + 0.03f * step, 1 - 0.03f * step));
    }

    /// <summary>Past the hero, back again farther away, and off into the sky. Over while it still flies.</summary>
    /// <param name="passes">Called as it runs past the hero.</param>
    public async Flow StartMapEndBossMoveSeq(float ground, Action passes)
    {
        Sounds.Play("run_warn_01");
        Node.Position = new(Aside, ground - 0.3f);
        await Seconds(0.5f);
        Sounds.Play($"run_{World.Name}_boss_01");
        Node.Animate().Wait(1).Then(passes);
        await Node.MoveX(-Aside, 1.5f).Ease(Linear);
        await Seconds(0.3f);
        (Node.Position, Node.Scale) = (new(-Aside, ground + 2), new(-Far, Far));
        Sounds.Play($"run_{World.Name}_boss_03");
        Node.Animate().Along(Curve.Through(Node.Position, new(-2, ground + 2.2f), new(3, ground + 3.4f), new(10, 6)), 2.2f).Ease(InQuad);
        await Seconds(1.2f);
    }

    /// <summary>It peeps over the lower edge and cannot stop laughing.</summary>
    public async Flow PlayLaughBoss()
    {
        Node.Position = below;
        Sounds.Play($"run_{World.Name}_boss_01");
        await Node.MoveTo(peeps, 0.7f).Ease(OutBack);
        await Seconds(1);
        Node.MoveTo(below, 0.6f).Ease(InBack);
    }
}
