namespace Lumipa.Runner;

/// <summary>Cushions, one above the other, slide in from the side and stay in their column as long as the water comes.</summary>
public sealed class CushionWall : Strike
{
    const float Peeps = 0.4f, Slides = 0.4f;
    static readonly Picture cushion = "runner/worlds/space/boss/cushion";

    /// <summary>It may go.</summary>
    public required Func<bool> Goes { get; init; }

    /// <summary>It comes from the edge that its column lies at.</summary>
    float Way => Band.Index == 0 ? 1 : -1;
    float Outside => -Way * (Camera.Area.Width + Band.Size) / 2;

    protected override Shape Reach => new Box(Band.Harm, Camera.Area.Height);

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position.X = Outside;
        int count = (int)MathF.Ceiling(Camera.Area.Height / cushion.Size.Y);
        for (int i = 0; i < count; i++) Node.Add(new Node("cushion", 0, cushion.Size.Y * (i - (count - 1) / 2f)) { new Sprite(cushion) { Order = Order } });
    }

    protected override async Flow Wait() => await Node.MoveX(Outside + Peeps * Way, Slides).Ease(OutBack);

    protected override async Flow Cross()
    {
        Sounds.Play("boss_space_attack");
        await Node.MoveX(Band.Middle, Slides).Ease(OutQuad);
        await Until(Goes);
    }

    protected override async Flow Leave() => await Node.MoveX(Outside, Slides).Ease(InQuad);
}
