namespace PlayKit;

/// <summary>Wherever a finger comes down there are a few sparks.</summary>
public sealed class TouchSparks : Component
{
    bool wasDown;

    protected override void OnUpdate()
    {
        if (Pointer.IsDown && !wasDown) Effects.Play(Effects.Sparkle(size: 0.35f) with { Burst = 4 }, Pointer.Position);
        wasDown = Pointer.IsDown;
    }
}
