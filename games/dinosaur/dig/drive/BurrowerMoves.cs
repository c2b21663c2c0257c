/*
 * Defines the animal's clips as functions that turn the time t into a pose of named parts: loops
 * for sleeping, idling, running and anger, single runs for waking and attacking. Burrower and
 * CarWindow ask their puppets for clips by these names. Within a loop the periods go a whole
 * number of times into its length, so that end and start meet.
 */
using static Cast.Timing;
namespace Lumipa.Dinosaur;

/// <summary>The animals that live in the ground: a round head, two paws, a tail.</summary>
sealed class BurrowerMoves : Moves
{
    public BurrowerMoves() : base("burrower")
    {
        Loop("sleep", 3.2f, (p, t) =>
        {
            float air = Sin(t, 3.2f);
            p.Size("body", 1 + 0.03f * air, 1 - 0.04f * air).Turn("head", 5 + 2 * air).Both("ear", -12 + 3 * air).Turn("tail", 4 * air).Look("eyes", "closed").Look("mouth", "smile");
        });
        Loop("idle", 3, (p, t) =>
        {
            float sway = Sin(t, 3);
            p.Size("body", 1, 1 + 0.02f * Sin(t, 1.5f)).Turn("head", 4 * sway).Both("ear", 4 * Sin(t, 1.5f)).Both("paw", 4 * Sin(t, 1.5f, 0.2f)).Turn("tail", 9 * Sin(t, 1)).Look("eyes", t is > 1.9f and < 2.04f ? "closed" : "open");
        });
        Once("awake", 0.9f, (p, t) =>
        {
            // Crouch and leap overlap from 0.2 to 0.25, so one flows into the other; both are over
            // by 0.7, which leaves 0.2 seconds of calm before Burrower goes on to "move".
            float low = Hump(0, 0.25f, t), up = Hump(0.2f, 0.7f, t);
            p.Size("body", 1 + 0.2f * low - 0.1f * up, 1 - 0.24f * low + 0.16f * up).Move("root", 0, -13 * up).Both("ear", -14 * low + 24 * up).Both("paw", 60 * up).Turn("tail", 20 * Sin(t, 0.2f) * up).Look("eyes", t > 0.2f ? "wide" : "closed").Look("mouth", t > 0.3f ? "laugh" : "smile");
        });
        Loop("move", 0.4f, (p, t) =>
        {
            float swing = Sin(t, 0.4f), up = Hop(t, 0.2f);
            p.Move("root", 0, -3 * up).Size("body", 1 + 0.05f * (0.5f - up), 1 - 0.06f * (0.5f - up)).Turn("head", 4 * swing).Both("ear", 6 - 14 * up).Turn("paw_l", 34 + 38 * swing).Turn("paw_r", -34 + 38 * swing).Turn("tail", 14 * swing).Look("eyes", "open").Look("mouth", "laugh");
        });
        Loop("angry", 1, (p, t) =>
        {
            float snap = Hop(t, 0.25f), hop = Hop(t, 0.5f);
            p.Move("root", 0, -5 * hop).Size("body", 1 - 0.04f * hop, 1 + 0.06f * hop).Both("paw", 40 + 26 * snap).Turn("tail", 16 * Sin(t, 0.25f)).Turn("head", 5 * Sin(t, 0.5f)).Look("eyes", "angry").Look("mouth", snap > 0.5f ? "oh" : "sad");
        });
        Once("attack", 1, (p, t) =>
        {
            // At 0.42 three things meet: shut begins, the mouth leaves its bite look and the event
            // fires, on which CarWindow shakes the view and adds the print. Move them only
            // together.
            float open = Swing(0, 0.28f, t) * (1 - Rise(0.38f, 0.46f, t)), shut = Hump(0.42f, 0.7f, t);
            p.Size("head", 1 + 0.1f * open - 0.04f * shut, 1 + 0.14f * open - 0.1f * shut).Both("ear", 20 * open - 10 * shut).Both("paw", 50 * open).Look("eyes", shut > 0 || t > 0.7f ? "happy" : "wide").Look("mouth", t is > 0.06f and < 0.42f ? "bite" : t < 0.7f ? "smile" : "laugh");
        }).Event("bite", 0.42f);
    }
}
