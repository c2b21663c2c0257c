namespace Lumipa.Runner;

/// <summary>
/// Beside a shape: whoever comes near is hit. It hurts as long as its node is shown, so that whatever is hidden, or gone, can hurt nobody.
/// </summary>
public sealed class Harm : Component
{
    /// <summary>It has hit somebody.</summary>
    public event Action? Met;

    internal void Meet() => Met?.Invoke();
}
