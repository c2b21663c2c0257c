namespace Lumipa.Farm;

/// <summary>Parts of a sheep that are seen without the rest of it: its head in a mirror, a patch of wool that was cut off. All places are those in the drawing, seen from its feet.</summary>
static class SheepParts
{
    const string Drawing = "cast/farm/sheep";

    /// <summary>How tall an adult is drawn, in units, and how large each kind is beside it.</summary>
    public const float Tall = 5.2f;
    static readonly float[] sizes = [0.78f, 0.9f, 1];

    public static readonly Vector2 Head = new(1.95f, 3.6f);

    /// <summary>What it wears below its wool: nobody knows before it is off.</summary>
    public static readonly string[] Pants = ["hearts", "stripes", "stars", "carrots"];

    /// <summary>The middles of the patches, by kind and by slot.</summary>
    public static readonly Vector2[][] Wool =
    [
        [new(-1.34f, 2.05f), new(0.9f, 2.05f), new(-0.16f, 1.66f), new(-0.24f, 2.74f)],
        [new(-1.54f, 1.97f), new(1.1f, 1.93f), new(-0.24f, 1.56f), new(-1.08f, 2.72f), new(0.6f, 2.76f)],
        [new(-1.7f, 1.93f), new(1.26f, 1.93f), new(-0.84f, 1.44f), new(0.44f, 1.44f), new(-1.34f, 2.84f), new(0.98f, 2.84f), new(-0.2f, 2.67f)],
    ];

    /// <summary>Where such a place is on a sheep of this kind, if an adult were so tall.</summary>
    public static Vector2 At(int variant, Vector2 place, float tall) => place * sizes[variant] * tall / Tall;

    /// <summary>A part around its own middle, as large as it is drawn.</summary>
    public static Node Of(int variant, string name, Vector2 middle)
    {
        middle = At(variant, middle, Tall);
        return new Node(name) { new Node("part", -middle.X, -middle.Y) { new Sprite($"{Drawing}#{name}:{SheepScene.Skins[variant]}") } };
    }
}
