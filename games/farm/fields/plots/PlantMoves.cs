using static Cast.Timing;
namespace Lumipa.Farm;

/// <summary>All plants: they sway and look about; after each care they duck, shoot up and laugh.</summary>
sealed class PlantMoves : Moves
{
    static readonly string[] stages = ["1", "2", "3", "4", "5", "6"];
    /// <summary>How large the crop is that peeps out of the earth.</summary>
    static readonly float[] crop = [0.6f, 0.72f, 0.84f, 0.95f, 1.14f, 0];

    public PlantMoves() : base("plant")
    {
        for (int i = 0; i < stages.Length; i++)
        {
            int stage = i;
            Loop($"idle_0{i + 1}", 4, (p, t) => Stand(p, t, 4, stage).Look("face", t is > 1.9f and < 2.04f ? "closed" : stage == 4 ? "laugh" : "open"));
        }
        for (int i = 1; i < 5; i++)
        {
            int stage = i;
            Once($"grow_0{i}", 1.7f, (p, t) =>
            {
                // Down into the earth, up with a new dress, and two hops of joy.
                bool isNew = t > 0.35f;
                float duck = Hump(0, 0.42f, t), up = Hump(0.34f, 0.8f, t), hop = t > 0.8f ? Hop(t - 0.8f, 0.45f) : 0;
                float size = isNew ? crop[stage] : crop[stage - 1];
                p.Look("leaves", stages[isNew ? stage : stage - 1]).Look("face", isNew ? "happy" : "closed")
                    .Size("leaves", 1 + 0.25f * duck - 0.16f * up, 1 - 0.4f * duck + 0.3f * up).Turn("leaves", 7 * Sin(t, 0.45f) * Hump(0.7f, 1.7f, t))
                    .Size("crop", size * (1 + 0.15f * duck), size * (1 - 0.25f * duck + 0.25f * up)).Move("crop", 0, -4 * hop);
            });
        }
    }

    static Pose Stand(Pose p, float t, float length, int stage) => p.Look("leaves", stages[stage]).Look("bare", stage == 5 ? "on" : "none")
        .Turn("leaves", stage == 5 ? 0 : 2.2f * Sin(t, length)).Size("leaves", 1, 1 + 0.015f * Sin(t, length / 2))
        .Size("crop", crop[stage], crop[stage] * (1 + 0.025f * Sin(t, length / 2))).Turn("crop", 2.5f * Sin(t, length, 0.3f));
}
