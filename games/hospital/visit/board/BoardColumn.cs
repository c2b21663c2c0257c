namespace Lumipa.Hospital;

/// <summary>One column of the board. It can be pushed up and down; a longer push brings the next visit.</summary>
public sealed class BoardColumn : Component
{
    /// <summary>Two rows fill the screen; the others wait outside.</summary>
    public const float Spacing = 2.28f;
    const float TopRow = 0.32f + 1.5f * Spacing, ScrollAt = 0.05f, SlideAt = 0.25f, SlideSeconds = 0.3f, MoveSeconds = 0.5f, BackSpeed = 4;
    const float Pressed = 0.95f;

    /// <summary>A small finger slips while it taps; what is over so soon is a tap all the same.</summary>
    const float TapSeconds = 0.25f;

    readonly List<BoardIcon> icons = [];
    readonly Node holder = new("icons");
    UserInput input = null!;
    BoardIcon? pressed;
    Vector2 from;
    float since;
    bool isScrolling, isMoving, isReady;

    public required VisitBoard Board { get; init; }
    public required int myIndex { get; init; }

    /// <summary>The part of the board that is seen.</summary>
    public required Mask Screen { get; init; }

    /// <summary>The child has touched the column; it has let go.</summary>
    public event Action? Touched, LetGo;
    public event Action<BoardIcon>? Chosen;

    /// <summary>It can be touched, unless it is moving.</summary>
    public bool IsReady
    {
        get => isReady;
        set { isReady = value; input.Interactable = isReady && !isMoving; }
    }

    /// <summary>From top to bottom.</summary>
    public IReadOnlyList<BoardIcon> Icons => icons;

    protected override void OnCreate()
    {
        Node.Add(holder);
        for (int row = 0; row < VisitBoard.Rows; row++) Put(Board[myIndex, row], row, row);
        input = Node.With(new UserInput { useClick = true, Interactable = false });
        Node.Add(new Box(Spacing, 2 * Spacing) { Offset = new(0, HeightOf(1.5f)) });
        input.onPress += _ => Take();
        input.onDrag += _ => Drag();
        input.onRelease += _ => Release();
    }

    static float HeightOf(float row) => TopRow - row * Spacing;

    BoardIcon Put(Visit visit, int place, int row)
    {
        var icon = new BoardIcon(visit, Screen);
        icons.Insert(place, icon);
        holder.Add(new Node(visit.ToString(), 0, HeightOf(row)) { icon });
        return icon;
    }

    // ---- the finger

    /// <summary>Also beside it: a small finger often misses.</summary>
    BoardIcon? UnderFinger => input.IsEnter ? icons.MinBy(i => Vector2.DistanceSquared(i.Node.WorldPosition, Pointer.Position)) : null;

    void Take()
    {
        (from, since, isScrolling, pressed) = (Pointer.Position, Clock.Time, false, UnderFinger);
        pressed?.Node.ScaleTo(Pressed, 0.2f);
        Touched?.Invoke();
    }

    void Drag()
    {
        float way = Pointer.Position.Y - from.Y;
        if (!isScrolling && MathF.Abs(way) < ScrollAt) return;
        if (!isScrolling) pressed?.Node.ScaleTo(1, 0.2f);
        isScrolling = true;
        holder.Position.Y = way;
        if (MathF.Abs(way) > SlideAt) InputManager.Instance.InputRelease();
    }

    void Release()
    {
        LetGo?.Invoke();
        bool isTap = !isScrolling || Clock.Time - since < TapSeconds && MathF.Abs(holder.Position.Y) <= SlideAt;
        if (isScrolling) Run(Settle());
        if (!isTap) return;
        pressed?.Node.ScaleTo(1, 0.2f);
        if (pressed is not null && pressed == UnderFinger) Chosen?.Invoke(pressed);
    }

    async Flow Settle()
    {
        float way = holder.Position.Y;
        if (MathF.Abs(way) > SlideAt) await MoveOneRow(way > 0, SlideSeconds);
        else await holder.MoveAtSpeed(Vector2.Zero, BackSpeed).Ease(OutBack);
    }

    // ---- moving

    /// <summary>Moves by one row; a new visit comes in behind.</summary>
    public async Flow MoveOneRow(bool up, float seconds = MoveSeconds)
    {
        if (isMoving) return;
        using var moving = Move();
        var leaving = icons[up ? 0 : ^1];
        icons.Remove(leaving);
        if (up) Put(Board.MoveUp(myIndex), VisitBoard.Rows - 1, VisitBoard.Rows);
        else Put(Board.MoveDown(myIndex), 0, -1);
        await holder.MoveY(up ? Spacing : -Spacing, seconds).Ease(OutBack);
        leaving.Node.Destroy();
        holder.Position.Y = 0;
        for (int row = 0; row < icons.Count; row++) icons[row].Position.Y = HeightOf(row);
    }

    /// <summary>Takes one visit off; those below it close the gap.</summary>
    public async Flow Remove(BoardIcon icon)
    {
        using var moving = Move();
        int gap = icons.IndexOf(icon);
        await icon.Node.ScaleTo(0, 0.2f);
        icon.Node.Destroy();
        icons.Remove(icon);
        Put(Board.MoveUp(myIndex, gap), VisitBoard.Rows - 1, VisitBoard.Rows);
        await All(icons.Skip(gap).Select(i => i.Node.MoveBy(0, Spacing, MoveSeconds).Ease(OutBack)));
    }

    /// <summary>Nothing can be touched while this lasts.</summary>
    Ending Move()
    {
        Sounds.Play("contents_display_change");
        isMoving = true;
        input.Interactable = false;
        return new(() => { isMoving = false; input.Interactable = isReady; });
    }

    sealed class Ending(Action then) : IDisposable { public void Dispose() => then(); }
}
