using System.Numerics;
namespace Toybox;

/// <summary>
/// How a puppet holds itself at one moment: a clip writes it, bones and slots a puppet lacks are skipped.
/// Numbers are those of the drawing: y goes down, turns go with the clock, moves are hundredths of the puppet's height.
/// </summary>
public sealed partial class Pose
{
    internal struct Joint
    {
        public float Turn, X, Y, SizeX, SizeY, Shade;
        public bool IsSet;
    }
    static readonly Joint still = new() { SizeX = 1, SizeY = 1 };

    readonly Rig rig;
    readonly Joint[] joints;
    readonly string?[] looks;

    internal Pose(Rig rig)
    {
        this.rig = rig;
        joints = new Joint[rig.Bones.Length];
        looks = new string?[rig.Slots.Length];
        Clear();
    }

    public bool Has(string bone) => rig.BoneAt(bone) >= 0;

    /// <summary>Turns a bone, in degrees with the clock.</summary>
    public Pose Turn(string bone, float degrees) => Turn(rig.BoneAt(bone), degrees);

    /// <summary>Turns one link of a neck, tail or cape, counted from 1; a shorter chain gives it to its last link.</summary>
    public Pose Turn(string chain, int link, float degrees)
    {
        var links = rig.Chain(chain);
        return links.Length == 0 ? this : Turn(links[Math.Min(link, links.Length) - 1], degrees);
    }

    Pose Turn(int bone, float degrees)
    {
        if (bone >= 0) Set(bone).Turn += degrees;
        return this;
    }

    /// <summary>Turns a left and a right bone at once: outwards and up, or inwards with a minus.</summary>
    public Pose Both(string bone, float degrees)
    {
        var (left, right) = rig.Pair(bone);
        return Turn(left, degrees).Turn(right, -degrees);
    }

    public Pose Move(string bone, float x, float y)
    {
        int i = rig.BoneAt(bone);
        if (i < 0) return this;
        ref var joint = ref Set(i);
        joint.X += x;
        joint.Y += y;
        return this;
    }

    public Pose Size(string bone, float x, float y)
    {
        int i = rig.BoneAt(bone);
        if (i < 0) return this;
        ref var joint = ref Set(i);
        joint.SizeX *= x;
        joint.SizeY *= y;
        return this;
    }

    /// <summary>A limb on the far side lies in the shade, with all that moves with it: 0 is full light, 1 as dark as it gets.</summary>
    public Pose Shade(string bone, float share)
    {
        int i = rig.BoneAt(bone);
        if (i >= 0) Set(i).Shade = share;
        return this;
    }

    internal float ShadeOf(int bone) => joints[bone].Shade;

    /// <summary>Wider and lower by this share; with a minus narrower and taller.</summary>
    public Pose Squash(string bone, float by) => Size(bone, 1 + by, 1 - by);

    /// <summary>Whirls round upright, seen from the front: after half a turn it is mirrored, after a whole one it stands as before.</summary>
    public Pose Twirl(float turns)
    {
        const float Thinnest = 0.4f;            // a body is no sheet of paper
        float side = MathF.Cos(turns * MathF.Tau);
        return Size("root", MathF.CopySign(Math.Max(Thinnest, MathF.Abs(side)), side), 1);
    }

    /// <summary>Shows one look of a slot: <c>Look("eyes", "happy")</c>.</summary>
    public Pose Look(string slot, string look)
    {
        int i = rig.SlotAt(slot);
        if (i >= 0 && rig.Slots[i].Has(look)) looks[i] = look;
        return this;
    }

    internal string? LookOf(int slot) => looks[slot];

    ref Joint Set(int bone)
    {
        joints[bone].IsSet = true;
        return ref joints[bone];
    }

    // ---- mixing

    internal void Clear()
    {
        Array.Fill(joints, still);
        Array.Clear(looks);
    }

    internal void Take(Pose from)
    {
        from.joints.CopyTo(joints, 0);
        from.looks.CopyTo(looks, 0);
    }

    /// <summary>Keeps a share of another pose; looks change at once.</summary>
    internal void Keep(Pose other, float share)
    {
        for (int i = 0; i < joints.Length; i++) joints[i] = Mix(joints[i], other.joints[i], share);
    }

    /// <summary>Lays another pose over this one, where that one says anything.</summary>
    internal void Cover(Pose upper, float share)
    {
        for (int i = 0; i < joints.Length; i++) if (upper.joints[i].IsSet) joints[i] = Mix(joints[i], upper.joints[i], share);
        for (int i = 0; i < looks.Length; i++) looks[i] = upper.looks[i] ?? looks[i];
    }

    static Joint Mix(in Joint a, in Joint b, float k) => new()
    {
        Turn = a.Turn + (b.Turn - a.Turn) * k, X = a.X + (b.X - a.X) * k, Y = a.Y + (b.Y - a.Y) * k,
        SizeX = a.SizeX + (b.SizeX - a.SizeX) * k, SizeY = a.SizeY + (b.SizeY - a.SizeY) * k, Shade = a.Shade + (b.Shade - a.Shade) * k, IsSet = a.IsSet || b.IsSet,
    };
}
