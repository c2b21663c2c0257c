namespace PlayKit;

/// <summary>Counts how far a finger goes round a point, in degrees. A small step back is taken off, a larger one is not counted.</summary>
sealed class Rounds
{
    /// <summary>Nearer to the middle a finger has no direction; a leap is no turn.</summary>
    const float Blind = 0.15f, Leap = 100;
    float last, reach, top;
    bool isInside;

    /// <summary>So much is taken off again when the finger goes back: a hand trembles, and that must not add up.</summary>
    public float Back { get; init; } = 15;

    /// <param name="pointer">Where the thing points, in degrees against the clock: a finger that comes from its middle begins there.</param>
    public void Begin(Vector2 finger, float from, float pointer)
    {
        (reach, top, last) = (from, from, pointer);
        isInside = !Look(finger);
    }

    /// <param name="finger">Where it is, seen from the point.</param>
    /// <param name="way">1 with the clock, -1 against it.</param>
    public float Follow(Vector2 finger, float way)
    {
        float before = last;
        if (!Look(finger)) return reach;
        float step = MathF.IEEERemainder(before - last, 360) * way;
        if (Math.Abs(step) >= Leap && !isInside) return reach;
        isInside = false;
        reach = Math.Max(reach + step, top - Back);
        top = Math.Max(top, reach);
        return reach;
    }

    bool Look(Vector2 finger)
    {
        if (finger.Length() <= Blind) return false;
        last = finger.Angle();
        return true;
    }
}
