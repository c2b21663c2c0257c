/*
 * Plays the scene in which collected jelly becomes stars and then coins. Convert leads through it:
 * it works out the stars, lets Swallow run the counter, the flying jelly and the stars side by
 * side, waits for the button and has Pay throw out the coins. It reads the game's jelly and coins
 * but does not change them; owed and Taken only steer what is shown. A press is remembered for
 * good, so an instance is meant for one Convert.
 */
namespace Lumipa.Runner;

/// <summary>The machine that is hungry for jelly. It swallows all of it and lights its stars; the child presses its button, and out come the coins.</summary>
public sealed class JellyConverter : Component
{
    const int PerStar = 200, Stars = 5, CoinsPerStar = 3, JellyASecond = 30;
    const float EachStar = 0.5f, Apart = 0.5f, Dark = 0.6f, Flies = 0.35f, Row = -2.95f;
    static readonly Vector2 mouth = new(0, 1.95f), chute = new(0, -1.5f);
    static readonly string[] colors = ["red", "orange", "yellow", "green", "blue", "violet"];

    readonly GameManager game = GameManager.Instance;
    readonly Node machine = new("machine"), body = new("body"), coinPlace;
    readonly Dusk dusk = new() { Depth = Dark, Group = Layers.Interface, Order = -1 };
    readonly Sprite face = new(Face("smile")) { Group = Layers.Interface };
    readonly Node[] stars = new Node[Stars];
    readonly CustomUIButton button = new() { activeSize = 0.9f, Enabled = false };
    readonly IdleHint pulses = new() { Every = 4, Sound = "boss_1_converter_guide", Enabled = false }, shows = new() { First = 9, TapsAt = Vector2.Zero, Enabled = false };
    readonly RewardCounter coins;
    /// <summary>
    /// Coins that have not yet landed in the counter; also how many Pay throws out.
    /// </summary>
    int owed;
    bool isPressed;

    public required RewardCounter Jelly { get; init; }

    /// <summary>So much of the jelly it has swallowed.</summary>
    public int Taken { get; private set; }

    public JellyConverter()
    {
        // Made here because a field initializer cannot refer to owed. The counter leaves out what
        // is still in the air: with 50 coins and 6 owed it stands at 44, and reaches 50 with the
        // last one.
        coins = new() { Total = () => GameManager.Coins - owed, Most = 9999 };
        coinPlace = new Node("coins") { coins };
    }

    static Picture Face(string mouth) => new Picture("runner/boss/machine/machine#face").With("mouth", mouth);

    protected override void OnCreate()
    {
        Node.Add(new Node("dusk") { dusk });
        body.Add(new Node("tin") { new Sprite("runner/boss/machine/machine#tin") { Group = Layers.Interface } }, new Node("face") { face });
        for (int i = 0; i < Stars; i++)
        {
            // Runs from -2 to 2 around the middle star; its square lowers the outer ones by 0.16,
            // which bends the row into an arch.
            float x = i - (Stars - 1) / 2f;
            stars[i] = new Node("star", 0.62f * x, -0.62f - 0.04f * x * x) { new Sprite("cast/ui/star:gold") { Group = Layers.Interface, Pivot = new(0.5f) } }.Hidden();
            body.Add(stars[i]);
        }
        button.onComplete += () => isPressed = true;
        var tickles = new Ticklish("boss_1_converter_guide");
        tickles.Tickled += () => { if (button.Enabled) button.Node.PulseTwice(); };             // not here, there!
        body.Add(new Box(3.6f, 3.5f), tickles);
        machine.Add(body, new Node("button", 2.66f, -0.15f) { new Sprite("runner/boss/machine/button") { Group = Layers.Interface, Pivot = new(0.5f) }, new Circle(0.75f), button, pulses, shows });
        Node.Add(machine.Hidden());
        Node.Add(new Node("counter") { new Anchor(Edge.TopRight, -2.4f, -0.52f), coinPlace.Hidden() });
    }

    /// <summary>From the first bite to the last coin.</summary>
    public async Flow Convert()
    {
        // Whole stars only: 450 jelly gives 2 and so 6 coins, 1300 would give 6 stars but is held
        // at 5. Below 200 there are none, yet the button must still be pressed.
        int lit = Math.Min(game.jellyPoint / PerStar, Stars);
        owed = lit * CoinsPerStar;
        dusk.Fall();
        Sounds.Play("boss_1_converter_appear");
        await machine.PopIn(1, 0.5f);
        machine.Bob(0.12f, 2.4f);
        await Swallow(lit);
        button.Enabled = pulses.Enabled = shows.Enabled = true;
        await Until(() => isPressed);
        button.Enabled = pulses.Enabled = shows.Enabled = false;
        await Pay();
        Sounds.Play("boss_1_converter_disappear");
        dusk.Lift();
        await machine.PopAway(0.5f);
    }

