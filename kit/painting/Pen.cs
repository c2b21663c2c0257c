namespace PlayKit;

/// <summary>Makes a tool write and draw on a sheet, wherever the child likes.</summary>
public sealed class Pen : Work
{
    /// <summary>It still scratches this long after the last stroke.</summary>
    const float Echo = 0.2f;
    Vector2? last;
    float quiet = Echo;

    public required Surface Paper { get; init; }
    public Color Color { get; init; } = Paint.Blue;
    public float Width { get; init; } = 0.16f;
    public string Noise { get; init; } = "";

    /// <summary>Covered so far, this share of the sheet is more than a dot.</summary>
    public float Enough { get; init; } = 0.05f;

    /// <summary>There is a real stroke, and the hand has let go.</summary>
    public override bool IsFinished => Paper.Done > Enough && !IsAtWork;
    public override Vector2? Next => Paper.Node.WorldPosition;

    /// <summary>A hand scribbles.</summary>
    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further =>
        ([.. Enumerable.Range(1, 9).Select(i => Paper.Node.ToWorld(new Vector2((i - 5) / 12f, i % 2 == 0 ? 0.2f : -0.2f) * Paper.Area.Size))], 0);
    protected internal override bool IsNeededAt(Vector2 place) => Paper.IsOn && Paper.Area.Contains(Paper.Node.ToLocal(place));

    protected override void OnUpdate()
    {
        quiet += Clock.Step;
        var tip = Point;
        if (IsAtWork)
        {
            float before = Paper.Done;
            Paper.Paint(last ?? tip, tip, Width, Color);
            if (Paper.Done > before) quiet = 0;
        }
        last = IsAtWork ? tip : null;
        Sounds.Loop(Noise, quiet < Echo);
    }

    protected override void OnDisable() => Sounds.Loop(Noise, false);
}
