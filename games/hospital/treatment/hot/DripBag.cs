namespace Lumipa.Hospital;

/// <summary>A bag of medicine with a friendly face. What is in it can rise and sink.</summary>
public sealed class DripBag : Component
{
    const float Bottom = -0.92f, Top = 0.8f, MaskHeight = 3;
    readonly Node level = new("level");
    readonly Mask mask = Mask.Box(2, MaskHeight);

    /// <summary>Where the tube begins, and where a needle goes in.</summary>
    public Node Outlet { get; } = new("outlet", 0, -1.24f);
    public static Vector2 Port { get; } = new(0, 1);

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Level { get; set => level.Position.Y = Bottom + (Top - Bottom) * (field = value) - MaskHeight / 2; }

    protected override void OnCreate()
    {
        level.Add(mask);
        Node.Add(level);
        Node.Add(new Node("bag") { new Sprite(HotStep.Art + "drip_bag#bag") });
        Node.Add(new Node("fill") { new Sprite(HotStep.Art + "drip_bag#fill").ShowIn(mask) });
        Node.Add(new Node("face") { new Sprite(HotStep.Art + "drip_bag#face") });
        Node.Add(Outlet);
    }
}
