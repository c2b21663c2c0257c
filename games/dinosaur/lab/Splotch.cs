namespace Lumipa.Dinosaur;

/// <summary>Blobs of pure colour that fly to all sides and fall: a potion that splashes, an egg that bursts.</summary>
static class Splotch
{
    static readonly Picture blob = Picture.Of(new(0.5f), p => { p.Circle(Vector2.Zero, 0.24f, Color.White); });

    public static Emitter Of(Color color, float size = 1, int count = 18) => new()
    {
        Pictures = [blob], Burst = count, Life = (0.5f, 1), Speed = (2.2f * size, 6 * size), Angle = (10, 170), Drag = 1.2f, Pull = new(0, -9), Size = (0.3f * size, 0.95f * size),
        Growth = (0.7f, 1, 0.3f), FadeFrom = 0.8f, Colors = [color, Color.Mix(color, Color.White, 0.4f), Color.Mix(color, Paint.Plum, 0.18f)],
    };
}
