namespace Lumipa.Hospital;

/// <summary>Warm air from both sides: the lizard dries, gets its colour back, and melts with delight.</summary>
public sealed class HotDryer(ThermoGauge thermoGauge, Chill chill) : HotStep
{
    const float Warmer = 0.34f, Melts = 1.2f, Flat = 0.18f, Wide = 0.12f;
    readonly RubSpot dryArea = new() { Seconds = 6 };
    Dryer dryer = null!;
    float melted;

    protected override void OnCreate()
    {
        Room.Node.Add(new Node("dry area", 0, 0.2f) { dryArea, new Box(1.6f, 2.6f) }.Hidden());
        Node.Add(new Node("dryer") { (dryer = new(dryArea, "hot_6_dryer")) }.Hidden());
        dryArea.Progressed += share => chill.Wet(1 - share);
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_41");
        dryArea.Node.Active = true;
        await supportHand.In(dryer);
        using (Run(Melt())) await dryer.Drying.UntilFinished();
        Sounds.Play("hot_6_temperature_up");
        Run(dryer.Leave(Away));
        await All(chill.ClimbTo(0, 0.4f), thermoGauge.GaugeTo(Warmer, 1));
        chill.Node.Active = false;
        await GetUp();
    }

    /// <summary>Soft as butter in the warm air; out of it, it shivers again.</summary>
    async Flow Melt()
    {
        while (true)
        {
            await Until(() => dryer.Drying.Working is not null);
            Sounds.Play("hot_6_lizard_comfort");
            chill.Do("relieved_2");
            chill.Mood("closed", "smile");
            Run(chill.ClimbTo(0, (dryArea.Seconds - dryArea.Done) * 0.9f));
            await Until(() => dryer.Drying.Working is null);
            Run(chill.ClimbTo(1 - dryArea.Share, 0.3f));
            chill.Mood();
            chill.Do("cold");
        }
    }

    protected override void OnUpdate()
    {
        if (dryArea.IsFinished || dryArea.Done == 0) return;
        melted = Math.Clamp(melted + (dryer.Drying.Working is null ? -2 : 1) * Clock.Step / Melts, 0, 1);
        float sway = 0.02f * melted * MathF.Sin(Clock.Time * 5);
        Patient.Node.Scale = new(1 + Wide * melted + sway, 1 - Flat * melted - sway);
    }

    /// <summary>It pops up again like a cork.</summary>
    async Flow GetUp()
    {
        chill.Mood();
        Patient.Node.ScaleTo(1, 0.5f).Ease(OutBack);
        Sounds.Play("hot_6_lizard_joy");
        await Cheer("hot_6_particle");
    }
}
