namespace Lumipa.Birthday;

/// <summary>A room in which something good to eat is made.</summary>
/// <param name="look">Which of its four looks the party kitchen has, or <see cref="Cart"/>.</param>
/// <param name="hasStove">The stove stands in its corner, unless an oven takes the room.</param>
public abstract class KitchenScene(string look, bool hasStove = true) : WorkScene
{
    protected const string Kitchen = "birthday/cooking/kitchen:";

    /// <summary>A cart at the fair instead.</summary>
    protected const string Cart = "cart";

    const float Largest = 1.3f, Closer = 1.4f;
    const int BehindFriend = -15, InFrontOfTable = -1;
    static readonly Vector2 TableCorner = new(-4.75f, -3.6f);

    /// <summary>White plates can be seen on them.</summary>
    protected static readonly Color Cards = Color.FromHex("#8FC3D6");

    /// <summary>Beside the gauge.</summary>
    protected override (Vector2 Foot, int Order) FriendPlace => (new(-3.95f, -0.9f), Workroom.BehindTable.Order);

    protected static PartyRecord Made => PartyData.Instance.saveData;

    protected override void Build()
    {
        Add(new Node("place") { new Workroom(look == Cart ? "birthday/popcorn/cart" : Kitchen + look) });
        if (hasStove) Add(new Node("stove") { new Backdrop("birthday/cooking/stove:" + look) { Order = BehindFriend } });
    }

    protected void AddSteps(params ReadOnlySpan<Step> steps) { foreach (var step in steps) Add(new Node("step") { step }); }

    /// <summary>The room is uncovered, the friend looks at what will be made, and a voice tells what to do first.</summary>
    protected async Flow Begin(string line, Func<Vector2?>? looksAt = null)
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = looksAt;
        Sounds.Play(line);
    }

    /// <summary>It fills while a tool works.</summary>
    protected static Gauge Gauge(float full = 30) => new() { gaugeMax = full, Marker = "birthday/cooking/marker" };

    /// <summary>A spoon on which more and more of what it stirs is left.</summary>
    protected static Picture[] Spoons(string taste) => [.. new[] { "clean", "some", "full" }.Select(skin => new Picture("birthday/cooking/spoon:" + skin).With("taste", taste))];

    /// <summary>A choice from a bar, of which there is one: what is tried on is shown at once, and kept when the child says yes.</summary>
    /// <param name="look">What a kind looks like in the hand, as large as on the present.</param>
    /// <param name="place">Where it belongs on the present.</param>
    /// <param name="onCard">What it looks like in the bar, if not the same.</param>
    protected static DecoBar Choice(string[] kinds, Func<int, Node> look, Node present, Vector2 place, Shape area, Func<int, Node> show, Action<int> keep, ToolSounds sound, string stickSound, Func<int, Node>? onCard = null)
    {
        int chosen = 0;
        var bar = new DecoBar
        {
            Goods = new() { Count = kinds.Length, Look = look, OnCard = onCard, Cards = Cards }, Sound = sound, StickSound = stickSound, Places = () => [new(present, area)],
            Preview = kind => Pale(look(kind), place, 1 / present.Scale.X), Put = pick => Admire(show(chosen = pick.Item)),
        };
        bar.Chosen += () => keep(chosen);
        return bar;
    }

    /// <summary>All is done: the room sinks into dusk, light turns behind the present, and the friend comes round the table to it, fork in hand.</summary>
    protected async Flow Show(Node present, string line)
    {
        const float Seconds = 0.8f, Nearer = 1.06f;
        var dusk = new Dusk { Order = InFrontOfTable };
        var halo = new Halo { Order = InFrontOfTable };
        Add(new Node("dusk") { dusk });
        Add(new Node("halo") { halo });
        dusk.Fall(Seconds);
        present.Add(new SortGroup { Order = Shelf.Scene + 2 });
        halo.Come(Heart, 1.5f);
        present.ScaleTo(present.Scale * Nearer, Seconds).Ease(OutBack);
        Sounds.Play("cake_10_particle_02");
        if (look != Cart) Onlooker.Friend.Body.Hold("prop_r", "birthday/cooking/fork");
        await Onlooker.ComeRound(TableCorner, Closer);
        await Finish(line);
    }

    /// <summary>Something new sits there, and shines.</summary>
    protected static void Admire(Node part)
    {
        var area = part.All<Sprite>().Where(s => s.Node.IsShown || s.Node == part).Aggregate(Rect.Empty, (all, s) => all.Join(s.Bounds));
        float size = Math.Min(Math.Min(area.Width, area.Height), Largest);
        part.Wobble(0.06f, 0.08f);
        Effects.Play(Effects.Sparkle(size: size, rim: area.Size - new Vector2(size)), area.Center);
    }
}
