namespace Purlo.Module;

/// <summary>Take this there.</summary>
public sealed class HandsGuideDrag : HandsGuide
{
    /// <summary>It comes slowly, so that it is seen before it moves.</summary>
    const float FadeIn = 1;

    public required Node startSpot { get; set; }
    public required Node endSpot { get; set; }

    public float moveDuration { get; init; } = 1;
    public float moveStartDelay { get; init; } = 0.3f;
    public float spriteChangeDelay { get; init; } = 0.3f;
    public float fadeOutDuration { get; init; } = 0.3f;

    protected override async Flow Show()
    {
        Hand.WorldPosition = startSpot.WorldPosition;
        await Hand.FadeTo(1, FadeIn);
        await Seconds(spriteChangeDelay);
        Press(leavesTrail: true);
        await Seconds(moveStartDelay);
        await Hand.MoveToWorld(endSpot.WorldPosition, moveDuration).Ease(InOutQuad);
        Lift();
        await Hand.FadeTo(0, fadeOutDuration);
    }
}

/// <summary>Rub to and fro.</summary>
public sealed class HandsGuideDragTwoSide : HandsGuide
{
    public required Node startSpot { get; set; }
    public required Node endSpot { get; set; }

    public float moveDuration { get; init; } = 1;
    public float moveStartDelay { get; init; } = 0.3f;

    protected override async Flow Show()
    {
        if (Hand.Alpha == 0) Hand.WorldPosition = startSpot.WorldPosition;
        await Hand.FadeTo(1, 0.3f);
        bool isBack = Vector2.Distance(Hand.WorldPosition, endSpot.WorldPosition) < Vector2.Distance(Hand.WorldPosition, startSpot.WorldPosition);
        Press(leavesTrail: true);
        await Seconds(moveStartDelay);
        await Hand.MoveToWorld((isBack ? startSpot : endSpot).WorldPosition, moveDuration).Ease(InOutQuad);
        Lift();
    }
}
