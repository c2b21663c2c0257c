/*
 * Plays the show after a beaten boss and pays out its jelly bonus. PlayEndEvent goes through
 * gathering, throw, explosion and collecting, and what it does not await overlaps with the next
 * step. Explode books the bonus and sets Owed to the same amount; jelly that lands takes its share
 * off Owed through Count, and so the scene's counter climbs. The show can be played once, since
 * the star and the flash are destroyed on the way.
 */
namespace Lumipa.Runner;

/// <summary>The win, from the last shot to the last sweet. The whole team is there for it. Each step begins before the one before has ended.</summary>
public sealed class BossWin : Component
{
    const int Burst = 46, Rains = 90;
    const float Near = 0.85f, Glad = 0.5f;
    static readonly Vector2 endPoint = new(-2.5f, -0.5f), inHands = new(1.15f, 1.35f), look = new(1, 0.5f);

    readonly JellyRain rain;
    readonly Node power = new("power"), star = new("star"), flash = new("flash");

    public required BossBase Boss { get; init; }
    public required FlyingPlayer Hero { get; init; }
    public required RewardCounter Jelly { get; init; }
    public required TeamMates Team { get; init; }

    /// <summary>What a boss has carried: more in the later worlds.</summary>
    static int Bonus => GameManager.Instance switch { { IsHard: true } => 10000, { World.Kind: EMapKind.City } => 1000, { World.Kind: EMapKind.Ocean } => 5000, _ => 10000 };

    /// <summary>Two, three or four heroes have words of their own; more than three say nothing more.</summary>
    static int Speakers => Math.Min(GameManager.Instance.Team.Count, 3);
    /// <summary>
    /// With a team of four, Lines(76) gives narr_brisko_76_3, narr_brisko_77_3 and
    /// narr_brisko_78_3; with two it gives narr_brisko_76_2 and narr_brisko_77_2.
    /// </summary>
    static string[] Lines(int first) => [.. Enumerable.Range(first, Speakers).Select(n => $"narr_brisko_{n}_{Speakers}")];

    /// <summary>
    /// Jelly is set by the initializer after this constructor has run, so the goal is a lambda that
    /// reads it later.
    /// </summary>
    public BossWin() => rain = new() { Goal = () => Jelly!.Place, Order = Strike.Order + 4 };

    protected override void OnCreate()
    {
        star.Add(new Sprite("runner/boss/power") { Order = 12 });
        power.Add(new Node("rays") { new Particles(Effects.Rays(Paint.Yellow, 1.5f)) { Order = 11 } }, star);
        flash.Add(new Sprite(new Picture("runner/boss/flash").Soft(0.4f)) { Order = Strike.Order + 3 });
        Node.Add(new Node("rain") { rain }, power.Hidden(), flash.Hidden());
        // Whole division leaves a rest: 1000 over 136 jellies is 7 apiece, 952 together, and the
        // other 48 are settled in PlayEndEvent. Explode has to send out the same two numbers that
        // are divided by here.
        rain.Came += () => Count(Bonus / (Burst + Rains));
    }

    public async Flow PlayEndEvent()
    {
        // Both have to arrive first, because Gather places the star by the hero's position and
        // takes the sparks from the team's fists.
        await All(Hero.MoveToBossEndPoint(endPoint), Team.Come());
        await Gather();
        await Throw();
        ComeNear();
        await Boss.Burst(Explode);
        using var sinks = Run(Boss.Sink());
        await Team.Say(Dice.Pick("narr_brisko_74", "narr_brisko_75"));
        Sounds.Play("boss_1_converter_star_move");
        await rain.Collect(1.5f);
        // Pays the rest of the division and whatever has not been counted yet, which brings Owed
        // to 0 before the scene goes on to the machine.
        Count(Owed);
        Team.Do("loop", "proud");
        Run(Team.Say(Lines(76)));               // they are still glad while something else begins
        await Seconds(Glad);
    }

    /// <summary>Jelly that is won already, but still on its way to the counter.</summary>
    public int Owed { get; private set; }

    void Count(int jelly)
    {
        // The scene's total subtracts Owed, so lowering it is what raises the number shown;
        // jellyPoint stays as it is.
        Owed -= jelly;
        Sounds.Play("run_get_jelly_01");
        Jelly.Run(Jelly.Count(0.01f));
        Jelly.Node.Squash(0.08f);
    }

