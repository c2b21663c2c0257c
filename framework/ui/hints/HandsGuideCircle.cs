namespace Purlo.Module;

/// <summary>Turn this: the hand moves along a part of a circle, and back.</summary>
public class HandsGuideCircle : HandsGuide
{
    public float radius { get; set; } = 1;
    public float rotateDuration { get; init; } = 1;
    /// <summary>Where on the circle it begins, in degrees against the clock; by itself above the middle.</summary>
    public float startAngle { get; set; }
    /// <summary>How far it goes, in degrees against the clock.</summary>
    public float rotateAngle { get; init; } = 60;
    /// <summary>It does not go back: at the end of its way it lifts, and begins anew.</summary>
    public bool BeginsAnew { get; init; }

    protected override async Flow Show()
    {
        Place(0);
        await Hand.FadeTo(1, 0.3f);
        Press(leavesTrail: true);
        await Hand.Value(0, rotateAngle, rotateDuration, Place);
        if (!BeginsAnew) await Hand.Value(rotateAngle, 0, rotateDuration, Place);
        Lift();
        await Hand.FadeTo(0, 0.3f);
    }

    protected void Place(float degrees)
    {
        var (sin, cos) = MathF.SinCos((90 + startAngle + degrees) * MathF.PI / 180);
        Hand.Position = new Vector2(cos, sin) * radius;
    }
}

/// <summary>Stir: the hand goes round and round with the clock.</summary>
public sealed class HandsGuideAllSide : HandsGuideCircle
{
    public HandsGuideAllSide() => (rotateAngle, loopInterval, startDelay) = (360, 0, 0);

    protected override async Flow Show()
    {
        Place(0);
        Hand.Alpha = 1;
        Press();
        await Hand.Value(0, -rotateAngle, rotateDuration, Place).Ease(Linear);
    }
}
