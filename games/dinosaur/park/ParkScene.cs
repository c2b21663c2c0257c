namespace Lumipa.Dinosaur;

/// <summary>The meadow on which all hatched dinosaurs live. A finger drags it along, wakes them with a tap and carries them about; what they wish for leads to the table, or to a small stage.</summary>
[Scene(Road.Park)]
public sealed class ParkScene : ContentScene
{
    const float Apart = 2.3f, Near = 4, Smallest = 0.5f;

    /// <summary>As long as there are so few, all is seen from near by, and the first one has its nest beside it.</summary>
    const int Few = 2, Crowded = 20;
    const float Close = 0.72f, Closer = 0.6f, Lower = -0.6f;
    static bool AreFew => Herd.Instance.All.Count <= Few;
    static float Zoom => !AreFew ? 1 : Herd.Instance.All.Exists(d => !d.IsBaby) ? Close : Closer;

    /// <summary>So many are a family: they stay where the child looks, and greet each other.</summary>
    const int Family = 4;
    const float Meets = 3.6f;
    const int Tries = 60;

    /// <summary>Where feet may stand.</summary>
    static readonly Rect ground = new(-14, -2.75f, 28, 2.5f);

    /// <summary>Before the child that comes in: there the ring of light opens for whoever is new.</summary>
    static readonly Rect entrance = new(-2.5f, -2.2f, 5, 1.2f);

    /// <summary>They are longer than they are deep.</summary>
    static readonly Vector2 spread = new(0.8f, 1.4f), gateAt = new(-9.3f, -0.12f);

    readonly MapCamera view = new() { Place = Rect.Around(Vector2.Zero, new(30, View.BaseHeight)) };
    readonly Node meadow = new("meadow");
    readonly List<ParkDinosaur> dinosaurs = [];
    readonly LightRing ring = new();
    readonly GemCounter gems = new();
    readonly ArenaGate gate;
    readonly ParkLessons lessons;
    readonly UpgradePopup upgrade;
    readonly ParkHints hand;
    readonly Node hints = new Node("hints").Hidden();
    ParkDinosaur? chosen;

    protected override string Music => "bgm_park_01";
    protected override void Leave() => Road.ParkLook.Along(Road.Map, isBack: true);
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => DinosaurHelpers.InPark;

    public ParkScene()
    {
        gate = new() { Park = this };
        hand = new(this);
        lessons = new() { Park = this };
        upgrade = new() { Gems = gems };
    }

    public ArenaGate Gate => gate;
    public IReadOnlyList<ParkDinosaur> Dinosaurs => dinosaurs;
    public MapCamera Sight => view;

    /// <summary>The more of them there are, the smaller all are: nobody is hidden behind the others.</summary>
    static float Size => Math.Clamp(MathF.Sqrt((float)Crowded / Math.Max(1, Herd.Instance.All.Count)), Smallest, 1);

    /// <summary>The place that was left for the park.</summary>
    public string CameFrom { get; } = Scenes.Name;

    /// <summary>Whoever is just being carried or shows what it can: all others look there.</summary>
    public ParkDinosaur? Star { get; set; }

    /// <summary>About whom a child is learning something: it waits, and nobody is carried meanwhile.</summary>
    public ParkDinosaur? Pupil { get; set; }

    /// <summary>All ten grown, four babies and some gems: who has come so far has learnt everything.</summary>
    protected override void Prepare()
    {
        var all = Herd.Instance.All;
        if (all.Count > 0) return;
        Gems.Add(30);
        ParkLessons.LearnAll();
        foreach (var kind in Enum.GetValues<Species>()) all.Add(new() { id = all.Count + 1, dinosaur = kind, level = 1 + all.Count % 3, parkAppear = true });
        foreach (var kind in new[] { Species.tyranno, Species.tricera, Species.brachio, Species.ptera }) all.Add(new() { id = all.Count + 1, dinosaur = kind, parkAppear = true });
    }

