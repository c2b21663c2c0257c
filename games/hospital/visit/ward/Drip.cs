namespace Lumipa.Hospital;

/// <summary>A bag on its stand beside the bed.</summary>
public sealed class Drip : Component
{
    /// <summary>Where the bag hangs on the stand.</summary>
    public static readonly Vector2 Hook = new(-0.48f, 1.52f);

    readonly Sprite bag = new(HospitalizeActivity.Art + "bag:empty");

    /// <summary>Where the tube begins.</summary>
    public Node Outlet { get; } = new("outlet", Hook.X, Hook.Y - 1.1f);

    public bool IsFresh { set => bag.Picture = HospitalizeActivity.Art + (value ? "bag:full" : "bag:empty"); }

    protected override void OnCreate()
    {
        Node.Add(new Node("stand") { new Sprite("hospital/common/tools/stand") });
        Node.Add(new Node("bag", Hook.X, Hook.Y) { bag });
        Node.Add(Outlet);
    }
}
