namespace Lumipa.Hospital;

/// <summary>What all steps of this treatment share: a cat with its voice, and two eyes that can be reached.</summary>
public abstract class EyeStep : TreatmentStep
{
    internal const string Art = "hospital/treatment/eye/";

    /// <summary>From the middle between the eyes to each of them.</summary>
    protected const float Apart = 0.53f;

    protected const float Near = 1.4f;
    protected static readonly Vector2 Eyes = new(0.3f, 0.2f);

    /// <summary>Hangs something on the left or the right eye of the patient.</summary>
    protected Node OnEye(int side, string name)
    {
        var place = new Node(name, side == 0 ? -Apart : Apart);
        Patient.Bone("eyes").Add(place);
        return place;
    }

    /// <summary>What the large eye does; its lids lie over everything that is on it, and do the same.</summary>
    protected void Look(string clip, bool loop = false, int layer = 0)
    {
        Patient.Play(clip, loop, layer);
        Room.Node.Find<EyeLids>()!.Lids.Play(clip, loop, layer);
    }
}

/// <summary>The lids of the large eye, which follows the finger and whatever that holds.</summary>
public sealed class EyeLids(Puppet eye) : Component
{
    public Puppet Lids { get; } = new(EyeStep.Art + "big_eye_lids") { Skin = eye.Skin, Height = InScopeActivity.Height };

    protected override void OnCreate()
    {
        Node.Add(new Node("lids", 0, -InScopeActivity.Height / 2) { Lids });
        Node.Add(new Gaze(eye));
    }
}

/// <summary>The eye is red all over, behind everything that lies on it.</summary>
public sealed class Redness : Component
{
    protected override void OnCreate() => Node.Add(new Sprite(EyeStep.Art + "redness"));
}
