namespace Lumipa.Hospital;

/// <summary>On the table the patient shows what is wrong.</summary>
public sealed class OpeningActivity : ActivityBase
{
    const float ZoomTo = 1.5f, Aside = 3;
    readonly Puppet patient = Patient(3.6f), nuva = new("nuva") { Skin = "doctor", Height = 4.6f };
    readonly Node room = new("room"), trouble = new("trouble", -0.75f, 0.95f) { new Sprite("cast/ui/balloon") };

    protected override void OnCreate()
    {
        room.Add(new Backdrop("hospital/visit/opening/room"));
        room.Add(new Node("table", -2.4f, -2.3f) { new Sprite("hospital/common/treatment/table") }.Sized(0.85f));
        room.Add(new Node("patient", -2.4f, -1.15f) { patient });
        room.Add(new Node("nuva", 2.7f, -3.2f) { nuva });
        trouble.Add(new Node("sign", 1.18f, 1.24f) { new Sprite($"hospital/common/sign:{Visit.Treatment}") }.Sized(1.3f));
        room.Add(trouble.Hidden());
        Add(room);
        Aids.Tickle(patient, Visit.Animal);
        Aids.Tickle(nuva, "nuva");
    }

    public override async Flow Play()
    {
        ShowTrouble(patient);
        Watch();
        Run(Hurt());
        if (Visit.IsEmergency)
        {
            await Seconds(0.6f);
            Sounds.Play("op_nuva_scream");
            await nuva.Play("surprise");
        }
        else
        {
            Sounds.Play("op_nuva_curious");
            await Seconds(0.6f);
        }
        trouble.Active = true;
        trouble.PopIn(0.75f, 0.5f);
        await nuva.Say("narr_vet_11");
        Watch();
        room.ScaleTo(ZoomTo, 1);
        room.MoveX(Aside, 1);
        Corridor.To(Road.After(Scenes.Name, Visit));
    }

    void Watch() => nuva.Play(Visit.IsEmergency ? "nervous" : "curious", loop: true);

    /// <summary>It hurts for a moment.</summary>
    async Flow Hurt()
    {
        Sounds.Play($"{Visit.Animal}_sick{(Visit.IsEmergency ? "_02" : "")}");
        await patient.Play("sick_" + Visit.Treatment);
        ShowTrouble(patient);
    }
}
