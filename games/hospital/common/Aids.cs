namespace Lumipa.Hospital;

/// <summary>The helpers of every step, with the sounds they share: a sheet names them with "include hospital tools".</summary>
static class Aids
{
    public static SupportHand Hand() => new() { InSound = "hand_in", OutSound = "hand_out", ReturnSound = "hand_return" };

    public static TrashBox Trash() => new() { AppearSound = "trash_in", DisappearSound = "trash_out" };

    /// <summary>A close-up in front of its room, which goes on behind it, larger and out of focus.</summary>
    /// <param name="watching">Whose face looks in from the corner, unless it is in the middle.</param>
    /// <param name="aside">Moves the room, so that the friend who lives there is not seen twice.</param>
    public static CloseUp CloseUp(string? room = null, Visit? watching = null, float aside = -1.8f) => new()
    {
        Back = new Picture(room ?? TreatmentRoom.PlaceFor(HospitalData.Instance.Visit)).Soft(0.14f), BackSize = 1.15f, BackX = aside, Face = watching is { } visit ? new(FaceOf(visit)) : null,
        AppearSound = "popup_in", DisappearSound = "popup_out",
    };

    /// <summary>A close-up that shows one thing only; whose it is looks in from the corner.</summary>
    public static CloseUp CloseUpOf(Picture what, Visit whose) => CloseUpOf(what, FaceOf(whose));

    public static CloseUp CloseUpOf(Picture what, Puppet watching) => new()
    {
        Back = what, Face = new(watching), AppearSound = "popup_in", DisappearSound = "popup_out",
    };

    /// <summary>The patient's face, small, for a corner.</summary>
    public static Puppet FaceOf(Visit visit) => new($"cast/patients/{visit.Animal}_face") { Skin = visit.Skin, Height = 2.12f };

    /// <summary>The edge of the table, in front of the patient and behind what is put on it.</summary>
    public static Node Table(CloseUp popup, string look = "rose") => new("table") { new Sprite("hospital/common/treatment/closeup_table:" + look).ShowIn(popup.Mask) };

    /// <summary>Leaves fall from a dirty patient.</summary>
    public static Particles Leaves(Puppet patient)
    {
        var leaves = new Particles(Effects.Leaves());
        patient.Bone("head").Add(new Node("leaves", 0, 1.3f) { leaves });
        return leaves;
    }

    /// <summary>From now on a friend answers with his own voice when his head is touched, whatever he does.</summary>
    public static Ticklish Tickle(Puppet friend, string name)
    {
        float tall = friend.Height!.Value;
        friend.Node.Add(new Circle(0.22f * tall) { Offset = new(0, 0.7f * tall) });
        var tickle = new Ticklish(friend, "touch_" + name);
        friend.Node.Add(tickle);
        return tickle;
    }

    /// <summary>Heard as long as it runs: "meanwhile the germs giggle".</summary>
    public static async Flow Murmur(string key)
    {
        try { while (true) { Sounds.Loop(key, true); await NextFrame; } }
        finally { Sounds.Loop(key, false); }
    }

    /// <summary>Something is done.</summary>
    public static void Praise(string sound, Vector2 place, float size = 1.5f)
    {
        Sounds.Play(sound);
        Effects.Play(Effects.Sparkle(size: size), place);
    }
}
