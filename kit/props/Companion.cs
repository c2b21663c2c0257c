namespace PlayKit;

/// <summary>
/// A friend who takes part: he stands on his node, looks at what the child does, does one thing and lives on, and laughs at a tap. When all have been
/// silent for long he is the one who wonders, hums or laughs (<see cref="SmallTalk"/>).
/// </summary>
public class Companion(Puppet body) : Component
{
    const float FaceHeight = 0.7f, Width = 1.5f;
    int laughs;

    public Puppet Body => body;

    /// <summary>Who he is, as his voice is called.</summary>
    public string Name => body.Name;

    /// <summary>What he looks at; without it he looks where his movement does.</summary>
    public Func<Vector2?>? LooksAt { get; set; }

    /// <summary>A finger on the screen is more interesting than that.</summary>
    public bool FollowsFinger { get; set; } = true;

    /// <summary>How he laughs at a tap, one after the other: a clip, and the key of its sound.</summary>
    public IReadOnlyList<(string Clip, string Sound)> Laughs { get; init; } = [];

    /// <summary>He stands at the right and turns to the left.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>Where he can be touched; by itself all of him.</summary>
    public Shape? Area { get; init; }

    public event Action? Tapped;

    /// <summary>What he does while nothing happens.</summary>
    public string Pastime
    {
        get;
        set
        {
            (string before, field) = (field, value);
            if (value != before && body.HasNode && (body.Clip == before || body.Clip == "")) body.Play(value, loop: true);
        }
    } = "idle";

    /// <summary>The middle of his face in the scene.</summary>
    public Vector2 Face => Node.ToWorld(new(0, Tall * FaceHeight));

    float Tall => body.Height ?? body.Tall;

    /// <summary>He has time for something else.</summary>
    public bool IsIdle => body.Clip == "" || body.Clip == Pastime || body.Clip == Pastime + "_2";

    protected override void OnCreate()
    {
        if (IsMirrored) Node.Scale.X *= -1;
        if (!body.HasNode) Node.Add(body);
        if (Pastime != "idle") body.Play(Pastime, loop: true);
        Node.Add(new Node("eyes", 0, Tall * FaceHeight) { new Gaze(body) { At = () => FollowsFinger && Pointer.IsDown ? Pointer.Position : LooksAt?.Invoke() } });
        if (Laughs.Count == 0) return;
        var touch = new Ticklish("");
        touch.Tickled += () =>
        {
            Laugh();
            Tapped?.Invoke();
        };
        Node.Add(Area ?? new Box(Width, Tall) { Offset = new(0, Tall / 2) }, touch);
    }

    /// <summary>Not again before it is over. Whoever is busy only giggles.</summary>
    void Laugh()
    {
        if (Laughs.Any(l => l.Clip == body.Clip)) return;
        var (clip, sound) = Laughs[laughs++ % Laughs.Count];
        Sounds.Play(sound);
        if (IsIdle) Do(clip);
    }

    /// <summary>Does one thing and lives on; over when it is done.</summary>
    public Playing Do(string clip)
    {
        var playing = body.Play(clip);
        Live();
        return playing;
    }

    /// <summary>Goes on with his pastime. The calm one takes long, so a lively round of it comes in between.</summary>
    public void Live()
    {
        if (body.Has(Pastime + "_2")) body.Queue(Pastime + "_2");
        body.Queue(Pastime, loop: true);
    }
}
