namespace Lumipa.Birthday;

/// <summary>Things lie ready at the right and are emptied over something, in any order. To touch it is enough.</summary>
/// <param name="sounds">Their family of keys, as "pizza_1_ingredient".</param>
/// <param name="goal">What they are emptied into, and where, seen from its node.</param>
/// <param name="things">Each with its <see cref="Pouring"/>, and with what it does there as it runs out.</param>
public sealed class Emptying(string sounds, Node goal, Box place, params IReadOnlyList<(Node Thing, Action<float> Fill)> things) : Step
{
    const float First = 2.95f, Apart = 1.8f, Ground = -1.35f;
    static readonly Vector2 aside = new(8, 0);

    /// <summary>A quick hand brings several at once: they are emptied side by side.</summary>
    static readonly float[] beside = [0.5f, -1.1f];
    readonly Node tray = new("tray");
    readonly Tool[] tools = [.. things.Select(_ => new Tool { Sound = ToolSounds.Of(sounds) with { Appear = "" }, ShowsWay = true, ComesToFront = true })];

    /// <summary>One of them has been emptied.</summary>
    public event Action<Node>? Emptied;

    protected override void OnCreate()
    {
        foreach (var (i, (thing, _)) in things.Index())
        {
            thing.Position = new(First + Apart * i, Ground);
            thing.Add(tools[i], new Box(1.6f, 2.3f));
            tray.Add(thing);
        }
        Add(tray.Hidden());
    }

    public override async Flow Play()
    {
        var mouth = new Node("mouth") { new DropTarget { Reach = 0.4f, TakesAnyPart = true, Snaps = false, TakesHeldAfter = 0 }, place };
        goal.Add(mouth);
        var batch = new Batch { Tools = tools, Use = (tool, _) => Empty(tool.Node) };
        Add(batch);
        Sounds.Play(sounds + "_appear");
        tray.Active = true;
        await tray.SlideIn(aside);
        await batch.UntilAllAreUsed();
        mouth.Destroy();
    }

    async Flow Empty(Node thing)
    {
        var (number, (_, fill)) = things.Index().First(t => t.Item.Thing == thing);
        await thing.Get<Pouring>()!.Into(goal, goal.ToWorld(place.Offset) + new Vector2(beside[number % beside.Length], 0), fill);
        Emptied?.Invoke(thing);
        Sounds.Play(sounds + "_disappear");
        thing.SlideOut(aside).OnDone(thing.Destroy);
    }
}
