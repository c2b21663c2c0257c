namespace Lumipa.Runner;

/// <summary>What a child is told the first time.</summary>
static class Lesson
{
    const float Patient = 7;

    /// <summary>Whoever has not understood hears it again, until somebody ends this.</summary>
    public static async Flow Say(string line)
    {
        while (true)
        {
            await Sounds.Play(line);
            await Seconds(Patient);
        }
    }
}
