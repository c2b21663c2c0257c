namespace Lumipa.Birthday;

/// <summary>One thing of many kinds is chosen for a present: its plate, its ribbon. What is tried on is shown at once, and kept when the child says yes.</summary>
public sealed record Choice
{
    public required int Count { get; init; }

    /// <summary>What a kind looks like in the hand, as large as on the present.</summary>
    public required Func<int, Node> Look { get; init; }

    /// <summary>What it looks like in the bar, if not the same.</summary>
    public Func<int, Node>? OnCard { get; init; }

    public required Node Present { get; init; }

    /// <summary>Where it belongs there, and where it may be let go.</summary>
    public Vector2 Place { get; init; }
    public required Shape Area { get; init; }

    /// <summary>It hops from the hand to its place.</summary>
    public bool Hops { get; init; }

    /// <summary>Puts one of a kind on the present.</summary>
    public required Func<int, Node> Show { get; init; }

    /// <summary>Writes it into the record.</summary>
    public required Action<int> Keep { get; init; }

    public required ToolSounds Sound { get; init; }

    /// <summary>Heard when it is in its place.</summary>
    public required string StickSound { get; init; }
}
