namespace Purlo.Module;

/// <summary>Take this there. Both may move meanwhile.</summary>
public sealed class HandsGuideDrag : HandsGuide
{
    /// <summary>It comes slowly, so that it is seen before it moves; who follows it looks out for it already.</summary>
    const float FadeIn = 1, Quick = 0.4f, Brisk = 0.7f;
    /// <summary>How much of the way from start to goal lies behind it; none while it goes elsewhere.</summary>
    float? share;

    public required Node startSpot { get; set; }
    public required Node endSpot { get; set; }

    public float moveDuration { get; init; } = 1;
    public float moveStartDelay { get; init; } = 0.3f;
    public float spriteChangeDelay { get; init; } = 0.3f;
    public float fadeOutDuration { get; init; } = 0.3f;

    /// <summary>Places it goes on to before it lets go, and how long it stays at each.</summary>
    public IReadOnlyList<Vector2> Further { get; set; } = [];
    public float Stay { get; set; }

    /// <summary>So much longer than a plain drag it takes with them.</summary>
    public float Longer => Further.Count * moveDuration / 4 + (Further.Count + 1) * Stay;

    protected override async Flow Show()
    {
        bool isKnown = Attention.Instance.IsFollowing;
        float pace = isKnown ? Brisk : 1;
        Follow(0);
        await Hand.FadeTo(1, isKnown ? Quick : FadeIn);
        await Seconds(spriteChangeDelay * pace);
        Press(leavesTrail: true);
        await Seconds(moveStartDelay * pace);
        await Hand.Value(0, 1, moveDuration * pace, Follow).Ease(InOutQuad);
        await Seconds(Stay);
        if (Further.Count > 0) share = null;
        foreach (var place in Further)
        {
            await Hand.MoveToWorld(place, moveDuration / 4).Ease(InOutQuad);
            await Seconds(Stay);
        }
        Lift();
        await Hand.FadeTo(0, fadeOutDuration);
    }

    void Follow(float way)
    {
        share = way;
        Hand.WorldPosition = Vector2.Lerp(startSpot.WorldPosition, endSpot.WorldPosition, way);
    }

    protected override void OnLateUpdate() { if (share is { } way && Hand.Alpha > 0) Follow(way); }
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
