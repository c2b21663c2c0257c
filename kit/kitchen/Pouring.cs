namespace PlayKit;

/// <summary>
/// Empties the thing on its node into something: it glides over it, tips, a stream in its colour or grains run out, what is below fills and gives
/// way, and it turns upright again.
/// </summary>
public sealed class Pouring : Component
{
    const float Glide = 0.5f, Tipping = 0.35f, Fall = 0.25f;

    /// <summary>Where it runs out, seen from its node.</summary>
    public required Vector2 Lip { get; init; }

    /// <summary>How far it tips, in degrees against the clock: to the left.</summary>
    public float Tilt { get; init; } = 100;

    /// <summary>How high above its goal the lip is.</summary>
    public float Height { get; init; } = 1.2f;

    /// <summary>How long it runs.</summary>
    public float Lasts { get; init; } = 1.1f;

    /// <summary>What runs out: a liquid of this colour and width …</summary>
    public Color Color { get; set; } = Paint.White;
    public float Width { get; init; } = 0.24f;

    /// <summary>… or grains.</summary>
    public Emitter? Grains { get; init; }

    /// <summary>… or real things, each with a shape and a <see cref="Body"/>, which leave one after the other. They lie in it already, or come out of its lip.</summary>
    public IReadOnlyList<Node> Things { get; init; } = [];

    /// <summary>To whom these things belong once they have left; by itself to the scene.</summary>
    public Node? Below { get; init; }

    /// <summary>Heard as long as it runs.</summary>
    public string Sound { get; init; } = "";

    /// <param name="goal">What gives way below the stream.</param>
    /// <param name="place">Where the stream ends.</param>
    /// <param name="fill">Told how much has run into it, 0 to 1.</param>
    public async Flow Into(Node goal, Vector2 place, Action<float>? fill = null)
    {
        var (sin, cos) = MathF.SinCos(Tilt * MathF.PI / 180);
        var lip = Lip * Node.WorldScale;
        var tipped = new Vector2(lip.X * cos - lip.Y * sin, lip.X * sin + lip.Y * cos);
        await Node.MoveToWorld(place + new Vector2(0, Height) - tipped, Glide).Ease(InOutQuad);
        await Node.TurnTo(Tilt, Tipping).Ease(InOutQuad);
        var ground = Scenes.Current?.Node ?? Game.Current.Root;
        var falling = new Node("stream");
        ground.Add(falling);
        Sounds.Loop(Sound, true);
        try
        {
            if (Things.Count > 0) await Tip(falling, Below ?? ground, goal, fill);
            else if (Grains is null) await Run(new Stream(Color, Width * Node.WorldScale.X) { Order = Shelf.Near - 1 }, falling, place, goal, fill);
            else await Strew(falling, goal, fill);
        }
        finally { Sounds.Loop(Sound, false); }
        await Node.TurnTo(0, Tipping).Ease(OutBack);
    }

    async Flow Run(Stream stream, Node falling, Vector2 place, Node goal, Action<float>? fill)
    {
        (stream.From, stream.To) = (Node.ToWorld(Lip), place);
        falling.Add(stream);
        await falling.Value(0, 1, Fall, way => stream.Head = way).Ease(InQuad);
        goal.Squash(0.05f);
        await falling.Value(0, 1, Lasts, share => fill?.Invoke(share)).Ease(InOutQuad);
        falling.Value(0, 1, Fall, way => stream.Tail = way).Ease(InQuad).OnDone(falling.Destroy);
    }

    async Flow Tip(Node falling, Node below, Node goal, Action<float>? fill)
    {
        int gone = 0;
        After(Fall, () => goal.Squash(0.05f));
        await falling.Value(0, 1, Lasts, share =>
        {
            for (; gone < (int)MathF.Round(share * Things.Count); gone++) LetGo(Things[gone], below, gone);
            fill?.Invoke(share);
        }).Ease(Linear);
        falling.Destroy();
    }

    void LetGo(Node thing, Node below, int number)
    {
        const float Down = 1.5f, Aside = 0.5f;
        if (thing.Parent is not null) thing.MoveInto(below);
        else
        {
            below.Add(thing);
            thing.WorldPosition = Node.ToWorld(Lip);
        }
        var body = thing.Get<Body>()!;
        body.Velocity = new(Aside * MathF.Sin(number * 2.4f), -Down);
        body.Enabled = true;
    }

    /// <summary>Shaken out.</summary>
    async Flow Strew(Node falling, Node goal, Action<float>? fill)
    {
        falling.Position = Node.ToWorld(Lip);
        var grains = new Particles(Grains!) { Order = Shelf.Near - 1 };
        falling.Add(grains);
        using (Node.Animate().MoveBy(0, 0.12f, 0.08f).MoveBy(0, -0.12f, 0.08f).Loop())
        {
            await Seconds(Fall);
            goal.Squash(0.05f);
            await falling.Value(0, 1, Lasts, share => fill?.Invoke(share)).Ease(InOutQuad);
        }
        grains.IsOpen = false;
        After(1, falling.Destroy);
    }
}
