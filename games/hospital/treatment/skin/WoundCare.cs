namespace Lumipa.Hospital;

/// <summary>The child sews a wound shut with four threads and smooths a pad onto it.</summary>
public sealed class WoundCare : SkinStep
{
    readonly CloseUp popup = Aids.CloseUp(watching: Visit);
    readonly SewnWound stitches = new();
    readonly Pad pad = new();
    readonly AttachPad place = new();

    protected override void OnCreate()
    {
        var belly = new Puppet($"cast/patients/{Visit.Animal}_belly") { Skin = Visit.Skin }.ShowIn(popup.Mask);
        belly.Play("belly", loop: true);
        popup.Inside.Add(new Node("belly", 0, -2.9f) { belly }.Sized(1.15f));
        popup.Inside.Add(new Node("stitches") { stitches }.Sized(0.8f));
        popup.Inside.Add(new Node("pad place") { place }.Sized(0.8f).Hidden());
        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("pad") { pad, new Box(2.9f, 1.8f), new Sprite(Art + "gauze") }.Sized(0.9f).Hidden());
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_54");
        await popup.Come();
        Sounds.Play("skin_7_point_guide");
        await stitches.Sew();
        place.Node.Active = true;
        await supportHand.In(pad);
        await pad.UntilLanded();
        Sounds.Play("skin_8_gauze_stick_01");
        pad.Node.Active = false;
        await place.UntilSmooth();
        Patient.Slot("pad").Look = "pad";
        await Seconds(0.5f);
        await popup.Leave();
        Meow("skin_7_cat_{0}_joy");
        await Cheer("skin_8_particle", "relieved");
        Room.Zoom(1);
    }
}
