namespace Lumipa.Hospital;

/// <summary>The mouth closes. Then the cat laughs, and its teeth flash.</summary>
public sealed class BrightSmile(ToothLamp lamp) : TeethStep(lamp)
{
    const float Whole = 1.1f;
    static readonly Vector2[] flashes = [new(-0.13f, -0.24f), new(0.12f, -0.26f), new(-0.04f, -0.3f), new(0.15f, -0.22f)];

    public override async Flow Play()
    {
        await Gleam("tooth_8_particle");
        Room.IsCovered = false;
        Patient.Slot("ill").Look = "none";
        Patient.Play("relieved_2", loop: true);
        Lamp.GoHome();
        await All(Room.Zoom(Whole, new(0, 0.2f)), Mouth.Close());
        await Laugh();
    }

    async Flow Laugh()
    {
        Voice("tooth_8_{0}_joy");
        Patient.Play("laugh", loop: true);
        Lamp.Live("cheer");
        await Seconds(0.4f);
        foreach (var place in flashes)
        {
            var tooth = new Node("tooth", place.X, place.Y);
            Patient.Bone("mouth").Add(tooth);
            Sounds.Play("tooth_2_drill_tartar");
            Run(Shine(tooth, 0.38f));
            await Seconds(0.5f);
        }
    }
}
