namespace Lumipa.Farm;

/// <summary>Two eyes in the dark, where somebody's face is. They blink, and follow whatever moves.</summary>
public sealed class NightEyes : Component
{
    const float Reach = 0.05f;
    readonly Node open = new("open"), pupils = new("pupils"), press = new Node("press") { new Sprite(EggScene.Art + "eyes#press") }.Hidden(), happy = new Node("happy") { new Sprite(EggScene.Art + "eyes#happy") }.Hidden();
    readonly float beat = Dice.Between(2.4f, 4);

    public Node Face { get; set; } = null!;

    /// <summary>What they look at; without it they wander.</summary>
    public Node? Watches { get; set; }

    /// <summary>open, press or happy.</summary>
    public string Look { set => (open.Active, press.Active, happy.Active) = (value == "open", value == "press", value == "happy"); }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = EggScene.InTheDark });
        open.Add(new Sprite(EggScene.Art + "eyes#open"));
        pupils.Add(new Sprite(EggScene.Art + "eyes#pupils") { Order = 1 });
        open.Add(pupils);
        Node.Add(open);
        Node.Add(press);
        Node.Add(happy);
    }

    protected override void OnUpdate()
    {
        Node.WorldPosition = Face.WorldPosition + new Vector2(0, 0.06f);
        float time = Clock.Time % beat;
        open.Scale.Y = time < 0.14f ? 0.1f : 1;
        var way = Watches is { IsDestroyed: false } thing ? Vector2.Normalize(thing.WorldPosition - Node.WorldPosition) : new(MathF.Sin(Clock.Time * 6 / beat), 0);
        pupils.Position += (way * Reach - pupils.Position) * 0.2f;
    }
}
