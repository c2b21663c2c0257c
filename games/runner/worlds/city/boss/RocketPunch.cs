namespace Lumipa.Runner;

/// <summary>A fist that has left its arm and thinks that this is great fun.</summary>
public sealed class RocketPunch : Component
{
    static readonly Picture picture = "runner/worlds/city/boss/fist";
    const float Reach = 0.33f;
    readonly Node body = new("body");

    /// <summary>So long it takes from the arm to its row; until then it hurts nobody.</summary>
    public const float ToRow = 0.2f;

    public required bool IsAngry { get; init; }

    protected override void OnCreate()
    {
        body.Add(new Sprite(IsAngry ? picture.Dressed("angry") : picture) { Order = Strike.Order });
        body.Add(new Node("smoke", 0.75f, 0) { new Particles(Effects.Puff(size: 0.6f) with { Burst = 0, Rate = 26, Speed = (0.1f, 0.5f), StaysBehind = true }) { Order = Strike.Order - 1 } });
        var harm = new Node("harm") { new Harm(), new Circle(Reach) }.Hidden();
        Node.Add(body, harm);
        After(ToRow, () => harm.Active = true);
        body.PunchScale(0.3f, 0.3f);
    }

    /// <summary>Out of sight it finds another row, and comes back along it.</summary>
    public void TurnBack(float height)
    {
        Node.Position.Y = height;
        body.Scale.X = -1;
    }
}
