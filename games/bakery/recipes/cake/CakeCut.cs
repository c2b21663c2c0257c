namespace Lumipa.Bakery;

/// <summary>What is seen where a slice was taken out of a cake's front: all its layers from within.</summary>
public sealed class CakeCut(IReadOnlyList<int> tastes, float step) : Renderer
{
    const float Cream = 0.1f;
    static readonly Vector2 deep = new(0, -0.12f), rim = new(0.62f, -0.93f);

    public override Rect Area => new(-rim.X, rim.Y, 2 * rim.X, tastes.Count * step - rim.Y);

    protected override void Draw(Painter painter)
    {
        painter.Polygon([deep, rim, rim * new Vector2(-1, 1)], Paint.White);
        painter.Polygon([deep, rim, new(0.1f, rim.Y)], Paint.Plum.Fade(0.12f));
        for (int i = 0; i < tastes.Count; i++)
        {
            var taste = Color.FromHex(Flavours.Of(ItemTable.CAKE_SYRUP, tastes[i]));
            foreach (int side in (int[])[-1, 1])
            {
                Wall(painter, side, i * step, step, Color.Mix(taste, Paint.Brown, side < 0 ? 0.06f : 0.22f));
                Wall(painter, side, (i + 1) * step - Cream, Cream, side < 0 ? Paint.White : Paint.Cream);
            }
        }
    }

    static void Wall(Painter painter, int side, float from, float high, Color color)
    {
        Vector2 low = new(0, from), up = new(0, from + high), outside = rim * new Vector2(side, 1);
        painter.Polygon([deep + low, outside + low, outside + up, deep + up], color);
    }
}
