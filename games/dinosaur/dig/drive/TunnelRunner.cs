/*
 * Moves an animal to and fro in a tunnel that it digs along its own curve, and throws the car back
 * when the two meet. OnUpdate places the node from at, the share of the way from 0 to 1, and
 * starts Scold when the car comes near. While Scold holds isAngry, OnUpdate leaves at, direction
 * and waits alone, so the run goes on afterwards from where it stopped.
 */
namespace Lumipa.Dinosaur;

/// <summary>A small animal that hurries along its own way and back again. Who gets in its way is told so.</summary>
public sealed class TunnelRunner(Curve way) : Buried
{
    const float Narrow = 0.72f, Meets = 1.75f, Hears = 5, Forgives = 3;
    readonly Node animal = new("animal", 0, -0.5f);
    Puppet puppet = null!;
    float at, direction = 1, waits = 1, forgivesUntil;
    bool isAngry;

    /// <summary>Seconds from one end to the other, and at each end.</summary>
    public float RunsFor { get; init; } = 4;
    public float Rests { get; init; } = 1;

    public override float Interest => 0.8f;
    public override Vector2 Face => animal.WorldPosition + new Vector2(0, 0.4f);

    protected override void OnCreate()
    {
        puppet = new("dinosaur/dig/drive/" + Site.Runner) { Height = 1.05f, Rest = null };
        animal.Add(puppet);
        Node.Add(animal);
        at = Dice.Chance(1 / 3f) ? 1 : 0;
        direction = at == 0 ? 1 : -1;
    }

    protected override void OnStart()
    {
        // Holes are 0.3 apart, so a way of length 6 is dug at every 0.05 of its share.
        for (float share = 0; share <= 1; share += 0.3f / way.Length) Car.Soil.Dig(way.At(share), Narrow);
    }

    protected override void OnUpdate()
    {
        Node.Position = way.At(at);
        Murmur(Site.Runs.Near, isAngry ? 0 : Hears);
        if (isAngry) return;
        // For Forgives seconds after a scolding the car is ignored and the animal runs on, so one
        // meeting doesn't set off the next at once.
        if (Away < Meets && Car.IsFree && Clock.Time > forgivesUntil) { Run(Scold()); return; }
        if ((waits -= Clock.Step) > 0) return;
        // The clamp lands exactly on 0 or 1, which the test for an end below needs.
        at = Math.Clamp(at + direction * Clock.Step / RunsFor, 0, 1);
        if (puppet.Clip != "move") puppet.Play("move", loop: true);
        if (at is > 0 and < 1) return;
        (direction, waits) = (-direction, Rests);
        puppet.Play("idle", loop: true);
    }

    async Flow Scold()
    {
        isAngry = true;
        Sounds.Play(Site.Runs.Awake);
        Effects.Play(Effects.Burst(Paint.Yellow, 0.7f), (Node.Position + Car.Node.Position) / 2, order: 7);
        Car.BeThrownBack(Node.Position, fromStone: false);
        puppet.Play("angry", loop: true);
        await Seconds(1.2f);
        puppet.Play("idle", loop: true);
        await Seconds(1);
        (isAngry, forgivesUntil) = (false, Clock.Time + Forgives);
    }
}
