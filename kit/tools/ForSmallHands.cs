namespace PlayKit;

/// <summary>What all pieces forgive a small hand.</summary>
public static class ForSmallHands
{
    /// <summary>Let go with so much of the work done, the rest is done by itself.</summary>
    public const float NearlyDone = 0.92f;

    /// <summary>A finger so near to a spot means it.</summary>
    public const float Beside = 0.3f;

    /// <summary>Whoever only taps on a thing, so many times in a row, sees it go by itself.</summary>
    public const int TapsToGo = 3;

    /// <summary>So many taps on a thing are enough. Who has found that out needs one for the next things, until a finger carries something.</summary>
    public static bool MakeItGo(int taps, int most = TapsToGo)
    {
        if (taps < (Attention.Instance.OnlyTaps ? 1 : most)) return false;
        return Attention.Instance.OnlyTaps = true;
    }

    /// <summary>What wants to be turned or pushed goes so much of its way at a mere tap.</summary>
    public const float Push = 0.34f;

    /// <summary>So long the little hand rests at each place of a way with several.</summary>
    public const float Stop = 0.35f;
}
