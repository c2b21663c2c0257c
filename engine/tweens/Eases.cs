namespace Toybox;

/// <summary>Turns the share of time that has passed into the share of way that is done.</summary>
public delegate float Ease(float t);

/// <summary>The common eases; scenes use them by their bare names.</summary>
public static class Eases
{
    const float Over = 1.70158f;

    public static float Linear(float t) => t;
    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);
    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;
    public static float InQuad(float t) => t * t;
    public static float OutQuad(float t) => 1 - InQuad(1 - t);
    public static float InOutQuad(float t) => Both(InQuad, t);
    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => 1 - InCubic(1 - t);
    public static float InOutCubic(float t) => Both(InCubic, t);
    public static float InQuart(float t) => t * t * t * t;
    public static float OutQuart(float t) => 1 - InQuart(1 - t);
    public static float InOutQuart(float t) => Both(InQuart, t);
    public static float InQuint(float t) => t * t * t * t * t;
    public static float OutQuint(float t) => 1 - InQuint(1 - t);
    public static float InOutQuint(float t) => Both(InQuint, t);
    public static float InExpo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    public static float OutExpo(float t) => 1 - InExpo(1 - t);
    public static float InOutExpo(float t) => Both(InExpo, t);
    public static float InCirc(float t) => 1 - MathF.Sqrt(Math.Max(0, 1 - t * t));
    public static float OutCirc(float t) => 1 - InCirc(1 - t);
    public static float InOutCirc(float t) => Both(InCirc, t);
    public static float InBack(float t) => t * t * ((Over + 1) * t - Over);
    public static float OutBack(float t) => 1 - InBack(1 - t);
    public static float InOutBack(float t) => Both(InBack, t);
    public static float InElastic(float t) => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f);
    public static float OutElastic(float t) => 1 - InElastic(1 - t);
    public static float InBounce(float t) => 1 - OutBounce(1 - t);
    public static float InOutBounce(float t) => Both(InBounce, t);
    public static float OutBounce(float t)
    {
        const float n = 7.5625f, d = 2.75f;
        return t < 1 / d ? n * t * t
            : t < 2 / d ? n * (t -= 1.5f / d) * t + 0.75f
            : t < 2.5f / d ? n * (t -= 2.25f / d) * t + 0.9375f
            : n * (t -= 2.625f / d) * t + 0.984375f;
    }

    static float Both(Ease start, float t) => t < 0.5f ? start(t * 2) / 2 : 1 - start((1 - t) * 2) / 2;
}
