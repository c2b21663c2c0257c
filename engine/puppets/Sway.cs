using System.Numerics;
namespace Toybox;

/// <summary>Ears, tails and hair of one puppet: they come a little later than the body, swing past it and settle, whatever moves them, a clip or the hand that carries the puppet.</summary>
sealed class Sway
{
    /// <summary>How hard a tip is pulled to its place, and how much of its speed it keeps, each frame.</summary>
    const float Pull = 0.12f, Keep = 0.82f;

    /// <summary>A slow machine draws only some of the frames; the others are made up for.</summary>
    const int MostMissed = 12;

    Vector2[] tips = [], speeds = [];
    int frame = -1, steps;
    bool begins;

    /// <summary>Once for each pose. Who was not looked at for a while begins anew, at rest.</summary>
    public void Begin(int count)
    {
        if (tips.Length != count) (tips, speeds, frame) = (new Vector2[count], new Vector2[count], -1);
        steps = Clock.Frame - frame;
        begins = frame < 0 || steps > MostMissed;
        frame = Clock.Frame;
    }

    /// <summary>Turns a loose part about its pivot, in the drawing, so that its end points to where it has come by now.</summary>
    public Matrix3x2 Turn(int i, Rig.Loose part, Vector2 pivot, Matrix3x2 place, Matrix3x2 toWorld)
    {
        Vector2 from = Vector2.Transform(Vector2.Transform(pivot, place), toWorld), goal = Vector2.Transform(Vector2.Transform(part.Tip, place), toWorld), arm = goal - from;
        ref Vector2 tip = ref tips[i], speed = ref speeds[i];
        if (begins || Vector2.DistanceSquared(tip, goal) > 9 * arm.LengthSquared()) (tip, speed) = (goal, Vector2.Zero);       // put somewhere else: nothing swings
        else for (int n = 0; n < steps; n++)
        {
            speed = (speed + (goal - tip) * Pull) * Keep;
            tip += speed;
        }
        var now = tip - from;
        float angle = Math.Clamp(MathF.Atan2(arm.X * now.Y - arm.Y * now.X, Vector2.Dot(arm, now)), -part.Most, part.Most);
        return Matrix3x2.CreateRotation(toWorld.GetDeterminant() < 0 ? -angle : angle, pivot) * place;
    }
}
