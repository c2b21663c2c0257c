namespace Lumipa.Runner;

/// <summary>
/// The way. Nobody runs forward: the way comes towards the hero, on one node that moves. Columns are put at its right end before
/// they are seen, and taken away behind the left edge.
/// </summary>
public sealed class MapBuilder : Component
{
    public const float Column = 2.56f;
    const float Row = 2.02f, Ceiling = 3.25f, Surface = 0.155f, Ahead = 3, Behind = 2, Start = -9, Recoil = 1.6f, Steadying = 12;

    /// <summary>The lowest jelly lies so high above its floor, the next row so much higher.</summary>
    const float Lowest = 0.62f, High = 0.46f;

    /// <summary>How soon the way has its pace again after it stood.</summary>
    const float Catching = 5;

    /// <summary>One column as it stands in the scene.</summary>
    sealed record Piece(Column Plan, Node Node, Ground?[] Grounds);

    readonly List<Piece> pieces = [];
    IEnumerator<Column> plan = null!;
    Column next = null!;
    int passed, built, holds, jellies;
    float end = Start, pushed;

    public required HeroWorld World { get; init; }
    public required Maps Maps { get; init; }
    public required RoadPlan Plan { get; init; }

    public required Node Hero { get; init; }

    /// <summary>What is written over a column, for those who make maps: it is told the name of its bundle.</summary>
    public Func<Column, string, Node>? Note { get; set; }

    /// <summary>The hero comes to a column.</summary>
    public event Action<Column>? Reached;

    // ---- its pace

    /// <summary>How many times its usual pace it should have: more on the bike.</summary>
    public float Haste { get; set; } = 1;

    /// <summary>Less than 1 while it waits for a small child.</summary>
    public float Ease { get; set; } = 1;

    /// <summary>How fast it comes at this moment, in units a second.</summary>
    public float Speed { get; private set; }

    /// <summary>How far it has come.</summary>
    public float Way => -Node.Position.X;

    public bool Stands => holds > 0;

    /// <summary>Nothing is seen but the inside of a tunnel.</summary>
    public bool HidesAll => pieces.TrueForAll(p => p.Plan.IsInside || p.Node.WorldPosition.X + Column < Camera.Area.X || p.Node.WorldPosition.X - Column > Camera.Area.Right);

    /// <summary>All stands still until this is given back.</summary>
    public IDisposable Hold(bool bumps = false)
    {
        if (bumps) pushed = Recoil;
        holds++;
        return new Held(this);
    }

    sealed class Held(MapBuilder way) : IDisposable
    {
        bool isOver;
        public void Dispose()
        {
            if (!isOver) way.holds--;
            isOver = true;
        }
    }

    protected override void OnCreate()
    {
        plan = Plan.Columns().GetEnumerator();
        next = Next();
        Fill();
    }

    protected override void OnUpdate()
    {
        float wanted = World.Pace * Haste * Ease;
        Speed = Stands ? -pushed : Speed + Math.Clamp(wanted - Speed, -Catching * wanted * Clock.Step, Catching * wanted * Clock.Step);
        pushed -= pushed * Steadying * Clock.Step;
        Node.Position.X -= Speed * Clock.Step;
        Fill();
        while (passed < built && pieces[passed - (built - pieces.Count)] is var piece && piece.Node.WorldPosition.X - Column / 2 < Hero.Position.X)
        {
            passed++;
            Reached?.Invoke(piece.Plan);
        }
    }

    // ---- putting it together

    Column Next()
    {
        plan.MoveNext();
        return plan.Current;
    }

    void Fill()
    {
        while (end + Node.Position.X < Camera.Area.Right + Ahead) Build();
        while (pieces.Count > 0 && pieces[0].Node.WorldPosition.X + Column / 2 < Camera.Area.X - Behind)
        {
            pieces[0].Node.Destroy();
            pieces.RemoveAt(0);
        }
    }

