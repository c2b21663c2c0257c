namespace Lumipa.Hospital;

/// <summary>Two friends welcome the child before the hospital, and the first patients come along.</summary>
[Scene(HospitalData.Intro)]
public sealed class IntroScene : HospitalScene
{
    const float Outside = 9;
    readonly Puppet nuva = new("nuva") { Skin = "doctor", Height = 3.9f };
    readonly Puppet diro = new("diro") { Skin = "doctor", Height = 3.9f };
    readonly Puppet[] patients = [new("cast/patients/labrador") { Height = 2.5f }, new("cast/patients/rabbit") { Skin = "rabbit_grey", Height = 2.5f }];
    readonly Node skipButton = Buttons.Round("next", Edge.BottomRight, -0.9f, 0.9f, GoOn);

    protected override string? BackSign => "home";
    protected override void Leave() => GoHome();

    protected override void Build()
    {
        Add(new Backdrop("hospital/visit/intro/front"));
        Add(new Node("labrador", -Outside, -2.3f) { patients[0] });
        Add(new Node("rabbit", Outside, -2.3f) { patients[1] });
        Add(new Node("nuva", -2.4f, -3.1f) { nuva });
        Add(new Node("diro", 2.4f, -3.1f) { diro });
        Aids.Tickle(nuva, "nuva");
        Aids.Tickle(diro, "diro");
        Aids.Tickle(patients[0], "labrador");
        Aids.Tickle(patients[1], "rabbit");
        Add(skipButton);
        skipButton.Active = !Data.IsFirstVisit();
    }

    protected override async Flow Play()
    {
        Run(VisitPictures.ReadFaces());
        await Seconds(1);
        await nuva.Say("narr_vet_02");
        Run(Come(patients[0], -4.6f, "ill_cold"));
        Run(Come(patients[1], 4.6f, "ill_teeth"));
        await diro.Say("narr_vet_03");
        await nuva.Say("narr_vet_04");
        Sounds.Play("intro_lumipa_joy");
        foreach (var friend in patients) friend.Play("glad", loop: true);
        nuva.Play("laugh", loop: true);
        diro.Play("laugh", loop: true);
        await Seconds(1.2f);
        GoOn();
    }

    static async Flow Come(Puppet patient, float x, string clip)
    {
        patient.Play(clip, loop: true);
        await patient.Node.JumpTo(new Vector2(x, patient.Node.Position.Y), 0.35f, 1.4f, times: 5);
    }

    static void GoOn() => Corridor.To(HospitalData.ContentsSelect);
}
