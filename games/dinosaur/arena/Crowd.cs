namespace Lumipa.Dinosaur;

/// <summary>Babies on the tiers, and somebody very large behind them, who follows the fight with his eyes. Whatever happens makes them hop, those nearest to it first.</summary>
public sealed class Crowd(string stage) : Component
{
    const float EyesHigh = 1.48f;
    public const int Order = -20;
    const float Depth = 0.8f, Tall = 1.15f;
    static readonly string[] kinds = ["brachio", "carno", "tricera", "spino", "stegocera"];
    readonly List<Node> seats = [];
    readonly GiantEyes eyes = new() { Order = Order + 1, Stage = stage };

    /// <summary>Where something happens.</summary>
    public Func<Vector2> Looks { set => eyes.Looks = value; }

    protected override void OnCreate()
    {
        for (int row = 0; row < 2; row++)
            for (int i = 0; i < 8; i++)
            {
                float x = (i - 3.5f) * 1.62f + (row == 0 ? 0.4f : -0.3f);
                if (MathF.Abs(x) < 2.1f) x += MathF.CopySign(5.9f, x);
                var friend = new Extra($"cast/dinosaurs/{kinds[(i * 2 + row * 3) % kinds.Length]}", "happy", row == 0 ? Tall * 0.86f : Tall, "default") { Order = Order, Speed = 0.7f };
                var seat = new Node("seat", x, (row == 0 ? 0.62f : -0.22f) + 0.004f * x * x) { friend };
                seats.Add(seat);
                Node.Add(seat);
            }
        Node.Add(new Node("eyes", 0, EyesHigh) { eyes });
    }

    /// <summary>A wave runs through the rows.</summary>
    public void Hop(float height, float from = 0)
    {
        foreach (var seat in seats) seat.Pass().Wait(0.04f * MathF.Abs(seat.Position.X - from)).JumpTo(seat.Position, height * Dice.Between(0.7f, 1.2f), 0.24f + 0.2f * height);
    }

    /// <summary>They sit as far away as their tiers are drawn.</summary>
    protected override void OnLateUpdate() => Node.Position = Camera.Position * (1 - Depth);
}
