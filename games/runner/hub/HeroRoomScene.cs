/*
 * Runs one visit to the room as a single flow, Play: the heroes arrive, greet, hand over a sticker
 * if one was won, raise the alarm, and wait until a window is chosen. Build must have made the
 * windows and heroes before, as the flow finds both by index. Taps do not steer the flow directly:
 * a window only stores itself in chosen, which Play and Alarm wait for. What is carried between
 * visits (how the child comes, the sticker, the world) lies in GameManager, and shop, book and
 * home leave by their own buttons.
 */
namespace Lumipa.Runner;

/// <summary>The heroes' room. They fly in and greet the child, then somebody calls for help, and the child sends them through a window.</summary>
[Scene(HeroScenes.Room)]
[Scene(Team)]
public sealed class HeroRoomScene : PlayScene
{
    /// <summary>For developers: all four are there.</summary>
    internal const string Team = "heroes";
    /// <summary>
    /// Played by Ask and stopped by Send, so both must use the same name.
    /// </summary>
    const string Call = "narr_brisko_13";
    /// <summary>
    /// AsksAgain serves twice: as the least gap between two calls from the windows, and as the
    /// pause between Nuva's hints in Recommend.
    /// </summary>
    const float Floor = -2.95f, LookIntoBook = 3, AsksAgain = 10;

    /// <summary>How high the heroes fly in.</summary>
    static readonly float[] heights = [0.2f, 0.7f, -0.6f, -1.2f];

    /// <summary>Where they stand while all look at the screen.</summary>
    static readonly float[][] aside = [[-4.9f], [-4.9f, 4.9f], [-5.5f, -4.1f, 4.9f], [-5.5f, -4.1f, 4.1f, 5.5f]];

    /// <summary>
    /// One place for each world in the order of HeroWorld.All. Build takes the world with the same
    /// index, so there must be at least as many worlds as places.
    /// </summary>
    static readonly Vector2[] windows = [new(-5.2f, 0.95f), new(-3.15f, 1.85f), new(-1.2f, 1.35f), new(1.2f, 1.35f), new(3.15f, 1.85f), new(5.2f, 0.95f)];

    readonly GameManager game = GameManager.Instance;
    /// <summary>
    /// The first is Nuva, who does the asking and pointing. The index of a hero also picks the
    /// height, the delay and the side of the entrance.
    /// </summary>
    IReadOnlyList<ArrivingHero> heroes = [];
    /// <summary>
    /// In the order of the worlds, which Award relies on: Desert is 5, so its window is maps[4].
    /// </summary>
    readonly List<MapButton> maps = [];
    readonly Siren siren = new();
    readonly Treasure treasure = new();
    readonly Particles news = new(Effects.Sparkle(size: 0.8f) with { Burst = 0, Rate = 3.5f, Speed = (0.1f, 0.3f), Size = (0.3f, 0.55f) }) { Group = Layers.Interface, Order = 1 };
    Node shop = null!, book = null!;
    MapButton? chosen;
    /// <summary>
    /// When Ask last came to its end, by Clock.Time; 0 until then.
    /// </summary>
    float asked;

    protected override string Music => "bgm_contents_01";
    protected override string BackSign => "home";

    /// <summary>
    /// Greet reads this on the next visit and has the child welcomed from home.
    /// </summary>
    protected override void Leave()
    {
        game.Comes = Coming.FromHome;
        SceneChange.Home();
    }

    protected override IEnumerable<(Picture Look, Action Act)> Helpers => HeroHelpers.InRoom;

    protected override void Prepare()
    {
        if (Name == Team) Saved.Set("Zoomkin_clearMap", 6);
    }

    protected override void Build()
    {
        var team = GameManager.Heroes;
        game.HeroReordering(team);
        game.ResetGame();
        Add(new Node("room") { new Backdrop("runner/hub/room:" + HeroWorld.Hour) });
        Add(new Node("siren", 0, 2.84f) { siren });
        foreach (var (i, place) in windows.Index()) Add(new Node("window", place.X, place.Y) { MakeMap(HeroWorld.All[i]) });
        Add(shop = Buttons.Round("empty", Edge.TopRight, -0.75f, -0.75f, ToShop));
        shop.Add(new Node("sign", 0, 0.03f) { new Sprite("runner/hub/sign") { Group = Layers.Interface } });
        Add(book = Buttons.Round("book", Edge.TopRight, -2, -0.75f, ToBook));
        book.Add(new Node("news") { news });
        Add(new Node("treasure") { treasure });
        Add(new Node("sparks") { new TouchSparks() });
        Saved.Set("Zoomkin_heroNum", team.Count);
        HeroStickers.GiveFreeStickers();
        news.IsOpen = HeroStickers.IsNewInBook && game.Sticker is null;         // that one still comes flying
        heroes = ArrivingHero.Team(team, Node, Floor);
        foreach (var hero in heroes) hero.Landed += Tremble;
    }

