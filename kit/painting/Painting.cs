namespace PlayKit;

/// <summary>Makes a tool spread, spray or uncover: it brings sheets to light along its way. What is nearly done finishes itself.</summary>
public class Painting : Work
{
    /// <summary>The work still sounds this long after the last change.</summary>
    const float Echo = 0.2f;
    /// <summary>What is left when it is nearly done comes to light, or goes, in so many seconds.</summary>
    const float Rest = 0.6f;
    Vector2? last;
    float quiet = Echo;
    Bustle Bustle => field ??= new(Noise, Splash);

    public required IReadOnlyList<Surface> Sheets { get; init; }
    public float Width { get; init; } = 0.9f;

    /// <summary>What its traces look like: "cast/brushes/tufts", "swirls", "bubbles" or "mist"; without it they are straight.</summary>
    public Picture? Brush { get; init; }

    /// <summary>The share at which the rest is done by itself.</summary>
    public float eraseCompleteProgress { get; init; } = 0.85f;

    /// <summary>The part that works; otherwise the tool's own middle.</summary>
    public Node? Tip { get; init; }

    public string Noise { get; init; } = "";

    /// <summary>Shown while it works.</summary>
    public Node? Splash { get; init; }

    /// <summary>It shows what was hidden; otherwise it takes away what is seen.</summary>
    protected virtual bool Uncovers => true;

    /// <summary>A sheet is changing at this moment.</summary>
    public bool isDrawing => quiet < Echo;
    public bool HasBegun => Sheets.Any(s => s.Done > 0);
    public override bool IsFinished => Sheets.All(s => s.Done >= 1);
    public override Vector2? Next => Sheets.FirstOrDefault(s => s.IsOn && s.Done < 1)?.Left;

    /// <summary>On each sheet a place where there is still something to do.</summary>
    IEnumerable<Vector2> Left => Sheets.Where(s => s.IsOn && s.Done < 1).Select(s => s.Left).OfType<Vector2>();

    /// <summary>A hand rubs to and fro there, and on the next sheet.</summary>
    protected internal override (IReadOnlyList<Vector2> Places, float Stay) Further
    {
        get
        {
            const int AtOnce = 2;
            var aside = new Vector2(1.5f * Width, 0);
            return ([.. Left.Take(AtOnce).SelectMany(place => (Vector2[])[place + aside, place - aside, place + aside, place - aside, place])], 0);
        }
    }

    public override Vector2 Point => (Tip ?? Node).WorldPosition;
    protected internal override bool IsNeededAt(Vector2 place) => Sheets.Any(s => s.IsOn && s.Done < 1 && s.Area.Contains(s.Node.ToLocal(place)));

    /// <summary>A sheet is done.</summary>
    public event Action<Surface>? onPaintComplete;

    protected override void OnCreate()
    {
        Take(Tip);
        Take(Splash);
    }

    protected override void OnUpdate()
    {
        quiet += Clock.Step;
        if (IsAtWork) Draw(Point);
        else last = null;
        Bustle.Show(isDrawing);
    }

    void Draw(Vector2 place)
    {
        var from = last ?? place;
        last = place;
        foreach (var sheet in Sheets)
        {
            float before = sheet.Done;
            if (before >= 1) continue;
            if (Uncovers) sheet.Uncover(from, place, Width, Brush);
            else sheet.Erase(from, place, Width, Brush);
            if (sheet.Done > before) quiet = 0;
            if (sheet.Done < eraseCompleteProgress) continue;
            sheet.Finish(visible: Uncovers, Rest);
            onPaintComplete?.Invoke(sheet);
        }
    }

    protected override void OnDisable()
    {
        quiet = Echo;
        Bustle.Show(false);
    }
}

/// <summary>Makes a tool wipe, shave or clean: it takes sheets away along its way.</summary>
public sealed class Scratch : Painting
{
    protected override bool Uncovers => false;
}
