namespace Lumipa.Runner;

/// <summary>What happens when the hero comes to a column.</summary>
public enum Sign { None, LearnUp, LearnDown, Door, Exit, End }

/// <summary>One column of the way, as it is planned: four tiles, and what belongs to them.</summary>
public sealed class Column
{
    public required Cell[] Cells { get; init; }
    public required Stage Stage { get; init; }
    public Sign Sign { get; init; }

    /// <summary>Of the maps' bundles the one that it belongs to.</summary>
    public Cell[,]? Bundle { get; init; }

    /// <summary>Which of the four parts of the way it belongs to, and how much of that lies before it.</summary>
    public int Part { get; init; }
    public float Share { get; init; }

    /// <summary>A power lies on this floor, in place of the jelly there.</summary>
    public (EItemType Type, int Floor)? Item { get; set; }

    /// <summary>Something is in the way of who runs on this floor: there, hanging from above, standing two floors high below, or a hole.</summary>
    public bool Hurts(int row) =>
        Cells[row].Tile is TileType.FixJump or TileType.ObjectMove or TileType.LiveMove or TileType.Big or TileType.Bottom || Cells[row - 1].Tile == TileType.Top
        || (row == Maps.Rows - 1 ? !Cells[row].HasFloor : Cells[row + 1].Tile is TileType.Big or TileType.Bottom);

    /// <summary>It lies in a tunnel.</summary>
    public bool IsInside { get; init; }

    /// <summary>A part of a picture made of jelly, as wide as the column: its rows from above.</summary>
    public IReadOnlyList<string>? Picture { get; init; }
}

/// <summary>The whole way from the first step to the last, told from left to right.</summary>
public sealed class RoadPlan(HeroWorld world, Maps maps, bool learns)
{
    /// <summary>So many jellies of a picture lie side by side in a column.</summary>
    const int Across = 5;
    public const float Grain = MapBuilder.Column / Across;
    const int Plain = 3;
    static readonly Cell floor = new(TileType.Ground, Maps.NoJelly), none = new(TileType.Empty, Maps.NoJelly), thing = new(TileType.FixJump, Maps.NoJelly), jelly = new(TileType.Ground, 'a');

    /// <summary>Powers that wait for a bundle with room for them.</summary>
    readonly Queue<EItemType> waiting = [];

    Stage stage = world.Stages[0];
    int lastFloor = Maps.Rows - 1, part, length;

    /// <summary>The way has changed its floor in the middle of the last bundle, or led over something.</summary>
    bool turned;

    /// <summary>In so many of the next bundles nothing hurts.</summary>
    int calm = 1;

    /// <summary>Whoever was just hit finds his feet again, and a heart.</summary>
    public void Comfort()
    {
        calm = 2;
        if (!waiting.Contains(EItemType.Hearts)) waiting.Enqueue(EItemType.Hearts);
    }

    public IEnumerable<Column> Columns()
    {
        foreach (var column in Even(Plain, floor)) yield return column;
        foreach (var column in learns ? Lessons() : Even(Plain, jelly)) yield return column;
        foreach (var column in Even(Plain, jelly)) yield return column;
        foreach (var next in world.Stages)
        {
            stage = next;
            length = world.Way + (next == world.Stages[0] ? 2 : 1);
            for (int n = 1; n <= length; n++) foreach (var column in Bundle(n)) yield return column;
            foreach (var column in Tunnel()) yield return column;
            part++;
        }
        for (int i = 0; i < 2 * Plain; i++) yield return Make(Sign.None, none, jelly, i / (2f * Plain));        // whoever runs there ahead has lost it
        yield return Make(Sign.End, none, floor, 1);
        while (true) yield return Make(Sign.None, none, floor, 1);
    }

    Column Make(Sign sign, Cell upper, Cell lowest, float share = 0) => new() { Stage = stage, Sign = sign, Part = part, Share = share, Cells = [none, upper, upper, lowest] };

    IEnumerable<Column> Even(int count, Cell lowest) => Enumerable.Range(0, count).Select(_ => Make(Sign.None, floor, lowest));

