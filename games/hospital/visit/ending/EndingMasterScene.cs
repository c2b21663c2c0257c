namespace Lumipa.Hospital;

/// <summary>Healthy again: the child signs the chart, and everybody cheers.</summary>
[Scene(GameData.Ending)]
public sealed class EndingMasterScene : SingletonMasterScene<EndingMasterScene>
{
    const float Floor = -3;
    readonly Puppet receptionist = Receptionist(4.2f), patient = Patient(3);
    readonly Puppet nuva = new("nuva") { Skin = "doctor", Height = 3.6f }, diro = new("diro") { Skin = "doctor", Height = 3.6f };
    readonly List<Puppet> chicks = [];
    readonly SignatureTablet tablet = new() { Visit = Visit };

    protected override void Build()
    {
        Add(new Backdrop("hospital/visit/ending/lobby"));
        Add(new Node("nuva", 1.3f, Floor + 0.6f) { nuva });
        Add(new Node("diro", 4.6f, Floor + 0.5f) { diro });
        Add(new Node("receptionist", -4.3f, Floor + 0.3f) { receptionist });
        Add(new Node("patient", -1.5f, Floor) { patient });
        if (Visit.activityKind == EActivityKind.Birth) AddChicks();
        Add(new Node("tablet", 3.1f, 0) { tablet });
        AddBackButton();
    }

    /// <summary>One takes after the other parent.</summary>
    void AddChicks()
    {
        string[] colours = Visit.color == EColor.Green ? ["green", "blue", "green"] : ["blue", "green", "blue"];
        for (int i = 0; i < colours.Length; i++)
        {
            chicks.Add(new("cast/patients/parrot") { Skin = $"parrot_{colours[i]}", Height = 1.1f });
            Add(new Node($"chick {i}", -2.9f + i * 1.4f, Floor - 0.35f) { chicks[^1] });
        }
    }

    protected override async Flow Play()
    {
        Sounds.Play("bgm_end");
        patient.Play("glad", loop: true);
        await Seconds(1);
        await tablet.InScene();
        await Sounds.Play(Visit.IsHotel ? "narr_vet_13" : "narr_vet_12");
        Sounds.Play($"end_{Data.GetCurrCharName()}_joy_02");
        await Tick(0);
        await Tick(1);
        Sounds.Play("narr_vet_14");
        await tablet.UntilSigned();
        Data.isClear = true;
        await tablet.OutScene();
        Sounds.Play($"end_{Data.GetCurrCharName()}_thanks");
        await receptionist.Play("thank");
        await Seconds(0.5f);
        await Cheer();
        UISetter.OnMoveToScene(GameData.ContentsSelect, ScreenEffectType.LoadingAnimation);
    }

    async Flow Tick(int index)
    {
        Sounds.Play("end_chart_check");
        receptionist.Play("yes");
        tablet.PlayCheck(index);
        await Seconds(1);
    }

    async Flow Cheer()
    {
        Sounds.Play("end_particle_01");
        Sounds.Play($"end_{Data.GetCurrCharName()}_joy_02");
        Sounds.Play($"end_{Visit.Voice}_joy{(Visit is { IsHotel: true, animalKind: EAnimalKind.Parrot } ? "_02" : "")}");
        Sounds.Play("end_lumipa_joy");
        Effects.Play(Effects.Confetti(), Game.Current.View.At(Edge.Top));
        Effects.Play(Effects.Hearts(), patient.Node.WorldPosition + new Vector2(0, 3));
        foreach (var friend in chicks.Concat([receptionist, patient, nuva, diro])) friend.Play("happy", loop: true);
        await Seconds(3);
    }
}
