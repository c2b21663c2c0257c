namespace Shell;

/// <summary>Milk and syrup are emptied into a bowl in any order, then all is stirred.</summary>
public sealed class KitchenCorner : Corner
{
    readonly MixingBowl bowl = new() { Holds = ["flour"] };
    readonly Tool[] things = [new() { ShowsWay = true }, new() { ShowsWay = true }];
    readonly Batch batch;
    readonly BakingRub whisk;

    public KitchenCorner()
    {
        batch = new() { Tools = things, Use = (thing, _) => Empty(thing.Node) };
        whisk = new() { Looks = ["cast/kitchen/whisk"], Spot = bowl.Mix(2), Over = bowl.Inside, Bowl = bowl, Noise = "sandbox_whisk" };
    }

    public override string Title => "MixingBowl, Pouring, Batch, BakingRub";
    public override string Task => "Pour both into the bowl, then stir";

    async Flow Empty(Node thing)
    {
        await thing.Get<Pouring>()!.Into(bowl.Node, bowl.Inside.WorldPosition);
        if (thing.Name == "milk") bowl.Put("milk");
        else bowl.Dough = "pink";
        await thing.PopOut(0.3f);
        thing.Destroy();
    }

    protected internal override void Build()
    {
        Add(new Node("bowl", -1, -3) { bowl }.Sized(0.8f));
        foreach (var (i, name) in new[] { "milk", "bottle" }.Index())
            Add(new Node(name, 2.6f + i * 1.5f, -1.6f) { things[i], new Box(1.4f, 2), new Sprite("cast/kitchen/" + name) { Order = Shelf.Held }, new Pouring { Lip = new(0, 1.1f), Color = i == 0 ? Paint.White : Paint.Pink } });
        Add(new Node("steps") { batch, whisk });
    }

    protected override void OnStart() => Run(Cook());

    async Flow Cook()
    {
        await batch.UntilAllAreUsed();
        await whisk.Play();
        Effects.Play(Effects.Rays(), bowl.Inside.WorldPosition);
    }

    public override void Try(Play play)
    {
        play.Drag(things[1], bowl.Mouth);
        play.Drag(things[0], bowl.Mouth);
        play.Wait(1.6f);
        play.Picture("sandbox_pour");
        var tool = play.The<Tool>("tool");
        play.Until(() => tool.IsReady, "the whisk is there");
        play.Rub(tool, 3);
        play.Until(() => !tool.IsOn, "all is stirred, and the whisk has left");
    }
}
