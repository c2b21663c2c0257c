namespace Lumipa.Hospital;

/// <summary>The cat sits on its chair and opens its mouth; that grows until it fills the screen.</summary>
public sealed class OpenWide(ToothLamp lamp) : TeethStep(lamp)
{
    const float Near = 1.2f, Growing = 0.8f;

    /// <summary>From here its eyes are seen as well as the last of its teeth.</summary>
    static readonly Vector2 forehead = new(0, 0.66f);

    protected override void OnCreate()
    {
        var mouth = new OpenMouth(Patient);
        Room.Node.Add(Lamp.Home);
        Room.Node.Add(new Node("mouth") { mouth }.Hidden());
        mouth.AddFilm();
        Node.Add(new Node("lamp") { Lamp });
    }

    public override async Flow Play()
    {
        Patient.Play("ill_teeth", loop: true);
        Lamp.Live("worry");
        await Seconds(1);
        Voice("tooth_{0}_open");
        Patient.Play("open_mouth", loop: true);
        Lamp.Live("idle");
        await Seconds(0.7f);
        Room.Zoom(Near, forehead, Growing);
        await Mouth.Grow(1 / Near, Growing).Ease(InOutCubic);
        Room.IsCovered = true;
        Lamp.ComeNear();
    }
}
