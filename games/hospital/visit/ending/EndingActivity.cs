namespace Lumipa.Hospital;

/// <summary>Healthy again: the child signs the chart, and everybody cheers.</summary>
public sealed class EndingActivity : ActivityBase
{
    const float Behind = -2.2f, Front = -3.25f, BesideChart = -1.7f, BesideFriends = 4;
    static readonly Vector2 bell = new(0, 3);
    readonly Puppet receptionist = Receptionist(3.9f), patient = Patient(3.9f);
    readonly Puppet nuva = new("nuva") { Skin = "doctor", Height = 3.7f }, diro = new("diro") { Skin = "doctor", Height = 3.7f };
    readonly List<Puppet> chicks = [];
    readonly SignatureTablet tablet = new() { Visit = Visit };
    readonly Backdrop lobby = new("hospital/visit/ending/lobby");

    IEnumerable<Puppet> Friends => [receptionist, nuva, diro, patient, .. chicks];

    /// <summary>The friends stand in a half circle behind the patient, so that all faces are seen. diro holds the chart.</summary>
    protected override void OnCreate()
    {
        Add(lobby);
        Add(new Node("tablet", 4.7f, -0.8f) { tablet }.Sized(0.66f));
        Add(new Node("receptionist", -0.7f, Behind) { receptionist });
        Add(new Node("nuva", 1.25f, Behind + 0.3f) { nuva });
        Add(new Node("diro", 3.35f, Behind) { diro });
        Add(new Node("patient", -2.8f, Front) { patient });
        foreach (var (friend, name) in new[] { (receptionist, Data.Receptionist()), (nuva, "nuva"), (diro, "diro"), (patient, Visit.Animal) }) Aids.Tickle(friend, name).Pastime = "happy";
        if (Visit.activityKind == EActivityKind.Birth) AddChicks();
    }

    void AddChicks()
    {
        foreach (var (i, x) in new[] { -1.7f, -0.6f, 0.5f }.Index())
        {
            chicks.Add(new("cast/patients/parrot") { Skin = "baby_" + LayEggActivity.ColourOf(i), Height = 1.3f });
            Add(new Node($"chick {x}", x, Front - 0.2f) { chicks[^1] });
        }
    }

    public override async Flow Play()
    {
        patient.Play("happy", loop: true);
        await Seconds(0.3f);
        Run(Hop(BesideChart));
        var praise = Run(nuva.Say(Visit.IsHotel ? "narr_vet_13" : "narr_vet_12"));
        await tablet.Come();
        diro.Play("hold_out", loop: true);
        await Tick(0);
        await Tick(1);
        await praise;
        Run(nuva.Say("narr_vet_14"));
        await tablet.UntilSigned();
        await Finish();
    }

    async Flow Finish()
    {
        Data.Win();
        diro.Play("idle", loop: true);
        await tablet.Leave();
        Run(Hop(-BesideChart));
        Sounds.Play($"end_{Data.Receptionist()}_thanks");
        await receptionist.Play("thank");
        await Cheer();
        Corridor.To(HospitalData.ContentsSelect, ScreenEffectType.LoadingAnimation);
    }

    /// <summary>All make room for the chart, or come back into the middle.</summary>
    async Flow Hop(float way)
    {
        const float Pause = 0.06f;
        foreach (var friend in way < 0 ? Friends : Friends.Reverse())
        {
            friend.Node.JumpTo(friend.Node.Position + new Vector2(way, 0), 0.4f, 0.6f, times: 2);
            await Seconds(Pause);
        }
    }

    async Flow Tick(int index)
    {
        Sounds.Play("end_chart_check");
        receptionist.Play("beckon");
        tablet.Tick(index);
        patient.Play("joy", layer: 1);      // it looks up and is proud
        await Seconds(0.8f);
    }

    async Flow Cheer()
    {
        Sounds.Play("end_particle_01");
        Sounds.Play($"end_{Data.Receptionist()}_joy_02");
        PlayAnimalJoySound();
        Sounds.Play("end_lumipa_joy");
        Effects.Celebrate();
        foreach (float side in new[] { -BesideFriends, BesideFriends }) Effects.Play(Effects.Hearts(), new(side, Behind + 1));
        foreach (var friend in Friends) friend.Play("happy", loop: true);
        await Ring();
    }

    /// <summary>The bell over the door tells everybody.</summary>
    async Flow Ring()
    {
        for (int i = 0; i < 3; i++)
        {
            Sounds.Play("end_bell");
            lobby.Touch(bell);
            await Seconds(1);
        }
    }

    static void PlayAnimalJoySound() => Sounds.Play($"end_{Visit.Voice}_joy{(Visit is { IsHotel: true, animalKind: EAnimalKind.Parrot } ? "_02" : "")}");
}
