namespace PlayKit;

/// <summary>Makes a tool write and draw on a sheet, wherever the child likes.</summary>
public sealed class Pen : Work
{
    /// <summary>It still scratches this long after the last stroke.</summary>
    const float Echo = 0.2f;
    Vector2? last;
    float quiet = Echo;

    public required Surface Paper { get; init; }
    public Color Color { get; set; } = Paint.Blue;
    public float Width { get; set; } = 0.16f;
    public string Noise
    {
        get;
        set
        {
            if (field != value) Sounds.Loop(field, false);
            field = value;
        }
    } = "";

    /// <summary>It takes away what has been drawn.</summary>
    public bool IsEraser { get; set; }

    /// <summary>Wax crayons leave a pale rim around their strokes, this much wider than these.</summary>
    public float Rim { get; init; }

    /// <summary>What the hand shows a child to draw, in the sheet's own points; otherwise it scribbles.</summary>
    public Vector2[]? Motif { get; init; }

    /// <summary>Covered so far, this share of the sheet is more than a dot.</summary>
    public float Enough { get; init; } = 0.05f;

    /// <summary>The paper was touched, if only for a dot; whoever only rubs has done something, too.</summary>
    public bool HasDrawn { get; private set; }

    /// <summary>There is a real stroke, and the hand has let go.</summary>
    public override bool IsFinished => Paper.Done > Enough && !IsAtWork;
    public override Vector2? Next => Paper.Node.ToWorld(Motif is null ? Vector2.Zero : Motif[0]);

    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further =>
        ([.. (Motif ?? Enumerable.Range(1, 9).Select(i => new Vector2((i - 5) / 12f, i % 2 == 0 ? 0.2f : -0.2f) * Paper.Area.Size)).Select(Paper.Node.ToWorld)], 0);
    protected internal override bool IsNeededAt(Vector2 place) => Paper.IsOn && Paper.Area.Contains(Paper.Node.ToLocal(place));

    protected override void OnUpdate()
    {
        quiet += Clock.Step;
        if (IsAtFinger && Tool.IsHeld) Node.WorldPosition = Pointer.Position;
        var tip = Point;
        if (IsAtWork)
        {
            float before = Paper.Done;
            if (IsEraser) Paper.Erase(last ?? tip, tip, Width);
            else Paper.Paint(last ?? tip, tip, Width, Color);
            if (!IsEraser && Rim > 0) Paper.PaintBelow(last ?? tip, tip, Width + Rim, Color.Mix(Color, Color.White, 0.6f));
            HasDrawn |= IsNeededAt(tip);
            if (Paper.Done > before) quiet = 0;
        }
        last = IsAtWork ? tip : null;
        Sounds.Loop(Noise, quiet < Echo);
    }

    protected override void OnDisable() => Sounds.Loop(Noise, false);
}
