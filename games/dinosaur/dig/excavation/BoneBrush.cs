namespace Lumipa.Dinosaur;

/// <summary>Makes a brush wipe the earth off a bone and sweep away what sticks to it, in any order.</summary>
sealed class BoneBrush : Painting
{
    /// <summary>It stands on the same node.</summary>
    public required Dab Sweeps { get; init; }

    protected override bool Uncovers => false;
    public override bool IsFinished => base.IsFinished && Sweeps.IsFinished;
    public override Vector2? Next => base.Next ?? Sweeps.Next;

    /// <summary>One speck after the other is swept to and fro.</summary>
    protected override (IReadOnlyList<Vector2> Places, float Stay) Further
    {
        get
        {
            if (base.Next is not null || Sweeps.IsFinished) return base.Further;
            var aside = new Vector2(1.4f, 0);
            return ([.. Sweeps.Spots.Where(s => !s.IsFinished).Select(s => s.Node.WorldPosition).SelectMany(speck => (Vector2[])[speck + aside, speck, speck - aside, speck, speck + aside, speck])], 0.2f);
        }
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

    void Shrink(int strokes)
    {
        Sounds.Play("volcano_4_brush_dirt");
        thing.Rattle(0.12f, 0.25f);
        thing.ScaleTo(strokes < Times ? 1 - 0.2f * strokes : 0, 0.25f);
        if (strokes == Times) Effects.Play(Effects.Crumbs(size: 1.2f) with { Rate = 0, Burst = 8 }, Node.WorldPosition);
    }
}