    /// <summary>Above her fists a star grows, and everybody feels what is coming.</summary>
    async Flow Gather()
    {
        Sounds.Play("bgm_superpower");
        Sounds.Play("boss_chracter_skill_last");
        Team.Do("skill_on", "skill_loop");
        power.Position = Hero.Node.Position + inHands;
        star.TurnBy(360, 1.6f).Ease(Linear).Loop();
        power.PopIn(0.3f, 0.2f);
        using var words = Run(Team.Say(Lines(66)));
        // Three rounds, at 0.6, 0.9 and 1.2; the step to 1.5 ends the loop. A spark needs 0.34
        // seconds and a round 0.36, so the sparks land before the next ones leave.
        for (float size = 0.6f; size < 1.5f; size += 0.3f)
        {
            Effects.Play(Effects.Ring(Paint.Yellow, 1.2f + size), power.WorldPosition);
            Sounds.Play("boss_power_grows");
            foreach (var (fist, color) in Team.Fists) Send(fist, color);
            await power.ScaleTo(size, 0.36f).Ease(OutBack);
        }
        await words;
    }

    /// <summary>Some of a friend's strength flies into the star, in his colour.</summary>
    void Send(Vector2 from, Color color)
    {
        var spark = new Node("strength", from.X, from.Y) { new Particles(Effects.Trail(color, 1.8f) with { Rate = 60 }) { Order = 11 } };
        Node.Add(spark);
        spark.MoveTo(power.Position, 0.34f).Ease(InQuad).OnDone(() =>
        {
            spark.Destroy();
            Effects.Play(Effects.Ring(color, 1.4f), power.WorldPosition);
        });
    }

    async Flow Throw()
    {
        Team.Do("finally", "hover");
        await Hero.Body.Figure.Event("throw");
        Sounds.Play("boss_chracter_zet");
        power.Add(new Particles(Effects.Trail(size: 3) with { Rate = 90, Colors = [.. GameManager.Instance.Team.Select(TeamMates.ColorOf), Color.White] }) { Order = 11 });
        await power.MoveToWorld(Boss.Body.Position, 0.32f).Ease(InQuad);
        Sounds.Play("boss_hit");
        Boss.Bump(Boss.Body.Position - new Vector2(0.5f, 0), 5);
        Camera.Shake(0.15f, 0.3f);
        power.Animate().ScaleTo(0, 0.15f).OnDone(power.Destroy);
    }

    /// <summary>Nobody can look away while the belly grows.</summary>
    void ComeNear()
    {
        // Nothing here is awaited, so the boss's burst begins while the camera still closes in.
        // Explode takes the worried look and the camera back again.
        Hero.Look(isWorried: true);
        Hero.Node.MoveBy(-0.7f, 0, 1.2f).Ease(InOutQuad);
        Camera.Node.ScaleTo(Near, 1.4f).Ease(InOutQuad);
        Camera.Node.MoveTo(look, 1.4f).Ease(InOutQuad);
    }

    void Explode(Vector2 place)
    {
        Hero.Look(isWorried: false);
        Camera.Node.MoveTo(Vector2.Zero, 0.3f).Ease(OutBack);
        Camera.Node.ScaleTo(1, 0.3f).Ease(OutBack);
        // The bonus and Owed have to change together and before the first jelly lands, or the
        // counter would jump by the whole sum at once.
        GameManager.Instance.jellyPoint += Bonus;
        Owed = Bonus;
        Sounds.Play("boss_explosion");
        Sounds.Play("boss_star_package");
        Camera.Shake(0.35f, 0.7f);
        (flash.Active, flash.Position, flash.Scale) = (true, place, new(1.2f));
        flash.ScaleTo(5.5f, 0.3f);
        flash.Animate().Wait(0.05f).FadeTo(0, 0.3f).OnDone(flash.Destroy);
        Effects.Play(Effects.Burst(Paint.Yellow, 1.8f), place);
        Effects.Play(Effects.Ring(Color.White, 3), place);
        rain.Burst(place, Burst);
        // Runs on by itself, so Explode returns to the boss while the jelly is still to fall.
        Run(rain.Rain(Rains, 2.4f));
        Hero.Body.Press(-6);
        Team.Do("loop", "proud");
    }
}
