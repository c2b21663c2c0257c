namespace Purlo.Module;

/// <summary>Turn this round: two arrows appear at a thing, and it goes round once by itself.</summary>
public sealed class RotateGuideArrow : HandsGuide
{
    const float Size = 0.6f;
    readonly Node arrows = new("arrows");

    /// <summary>What turns.</summary>
    public required Node handle { get; init; }
    public bool isClockWise { get; init; } = true;
    public float rotateDuration { get; init; } = 1;
    /// <summary>How far the arrows lie above and below its middle.</summary>
    public float radius { get; init; } = 1;

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (int side in (int[])[1, -1])
            arrows.Add(new Node("arrow", 0, side * radius) { new Sprite("cast/things/arrow") { Pivot = new(0.5f), Group = Layers.Interface } }.Sized(Size).Turned(isClockWise == side > 0 ? 0 : 180));
        Node.Add(arrows.Hidden());
    }

    protected override async Flow Show()
    {
        Sounds.Play(tweenGuideSoundKey);
        arrows.Active = true;
        try
        {
            using var turn = handle.TurnBy(isClockWise ? -360 : 360, rotateDuration).Ease(Linear);
            await turn;
        }
        finally { arrows.Active = false; }
    }
}
