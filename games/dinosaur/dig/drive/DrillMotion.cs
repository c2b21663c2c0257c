namespace Lumipa.Dinosaur;

/// <summary>
/// How the drill car drives: it makes for the finger, straight through the ground, and is heavy. It gathers way, slides in its curves and
/// rolls out. A mere tap sends it to where that was.
/// </summary>
public sealed class DrillMotion : Component
{
    /// <summary>Units a second through solid ground, where it is open already, and in a pool.</summary>
    const float Speed = 4, Free = 5, Wading = 3;
    /// <summary>How steep it climbs and dives, how quickly it turns there, and settles again, in degrees.</summary>
    const float Steepest = 60, Steering = 7, MostSteering = 280, Settling = 1.6f;
    /// <summary>How quickly it gathers way and comes to rest, how well it holds its curve, and the jerk it begins with.</summary>
    const float Starting = 5, Braking = 3.6f, Grip = 6, Jerk = 1.4f;
    /// <summary>A finger so near leads nowhere; one straight above does not turn it round.</summary>
    const float Beside = 0.9f, TurnsFrom = 0.2f;
    /// <summary>So short a touch is a tap. The car is there when it is so near, or gives up after half as long again as it should take.</summary>
    const float Tap = 0.3f, There = 0.7f, Patience = 1.5f;
    /// <summary>Half of the way it digs, how far ahead the drill feels the ground, and how much of that is solid when it works hard.</summary>
    const float Wide = 1.3f, Nose = 1.9f, Hard = 0.02f;

    Vector2 last, goal = new(1, 0), tapped;
    float pressedAt, calledUntil;
    bool isHeld;

    public required Soil Soil { get; init; }

    /// <summary>The child steers it.</summary>
    public bool IsSteered { get; set; }

    /// <summary>It wades.</summary>
    public bool Slow { get; set; }

    /// <summary>Somebody else moves its node: it only turns that way, unless it is to keep level.</summary>
    public bool IsLed { get; set; }
    public bool KeepsLevel { get; set; }

    public Vector2 Velocity { get; set; }

    /// <summary>1 to the right, -1 to the left; and how steep it climbs, in degrees.</summary>
    public float Side { get; set; } = 1;
    public float Pitch { get; private set; }

    /// <summary>How fast the drill turns, and how hard it works: 0 where the way is open, 1 in solid ground.</summary>
    public float Power { get; private set; }
    public float Load { get; private set; }

    /// <summary>A finger leads it, or has called it.</summary>
    public bool IsDriving => IsSteered && (isHeld || Clock.Time < calledUntil);

    public Vector2 Ahead => new(MathF.Cos(Pitch * MathF.PI / 180) * Side, MathF.Sin(Pitch * MathF.PI / 180));

    public event Action? Started, Braked, Turned;

    protected override void OnStart() => last = Node.Position;

    // ---- the finger

    /// <summary>False if the finger lies on the car itself.</summary>
    public bool Press()
    {
        (pressedAt, tapped, calledUntil) = (Clock.Time, Pointer.Position, 0);
        Steer();
        if (!isHeld) return false;
        Velocity += Ahead * Jerk;
        Started?.Invoke();
        return true;
    }

    /// <summary>Towards the finger; one that rests lets it drive on.</summary>
    public void Steer()
    {
        var way = Pointer.Position - Node.Position;
        if (way.Length() < Beside) return;
        isHeld = true;
        Head(way);
    }

    public void Release()
    {
        if (!isHeld) return;
        isHeld = false;
        if (Clock.Time - pressedAt < Tap) calledUntil = Clock.Time + Patience * Vector2.Distance(tapped, Node.Position) / Speed;
        else if (IsSteered) Braked?.Invoke();
    }

    /// <summary>It forgets where it wanted to go.</summary>
    public void Stop() => (isHeld, calledUntil) = (false, 0);

    void Head(Vector2 way)
    {
        goal = Vector2.Normalize(way);
        if (MathF.Abs(goal.X) < TurnsFrom || MathF.Sign(goal.X) == Side) return;
        Side = -Side;
        Turned?.Invoke();
    }

    // ---- on its way

    protected override void OnUpdate()
    {
        bool drives = IsDriving;
        if (drives && !isHeld) GoThere(tapped - Node.Position);
        Power += ((drives || IsLed ? 1 : 0) - Power) * (drives ? Starting : Braking) * Clock.Step;
        if (IsLed) Follow();
        else
        {
            if (drives) Aim(goal);
            else Settle();
            float pace = Slow ? Wading : Speed + (Free - Speed) * Soil.OpenAt(Node.Position + Ahead * Nose);
            Velocity += ((drives ? Ahead * (pace * Power) : Vector2.Zero) - Velocity) * (drives ? Grip : Braking) * Clock.Step;
            Node.Position = Field.Room.Clamp(Node.Position + Velocity * Clock.Step);
        }
        Load += (Math.Min(1, Dig() / Hard) - Load) * 0.25f;
        last = Node.Position;
    }

    void GoThere(Vector2 way)
    {
        if (way.Length() > There) Head(way);
        else calledUntil = 0;
    }

    void Follow()
    {
        Velocity = (Node.Position - last) / Clock.Step;
        if (KeepsLevel) Settle();
        else if (Velocity.Length() > 0.5f)
        {
            if (MathF.Abs(Velocity.X) > 0.3f) Side = MathF.Sign(Velocity.X);
            Aim(Velocity);
        }
    }

    void Aim(Vector2 way)
    {
        float wanted = Math.Clamp(MathF.Atan2(way.Y, MathF.Abs(way.X)) * 180 / MathF.PI, -Steepest, Steepest);
        Pitch += Math.Clamp((wanted - Pitch) * Steering, -MostSteering, MostSteering) * Clock.Step;
    }

    void Settle() => Pitch -= Pitch * Settling * Clock.Step;

    /// <summary>The ground gives way before the drill, and stays open behind the car.</summary>
    float Dig() => Node.Position == last ? 0
        : Soil.Dig(Node.Position, Wide) + Soil.Dig(Node.Position + Ahead, 0.9f) + Soil.Dig(Node.Position + Ahead * 1.6f, 0.5f);

    /// <summary>Something turns it aside: it finds its way round, so quickly.</summary>
    public void Slide(Vector2 away, float pace)
    {
        Vector2 along = new(-away.Y, away.X);
        if (IsDriving) Node.Position += along * ((Vector2.Dot(along, Velocity) < 0 ? -pace : pace) * Clock.Step);
        Velocity -= away * Math.Min(0, Vector2.Dot(Velocity, away));
    }
}
