namespace PlayKit;

/// <summary>What a bar offers. The game tells what each item looks like, what it still costs and how it is paid.</summary>
public record BarGoods
{
    public required int Count { get; init; }

    /// <summary>Makes the picture of an item, at the size it has once it is placed.</summary>
    public required Func<int, Node> Look { get; init; }

    /// <summary>What lies on its card instead, where the thing itself would hardly be known so small.</summary>
    public Func<int, Node>? OnCard { get; init; }

    /// <summary>The tint of their cards: what is pale itself lies on dark ones.</summary>
    public Color Cards { get; init; } = Color.White;

    /// <summary>What an item costs; 0 once it belongs to the child.</summary>
    public Func<int, int> Price { get; init; } = _ => 0;

    /// <summary>Whether there is enough to pay so much.</summary>
    public Func<int, bool> CanPay { get; init; } = _ => true;

    /// <summary>There is so much that the little hand shows what costs this, too, and not only what the child has.</summary>
    public Func<int, bool> CanSpare { get; init; } = _ => false;

    /// <summary>Pays for an item and keeps it; false if there is not enough.</summary>
    public Func<int, bool> Buy { get; init; } = _ => true;
}

/// <summary>An item that was taken from a bar and let go on a place that takes it. Whoever gets it decides what becomes of the thing.</summary>
public sealed record Pick(int Item, DropTarget Place, Node Thing)
{
    /// <summary>The number of the place, where a bar has several.</summary>
    public int At { get; init; }
}
