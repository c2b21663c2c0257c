namespace Lumipa.Hospital;

/// <summary>The shower takes the foam away, place by place, and leaves a very wet guest.</summary>
public sealed class ShowerCare(Bather bather) : BathStep(bather)
{
    readonly Shower shower = new() { Sound = ToolSounds.Of("tool") with { Appear = "hotel_4_shower_appear", Put = "hotel_4_shower_put" } };

    /// <summary>The water falls down to the basin. Its middle is close to the shower, so that a hand on the screen reaches the highest foam.</summary>
    readonly Polygon rain = new(new(-0.5f, 0.4f), new(0.5f, 0.4f), new(0.5f, -4.3f), new(-0.5f, -4.3f)) { Offset = new(0, -0.6f) };
    Rub rinsing = null!;

    protected override void OnCreate()
    {
        rinsing = new() { Tip = rain, Spots = [.. Bather.Foams.Select(f => f.Rinsed)], WorksWhileStill = true, RunsOn = 0.5f };
        Node.Add(new Node("hose") { new Hose(shower, shower.Handle, Paint.Steel) { End = new(Edge.TopRight, -2, 0.6f), Sag = -0.3f } });
        Node.Add(new Node("shower", 3.4f, 1.7f) { shower, rinsing, new Box(2.2f, 1.9f) { Offset = new(0, 0.7f) }, shower.Drops }.Hidden());
        shower.Drops.Active = false;
    }

    public override async Flow Play()
    {
        Bather.IsSoapy = false;
        await shower.Come(Shower.Above);
        using (Run(Enjoy())) await rinsing.UntilFinished();
        await shower.Leave(Shower.Above);
    }

    /// <summary>Water runs as long as somebody holds the shower; under it the guest holds out its face.</summary>
    protected override void OnUpdate()
    {
        bool runs = !rinsing.IsFinished && (shower.IsHeld || rinsing.Working is not null);
        Sounds.Loop("hotel_4_shower", runs);
        shower.Drops.Active = Room.Whale.IsRunning = runs;
    }

    async Flow Enjoy()
    {
        while (true)
        {
            await Until(() => rinsing.Working is not null);
            Bather.Wet(1);
            Voice("hotel_4_{0}_joy");
            Patient.Play("showered", loop: true);
            await Until(() => rinsing.Working is null);
            await Seconds(0.4f);
            if (rinsing.Working is null) Patient.Play("drenched", loop: true);
        }
    }
}
