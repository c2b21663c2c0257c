namespace Lumipa.Farm;

/// <summary>The lamp that keeps everybody awake, until somebody pulls its cord. Then it yawns and sleeps itself.</summary>
public sealed class EggLight : Component
{
    const float Hangs = 1.2f, CordTop = -1.35f, Rest = -1.75f;
    readonly Node beam = new Node("beam", 0, -1.2f) { new Sprite(EggScene.Art + "beam") }, bright = new Node("bright") { new Sprite(EggScene.Art + "lamp#bright") };
    readonly Sprite face = new(EggScene.Art + "lamp#awake") { Order = 2 };
    readonly Line cord = new(0.05f, Paint.Cream);
    readonly PullDown pull = new() { Way = 0.75f, Grip = new(0, -0.4f), SelectSound = "chicken_2_light_select", HintSound = "chicken_2_light_guide" };

    /// <summary>Above the view, with all that hangs from it.</summary>
    static float Away => Game.Current.View.Height / 2 + 3.1f;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Near });
        Node.Add(beam);
        Node.Add(new Node("rod") { new Line(0.09f, Paint.Brown, Vector2.Zero, new(0, 8)) });
        Node.Add(new Node("cord") { cord });
        Node.Add(new Node("bulb") { new Sprite(EggScene.Art + "lamp#bulb") });
        Node.Add(bright);
        Node.Add(new Node("shade") { new Sprite(EggScene.Art + "lamp#shade") { Order = 1 } });
        Node.Add(new Node("face") { face });
        Node.Add(new Node("heart", 0, Rest) { new Circle(0.65f) { Offset = new(0, -0.4f) }, pull, new Sprite(EggScene.Art + "pull") { Order = 3 } });
        pull.LetGo += () => Sounds.Play("chicken_2_light_put");
    }

    public async Flow Show()
    {
        (Node.Active, Position.Y) = (true, Away);
        Sounds.Play("chicken_2_light_appear");
        await Node.MoveY(Hangs, 0.5f).Ease(OutBack);
    }

    /// <summary>The child pulls, and it is dark.</summary>
    public async Flow UntilOff()
    {
        await pull.UntilPulled();
        Effects.Play(Effects.Sparkle(size: 0.8f), pull.Node.WorldPosition);
        pull.Node.MoveY(Rest, 0.5f).Ease(OutBack);
        Sounds.Play("chicken_2_light_off");
        face.Picture = EggScene.Art + "lamp#asleep";
        beam.Active = bright.Active = false;
        Run(Leave());
    }

    async Flow Leave()
    {
        Sounds.Play("lamp_yawns");
        await Node.Swell(by: 0.08f);
        await Seconds(1);
        Sounds.Play("chicken_2_light_disappear");
        await Node.MoveY(Away, 0.5f).Ease(InBack);
    }

    protected override void OnUpdate()
    {
        Node.Turn = 1.5f * MathF.Sin(Clock.Time * 1.6f);
        beam.Alpha = 0.85f + 0.15f * MathF.Sin(Clock.Time * 3);
        cord.Points = [new(0, CordTop), pull.Node.Position];
    }
}
