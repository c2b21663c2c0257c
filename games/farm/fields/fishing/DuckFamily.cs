namespace Lumipa.Farm;

/// <summary>A duck leads her ducklings about the pond. Where a float lies in the water they cross over to the other side, so that a fish on the line has room.</summary>
public sealed class DuckFamily : Component
{
    const float Aside = 2.9f, Stroll = 0.6f, Round = 14, Pace = 1.5f, Still = 0.05f;
    /// <summary>How large each is, and how far behind the one before it.</summary>
    static readonly (float Size, float Behind)[] sizes = [(0.8f, 0), (0.46f, 0.75f), (0.46f, 0.48f)];
    readonly Node[] ducks = [.. sizes.Select((one, i) => new Node("duck", -Aside - 0.6f * i, -0.04f * i)
    {
        new Sprite(FishingScene.Art + (i == 0 ? "duck" : "duck:duckling")) { Order = Shelf.Scene + 10 },
    }.Sized(one.Size))];
    int side = -1;
    bool isFished;

    public required FishingFloat Float { get; init; }
    public required FishingBrunk Brunk { get; init; }

    protected override void OnCreate() => Node.Add(ducks);

    protected override void OnUpdate()
    {
        if (Float.IsInWater && !isFished) side = Float.Position.X < Brunk.Tip.X ? 1 : -1;
        isFished = Float.IsInWater;
        float way = side * Aside + Stroll * MathF.Sin(Clock.Time * MathF.Tau / Round) - ducks[0].Position.X;
        Swim(0, Math.Clamp(way, -1, 1) * Pace * Clock.Step);
        for (int i = 1; i < ducks.Length; i++)
        {
            way = ducks[i - 1].Position.X - ducks[i].Position.X;
            Swim(i, MathF.CopySign(Math.Max(0, MathF.Abs(way) - sizes[i].Behind), way));
        }
    }

    void Swim(int duck, float way)
    {
        ducks[duck].Position.X += way;
        if (MathF.Abs(way) > Still * Clock.Step) ducks[duck].Scale.X = MathF.CopySign(sizes[duck].Size, way);
    }
}