    async Flow Swallow(int lit)
    {
        face.Picture = Face("oh");
        using var chews = body.Breathe(1.04f, 0.12f);
        // Without a star it still chews for half a second, so that even a little jelly is seen
        // going in.
        float seconds = Math.Max(EachStar, lit * EachStar);
        Sounds.Play("boss_1_converter_star_input");
        int all = game.jellyPoint;
        Taken = all;
        // The time is shared out over the jelly: 600 make 3 stars, 1.5 seconds and 0.0025 for
        // each. The Max keeps an empty jar from dividing by zero. All three have to end before the
        // face laughs.
        await All(Jelly.Run(Jelly.Count(seconds / Math.Max(1, all))), Suck(seconds), Light(lit));
        face.Picture = Face("laugh");
        body.Scale = Vector2.One;
    }

    async Flow Suck(float seconds)
    {
        // For 1.5 seconds that is 45 jellies, with a sound at every third. Their flights are not
        // awaited, so the last are still on their way when this ends.
        for (int i = 0; i < seconds * JellyASecond; i++)
        {
            var jelly = new Node("jelly", Jelly.Place.X, Jelly.Place.Y) { new Sprite("runner/common/jelly:" + colors[i % colors.Length]) { Group = Layers.Interface, Order = 1, Pivot = new(0.5f) } };
            Node.Add(jelly);
            jelly.TurnBy(200, Flies);
            jelly.JumpTo(machine.Position + mouth, 1, Flies).Ease(Linear).OnDone(jelly.Destroy);
            if (i % 3 == 0) Sounds.Play("boss_1_converter_star_count");
            await Seconds(1f / JellyASecond);
        }
    }

    async Flow Light(int lit)
    {
        // One star every half second, the same measure Swallow takes its time from, so the last
        // lights up as the swallowing ends.
        for (int i = 0; i < lit; i++)
        {
            await Seconds(EachStar);
            Sounds.Play("boss_1_converter_star_on");
            stars[i].PopIn(0.62f, 0.3f);
            Effects.Play(Effects.Sparkle(size: 0.5f), stars[i].WorldPosition, Shelf.Guide, Layers.Interface);
        }
    }

    /// <summary>The coin counter takes the place of the jelly's; coins hop out in a row, and from its end they fly up there.</summary>
    async Flow Pay()
    {
        Sounds.Play("boss_1_converter_button");
        Sounds.Play("boss_1_converter");
        Sounds.Play("boss_1_converter_change");
        using var rattles = body.TurnTo(2, 0.06f).Swings();
        Jelly.Node.MoveBy(0, 2, 0.4f).Ease(InBack);
        coinPlace.Active = true;
        coinPlace.SlideIn(new(0, 2), 0.6f);
        var row = new List<Node>();
        // Here owed still stands still, as no coin has flown. The second loop goes over the row
        // instead, because owed shrinks while it runs.
        for (int i = 0; i < owed; i++)
        {
            Sounds.Play("boss_1_converter_coin");
            var coin = new Node("coin", machine.Position.X + chute.X, machine.Position.Y + chute.Y) { new Sprite("cast/ui/coin") { Group = Layers.Interface, Order = 2, Pivot = new(0.5f) } }.Sized(0.4f);
            Node.Add(coin);
            row.Add(coin);
            coin.ScaleTo(0.72f, 0.3f);
            coin.JumpTo(new((i - (owed - 1) / 2f) * Apart, Row), 0.9f, 0.35f);
            body.Squash(0.04f);
            await Seconds(0.1f);
        }
        await Seconds(0.5f);
        foreach (var coin in Enumerable.Reverse(row))
        {
            coin.JumpToWorld(coins.Place, 0.8f, 0.45f).Ease(InQuad).OnDone(() =>
            {
                Sounds.Play("boss_1_converter_coin_input");
                // Must come before the counter runs, which otherwise would find no new total to
                // count up to.
                owed--;
                coins.Run(coins.Count(0.01f));
                coins.Node.Squash(0.08f);
                coin.Destroy();
            });
            await Seconds(0.08f);
        }
        // The last coin needs 0.45 seconds and has had 0.08, so this wait also makes sure that all
        // have landed before Convert goes on.
        await Seconds(0.9f);
    }
}
