namespace Lumipa.Dinosaur;

/// <summary>Makes a brush wipe the earth off a bone and sweep away what sticks to it, in any order.</summary>
sealed class BoneBrush : Painting
{
    /// <summary>It stands on the same node.</summary>
    public required Dab Sweeps { get; init; }

    protected override bool Uncovers => false;
    public override bool IsFinished => base.IsFinished && Sweeps.IsFinished;
    public override Vector2? Next => base.Next ?? Sweeps.Next;

    /// <summary>A hand brushes all of the bone, from its upper edge to its lower one; then it sweeps one speck after the other to and fro.</summary>
    protected override (IReadOnlyList<Vector2> Places, float Stay) Further => base.Next is not null ? (AllOver(Sheets[0]), 0) : ([.. Sweeps.Spots.SelectMany(ToAndFro)], 0.1f);

    /// <summary>As often as it takes.</summary>
    static IEnumerable<Vector2> ToAndFro(DabSpot speck)
    {
        var aside = new Vector2(1.4f, 0);
        for (int strokes = speck.Count; strokes <= speck.Times && !speck.IsFinished; strokes++, aside = -aside) yield return speck.Node.WorldPosition + aside;
    }

    Vector2[] AllOver(Surface sheet)
    {
        Vector2 low = sheet.Node.ToWorld(new(sheet.Area.X, sheet.Area.Y)), high = sheet.Node.ToWorld(new(sheet.Area.Right, sheet.Area.Top));
        int lines = (int)MathF.Ceiling((high.Y - low.Y) / (0.7f * Width));
        return [.. Enumerable.Range(0, lines).SelectMany(i =>
        {
            float y = high.Y - (i + 0.5f) * (high.Y - low.Y) / lines;
            return (Vector2[])[new(i % 2 == 0 ? low.X : high.X, y), new(i % 2 == 0 ? high.X : low.X, y)];
        })];
    }
}

/// <summary>Something that sticks to a bone: a crumb of earth, a bit of moss, a pebble. It shrinks with each stroke.</summary>
sealed class Speck : DabSpot
{
    readonly Node thing = new("thing");

    public Speck()
    {
        (Times, Rest) = (3, 0.3f);
        thing.Add(new Sprite(new Picture($"dinosaur/dig/excavation/specks#{Dice.Roll(3)}").Trimmed()) { Order = 2, Pivot = new(0.5f) });
        thing.Turn = Dice.Between(0f, 360f);
        Touched += Shrink;
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.4f));
        Node.Add(thing);
    }

    public void Tremble() => thing.Rattle(0.12f, 0.25f);

    void Shrink(int strokes)
    {
        Sounds.Play("volcano_4_brush_dirt");
        Tremble();
        thing.ScaleTo(strokes < Times ? 1 - 0.15f * strokes : 0, 0.25f);
        if (strokes == Times) Effects.Play(Effects.Crumbs(size: 1.2f) with { Rate = 0, Burst = 8 }, Node.WorldPosition);
    }
}
