namespace Lumipa.Dinosaur;

/// <summary>A thing in the picture of the meadow that answers a touch in a way of its own. It lies as far away as it is drawn.</summary>
sealed class MeadowThing(Vector2 at, float depth, Shape area, string sound, Func<Vector2, Flow> answer) : Component
{
    const float Crater = 0.16f, Wood = 0.7f;

    /// <summary>Palms, by their crowns: those of the wood, and one on the meadow.</summary>
    static readonly (Vector2 Crown, float Depth)[] palms = [(new(-12.7f, 1.7f), Wood), (new(-5.7f, 1.85f), Wood), (new(0.4f, 1.65f), Wood), (new(6.3f, 1.9f), Wood), (new(5.1f, 2.3f), 1), (new(12.2f, 1.8f), Wood)];
    static readonly Picture coconut = Picture.Of(new(0.5f), painter =>
    {
        painter.Circle(Vector2.Zero, 0.23f, Color.FromHex("#7A4B33"));
        painter.Circle(new(-0.02f, 0.02f), 0.19f, Color.FromHex("#9B6443"));
        painter.Circle(new(-0.08f, 0.09f), 0.05f, Color.White.Fade(0.5f));
    });

    public static IEnumerable<MeadowThing> All(ParkScene park)
    {
        yield return new(new(-1.1f, 2.5f), Crater, new Circle(0.9f), "park_1_volcano", Hiccup);
        yield return new(new(-3.1f, 1.2f), 1, new Box(3.4f, 0.6f), "park_1_lake", _ => Splash(Pointer.Position));
        foreach (var (crown, depth) in palms) yield return new(crown, depth, new Circle(0.85f), "park_1_palm", from => Drop(park, from));
    }

    const int Behind = -1;

    protected override void OnCreate()
    {
        var touch = new Ticklish(sound);
        touch.Tickled += () => Run(answer(Node.WorldPosition));
        Node.Add(new SortGroup { Order = Behind }, area, touch);
    }

    protected override void OnUpdate() => Node.Position = at + Camera.Position * (1 - depth);

    /// <summary>The volcano lets go a ring of smoke.</summary>
    static async Flow Hiccup(Vector2 crater)
    {
        Camera.Shake(0.04f, 0.3f);
        Effects.Play(Effects.Puff(Color.White, 0.9f), crater, order: Behind + 1);
        await Seconds(0.15f);
        Effects.Play(Effects.Ring(Color.White.Fade(0.8f), 1.6f), crater + new Vector2(0, 0.5f), order: Behind + 1);
    }

    /// <summary>Once for the finger, once more for whoever has jumped at it.</summary>
    static async Flow Splash(Vector2 place)
    {
        for (float size = 1.2f; size > 0.5f; size -= 0.5f)
        {
            Effects.Play(Effects.Splash(Paint.Sky, size) with { Rate = 0, Burst = 18 }, place, order: Behind + 1);
            await Seconds(0.35f);
        }
    }

    /// <summary>A coconut falls on the nearest head, if one is near.</summary>
    static async Flow Drop(ParkScene park, Vector2 crown)
    {
        const float Near = 2.6f, Rolls = 1.3f;
        var who = park.Dinosaurs.Where(d => !d.IsCarried && MathF.Abs(d.Crown.X - crown.X) < Near && d.Crown.Y < crown.Y).MinBy(d => MathF.Abs(d.Crown.X - crown.X));
        var ground = new Vector2(crown.X, who?.Position.Y ?? -0.5f);
        var nut = new Node("coconut", crown.X, crown.Y) { new SortGroup { Order = Shelf.Held }, new Sprite(coconut) { Pivot = new(0.5f) } };
        park.Node.Add(nut);
        await nut.MoveTo(who?.Crown ?? ground, 0.45f).Ease(InQuad);
        Sounds.Play("park_1_coconut");
        who?.BeTeased();
        nut.TurnBy(-360, 0.5f);
        await nut.JumpTo(ground + new Vector2(nut.Position.X > crown.X ? Rolls : -Rolls, 0), 0.8f, 0.5f);
        await Seconds(1);
        await nut.PopOut(0.3f);
        nut.Destroy();
    }
}
