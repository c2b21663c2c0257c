namespace Lumipa.Dinosaur;

/// <summary>A bone of the skeleton, by its name, and how many cells it covers.</summary>
public sealed record DigBone(string Name, int Rows, int Columns)
{
    const float CellsPerUnit = 0.6f;
    const int Longest = 3;

    /// <summary>How large it is drawn, before it is turned.</summary>
    public Vector2 Room => new Vector2(Columns, Rows) * StoneGrid.Cell * 0.96f;

    /// <summary>All bones of a dinosaur, the largest first.</summary>
    public static DigBone[] Of(Species dinosaur) => [.. dinosaur.Bones().Select(b => Measure(b, dinosaur.Bone(b).Area)).OrderByDescending(b => b.Room.Length())];

    static DigBone Measure(string name, Rect area) => new(name, Cells(area.Height), Cells(area.Width));
    static int Cells(float length) => Math.Clamp((int)MathF.Round(length * CellsPerUnit), 1, Longest);
}

/// <summary>Cells that belong together: a bone, turned by so many degrees, or a stone.</summary>
public sealed record CellGroup((int Row, int Column)[] Cells, int Angle = 0)
{
    public bool IsWide => Cells.Length > 1;
}

/// <summary>The cells that are dug: where bones lie, where stones lie on them, and which cells are still covered. Row 0 is the lowest.</summary>
public sealed class StoneGrid
{
    public const int Rows = 4, Columns = 10;
    public const float Cell = 1.175f;
    const int StoneCount = 25, MostFailures = 100, MostTries = 100, WideOnBones = 4, WideBeside = 6;
    readonly bool[,] covered = new bool[Rows, Columns];

    /// <summary>Each bone somewhere without touching another one, the largest first, turned by quarters.</summary>
    public CellGroup[] LayBones(IReadOnlyList<DigBone> bones)
    {
        while (true)
        {
            Array.Clear(covered);
            var placed = new List<CellGroup>();
            for (int failures = 0; placed.Count < bones.Count && failures <= MostFailures;)
                if (Place(bones[placed.Count]) is { } found) placed.Add(found);
                else failures++;
            if (placed.Count == bones.Count) return [.. placed];
        }
    }

    CellGroup? Place(DigBone bone)
    {
        int angle = 90 * Dice.Roll(4);
        var (high, wide) = angle % 180 == 90 ? (bone.Columns, bone.Rows) : (bone.Rows, bone.Columns);
        int row = Dice.Roll(Rows - high), column = Dice.Roll(Columns - wide);
        (int, int)[] cells = [.. from i in Enumerable.Range(row, high) from j in Enumerable.Range(column, wide) select (i, j)];
        if (cells.Any(IsCovered)) return null;
        Cover(cells, true);
        return new(cells, angle);
    }

    /// <summary>Stones on all cells of the bones, then on free ones, some of them over two cells.</summary>
    /// <param name="only">Only so many of the bones, the largest, have stones on them, and none lie beside.</param>
    public List<CellGroup> LayStones(IReadOnlyList<CellGroup> bones, int? only = null)
    {
        var stones = new List<CellGroup>();
        foreach (var bone in bones.Skip(only ?? bones.Count)) Uncover(bone);
        foreach (var bone in bones.Take(only ?? bones.Count))
            for (int i = 0; i < bone.Cells.Length; i++)
            {
                var (cell, next) = (bone.Cells[i], i + 1 < bone.Cells.Length ? bone.Cells[i + 1] : default);
                bool isWide = stones.Count(s => s.IsWide) < WideOnBones && next == (cell.Row, cell.Column + 1);
                stones.Add(new(isWide ? [cell, next] : [cell]));
                if (isWide) i++;
            }
        for (int i = 0, wide = 0; i < MostTries && only is null && stones.Count < StoneCount; i++)
        {
            (int Row, int Column) cell = (Dice.Roll(Rows), Dice.Roll(Columns)), next = (cell.Row, cell.Column + 1);
            if (IsCovered(cell)) continue;
            bool isWide = wide < WideBeside && next.Column < Columns && !IsCovered(next);
            if (isWide) wide++;
            stones.Add(new(isWide ? [cell, next] : [cell]));
            Cover(stones[^1].Cells, true);
        }
        return stones;
    }

    bool IsCovered((int Row, int Column) cell) => covered[cell.Row, cell.Column];
    void Cover((int Row, int Column)[] cells, bool isOn) { foreach (var (row, column) in cells) covered[row, column] = isOn; }

    /// <summary>A stone broke.</summary>
    public void Uncover(CellGroup stone) => Cover(stone.Cells, false);

    /// <summary>Nothing lies on it any more.</summary>
    public bool IsFree(CellGroup bone) => !bone.Cells.Any(IsCovered);

    /// <summary>The middle of its cells, with the grid's middle at the origin.</summary>
    public static Vector2 Middle(CellGroup data) => (PlaceOf(data.Cells[0]) + PlaceOf(data.Cells[^1])) / 2;
    static Vector2 PlaceOf((int Row, int Column) cell) => new Vector2(cell.Column + 0.5f - Columns / 2f, cell.Row + 0.5f - Rows / 2f) * Cell;
}
