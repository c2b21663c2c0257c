namespace Lumipa.Dinosaur;

/// <summary>The meadow on which all hatched dinosaurs live. A finger drags it along, wakes them with a tap and carries them about.</summary>
[Scene(Road.Park)]
public sealed class ParkScene : PlayScene
{
    const float Apart = 2.3f, Near = 4;
    const int Tries = 60;

    /// <summary>Where feet may stand.</summary>
    static readonly Rect ground = new(-14, -2.75f, 28, 2.5f);

    /// <summary>Before the child that comes in: there the ring of light opens for whoever is new.</summary>
    static readonly Rect entrance = new(-2.5f, -2.2f, 5, 1.2f);

    /// <summary>They are longer than they are deep.</summary>
    static readonly Vector2 spread = new(0.8f, 1.4f);

    readonly MapCamera view = new() { Place = Rect.Around(Vector2.Zero, new(30, View.BaseHeight)) };
    readonly Node meadow = new("meadow");
    readonly List<ParkDinosaur> dinosaurs = [];
    readonly LightRing ring = new();
    readonly Greeting greeting = new() { Friend = new("nuva") { Skin = "explorer", Height = 4.6f }, IsVeiled = true, AppearSound = "park_1_nuva_appear", DisappearSound = "park_1_nuva_disappear" };
    Node hints = null!;

    protected override string Music => "bgm_park_01";
    protected override void Leave() => Road.ParkLook.Along(Road.Map, isBack: true);

    public IReadOnlyList<ParkDinosaur> Dinosaurs => dinosaurs;
    public MapCamera Sight => view;

    /// <summary>Whoever is just being carried or shows what it can: all others look there.</summary>
    public ParkDinosaur? Star { get; set; }

    /// <summary>All ten grown, and four babies.</summary>
    protected override void Prepare()
    {
        var all = Herd.Instance.All;
        if (all.Count > 0) return;
        foreach (var kind in Enum.GetValues<Define.DINOSAUR>()) all.Add(new() { id = all.Count + 1, dinosaur = kind, level = 1 + all.Count % 3, parkAppear = true });
        foreach (var kind in new[] { Define.DINOSAUR.tyranno, Define.DINOSAUR.tricera, Define.DINOSAUR.brachio, Define.DINOSAUR.ptera }) all.Add(new() { id = all.Count + 1, dinosaur = kind, parkAppear = true });
    }

    protected override void Build()
    {
        Add(new Node("view") { view });
        Add(new Node("place") { new Backdrop("dinosaur/park/meadow") { IsTravelled = true, Order = -1 } });
        Add(meadow);
        foreach (var data in Herd.Instance.All)
        {
            var dinosaur = new ParkDinosaur(data) { Park = this };
            dinosaurs.Add(dinosaur);
            dinosaur.Goal = PlaceFor(dinosaur, data.parkAppear ? ground : entrance);
            var place = new Node($"{data.dinosaur} {data.id}", dinosaur.Goal.X, dinosaur.Goal.Y) { dinosaur };
            place.Active = data.parkAppear;
            meadow.Add(place);
        }
        meadow.Add(new Node("ring") { ring, new SortGroup() });
        Add(hints = new Node("hints") { new ParkHints(this) }.Hidden());
        Add(new Node("greeting", -3.6f, -3.6f) { greeting });
    }

    protected override async Flow Play()
    {
        DinosaurData[] newcomers = [.. Herd.Instance.All.Where(d => !d.parkAppear)];
        foreach (var data in newcomers) await Welcome(data);
        if (newcomers.Length > 0 && Saved.Once("park_greeting")) await greeting.Say("narr_dino_26", "narr_dino_27");
        hints.Active = true;
        await Until(() => false);
    }

    /// <summary>Who was hatched since the last visit leaps out of the ring of light. That is kept at once, so it happens only once.</summary>
    async Flow Welcome(DinosaurData data)
    {
        data.parkAppear = true;
        Herd.Instance.Save();
        var newcomer = dinosaurs.First(d => d.Data == data);
        (ring.Node.Position, ring.Node.Depth) = (newcomer.Goal, -newcomer.Goal.Y - 0.1f);
        await Seconds(0.6f);
        Sounds.Play("park_1_dino_tele");
        await ring.Open();
        newcomer.ComesFrom = ring;
        newcomer.Node.Active = true;
        await Seconds(1);
        await ring.Close();
        await Seconds(1);
    }

    // ---- where they are

    /// <summary>The nearest place on which somebody of this height can stand and be seen whole.</summary>
    public static Vector2 Inside(Vector2 place, float height) =>
        Vector2.Clamp(place, new(ground.X, ground.Y), new(ground.Right, Math.Min(ground.Top, PlayHeight - height)));
    const float PlayHeight = 3.3f;

    /// <summary>A place to stroll to, not far, where nobody else goes.</summary>
    public Vector2 PlaceNear(ParkDinosaur who) => PlaceFor(who, Rect.Around(who.Position, new(2 * Near)));

    Vector2 PlaceFor(ParkDinosaur who, Rect area)
    {
        var (best, room) = (Inside(area.Center, who.Height), 0f);
        for (int i = 0; i < Tries && room < Apart; i++)
        {
            var place = Inside(new(Dice.Between(area.X, area.Right), Dice.Between(area.Y, area.Top)), who.Height);
            float nearest = dinosaurs.Where(d => d != who).Select(d => ((d.Goal - place) * spread).Length()).Append(Apart).Min();
            if (nearest > room) (best, room) = (place, nearest);
        }
        return best;
    }

    /// <summary>Whoever stands where somebody has come down goes elsewhere.</summary>
    public void MakeRoom(ParkDinosaur who)
    {
        foreach (var other in dinosaurs) if (other != who && ((other.Position - who.Position) * spread).Length() < Apart / 2) other.GiveWay();
    }

    /// <summary>Something heavy has hit the ground: the view trembles, and all others hop.</summary>
    public void Quake(ParkDinosaur by, float force)
    {
        if (force > 0.3f) Camera.Shake(0.16f * force, 0.45f);
        foreach (var other in dinosaurs) if (other != by) other.Bounce(force, Vector2.Distance(other.Position, by.Position));
    }
}