    /// <summary>Something stands in the way below: up! Something stands above: down!</summary>
    IEnumerable<Column> Lessons() =>
    [
        new() { Stage = stage, Sign = Sign.LearnUp, Cells = [none, floor, jelly, thing] },
        new() { Stage = stage, Cells = [none, floor, jelly, floor] },
        new() { Stage = stage, Cells = [none, none, floor, floor] },
        new() { Stage = stage, Sign = Sign.LearnDown, Cells = [none, none, thing, jelly] },
        Make(Sign.None, none, jelly),
    ];

    /// <summary>One bundle of the tables. The way never leads over two floors at once.</summary>
    IEnumerable<Column> Bundle(int number)
    {
        string key = $"{world.Name}_{stage.Name}_{(GameManager.Instance.IsHard ? 1 : 0)}";
        bool isCalm = calm-- > 0;
        Cell[,] Draw() => isCalm ? maps.DrawCalm() : maps.Draw(key);
        var cells = Draw();
        for (int tries = 0; tries < 90 && !Follows(cells); tries++) cells = Draw();
        (lastFloor, turned) = (FloorOf(cells, Maps.Columns - 1), Turns(cells) || Leaps(cells));
        var columns = Enumerable.Range(0, Maps.Columns).Select(c => new Column { Stage = stage, Bundle = cells, Part = part, Share = (number - 1 + c / (float)Maps.Columns) / length, Cells = [.. Enumerable.Range(0, Maps.Rows).Select(r => cells[c, r])] }).ToArray();
        if (maps.ItemFor(key, number) is { } item) waiting.Enqueue(item);
        var places = (from column in columns from row in Enumerable.Range(0, Maps.Rows) where column.Cells[row].Tile == TileType.Ground_Item select (column, row)).ToArray();
        if (places.Length == 0 || !waiting.TryDequeue(out var first)) return columns;
        var (where, on) = Dice.Pick(places);
        where.Item = (first, on);
        return columns;
    }

    /// <summary>Whether a bundle can come next: at most one floor away, and from there one can leap to it. Where the way turns within it, or leads over something, it begins on the floor where the way is, and the one before has done neither.</summary>
    bool Follows(Cell[,] cells)
    {
        int first = FloorOf(cells, 0);
        return Turns(cells) || Leaps(cells) ? !turned && first == lastFloor : Math.Abs(first - lastFloor) <= 1 && cells[0, lastFloor].HasFloor;
    }

    static bool Leaps(Cell[,] cells) => Enumerable.Range(0, Maps.Columns).Any(c => cells[c, Maps.Rows - 1].IsLeap);

    static bool Turns(Cell[,] cells) => FloorOf(cells, 0) != FloorOf(cells, Maps.Columns - 1);

    static int FloorOf(Cell[,] cells, int column)
    {
        for (int r = 1; r < Maps.Rows; r++) if (cells[column, r].HasJelly) return r;
        return column > 0 ? FloorOf(cells, column - 1) : Maps.Rows - 1;
    }

    /// <summary>A few steps of rest, a tunnel full of jelly, and out again into the next part of the world.</summary>
    IEnumerable<Column> Tunnel()
    {
        foreach (var _ in Enumerable.Range(0, Plain)) yield return Make(Sign.None, none, floor, 1);
        yield return Inside(Sign.Door);
        yield return Inside(Sign.None);
        foreach (string name in new[] { Dice.Pick("bonus_0", "bonus_2"), Dice.Pick("bonus_1", "bonus_3"), stage.Name })
        {
            var picture = maps.Picture(name);
            for (int x = 0; x < picture[0].Length; x += Across)
                yield return Inside(Sign.None, [.. picture.Select(row => row.PadRight(x + Across, '.').Substring(x, Across))]);
        }
        yield return Inside(Sign.None);
        yield return Inside(Sign.Exit);
        lastFloor = Maps.Rows - 1;
    }

    Column Inside(Sign sign, IReadOnlyList<string>? picture = null) => new() { Stage = stage, Sign = sign, Part = part, Share = 1, IsInside = true, Picture = picture, Cells = [none, none, none, floor] };
}
