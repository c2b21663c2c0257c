namespace Lumipa.Hospital;

/// <summary>Water from the bottle fills the bowl, and the lizard drinks it up.</summary>
public sealed class WaterCare : HotStep
{
    const float Pours = -115;
    static readonly Vector2 over = new(-1.3f, 1.5f);
    readonly ThermoGauge thermoGauge;
    readonly WaterBottle bottle = new();
    readonly GuideLine guideLine;
    readonly FeedingBowl bowl = new(meal: "hospital/common/tools/feeding_bowl#water");
    readonly Node stream = new Node("stream", 0, 1.3f) { new Particles(Effects.Drops(Paint.Sky) with { Rate = 60, Spread = new(0.1f, 0), Life = (0.35f, 0.45f) }) }.Hidden();

    public WaterCare(ThermoGauge thermoGauge)
    {
        this.thermoGauge = thermoGauge;
        guideLine = new(bottle, FeedingBowl.Empty) { Snaps = false };
    }

    protected override void OnCreate()
    {
        Node.Add(new Node("bowl", 0, -2.15f) { bowl, guideLine }.Hidden());
        Node.Add(new Node("bottle") { bottle, new Box(1.5f, 2.6f), new Sprite(Art + "water_bottle"), stream }.Hidden());
    }

    public override async Flow Play()
    {
        thermoGauge.Node.Active = false;
        Patient.Play("breathe", loop: true);
        await bowl.Node.PopIn(1, 0.5f);
        await guideLine.Fill(supportHand);
        await Pour();
        await Drink();
    }

    async Flow Pour()
    {
        var jug = bottle.Node;
        Patient.Play("curious", loop: true);
        await jug.MoveToWorld(bowl.Node.WorldPosition + over, 0.3f);
        await jug.TurnTo(Pours, 0.4f);
        Sounds.Play("hot_6_bottle");
        stream.Active = true;
        await bowl.Fill(1.6f);
        stream.Active = false;
        jug.TurnTo(0, 0.3f);
        Run(bottle.Leave(Away));
        await bowl.Node.Squash();
    }

    async Flow Drink()
    {
        await bowl.RiseTo(Patient);
        Sounds.Play("hot_6_lizard_drink");
        await bowl.BeEmptied(Patient, "drink");
        Sounds.Play("hot_6_bottle_disappear");
        Run(bowl.Leave());
        Sounds.Play("hot_6_lizard_joy");
        await Patient.Play("yum");
    }
}

public sealed class WaterBottle : HospitalTool;
