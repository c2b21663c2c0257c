namespace Lumipa.Farm;

/// <summary>A fly that dances between a cow's horns and now and then sweeps past her nose. It dodges the first stroke and laughs; the second one sends it tumbling away.</summary>
public sealed class CheekyFly : Component
{
    const float Round = 3, Wide = 0.45f, High = 0.12f, Sweep = 1.1f, Ground = 0.2f;
    readonly Node wings = new("wings") { new Sprite(CowScene.Art + "fly#wings") }, body = new("body") { new Sprite(CowScene.Art + "fly#body") };
    Vector2 home;

    /// <summary>Somebody raises a swatter: it hovers where it is and waits for him.</summary>
    public bool IsCurious { get; set; }

    protected override void OnCreate()
    {
        home = Position;
        Node.Add(wings);
        Node.Add(body);
    }

    protected override void OnUpdate()
    {
        wings.Scale = new(1, 0.7f + 0.3f * MathF.Sin(Clock.Time * 60));
        if (IsCurious) return;
        float way = Clock.Time * MathF.Tau / Round;
        Position = home + new Vector2(Wide * MathF.Sin(way), High * MathF.Sin(2 * way) - Sweep * MathF.Pow(MathF.Max(0, MathF.Sin(way / 2)), 16));
    }

    public async Flow Dodge()
    {
        Sounds.Play("fly_laughs");
        await Node.JumpTo(Position, 0.5f, 0.35f);
        await body.Wobble();
    }

    public async Flow Tumble()
    {
        IsCurious = true;
        Node.TurnBy(-720, 0.8f);
        await Node.JumpTo(new(Position.X + 1.1f, Ground), 0.5f, 0.7f);
        await Node.PopOut(0.3f);
        Node.Destroy();
    }
}
