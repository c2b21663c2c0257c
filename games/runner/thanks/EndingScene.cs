/*
 * Plays the scene after a won run and then goes home. game.Prisoner decides between two endings:
 * with a prisoner, Build sets up a Rescue, the heroes beside it and some cheering fans; without
 * one, it sets up the tourists, piru and the medal. Play lets the heroes arrive and then follows
 * the ending that was built, for which it looks at whether rescue is null. Both ways end in Leave.
 */
namespace Lumipa.Runner;

/// <summary>After a win: the heroes land where they were needed. Either four who were there on holiday say thank you, or a friend is freed.</summary>
[Scene(HeroScenes.Thanks)]
public sealed class EndingScene : PlayScene
{
    const string Medal = "runner/thanks/medal";
    const float Floor = -2.85f;

    /// <summary>Above all heads.</summary>
    static readonly Vector2 above = new(0, 1.5f);

    readonly GameManager game = GameManager.Instance;
    readonly List<Tourist> tourists = [];
    readonly Puppet piru = new("piru") { Height = 1.8f, Order = 14 };
    readonly Node medal = new Node("medal") { new Sprite(Medal) { Order = 15 } }.Sized(0.5f);
    IReadOnlyList<ArrivingHero> heroes = [];
    Rescue? rescue;

    protected override string Music => game.Prisoner is null ? "bgm_end_01" : "bgm_end_02";
    protected override string? BackSign => null;
    protected override void Leave() => HeroChange.Home(isWon: true);

    protected override void Prepare()
    {
        game.HeroReordering(GameManager.Heroes);
        game.Comes = Coming.Won;
    }

    protected override void Build()
    {
        Add(new Node("place") { new Square { World = game.World } });
        if (game.Prisoner is { } friend)
        {
            Add(new Node("rescue", 0, Floor + 1.15f) { (rescue = new(friend, game.World)) });
            heroes = ArrivingHero.Team([.. game.Team.Order()], Node, Floor + 1, near: 0.82f);
            // Counted from the back, so the last hero stands nearest to the cage: three heroes get
            // X -3.8, -2.1 and -0.4.
            foreach (var (i, hero) in heroes.Reverse().Index()) hero.Node.Position.X = -0.4f - 1.7f * i;        // beside them there is room for one more
            foreach (var (who, x) in game.World.Stages[0].Fans.Zip([-5.8f, 5.7f, -4.9f])) Add(new Node(who, x, Floor + 1.5f) { new Extra(who, "cheer", 1.5f) { Order = 1 } });
            // Returning here keeps tourists empty and piru and the medal out of the scene; Play
            // then touches none of them.
            return;
        }
        foreach (var (who, line, x) in Tourist.All)
        {
            tourists.Add(new(who, line) { World = game.World });
            // The farther out, the higher they stand: 0.26 above Floor at X 5.5, but only about
            // 0.1 at X 4.15.
            Add(new Node(who, x, Floor + 0.12f * MathF.Abs(x) - 0.4f) { tourists[^1] });
        }
        piru.Play("marvel", loop: true);
        Add(new Node("piru", 0, Floor - 0.15f) { piru });
        medal.Position = new(0.46f, Floor + 0.42f);
        Add(medal);
        heroes = ArrivingHero.Team([.. game.Team.Order()], Node, Floor + 1.15f, near: 0.82f);
        Add(new Node("sparks") { new TouchSparks() });
    }

    protected override async Flow Play()
    {
        FirebaseManager.Instance.SessionNoneCheckTimeStart(game.Title + "_ED");
        await Seconds(0.5f);
        Sounds.Play("end_hero_zet");
        await All([.. heroes.Select(Arrive)]);
        if (rescue is not null) await rescue.Play(heroes);
        else
        {
            // One after the other, since Thank ends only when its line has been spoken; together
            // they would talk at once.
            foreach (var tourist in tourists) await tourist.Thank();
            await Honour();
            await Cheer();
        }
        Leave();
    }

    static async Flow Arrive(ArrivingHero hero, int place)
    {
        await Seconds(0.2f * place);
        await hero.Arrive(0.6f - 0.4f * place, fromLeft: place % 2 == 0);
        hero.Pastime = "glad";
    }

    /// <summary>The smallest has brought something. It shines above all, and then everybody wears one.</summary>
    async Flow Honour()
    {
        Sounds.Play("end_piru");
        piru.Play("give");
        piru.Queue("joy_2", loop: true);
        // Not awaited, so the medal grows while it jumps, and the end of the jump alone starts the
        // rays.
        medal.ScaleTo(1.3f, 0.7f);
        await medal.JumpTo(above, 0.8f, 0.7f);
        Effects.Play(Effects.Rays(Paint.Yellow, 1.6f) with { Duration = 0.7f }, above + new Vector2(0, 0.5f), 11);
        Effects.Play(Effects.Hearts(size: 1.2f) with { Rate = 0, Burst = 9 }, piru.Node.WorldPosition + new Vector2(0, 1.6f), Shelf.Near);
        await Seconds(0.8f);
        // Hidden just as the burst plays and the heroes get theirs, so that the one medal seems to
        // become many.
        medal.Active = false;
        Effects.Play(Effects.Burst(Paint.Yellow, 1.6f), above + new Vector2(0, 0.5f), Shelf.Near);
        foreach (var hero in heroes) hero.Honour(Medal);
    }

    async Flow Cheer()
    {
        foreach (var hero in Enum.GetValues<EHeroKind>()) Sounds.Play($"end_2_{HeroLook.NameOf(hero)}_joy_4");
        Sounds.Play("end_2_citizen");
        Sounds.Play("end_particle");
        Effects.Play(Effects.Confetti() with { Duration = 3 }, new(0, Camera.Area.Top + 0.5f), Shelf.Near);
        foreach (var tourist in tourists) tourist.Cheer();
        // Awaited, so that the tossing starts only after the last hero has finished Carry with
        // piru.
        await heroes[^1].Carry(piru.Node);
        // The tosses begin a quarter of a second apart, the fourth after 0.75 seconds. Nobody
        // awaits them; the pause below gives them their time before the scene is left.
        foreach (var (i, hero) in heroes.Index()) After(0.25f * i, () => hero.Run(hero.Toss()));
        await Seconds(3.4f);
    }
}
