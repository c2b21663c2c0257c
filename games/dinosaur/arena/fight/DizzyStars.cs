/*
 * Counts down the seconds given to Show and steers the opacity by them, while four evenly spaced
 * stars run along a flat ellipse.
 */
namespace Lumipa.Dinosaur;

/// <summary>Little stars that circle over a head.</summary>
public sealed class DizzyStars : Component
{
    const int Count = 4;
    const float Wide = 0.72f, Flat = 0.2f, Pace = 4.2f;
    readonly Sprite[] stars = new Sprite[Count];
    float left;

    protected override void OnCreate()
    {
        for (int i = 0; i < Count; i++) Node.Add(new Node("star") { (stars[i] = new("cast/things/fx/star")) }.Sized(0.4f));
        Node.Alpha = 0;
    }

    public void Show(float seconds) => left = seconds;

    protected override void OnUpdate()
    {
        left -= Clock.Step;
        Node.Alpha += ((left > 0 ? 1 : 0) - Node.Alpha) * 0.2f;
        if (Node.Alpha < 0.01f) return;
        for (int i = 0; i < Count; i++)
        {
            // The lower half of the ellipse is the near one: at a sine of -1 a star has order 8
            // and scale 0.52, at 1 order -1 and 0.32.
            var (sin, cos) = MathF.SinCos(Clock.Time * Pace + i * MathF.Tau / Count);
            (stars[i].Node.Position, stars[i].Order) = (new(Wide * cos, Flat * sin), sin < 0 ? 8 : -1);
            stars[i].Node.Scale = new(0.42f - 0.1f * sin);
        }
    }
}
