/*
 * Registers the bee's clips, which work in three ways. Small ones such as "flap" and "look" touch
 * few parts, so they can lie over another clip. Whole-body loops start from Live with their own
 * length and add to it. Those that feed also send "mouth" events, timed to the same rhythm that
 * moves the head.
 */
using static Cast.Timing;
namespace Cast;

/// <summary>What only bees do. Their wings beat whatever else they are at: play "flap" on a layer of its own.</summary>
sealed class BeeMoves : Moves
{
    public BeeMoves() : base("cast/farm/bee")
    {
        Loop("flap", 0.15f, (p, t) => p.Both("wing", 22 * Sin(t, 0.15f)).Size("shadow", 0.01f, 0.01f));
        // Time itself is the control here: the face's height runs evenly from 0.8 at t = 0 through
        // 0 at 0.5 to -0.8 at 1.
        Once("look", 1, (p, t) => p.Face(0.5f, 1.6f * (0.5f - t)));
        Loop("zoom", 1, (p, t) => p.Live(t, 1, 0.2f, false).Turn("root", 9 + 3 * Sin(t, 1)).Turn("head", -5).Both("leg", 6 + 4 * Sin(t, 0.5f)).Turn("leg_l", 12).Turn("leg_r", 12)
            .Both("ear", -6 + 5 * Sin(t, 0.5f)).Face(0.8f, 0).Arms(10 + 4 * Sin(t, 0.5f), 10).Mood("open", "smile"));
        Loop("wriggle", 0.8f, (p, t) =>
        {
            float kick = Sin(t, 0.4f);
            p.Live(t, 0.8f, 0, false).Turn("root", 6 * Sin(t, 0.8f)).Turn("leg_l", 22 * kick).Turn("leg_r", 22 * kick).Both("ear", 14 + 6 * kick).Arms(70 + 24 * kick, 30).Mood("wide", "laugh");
        });
        // Six licks of 0.4 fill the 2.4, with an event 0.2 into each; change the length, the
        // rhythm and the events together.
        Loop("lick", 2.4f, (p, t) =>
        {
            float lick = Hop(t, 0.4f);
            p.Live(t, 2.4f, 0.3f, false).Face(0.3f, 0.5f * lick).Turn("head", 6 - 4 * lick).Both("ear", 5 * lick).Reach("arm_r", "mouth", 7, 17).Turn("arm_l", 12)
                .Mood("happy", lick > 0.5f ? "laugh" : "smile");
        }).Event("mouth", 0.2f).Event("mouth", 0.6f).Event("mouth", 1).Event("mouth", 1.4f).Event("mouth", 1.8f).Event("mouth", 2.2f);
        Loop("suck", 2.4f, (p, t) =>
        {
            float gulp = Hop(t, 0.4f);
            // The second part of the trunk's squash grows with time, up to 0.048 at 2.4, and
            // starts from 0 again with the next round.
            p.Live(t, 2.4f, 0.2f, false).Turn("head", -5).Move("head", 0, 0.6f * gulp).Face(-0.5f, 0.5f).Squash("trunk", 0.03f * gulp + 0.02f * t).Both("ear", -6 + 5 * gulp)
                .Reach("arm_l", "mouth", -11, 19).Turn("arm_r", -12).Mood(t > 1.6f ? "happy" : "open", "oh");
        }).Event("mouth", 0.2f).Event("mouth", 0.6f).Event("mouth", 1).Event("mouth", 1.4f).Event("mouth", 1.8f);
        // The periods 0.6, 0.3 and 0.2 all go into 1.2 whole; another one would make the pose jump
        // where the loop starts over.
        Loop("tickled", 1.2f, (p, t) =>
        {
            float twist = Sin(t, 0.6f);
            p.Live(t, 1.2f, 0, false).Turn("root", 5 * twist).Turn("head", -10 * twist).Both("ear", 10 * Sin(t, 0.3f)).Reach("arm_l", "eyes", -24, -18 + 3 * Sin(t, 0.2f)).Turn("arm_r", -20 - 10 * twist)
                .Both("leg", 10 * Hop(t, 0.6f)).Mood("happy", t < 0.9f ? "laugh" : "oh");
        });
        Loop("sip", 1.2f, (p, t) => p.Live(t, 1.2f, 0.2f, false).Move("head", 0, 1.6f * Hop(t, 0.6f)).Face(0, 1.3f).Both("ear", 7 * Hop(t, 0.3f)).Hands("body", 6, -20 + Sin(t, 0.3f)).Mood("happy", Hop(t, 0.6f) > 0.5f ? "chew" : "smile"));
    }
}
