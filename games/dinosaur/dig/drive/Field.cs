namespace Lumipa.Dinosaur;

/// <summary>Where everything lies in one of the fields that <c>fields.txt</c> draws, as it is or mirrored.</summary>
sealed class Field(int number, bool isMirrored)
{
    public const int Count = 3;
    const int Columns = 24, Rows = 10;
    const float Side = 2, Left = -23, Top = 6.6f;

    /// <summary>All of it, the sky above included, and where the car may be.</summary>
    public static readonly Rect Whole = Rect.Around(Vector2.Zero, new(50, 28)), Room = new(-23, -12, 46, 19.4f);

    /// <summary>The meadow lies so high.</summary>
    public const float Surface = 9.2f;

    readonly string[] rows = Content.Text("dinosaur/dig/drive/fields.txt")!.Split('\n').Where(line => line.Length == Columns).Chunk(Rows).ElementAt(number);

    public IEnumerable<Vector2> All(char kind) =>
        from row in Enumerable.Range(0, Rows)
        from column in Enumerable.Range(0, Columns)
        where rows[row][column] == kind
        select new Vector2((Left + column * Side) * (isMirrored ? -1 : 1), Top - row * Side);

    public Vector2 Start => All('S').Single();

    /// <summary>The way of a small animal, by the letters on it.</summary>
    public Curve Way(string letters) => Curve.Through([.. letters.SelectMany(All)]);
}
