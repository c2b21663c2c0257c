namespace Lumipa.Farm;

/// <summary>What the bag has to offer: four seeds, each with its price, and a lock as long as the coins are short.</summary>
public sealed class SeedBar : Component
{
    const float Step = 1.02f, Size = 0.78f, Coming = 0.3f;
    readonly List<(Node Seed, Node Padlock)> seeds = [];
    readonly Node tray = new Node("tray").Hidden(), pointer = new("pointer");
    Node wanted = null!;

    public PlotKind Kind { get; set; } = null!;
    public bool IsOpen { get; private set; }

    /// <summary>What was bought, and where it lay.</summary>
    public (int Crop, Vector2 Place)? Chosen { get; private set; }

    static FarmData Farm => FarmData.Instance;

    protected override void OnStart()
    {
        tray.Add(new Sprite(PlotScene.Art + "seeds"));
        foreach (var (i, crop) in Kind.Crops.Index())
        {
            var input = new UserInput { useClick = true };
            var padlock = new Node("lock", 0.2f, 0.1f) { new Sprite("cast/ui/lock") }.Sized(0.5f);
            var seed = new Node("seed", (i - (Kind.Crops.Length - 1) / 2f) * Step, 0.1f)
            {
                new Circle(0.5f), input, new Node("picture") { new Sprite(crop.Fruit) }.Sized(Size), padlock,
                new Node("price", 0, -0.6f) { new PriceTag { Read = () => (Kind.Price(i), CanPay(i)) } }.Sized(0.8f),
            };
            input.onPress += _ => seed.ScaleTo(1.1f, 0.1f);
            input.onRelease += _ => { if (input.IsEnter) Buy(i); };
            input.Ended += _ => seed.ScaleTo(1, 0.1f);
            seeds.Add((seed, padlock));
            tray.Add(seed);
        }
        pointer.Add(new IdleHint { Show = () => wanted.PulseTwice(), TapsAt = Vector2.Zero, First = 1.5f, Sound = "bee_2_bees_guide" });
        tray.Add(pointer);
        Node.Add(tray);
    }

    /// <summary>The first one costs nothing.</summary>
    public Node Seed(int crop) => seeds[crop].Seed;

    bool CanPay(int crop) => Farm.saveData.money >= Kind.Price(crop);

    /// <summary>Of all that can be paid, the one of which there is least, in the barn and on the ground.</summary>
    int Rarest => Enumerable.Range(0, seeds.Count).Where(CanPay).MinBy(i => Farm.saveData.itemCounts[Kind.Crops[i].Item] + Kind.Record(Farm.saveData).Seed.Count(crop => crop == i));

    protected override void OnUpdate()
    {
        if (!tray.Active) return;
        foreach (var (i, (seed, padlock)) in seeds.Index())
        {
            padlock.Active = !CanPay(i);
            seed.Find("picture")!.Alpha = padlock.Active ? 0.45f : 1;
        }
    }

    public void Open()
    {
        IsOpen = true;
        wanted = seeds[Rarest].Seed;
        pointer.Position = wanted.Position;
        tray.PopIn(1, Coming);
    }

    public void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        tray.ScaleTo(0, Coming).OnDone(() => tray.Active = IsOpen);
    }

    void Buy(int crop)
    {
        if (!IsOpen || Chosen is not null) return;
        var (seed, padlock) = seeds[crop];
        if (!CanPay(crop))
        {
            Sounds.Play(Kind.Sound("seed_lock"));
            padlock.Protest(4);
            return;
        }
        FirebaseManager.Instance.CoinLoss(Kind.Name, Kind.Price(crop));
        Farm.ChangeMoney(-Kind.Price(crop));
        Chosen = (crop, seed.WorldPosition);
    }

    /// <summary>The bag gives it, and closes.</summary>
    public (int Crop, Vector2 Place) Take()
    {
        var chosen = Chosen!.Value;
        Chosen = null;
        Close();
        return chosen;
    }
}
