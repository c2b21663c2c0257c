namespace PlayKit;

/// <summary>What all pieces forgive a small hand.</summary>
static class ForSmallHands
{
    /// <summary>Let go with so much of the work done, the rest is done by itself.</summary>
    public const float NearlyDone = 0.92f;

    /// <summary>A finger so near to a spot means it.</summary>
    public const float Beside = 0.3f;
}
