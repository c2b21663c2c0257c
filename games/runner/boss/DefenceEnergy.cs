namespace Lumipa.Runner;

/// <summary>A wave of light that sweeps the sky clean, from left to right.</summary>
public sealed class DefenceEnergy : Component
{
    const float Sweeps = 0.6f, Round = 8, Apart = 0.5f;

    protected override void OnCreate()
    {
        float high = Camera.Area.Height;
        Node.Add(new Node("light") { new Drawing(new Rect(-4, -high / 2, 5, high), Draw) { Order = Strike.Order + 1 } });
        Node.Add(new Particles(Effects.Trail(Paint.Yellow, 2) with { Rate = 110, Spread = new(0.5f, high) }) { Order = Strike.Order + 1 });
        Node.Animate().MoveX(Camera.Area.Right + 4, Sweeps).Ease(Linear).OnDone(Node.Destroy);
    }

    /// <summary>One curve after the other, each paler.</summary>
    static void Draw(Painter painter)
    {
        for (int i = 3; i >= 0; i--)
            painter.Arc(new(-Round - Apart * i, 0), Round, 0.42f - 0.08f * i, -45, 90, i == 0 ? Color.White : Paint.Yellow.Fade(0.75f - 0.2f * i));
    }
}
