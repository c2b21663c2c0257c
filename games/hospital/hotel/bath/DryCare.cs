namespace Lumipa.Hospital;

/// <summary>Warm wind from both sides: the guest holds its face into it, and all that is loose streams away. In the end it is one round ball of fluff.</summary>
public sealed class DryCare(Bather bather) : BathStep(bather)
{
    readonly RubSpot dryArea = new() { Seconds = 6 };
    readonly Dryer dryer = new();
    Rub drying = null!;
    string windy = "";

    protected override void OnCreate()
    {
        drying = new() { Tip = dryer.Air, Spots = [dryArea], WorksWhileStill = true, RunsOn = 0.4f, Noise = "hotel_5_dryer", Splash = dryer.Wind };
        Node.Add(new Node("dry area", 0, 0.2f) { dryArea, new Box(2.2f, 3.6f) });
        Node.Add(new Node("dryer") { dryer, drying, new Circle(1.1f) }.Hidden());
        dryArea.Progressed += share => Bather.Wet(1 - share);
    }

    public override async Flow Play()
    {
        await supportHand.In(dryer);
        using (Run(Blow())) await drying.UntilFinished();
        Bather.Wet(0);
        Run(dryer.Leave(Away));
        Aids.Praise("hotel_5_particle", Patient.Bone("face").WorldPosition, 2.6f);
        Voice("hotel_6_{0}_joy");
        await Patient.Play("fluff_up");
        Patient.Play("glad", loop: true);
        await Seconds(1);
    }

    async Flow Blow()
    {
        while (true)
        {
            bool fromRight = dryer.Node.WorldPosition.X > Patient.Node.WorldPosition.X;
            if (dryer.IsHeld) dryer.Turn(fromRight);
            Feel(drying.Working is null ? "glad" : fromRight ? "wind_from_right" : "wind_from_left");
            await NextFrame;
        }
    }

    void Feel(string clip)
    {
        if (clip == windy) return;
        windy = clip;
        Patient.Play(clip, loop: true);
        if (clip != "glad") Voice("hotel_5_{0}_windy");
    }
}
