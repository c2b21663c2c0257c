namespace Lumipa.Dinosaur;

/// <summary>The ways from the map to the park and to the book. A badge hops on each as long as something new waits there.</summary>
public sealed class MapButtons : Component
{
    internal const string Known = "contentselect_tutorial_park", Read = "contentselect_tutorial_reward";
    const float Away = 3;

    readonly Button park = new("park", 1, Shelf.Scene), book = new("book", 0.86f, Shelf.Menu);
    readonly Tutorial lesson = new();

    /// <summary>Somebody has waited there before.</summary>
    public static bool IsParkKnown => Saved.Has(Known) || Herd.Instance.All.Exists(d => d.parkAppear);

    /// <summary>The way into the park is about to grow out of the ground.</summary>
    public event Action? MakeRoom;

    /// <summary>Where the cards leap to.</summary>
    public Node Book => book.Node;
    public bool IsReady { set => park.IsReady = book.IsReady = value; }

    protected override void OnCreate()
    {
        Node.Add(new Node("park", 0, -0.86f) { park });
        Node.Add(new Node("book") { new Anchor(Edge.BottomRight, -1.02f, 0.98f), book });
        Node.Add(new Node("lesson") { lesson });
        park.Node.Active = IsParkKnown;
        park.Pressed += () => Run(GoToPark());
        book.Pressed += () =>
        {
            Sounds.Play("contents_select_book");
            new SceneChange { Scene = Road.Book, HasAdvert = true }.Start();
        };
    }

    static async Flow GoToPark()
    {
        FirebaseManager.Instance.ContentsClick_Dinosaur("Park", ignorePlayTime: false);
        Sounds.Play("contents_select_park");
        await Seconds(0.25f);
        Road.ParkLook.Along(Road.Park);
    }

    static bool IsBookNews => Enum.GetValues<Species>().Any(Herd.Instance.IsNewInBook);
    static bool IsParkNews => Herd.Instance.All.Exists(d => !d.parkAppear);

    /// <summary>Where something waits, the most urgent first: in the book, in the park, or there a baby that is hungry.</summary>
    public Node? Wanted => IsBookNews ? book.Node : IsParkKnown && (IsParkNews || Herd.Instance.All.Exists(d => d.IsBaby)) ? park.Node : null;

    public void ShowBadges()
    {
        if (IsBookNews) book.Announce("contents_book_alarm");
        if (IsParkNews) park.Announce("contents_park_alarm");
    }

    /// <summary>As soon as the first baby waits there, its button grows in.</summary>
    public async Flow IntroducePark()
    {
        if (IsParkKnown || !IsParkNews) return;
        Saved.Set(Known, 1);
        MakeRoom?.Invoke();
        await park.Node.PopIn(1, 0.8f);
        await Lead(park);
    }

    /// <summary>The first one who stands in it opens the book.</summary>
    public async Flow IntroduceBook()
    {
        if (IsBookNews && Saved.Once(Read)) await Lead(book);
    }

    /// <summary>For once there is nothing else to do.</summary>
    async Flow Lead(Button button)
    {
        button.IsReady = true;
        await lesson.Tap(button.Node, until: () => button.IsChosen);
        await Until(() => false);           // it is on its way
    }

    public void Leave()
    {
        IsReady = false;
        if (park.Node.Active) park.Node.PopAway(0.5f);
        book.Node.SlideOut(new(Away, 0), 0.8f);
    }

    sealed class Button(string name, float size, int order) : Component
    {
        readonly Node body = new("body"), badge = new("badge");
        readonly CustomUIButton button = new();

        public event Action? Pressed;
        public bool IsChosen { get; private set; }
        public bool IsReady { set => button.Interactable = value; }

        static Sprite Part(string what, int above) => new(new Picture("dinosaur/map/buttons#" + what).Trimmed()) { Order = above };

        protected override void OnCreate()
        {
            Node.Add(new SortGroup { Order = order }, new Circle(0.78f), button);
            Node.Depth = -Node.Position.Y + 0.8f;
            badge.Add(Part("badge", 1));
            body.Add(Part(name, 0));
            body.Add(badge.Hidden());
            Node.Add(body.Sized(size));
            button.onComplete += () =>
            {
                IsChosen = true;
                Pressed?.Invoke();
            };
            button.Interactable = false;
        }

        public void Announce(string sound)
        {
            Sounds.Play(sound);
            badge.PopIn(1, 0.4f);
            badge.Animate().Wait(0.4f).MoveY(0.15f, 0.35f).MoveY(0, 0.35f).Loop(3).OnDone(() => badge.Bob(0.08f, 2));
        }
    }
}
