namespace Lumipa.Bakery;

/// <summary>Light that turns behind something worth looking at.</summary>
public sealed class Halo : Piece
{
    const float Coming = 0.6f, Going = 0.4f, DegreesASecond = 25;

    public Halo(int order, int group = Layers.World)
    {
        Node.Add(new Sprite("bakery/common/halo") { Order = order, Group = group });
        Node.Active = false;
    }

    /// <summary>Appears around a point of the scene; over when it is there.</summary>
    public Tween Shine(Vector2 place, float size)
    {
        Node.Active = true;
        Node.WorldPosition = place;
        return Node.PopIn(size, Coming);
    }

    public async Flow Fade()
    {
        await Node.PopOut(Going);
        Node.Active = false;
    }

    protected override void OnUpdate() => Node.Turn -= DegreesASecond * Clock.Step;
}
