namespace Lumipa.Hospital;

/// <summary>A bag on its stand beside the bed.</summary>
public sealed class Drip : Component
{
    /// <summary>Where the bag hangs on the stand.</summary>
    public static readonly Vector2 Hook = new(-0.48f, 1.52f);

    static readonly Vector2 outlet = Hook - new Vector2(0, 1.1f);
    readonly Sprite bag = new(HospitalizeActivity.Art + "bag:empty");

    /// <summary>Where the tube begins.</summary>
    public Vector2 Outlet => Node.ToWorld(outlet);

    public bool IsFresh { set => bag.Picture = HospitalizeActivity.Art + (value ? "bag:full" : "bag:empty"); }

    protected override void OnCreate()
    {
        Node.Add(new Node("stand") { new Sprite(HospitalizeActivity.Art + "stand") });
        Node.Add(new Node("bag", Hook.X, Hook.Y) { bag });
    }
}
