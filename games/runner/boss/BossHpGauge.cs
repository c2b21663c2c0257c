/*
 * Copies the boss's share of strength into a tube at each update, and once it is angry gives the
 * tube another colour and the angry head.
 */
namespace Lumipa.Runner;

/// <summary>How much strength a boss has left.</summary>
public sealed class BossHpGauge : Component
{
    static readonly Color calm = Color.FromHex("#FF6FA0"), angry = Color.FromHex("#FF8A3D");
    TubeGauge tube = null!;

    public required BossBase Boss { get; init; }

    protected override void OnCreate() => Node.Add(tube = new(Boss.Head) { Share = 1, Color = calm });

    protected override void OnUpdate()
    {
        tube.Share = Boss.HpPer;
        if (Boss.IsAngry) (tube.Color, tube.Head) = (angry, Boss.Head.Dressed("angry"));
    }
}
