namespace PlayKit;

/// <summary>A part of a room that can look differently: a wall, a garland, what somebody wears.</summary>
public sealed record RoomPart
{
    public required string Name { get; init; }

    /// <summary>The sign that hovers beside it, and where, seen from the room.</summary>
    public required Picture Sign { get; init; }
    public required Vector2 SignPlace { get; init; }

    /// <summary>Where it is touched itself, seen from the room. Smaller parts lie in front of larger ones.</summary>
    public required Rect Area { get; init; }

    /// <summary>What it can look like, as the bar offers it, and what that costs.</summary>
    public required BarGoods Looks { get; init; }

    /// <summary>How many new looks the child could pay now.</summary>
    public int News => Enumerable.Range(0, Looks.Count).Select(Looks.Price).Count(price => price > 0 && Looks.CanPay(price));

    /// <summary>How it looks now.</summary>
    public required Func<int> Chosen { get; init; }

    /// <summary>Puts on another look before the child's eyes, and keeps it.</summary>
    public required Action<int> Change { get; init; }

    /// <summary>How it is lit while it is being changed.</summary>
    public required Func<Light> Light { get; init; }
}
