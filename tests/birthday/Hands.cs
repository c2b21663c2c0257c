namespace Lumipa.Birthday.Tests;

/// <summary>How children play: one copies the little hand, one is clumsy, too, and one only taps.</summary>
public sealed class Hands : TheoryData<float, bool>
{
    public Hands()
    {
        Add(0, false);
        Add(0.4f, false);
        Add(0, true);
    }
}
