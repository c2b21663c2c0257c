namespace Lumipa.Farm;

/// <summary>A sheep at the barber's. Below its wool it is thin and wears funny pants: it shivers, looks at itself, and is proud.</summary>
/// <param name="index">Its slot in the yard, which tells its age.</param>
public sealed class HaircutSheep(int index, float tall) : Component
{
    const float Way = 15, Coming = 3, Pleasure = 0.5f, HeapSize = 0.45f;
    static readonly Vector2[] heap = [new(-0.22f, 0.1f), new(0.05f, 0.07f), new(0.46f, 0.14f), new(-0.1f, 0.25f), new(0.25f, 0.24f), new(-0.07f, 0.4f), new(0.15f, 0.4f)];
    readonly List<Node> cotton = [];
    readonly UserInput input = new() { useClick = true, Interactable = false };
    Puppet puppet = null!;
    float enjoysUntil;

    int Variant => AnimalKind.Variant(index);
    string Sound(string key) => $"sheep_2_sheep_{Variant + 1:00}_{key}";

    /// <summary>Its wool, patch by patch.</summary>
    public IReadOnlyList<WoolPatch> Patches { get; } = [.. SheepParts.Wool[AnimalKind.Variant(index)].Select((place, i) => new WoolPatch { Slot = $"wool_{i}", Place = place })];
    public IReadOnlyList<Node> CottonBalls { get; private set; } = [];
    public bool IsShorn => cotton.Count == Patches.Count;

    /// <summary>What it sees in the mirror.</summary>
    public Node Face => SheepParts.Of(Variant, "head", SheepParts.Head);

    protected override void OnCreate()
    {
        puppet = new("cast/farm/sheep") { Skin = SheepScene.Skins[Variant], Height = tall };
        Dress();
        Node.Depth = -Position.Y;
        Node.Add(new SortGroup { Order = 1 });
        Node.Add(new Node("puppet") { puppet });
        Node.Add(new Circle(0.35f * tall) { Offset = new(0, 0.4f * tall) });
        Node.Add(input);
        input.onPress += _ => Change();
        foreach (var patch in Patches)
        {
            var place = SheepParts.At(Variant, patch.Place, tall);
            patch.Touched += count => Pass(patch, isCut: count == patch.Times);
            Node.Add(new Node(patch.Slot, place.X, place.Y) { new Circle(0.1f * tall), patch });
        }
    }

    /// <summary>Comes in and holds still until all its wool is off.</summary>
    public async Flow BeShorn()
    {
        Sounds.Play(Sound("appear"));
        puppet.Play("02_haircut/walk", loop: true);
        Position.X -= Way;
        await Node.MoveBy(new(Way, 0), Coming).Ease(Linear);
        while (!IsShorn)
        {
            puppet.Play("02_haircut/idle", loop: true);
            await Until(() => Clock.Time < enjoysUntil);
            puppet.Play("02_haircut/close", loop: true);
            await Until(() => Clock.Time >= enjoysUntil || IsShorn);
        }
    }

    void Pass(WoolPatch patch, bool isCut)
    {
        enjoysUntil = Clock.Time + Pleasure;
        Sounds.Play(Sound("shave"));
        Sounds.Play("sheep_2_sheep_fur_remove");
        Effects.Play(Sheep.Wool(isCut ? 10 : 4), patch.Node.WorldPosition);
        if (isCut) CutOff(patch);
    }

    /// <summary>The patch comes off as it is and falls onto the heap at its feet.</summary>
    void CutOff(WoolPatch patch)
    {
        puppet.Slot(patch.Slot).Look = "off";
        var piece = SheepParts.Of(Variant, patch.Slot, patch.Place).Sized(tall / SheepParts.Tall);
        piece.Position = patch.Position;
        Node.Add(piece);
        piece.JumpTo(heap[cotton.Count], 0.5f, 0.6f).OnDone(() => piece.Squash(0.2f));
        piece.ScaleTo(HeapSize * tall / SheepParts.Tall, 0.6f);
        piece.TurnBy(Dice.Between(-120f, 120), 0.6f);
        cotton.Add(piece);
    }

    /// <summary>How cold it is! But how smart it looks!</summary>
    public async Flow LookAtItself()
    {
        await puppet.Play("surprise");
        Sounds.Play("sheep_shivers");
        puppet.Play("shiver", loop: true);
        await Seconds(1.5f);
        Sounds.Play(Sound("joy"));
        Effects.Play(Effects.Sparkle(size: 1.2f), Node.WorldPosition + new Vector2(0, tall / 2));
        puppet.Play("proud", loop: true);
        input.Interactable = true;
    }

    void Dress() => puppet.Slot("pants").Look = Dice.Pick([.. SheepParts.Pants.Where(p => p != puppet.Slot("pants").Look)]);

    /// <summary>Whoever touches it sees that it has more than one pair of pants.</summary>
    void Change()
    {
        Sounds.Play(Sound("shave"));
        Effects.Play(Effects.Puff(), Node.WorldPosition + new Vector2(0, tall / 3));
        Dress();
        puppet.Node.JumpTo(Vector2.Zero, 0.5f, 0.5f);
    }

    /// <summary>The heap bursts: one, two or three balls of wool.</summary>
    public void SetCottonBall()
    {
        foreach (var piece in cotton) piece.Destroy();
        Effects.Play(Sheep.Wool(14), Node.WorldPosition + new Vector2(0, 0.3f));
        CottonBalls = [.. Enumerable.Range(0, Variant + 1).Select(i => WoolBasket.Ball())];
        foreach (var (i, ball) in CottonBalls.Index())
        {
            ball.Position = new((i - Variant / 2f) * 0.55f, 0.3f);
            Node.Add(ball);
            ball.PopIn(ball.Scale.X, 0.5f);
        }
    }

    public void PlayDone()
    {
        input.Interactable = false;
        Sounds.Play(Sound("joy"));
        puppet.Play("02_haircut/good", loop: true);
    }
}
