namespace Lumipa.Farm;

/// <summary>The reel comes in from the right as soon as a fish is on the line; the child turns its crank.</summary>
public sealed class FishingReel : Component
{
    const float Away = 3.2f, Way = 1;
    readonly Node reel = new("reel", Away), handle = new("crank");
    readonly Sprite body = new(FishingScene.Art + "reel") { Group = Layers.Interface }, arm = new(FishingScene.Art + "crank") { Group = Layers.Interface, Order = 1 };

    public Crank Crank { get; } = new() { SelectSound = "fish_1_reel_select", HintSound = "fish_1_reel_guide", Noise = "fish_1_reel", HeldSize = 1.06f, Notch = 360 };

    protected override void OnCreate()
    {
        reel.Add(body);
        reel.Add(handle);
        handle.Add(new Circle(1.3f));
        handle.Add(arm);
        Node.Add(reel.Hidden());
        handle.Add(Crank);
        Crank.Notched += _ => Cheer();
    }

    /// <summary>A whole turn.</summary>
    void Cheer()
    {
        Sounds.Play("fish_1_reel_particle");
        Effects.Play(Effects.Sparkle(size: 1.6f), Node.WorldPosition, 2, Layers.Interface);
        reel.Squash(0.05f);
    }

    public async Flow ShowReel()
    {
        string rod = Catches.Rods[Math.Max(0, FarmData.Instance.saveData.fishingRod)];
        (body.Picture, arm.Picture) = ($"{FishingScene.Art}reel:{rod}", $"{FishingScene.Art}crank:{rod}");
        reel.Active = true;
        Crank.Reset();
        Sounds.Play("fish_1_reel_appear");
        await reel.MoveX(0, Way).Ease(OutBack);
        Crank.IsReady = true;
    }

    public async Flow HideReel()
    {
        Crank.IsReady = false;
        Sounds.Play("fish_1_reel_disappear");
        await reel.MoveX(Away, Way).Ease(InBack);
        reel.Active = false;
    }
}
