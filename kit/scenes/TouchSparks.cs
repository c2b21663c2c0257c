namespace PlayKit;

/// <summary>Wherever a finger comes down there are a few sparks.</summary>
public sealed class TouchSparks : Component
{
    bool wasDown;

    /// <summary>White ones are lost on something light.</summary>
    public Color? Color { get; init; }

    protected override void OnUpdate()
    {
        if (Pointer.IsDown && !wasDown) Effects.Play(Effects.Sparkle(Color, 0.35f) with { Burst = 4 }, Pointer.Position);
        wasDown = Pointer.IsDown;
    }
}
