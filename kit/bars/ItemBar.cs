namespace PlayKit;

/// <summary>
/// An endless bar of items that drifts by itself and stands still under the finger. Pulled out sideways, an item goes on in the
/// hand; let go on a place that takes it, it is handed out by <see cref="Next"/>, anywhere else it hops back. A tap buys, however
/// long the finger rests. What is a tool itself, as a piping bag or a shaker, is handed out by <see cref="NextTool"/> and stays in
/// the hand.
/// </summary>
public class ItemBar : Component
{
    /// <summary>From one item to the next.</summary>
    public const float Step = 1.5f;
    const float Flick = 0.06f, SlowPull = 0.4f, Width = 1.9f, Rim = 0.19f, HiddenAt = 5, Slides = 0.6f;
    readonly BarHand hand;
    BarRow row = null!;
    BarSlot? held;
    Vector2 pressedAt, last;
    WayHint way = null!;
    IdleHint hint = null!;
    int taps, placed;
    bool isShown, hasScrolled;

    public ItemBar()
    {
        hand = new(this);
        hand.Used += slot => { if (IsUsedUp) row.Remove(slot); else slot.Refill(); };
    }

    public required BarGoods Goods { get; init; }

    public float Length { get; init; } = 7.2f;
    /// <summary>How fast it drifts, in units a second.</summary>
    public float Speed { get; init; } = 0.45f;
    public bool IsHorizontal { get; init; }
    /// <summary>How often each item stands on it, so that few items fill a long bar.</summary>
    public int Copies { get; init; } = 1;
    /// <summary>Each item is there for one use: then it leaves the bar, and the others close up.</summary>
    public bool IsUsedUp { get; init; }
    /// <summary>Items only want to be tapped; none can be taken out.</summary>
    public bool IsForTapping { get; init; }
    public Picture Frame { get; init; } = "cast/ui/bar:pink";
    public ToolSounds Sound { get; init; } = ToolSounds.OfBar();
    /// <summary>What an item sounds like in the hand; by itself it is only put down.</summary>
    public ToolSounds? InHand { get; init; }
    /// <summary>What its items are needed for, if they are no things to be put down but tools: a hand shows the way there.</summary>
    public Node? Goal { get; init; }
    /// <summary>It hints, as long as there is something to be had.</summary>
    public bool Beckons { get; set; } = true;
    /// <summary>Ends a choice once there is enough; see <see cref="Choose"/>.</summary>
    public CheckBox? Check { get; init; }
    /// <summary>So many items the hand wants to see placed before it points at that button.</summary>
    public int Invites { get; init; }

    public IReadOnlyList<BarSlot> Slots => row.Slots;

    /// <summary>A tap on an item that belongs to the child, or that has just been paid.</summary>
    public event Action<BarSlot>? Tapped;
    /// <summary>An item is in the hand, as a tool.</summary>
    public event Action<int, Tool>? Taken;
    /// <summary>The hand has let go of it, wherever it was.</summary>
    public event Action? Dropped { add => hand.Dropped += value; remove => hand.Dropped -= value; }

    /// <summary>The choice is made; the bar only has to leave.</summary>
    public event Action? Chosen;

    /// <summary>What was taken out, until it is put down or back.</summary>
    public Node? Thing => hand.Thing;

    /// <summary>What its items are seen through.</summary>
    internal Mask Window { get; private set; } = null!;

    /// <summary>It stands there, but nothing can be taken for a while.</summary>
    public bool IsResting { get; set; }

    /// <summary>It can be touched: it has come, no item is out and nothing is being paid. A tool can be taken only when one is wanted.</summary>
    public bool IsOpen => isShown && !IsResting && Thing is null && !IsPaying && (Goal is null || hand.Keeps);
    public bool IsPaying => row.Slots.Exists(s => s.Tag.IsBusy);
    bool IsIdle => IsOpen && held is null;

    Vector2 Along => IsHorizontal ? Vector2.UnitX : -Vector2.UnitY;
    /// <summary>The way an item is pulled out.</summary>
    internal Vector2 Out => IsHorizontal ? Vector2.UnitY : -Vector2.UnitX;
    Vector2 Size => IsHorizontal ? new(Length, Width) : new(Width, Length);

