namespace Lumipa.Farm;

/// <summary>The keys of what is heard of one kind of animal. What the other kinds have no sound of their own for is the hens'.</summary>
public sealed record AnimalSounds
{
    /// <summary>One asks for something.</summary>
    public string Asks { get; init; } = "chicken_1_care_menu";

    /// <summary>It has got it.</summary>
    public required string Cared { get; init; }

    /// <summary>It has all it needs, and shows its heart.</summary>
    public required string Content { get; init; }

    /// <summary>All of them are content.</summary>
    public required string[] AllContent { get; init; }

    /// <summary>The coins for the next one are short.</summary>
    public string Locked { get; init; } = "chicken_1_button_unlock";

    /// <summary>The end of the key of its own voice: after it has been cared for, for the last time, and when all rejoice.</summary>
    public string? Joy { get; init; }
    public required string Happy { get; init; }
    public string? Rejoices { get; init; }
}
