namespace Lumipa.Runner;

/// <summary>A hero who comes to stand before the child. He shoots across the whole place, lands on his spot, and flies off where he is needed.</summary>
public sealed class ArrivingHero : Component
{
    const float InFlight = 2.3f, Crosses = 0.9f, Above = 7;
    /// <summary>Order while standing, and while flying before everything else.</summary>
    const int Stands = 10, Flies = Shelf.Near + 5;

    readonly Node standing = new("standing"), flying = new("flying"), figure = new("figure");
    readonly Companion friend;
    readonly Puppet body, flier;
    readonly Particles trail = new(Effects.Trail(size: 1.8f) with { Rate = 50 }) { Order = Flies - 1, IsOpen = false };

    /// <summary>Where they stand, by how many there are, and how tall they are then.</summary>
    static readonly float[][] places = [[0], [-1.5f, 1.5f], [-2.7f, 0, 2.7f], [-1.25f, 1.25f, -3.6f, 3.6f]];
    static readonly float[] throws = [0.4f, 0.6f, 0.8f, 1.6f];
    static readonly float[] tall = [3.5f, 3.4f, 3.2f, 3];

    /// <summary>A whole team on one floor.</summary>
    /// <param name="near">How near to each other they stand, and how small they are then.</param>
    public static IReadOnlyList<ArrivingHero> Team(IReadOnlyList<EHeroKind> heroes, Node scene, float floor, float near = 1)
    {
        var team = heroes.Select(hero => new ArrivingHero(hero) { Tall = tall[heroes.Count - 1] * near }).ToList();
        foreach (var (i, hero) in team.Index()) scene.Add(new Node(hero.Name, places[heroes.Count - 1][i] * near, floor) { hero });
        return team;
    }

    public ArrivingHero(EHeroKind hero)
    {
        Name = HeroLook.NameOf(hero);
        body = HeroLook.Front(hero);
        flier = HeroLook.Side(hero);
        friend = new(body) { Laughs = [("laugh", $"contents_{Name}_touch")], LooksAt = () => LooksAt };
        (body.Order, flier.Height, flier.Order) = (Stands, InFlight, Flies);
    }

    public string Name { get; }
    public required float Tall { get; init; }
    public Puppet Body => body;

    /// <summary>What he looks at when no finger is on the screen.</summary>
    public Vector2? LooksAt { get; set; }

    /// <summary>What he does while nothing happens.</summary>
    public string Pastime { set => friend.Pastime = value; }

    public event Action? Landed;

    protected override void OnCreate()
    {
        body.Height = Tall;
        standing.Add(friend);
        if (Node.Position.X > 0) standing.Scale.X = -1;
        flying.Add(new Node("trail", -0.5f, 1) { trail });
        figure.Add(flier);
        flying.Add(figure.Hidden());
        Node.Add(standing.Hidden(), flying);
    }

    /// <summary>Across the whole room, and then down onto his place with all his weight.</summary>
    public async Flow Arrive(float height, bool fromLeft)
    {
        float way = fromLeft ? 1 : -1, outside = Camera.Area.Width / 2 + 2;
        Sounds.Play("contents_character_zet");
        Fly(way);
        await flying.Along(Curve.Through(Local(-way * outside, height - 0.4f), Local(0, height + 0.3f), Local(way * outside, height + 0.9f)), Crosses).Ease(Linear);
        (figure.Active, trail.IsOpen) = (false, false);
        standing.Active = true;
        standing.Position.Y = Above;
        body.Play("dive", loop: true);
        await standing.MoveY(0, 0.32f).Ease(InQuad);
        Effects.Play(Effects.Dust(Paint.Cream, 1.5f), Node.WorldPosition, Stands + 1);
        Camera.Shake(0.08f, 0.25f);
        standing.Squash(0.09f);
        Landed?.Invoke();
        await body.Play("land");
        Rest();
    }

    Vector2 Local(float x, float y) => new Vector2(x, y) - Node.Position;

    /// <summary>Hops to the side, so that everybody can see.</summary>
    public Tween StepAside(float x)
    {
        body.Play("jump");
        body.Queue("marvel", loop: true);
        return Node.JumpTo(new(x, Node.Position.Y), 0.7f, 0.6f);
    }

    void Fly(float way)
    {
        (figure.Active, flying.Scale, trail.IsOpen) = (true, new(way, 1), true);
        flier.Play("fly", loop: true);
    }

    /// <summary>Does one thing and lives on.</summary>
    public Playing Do(string clip) => friend.Do(clip);

    /// <summary>They throw him up, again and again: hop, hop, hop, hop!</summary>
    public async Flow Toss()
    {
        body.Play("cheer", loop: true);
        foreach (float high in throws)
        {
            await standing.JumpTo(Vector2.Zero, high, 0.3f + 0.16f * high);
            standing.Squash(0.06f);
        }
    }

    /// <summary>Somebody small may sit on his head.</summary>
    public async Flow Carry(Node who)
    {
        who.ScaleTo(0.62f, 0.5f);
        await who.JumpToWorld(Node.ToWorld(new(0, 0.93f * Tall)), 0.8f, 0.5f);
        who.MoveInto(standing);
    }

    /// <summary>A medal is hung round his neck.</summary>
    public void Honour(Picture medal)
    {
        var node = new Node("medal", 0, 0.64f) { new Sprite(medal) { Order = Stands + 1 } };
        body.Bone("body").Add(node);
        node.PopIn(0.42f, 0.4f);
    }

    /// <summary>He has time for something else.</summary>
    public bool IsIdle => friend.IsIdle;

    public void Rest() => body.Play("idle", loop: true);

    /// <summary>He crouches, and is off through a window, smaller and smaller.</summary>
    public async Flow FlyTo(Vector2 window)
    {
        await standing.ScaleTo(new Vector2(standing.Scale.X * 1.1f, 0.84f), 0.16f).Ease(OutQuad);
        standing.Active = false;
        Effects.Play(Effects.Puff(size: 1.3f), Node.WorldPosition + new Vector2(0, 1.2f), Stands + 1);
        Sounds.Play("contents_character_zet");
        Vector2 from = new(0, 0.4f), to = window - Node.Position;
        flying.Position = from;
        Fly(to.X >= 0 ? 1 : -1);
        flying.ScaleTo(flying.Scale * 0.16f, 0.75f).Ease(InQuad);
        await flying.Along(Curve.Through(from, (from + to) / 2 + new Vector2(0.9f * MathF.Sign(flying.Scale.X), 0.5f), to - new Vector2(0, 0.15f)), 0.75f).Ease(InOutQuad);
        (figure.Active, trail.IsOpen) = (false, false);
        Effects.Play(Effects.Sparkle(size: 0.7f), window, Flies);
    }
}
