namespace Lumipa.Farm;

/// <summary>A duck leads her ducklings to and fro. Where a float lies in the water or a catch is shown they make room.</summary>
public sealed class DuckFamily : Component
{
    const float Aside = 2.9f, Pace = 1.5f, Turning = 0.05f;
    /// <summary>How large each is, and how far behind the one before it.</summary>
    static readonly (float Size, float Behind)[] sizes = [(0.8f, 0), (0.46f, 0.75f), (0.46f, 0.48f)];
    readonly Node[] ducks = [.. sizes.Select((one, i) => new Node("duck", -Aside - 0.6f * i)
    {
        new Sprite(FishingScene.Art + (i == 0 ? "duck" : "duck:duckling")) { Order = Shelf.Scene + 10 },
    }.Sized(one.Size))];
    int side = -1;

    public required FishingFloat Float { get; init; }
    public required FishingBrunk Brunk { get; init; }

    protected override void OnCreate() => Node.Add(ducks);
    protected override void OnStart() => Run(Travel());

    async Flow Travel()
    {
        while (true)
        {
            await Any(Seconds(Dice.Between(10f, 25f)), Until(() => Float.IsInWater));
            if (!Float.IsInWater) { side = -side; continue; }
            side = Float.Position.X < Brunk.Tip.X ? 1 : -1;
            await Until(() => !Float.IsInWater);
            side = 1;       // what was caught is shown on the left
        }
    }

    protected override void OnUpdate()
    {
        Swim(0, Math.Clamp(side * Aside - ducks[0].Position.X, -1, 1) * Pace * Clock.Step);
        for (int i = 1; i < ducks.Length; i++)
        {
            float way = ducks[i - 1].Position.X - ducks[i].Position.X;
            Swim(i, MathF.CopySign(Math.Max(0, MathF.Abs(way) - sizes[i].Behind), way));
        }
    }

    void Swim(int duck, float way)
    {
        ducks[duck].Position = new(ducks[duck].Position.X + way, 0.03f * MathF.Sin(2.4f * Clock.Time + duck) - 0.04f * duck);
        if (MathF.Abs(way) > Turning * Clock.Step) ducks[duck].Scale.X = MathF.CopySign(sizes[duck].Size, way);
    }
}
