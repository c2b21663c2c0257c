namespace Lumipa.Dinosaur;

/// <summary>The round bottle for the potion. It has a face, drinks with pleasure and hiccups when it is full.</summary>
public sealed class Flask : Component
{
    const float Belly = 1.74f;

    /// <summary>How far it reaches down from its middle.</summary>
    public const float Foot = 0.92f;

    readonly Node body = new("body");
    readonly Line stream = new(0.13f, Color.White);

    public ThingFace Face { get; } = new("dinosaur/lab/experiments/face") { Reach = 0.08f };
    public Potion Potion { get; } = new(Belly, Belly, Paint.White);

    /// <summary>Where the potion runs in.</summary>
    public Vector2 Mouth => Node.ToWorld(new(0, 1.5f));

    protected override void OnCreate()
    {
        body.Add(new Node("back") { new Sprite("dinosaur/lab/experiments/flask#back") });
        body.Add(new Node("potion") { Potion });
        body.Add(new Node("stream") { stream });
        body.Add(new Node("face", 0, 0.06f) { Face });
        body.Add(new Node("front") { new Sprite("dinosaur/lab/experiments/flask#front") });
        var tickle = new Ticklish("lab_4_examiner_hiccup");
        tickle.Tickled += () => { Potion.Slosh(7); Face.Feel("happy", "laugh", 1); };
        Node.Add(body);
        Node.Add(new Circle(Foot), tickle);
    }

    /// <summary>Swallows a colour, which becomes another one in there.</summary>
    public async Flow Drink(Color color, Color becomes, float level, float seconds)
    {
        Face.Feel("closed", "oh");
        Potion.Mix(becomes);
        float before = Potion.Level;
        stream.Color = color;
        var gulps = body.Animate().ScaleTo(new Vector2(1.06f, 0.95f), 0.14f).ScaleTo(new Vector2(0.97f, 1.04f), 0.14f).Loop();
        await Node.Value(before, level, seconds, l =>
        {
            Potion.Level = l;
            stream.Points = [new(0, 1.8f), new(0, (l - 0.5f) * Belly)];
        }).Ease(Linear);
        stream.Points = [];
        gulps.Kill();
        body.ScaleTo(1, 0.2f).Ease(OutBack);
        Face.Feel("open", "smile");
        Face.Feel("happy", "laugh", 1.2f);
    }

    /// <summary>It was a little too much.</summary>
    public async Flow Hiccup()
    {
        Face.Feel("wide", "half", 0.5f);
        await Seconds(0.45f);
        Sounds.Play("lab_4_examiner_hiccup");
        Face.Feel("closed", "oh", 0.35f);
        Potion.Slosh(9);
        Effects.Play(Effects.Bubbles(Potion.Tone, 0.7f) with { Rate = 0, Burst = 6 }, Mouth);
        await Node.JumpTo(Position, 0.4f, 0.34f);
        Node.Squash(0.14f);
        Face.Feel("happy", "smile", 1.4f);
    }
}
