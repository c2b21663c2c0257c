namespace Lumipa.Hospital;

/// <summary>Warm wind from both sides: the guest holds its face into it, and all that is loose streams away. In the end it is one round ball of fluff.</summary>
public sealed class DryCare(Bather bather) : BathStep(bather)
{
    readonly RubSpot dryArea = new() { Seconds = 6 };
    Dryer dryer = null!;
    string windy = "";

    protected override void OnCreate()
    {
        Node.Add(new Node("dry area", 0, 0.2f) { dryArea, new Box(2.2f, 3.6f) });
        Node.Add(new Node("dryer") { (dryer = new(dryArea, "hotel_5_dryer")) }.Hidden());
        dryArea.Progressed += share => Bather.Wet(1 - share);
    }

    public override async Flow Play()
    {
        await supportHand.In(dryer);
        using (Run(Blow())) await dryer.Drying.UntilFinished();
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
            Feel(dryer.Drying.Working is null ? "glad" : dryer.IsRight ? "wind_from_right" : "wind_from_left");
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