    protected override void OnCreate()
    {
        row = new(Step, Length, Along);
        Window = Mask.Box(Size.X - 2 * Rim, Size.Y - 2 * Rim, 0.34f);
        Node.Add(Window);
        Node.Add(new Panel(Frame, new(0.6f)) { Size = Size });
        for (int i = 0; i < Goods.Count * Copies; i++)
        {
            var slot = new BarSlot(this, i % Goods.Count);
            row.Slots.Add(slot);
            slot.Input.onPress += _ => Press(slot);
            slot.Input.onDrag += _ => Drag(slot);
            slot.Input.onRelease += _ => Release(slot);
            slot.Input.Ended += _ => Free(slot);
            Node.Add(new Node($"item {i}") { slot });
        }
        hint = Node.With(new IdleHint { Show = () => row.NextInSight()?.Beckon() ?? Node.Animate(), Sound = Sound.Guide, Enabled = false });
        way = Node.With(new WayHint { IsIdle = () => hint.Enabled, Way = WayOut });
        row.Place();
    }

    // ---- coming and going

    public async Flow Come()
    {
        Node.Active = true;
        row.Begin();
        Sounds.Play(Sound.Appear);
        await Node.SlideIn(-Out * HiddenAt, Slides);
        isShown = true;
    }

    /// <summary>Stands there at once, in the place of another bar; only its items come.</summary>
    public void Replace()
    {
        Sounds.Play(Sound.Appear);
        foreach (var slot in row.Slots) slot.Node.PopIn(1, 0.3f);
        isShown = true;
    }

    /// <summary>Leaves, but not before everything is paid.</summary>
    public async Flow Leave()
    {
        isShown = false;
        await Until(() => !IsPaying);
        Sounds.Play(Sound.Disappear);
        await Node.SlideOut(-Out * HiddenAt, Slides);
        Node.Active = false;
        Node.Position += Out * HiddenAt;
    }

    /// <summary>Waits for the next item that is placed.</summary>
    public async Flow<Pick> Next()
    {
        await Until(() => hand.HasPick);
        return hand.HandOut();
    }

    /// <summary>
    /// Waits for the next item that is pulled out. It belongs to the game from then on: give its node a <see cref="Rub"/>, <see cref="Dab"/>
    /// or <see cref="Painting"/> and let the bar leave, and the finger that holds it works on.
    /// </summary>
    public async Flow<(int Item, Tool Tool)> NextTool() => await hand.NextTool();

    /// <summary>Lets the child place items until it says that it has chosen, which it is asked once there is enough, or until there is no room for more.</summary>
    public async Flow Choose(Action<Pick> place, Func<bool>? isEnough = null, Func<bool>? isFull = null)
    {
        Check?.Reset();
        placed = 0;
        await Come();
        while (isFull?.Invoke() != true)
        {
            await Until(() => hand.HasPick || Check?.IsCheck == true && Thing is null);         // what is still on its way counts
            if (!hand.HasPick) break;
            place(hand.HandOut());
            placed++;
            if (isEnough?.Invoke() == true) Check?.Come();
        }
        Check?.Leave();
        Chosen?.Invoke();
        await Leave();
    }

    /// <summary>Brings an item to the middle and marks it as the chosen one.</summary>
    public void Center(int item)
    {
        row.Center(item);
        Mark(item);
    }

    public void Mark(int item) { foreach (var slot in row.Slots) slot.IsChosen = slot.Item == item; }

    // ---- moving

    protected override void OnUpdate()
    {
        foreach (var slot in row.Slots) slot.Input.Interactable = IsOpen && (held is null || held == slot);
        bool hasMany = placed >= Invites;
        Check?.Beckons = hasMany;
        hint.Enabled = Beckons && IsIdle && !(hasMany && Check?.IsShow == true);        // then it is the button's turn
        row.Scroll(IsIdle && !way.IsShowing ? Speed * Clock.Step : 0);
    }

    bool Helps(BarSlot slot) => IsForTapping || Goal is not null || DropTarget.Awaiting(slot.Item) is not null;

