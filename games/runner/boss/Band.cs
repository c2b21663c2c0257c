namespace Lumipa.Runner;

/// <summary>The edge that something comes from.</summary>
public enum Side { Left, Right, Up, Down }

/// <summary>A row or column of the sky, or two side by side, and the edge from which something will come along it.</summary>
public sealed record Band(Side From, int Index, int Wide = 1)
{
    public const int Rows = 4, Columns = 8;
    const float Row = 1.26f, Column = 1.6f, LowestRow = -2.26f, FirstColumn = -5.6f;

    /// <summary>What hurts is so much narrower on each side: a free row is free.</summary>
    const float Mercy = 0.3f;

    /// <summary>A hair's breadth beside it is not yet safe.</summary>
    const float Hair = 0.05f;

    public bool IsRow => From is Side.Left or Side.Right;
    public static int Most(Side from) => from is Side.Left or Side.Right ? Rows : Columns;

    /// <summary>The row that lies at this height, or the nearest one.</summary>
    public static int RowAt(float height) => Math.Clamp((int)MathF.Round((height - LowestRow) / Row), 0, Rows - 1);

    /// <summary>Its place across: the height of a row, the x of a column.</summary>
    public float Middle => IsRow ? LowestRow + Row * (Index + (Wide - 1) / 2f) : FirstColumn + Column * (Index + (Wide - 1) / 2f);
    public float Size => Wide * (IsRow ? Row : Column);
    public float Harm => Size - 2 * Mercy;

    /// <summary>So far a hero may have to fly until nothing on it can touch it. From the midst of it either way will do, unless it lies along an edge.</summary>
    public float WayOut
    {
        get
        {
            var sky = FlyingPlayer.Sky;
            float half = Harm / 2 + FlyingPlayer.Chest + Hair;
            if (Index == 0) return Middle + half - (IsRow ? sky.Y : sky.X);
            return Index + Wide == Most(From) ? (IsRow ? sky.Top : sky.Right) - Middle + half : half;
        }
    }

    /// <summary>All that is seen of it.</summary>
    public Rect Area
    {
        get
        {
            var view = Camera.Area;
            return IsRow ? new(view.X, Middle - Size / 2, view.Width, Size) : new(Middle - Size / 2, view.Y, Size, view.Height);
        }
    }

    /// <summary>A point on it, so far inside the edge that things come from; with a minus outside.</summary>
    public Vector2 Inside(float far) => From switch
    {
        Side.Left => new(Camera.Area.X + far, Middle),
        Side.Right => new(Camera.Area.Right - far, Middle),
        Side.Up => new(Middle, Camera.Area.Top - far),
        _ => new(Middle, Camera.Area.Y + far),
    };

    /// <summary>A point beyond the other edge.</summary>
    public Vector2 Beyond(float far) => (this with { From = Opposite }).Inside(-far);

    /// <summary>Which way things fly along it.</summary>
    public Vector2 Way => From switch { Side.Left => Vector2.UnitX, Side.Right => -Vector2.UnitX, Side.Up => -Vector2.UnitY, _ => Vector2.UnitY };
    Side Opposite => From switch { Side.Left => Side.Right, Side.Right => Side.Left, Side.Up => Side.Down, _ => Side.Up };

    public bool Meets(Band other) => IsRow == other.IsRow && Index < other.Index + other.Wide && other.Index < Index + Wide;

    /// <summary>Whether what comes along it can touch a circle round this point.</summary>
    public bool Reaches(Vector2 place, float radius) => MathF.Abs((IsRow ? place.Y : place.X) - Middle) < Harm / 2 + radius + Hair;
}
