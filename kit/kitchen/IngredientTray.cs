namespace PlayKit;

/// <summary>Ingredients lie ready beside a bowl and go into it, in any order: what can be poured runs out, butter slides off its dish.</summary>
/// <param name="sounds">Its family of keys: "baking" has <c>baking_ingredient_select</c>, <c>baking_milk_pour</c> and so on.</param>
/// <param name="things">By their names in <c>cast/kitchen</c>, with a skin where one is wanted, as <c>butter:cut</c>; up to four.</param>
public sealed class IngredientTray(MixingBowl bowl, string sounds, params IReadOnlyList<string> things) : Step
{
    const float Room = 1.3f;
    static readonly Vector2 aside = new(10, 0);
    static readonly Vector2[] places = [new(2.9f, -0.5f), new(4.8f, -0.55f), new(3.1f, -2.6f), new(5.1f, -2.5f)];

    /// <summary>How high the lip of each is, and how far beside the middle it is emptied: a quick hand brings several at once, and all are seen.</summary>
    static readonly Dictionary<string, (float Lip, float Beside)> poured = new() { ["milk"] = (1.1f, 0.4f), ["sugar"] = (0.9f, -1.2f), ["salt"] = (0.85f, -0.5f) };
    static readonly Vector2 butterDish = new(1.4f, 3.1f);
    readonly Node tray = new("ingredients");
    readonly Tool[] tools = [.. things.Select(_ => new Tool { Sound = ToolSounds.Of(sounds + "_ingredient") with { Appear = "" }, ShowsWay = true, ComesToFront = true })];

    protected override void OnCreate()
    {
        foreach (var (i, name) in things.Index())
        {
            var thing = new Node(name, places[i].X, places[i].Y) { tools[i], new Box(poured.ContainsKey(name) ? 1.5f : 2.3f, 1.9f) };
            if (poured.TryGetValue(name, out var way)) thing.Add(new Sprite("cast/kitchen/" + name), new Pouring { Lip = new(0, way.Lip), Tilt = 115, Height = 1.5f, Sound = $"{sounds}_{name}_pour", Grains = name == "milk" ? null : grains });
            else thing.Add(new Node("dish") { new Sprite($"cast/kitchen/{Key(name)}#dish") }, new Node("block") { new Sprite($"cast/kitchen/{Key(name)}#block{name[Key(name).Length..]}") });
            tray.Add(thing);
        }
        Add(tray.Hidden());
    }

    /// <summary>Its name without its skin.</summary>
    static string Key(string thing) => thing.Split(':')[0];

    static readonly Emitter grains = new()
    {
        Pictures = [Picture.Of(new(0.12f), p => p.Circle(Vector2.Zero, 0.05f, Color.White))], Rate = 90, Life = (0.4f, 0.5f), Spread = new(0.3f, 0.05f), Angle = (255, 285), Speed = (0.5f, 1.4f), Pull = new(0, -9), Growth = (1, 1, 1),
    };

    public override async Flow Play()
    {
        var batch = new Batch { Tools = tools, Use = (thing, _) => Empty(thing.Node) };
        Add(batch);
        Sounds.Play(sounds + "_ingredient_appear");
        tray.Active = true;
        float place = bowl.Node.Position.X;
        bowl.Node.MoveX(place - Room, 0.7f).Ease(InOutQuad);            // makes room
        await tray.SlideIn(aside);
        await batch.UntilAllAreUsed();
        await bowl.Node.MoveX(place, 0.6f).Ease(InOutQuad);
    }

    async Flow Empty(Node thing)
    {
        if (thing.Get<Pouring>() is { } pouring) await pouring.Into(bowl.Node, bowl.Inside.WorldPosition + new Vector2(poured[thing.Name].Beside, 0), bowl.Comes(thing.Name));
        else await Slide(thing);
        Sounds.Play(sounds + "_ingredient_disappear");
        thing.SlideOut(aside, 0.6f).OnDone(thing.Destroy);
    }

    async Flow Slide(Node dish)
    {
        await dish.MoveToWorld(bowl.Inside.WorldPosition + butterDish, 0.4f).Ease(InOutQuad);
        await dish.TurnTo(35, 0.35f);
        Sounds.Play($"{sounds}_{Key(dish.Name)}_pour");
        var block = dish.Find("block")!;
        block.MoveInto(Node);
        block.TurnTo(0, 0.4f);
        await block.JumpToWorld(bowl.Inside.WorldPosition + new Vector2(0.7f, 0.1f), 0.3f, 0.45f);
        block.Destroy();
        bowl.Put(dish.Name, 0);
        bowl.Node.Squash();
        await dish.TurnTo(0, 0.3f);
    }
}
