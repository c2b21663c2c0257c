namespace Lumipa.Birthday;

/// <summary>Chocolate melts in a warm bowl, a strawberry dives into it three times and gets its sprinkles.</summary>
[Scene("Birthday_JellyPrepare")]
public sealed class JellyPrepareScene : KitchenScene
{
    const float Ground = -3.2f;
    readonly WarmBowl bowl = new();
    readonly Step chocolate, stirring;
    readonly DipStep dipping;
    readonly SprinklePopup sprinkling = new();

    public JellyPrepareScene() : base("jelly")
    {
        chocolate = new ChocolateStep(bowl);
        stirring = new BakingRub { Looks = Spoons("#8A4B2B"), LooksFollowWork = true, Spot = bowl.Stirring, Over = bowl.Middle, Room = new(3, 4.4f), RoomAt = new(0, 1.7f), Gauge = Gauge(), Sound = ToolSounds.Of("jelly_2_spoon"), Noise = "jelly_2_spoon" };
        dipping = new(bowl);
    }

    protected override string Music => "bgm_jelly";

    protected override void Build()
    {
        base.Build();
        Add(new Node("bowl", 0, Ground) { bowl });
        bowl.Inside.Add(new Node("stirring", 0, -Ground) { stirring });
        foreach (var step in new Step[] { chocolate, dipping }) Add(new Node("step") { step });
        Add(new Node("close-up") { new SortGroup { Order = Shelf.Held }, sprinkling });
        dipping.Dived += time => Onlooker.Answer(time == 1 ? "curious" : "laugh", time == 1 ? "joy_01" : "joy_02");
    }

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = () => bowl.Middle.WorldPosition;
        Sounds.Play("narr_birth_58");
        await Do(chocolate);
        Sounds.Play("narr_birth_59");
        bowl.GetWarm();
        await Do(stirring);
        await Do(dipping);
        await Do(sprinkling);
        Made.strawberryToppingDatas = sprinkling.Kept;
        dipping.Strawberry.Kept = Made.strawberryToppingDatas;
        Sounds.Play("jelly_4_particle");
        Admire(dipping.Strawberry.Node);
        await Seconds(1.8f);
        await GoOn();
    }
}
