namespace Lumipa.Dinosaur;

/// <summary>Looks ahead of the car, or at what that has found, and breathes with it: the faster it drives, the farther back it stands. It never looks beyond the field.</summary>
public sealed class DigCamera : Component
{
    /// <summary>How far ahead it looks, in seconds of way, and how softly it gets there.</summary>
    const float Ahead = 0.42f, Soft = 3;
    /// <summary>How large the view is while the car stands and at full speed, and how softly that changes.</summary>
    const float Near = 0.95f, Far = 1.12f, Breath = 1.5f;
    const float Everything = 3.9f, Close = 0.65f, Around = 3.6f, Tremble = 0.014f;
    Vector2 lead, aim;
    float size = Near, aimSize = 1, free;

    public required DrillRide Car { get; init; }

    protected override void OnLateUpdate()
    {
        var wanted = Car.Admires is { } thing ? (thing - Car.Node.Position) / 2 : Car.Velocity * Ahead;
        lead += (wanted - lead) * Soft * Clock.Step;
        size += (Near + (Far - Near) * Math.Min(1, Car.Velocity.Length() / 4) - size) * Breath * Clock.Step;
        float wide = size + (aimSize - size) * free;
        Camera.Node.Scale = new(wide);
        var tremble = new Vector2(MathF.Sin(Clock.Time * 83), MathF.Cos(Clock.Time * 67)) * (Tremble * Car.Load * (1 - free));
        Camera.Position = Inside(Vector2.Lerp(Car.Node.Position + lead, aim, free)) + tremble;
    }

    static Vector2 Inside(Vector2 look)
    {
        var room = Vector2.Max((Field.Whole.Size - Camera.Area.Size) / 2, Vector2.Zero);
        return Vector2.Clamp(look, Field.Whole.Center - room, Field.Whole.Center + room);
    }

    /// <summary>Steps back until all is seen.</summary>
    public async Flow ShowAll() => await Go(Vector2.Zero, Everything, 1.2f);

    /// <summary>Back to the car.</summary>
    public async Flow Return() => await Node.Value(1, 0, 1.1f, share => free = share).Ease(InOutCubic);

    /// <summary>Comes near to two things, so that both are seen.</summary>
    public async Flow ZoomIn(Vector2 one, Vector2 other)
    {
        var apart = (Vector2.Abs(one - other) + new Vector2(Around)) / Game.Current.View.Size;
        await Go((one + other) / 2, Math.Max(Close, Math.Max(apart.X, apart.Y)), 0.6f);
    }

    async Flow Go(Vector2 place, float wide, float seconds)
    {
        (aim, aimSize) = (place, wide);
        await Node.Value(0, 1, seconds, share => free = share).Ease(InOutCubic);
    }
}
