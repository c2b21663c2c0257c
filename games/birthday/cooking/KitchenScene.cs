namespace Lumipa.Birthday;

/// <summary>A room in which something good to eat is made.</summary>
/// <param name="look">Which of its four looks the party kitchen has, or <see cref="Cart"/>.</param>
/// <param name="hasStove">The stove stands in its corner, unless an oven takes the room.</param>
public abstract class KitchenScene(string look, bool hasStove = true) : WorkScene
{
    /// <summary>A cart at the fair instead.</summary>
    protected const string Cart = "cart";

    const float Largest = 1.3f, Closer = 1.4f;
    const int BehindFriend = -15;
    static readonly Vector2 TableCorner = new(-4.75f, -3.6f);
    static readonly string[] likes = ["curious", "clap", "marvel", "laugh"];
    Stove? stove;
    int liked;

    /// <summary>White plates can be seen on them.</summary>
    protected static readonly Color Cards = Color.FromHex("#8FC3D6");

    /// <summary>Beside the gauge.</summary>
    protected override (Vector2 Foot, int Order) FriendPlace => (new(-3.95f, -0.9f), Workroom.BehindTable.Order);

    protected static PartyRecord Made => PartyData.Instance.saveData;

    protected override void Build()
    {
        Add(new Node("place") { new Workroom(look == Cart ? "birthday/popcorn/cart" : "birthday/cooking/kitchen:" + look) });
        if (!hasStove) return;
        stove = new(look, BehindFriend);
        stove.Sneezed += () => { if (Onlooker.Friend.IsIdle) Onlooker.Answer("laugh", "joy_02"); };
        Add(new Node("stove") { stove });
    }

    protected void AddSteps(params ReadOnlySpan<Step> steps)
    {
        foreach (var step in steps)
        {
            Add(new Node("step") { step });
            if (step is BarStep bar) bar.Picked += _ => Like();
        }
    }

    /// <summary>What was chosen pleases the friend, each time in another way, unless he is still busy with that before.</summary>
    void Like()
    {
        if (Onlooker.Friend.IsIdle) Onlooker.Friend.Do(likes[liked++ % likes.Length]);
    }

    /// <summary>The room is uncovered, the friend looks at what will be made, and a voice tells what to do first.</summary>
    protected async Flow Begin(string line, Func<Vector2?>? looksAt = null)
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = looksAt;
        Sounds.Play(line);
    }

    /// <summary>Plays a step in a close-up. The friend steps aside: there he sees it, and is seen.</summary>
    protected async Flow DoUpClose(Step step)
    {
        const float Aside = -5.45f, Takes = 0.5f;
        float place = Onlooker.Node.Position.X;
        Onlooker.Node.MoveX(Aside, Takes).Ease(InOutQuad);
        await Do(step);
        Onlooker.Node.MoveX(place, Takes).Ease(InOutQuad);
    }

    /// <summary>Plays a step with something large that would stand before the stove's face: it ducks meanwhile.</summary>
    protected async Flow DoBeforeStove(Step step)
    {
        stove?.Duck();
        await Do(step);
        stove?.Rise();
    }

    /// <summary>It fills while a tool works.</summary>
    protected static Gauge Gauge(float full = 30) => new() { gaugeMax = full, Marker = "birthday/cooking/marker" };

    /// <summary>A spoon on which more and more of what it stirs is left.</summary>
    protected static Picture[] Spoons(string taste) => [.. new[] { "clean", "some", "full" }.Select(skin => new Picture("birthday/cooking/spoon:" + skin).With("taste", taste))];

    /// <summary>The bar for a choice.</summary>
    protected DecoBar Offer(Choice choice)
    {
        var bar = new DecoBar
        {
            Goods = new() { Count = choice.Count, Look = choice.Look, OnCard = choice.OnCard, Cards = Cards }, Sound = choice.Sound, StickSound = choice.Hops ? "" : choice.StickSound,
            Places = () => [new(choice.Present, choice.Area)], Preview = kind => Pale(choice.Look(kind), choice.Place, 1 / choice.Present.Scale.X), Put = pick => Run(Bring(pick, choice)),
        };
        bar.Chosen += () => choice.Keep(bar.Last);
        return bar;
    }

    /// <summary>From the hand to its place: with a hop, or straight.</summary>
    async Flow Bring(Pick pick, Choice choice)
    {
        const float High = 1, Hops = 0.5f, Slides = 0.15f;
        var (thing, place) = (pick.Thing, choice.Present.ToWorld(choice.Place));
        thing.MoveInto(Node);
        await (choice.Hops ? thing.JumpToWorld(place, High, Hops) : thing.MoveToWorld(place, Slides));
        thing.Destroy();
        if (choice.Hops) Sounds.Play(choice.StickSound);
        Admire(choice.Show(pick.Item));
    }

    /// <summary>The friend comes to what was made, fork in hand.</summary>
    protected async Flow Show(Node present)
    {
        const float Nearer = 1.06f;
        present.Add(new SortGroup { Order = Shelf.Scene + 2 });
        present.ScaleTo(present.Scale * Nearer, 0.8f).Ease(OutBack);
        Sounds.Play("cake_10_halo");
        if (look != Cart) Onlooker.Friend.Body.Hold("prop_r", "birthday/cooking/fork");
        await StandInTheLight(TableCorner, Closer);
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
