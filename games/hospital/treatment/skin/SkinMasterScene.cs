namespace Lumipa.Hospital;

/// <summary>A cat with dusty fur, a sore face, fleas and a wound is treated from head to paw.</summary>
[Scene("_skin")]
public sealed class SkinMasterScene : SingletonMasterScene<SkinMasterScene>
{
    const float Zoomed = 1.15f, HandX = 4.4f;
    readonly TreatmentRoom room = new(Patient(4.4f));
    readonly SupportHand hand = new() { InSound = "skin_hand_in", OutSound = "skin_hand_out", ReturnSound = "skin_hand_return" };
    readonly Node steps = new("steps");
    CureActingBundle cure = null!;

    protected override void Build()
    {
        cure = new() { Room = room };
        Add(new Node("room") { room });
        Add(steps);
        Add(new Node("hand", HandX) { hand });
        Add(new Node("cure") { cure });
        AddBackButton();
    }

    protected override async Flow Play()
    {
        var cat = room.Patient;
        Sounds.Play("bgm_skin");
        Sounds.Play($"cat_{SkinStep.Voice}_breathe");
        cat.Slot("ill").Look = Visit.Treatment;
        cat.Play("breathe", loop: true);
        await Seconds(1);
        await room.Zoom(Zoomed);

        await Do(new DustCare { Cat = cat, Hand = hand });
        Praise("skin_1_particle");
        await Seconds(2);
        await Do(new CreamCare { Visit = Visit, Hand = hand });
        cat.Play("nervous", loop: true);
        Sounds.Play($"skin_2_cat_{SkinStep.Voice}_scream");
        await Do(new FleaSearch { Cat = cat, Hand = hand });
        await Do(new CatchFlea { Visit = Visit, Hand = hand });
        Sounds.Play($"skin_4_cat_{SkinStep.Voice}_curious");
        cat.Play("breathe", loop: true);
        await Do(new FurCare { Visit = Visit, Hand = hand });
        Praise("skin_6_particle");
        await Seconds(2);
        await Do(new WoundCare { Visit = Visit, Hand = hand });

        cat.Slot("pad").Look = "pad";
        cat.Slot("ill").Look = "none";
        Sounds.Play($"skin_7_cat_{SkinStep.Voice}_joy");
        Praise("skin_8_particle");
        await cat.Play("joy");
        await room.Zoom(1);
        await cure.Play();
    }

    /// <summary>Plays one part of the treatment and takes it away.</summary>
    async Flow Do(SkinStep step)
    {
        var node = new Node(step.GetType().Name) { step };
        steps.Add(node);
        await NextFrame;
        await step.Play();
        node.Destroy();
    }

    void Praise(string sound)
    {
        Sounds.Play(sound);
        Effects.Play(Effects.Sparkle(size: 1.5f), room.Patient.Bone("face").WorldPosition);
    }
}

/// <summary>One part of the treatment, with its own tools.</summary>
public abstract class SkinStep : Component
{
    /// <summary>Brings the tools.</summary>
    public required SupportHand Hand { get; init; }

    public abstract Flow Play();

    /// <summary>The two kinds of cats have voices of their own.</summary>
    internal static string Voice => GameData.Instance.eAnimalKind == EAnimalKind.Shorthair ? "01" : "02";

    protected static readonly Vector2 Away = new(12, 2);
    protected const string Art = "hospital/treatment/skin/";
}
