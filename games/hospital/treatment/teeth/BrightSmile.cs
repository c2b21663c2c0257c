namespace Lumipa.Hospital;

/// <summary>The mouth closes. Then the cat laughs with all its shining teeth.</summary>
public sealed class BrightSmile(ToothLamp lamp) : TeethStep(lamp)
{
    const float Whole = 1.1f, Head = 1.3f * OpenMouth.OnPatient;
    static readonly int[] shining = [3, 8, 15, 5];

    public override async Flow Play()
    {
        await Gleam("tooth_8_particle");
        await Seconds(1);
        Room.IsCovered = false;
        Patient.Slot("ill").Look = "none";
        Patient.Play("relieved_2", loop: true);
        Lamp.GoHome();
        await All(Room.Zoom(Whole, new(0, 0.2f)), Mouth.Grow(Head, 0.5f));
        await Close();
        await Laugh();
    }

    async Flow Close()
    {
        await Mouth.Grow(OpenMouth.OnPatient, 0.4f).Ease(InBack);
        Mouth.Node.Active = false;
        await Patient.Node.Squash(0.06f);
        await Seconds(0.4f);
    }

    async Flow Laugh()
    {
        Voice("tooth_8_{0}_joy");
        Patient.Play("laugh", loop: true);
        Lamp.Live("cheer");
        await Mouth.Grow(Head, 0.4f).Ease(OutBack);
        foreach (int i in shining)
        {
            Sounds.Play("tooth_2_drill_tartar");
            Run(Shine(Teeth.ElementAt(i), 3));
            await Seconds(0.8f);
        }
    }
}
