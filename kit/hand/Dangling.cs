namespace PlayKit;

/// <summary>
/// An animal in the hand: a finger holds it by its back, and it hangs there like a bell, stays behind, swings past and settles. Let go, it falls on its
/// feet. It lies on the animal's node, which is always where the animal would stand.
/// </summary>
/// <param name="body">All that is lifted, standing on its own place.</param>
/// <param name="grip">How high above its feet it is held.</param>
public sealed class Dangling(Node body, float grip) : Component
{
    const float Lift = 1, Soft = 0.4f, Lag = 6;
    readonly Spring lean = new(167, 4.2f);
    Vector2 held;
    float before;

    /// <summary>Where it is held; the body lies below it.</summary>
    public Node Hang { get; } = new("hang");

    /// <summary>The nearest place to stand on.</summary>
    public required Func<Vector2, Vector2> Ground { get; init; }

    /// <summary>How far it swings, in degrees; whose shadow is drawn with it swings little.</summary>
    public float Most { get; init; } = 38;

    /// <summary>How far its feet are above the ground.</summary>
    public Vector2 Aloft => Hang.Position - new Vector2(0, grip);

    protected override void OnCreate()
    {
        Hang.Add(body);
        (Hang.Position, body.Position) = (new(0, grip), new(0, -grip));
        Node.Add(Hang);
    }

    /// <summary>Goes with the finger until something else is done.</summary>
    public async Flow Carry(Action? moved = null)
    {
        Hang.KillTweens();
        (held, before, lean.At, lean.Pace) = (Hang.WorldPosition, Position.X, Hang.Turn, 0);
        float lift = Hang.Position.Y - grip;
        while (true)
        {
            lift += (Lift - lift) * 0.2f;
            held += (Pointer.Position - held) * Soft;
            Position = Ground(held - new Vector2(0, grip + lift));
            Hang.Position = new(held.X - Position.X, Math.Max(grip, held.Y - Position.Y));
            Hang.Turn = lean.Swing(Math.Clamp(-Lag * (Position.X - before) / Clock.Step, -Most, Most));
            before = Position.X;
            moved?.Invoke();
            await NextFrame;
        }
    }

    /// <summary>Comes down, on this place or right below it: the higher, the longer it takes. Who flies sinks.</summary>
    public async Flow Fall(Vector2? ground = null, bool flies = false)
    {
        var place = ground ?? Position;
        Hang.Position += Position - place;
        Position = place;
        float height = Math.Max(0, Aloft.Y), seconds = flies ? 0.5f : 0.1f + 0.13f * MathF.Sqrt(height);
        Hang.TurnTo(0, seconds);
        await Hang.MoveTo(new(0, grip), seconds).Ease(flies ? OutQuad : InQuad);
    }
}
