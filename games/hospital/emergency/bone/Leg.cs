/*
 * Shows the sore leg as a puppet inside a close-up and works out its clips, and those of the
 * bandage snail, from the time t. Live loops a feeling on the default layer, while Swell and
 * Support use layer 1, so the swelling can shrink while the toes go on moving. Clips are found by
 * name: what Leg plays must be registered in LegMoves under the same string.
 */
using static Cast.Timing;
namespace Lumipa.Hospital;

/// <summary>The patient's sore front leg, as large as a close-up.</summary>
public sealed class Leg : Component
{
    internal const string Art = "hospital/emergency/bone/";
    readonly Puppet leg;

    public Leg(CloseUp popup, Visit patient) => leg = new Puppet(Art + "leg") { Skin = patient.Skin }.ShowIn(popup.Mask);

    /// <summary>Where it is swollen.</summary>
    public Node Swelling => leg.Bone("swelling");

    protected override void OnCreate() => Node.Add(leg);

    /// <summary>Lives on like this.</summary>
    public void Live(string clip) => leg.Play(clip, loop: true);

    /// <summary>The swelling goes down, from 1 to 0.</summary>
    public void Swell(float share) => leg.Pose("swell", share, layer: 1);

    /// <summary>A splint slides under it.</summary>
    public async Flow Support()
    {
        leg.Slot("splint").Look = "on";
        await leg.Play("support", layer: 1);
    }

    /// <summary>
    /// Changes only the picture of the sore spot; its size belongs to Swell, so a caller has to see
    /// to both.
    /// </summary>
    public bool IsSwollen { set => leg.Slot("sore").Look = value ? "sore" : "none"; }
}

/// <summary>Toes say what a leg feels.</summary>
sealed class LegMoves : Moves
{
    public LegMoves() : base("leg")
    {
        Loop("idle", 3, (p, t) => Toes(p, t, 3, 0.5f));
        // The shorter lengths, 0.3 and 0.6, fit wholly into 1.2, so the loop closes without a
        // jump. The face is sad for the first 0.9 seconds and shuts its eyes for the last 0.3.
        Loop("sore", 1.2f, (p, t) => Toes(p, t, 0.3f, 0.25f).Size("swelling", 1 + 0.045f * Hop(t, 0.6f), 1 + 0.045f * Hop(t, 0.6f)).Look("face", t % 1.2f < 0.9f ? "sad" : "closed"));
        Loop("cold", 0.6f, (p, t) => Toes(p, t, 0.12f, 0.6f).Move("swelling", 0.5f * Sin(t, 0.1f), 0).Look("face", "closed"));
        Loop("well", 1.6f, (p, t) => Toes(p, t, 0.8f, 2.2f).Turn("paw", 2 * Sin(t, 1.6f)).Turn("tail", 9 * Sin(t, 0.4f)).Look("face", "happy"));
        Once("support", 0.6f, (p, t) => p.Move("splint", 0, 90 * (1 - Swing(0, 0.6f, t))));
        // Its length is 1, so the share given to Swell serves as t. At 1 the swelling has full
        // size, at 0.5 it is 0.6 by 0.625, and at 0 a rest of 0.2 by 0.25 stays.
        Once("swell", 1, (p, t) => p.Size("swelling", 0.2f + 0.8f * t, 0.25f + 0.75f * t));
    }

    /// <summary>They wiggle one after the other.</summary>
    static Pose Toes(Pose p, float t, float length, float wide) =>
        p.Move("toe_1", 0, -wide * Hop(t, length)).Move("toe_2", 0, -wide * Hop(t, length, 0.2f)).Move("toe_3", 0, -wide * Hop(t, length, 0.4f));
}

/// <summary>The snail that carries the bandage.</summary>
sealed class SnailMoves : Moves
{
    public SnailMoves() : base("bandage_snail")
    {
        Loop("idle", 3, (p, t) => Look(p, t, 3, 1).Move("head", 0, Sin(t, 3)));
        Loop("creep", 0.6f, (p, t) => Look(p, t, 0.6f, 1.6f).Size("foot", 1 + 0.07f * Sin(t, 0.6f), 1 - 0.04f * Sin(t, 0.6f)).Move("head", 3 * Sin(t, 0.6f), 0)
            .Look("ball_1", "happy").Look("ball_2", "happy"));
    }

    static Pose Look(Pose p, float t, float length, float wide) => p.Turn("eye_1", 6 * wide * Sin(t, length)).Turn("eye_2", 6 * wide * Sin(t, length, 0.15f));
}
