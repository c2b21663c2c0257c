namespace Lumipa.Dinosaur;

/// <summary>The earth with all that rests in it, the meadow above, and the ways that are dug.</summary>
public sealed class Ground : Component
{
    const int Land = -20, Small = -19, Dug = -18, Above = -17;
    /// <summary>How far its picture is out of focus: nothing in it has an edge, and so it needs few pixels.</summary>
    const float Soft = 0.4f;
    const float Apart = 2.3f, Strip = 12.5f;

    /// <summary>Now and then somebody lives in the earth, or has lost something there.</summary>
    const int Rare = 17;
    static readonly string[] homes = ["home_mole", "home_worm", "toy"];

    public required Site Site { get; init; }
    public Soil Soil { get; private set; } = null!;

    protected override void OnCreate()
    {
        Soil = new(new(Field.Whole.X, Field.Whole.Y, Field.Whole.Width, Field.Surface - 0.2f - Field.Whole.Y), Site.Ground) { Order = Dug };
        var small = new Scatter { Order = Small };
        var above = new Scatter { Order = Above };
        int spot = Dice.Roll(Rare);
        for (float y = Field.Surface - 1.6f; y > Field.Whole.Y; y -= Apart)
            for (float x = Field.Whole.X - 5; x < Field.Whole.Right + 5; x += Apart)
                if (++spot % Rare == 0 && y < 5) small.Put(Site.Thing("deco#" + homes[spot / Rare % homes.Length]), new(x, y));
                else if (Dice.Chance(0.62f)) small.Put(Site.Thing("deco#" + Dice.Pick(y > 5.5f ? Site.Buried.High : y < -7 && Dice.Chance(0.5f) ? Site.Buried.Deep : Site.Buried.Everywhere)),
                    new Vector2(x, y) + Dice.Inside(0.8f), Dice.Between(0.55f, 1), y > 5.5f ? 0 : Dice.Between(-25f, 25f));
        foreach (var (what, x, size) in Site.Above) above.Put(Site.Thing("top#" + what), new(x, Field.Surface), size);
        for (int i = -3; i < 3; i++) above.Put(Site.Art("top#edge"), new(i * Strip, Field.Surface));
        Node.Add(new Node("land") { new Sprite(Site.Art("land").Soft(Soft)) { Order = Land } });
        Node.Add(new Node("ways") { Soil });
        if (Site.Smoke is { } chimney) Node.Add(new Node("smoke", chimney.X, Field.Surface + chimney.Y) { new Particles(Effects.Steam(size: 2.4f) with { Rate = 2 }) { Order = Above } });
        Node.Add(new Node("small things") { small });
        Node.Add(new Node("above") { above });
    }
}
