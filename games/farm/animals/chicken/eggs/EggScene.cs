namespace Lumipa.Farm;

/// <summary>A night in the hen house: nests are laid, hens are seated, the lamp is put out, and in the dark they lay.</summary>
[Scene("Haymoor_game03_egg")]
public sealed class EggScene : HarvestScene
{
    internal const string Art = "farm/animals/chicken/eggs/";
    /// <summary>What is still seen when the light is out.</summary>
    internal const int InTheDark = Shelf.Near + 6;
    const float Night = 0.84f;
    static readonly Vector2[] boxes = [new(-4.3f, -0.2f), new(-2, -0.2f), new(0.3f, -0.2f), new(-4.3f, -2.76f), new(-2, -2.76f), new(0.3f, -2.76f)];

    readonly List<EggNest> nests = [];
    readonly List<EggChicken> chickens = [];
    readonly SleepyHen sleepy = new();
    readonly EggLight eggLight = new();
    readonly Dusk night = new() { Order = Shelf.Near + 5, Depth = Night };
    readonly Sprite window = new(Art + "window");

    protected override AnimalKind Kind => ChickenScene.Hens;

    /// <summary>It leads back to the yard by itself.</summary>
    protected override string? BackSign => null;

    protected override void Build()
    {
        base.Build();
        Add(new Node("place") { new Backdrop(Art + "house") });
        Add(new Node("window", 4.05f, 1.5f) { window }.Sized(0.85f));
        foreach (var (i, place) in boxes.Index()) Add(new Node($"box {i}", place.X, place.Y) { new NestPosition { LooksLeft = i % 3 > 0 } });
        Add(new Node("lamp", 2.3f) { eggLight }.Hidden());
        Add(new Node("night") { night });
        foreach (int slot in Owned)
        {
            var (nest, eyes) = (new EggNest(), new NightEyes());
            var chicken = new EggChicken { Index = slot, Eyes = eyes };
            Add(new Node("nest") { new SortGroup(), new Box(1.7f, 0.9f) { Offset = new(0, 0.35f) }, nest }.Hidden());
            Add(new Node("hen") { new SortGroup(), new Circle(0.8f) { Offset = new(0, 0.85f) }, chicken }.Hidden());
            Add(new Node("eyes") { eyes }.Hidden());
            nests.Add(nest);
            chickens.Add(chicken);
        }
        if (chickens.Count > 0) Add(new Node("sleepy", 2.45f, -2.75f) { sleepy });
    }

    protected override async Flow Reap()
    {
        foreach (var nest in nests) await Place(nest);
        sleepy.Leave();
        await Seconds(1);
        Sounds.Play("narr_farm_12");
        foreach (var chicken in chickens)
        {
            await Place(chicken);
            Sounds.Loop("chicken_2_ambiance", true);
        }
        await PutOutTheLight();
        Keep();
        await LayEggs();
    }

    async Flow Place(Tool tool)
    {
        await Seconds(0.5f);
        await Offer(tool);
        await tool.UntilLanded();
    }

    async Flow PutOutTheLight()
    {
        await Seconds(1);
        foreach (var chicken in chickens) chicken.SetLight();
        Sounds.Loop("chicken_2_angry", true);
        await eggLight.Show();
        await eggLight.UntilOff();
        Sounds.Loop("chicken_2_ambiance", false);
        Sounds.Loop("chicken_2_angry", false);
    }

    async Flow LayEggs()
    {
        night.Fall(1);
        window.Order = InTheDark;       // the moon goes on shining
        foreach (var chicken in chickens)
        {
            chicken.Relax();
            chicken.Eyes.Node.Active = true;
            chicken.Eyes.Node.PopIn(1, 0.4f);
            Sounds.Play("eyes_open");
            await Seconds(0.15f);
        }
        Sounds.Play("hen_giggle");
        var gifts = Run(Give(chickens.Select(chicken => chicken.MakeEgg(Harvest))));
        await Until(() => Harvest.Gifts.Count == chickens.Count);
        await All(gifts, Roll(Harvest.Gifts[0]));
        Run(Harvest.Fetch());
        await WakeUp();
    }

    /// <summary>One egg does not want to stay where it is, and all eyes go with it.</summary>
    async Flow Roll(Node egg)
    {
        foreach (var chicken in chickens) chicken.Eyes.Watches = egg;
        await egg.JumpTo(new(1.9f, -2.9f), 0.8f, 0.6f);
        Sounds.Play("egg_rolls");
        egg.TurnBy(-720, 1.1f).Ease(OutQuad);
        await egg.MoveX(5, 1.1f).Ease(OutQuad);
        Sounds.Play("hen_giggle");
        foreach (var chicken in chickens) chicken.Eyes.Look = "happy";
        await egg.Rattle(0.1f);
    }

    async Flow WakeUp()
    {
        window.Picture = Art + "window:morning";
        night.Lift(0.7f);
        foreach (var chicken in chickens)
        {
            chicken.Eyes.Node.PopOut(0.3f);
            chicken.PlayGood();
        }
        Sounds.Play("narr_farm_13");
        Sounds.Play("chicken_2_chicken_joy");
        Sounds.Play("chicken_2_particle");
        Effects.Celebrate();
        await Seconds(3);
    }
}