    MapButton MakeMap(HeroWorld world)
    {
        var map = new MapButton(world);
        // Only remembers the window. Play sends the heroes off when its own steps have come that
        // far.
        map.Chosen += () => chosen = map;
        // Ignored while Nuva is busy or soon after the last time: if she finished at 30, a call at
        // 38 does nothing and one at 41 makes her ask again.
        map.Called += () => { if (heroes[0].IsIdle && Clock.Time - asked > AsksAgain) Run(Ask(map)); };
        maps.Add(map);
        return map;
    }

    protected override async Flow Play()
    {
        AdmobController.HideBannerAds();
        await All([.. heroes.Select((hero, i) => Arrive(hero, i))]);
        await Greet();
        if (game.Sticker is { } won) await Award(won);
        // Recommend does not return, so on such a visit neither the alarm nor the sending is
        // reached.
        if (GameManager.OnceRich()) await Recommend();
        await Alarm();
        // Alarm may also end because Nuva has finished speaking with nothing chosen; then the wait
        // goes on here.
        await Until(() => chosen is not null);
        await Send(chosen!);
    }

    /// <summary>Whoever lands is felt at the wall, too.</summary>
    void Tremble() { foreach (var map in maps) map.Node.Squash(0.05f); }

    static async Flow Arrive(ArrivingHero hero, int place)
    {
        // They come one by one and from alternating sides: the third, place 2, waits half a second
        // and comes from the left.
        await Seconds(0.25f * place);
        Sounds.Play($"contents_{hero.Name}_yap_01_{GameManager.Heroes.Count}");
        await hero.Arrive(heights[place], fromLeft: place % 2 == 0);
    }

    async Flow Greet()
    {
        var comes = game.Comes;
        // Set back as soon as it is read, so that a win or a loss is greeted once; whoever returns
        // from the shop later finds Back.
        game.Comes = Coming.Back;
        switch (comes)
        {
            case Coming.FromHome: await heroes[0].Body.Say("narr_brisko_entrance_0"); break;
            case Coming.Lost: await heroes[0].Body.Say("narr_retry"); break;
            case Coming.Won:
                // 0 means that nobody speaks and all just rejoice.
                int speaker = Dice.Roll(heroes.Count);
                if (speaker > 0) await heroes[speaker].Body.Say("narr_brisko_entrance_" + speaker);
                // The shared call depends on who spoke: of four heroes, speaker 1 gives call 3,
                // speaker 3 gives call 1, and 0 or 2 give call 2. With only two heroes speaker 1
                // gives 2 as well.
                await Together("joy", speaker switch { 1 when heroes.Count > 2 => 3, 3 => 1, _ => 2 });
                break;
            default: await Together("laugh", 2); break;
        }
        foreach (var hero in heroes) hero.Rest();
    }

    /// <param name="call">Which of their three calls is heard.</param>
    Flow Together(string clip, int call) => All([.. heroes.Select((hero, i) => Join(hero, i, clip, $"contents_{hero.Name}_touch_0{call}_{heroes.Count}"))]);

    static async Flow Join(ArrivingHero hero, int place, string clip, string call)
    {
        await Seconds(0.12f * place);
        Sounds.Play(call);
        await hero.Do(clip);
    }

    /// <summary>What the last play has brought goes into the book.</summary>
    async Flow Award(int sticker)
    {
        // Cleared before the first wait, so that the same sticker is not awarded again if the room
        // is left meanwhile.
        game.Sticker = null;
        HeroStickers.Mark(game.World);
        // Shop and book stay shut while the sticker flies to the book; both open again below.
        shop.Need<CustomUIButton>().Enabled = book.Need<CustomUIButton>().Enabled = false;
        foreach (var hero in heroes) hero.Body.Play("marvel", loop: true);
        await treasure.Show(HeroStickers.PictureOf(sticker), maps[(int)game.World.Kind - 1].Node.Position, book.WorldPosition);
        // Not awaited: the joy goes on while the buttons wake and the book shows its news.
        foreach (var hero in heroes) hero.Do("joy");
        shop.Need<CustomUIButton>().Enabled = book.Need<CustomUIButton>().Enabled = true;
        news.IsOpen = true;
        book.PunchScale(0.3f, 0.5f);
        var hint = new IdleHint { First = 0.4f, TapsAt = Vector2.Zero };
        book.Add(hint);
        await Seconds(LookIntoBook);
        // The hint lasts three seconds; then Play goes on, whether the book was tapped or not.
        hint.Enabled = false;
    }

    /// <summary>There is enough for a new suit. Nobody calls on this visit: the child looks into the shop, or where else it likes.</summary>
    async Flow Recommend()
    {
        var nuva = heroes[0].Body;
        shop.Add(new IdleHint { First = 1, TapsAt = Vector2.Zero });
        while (true)
        {
            await nuva.Speak(nuva.Say("narr_brisko_91", "point_up"));
            await Seconds(AsksAgain);
        }
    }