    protected override void Build()
    {
        Add(new Node("view") { view });
        Add(new Node("place") { new Backdrop("dinosaur/park/meadow") { IsTravelled = true, Order = -1 } });
        foreach (var thing in MeadowThing.All(this)) Add(new Node("thing") { thing });
        Add(meadow);
        foreach (var data in Herd.Instance.All)
        {
            var dinosaur = new ParkDinosaur(data, Size) { Park = this };
            dinosaurs.Add(dinosaur);
            dinosaur.Goal = PlaceFor(dinosaur, AreFew || !data.parkAppear || data == Journey.Instance.Returns ? entrance : ground);
            var place = new Node($"{data.dinosaur} {data.id}", dinosaur.Goal.X, dinosaur.Goal.Y) { dinosaur };
            place.Active = data.parkAppear;
            meadow.Add(place);
        }
        meadow.Add(new Node("ring") { ring, new SortGroup() });
        var nest = new Node("nest", 1.9f, -0.85f) { new SortGroup(), new Sprite("dinosaur/park/cradle") };
        (nest.Depth, nest.Active) = (-nest.Position.Y, AreFew);
        meadow.Add(nest);
        meadow.Add(new Node("gate", gateAt.X, gateAt.Y) { gate });
        gate.Chosen += () => Run(GoToArena());
        hints.Add(hand);
        Add(hints);
        Add(new Node("gems") { new Anchor(Edge.TopRight, -1.2f, -0.5f), gems });
        Add(new Node("upgrade") { new Anchor(Edge.Center), upgrade });
        Add(new Node("lessons") { lessons });
    }

    protected override async Flow Play()
    {
        if (CameFrom == Road.Arena) FirebaseManager.Instance.ContentsStart("Park");
        if (CameFrom != Road.Feeding) FirebaseManager.Instance.SessionStart("Park");         // the table is part of the visit
        Exit.Add(hand.WayOut);
        if (AreFew) (Camera.Node.Scale, Camera.Position) = (new(Zoom), new(0, Lower));
        await WelcomeAll([.. Herd.Instance.All.Where(d => !d.parkAppear)]);
        await GreetReturned();
        while (true)
        {
            using (Run(lessons.Teach()))
            {
                hints.Active = true;
                await Until(() => chosen is not null);
            }
            hints.Active = false;
            if (chosen!.Data.IsBaby) break;
            await MakeStronger(chosen);
            chosen = null;
        }
        GoToTable(chosen);
    }

    /// <summary>Everybody is here: from now on they may wish for something.</summary>
    public bool HearsWishes => hints.Active;

    /// <summary>Somebody was told that it may have what it wishes for.</summary>
    public void Visit(ParkDinosaur who) { if (HearsWishes) chosen = who; }

    /// <summary>Whoever comes from the table or from the arena stands at the entrance.</summary>
    async Flow GreetReturned()
    {
        if (dinosaurs.Find(d => d.Data == Journey.Instance.Returns) is not { } who) return;
        Journey.Instance.Returns = null;
        await Seconds(0.4f);
        Sounds.Play("park_1_dino_transform");
        Effects.Play(Effects.Sparkle(size: 2.4f), who.Middle);
        who.ComeBack();
        await Seconds(2.4f);
    }

    static void GoToTable(ParkDinosaur baby)
    {
        Journey.Instance.Guest = baby.Data;
        new SceneChange { Scene = Road.Feeding, HasAdvert = true }.Start();
    }

    async Flow MakeStronger(ParkDinosaur who)
    {
        Sounds.Play("park_2_upgrade_select");
        foreach (var other in dinosaurs) other.Wait();
        bool isStronger = await upgrade.Play(who.Data);
        foreach (var other in dinosaurs) other.GoOn();
        if (!isStronger) return;
        who.Dress();
        Sounds.Play("park_1_dino_transform");
        Effects.Play(Effects.Burst(Paint.Yellow, 1.6f), who.Middle);
        who.ComeBack();
    }

    /// <summary>All roar, and the giant's mouth comes nearer.</summary>
    async Flow GoToArena()
    {
        ParkLessons.Learn(ParkLessons.Lesson.Gate);
        FirebaseManager.Instance.ContentsPlaytime();
        FirebaseManager.Instance.ContentsClick_Dinosaur("Arena", ignorePlayTime: false);
        Sounds.Play("park_1_arena_select");
        (gate.IsReady, gate.IsPraised, hints.Active, Sight.IsFree) = (false, false, false, false);
        Run(RoarInTurn());
        Camera.Node.ScaleTo(0.55f, 1.2f).Ease(InOutQuad);
        await Camera.Node.MoveTo(gate.Mouth, 1.2f).Ease(InOutQuad);
        new SceneChange { Scene = Road.Arena, HasAdvert = true }.Start();
    }

    async Flow RoarInTurn()
    {
        foreach (var dinosaur in dinosaurs)
        {
            dinosaur.ComeBack();
            await Seconds(0.12f);
        }
    }

    /// <summary>Who was hatched since the last visit leaps out of the ring of light, one after another.</summary>
    async Flow WelcomeAll(DinosaurData[] newcomers)
    {
        if (newcomers.Length == 0) return;
        await Seconds(0.6f);
        foreach (var data in newcomers) await Welcome(data);
        await Seconds(1);
    }

