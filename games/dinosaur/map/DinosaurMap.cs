namespace Lumipa.Dinosaur;

/// <summary>The map of this world lies on the table like a toy. Each of its ten pins leads to the bones of a dinosaur; two friends wait until one is chosen.</summary>
[Scene(Road.Map)]
public sealed class DinosaurMap : PlayScene
{
    const float Near = 1 / 1.3f, Tall = 2, Unfolds = 0.7f;
    static readonly Vector2 nuvaHome = new(-0.72f, -2.78f), diroHome = new(0.72f, -2.86f);

    static readonly (Define.DINOSAUR Who, float X, float Y)[] places =
    [
        (Define.DINOSAUR.carno, -3.1f, 1.05f), (Define.DINOSAUR.tyranno, -4.78f, 0.3f), (Define.DINOSAUR.ankylo, -3.2f, -0.78f), (Define.DINOSAUR.tricera, -4.6f, -1.42f),
        (Define.DINOSAUR.brachio, -1.3f, 1.35f), (Define.DINOSAUR.ptera, 0, 0.8f), (Define.DINOSAUR.stegosaur, 1.3f, 1.35f),
        (Define.DINOSAUR.spino, 3.1f, 1.05f), (Define.DINOSAUR.stegocera, 4.78f, 0.3f), (Define.DINOSAUR.therizino, 3.3f, -0.85f),
    ];

    readonly MapPin[] pins = [.. places.Select(p => new MapPin(p.Who))];
    readonly Node board = new("board"), finger = new("finger");
    readonly MapCrew crew = new() { Nuva = nuvaHome, Diro = diroHome, Height = Tall };
    readonly bool isNew = Scenes.Name == Road.Intro;
    readonly MapButtons buttons = new();
    readonly GrownCards cards = new();
    IdleHint hint = null!;

    protected override string Music => "bgm_contents";
    protected override string BackSign => "home";
    protected override void Leave() => Road.Leave();

    /// <summary>A pin can be chosen.</summary>
    public bool IsReady { get; private set { field = hint.Enabled = buttons.IsReady = value; foreach (var pin in pins) pin.Interactable = value; } }
    public IReadOnlyList<MapPin> Pins => pins;

    protected override void Build()
    {
        Add(new Node("table") { new Backdrop("dinosaur/map/table") { Order = -3 } });
        board.Add(new Backdrop("dinosaur/map/map") { Order = -2 });
        Add(board);
        foreach (var (pin, place) in pins.Zip(places))
        {
            pin.Chosen += Choose;
            Add(new Node(place.Who.ToString(), place.X, place.Y) { pin });
        }
        Add(new Node("crew") { crew });
        Add(new Node("buttons") { buttons });
        Add(new Node("cards") { cards });
        finger.Add(hint = new() { Show = () => Point().Pulse(), TapsAt = Vector2.Zero, Sound = "contents_guide", Enabled = false });
        Add(finger);
    }

    /// <summary>The hand shows now this one, now another.</summary>
    MapPin Point()
    {
        var pin = Dice.Pick(pins);
        finger.Position = pin.Face;
        return pin;
    }

    protected override async Flow Play()
    {
        if (isNew) await Unfold();
        await Greet();
        if (Scenes.Has(Road.Book)) await cards.Show(buttons.Book);
        buttons.ShowBadges();
        await buttons.IntroducePark();
        IsReady = true;
    }

    /// <summary>Like a book of paper castles.</summary>
    async Flow Unfold()
    {
        board.Scale.Y = 0.02f;
        await Seconds(0.3f);
        Sounds.Play("contents_display");
        await board.ScaleTo(1, Unfolds).Ease(OutBack);
        Camera.Shake(0.06f, 0.2f);
    }

    /// <summary>All pins come down; if somebody has hatched meanwhile, all learn who it was.</summary>
    async Flow Greet()
    {
        var (journey, data) = (Journey.Instance, Herd.Instance);
        var hatched = isNew ? null : pins.FirstOrDefault(p => p.Dinosaur == journey.Hatched);
        foreach (var pin in pins)
        {
            Run(pin.Land(pin != hatched && data.All.Exists(d => d.dinosaur == pin.Dinosaur)));
            await Seconds(0.07f);
        }
        await Seconds(0.4f);
        if (hatched is null) return;
        journey.Hatched = null;
        crew.LookAt(hatched.Face);
        await Seconds(0.6f);
        await hatched.Reveal();
        await crew.Cheer();
        crew.LookAt(null);
    }

    // ---- off they go

    void Choose(MapPin pin)
    {
        if (!IsReady) return;
        FirebaseManager.Instance.ContentsClick_Dinosaur(pin.Dinosaur.ToString(), ignorePlayTime: false);
        Sounds.Play("contents_select");
        Effects.Play(Effects.Burst(Paint.Yellow, 0.8f), pin.Face);
        IsReady = false;
        buttons.Leave();
        Journey.Instance.Dinosaur = pin.Dinosaur;
        Run(Depart(pin));
    }

    async Flow Depart(MapPin chosen)
    {
        var site = Site.Of(chosen.Dinosaur);
        bool isDugOut = Journey.Instance.DugOut.Contains(chosen.Dinosaur);
        var place = new SiteToy(site);
        crew.LookAt(chosen.Face);
        await Seconds(0.5f);
        foreach (var pin in pins) if (Site.Of(pin.Dinosaur) == site) pin.Leave();
        Add(new Node("site", place.Home.X, place.Home.Y) { place });
        await place.Rise();
        Camera.Node.MoveTo(place.Home * 0.62f, 1.1f).Ease(InOutQuad);
        Camera.Node.ScaleTo(Near, 1.1f).Ease(InOutQuad);
        await crew.RunTo(place.Home + new Vector2(0, -0.75f));
        if (!isDugOut) await crew.Say(site.OffTo);
        await crew.BeBeamedAway();
        if (isDugOut) SceneChange.To(Road.Laboratory);
        else site.Loading.Along(Road.Dig);
    }
}

/// <summary>A place to dig, as a toy that rises out of the map.</summary>
sealed class SiteToy(Site site) : Component
{
    readonly Node toy = new("toy");

    /// <summary>In the middle of its piece of the map.</summary>
    public Vector2 Home => site == Site.Volcano ? new(-3.55f, -0.7f) : site == Site.Glacier ? new(0, 0.55f) : new(3.55f, -0.7f);

    protected override void OnCreate()
    {
        toy.Add(new Sprite(new Picture("dinosaur/map/sites#" + site.Name).Trimmed()));
        Node.Add(new SortGroup());
        Node.Add(toy.Sized(0));
        Node.Depth = -Home.Y;
    }

    public async Flow Rise()
    {
        Sounds.Play("contents_display_on");
        Camera.Shake(0.08f, 0.6f);
        Effects.Play(Effects.Dust(site.Earth[0], 1.8f), Home);
        toy.Scale = new(0.7f, 0);
        await toy.ScaleTo(new Vector2(0.72f, 0.84f), 0.35f).Ease(OutQuad);
        toy.ScaleTo(0.75f, 0.4f).Ease(OutBack);
        await Seconds(0.15f);
    }
}
