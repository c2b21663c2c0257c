namespace Lumipa.Hospital;

/// <summary>Two friends welcome the child before the hospital.</summary>
[Scene(GameData.Intro)]
public sealed class IntroScene : SingletonMasterScene<IntroScene>
{
    readonly Puppet nuva = new("nuva") { Skin = "doctor", Height = 3.9f };
    readonly Puppet diro = new("diro") { Skin = "doctor", Height = 3.9f };
    readonly Node skipButton = Buttons.Round("next", Edge.BottomRight, -0.9f, 0.9f, OnPressSkip);

    protected override void Build()
    {
        Add(new Backdrop("hospital/visit/intro/front"));
        Add(new Node("nuva", -1.9f, -3.1f) { nuva });
        Add(new Node("diro", 1.9f, -3.1f) { diro });
        Add(skipButton);
        skipButton.Active = !Data.CheckFirstLogin();
    }

    protected override async Flow Play()
    {
        await Seconds(1);
        await Say(nuva, "narr_vet_02");
        await Say(diro, "narr_vet_03");
        await Say(nuva, "narr_vet_04");
        Sounds.Play("intro_lumipa_joy");
        nuva.Play("laugh", loop: true);
        diro.Play("laugh", loop: true);
        await Seconds(2);
        OnPressSkip();
    }

    static void OnPressSkip() => UISetter.OnMoveToScene(GameData.ContentsSelect);
}
