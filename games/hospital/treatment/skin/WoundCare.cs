namespace Lumipa.Hospital;

/// <summary>The child sews a wound shut with four threads and smooths a pad onto it.</summary>
public sealed class WoundCare : SkinStep
{
    const int Threads = 4;
    readonly IngamePopUp popup = Aids.CloseUp($"{Art}fur_field:{Visit.Skin}");
    readonly Sprite wound = new(Art + "wound:open");
    readonly List<Stitch> threads = [];
    readonly GrabObjectBase pad = new() { HeldSize = 1.1f, Sound = ToolSounds.Of("skin_8_pad") };
    readonly AttachPad place = new();

    protected override void OnCreate()
    {
        popup.Inside.Add(new Node("skin", 0, 2.4f) { new Sprite($"cast/patients/{Visit.Animal}_back#bare:{Visit.Skin}") }.Sized(1.85f));
        popup.Inside.Add(new Node("wound") { wound });
        for (int i = 0; i < Threads; i++)
        {
            float x = -1.6f + i * 0.98f;
            threads.Add(new(new(x, 0.95f), new(x + 0.25f, -0.95f), Art + "point", Paint.Blue)
            {
                SelectSound = "skin_7_point_select", PutSound = "skin_7_point_put", PullSound = "skin_7_darn", StickSound = "skin_7_point_stick",
                Room = new Box(8.4f, 4.8f),
            });
            popup.Inside.Add(new Node($"thread {i}") { threads[i] }.Hidden());
        }
        popup.Inside.Add(new Node("pad place") { place }.Hidden());
        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("pad") { pad, new Box(2.6f, 1.6f), new Node { new Sprite(Art + "gauze") }.Sized(0.9f) }.Hidden());
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_54");
        await popup.PopUp();
        Sounds.Play("skin_7_point_guide");
        await Sew();
        place.Node.Active = true;
        await Hand.In(pad);
        await pad.UntilLanded();
        Sounds.Play("skin_8_gauze_stick_01");
        pad.Node.Active = false;
        await place.UntilSmooth();
        Patient.Slot("pad").Look = "pad";
        await Seconds(0.5f);
        await popup.PopOut();
        Meow("skin_7_cat_{0}_joy");
        await Cheer("skin_8_particle", "relieved");
        await Room.Zoom(1);
    }

    async Flow Sew()
    {
        foreach (var thread in threads)
        {
            thread.Node.Active = true;
            await Until(() => thread.IsDone);
            await Seconds(0.6f);
        }
        Sounds.Play("skin_7_close");
        wound.Picture = Art + "wound:closed";
        foreach (var thread in threads) thread.Tie();
        await wound.Node.Squash();
    }
}
