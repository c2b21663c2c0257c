using System.Numerics;
namespace Toybox;

public sealed partial class Pose
{
    /// <summary>
    /// Bends an arm so that its hand comes to another bone, some hundredths of the height beside it; a share below 1 stops on the way.
    /// It counts with all turns written before it.
    /// </summary>
    public Pose Reach(string arm, string to, float x = 0, float y = 0, float share = 1)
    {
        int goal = rig.BoneAt(to), shoulder = rig.BoneAt(arm);
        if (goal < 0 || shoulder < 0) return this;
        var place = rig.Bones[goal].Pivot + new Vector2(x, y) * Percent;
        return Bend(arm, Vector2.Transform(place, PlaceOf(goal)), share, HangsDown(arm, place - rig.Bones[shoulder].Pivot));
    }

    /// <summary>Keeps a foot where it stands whatever the body does, or lifts it some hundredths beside that place.</summary>
    public Pose Plant(string leg, float x = 0, float y = 0)
    {
        var (hip, knee, foot) = rig.Limb(leg);
        if (foot < 0) return this;
        int ground = rig.Bones[hip].Leader;
        var place = rig.Bones[foot].Pivot + new Vector2(x, y) * Percent;
        float before = joints[hip].Turn + joints[knee].Turn;
        Bend(leg, Vector2.Transform(place, ground < 0 ? Matrix3x2.Identity : PlaceOf(ground)), 1, true);
        return Turn(foot, before - joints[hip].Turn - joints[knee].Turn);
    }

    float Percent => rig.Height / 100;

    Pose Bend(string limb, Vector2 goal, float share, bool hangsDown)
    {
        var (first, middle, end) = rig.Limb(limb);
        if (end < 0 || share == 0) return this;
        var (a, b, c) = (rig.Bones[first], rig.Bones[middle], rig.Bones[end]);
        var frame = a.Leader < 0 ? a.Rest : a.Rest * PlaceOf(a.Leader);
        if (!Matrix3x2.Invert(frame, out var back)) return this;
        var root = a.Pivot + new Vector2(joints[first].X, joints[first].Y) * Percent;
        Vector2 upper = Vector2.Transform(b.Pivot, b.Rest) - a.Pivot, lower = Vector2.Transform(c.Pivot, c.Rest) - b.Pivot, way = Vector2.Transform(goal, back) - root;
        float u = upper.Length(), l = lower.Length(), far = Math.Clamp(way.Length(), MathF.Abs(u - l) + 1, u + l - 0.5f);
        float open = MathF.Acos(Math.Clamp((u * u + far * far - l * l) / (2 * u * far), -1, 1)), to = Angle(way);
        float bent = (hangsDown ? 1 : -1) * SideOf(limb), angle = to + open * bent;
        var (sin, cos) = MathF.SinCos(angle);
        var rest = Vector2.Normalize(way) * far - new Vector2(cos, sin) * u;
        float turn = Near(-90 * bent, angle - Angle(upper)), bend = Near(-90 * bent, Angle(rest) - angle - Angle(lower) + Angle(upper));
        Set(first).Turn += (turn / a.Gain - joints[first].Turn) * share;
        Set(middle).Turn += (bend / b.Gain - joints[middle].Turn) * share;
        return this;
    }

    static int SideOf(string limb) => limb.EndsWith("_l", StringComparison.Ordinal) ? 1 : -1;

    /// <summary>
    /// Of the two ways to bend, the elbow hangs down where the hand is before the body, and points outwards where it is beside the head or far out.
    /// The drawing at rest decides, so that no elbow flips over on the way.
    /// </summary>
    static bool HangsDown(string arm, Vector2 way) => MathF.Atan2(way.Y, way.X * SideOf(arm)) is > -1.36f and < 2.18f;

    static float Angle(Vector2 v) => MathF.Atan2(v.Y, v.X);

    /// <summary>The same angle in degrees, within half a turn of another: an arm always comes the same way round.</summary>
    static float Near(float degrees, float angle) => degrees + MathF.IEEERemainder(angle * 180 / MathF.PI - degrees, 360);

    /// <summary>Where a bone stands as far as this pose is written.</summary>
    Matrix3x2 PlaceOf(int bone)
    {
        var place = Step(bone);
        for (int i = rig.Bones[bone].Leader; i >= 0; i = rig.Bones[i].Leader) place *= Step(i);
        return place;
    }

    /// <summary>From a bone to the one it moves with.</summary>
    internal Matrix3x2 Step(int i)
    {
        var bone = rig.Bones[i];
        ref readonly var joint = ref joints[i];
        if (!joint.IsSet) return bone.Rest;
        var (sin, cos) = MathF.SinCos(joint.Turn * bone.Gain * MathF.PI / 180);
        var (ax, ay, bx, by) = (cos * joint.SizeX, sin * joint.SizeX, -sin * joint.SizeY, cos * joint.SizeY);
        var p = bone.Pivot;
        var own = new Matrix3x2(ax, ay, bx, by, p.X + joint.X * Percent - p.X * ax - p.Y * bx, p.Y + joint.Y * Percent - p.X * ay - p.Y * by);
        return bone.Rest.IsIdentity ? own : own * bone.Rest;
    }
}
