/*
 * Lets the child pull the pads off the rabbit in any order and drop them in the bin. Taking a pad
 * calls Peel, which swaps the pad drawn on the puppet for a loose one and locks the others through
 * Offer; landing takes it out of left and unlocks the rest. Beside this, one Throw per pad waits
 * for its pad and counts thrown, and Play goes on when that count reaches the number of pads.
 */
namespace Lumipa.Hospital;

/// <summary>The pads are peeled off one by one and thrown away; below them the fur has grown again.</summary>
public sealed class PadRemoval : TreatmentStep
{
    const float Near = 1.1f, Joy = 3.5f;
    static readonly Vector2 middle = new(-0.5f, 0.25f);
    readonly TrashBox trashBox = Aids.Trash();
    readonly RemoveFurPad[] pads = [.. FurHurtPoint.Places.Select(place => new RemoveFurPad($"spot_{place}"))];
    readonly Puppet nuva = new("nuva") { Skin = "doctor", Height = 4 };
    readonly Node friend = new Node("nuva", 3.6f, -3.2f).Hidden();
    /// <summary>
    /// Pads that have not landed yet. Offer goes through this list, so a pad in the bin is not made
    /// ready again.
    /// </summary>
    readonly List<RemoveFurPad> left = [];
    int thrown;

    protected override void OnCreate()
    {
        left.AddRange(pads);
        friend.Add(nuva);
        Node.Add(friend);
        Node.Add(new Node("bin", -4) { trashBox });
        foreach (var pad in pads)
        {
            Patient.Bone(pad.Slot).Add(new Node("pad") { pad, new Circle(1.2f) }.Sized(0.5f));
            pad.Taken += () => Peel(pad);
            pad.Landed += _ =>
            {
                left.Remove(pad);
                Offer();
            };
        }
    }

    public override async Flow Play()
    {
        Patient.Node.Scale = Vector2.One;
        Patient.Slot("shaved").Look = null;
        Patient.Play("glad", loop: true);
        await Seconds(0.5f);
        Room.Zoom(Near, middle);
        await trashBox.Come();
        Offer();
        // The throws wait side by side, because the child chooses the order.
        foreach (var pad in pads) Run(Throw(pad));
        await Until(() => thrown == pads.Length);
        await trashBox.Leave();
        await Room.Zoom(1);
        Sounds.Play("fur_9_particle_02");
        Effects.Celebrate();
        Patient.Play("happy", loop: true);
        friend.Active = true;
        nuva.Play("clap", loop: true);
        friend.SlideIn(new(5, 0), 0.6f);
        Run(Praise());
        await Seconds(Joy);
    }

    static async Flow Praise()
    {
        await Sounds.Play("fur_9_rabbit_joy");
        Sounds.Play("fur_9_nuva_praise");
    }

    /// <summary>All that are left can be taken; while one is off, only that one.</summary>
    void Offer(RemoveFurPad? loose = null)
    {
        // With a loose pad the others are locked and it keeps its own state; without one, all in
        // the list become ready.
        foreach (var pad in left) if (pad != loose) pad.IsReady = loose is null;
    }

    async Flow Throw(RemoveFurPad pad)
    {
        await trashBox.ThrowTrash(pad, "fur_9_pad_throw");
        thrown++;
    }

    /// <summary>It tickles.</summary>
    void Peel(RemoveFurPad pad)
    {
        // A pad that is gripped again is off already and needs no second giggle or lock.
        if (!pad.Peel(Node)) return;
        Offer(pad);
        Patient.Slot(pad.Slot).Look = null;
        Sounds.Play("fur_9_rabbit_surprise");
        Patient.Play("giggle");
        Patient.Queue("glad", loop: true);
    }
}

/// <summary>A pad that still sticks to the rabbit. The first grip peels it off.</summary>
public sealed class RemoveFurPad(string slot) : HospitalTool(stays: true)
{
    const float Free = 0.62f;
    readonly Node picture = new Node("picture") { new Sprite(FurScene.Art + "pad") }.Hidden();

    public string Slot => slot;

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowsWay = true;
        Node.Add(picture);
    }

    /// <summary>False if it is off already.</summary>
    public bool Peel(Node into)
    {
        // The picture is hidden until the first grip, so its state tells whether the pad is off.
        if (picture.Active) return false;
        picture.Active = true;
        Sounds.Play("fur_9_pad_select");
        Sounds.Play("fur_9_particle_01");
        Effects.Play(Effects.Sparkle(size: 0.9f), Node.WorldPosition);
        // Leaves the bone, so that the giggling body no longer carries it. The turn is set
        // afterwards, as it counts from the new parent.
        Node.MoveInto(into);
        (Size, Node.Turn) = (new(Free), 0);
        return true;
    }
}
