/*
 * Gives each picture of the story a backdrop and a front layer that drift against each other while
 * a line is spoken. OnCreate builds the layers and calls Fill, where each kind of picture puts its
 * figures in the front; Tell then starts the drift, runs Happen beside the voice and returns when
 * the line is over. The picture must have been created before Tell is called, as Happen may use
 * what Fill has made.
 */
namespace Lumipa.Runner;

/// <summary>One picture of the story: its place slides slowly one way, and who is in it the other.</summary>
public abstract class StoryPicture(string place) : Component
{
    /// <summary>
    /// The back travels 0.45, from -0.225 to 0.225, and the front 0.9 the other way, which gives
    /// the picture its depth. Least is the shortest time a picture stays, in seconds.
    /// </summary>
    const float Slides = 0.45f, Least = 2.6f;

    readonly Node back = new("back"), front = new("front");

    /// <summary>
    /// Functions, not pictures, so that each is made when its turn comes. The intro counts the
    /// narrator's lines by position here, so a change of order needs the same change in the
    /// recordings.
    /// </summary>
    public static readonly IReadOnlyList<Func<StoryPicture>> All = [() => new RascalsCome(), () => new JellyIsGone(), () => new FriendsAreCaught(), () => new NuvaGetsReady()];

    protected Node Front => front;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = 1 });
        back.Add(new Backdrop("runner/intro/" + place));
        (back.Position.X, front.Position.X) = (-Slides / 2, Slides);
        Node.Add(back, front);
        Fill();
    }

    /// <summary>Who is in it.</summary>
    protected abstract void Fill();

    /// <summary>What happens while the line is spoken.</summary>
    protected virtual async Flow Happen() => await NextFrame;

    public async Flow Tell(string line)
    {
        // The drift lasts 5.2 seconds, twice the shortest stay, so after a short line the picture
        // is still moving while the next one fades in over it.
        back.MoveX(Slides / 2, 2 * Least).Ease(Linear);
        front.MoveX(-Slides, 2 * Least).Ease(Linear);
        // Disposed when Tell returns: whatever Happen hasn't done by then is cut off.
        using var happens = Run(Happen());
        await All(Sounds.Play(line), Seconds(Least));
    }

    /// <summary>Somebody who does one thing all the time.</summary>
    protected Puppet Put(Puppet who, string clip, float x, float y, float height, int order = 5)
    {
        (who.Height, who.Order) = (height, order);
        who.Play(clip, loop: true);
        front.Add(new Node(clip, x, y) { who });
        return who;
    }
}

/// <summary>Six of them, out of the sky, each in a bubble of jelly and very pleased.</summary>
public sealed class RascalsCome() : StoryPicture("sky")
{
    /// <summary>
    /// The place in this list also chooses colour, clip and falling time.
    /// </summary>
    static readonly (string World, float X, float Y, float Size)[] all =
        [("city", 0.1f, -0.6f, 0.6f), ("ocean", -3.7f, 0.9f, 0.4f), ("themepark", 3.1f, 1.3f, 0.4f), ("snowland", -4.8f, -1.6f, 0.34f), ("desert", 4.8f, -1.2f, 0.36f), ("space", -1.5f, 2, 0.28f)];
    /// <summary>
    /// Read by index without wrapping, so there must be at least as many colours as worlds; the
    /// clips below do wrap.
    /// </summary>
    static readonly Color[] colors = [Paint.Pink, Paint.Teal, Paint.Orange, Paint.Sky, Paint.Yellow, Paint.Lime];
    static readonly string[] clips = ["joy", "win", "laugh"];

    /// <summary>In a bubble that is 1 wide.</summary>
    const float Tall = 1.67f;

