namespace Purlo.Module;

/// <summary>Tap here.</summary>
public sealed class HandsGuideTouch : HandsGuide
{
    readonly Node ring = Ring();

    public float spriteChangeDelay { get; init; } = 0.3f;
    public float afterDelay { get; init; } = 0.3f;
    public float fadeInDuration { get; init; } = 0.3f;

    protected override void OnCreate()
    {
        base.OnCreate();
        Hand.Add(ring);
    }

    protected override async Flow Show()
    {
        ring.Alpha = 0;
        Come();
        await Seconds(spriteChangeDelay);
        Press();
        ring.Alpha = 1;
        ring.PunchScale(0.3f, 0.3f, 1);
        await Seconds(spriteChangeDelay / 2);
        Lift();
        await Seconds(afterDelay);
        await Hand.FadeTo(0, fadeInDuration);
    }
}

/// <summary>Press here and stay.</summary>
public sealed class HandsGuideHold : HandsGuide
{
    readonly Node[] rings = [Ring(0.8f), Ring(1.3f), Ring(1.8f)];

    public HandsGuideHold() => startDelay = 0;

    /// <summary>How long the open hand is seen before it presses.</summary>
    public float pressDelay { get; init; } = 1;
    public float pointSpriteChangeInterval { get; init; } = 0.1f;
    public float afterDelay { get; init; } = 0.3f;
    public float fadeInDuration { get; init; } = 0.3f;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var ring in rings) Hand.Add(ring);
    }

    protected override async Flow Show()
    {
        Come();
        foreach (var ring in rings) ring.Alpha = 0;
        await Seconds(pressDelay);
        Press();
        foreach (var ring in rings)
        {
            await Seconds(pointSpriteChangeInterval);
            ring.Alpha = 0.7f;
        }
        await Seconds(afterDelay);
        await Hand.FadeTo(0, fadeInDuration);
        Lift();
    }
}