    void Build()
    {
        var (before, column) = (pieces.Count > 0 ? pieces[^1].Plan : null, next);
        next = Next();
        end += Column;
        var node = new Node("column", end - Column / 2);
        var grounds = new Ground?[Maps.Rows];
        if (column.IsInside) node.Add(BonusTunnel.Make(World, column, before, next, built));
        for (int row = 0; row < Maps.Rows; row++)
        {
            var cell = column.Cells[row];
            var tile = new Node("tile", 0, FloorAt(row));
            node.Add(tile);
            if (row > 0 && (cell.HasFloor || row == Maps.Rows - 1))
                tile.Add(grounds[row] = new Ground(World, column, row, HasFloor(before, row), HasFloor(next, row)));
            if (column.Stage.Things.TryGetValue(cell.Tile, out string? thing)) tile.Add(Obstacle.Make($"runner/worlds/{World.Name}/{thing}", cell.Tile, this, column.Stage.Name));
            if (cell.Tile == TileType.Cover) tile.Add(new Node("cover") { new CoverObstacle { World = World, Hero = Hero } });
            if (column.Item is { } item && item.Floor == row) tile.Add(new Node("item", 0, 0.9f) { new Pickup { myItemType = item.Type } });
            else if (cell.HasJelly) AddJelly(tile, Maps.JellyOf(cell), Column / Maps.Columns);
            else if (row == Maps.Rows - 1 && column.Picture is { } picture) AddJelly(tile, picture, RoadPlan.Grain);
        }
        if (Note is not null && column.Bundle is { } bundle) node.Add(Note(column, Maps.NameOf(bundle)));
        Node.Add(node);
        if (FillUpBottom) grounds[^1]?.FillUp();
        pieces.Add(new(column, node, grounds));
        built++;
    }

    static bool HasFloor(Column? column, int row) => column is not null && column.Cells[row].HasFloor;

    /// <summary>Rows of jelly above a floor, from the highest to the lowest.</summary>
    void AddJelly(Node floor, IReadOnlyList<string> rows, float apart)
    {
        for (int x = 0; x < rows[0].Length; x++, jellies++)
            for (int y = 0; y < rows.Count; y++)
                if (Pickup.JellyOf(rows[y][x]) is { } kind)
                    floor.Add(new Node("jelly", (x - (rows[0].Length - 1) / 2f) * apart, Lowest + (rows.Count - 1 - y) * High) { new Pickup { myItemType = kind, Number = jellies + y } });
    }

    // ---- what the hero asks

    /// <summary>The height on which one stands, for the rows 1 to 3 from above.</summary>
    public static float FloorAt(int row) => Ceiling - row * Row + Surface;

    /// <summary>On which row somebody at this height is.</summary>
    public static int RowAt(float y) => Math.Clamp((int)MathF.Round((Ceiling + Surface - y) / Row), 1, Maps.Rows - 1);

    /// <summary>The floor between two heights, below a foot that reaches so far to both sides.</summary>
    public float? Floor(float x, float reach, float from, float to)
    {
        for (int row = 1; row < Maps.Rows; row++)
            if (FloorAt(row) is var y && y <= from + 0.001f && y >= to - 0.001f && Under(x, reach).Any(p => p.Grounds[row] is { IsSolid: true })) return y;
        return null;
    }

    /// <summary>Whether a leap up, or a drop, from this row would end on another floor, in a picture of jelly, or behind something.</summary>
    public bool LeadsOn(float x, int row, bool up) => Under(x + (up ? 2.2f : 1.4f), 0).Any(p => p.Grounds[row + (up ? -1 : 1)] is { IsSolid: true } || up && (p.Plan.Picture is not null || p.Plan.Cells[row].IsLeap));

    /// <summary>How far away the next thing is that hurts who runs on this floor.</summary>
    public float Danger(float x, int row) => pieces.Where(p => p.Plan.Hurts(row)).Select(p => p.Node.WorldPosition.X - x).Where(far => far > 0).DefaultIfEmpty(float.MaxValue).First();

    IEnumerable<Piece> Under(float x, float reach) => pieces.Where(p => MathF.Abs(p.Node.WorldPosition.X - x) < Column / 2 + reach);

    /// <summary>Breaks the floors in the way of a body, but never the lowest.</summary>
    public void Break(Rect body)
    {
        foreach (var piece in pieces)
            for (int row = 1; row < Maps.Rows - 1; row++)
                if (piece.Grounds[row] is { IsSolid: true } ground && ground.Bounds.Overlaps(body)) ground.Break();
    }

    /// <summary>While this is so, clouds fill the holes that come into view.</summary>
    public bool FillUpBottom
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) foreach (var piece in pieces) piece.Grounds[^1]?.FillUp();
        }
    }

    /// <summary>The row on which the next jelly lies, and how far away it is. An arc of it, or a high picture in a tunnel, is worth a leap.</summary>
    public (int Row, float Far)? Wanted(float x)
    {
        const int InReach = 4, Leap = Maps.Rows - 2;
        foreach (var piece in pieces)
        {
            float far = piece.Node.WorldPosition.X - x;
            if (far <= 0) continue;
            if (Array.FindIndex(piece.Plan.Cells, c => c.HasJelly) is > 0 and var row) return (piece.Plan.Cells[row].IsLeap ? row - 1 : row, far);
            if (piece.Plan.Picture is { Count: > InReach }) return (Leap, far);
        }
        return null;
    }
}
