/*
 * Counts how long a free car stays within reach, and after a second lets it sink. OnUpdate calls
 * Wade when the car enters or leaves, and Catch when the time is up; Catch hands the car to Sink
 * with two callbacks, for the moment it is caught and the moment it is let go. From the catch
 * until a while after the release isFull keeps the pool from taking anybody.
 */
namespace Lumipa.Dinosaur;

/// <summary>A pool: who wades in it is slow, who stays in it sinks, and is spat out again.</summary>
public sealed class SinkingPool : Buried
{
    const float Radius = 1.5f, Catches = 1, Hears = 7;
    readonly Node pool = new("pool"), front = new("front");
    readonly Particles bubbles = new(Effects.Bubbles(Paint.Yellow, 0.9f) with { Rate = 4 }) { Order = 6 };
    float inside;
    bool isWading, isFull;
    Flow? sloshing;

    /// <summary>Whoever is in it sees it there, too.</summary>
    public required CarWindow Window { get; init; }

    public override float Interest => isWading ? 0.2f : 0.4f;

    protected override void OnCreate()
    {
        pool.Add(new Sprite(Site.Art("pool#glow")) { Order = -10 }, new Sprite(Site.Art("pool#pool")));
        front.Add(new Sprite(Site.Art("pool#front")) { Order = 6, Color = Color.White.Fade(0.9f) });
        Node.Add(pool, front, new Node("bubbles", 0, -0.2f) { bubbles });
    }

    protected override void OnUpdate()
    {
        // The place shifts the phase, so pools side by side do not sway sideways in step.
        float wave = MathF.Sin(Clock.Time * 2.2f + Node.Position.X);
        front.Position = new(0.04f * wave, 0.03f * MathF.Sin(Clock.Time * 3.1f));
        Murmur(Site.Pool, Hears);
        if (isFull) return;
        bool isIn = Away < Radius + 0.5f && Car.IsFree;
        // Only a change counts: otherwise a pool far from the car would clear the Slow that
        // another one has set, and the cries would sound in each frame.
        if (isIn != isWading) Wade(isIn);
        inside = isIn ? inside + Clock.Step : 0;
        // The count is above zero only while the car is free, and Sink needs that: a busy car
        // would ignore it, and the callback that empties the pool would not come.
        if (inside > Catches) Catch();
    }

    void Wade(bool isIn)
    {
        Car.Slow = isWading = isIn;
        sloshing?.Stop();
        if (!isIn) return;
        sloshing = Run(Window.Slosh());
        Sounds.Play("volcano_2_nuva_surprise_02");
        Sounds.Play("volcano_2_diro_surprise_02");
        Effects.Play(Effects.Splash(Site.Splash, 1.1f) with { Duration = 0.3f }, Car.Node.Position + new Vector2(0, -0.6f), order: 7);
    }

    void Catch()
    {
        (isFull, isWading, Car.Slow) = (true, false, false);
        Car.Sink(Node.Position, Radius, () =>
        {
            Sounds.Play(Site.PoolCaught);
            Effects.Play(Effects.Splash(Site.Splash, 1.6f) with { Duration = 1.4f }, Node.Position, order: 7);
        }, () =>
        {
            pool.Squash(0.15f);
            front.Squash(0.15f);
            sloshing?.Stop();
            Effects.Play(Effects.Splash(Site.Splash, 2) with { Burst = 24, Duration = 0.2f }, Node.Position, order: 7);
            // The rest gives the car time to drive off; if it is back by then, the count starts at
            // 0.
            After(2.5f, () => (isFull, inside) = (false, 0));
        });
    }
}
