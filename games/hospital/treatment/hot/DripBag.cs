namespace Lumipa.Hospital;

/// <summary>A bag of medicine with a friendly face. What is in it can rise and sink.</summary>
public sealed class DripBag : Component
{
    readonly Filling medicine = new(new Sprite(HotStep.Art + "drip_bag#fill"), empty: -0.92f, full: 0.8f);

    /// <summary>Where the tube begins, and where a needle goes in.</summary>
    public Node Outlet { get; } = new("outlet", 0, -1.24f);
    public static Vector2 Port { get; } = new(0, 1);

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Level { get => medicine.Level; set => medicine.Level = value; }

    protected override void OnCreate()
    {
        Node.Add(new Node("bag") { new Sprite(HotStep.Art + "drip_bag#bag") });
        Node.Add(new Node("fill") { medicine });
        Node.Add(new Node("face") { new Sprite(HotStep.Art + "drip_bag#face") });
        Node.Add(Outlet);
    }
}
