namespace Lumipa.Bakery;

/// <summary>The whisk stirs everything in the bowl to a dough.</summary>
public sealed class BakingWhipping : DObjectBase
{
    /// <summary>From the hand down to the wires.</summary>
    const float Wires = -1.5f;

    readonly MixingBowl bowl;
    readonly DSlider gauge = new();
    readonly Tool whisk;
    readonly Rub stirring;
    readonly Node guide;

    public BakingWhipping(MixingBowl bowl)
    {
        Session = "_ingredient_mix";
        this.bowl = bowl;
        var place = bowl.Inside;
        var room = new Box(4.4f, 4.9f);
        var splash = new Node("splash", 0, Wires) { new Particles(Effects.Splash(Paint.Cream, 0.8f)) { Order = 8 } };
        whisk = new() { Sound = ToolSounds.Of("cookie_2_whisk"), Room = room, StaysWhereDropped = true, HeldSize = 1.1f, Hint = node => node.Animate().Wait(1) };
        stirring = new() { Spots = [bowl.Dough], Noise = "cookie_2_whisk", Splash = splash, Tip = new Circle(0.7f) { Offset = new(0, Wires) } };
        guide = new("guide", place.X, place.Y + 0.4f) { new HandsGuideAllSide { radius = 0.7f, tweenGuideSoundKey = "cookie_2_whisk_guide" } };
        Add(new Node("room", place.X, place.Y + 1.5f) { room });
        Add(new Node("whisk", place.X, place.Y + 1.5f) { whisk, stirring, new Capsule(new(0, 1.6f), new(0, Wires), 0.5f), stirring.Tip, new Sprite("bakery/recipes/whisk") { Order = MixingBowl.ToolOrder }, splash });
        Add(guide);
        Add(gauge.Node);
        guide.Active = false;
    }

    public override async Flow Play()
    {
        bowl.Dough.Progressed += gauge.SetValue;
        await whisk.Come(new(10, 0));
        Run(gauge.Show("cookie_2_gauge_appear"));
        using (Run(Guide())) await stirring.UntilFinished();
        whisk.IsReady = false;
        Sounds.Play("cookie_2_particle");
        Effects.Play(Effects.Sparkle(size: 1.4f), bowl.Inside);
        await whisk.Node.MoveBy(0, 1.2f, 0.6f);
        Run(gauge.Hide());
        await whisk.Leave(new(10, 0));
    }

    /// <summary>A hand shows how to stir whenever nobody does.</summary>
    async Flow Guide()
    {
        try
        {
            while (true)
            {
                guide.Active = !whisk.IsHeld;
                await NextFrame;
            }
        }
        finally { guide.Active = false; }
    }
}
