namespace Lumipa.Runner;

/// <summary>
/// What is seen of whoever runs or flies, in the suit that is worn. It is soft and light: it leans into its way, stretches when it is fast, a
/// knock or a landing presses it flat. All of the team are made ready with it, and one takes the other's place.
/// </summary>
public class HeroFigure : Component
{
    public const int Order = 10;
    const float TurnsIn = 0.14f, Slim = 0.35f;

    readonly Dictionary<EHeroKind, (Node Node, Puppet Puppet)> team = [];
    readonly Node lean = new("lean");
    readonly Vector2 feet;
    readonly Spring squash = new(400, 16) { Most = 0.35f };
    float feels;

    /// <param name="height">How tall it stands.</param>
    /// <param name="feet">Where its feet are, seen from the node.</param>
    public HeroFigure(float height, Vector2 feet = default)
    {
        (Height, this.feet) = (height, feet);
        foreach (var hero in GameManager.Instance.Team)
        {
            var puppet = HeroLook.Side(hero);
            (puppet.Height, puppet.Order) = (height, Order);
            team[hero] = (new Node(HeroLook.NameOf(hero), feet.X, feet.Y) { puppet }.Hidden(), puppet);
            lean.Add(team[hero].Node);
        }
        Become(GameManager.Instance.heroKind);
        Stand.Add(lean);
    }

    public float Height { get; }
    public EHeroKind Hero { get; private set; }
    public Puppet Figure => team[Hero].Puppet;

    /// <summary>Grows with a power; all else happens within it.</summary>
    public Node Stand { get; } = new("stand");
    public bool IsRight { get; private set; } = true;

    /// <summary>How far it wants to lean back, and how soon it does.</summary>
    protected float LeansTo { get; set; }
    protected float Follows { get; init; } = 0.25f;

    /// <summary>How much its speed pulls it long.</summary>
    protected float Stretch { get; set; }

    /// <summary>How far it leans back.</summary>
    public float Lean => lean.Turn;

    protected override void OnCreate() => Node.Add(Stand);

    /// <summary>Whose turn it is now.</summary>
    public void Become(EHeroKind hero)
    {
        if (team[Hero].Node.Parent == lean) team[Hero].Node.Active = false;
        Hero = hero;
        var node = team[hero].Node;
        node.MoveInto(lean, feet);
        node.Active = true;
    }

    /// <summary>The same for each of the team.</summary>
    protected void On(string what, Action then)
    {
        foreach (var (_, puppet) in team.Values) puppet.On(what, then);
    }

    /// <summary>Turns round, in the air.</summary>
    public void Face(bool isRight)
    {
        if (IsRight == isRight) return;
        IsRight = isRight;
        Stand.Value(Stand.Scale.X, isRight ? 1 : -1, TurnsIn, x => Stand.Scale.X = MathF.CopySign(Math.Max(Slim, MathF.Abs(x)), x), Stand).Ease(InOutQuad).OnDone(() => Stand.Scale.X = isRight ? 1 : -1);
    }

    /// <summary>Something presses it flat, or with a minus pulls it long.</summary>
    public void Press(float by) => squash.Pace += by;

    /// <summary>Makes a face for a moment, whatever the limbs do.</summary>
    public void Feel(string eyes, string mouth, float seconds)
    {
        Figure.Mood(eyes, mouth);
        feels = seconds;
    }

    /// <summary>Swells softly as long as nothing can happen to it; hard flashes are bad for some eyes.</summary>
    public void Blink(bool isSafe) => Stand.Alpha = isSafe ? 0.75f + 0.25f * MathF.Sin(Clock.Time * 16) : 1;

    protected override void OnAnimate()
    {
        if (feels > 0 && (feels -= Clock.Step) <= 0) Figure.Mood();
        float flat = squash.Swing();
        lean.Scale = new(1 + 0.9f * flat + Stretch, 1 - flat - 0.6f * Stretch);
        lean.Turn += (LeansTo - lean.Turn) * Follows;
    }

    /// <summary>Who has no heart left sits down in a soap bubble and floats away, waving. Over as soon as somebody else can take his place.</summary>
    public async Flow FloatAway()
    {
        var (node, puppet) = team[Hero];
        Figure.Mood();
        puppet.Play("ko", loop: true);
        var bubble = new Node("bubble") { new Sprite("runner/common/bubble") { Order = Order + 3 } };
        var place = Node.WorldPosition + feet + new Vector2(0, Height / 2);
        var leaver = new Node("leaver", place.X, place.Y) { bubble };
        Scenes.Current!.Node.Add(leaver);
        node.MoveInto(leaver, new Vector2(0, -Height / 2));
        leaver.Animate().Wait(0.5f).Along(Curve.Through(place, place + new Vector2(1.6f, 1.6f), place + new Vector2(0.6f, 3.6f), place + new Vector2(2, 8)), 3.4f).Ease(InOutQuad).OnDone(() =>
        {
            if (node.Parent == leaver)
            {
                node.MoveInto(lean, feet);
                node.Active = false;
            }
            leaver.Destroy();
        });
        await bubble.PopIn(Height / 1.65f, 0.5f);
        await Seconds(0.9f);
    }
}
