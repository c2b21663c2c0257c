namespace Lumipa.Hospital;

/// <summary>Water from the bottle fills the bowl, and the lizard drinks it up.</summary>
public sealed class WaterCare : HotStep
{
    const float Pours = -115;
    static readonly Vector2 bowlPlace = new(0, -2.15f), over = new(-1.3f, 1.5f);
    readonly ThermoGauge thermoGauge;
    readonly WaterBottle bottle = new();
    readonly GuideLine guideLine;
    readonly Node bowl = new Node("bowl", bowlPlace.X, bowlPlace.Y) { new Sprite(Art + "bowl#bowl") }, water = new Node("water") { new Sprite(Art + "bowl#water") }.Faded(0);
    readonly Node stream = new Node("stream", 0, 1.3f) { new Particles(Effects.Drops(Paint.Sky) with { Rate = 60, Spread = new(0.1f, 0), Life = (0.35f, 0.45f) }) }.Hidden();

    public WaterCare(ThermoGauge thermoGauge)
    {
        this.thermoGauge = thermoGauge;
        guideLine = new(bottle, Art + "bowl#bowl") { Snaps = false };
    }

    protected override void OnCreate()
    {
        bowl.Add(new Box(2, 1.2f));
        bowl.Add(guideLine);
        bowl.Add(water);
        Node.Add(bowl.Hidden());
        Node.Add(new Node("bottle") { bottle, new Box(1.5f, 2.6f), new Sprite(Art + "water_bottle"), stream }.Hidden());
    }

    public override async Flow Play()
    {
        thermoGauge.Node.Active = false;
        Patient.Play("breathe", loop: true);
        bowl.Active = true;
        await bowl.PopIn(1, 0.5f);
        await guideLine.Fill(supportHand);
        await Pour();
        await Drink();
    }

    async Flow Pour()
    {
        var jug = bottle.Node;
        Patient.Play("curious", loop: true);
        await jug.MoveToWorld(bowl.WorldPosition + over, 0.3f);
        await jug.TurnTo(Pours, 0.4f);
        Sounds.Play("hot_6_bottle");
        stream.Active = true;
        await water.FadeTo(1, 1.6f);
        stream.Active = false;
        await jug.TurnTo(0, 0.3f);
        Run(bottle.Leave(Away));
        await bowl.Squash();
    }

    /// <summary>It lifts the bowl with both hands, and leaves nothing.</summary>
    async Flow Drink()
    {
        await bowl.MoveToWorld(Patient.Bone("mouth").WorldPosition - new Vector2(0, 0.55f), 0.5f);
        Sounds.Play("hot_6_lizard_drink");
        Patient.Play("drink", loop: true);
        await All(water.FadeTo(0, 2), bowl.Animate().TurnTo(-6, 0.5f).TurnTo(6, 0.5f).Loop(2));
        Sounds.Play("hot_6_bottle_disappear");
        await bowl.MoveBy(0, -6, 0.5f).Ease(InBack);
        bowl.Active = false;
        Sounds.Play("hot_6_lizard_joy");
        await Patient.Play("yum");
    }
}

public sealed class WaterBottle : GrabObjectBase;
