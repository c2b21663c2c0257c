namespace Shell;

/// <summary>The hand in the sticker book: it scrolls the row, picks a sticker by resting on it, and sticks it where it lets go.</summary>
public sealed class StickerPanel : Component
{
    const float STICKER_SLOT_TOUCH_DURATION = 0.1f, DRAG_DISTANCE_LIMIT = 0.1f;
    const float Braking = 100, SlowEnough = 0.1f;
    const float TWEEN_STICKER_REWIND_SCALE_VALUE = 1.1f, TWEEN_STICKER_REWIND_DURATION = 0.1f;
    const float FlightSeconds = 0.5f, SafetyPush = 1 / 7f;

    UserInput input = null!;
    float grip, speed, lastScroll, scrollAtPress;
    bool isScrolling;
    int taps;

    public required IStickerGame Game { get; init; }
    public required int Map { get; init; }
    public required StickerDataManager Data { get; init; }
    public required StickerContents Row { get; init; }
    public required Shape Area { get; init; }

    /// <summary>Buttons that no sticker may hide.</summary>
    public required IReadOnlyList<Shape> KeepFree { get; init; }

    public StickerBoard Board { get; set; } = null!;

    /// <summary>It answers the finger, unless the row moves by itself or a sticker flies back to it.</summary>
    public bool interactable { get; private set; } = true;

    protected override void OnStart()
    {
        input = Node.With(new UserInput { useClick = true });
        input.onPress += _ => OnPress();
        input.onRelease += _ => Release();
        InputManager.Instance.MovableBoundary = Area;
    }

    void OnPress()
    {
        if (!interactable) return;
        grip = Row.Scroll - Pointer.Position.X;
        (isScrolling, scrollAtPress, lastScroll, speed) = (true, Row.Scroll, Row.Scroll, 0);
        Run(PickBySteadyFinger());
    }

    /// <summary>A finger that rests on a sticker takes it; one that moves the row on only scrolls.</summary>
    async Flow PickBySteadyFinger()
    {
        await Seconds(STICKER_SLOT_TOUCH_DURATION);
        if (!input.IsClicked || !IsOnSticker || Row.At(Pointer.Position) is not { } slot) return;
        if (slot.state == StickerState.Basic) OnPressSlot(slot, slot.Node.WorldPosition);
        else if (slot.state == StickerState.Used) Board.Stuck.FirstOrDefault(s => s.Info.id == slot.Id)?.Pulse();
        else slot.Node.Refuse();
    }

    /// <summary>The finger has not moved the row.</summary>
    bool IsOnSticker => isScrolling && MathF.Abs(Row.Scroll - scrollAtPress) <= DRAG_DISTANCE_LIMIT;

    /// <summary>A mere tap takes a sticker, too, and lets it go at once.</summary>
    void Release()
    {
        if (IsOnSticker && Row.At(Pointer.Position) is { state: StickerState.Basic } slot) OnReleaseSticker(TakeOut(slot, slot.Node.WorldPosition));
        isScrolling = false;
    }

    void OnPressSlot(StickerSlot slot, Vector2 place)
    {
        var sticker = TakeOut(slot, place);
        InputManager.Instance.SetTargetOffset(place - Pointer.Position);
        InputManager.Instance.ForceTouch(sticker.Input);
    }

    Sticker TakeOut(StickerSlot slot, Vector2 place)
    {
        (isScrolling, speed) = (false, 0);
        var sticker = new Sticker(Data.stickerResourceData[slot.Id], Map) { Panel = this };
        Board.Node.Add(new Node(sticker.Info.name) { sticker });
        sticker.Node.WorldPosition = place;
        slot.SetState(sticker.Info, Map, StickerState.Used);
        return sticker;
    }

    protected override void OnUpdate()
    {
        if (!interactable) return;
        if (isScrolling)
        {
            Row.Scroll = grip + Pointer.Position.X;
            speed = (Row.Scroll - lastScroll) / Clock.Step;
            lastScroll = Row.Scroll;
            // Pulled up out of the row, a sticker comes along however fast the finger is.
            if (Pointer.Position.Y > Need<Shape>().Bounds.Top && Row.At(Pointer.Position) is { state: StickerState.Basic } pulled) OnPressSlot(pulled, Pointer.Position);
        }
        else if (MathF.Abs(speed) > SlowEnough)
        {
            speed -= MathF.Sign(speed) * Math.Min(MathF.Abs(speed), Braking * Clock.Step);
            Row.Scroll += speed * Clock.Step;
        }
    }

    /// <summary>A sticker is let go: over the row it flies back, or to the map for a hand that only taps; half under the row or over a button it hops aside, anywhere else it sticks.</summary>
    public void OnReleaseSticker(Sticker sticker)
    {
        var place = sticker.Node.Position;
        float hidden = Need<Shape>().Bounds.Top - sticker.Node.Need<Shape>().Bounds.Y;
        if (Need<Shape>().Contains(sticker.Node.WorldPosition))
        {
            if (Board.Stuck.Contains(sticker) || !ForSmallHands.MakeItGo(++taps)) Run(FlyBack(sticker));
            else Run(HopTo(sticker, Board.FreePlace, 1, FlightSeconds));
        }
        else if (hidden > 0) Run(HopTo(sticker, place + new Vector2(0, hidden), 0.3f));
        else if (KeepFree.Any(b => sticker.Node.Need<Shape>().Contains(b.Center))) Run(HopTo(sticker, place + (Inwards(place) - new Vector2(0, 0.5f)) * place.Length() * SafetyPush, 1));
        else AttachSticker(sticker);
    }

    static Vector2 Inwards(Vector2 place) => place == Vector2.Zero ? Vector2.Zero : -Vector2.Normalize(place);

    void AttachSticker(Sticker sticker)
    {
        taps = 0;
        Sounds.Play(Game.Sounds.Stick);
        Board.Attach(sticker);
        sticker.Pulse();
        Row.RefreshSticker();
    }

    async Flow HopTo(Sticker sticker, Vector2 place, float height, float seconds = 0.2f)
    {
        sticker.Input.Interactable = false;
        await sticker.Node.JumpTo(place, height, seconds);
        sticker.Input.Interactable = true;
        AttachSticker(sticker);
    }

    async Flow FlyBack(Sticker sticker)
    {
        interactable = false;
        sticker.Input.Interactable = false;
        Sounds.Play(Game.Sounds.Return);
        Board.Detach(sticker);
        var slot = Row.SetCenterSticker(sticker.Info.id);
        slot.SetState(sticker.Info, Map, StickerState.Used);
        var goal = slot.Node.WorldPosition;
        sticker.Node.ScaleTo(0.5f, FlightSeconds);
        await sticker.Node.JumpToWorld(goal, MathF.Sqrt(Vector2.Distance(goal, sticker.Node.WorldPosition) * 0.5f), FlightSeconds);
        sticker.Node.Destroy();
        Row.RefreshSticker();
        slot.Node.Animate().ScaleTo(TWEEN_STICKER_REWIND_SCALE_VALUE, TWEEN_STICKER_REWIND_DURATION).ScaleTo(1, TWEEN_STICKER_REWIND_DURATION);
        interactable = true;
    }

    /// <summary>Shows that the row goes on to both sides.</summary>
    public async Flow AutoSliding()
    {
        interactable = false;
        float start = Row.Scroll;
        foreach (var (to, seconds) in new[] { (start - 3, 0.8f), (start + 3, 1.6f), (start, 1f) })
            await Node.Value(Row.Scroll, to, seconds, x => Row.Scroll = x).Ease(Linear);
        interactable = true;
    }
}
