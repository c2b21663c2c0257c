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

    /// <summary>Its point is where the finger is, from the first touch on: a mere tap leaves a dot.</summary>
    public bool IsAtFinger { get; init; }

    /// <summary>It takes away what has been drawn.</summary>
    public bool IsEraser { get; set; }

    /// <summary>Covered so far, this share of the sheet is more than a dot.</summary>
    public float Enough { get; init; } = 0.05f;

    /// <summary>There is ink on the paper, if only a dot.</summary>
    public bool HasDrawn { get; private set; }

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
        if (IsAtFinger && Tool.IsHeld) Node.WorldPosition = Pointer.Position;
        var tip = Point;
        if (IsAtWork)
        {
            float before = Paper.Done;
            if (IsEraser) Paper.Erase(last ?? tip, tip, Width);
            else Paper.Paint(last ?? tip, tip, Width, Color);
            HasDrawn |= !IsEraser && IsNeededAt(tip);
            if (Paper.Done > before) quiet = 0;
        }
        last = IsAtWork ? tip : null;
        Sounds.Loop(Noise, quiet < Echo);
    }

    protected override void OnDisable() => Sounds.Loop(Noise, false);
}
