namespace Lumipa.Hospital;

/// <summary>The board of visits. While nobody touches it, its columns move on by themselves, one after another.</summary>
public sealed class BoardScreen : Component
{
    const float IdleSeconds = 5, PopSeconds = 0.5f, PopPause = 0.1f, HandSeconds = 2;
    static readonly float[] columnX = [-2.35f, 0, 2.35f];
    readonly VisitBoard board;
    readonly BoardColumn[] columns;
    readonly Node hand = new Node("hand") { new HandsGuideTouch { startDelay = 0 } }.Hidden();
    Flow? idle;
    int next;

    public BoardScreen(VisitBoard board, Mask screen)
    {
        this.board = board;
        columns = columnX.Select((_, i) => new BoardColumn { Board = board, myIndex = i, Screen = screen }).ToArray();
    }

    /// <summary>The child has chosen; once.</summary>
    public event Action<BoardIcon>? Chosen;

    protected override void OnCreate()
    {
        foreach (var column in columns)
        {
            Node.Add(new Node($"column {column.myIndex}", columnX[column.myIndex]) { column });
            column.Touched += StandStill;
            column.LetGo += MoveOn;
            column.Chosen += Choose;
        }
        Node.Add(hand);
    }

    /// <summary>Row by row.</summary>
    IEnumerable<BoardIcon> Icons => Enumerable.Range(0, VisitBoard.Rows).SelectMany(row => columns.Select(c => c.Icons[row]));

    /// <summary>A new board is empty before its icons pop up.</summary>
    public void Clear()
    {
        foreach (var icon in Icons) icon.Node.Scale = Vector2.Zero;
    }

    /// <summary>The icons of a new board pop up one by one.</summary>
    public async Flow ShowIcons()
    {
        foreach (var icon in Icons)
        {
            icon.Node.PopIn(1, PopSeconds);
            await Seconds(PopPause);
        }
    }

    /// <summary>From now on the child can choose, or not any more.</summary>
    public void LetChoose(bool active)
    {
        foreach (var column in columns) column.IsReady = active;
        if (active) MoveOn();
        else StandStill();
    }

    /// <summary>Whoever comes back from a visit or the sticker book finds the same board.</summary>
    public void Keep() => HospitalData.Instance.Board = board.Kept;

    void MoveOn()
    {
        StandStill();
        idle = Run(Idle());
    }

    void StandStill()
    {
        idle?.Stop();
        hand.Active = false;
    }

    async Flow Idle()
    {
        for (int moved = 1; ; moved++)
        {
            await Seconds(IdleSeconds);
            await columns[next].Run(columns[next].MoveOneRow(up: true));      // to its end, also if another column is touched
            if (moved % 2 == 1) Run(Point(Newest));
            next = (next + 1) % columns.Length;
        }
    }

    /// <summary>Of those that are seen, the one whose trouble the child has met longest ago, or never.</summary>
    BoardIcon Newest => columns.SelectMany(c => c.Icons.Skip(1).Take(2)).MinBy(icon => HospitalData.Instance.LastHelped(icon.Visit))!;

    /// <summary>Whoever only watches is shown what to do.</summary>
    async Flow Point(BoardIcon icon)
    {
        hand.WorldPosition = icon.Node.WorldPosition;
        hand.Active = true;
        await Seconds(HandSeconds);
        hand.Active = false;
    }

    /// <summary>The icon of a visit, if it is seen.</summary>
    public BoardIcon? Find(Visit visit) => board.Find(visit) is { } place ? columns[place.Column].Icons[place.Row] : null;

    public async Flow Remove(BoardIcon icon) => await columns.First(c => c.Icons.Contains(icon)).Remove(icon);

    void Choose(BoardIcon icon)
    {
        LetChoose(false);
        Chosen?.Invoke(icon);
    }
}
