/*
 * Runs an endless round: the animal sleeps, wakes when the car is near, digs after it, bites or
 * gives up, goes home and rests. Node stays at the den and the child node animal moves, so Away
 * still measures from the den during a chase. Live awaits Chase and then GoHome, and both move by
 * Step, which digs the tunnel too.
 */
namespace Lumipa.Dinosaur;

/// <summary>Sleeps in its den. The drill wakes it, it runs after the car, bites the pane and trots home: all of it is play. Whoever drives on gets away.</summary>
public sealed class Burrower : Buried
{
    /// <summary>
    /// GivesUp lies well above Wakes, so a car near one limit does not start and end chases by
    /// turns.
    /// </summary>
    const float Wakes = 4, GivesUp = 7, Pace = 2.5f, Bites = 1.9f, Rest = 1, Sated = 5, Hears = 6.5f, Burrow = 0.95f;
    readonly Node animal = new("animal");
    Puppet puppet = null!;
    bool isAwake;

    /// <summary>The mouth that bites the screen.</summary>
    public required CarWindow Window { get; init; }

    public override float Interest => isAwake ? 2 : 0.5f;
    public override Vector2 Face => animal.WorldPosition + new Vector2(0, 0.7f);

    protected override void OnCreate()
    {
        puppet = new("dinosaur/dig/drive/" + Site.Chaser) { Height = 1.7f, Rest = null };
        puppet.Play("sleep", loop: true);
        animal.Add(puppet);
        Node.Add(animal);
        // Sets off the 0.85 in Middle, which thus begins on the den, where GoHome leads it back.
        animal.Position.Y = -0.85f;
    }

    protected override void OnStart()
    {
        Car.Soil.Dig(Node.Position, 1.25f);
        Car.Soil.Dig(Node.Position + new Vector2(0.7f, -0.2f), 1);
        Run(Live());
    }

    /// <summary>
    /// No distance is below 0, so this reach ends the sound while it is awake.
    /// </summary>
    protected override void OnUpdate() => Murmur(Site.Chases.Near, isAwake ? 0 : Hears);

    Vector2 Way => Car.Node.Position - Middle;
    Vector2 Middle => animal.WorldPosition + new Vector2(0, 0.85f);

    async Flow Live()
    {
        while (true)
        {
            puppet.Play("sleep", loop: true);
            await Until(() => Away < Wakes && Car.IsFree);
            isAwake = true;
            Sounds.Play(Site.Chases.Awake);
            Car.Notice();
            Effects.Play(Effects.Puff(Site.Earth[0], 0.6f), Node.Position, order: 3);
            await puppet.Play("awake");
            puppet.Play("move", loop: true);
            bool hasBitten = false;
            await Run(Chase(() => hasBitten = true));
            puppet.Play("move", loop: true);
            await Run(GoHome());
            isAwake = false;
            puppet.Play("idle", loop: true);
            await Seconds(hasBitten ? Sated : Rest);
        }
    }

    async Flow Chase(Action bitten)
    {
        while (Away < GivesUp)
        {
            if (Way.Length() < Bites && Car.IsFree) { bitten(); await Bite(); return; }
            Step(Way);
            await NextFrame;
        }
    }

    async Flow GoHome()
    {
        while ((Node.Position - Middle) is var way && way.Length() > 0.1f)
        {
            Step(way);
            await NextFrame;
        }
    }

    void Step(Vector2 way)
    {
        // The step is never longer than the way left, so it cannot shoot past the den and swing
        // about it.
        animal.Position += Vector2.Normalize(way) * MathF.Min(way.Length(), Pace * Clock.Step);
        animal.Turn = Math.Clamp(-way.X * 4, -12, 12);
        Car.Soil.Dig(Middle, Burrow);
    }

    async Flow Bite()
    {
        bool isDone = false;
        Car.BeBitten(Car.Node.Position - Middle, async () =>
        {
            await Window.Bite();
            isDone = true;
        });
        puppet.Play("attack");
        // Either ends the wait: the pane's bite is over, or the car is free sooner.
        await Until(() => isDone || Car.IsFree);
    }
}
