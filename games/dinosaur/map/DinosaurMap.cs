namespace Lumipa.Dinosaur;

/// <summary>The map of this world lies on the table like a toy. Each of its ten pins leads to the bones of a dinosaur; two friends wait until one is chosen.</summary>
[Scene(Road.Map)]
public sealed class DinosaurMap : PlayScene
{
    const float Near = 1 / 1.3f, Tall = 1.85f, Unfolds = 0.7f, Table = 8;
    /// <summary>To both sides of the way into the park, or side by side as long as there is none.</summary>
    static float Apart => MapButtons.IsParkKnown ? 1.42f : 0.75f;

    static readonly (Species Who, float X, float Y)[] places =
    [
        (Species.carno, -2.66f, 0.5f), (Species.tyranno, -5.08f, 0.12f), (Species.ankylo, -3.06f, -1.3f), (Species.tricera, -4.72f, -1.62f),
        (Species.brachio, -1.42f, 0.98f), (Species.ptera, 0, 0.26f), (Species.stegosaur, 1.42f, 0.98f),
        (Species.spino, 2.66f, 0.5f), (Species.stegocera, 5.08f, 0.12f), (Species.therizino, 3.5f, -1.4f),
    ];

    readonly SiteToy[] sites = [new(Site.Volcano, new(-3.92f, 1.12f)), new(Site.Glacier, new(0, 1.78f)), new(Site.Desert, new(3.92f, 1.12f))];
    readonly MapPin[] pins = [.. places.Select(p => new MapPin(p.Who))];
    readonly Node board = new("board"), finger = new("finger");
    readonly MapCrew crew = new() { Nuva = new(-Apart, -2.6f), Diro = new(Apart, -2.66f), Height = Tall };
    readonly bool isNew = Scenes.Name == Road.Intro;
    readonly MapButtons buttons = new();
    readonly GrownCards cards = new();
    IdleHint hint = null!;
    MapPin? early;
    int points;

    protected override string Music => "bgm_contents";
    protected override string BackSign => "home";
    protected override void Leave() => SceneChange.Home();
    protected override IEnumerable<(Picture Look, Action Act)> Helpers => DinosaurHelpers.OnMap;

    /// <summary>A pin can be chosen.</summary>
    public bool IsReady { get; private set { field = hint.Enabled = buttons.IsReady = value; foreach (var pin in pins) pin.Interactable = value; } }
    public IReadOnlyList<MapPin> Pins => pins;

    protected override void Build()
    {
        Add(new Node("table") { new Backdrop("dinosaur/map/table") { Order = -3 } });
        board.Add(new Backdrop("dinosaur/map/map") { Order = -2 });
        Add(board);
        foreach (var site in sites) Add(new Node(site.Site.Name, site.Home.X, site.Home.Y) { site });
        foreach (var (pin, place) in pins.Zip(places))
        {
            pin.Chosen += Choose;
            Add(new Node(place.Who.ToString(), place.X, place.Y) { pin });
        }
        Add(new Node("crew") { crew });
        Add(new Node("buttons") { buttons });
        buttons.MakeRoom += () => crew.MakeRoom(0.7f);
        Add(new Node("cards") { cards });
        finger.Add(hint = new() { Show = Point, TapsAt = Vector2.Zero, Sound = "contents_guide", Enabled = false });
        Add(finger);
    }

    /// <summary>The hand shows where somebody waits, and in between where bones wait, or now this pin, now another: first of all those whose dinosaur nobody has met.</summary>
    Tween Point()
    {
        if (points++ % 2 == 0 && buttons.Wanted is { } button)
        {
            finger.Position = button.WorldPosition;
            return button.PulseTwice();
        }
        MapPin[] hidden = [.. pins.Where(p => p.IsHidden)];
        var pin = pins.FirstOrDefault(p => Journey.Instance.DugOut.Contains(p.Dinosaur)) ?? Dice.Pick(hidden.Length > 0 ? hidden : pins);
        finger.Position = pin.Face;
        return pin.Pulse();
    }

    protected override async Flow Play()
    {
        if (isNew) await Unfold();
        await Greet();
        await cards.Show(buttons.Book);
        buttons.ShowBadges();
        await buttons.IntroducePark();
        if (early is null) await buttons.IntroduceBook();
        IsReady = true;
        if (early is not null) Choose(early);
        await Stir();
    }

    /// <summary>Now and then somebody who wants to be found moves behind his pane.</summary>
    async Flow Stir()
    {
        while (pins.Where(p => p.IsHidden).ToArray() is { Length: > 0 } hidden)
        {
            Dice.Pick(hidden).Stir();
            await Seconds(Dice.Between(1.2f, 2.6f));
        }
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
        foreach (var pin in pins) pin.Interactable = pin != hatched;
        if (hatched is null) return;
        journey.Hatched = null;
        crew.LookAt(hatched.Face);
        await Seconds(0.6f);
        await hatched.Reveal();
        sites.First(s => s.Site == Site.Of(hatched.Dinosaur)).Laugh();
        await crew.Cheer();
        crew.LookAt(null);
    }

    // ---- off they go

    /// <summary>Who is quicker than the map tells its news goes there right after them.</summary>
    void Choose(MapPin pin)
    {
        early = pin;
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
        var place = sites.First(s => s.Site == site);
        crew.LookAt(chosen.Face);
        await Seconds(0.5f);
        foreach (var pin in pins) if (Site.Of(pin.Dinosaur) == site) pin.Leave();
        await All(isDugOut ? Seconds(0) : crew.Say(site.OffTo), place.Rise());
        float room = Math.Max(0, Table - Near * Game.Current.View.Size.X / 2);
        Camera.Node.MoveTo(new(Math.Clamp(0.62f * place.Middle.X, -room, room), 0.62f * place.Middle.Y), 1.1f).Ease(InOutQuad);
        Camera.Node.ScaleTo(Near, 1.1f).Ease(InOutQuad);
        await crew.RunTo(place.Middle + new Vector2(0, -0.75f));
        await crew.BeBeamedAway();
        if (isDugOut) SceneChange.To(Road.Laboratory);
        else site.Loading.Along(Road.Dig);
    }
}
