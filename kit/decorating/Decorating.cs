namespace PlayKit;

/// <summary>
/// The child decorates a room: a sign hovers beside each part; tapped, the part glows, and a bar offers what it can look like. The room steps back
/// for that, and a button ends it. What the parts are is told as data.
/// </summary>
public sealed class Decorating : Component
{
    const float SignDelay = 0.15f, Way = 0.5f, ZoomSeconds = 0.6f, Smallest = 0.8f, Higher = 0.691f, Drawn = 16, OverBar = 2.55f;
    const int Nothing = -1;

    readonly Node signs = new("icons");
    readonly List<UserInput> touches = [], parts = [];
    readonly LooksBar looks = new();
    readonly Glow glow = new();
    Node closeButton = null!;
    readonly Node choice = new("choice");
    IdleHint choose = null!, finish = null!;
    bool isOpen, isClosing;
    int suggested;

    public required IReadOnlyList<RoomPart> Parts { get; init; }

    /// <summary>The room itself.</summary>
    public required Node Room { get; init; }

    /// <summary>Something new can be paid: only then that is shown.</summary>
    public bool CanBuy => Parts.Any(part => part.News > 0);

    /// <summary>The part whose sign a hand taps first; later it is the one for which there is most that is new.</summary>
    public int First { get; init; }

    /// <summary>The first time ever, remembered by this key, the way out comes only once a part was chosen.</summary>
    public string FirstTimeKey { get; init; } = "";

    /// <summary>The part that is being changed, -1 while none is chosen.</summary>
    public int Part { get; private set; } = Nothing;

    /// <summary>Something was put on.</summary>
    public bool HasChanged { get; private set; }

    /// <summary>A part was chosen.</summary>
    public event Action<int>? Chosen;

    protected override void OnCreate()
    {
        foreach (var (i, part) in Parts.Index())
        {
            var sign = new UserInput { useClick = true };
            sign.onPress += _ => Select(i);
            touches.Add(sign);
            signs.Add(new Node(part.Name) { sign, new Circle(0.6f), new Sprite(part.Sign) { Order = Shelf.Menu } });
        }
        foreach (var (i, part) in Parts.Index().OrderByDescending(p => p.Item.Area.Width * p.Item.Area.Height))
        {
            var touch = new UserInput { useClick = true, Interactable = false };
            touch.onPress += _ => Select(i);
            parts.Add(touch);
            Room.Add(new Node(part.Name + " touched", part.Area.Center.X, part.Area.Center.Y) { touch, new Box(part.Area.Width, part.Area.Height) });
        }
        looks.Tapped += PutOn;
        closeButton = Buttons.Round("yes", Edge.BottomRight, -1, 1, () => isClosing = true);
        choice.Add(choose = new IdleHint { First = 1, Show = () => touches[suggested].Node.PulseTwice(), TapsAt = Vector2.Zero, Enabled = false });
        closeButton.Add(finish = new IdleHint { TapsAt = Vector2.Zero, Enabled = false });
        Node.Add(signs, choice, new Node("stickers") { looks }, closeButton, new Node("glow") { glow });
    }

    bool IsTouchable { set { foreach (var touch in parts) touch.Interactable = value; } }

    /// <summary>Lets the child decorate; over when it has finished.</summary>
    public async Flow Play()
    {
        (Part, isClosing, HasChanged) = (Nothing, false, false);
        var things = Room.All<UserInput>().Where(thing => thing.Interactable).ToList();       // whatever laughs at a tap only stands for its part now
        foreach (var thing in things) thing.Interactable = false;
        suggested = Parts.Index().MaxBy(part => (part.Item.News, part.Index == First)).Index;
        Node.Active = IsTouchable = true;
        await ShowSigns();
        await Until(() => isClosing && !looks.IsPaying);
        await Close();
        foreach (var thing in things) thing.Interactable = true;
        Node.Active = false;
    }

    async Flow ShowSigns()
    {
        (closeButton.Position, closeButton.Scale) = (Game.Current.View.At(Edge.BottomRight, -1, 1), Vector2.Zero);
        foreach (var (i, touch) in touches.Index())
        {
            touch.Node.Scale = Vector2.Zero;
            touch.Node.Animate().Wait(i * SignDelay).ScaleTo(1, Way).Ease(OutBack);
        }
        await Seconds(touches.Count * SignDelay + Way);
        isOpen = true;
        if (FirstTimeKey != "" && Part == Nothing && CanBuy && !Saved.Has(FirstTimeKey))       // without coins all would be refused
        {
            await Until(() => Part != Nothing);
            Saved.Set(FirstTimeKey, 1);
        }
        Sounds.Play("reward_x_appear");
        closeButton.PopIn(1, Way);
    }

    async Flow Close()
    {
        isOpen = false;
        Sounds.Play("reward_x_select");
        Sounds.Play("reward_x_disappear");
        IsTouchable = false;
        glow.Show(null);
        foreach (var (i, touch) in touches.Index()) touch.Node.Animate().Wait((touches.Count - 1 - i) * SignDelay).ScaleTo(0, Way).Ease(InBack);
        closeButton.ScaleTo(0, Way).Ease(InBack);
        await looks.Hide();
        Zoom(1, 0);
        await Seconds((touches.Count - 1) * SignDelay);
    }

    /// <summary>The signs hover beside their parts, wherever the room moves, and never behind the bar. One thing after another is shown: a part, something new, the way out.</summary>
    protected override void OnUpdate()
    {
        bool isDone = HasChanged || !CanBuy;
        choice.WorldPosition = touches[suggested].Node.WorldPosition;
        choose.Enabled = isOpen && !isDone && Part == Nothing;
        looks.Beckons = !isDone;
        finish.Enabled = isOpen && isDone && !isClosing;
        float lowest = Game.Current.View.At(Edge.Bottom, 0, OverBar * Room.Position.Y / Higher).Y;
        foreach (var (i, touch) in touches.Index())
        {
            var place = Room.ToWorld(Parts[i].SignPlace);
            touch.Node.WorldPosition = new(place.X, MathF.Max(place.Y, lowest) + 0.06f * MathF.Sin(Clock.Time * 3 + i));
        }
    }

    public void Select(int part)
    {
        if (part == Part || isClosing || looks.IsPaying) return;
        Sounds.Play("reward_pictogram_select");
        Attention.Instance.Acknowledge();
        Part = part;
        glow.Show(Parts[part].Light());
        Chosen?.Invoke(part);
        foreach (var (i, touch) in touches.Index()) touch.Node.ScaleTo(i == part ? 0 : 1, Way).Ease(i == part ? InBack : OutBack);
        if (!looks.IsShown) Zoom(Smaller, Higher);
        looks.Show(Parts[part]);
        closeButton.MoveY(Game.Current.View.At(Edge.Bottom, 0, 2.75f).Y, Way).Ease(OutBack);
    }

    /// <summary>In a wide window the room must not end before its edges.</summary>
    static float Smaller => Math.Max(Smallest, Game.Current.View.Width / Drawn);

    void PutOn(int look)
    {
        Sounds.Play("reward_sticker_select");
        HasChanged |= look != Parts[Part].Chosen();
        looks.Mark(look);
        Parts[Part].Change(look);
        glow.Show(Parts[Part].Light());
    }

    void Zoom(float size, float y)
    {
        Room.ScaleTo(size, ZoomSeconds);
        Room.MoveY(y, ZoomSeconds);
    }
}
