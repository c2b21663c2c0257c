namespace Lumipa.Birthday;

/// <summary>A sound that goes on meanwhile: <c>using (Run(Simmer.With("steak_3_oil_boil"))) await Roast();</c></summary>
static class Simmer
{
    public static async Flow With(string sound)
    {
        Sounds.Loop(sound, true);
        try { await Until(() => false); }
        finally { Sounds.Loop(sound, false); }
    }
}
