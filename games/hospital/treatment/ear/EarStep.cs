namespace Lumipa.Hospital;

/// <summary>What all steps of this treatment share: a dog with its voice, and its ear as large as the screen.</summary>
public abstract class EarStep : TreatmentStep
{
    internal const string Art = "hospital/treatment/ear/";
    protected const float Near = 1.4f;

    /// <summary>Hand and box come up below the ear: not before the face, nor before any leaf.</summary>
    protected const float UnderEar = 1.5f;

    /// <summary>The one ear that everybody works on.</summary>
    protected NearEar Ear => field ??= Room.Node.Find<NearEar>()!;

    /// <summary>What a step is about comes to light in its turn, so that a child sees one kind of thing after the other.</summary>
    protected static async Flow ComeToLight(IEnumerable<Component> things)
    {
        foreach (var thing in things)
        {
            thing.Node.PopIn(1, 0.3f);
            await Seconds(0.1f);
        }
    }
}

/// <summary>A dog's ear from near. Its face looks in beside it and answers every touch.</summary>
public sealed class NearEar(Visit visit) : Component
{
    readonly Puppet ear = new(EarStep.Art + "ear_near") { Skin = visit.Skin, Height = 7.2f }, face = new($"cast/patients/{visit.Animal}_face") { Skin = visit.Skin, Height = 6.5f };
    bool isTouched;

    public Node Bone(string name) => ear.Bone(name);

    protected override void OnCreate()
    {
        Node.Add(new Node("face", 4.4f, -4.1f) { face });
        Node.Add(new Node("ear") { ear });
        for (int i = 0; i < 5; i++) (ear.Slot($"leaf_{i}").Look, ear.Slot($"wax_{i}").Look) = ("off", "off");
        face.Play("breathe", loop: true);       // any other clip turns it behind the ear
        face.Mood("open", "smile");
        ear.Play("idle", loop: true);
    }

    public async Flow Come()
    {
        (Node.Active, Node.Scale) = (true, new(0.2f));
        await Node.ScaleTo(1, 0.6f).Ease(OutBack);
    }

    public async Flow Leave()
    {
        await Node.PopOut(0.5f);
        Node.Active = false;
    }

    public void Flinch()
    {
        ear.Play("hurt", layer: 1);
        face.Mood("ouch", "oh");
    }

    /// <summary>How good that is!</summary>
    public void Enjoy()
    {
        ear.Play("joy", layer: 1);
        face.Mood("happy", "laugh");
    }

    protected override void OnUpdate()
    {
        if (isTouched == Pointer.IsDown) return;
        isTouched = Pointer.IsDown;
        face.Mood(isTouched ? "happy" : "open", "smile");
    }
}