    /// <summary>From an item near the middle, or on a bar that stands still from any, to a place that takes it; not the same twice. One that only wants a tap is new.</summary>
    (Vector2, Vector2)? WayOut()
    {
        var item = row.Suggest(s => s.Tag.Price > 0 && Helps(s) && (IsForTapping ? Goods.CanPay(s.Tag.Price) : Goods.CanSpare(s.Tag.Price)), hand.LastUsed)
            ?? row.Suggest(s => s.Tag.Price == 0 && !IsForTapping && Helps(s), hand.LastUsed);
        if (IsForTapping || item is null) return item is null ? null : (item.Node.WorldPosition, item.Node.WorldPosition);
        return (Goal?.WorldPosition ?? DropTarget.Awaiting(item.Item)?.Place) is { } place ? (item.Node.WorldPosition, place) : null;
    }

    // ---- the finger

    void Press(BarSlot slot)
    {
        (held, hasScrolled) = (slot, false);
        pressedAt = last = Pointer.Position;
        Sounds.Play(Sound.Select);
        slot.Grow(1.2f);
    }

    void Drag(BarSlot slot)
    {
        var finger = Pointer.Position;
        if (!IsForTapping && (IsPull(finger - last, Flick) || IsPull(finger - pressedAt, SlowPull)) && Reaches(finger)) Pull(slot);
        if (held is null) return;
        row.Scroll(-Vector2.Dot(finger - last, Along));
        hasScrolled |= Math.Abs(Vector2.Dot(finger - pressedAt, Along)) > Attention.Slip;
        last = finger;
    }

    bool IsPull(Vector2 way, float least) => Vector2.Dot(way, Out) is var pull && pull > least && pull > Math.Abs(Vector2.Dot(way, Along));
    bool Reaches(Vector2 finger) => Rect.Around(Node.WorldPosition, Size).Grow(0.5f).Contains(finger);

    void Pull(BarSlot slot)
    {
        if (slot.Tag.Price == 0 || Buy(slot)) PullOut(slot);
        else slot.Input.Interactable = false;       // the finger has to try again
    }

    void Release(BarSlot slot)
    {
        if (held != slot || hasScrolled) return;
        if (slot.Tag.Price == 0) Choose(slot);
        else if (Buy(slot)) Run(TellWhenPaid(slot));
    }

    /// <summary>The finger holds it no longer, also if the bar has left meanwhile.</summary>
    void Free(BarSlot slot)
    {
        if (held != slot) return;
        held = null;
        slot.Grow(1);
    }

    async Flow TellWhenPaid(BarSlot slot)
    {
        await Until(() => !slot.Tag.IsBusy);
        Choose(slot);
    }

    void Choose(BarSlot slot)
    {
        if (IsForTapping) { if (!slot.IsChosen) Attention.Instance.Acknowledge(); }
        else if (IsOpen && (Helps(slot) ? slot : row.Suggest(s => s.Tag.Price == 0 && Helps(s), hand.LastUsed)) is { } wanted && MakesItGo()) SendOut(wanted);
        Tapped?.Invoke(slot);
    }

    /// <summary>Enough has been tapped, also by a finger that has slid and pulled an item out a little.</summary>
    internal bool MakesItGo()
    {
        if (!ForSmallHands.MakeItGo(++taps)) return false;
        taps = 0;
        return true;
    }

    bool Buy(BarSlot slot)
    {
        int price = slot.Tag.Price;
        bool bought = Goods.Buy(slot.Item);
        Run(bought ? slot.Tag.HideToBuy(price) : slot.Tag.RejectToBuy());
        if (!bought) slot.Refuse();
        return bought;
    }

    // ---- the item in the hand

    /// <summary>Whoever only taps sees an item go where it is wanted; if nobody wants the one that was tapped, another one goes.</summary>
    void SendOut(BarSlot slot)
    {
        var tool = TakeOut(slot);
        tool.Node.Grow(1);
        tool.Run(tool.GoThere());
    }

    void PullOut(BarSlot slot)
    {
        var tool = TakeOut(slot);
        InputManager.Instance.ForceTouch(tool.Input);
        Taken?.Invoke(slot.Item, tool);
    }

    Tool TakeOut(BarSlot slot)
    {
        Free(slot);
        return hand.TakeOut(slot);
    }
}
