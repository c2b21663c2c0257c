namespace Lumipa.Birthday;

/// <summary>What hot oil does while something lies in it.</summary>
static class Simmer
{
    static readonly Picture foam = Picture.Of(new(0.5f), p =>
    {
        p.Circle(Vector2.Zero, 0.22f, Color.FromHex("#FFD978").Fade(0.85f));
        p.Circle(new(-0.02f, 0.02f), 0.17f, Color.FromHex("#FFF2C4").Fade(0.9f));
        p.Circle(new(-0.07f, 0.08f), 0.05f, Color.White);
    });

    /// <summary>A sound that goes on meanwhile: <c>using (Run(Simmer.With("steak_3_oil_boil"))) await Roast();</c></summary>
    public static async Flow With(string sound)
    {
        Sounds.Loop(sound, true);
        try { await Until(() => false); }
        finally { Sounds.Loop(sound, false); }
    }

    /// <summary>Foam that seethes over this area.</summary>
    public static Particles Foam(Vector2 area) =>
        new(new() { Pictures = [foam], Rate = 12 * area.X * area.Y, Spread = area, Life = (0.25f, 0.6f), Speed = (0, 0.25f), Size = (0.35f, 0.85f), Growth = (0.3f, 1, 1.15f), FadeFrom = 0.75f }) { IsOpen = false };
}
