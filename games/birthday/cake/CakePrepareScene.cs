namespace Lumipa.Birthday;

/// <summary>The cake begins: flour snows, milk, sugar and butter follow, the mixer swirls all of it, and the batter runs into three pans.</summary>
[Scene("Birthday_CakePrepare")]
public sealed class CakePrepareScene : KitchenScene
{
    /// <summary>The bowl begins at the left, so that the sieve's long handle does not lie across the stove's face.</summary>
    const float AtLeft = -1.3f, InMiddle = -0.2f;
    const float PanLeft = -3.3f, PanApart = 2.55f, PanGround = -2.95f;
    static readonly Vector2 aside = new(10, 0);
    readonly MixingBowl bowl = new();
    readonly CakePan[] pans = [.. Enumerable.Range(0, CakePan.Count).Select(i => new CakePan(i))];
    readonly Node table = new("bowl", AtLeft, -3.2f);
    readonly Sieve sieve;
    readonly IngredientTray tray;
    readonly HandMixer mixer;
    readonly DoughBowl pouring;

    public CakePrepareScene() : base("cake")
    {
        sieve = new(bowl) { Gauge = Gauge(), Sound = ToolSounds.Of("cake_1_sieve"), Noise = "cake_1_sieve" };
        tray = new(bowl, "cake_2", "milk", "sugar", "butter");
        mixer = new(bowl) { Gauge = Gauge(), Sound = ToolSounds.Of("cake_3_blender") with { Held = "cake_3_blender_dough" }, StickSound = "cake_3_blender_stick", DoneSound = "cake_3_particle" };
        pouring = new(pans, "cake_4_dough") { Place = new(3.5f, -1.1f), Lasts = 2 };
    }

    protected override string Music => "bgm_cake";

    protected override void Build()
    {
        base.Build();
        table.Add(bowl);
        Add(table);
        foreach (var (i, pan) in pans.Index()) Add(new Node($"pan {i}", PanLeft + i * PanApart, PanGround) { pan }.Sized(pan.Size).Hidden());
        AddSteps(sieve, tray, mixer, pouring);
        pouring.Filled += _ => Sounds.Play("cake_4_particle");
    }

    protected override async Flow Play()
    {
        await Begin("narr_birthday_40", () => bowl.Inside.WorldPosition);
        await sieve.Play();
        Cloud();
        await Seconds(1);
        Sounds.Play("narr_bakery_48_cake");
        await Do(tray);
        await table.MoveX(InMiddle, 0.5f).Ease(InOutQuad);
        await mixer.Play();
        Onlooker.Answer("laugh", "joy_02");
        Sounds.Play("narr_birthday_41");
        await table.SlideOut(aside, 0.8f);
        table.Active = false;
        Sounds.Play("cake_4_dough_appear");
        await All(pans.Select(Come));
        await Do(pouring);
        await Seconds(0.6f);
        await GoOn();
    }

    /// <summary>The last shake lets go more flour than anybody wanted.</summary>
    void Cloud()
    {
        Effects.Play(Effects.Puff(size: 2), bowl.Inside.WorldPosition + new Vector2(0, 0.6f));
        Onlooker.Answer("shake", "joy_02");
    }

    static async Flow Come(CakePan pan)
    {
        pan.Node.Active = true;
        await pan.Node.SlideIn(aside, Dice.Between(0.8f, 1.2f));
    }
}
