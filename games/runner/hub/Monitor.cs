/*
 * Builds a little stage of the world's first stage behind a framed window and plays one of two
 * scenes on it. OnCreate puts sky, land, stall and boss together and leaves the whole node
 * inactive; Show or ShowPrisoner then pops it in, and Leave pops it away. Show runs the endless
 * Empty beside one Flee for each tourist, and the tourists decide when it is over. Both scenes
 * hang their figures on the shared screen node and drive the same boss.
 */
namespace Lumipa.Runner;

/// <summary>The screen in the heroes' room. It shows what is going on in the world that has called: who takes the sweets there, and who runs.</summary>
public sealed class Monitor : Component
{
    const int Order = 5;
    /// <summary>
    /// Small is a height given to each tourist puppet, while Large is a scale for the node the boss
    /// stands in, so the two can't be compared.
    /// </summary>
    const float Half = 0.5f, Ground = -1.55f, Apart = 1.2f, Small = 1.75f, Large = 0.68f;
    static readonly Vector2 thief = new(2.2f, 0.1f), stall = new(0.35f, Ground + 0.05f);
    static readonly string[] strips = ["far", "middle", "near"], sweets = ["red", "yellow", "blue", "green", "violet", "orange", "big", "nuva"];

    readonly HeroWorld world;
    readonly BossBase boss;
    readonly Node screen = new("screen"), runners = new("runners"), cart = new Node("stall", stall.X, stall.Y) { new Sprite("runner/hub/stall:" + HeroWorld.Hour) { Order = 2 } }.Sized(1.2f);

    public Monitor(HeroWorld world)
    {
        this.world = world;
        boss = BossBase.Of(world);
    }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Order });
        var stage = world.Stages[0];
        var glass = Mask.Box(new Rect(-3.76f, -2.04f, 7.52f, 4.12f));
        Node.Add(new Node("glass") { glass });
        screen.Add(new Node("picture") { new Sprite(new Picture("runner/hub/monitor#screen")) });
        var place = new Node("place") { new Node("sky") { new Sprite(world.Sky(stage)) { Pivot = new(0.5f) }.ShowIn(glass) }.Sized(1.25f) };
        // The index is also the drawing order: far 0, middle 1, near 2. The mask cuts each strip
        // off at the window.
        foreach (var (i, strip) in strips.Index()) place.Add(new Node(strip) { new Sprite(world.Land(strip, stage)) { Order = i }.ShowIn(glass) });
        screen.Add(place.Sized(Half));
        screen.Add(cart, runners, new Node("boss", thief.X, thief.Y) { boss.Body }.Sized(Large));
        // The node around the body already stands at the thief's place, so any offset of the body
        // itself would be added to it.
        boss.Body.Position = Vector2.Zero;
        Node.Add(screen, new Node("frame") { new Sprite("runner/hub/monitor#frame") { Order = 20 } });
        Node.Active = false;
    }

    /// <summary>It pops up, and the whole story passes.</summary>
    public async Flow Show()
    {
        Sounds.Play("contents_stage_popup");
        await Node.PopIn(0.92f, 0.5f);
        Sounds.Play($"contents_{world.Name}_popup");
        boss.Figure.Play("joy", loop: true);
        Sounds.Play($"contents_{world.Name}_laugh");
        // Empty has no end of its own; leaving Show disposes this handle, and that stops the
        // sweets.
        using var empties = Run(Empty());
        await All([.. Tourist.All.Select((tourist, i) => Flee(tourist.Who, i))]);
        boss.Figure.Play("win", loop: true);
    }

    /// <summary>A friend calls from his cage, until somebody butts in.</summary>
    public async Flow ShowPrisoner(EHeroKind hero)
    {
        // Nothing here switches the stall on again, so a later Show on the same monitor would play
        // without it.
        cart.Active = false;
        var cage = new Cage(hero, world.Kind);
        screen.Add(new Node("cage", -1.6f, Ground - 0.3f) { cage }.Sized(0.98f));
        Sounds.Play("contents_stage_popup");
        await Node.PopIn(0.92f, 0.5f);
        Sounds.Play($"contents_{world.Name}_popup");
        cage.Prisoner.Play("talk", loop: true);
        var calls = Sounds.Play($"contents_{world.Name}_rescue");
        await Seconds(1.4f);
        Sounds.Play($"contents_{world.Name}_bubble");
        boss.Figure.Play("win", loop: true);
        var bubble = new Node("bubble", 0.9f, 1.35f) { new Sprite("cast/ui/balloon") { Order = 8, FlipX = true, Pivot = new(0.5f) } };
        bubble.Add(new Node("words", 0, 0.12f) { new Sprite("runner/common/jelly:big") { Order = 9 } }.Sized(1.5f));
        screen.Add(bubble);
        bubble.PopIn(0.62f, 0.4f);
        cage.Prisoner.Play("no", loop: true);
        // Waits for the longer of the two: a short call still leaves the bubble 1.8 seconds, a
        // long one is heard out.
        await All(calls, Seconds(1.8f));
    }

    /// <summary>One sweet after the other flies off the stall and into whoever wants them all.</summary>
    async Flow Empty()
    {
        // The remainder walks round the eight sweets, so number 8 is red again. One starts every
        // 0.22 seconds and flies for 0.4, so a new one leaves before the last has landed.
        for (int i = 0; ; i++)
        {
            var sweet = new Node("sweet", stall.X + Dice.Between(-0.5f, 0.5f), stall.Y + 0.9f) { new Sprite("runner/common/jelly:" + sweets[i % sweets.Length]) { Order = 6 } }.Sized(0.6f);
            screen.Add(sweet);
            cart.Wobble(0.04f, 0.04f, 0.15f);
            sweet.TurnBy(300, 0.4f);
            sweet.JumpTo(thief, 0.7f, 0.4f).OnDone(() =>
            {
                sweet.Destroy();
                boss.Bump(boss.Body.WorldPosition);
            });
            await Seconds(0.22f);
        }
    }

    /// <summary>Out from behind the stall, a look back, and away.</summary>
    async Flow Flee(string who, int place)
    {
        // The later the place, the longer the wait here and the shorter the one at the end. Each
        // takes 3 seconds in all: place 2 waits 1.2, jumps for 0.5 and stays 1.3. So they come one
        // by one but finish together.
        await Seconds(0.3f + 0.45f * place);
        Sounds.Play($"popup_{world.Name}_0{place}");
        var puppet = new Puppet(who) { Height = Small, Order = 4 };
        Tourist.Dress(puppet, world);
        var runner = new Node(who, 0.4f, Ground - 0.25f) { puppet };
        runners.Add(runner);
        puppet.Play("scream", loop: true);
        await runner.JumpTo(new(-3.1f + Apart * place, Ground - 0.25f), 0.9f, 0.5f);
        await Seconds(2.2f - 0.45f * place);
    }

    public Tween Leave() => Node.PopAway(0.35f);
}