    protected override void Fill()
    {
        foreach (var (i, (world, x, y, size)) in all.Index())
        {
            // One bubble takes up three layers, from order to order + 2. The others fill 5 to 7,
            // so the city's starts at 8 and lies wholly in front.
            int order = world == "city" ? 8 : 5;
            var bubble = new Node(world, x, y + 4.5f) { new Sprite("runner/common/bubble") { Order = order, Color = colors[i] } }.Sized(4.4f * size);
            var rascal = new Puppet($"runner/worlds/{world}/boss/boss") { Height = Tall, Order = order + 1 };
            rascal.Play(clips[i % clips.Length], loop: true);
            // Hung on the bone, the glass follows the belly as the rascal moves.
            rascal.Bone("belly").Add(new Node("glass") { new Sprite("runner/boss/glass") { Order = order + 1 } }.Sized(0.4f));
            bubble.Add(new Node("rascal") { rascal });
            bubble.Add(new Node("gleam") { new Sprite("runner/common/bubble") { Order = order + 2, Color = Color.White.Fade(0.3f) } });
            Front.Add(bubble);
            // Each falls 4.5 and lands 0.2 seconds after the one before: the city's after 1.6, the
            // last after 2.6, just within the shortest stay. The bobbing waits for the landing, so
            // that it doesn't pull against the fall.
            bubble.MoveY(y, 1.6f + 0.2f * i).Ease(OutBack).OnDone(() => bubble.Bob(0.25f, 1.6f + 0.2f * i));
        }
    }
}

/// <summary>Whatever was sweet flies up and away.</summary>
public sealed class JellyIsGone() : StoryPicture("market")
{
    static readonly Picture[] sweets = [.. "red orange yellow green blue violet big nuva bimo".Split(' ').Select(skin => new Picture("runner/common/jelly:" + skin))];

    protected override void Fill()
    {
        Front.Add(new Node("stall", 0.2f, -2.3f) { new Sprite("runner/hub/stall") { Order = 4 } }.Sized(1.9f));
        // The angles lie around straight up, and the pull is upwards too, so the sweets get faster
        // as they rise instead of falling back.
        Front.Add(new Node("jelly", 0.2f, -0.6f) { new Particles(new()
        {
            Pictures = sweets, Rate = 16, Life = (1.4f, 2), Spread = new(2, 0.3f), Angle = (70, 110), Speed = (2.5f, 4), Pull = new(0, 2.5f), Size = (0.8f, 1.3f), Spin = (-160, 160), Growth = (0.6f, 1, 1),
        }) { Order = 6 } });
        Put(new("tovu"), "scream", -2.9f, -2.7f, 2.9f);
        Put(new("piru"), "cry", 3, -2.75f, 2.2f);
        // These two stand a layer behind the first two.
        Put(new("marro"), "sorry", 4.9f, -2.4f, 3.3f, order: 4);
        Put(new("qern"), "surprise", -4.8f, -2.35f, 2.8f, order: 4);
    }
}

/// <summary>Diro behind bubbles, Bimo behind ice, Wumwum behind light.</summary>
public sealed class FriendsAreCaught() : StoryPicture("cages")
{
    protected override void Fill()
    {
        foreach (var (i, (hero, world)) in Cage.Prisoners.Index())
        {
            var cage = new Cage(hero, world);
            // Puts the cages at -4, 0 and 4, the middle one 0.3 higher.
            Front.Add(new Node("cage", 4 * (i - 1), -2.7f + 0.3f * (i % 2)) { cage }.Sized(1.22f));
            cage.Prisoner.Play(i switch { 0 => "sad", 1 => "no", _ => "hungry" }, loop: true);
        }
    }
}

/// <summary>Somebody has seen it all. One turn behind stars, and she is a hero.</summary>
public sealed class NuvaGetsReady() : StoryPicture("wardrobe")
{
    Puppet nuva = null!;

    protected override void Fill()
    {
        // Kept in a field because Happen dresses this same puppet later.
        nuva = Put(new("nuva") { Skin = "plain" }, "curious", 0, -2.8f, 4.2f);
        Front.Add(new Node("later") { new Puppet("nuva") { Skin = "type_0", Height = 4.2f } }.Hidden());
    }

    protected override async Flow Happen()
    {
        // Must stay below the shortest stay of 2.6 seconds, or a short line would end the picture
        // before she has changed.
        await Seconds(1.9f);
        Effects.Play(Effects.Puff(size: 2.4f), nuva.Node.WorldPosition + new Vector2(0, 2), 8);
        Effects.Play(Effects.Burst(Paint.Yellow, 1.8f), nuva.Node.WorldPosition + new Vector2(0, 2), 9);
        // The skin changes at once, hidden by the puff and the burst, which are drawn on 8 and 9
        // while she stands on 5.
        nuva.Skin = "type_0";
        nuva.Play("pose");
        nuva.Queue("proud", loop: true);
    }
}
