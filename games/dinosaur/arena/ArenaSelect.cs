/*
 * Lets the child put a dinosaur into the ring and start the fight. OnCreate builds one slot per
 * species; a touch on a grown one goes to Select, which remembers it in chosen, sends it to
 * Arena.Enter and brings up the large button. That button sets isDone, for which Choose has been
 * waiting, and Choose then locks and clears away the row. Because the button stays inactive until
 * the first selection, Arena.Mine is set by the time Choose uses it.
 */
namespace Lumipa.Dinosaur;

/// <summary>A row of ten: whoever has grown leaps into the ring when it is touched, and a large button sends both into the fight.</summary>
public sealed class ArenaSelect : Component
{
    const float Apart = 1.2f, Low = -2.88f, Head = 1.08f;
    static readonly Color unknown = Color.FromHex("#D9C6E2");
    readonly Node row = new("row"), go;
    readonly List<Node> slots = [];
    Species? chosen;
    bool isDone;

    public required Arena Arena { get; init; }

    public ArenaSelect() => go = Buttons.Make("cast/ui/button:play", new Circle(0.62f), () => isDone = true);

    protected override void OnCreate()
    {
        row.Add(new Node("board", 0, Low) { new Panel("cast/ui/bar:violet", new(0.6f)) { Size = new(12.5f, 1.42f), Order = Shelf.Menu } });
        foreach (var kind in Enum.GetValues<Species>()) row.Add(Slot(kind));
        Node.Add(row);
        go.Add(new IdleHint { Every = 3, TapsAt = Vector2.Zero, Sound = "arena_1_select_guide" });
        Node.Add(new Node("go", 0, -0.35f) { go }.Sized(1.35f));
        go.Active = false;
        Node.Add(new Node("sparks") { new TouchSparks { Color = Paint.Yellow } });
    }

    Node Slot(Species kind)
    {
        int level = Herd.Instance.LevelOf(kind);
        var face = level == 0 ? kind.Shape(unknown) : new Picture($"cast/dinosaurs/{kind}#skull:{SpeciesTraits.SkinAt(level)}").Trimmed();
        // The longer side is fitted to 1.08, so tall and wide heads take up the same room.
        var head = new Node("head") { new Sprite(face) { Order = Shelf.Menu + 2, Pivot = new(0.5f) } }.Sized(Head / Math.Max(face.Size.X, face.Size.Y));
        var touch = new UserInput { useClick = true };
        // The enum's number gives the place: 0 sits at -5.4 and 9 at 5.4, which centres ten slots
        // 1.2 apart.
        var slot = new Node(kind.ToString(), ((int)kind - 4.5f) * Apart, Low) { touch, new Box(Apart, 1.35f), new Sprite("cast/ui/slot:plain") { Order = Shelf.Menu + 1, Pivot = new(0.5f) }, head };
        touch.onPress += _ =>
        {
            if (level == 0) { Sounds.Play("arena_1_dino_empty"); slot.Refuse(); }
            else Select(kind, level, slot);
        };
        if (level > 0)
        {
            slot.Add(new Node("hint") { new IdleHint { Every = 3, TapsAt = Vector2.Zero, Show = () => head.PulseTwice(), Sound = "arena_1_dino_guide" } });
            // Slots without a grown dinosaur stay out of this list: they have no hint, and Select
            // looks for one in each entry.
            slots.Add(slot);
        }
        return slot;
    }

    void Select(Species kind, int level, Node slot)
    {
        slot.Squash(0.12f);
        Sounds.Play("arena_1_dino_select");
        // Touching the same one again makes it roar instead of leaping in a second time.
        if (chosen == kind) { Arena.Mine?.Roar(); return; }
        foreach (var other in slots)
        {
            other.Get<Sprite>()!.Picture = other == slot ? "cast/ui/slot:on" : "cast/ui/slot:plain";
            other.Find("hint")!.Active = false;
        }
        if (chosen is null) go.PopIn(1, 0.5f);
        chosen = kind;
        Arena.Enter(new() { dinosaur = kind, level = level }, isLeft: true);
    }

    /// <summary>Over when somebody stands in the ring and the child wants to begin.</summary>
    public async Flow Choose()
    {
        FirebaseManager.Instance.SessionStart("ArenaSelect");
        Sounds.Play("narr_dino_32");
        await Until(() => isDone);
        FirebaseManager.Instance.ContentsClick_Dinosaur($"ArenaSelect_{chosen}", ignorePlayTime: true);
        FirebaseManager.Instance.ContentsClick_Dinosaur("ArenaBattle", ignorePlayTime: true);
        Sounds.Play("arena_1_dino_choose");
        Effects.Play(Effects.Burst(Paint.Yellow, 1.2f), go.WorldPosition);
        // Locked before the pause, so that a late touch can't exchange the dinosaur that is about
        // to be announced.
        foreach (var touch in row.All<UserInput>()) touch.Interactable = false;
        Arena.Mine!.Roar();
        await Seconds(0.7f);
        go.PopAway(0.3f);
        await row.SlideOut(new(0, -2), 0.5f);
        Node.Active = false;
    }
}