    /// <summary>That is kept at once, so it happens only once.</summary>
    async Flow Welcome(DinosaurData data)
    {
        data.parkAppear = true;
        var newcomer = dinosaurs.First(d => d.Data == data);
        (ring.Node.Position, ring.Node.Depth) = (newcomer.Goal, -newcomer.Goal.Y - 0.1f);
        Sounds.Play("park_1_dino_tele");
        await ring.Open();
        newcomer.ComesFrom = ring;
        newcomer.Node.Active = true;
        await Seconds(1);
        await ring.Close();
    }

    // ---- where they are

    /// <summary>The nearest place on which somebody of this height can stand and be seen whole.</summary>
    public static Vector2 Inside(Vector2 place, float height) =>
        Vector2.Clamp(place, new(ground.X, ground.Y), new(ground.Right, Math.Min(ground.Top, Sky - height)));

    /// <summary>So high a head may be.</summary>
    static float Sky => (AreFew ? Lower : 0) + Zoom * View.BaseHeight / 2 - Rim;
    const float Rim = 0.3f;

    /// <summary>A place to stroll to, not far, where nobody else goes.</summary>
    public Vector2 PlaceNear(ParkDinosaur who) => PlaceFor(who, IsFamily ? InSight(who.Height) : Rect.Around(who.Position, new(2 * Near)));

    /// <summary>Turns to somebody, whose head stays in sight.</summary>
    public Tween LookAt(ParkDinosaur who) => view.GlideTo(new(who.Position.X, Lower), 0.5f);

    bool IsFamily => dinosaurs.Count <= Family;

    /// <summary>Where somebody of this height is seen from head to feet.</summary>
    static Rect InSight(float height)
    {
        var seen = Camera.Area.Grow(-height / 2);
        return new(seen.X, ground.Y, seen.Width, Math.Max(0, Math.Min(ground.Top, Camera.Area.Top - Rim - height) - ground.Y));
    }

    /// <summary>The child has gone on, and one of the few is left behind.</summary>
    public bool IsLeftBehind(ParkDinosaur who) => IsFamily && !new Rect(Camera.Area.X, ground.Y, Camera.Area.Width, ground.Height).Contains(who.Position);

    /// <summary>Who of the family stands near by.</summary>
    public ParkDinosaur? Neighbour(ParkDinosaur who) => IsFamily ? dinosaurs.Where(d => d != who && d.IsIdle && Vector2.Distance(d.Position, who.Position) < Meets).MinBy(d => Vector2.Distance(d.Position, who.Position)) : null;

    Vector2 PlaceFor(ParkDinosaur who, Rect area)
    {
        var (best, room) = (Inside(area.Center, who.Height), 0f);
        for (int i = 0; i < Tries && room < Apart * Size; i++)
        {
            var place = Inside(new(Dice.Between(area.X, area.Right), Dice.Between(area.Y, area.Top)), who.Height);
            if (HidesGate(place, who.Height)) continue;
            float nearest = dinosaurs.Where(d => d != who).Select(d => ((d.Goal - place) * spread).Length()).Append(Apart * Size).Min();
            if (nearest > room) (best, room) = (place, nearest);
        }
        return best;
    }

    /// <summary>The giant's mouth is to be seen: nobody stays before it, and a long neck is in its way from farther off.</summary>
    static bool HidesGate(Vector2 place, float height) => MathF.Abs(place.X - gateAt.X) < Math.Max(1.5f, 0.6f * height) && place.Y + height > gateAt.Y;

    /// <summary>Whoever stands before the giant's mouth makes way for the finger that wants to get there.</summary>
    public void ClearGate()
    {
        foreach (var dinosaur in dinosaurs) if (HidesGate(dinosaur.Goal, dinosaur.Height)) dinosaur.GiveWay();
    }

    /// <summary>Whoever stands where somebody has come down goes elsewhere.</summary>
    public void MakeRoom(ParkDinosaur who)
    {
        foreach (var other in dinosaurs) if (other != who && ((other.Position - who.Position) * spread).Length() < Apart * Size / 2) other.GiveWay();
    }

    /// <summary>Something heavy has hit the ground: the view trembles, and all others hop.</summary>
    public void Quake(ParkDinosaur by, float force)
    {
        if (force > 0.3f) Camera.Shake(0.16f * force, 0.45f);
        foreach (var other in dinosaurs) if (other != by) other.Bounce(force, Vector2.Distance(other.Position, by.Position));
    }
}
