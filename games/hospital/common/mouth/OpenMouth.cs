namespace Lumipa.Hospital;

/// <summary>
/// A patient's mouth, wide open. It grows out of the patient's face until it fills the screen; later it sits on the patient again as a
/// head that is all mouth. Its eyes follow the finger, and it shows what it feels.
/// </summary>
public sealed class OpenMouth(Puppet patient) : Component
{
    /// <summary>As large it is that its head fits the patient; at 1 it fills the screen.</summary>
    const float OnPatient = 0.2f;

    const int Reflex = 1, OverAll = 2;
    const float Whole = 0.98f;
    static readonly Vector2 eyes = new(0, 2.86f), lips = new(0, -0.7f);
    readonly Puppet inside = Part("open_mouth", patient), face = Part("open_mouth_face", patient);

    /// <summary>From the patient's neck to its eyes.</summary>
    Vector2 high;

    static Puppet Part(string name, Puppet patient) => new("hospital/common/mouth/" + name) { Skin = patient.Skin, Height = 7.2f };

    /// <summary>Yellow film on the upper and the lower teeth, to be brushed off; clean teeth have none.</summary>
    public IReadOnlyList<Surface> Film { get; private set; } = [];

    /// <summary>What is put here lies behind the lips and moves with a part of the mouth: "tooth_u3", "tongue", "upper".</summary>
    public Node Bone(string name) => inside.Bone(name);

    protected override void OnCreate()
    {
        Node.Add(new Node("inside") { inside });
        Node.Add(new Node("face") { face });
        Node.Add(new Node("eyes", eyes.X, eyes.Y) { new Gaze(face) });
    }

    /// <summary>Comes out of the patient's face, and its own head draws back behind this one.</summary>
    public Tween Grow(float size, float seconds)
    {
        if (!Node.Active)
        {
            (Node.Active, Node.Scale) = (true, new(OnPatient));
            high = (patient.Bone("eyes").WorldPosition - patient.Bone("head").WorldPosition) / Node.Parent!.WorldScale;
            patient.Play("draw_back", loop: true, layer: OverAll);
        }
        SitOnPatient();
        return Node.ScaleTo(size, seconds);
    }

    /// <summary>Sits on the patient again and closes.</summary>
    public async Flow Close()
    {
        await Grow(OnPatient, 0.7f).Ease(InOutCubic);
        patient.Stop(OverAll);
        await Seconds(Puppet.MixTime);
        Node.Active = false;
        await patient.Node.Squash(0.06f);
        await Seconds(0.4f);
    }

    /// <summary>Its teeth have not been brushed for long.</summary>
    public void AddFilm() => Film = [
        FilmOn("upper", new(0, -1), new Picture("hospital/common/mouth/open_mouth#film_u").With("film_u", "dirty")),
        FilmOn("lower", new(0, 3), new Picture("hospital/common/mouth/open_mouth#film_d").With("film_d", "dirty")),
    ];

    /// <summary>Two places on its gums hurt.</summary>
    public void SetSores() { for (int i = 1; i <= 2; i++) inside.Slot($"sore_{i}").Look = "sore"; }

    /// <summary>One of them is well again.</summary>
    public void Heal(int sore) => inside.Slot($"sore_{sore}").Look = "none";

    Surface FilmOn(string bone, Vector2 place, Picture picture)
    {
        var film = new Surface(picture);
        Bone(bone).Add(new Node("film", place.X, place.Y) { film });
        return film;
    }

    /// <summary>However large it is, its mouth lies on that of the patient.</summary>
    void SitOnPatient()
    {
        if (patient.IsOn) Node.WorldPosition = patient.Bone("head").WorldPosition + (high - (eyes - lips) * OnPatient) * Node.Parent!.WorldScale - lips * Node.WorldScale;
    }

    protected override void OnLateUpdate()
    {
        SitOnPatient();
        // A window may be wider or higher than its head.
        face.Slot("beyond").Look = Node.WorldScale.X > Whole ? "fur" : "none";
    }

    /// <summary>Lives on in this mood.</summary>
    public void Mood(string clip)
    {
        inside.Play(clip, loop: true);
        face.Play(clip, loop: true);
    }

    /// <summary>Does something once, whatever its mood.</summary>
    public void Do(string clip)
    {
        inside.Play(clip, layer: Reflex);
        face.Play(clip, layer: Reflex);
    }
}
