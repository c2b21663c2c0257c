namespace Lumipa.Birthday;

/// <summary>Three pans go into the oven, and out come three cakes that have pushed each other up.</summary>
[Scene("Birthday_CakeOven")]
public sealed class CakeOvenScene : KitchenScene
{
    readonly CakePan[] pans = [.. Enumerable.Range(0, CakePan.Count).Select(i => new CakePan(i))];
    readonly PansInOven loader;
    readonly Oven oven;

    public CakeOvenScene() : base("cake", hasStove: false)
    {
        loader = new(pans);
        oven = new(loader, new PowerButton { Sound = new() { Select = "common_oven_on", Guide = "common_oven_guide" } }) { HasTwoRacks = true, BakingSeconds = 5.5f };
    }

    protected override string Music => "bgm_cake";
    protected override (Vector2 Foot, int Order) FriendPlace => BesideOven;

    protected override void Build()
    {
        base.Build();
        Add(new Node("oven") { oven });
        oven.Node.Add(new Node("in the oven") { new SortGroup { Order = 1 }, loader });
        foreach (var pan in pans)
        {
            loader.Node.Add(new Node("pan") { pan });
            pan.Fill(1);
        }
        oven.Baked += () => Onlooker.Answer("yum", "joy_01");
    }

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Sounds.Play("narr_birthday_42");
        await Do(oven);
        await Seconds(1);
        await GoOn(canAds: true);
    }
}

/// <summary>The pans, each on its place in the oven.</summary>
public sealed class PansInOven(CakePan[] pans) : OvenTins(pans, "cake_5_sieve")
{
    const float Between = 0.35f;

    protected override ToolSounds Sound => base.Sound with { Guide = "cake_5_sieve_object_guide" };

    public override void Roast() { foreach (var (i, pan) in pans.Index()) After(i * Between, () => pan.Run(pan.Rise())); }
}
