using System.Diagnostics.CodeAnalysis;
namespace Lumipa.Bakery;

/// <summary>The gold, in sight on every screen of the bakery.</summary>
public sealed class GoldCounter : RewardCounter
{
    [SetsRequiredMembers]
    public GoldCounter() => Total = () => BakeryRecord.Gold;

    /// <summary>Where coins leave from and arrive at.</summary>
    public static Vector2 GoldPosition => Instance!.Place;
}
