namespace Lumipa.Birthday;

/// <summary>Rises, sways and pops under the finger, in its own colour; its neighbours are pushed aside.</summary>
public sealed class Balloon : Component
{
    const float Size = 0.62f, Above = 1.6f, Push = 1.5f, Reach = 2.6f;
    static readonly Vector2 middle = new(0, 1.05f);

    /// <summary>Those with faces come to the party; there are plain ones in five colours, too.</summary>
    static readonly (string Look, Color Colour)[] faces = [("rabbit", Paint.Pink), ("bear", Paint.Orange), ("star", Paint.Yellow), ("flower", Paint.Violet), ("heart", Paint.Red)];
    public static readonly (string Look, Color Colour)[] Plain = [("blue", Paint.Blue), ("green", Paint.Green), ("pink", Paint.Pink), ("purple", Paint.Violet), ("yellow", Paint.Yellow)];

    readonly Node body = new("body"), thread = new("string") { new Sprite("birthday/common/string") };
    readonly UserInput touch = new() { useClick = true };
    readonly float pace = Dice.Between(0.8f, 1.2f), beat = Dice.Between(0, 6f);
    float drift;

    /// <summary>Its skin, and the colour of its shreds.</summary>
    public (string Look, Color Colour) Kind { get; init; } = Dice.Pick(faces);

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 2;

    /// <summary>The column it rises in, if there are any.</summary>
    public int Lane { get; init; } = -1;

    public event Action<Balloon>? Popped;

    public Vector2 Middle => Node.ToWorld(middle);

    protected override void OnCreate()
    {
        touch.onPress += _ => Pop();
        body.Add(thread, new Node("skin") { new Sprite("birthday/common/balloon:" + Kind.Look) });
        Node.Scale *= Size;
        Node.Add(body);
        Node.Add(new Circle(1.15f) { Offset = middle });
        Node.Add(touch);
    }

    protected override void OnUpdate()
    {
        float t = (Clock.Time + beat) * pace;
        Node.Position += new Vector2(drift + 0.25f * MathF.Cos(t * 1.7f), Speed) * Clock.Step;
        drift *= 0.94f;
        body.Turn = 6 * MathF.Sin(t * 1.7f) - 5 * drift;
        thread.Turn = -9 * MathF.Sin(t * 1.7f - 0.9f);
        if (Node.WorldPosition.Y > Camera.Area.Top + Above) Node.Destroy();
    }

    /// <summary>The party goes on without it.</summary>
    public void FadeAway()
    {
        touch.Interactable = false;
        Node.FadeTo(0, 1).OnDone(Node.Destroy);
    }

    public void Pop()
    {
        var place = Middle;
        Sounds.Play("contents_2_balloon_pop");
        Effects.Play(Shreds(Kind.Colour), place);
        Effects.Play(Effects.Burst(Kind.Colour, 0.8f), place);
        Effects.Play(Effects.Ring(Paint.White, 0.9f), place);
        foreach (var other in Node.Parent!.All<Balloon>()) other.Feel(place);
        Popped?.Invoke(this);
        Node.Destroy();
    }

    /// <summary>A pop beside it pushes it away.</summary>
    void Feel(Vector2 bang)
    {
        var way = Node.WorldPosition - bang;
        if (way.Length() is > 0 and < Reach and var far) drift += MathF.Sign(way.X) * Push * (1 - far / Reach);
    }

    static Emitter Shreds(Color colour) => new()
    {
        Pictures = [new("cast/things/fx/confetti")], Burst = 12, Life = (0.6f, 1.1f), Speed = (2, 4.5f), Drag = 2.4f, Pull = new(0, -7), Size = (0.3f, 0.55f), Spin = (-500, 500), Growth = (1, 1, 0.7f), Colors = [colour, colour, Paint.White],
    };
}
