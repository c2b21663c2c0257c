/*
 * Turns the order in which the cards are tapped into the running order. Build lays out one card
 * for each hero in GameManager.Heroes and ties its Chosen event to Choose, which adds the hero to
 * the order list. Play brings the cards in and waits until that list is as long as the list of
 * cards, then hands it to HeroReordering. Go builds the arriving team from the same list and
 * changes to the run.
 */
namespace Lumipa.Runner;

/// <summary>Who runs first? The child taps one card after the other; then the heroes show themselves, and off they go.</summary>
[Scene(HeroScenes.Team)]
public sealed class HeroSelectScene : PlayScene
{
    const float Floor = -2.75f, Middle = -0.1f, Tall = 3.1f;
    /// <summary>
    /// Both are indexed by the number of heroes minus one, so they serve one to four cards. Three
    /// cards stand at X -3.5, 0 and 3.5 in size 1.
    /// </summary>
    static readonly float[] apart = [0, 4.1f, 3.5f, 2.95f], sizes = [1.3f, 1.25f, 1, 1];

    /// <summary>Where those stand who are still to be freed.</summary>
    static readonly float[] missing = [-4.9f, 5, 2.9f];

    readonly GameManager game = GameManager.Instance;
    readonly List<HeroCard> cards = [];
    readonly List<EHeroKind> order = [];
    readonly Dusk dusk = new() { Order = 1 };
    readonly Halo halo = new() { Order = 2 };

    protected override string Music => "bgm_select";
    protected override void Leave() => SceneChange.To(HeroScenes.Room, ScreenEffectType.LoadingSpine);
    protected override void Prepare() => game.HeroReordering(GameManager.Heroes);

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop("runner/team/stage:" + HeroWorld.Hour) });
        Add(new Node("dusk") { dusk });
        Add(new Node("halo", 0, -0.6f) { halo });
        Add(new Node("sparks") { new TouchSparks() });
        var heroes = GameManager.Heroes;
        foreach (var (i, hero) in heroes.Index())
        {
            cards.Add(new(hero, i));
            cards[i].Chosen += Choose;
            Add(new Node("card", apart[heroes.Count - 1] * (i - (heroes.Count - 1) / 2f), Middle) { cards[i] }.Sized(sizes[heroes.Count - 1]));
        }
        // Except leaves the hero kinds that are not in the team, and Zip gives each a place until
        // the kinds or the places run out.
        if (HasRoom) foreach (var (hero, x) in Enum.GetValues<EHeroKind>().Except(heroes).Zip(missing)) Add(Shade(hero, x));
    }

    static bool HasRoom => GameManager.Heroes.Count < 3;

    static Node Shade(EHeroKind hero, float x)
    {
        var shade = new Sprite(new Picture($"cast/people/{HeroLook.NameOf(hero)}#root:type_0").Silhouette(Color.FromHex("#5670D2"))) { Order = 2 };
        // The inner node brings the picture to the height Tall, whatever its own size; the outer
        // one is left free to bob.
        var node = new Node("missing", x, Floor) { new Node("shade") { shade }.Sized(Tall / shade.Size.Y) };
        node.Bob(0.08f, 2.4f);
        return node;
    }

    protected override async Flow Play()
    {
        AdmobController.ShowBannerAds();
        FirebaseManager.Instance.SessionNoneCheckTimeStart("Hero_select");
        await Seconds(0.3f);
        if (HasRoom) halo.Come(size: 1.9f);
        else dusk.Fall();
        Sounds.Play("narr_brisko_30");
        Sounds.Play("select_appear");
        await All([.. cards.Select(card => card.Come())]);
        await Until(() => order.Count == cards.Count);
        game.HeroReordering(order);
        foreach (var (i, hero) in order.Index()) FirebaseManager.Instance.NoneTimeContentsClick($"Hero_select_{hero}_{i + 1}");
        Exit.PopAway(0.3f);
        await Seconds(0.8f);
        await Go();
    }

    void Choose(HeroCard card)
    {
        // Added before the count is read, so the first card shows 1.
        order.Add(card.Hero);
        card.Number(order.Count);
        foreach (var other in cards) other.WaitAnew();
    }

    /// <summary>The cards leave, and whoever was on them lands here himself.</summary>
    async Flow Go()
    {
        Sounds.Play("select_disappear");
        dusk.Lift();
        await All([.. cards.Select(card => card.Leave())]);
        halo.Come(size: 2.2f);
        Sounds.Play("select_character_go");
        var heroes = ArrivingHero.Team(order, Node, Floor);
        // The voices run beside the arrivals. After the landing, the scene waits for the end of
        // the speech, but at least 1.5 seconds.
        using var speaks = Run(Speak(heroes));
        await All([.. heroes.Select(Arrive)]);
        await All(speaks, Seconds(1.5f));
        HeroChange.On(HeroScenes.Run);
    }

    static async Flow Arrive(ArrivingHero hero, int place)
    {
        await Seconds(0.2f * place);
        await hero.Arrive(0.4f - 0.5f * (place % 2), fromLeft: place % 2 == 0);
        hero.Body.Play("pose");
        hero.Body.Queue("proud", loop: true);
    }

    /// <summary>Each says that he comes, up to three of them, and is there.</summary>
    static async Flow Speak(IReadOnlyList<ArrivingHero> heroes)
    {
        int speakers = Math.Min(heroes.Count, 3);
        for (int i = 0; i < speakers; i++)
        {
            // They speak in the order of the enum, not of the taps. First throws if a kind below
            // speakers is not in the team.
            var body = heroes.First(hero => hero.Name == HeroLook.NameOf((EHeroKind)i)).Body;
            // Two heroes give narr_brisko_31_2 and narr_brisko_32_2; of four, the last kind stays
            // silent.
            await body.Speak(Sounds.Play($"narr_brisko_{31 + i}_{speakers}"));
        }
    }
}
