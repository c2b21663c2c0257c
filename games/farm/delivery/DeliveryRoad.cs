namespace Lumipa.Farm;

/// <summary>One of the ways to a friend, as <c>layouts.txt</c> draws it, a unit for each letter: what stands beside it, and where it leads on.</summary>
sealed class DeliveryRoad
{
    public const int Count = 6;
    const int Columns = 28, Rows = 13, FarthestLook = 4;
    const char Meadow = '#', House = 'H';
    static readonly (int X, int Y)[] sides = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    readonly string[] rows;

    /// <summary>The middle of the way, where there is room to all sides, and how many steps it is from there to the house.</summary>
    readonly Dictionary<(int X, int Y), int> middle = [];

    /// <param name="order">The number that the record has for it.</param>
    public DeliveryRoad(int order)
    {
        rows = Content.Text("farm/delivery/layouts.txt")!.Split('\n').Where(line => line.Length == Columns).Chunk(Rows).ElementAt(order);
        var next = new Queue<(int X, int Y)>([Cells.Single(c => rows[c.Y][c.X] == House)]);
        middle[next.Peek()] = 0;
        while (next.TryDequeue(out var cell))
            foreach (var (x, y) in sides)
                if ((cell.X + x, cell.Y + y) is var beside && IsWide(beside) && middle.TryAdd(beside, middle[cell] + 1)) next.Enqueue(beside);
    }

    static IEnumerable<(int X, int Y)> Cells => Enumerable.Range(0, Columns * Rows).Select(i => (i % Columns, i / Columns));
    static Vector2 PlaceOf((int X, int Y) cell) => new(cell.X - (Columns - 1) / 2f, (Rows - 1) / 2f - cell.Y);

    bool IsWay(int x, int y) => x is >= 0 and < Columns && y is >= 0 and < Rows && rows[y][x] != Meadow;
    bool IsWide((int X, int Y) cell) => Enumerable.Range(0, 9).All(i => IsWay(cell.X + i % 3 - 1, cell.Y + i / 3 - 1));

    /// <summary>Where the house stands, a bump, or an animal.</summary>
    public IEnumerable<Vector2> All(char kind) => Cells.Where(c => rows[c.Y][c.X] == kind).Select(PlaceOf);
    public Vector2 Goal => All(House).Single();

    /// <summary>What lines the way: lying along it, or standing one behind the other.</summary>
    public IEnumerable<(Vector2 Place, bool IsHorizontal)> Obstacles => Cells
        .Where(c => !IsWay(c.X, c.Y) && Enumerable.Range(0, 9).Any(i => IsWay(c.X + i % 3 - 1, c.Y + i / 3 - 1)))
        .Select(c => (PlaceOf(c), IsWay(c.X, c.Y - 1) || IsWay(c.X, c.Y + 1) || !IsWay(c.X - 1, c.Y) && !IsWay(c.X + 1, c.Y)));

    /// <summary>Where to go next from here: some steps on, but not round a corner.</summary>
    public Vector2 Ahead(Vector2 place)
    {
        var at = middle.Keys.MinBy(cell => Vector2.DistanceSquared(PlaceOf(cell), place));
        var way = sides.FirstOrDefault(s => IsNearer((at.X + s.X, at.Y + s.Y), at));
        for (int i = 0; i < FarthestLook && IsNearer((at.X + way.X, at.Y + way.Y), at); i++) at = (at.X + way.X, at.Y + way.Y);
        return PlaceOf(at);
    }

    bool IsNearer((int X, int Y) next, (int X, int Y) here) => middle.TryGetValue(next, out int steps) && steps < middle[here];
}