    void ToShop()
    {
        FirebaseManager.Instance.NoneTimeContentsClick("Hero_Upgrade");
        FirebaseManager.Instance.SessionCheckTimeStart("Hero_Upgrade");
        SceneChange.To(HeroScenes.Shop, ScreenEffectType.LoadingSpine);
    }

    void ToBook()
    {
        // Build lights the news by this flag, so clearing it here keeps the book quiet on the next
        // visit until something new comes.
        HeroStickers.IsNewInBook = false;
        HeroStickers stickers = new() { isHomeToStickerBook = true };
        FirebaseManager.Instance.NoneTimeContentsClick("Reward");
        FirebaseManager.Instance.SessionCheckTimeStart("Reward");
        new SceneChange { Scene = stickers.lastEnterStickerBook, Cover = ScreenEffectType.LoadingSpine, HasAdvert = true, Loaded = AdmobController.ShowBannerAds }.Start();
    }

    /// <summary>All look up: the lamp has woken, and so has a cloud. Of several windows the hand shows the one that has waited longest.</summary>
    async Flow Alarm()
    {
        // Earliest visit first. The steps below take wanted[0] for granted, so at least one window
        // must be calling.
        var wanted = maps.Where(m => m.IsWanted).OrderBy(m => GameManager.WhenVisited(m.World)).ToList();
        Sounds.Play("bgm_contents_02");
        foreach (var hero in heroes)
        {
            hero.LooksAt = wanted[0].Node.Position;
            hero.Do("surprise");
        }
        await siren.Wake();
        await All([.. wanted.Select(m => m.PlayBreakFlow())]);
        // Only after all clouds have finished do the windows become active, and just the first one
        // is marked as next.
        foreach (var map in wanted) map.ActiveButton(isNext: map == wanted[0]);
        // Whichever comes first, so that a quick child need not hear the line to its end.
        await Any(Ask(wanted[0]), Until(() => chosen is not null));
        heroes[0].Rest();
    }

    /// <summary>Nuva says what to do, and points there.</summary>
    async Flow Ask(MapButton map)
    {
        var nuva = heroes[0].Body;
        await nuva.Speak(nuva.Say(Call, map.Node.Position.X < heroes[0].Node.Position.X ? "point_up_2" : "point_up"));
        // Taken after she has spoken, so the pause counts from the end of the line.
        asked = Clock.Time;
    }

    async Flow Send(MapButton map)
    {
        // Before the first wait, so that all windows are switched off while the heroes get ready.
        foreach (var each in maps) each.DeActiveButton(each == map);
        foreach (var each in new[] { Exit, shop, book }) each.PopAway(0.3f);
        // Must come before Title is read below and before the next scene opens, as both go by the
        // chosen world.
        game.World = map.World;
        GameManager.Visit(map.World);
        FirebaseManager.Instance.NoneTimeContentsClick(game.Title);
        // Nuva may still be asking, since Alarm ends as soon as a window is chosen.
        Sounds.Stop(Call);
        Sounds.Play("contents_select");
        await Watch(map.World);
        // Watch has turned their eyes to the screen; they look back at the window before they fly.
        foreach (var hero in heroes) hero.LooksAt = map.Node.Position;
        await All([.. heroes.Select((hero, i) => Off(hero, i, map.Node.Position))]);
        await new SceneChange { Scene = HeroScenes.Team, Cover = ScreenEffectType.Focus, Focus = map.Node.Position }.Start();
    }

    /// <summary>All see on the screen what has happened there.</summary>
    async Flow Watch(HeroWorld world)
    {
        var monitor = new Monitor(world);
        Add(new Node("monitor", 0, 0.75f) { monitor });
        // Sorted from left to right like the places, so that nobody has to cross over: of three
        // heroes the leftmost goes to -5.5, the next to -4.1 and the last to 4.9.
        foreach (var (hero, aside) in heroes.OrderBy(hero => hero.Node.Position.X).Zip(aside[heroes.Count - 1]))
        {
            hero.LooksAt = monitor.Node.Position;
            hero.StepAside(aside);
        }
        if (game.Prisoner is null) FirebaseManager.Instance.SessionNoneCheckTimeStart(game.Title + "_OP");
        // Waits for both, so the screen stays until the film and Nuva's promise are over.
        await All(game.Prisoner is { } friend ? monitor.ShowPrisoner(friend) : monitor.Show(), Promise());
        monitor.Leave();
    }

    /// <summary>Nuva need not see the end of it.</summary>
    async Flow Promise()
    {
        await Seconds(2);
        await heroes[0].Body.Say("narr_brisko_25");
    }

    static async Flow Off(ArrivingHero hero, int place, Vector2 window)
    {
        await Seconds(0.2f * place);
        await hero.FlyTo(window);
    }
}
