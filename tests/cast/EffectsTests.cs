/*
 * Reflection collects the static methods of Effects that return an Emitter, so a newly added
 * effect joins this check without being listed here.
 */
namespace Cast.Tests;

public class EffectsTests
{
    [Fact]
    public void Every_effect_has_its_pictures_and_those_that_are_played_go_by_themselves()
    {
        var all = typeof(Effects).GetMethods().Where(m => m.ReturnType == typeof(Emitter)).ToArray();
        using var play = Play.Start();
        for (int i = 0; i < all.Length; i++)
        {
            // Calls the effect with the default values of its own parameters, so a parameter
            // without a usable default would break this line.
            var effect = (Emitter)all[i].Invoke(null, all[i].GetParameters().Select(p => p.DefaultValue).ToArray())!;
            // Lays the effects out in rows of six: number 7 stands in column 1 of row 1, at (-3,
            // -0.4).
            Effects.Play(effect with { Duration = 1 }, new(i % 6 * 2 - 5, i / 6 * 2 - 2.4f));
        }
        play.Wait(0.4f);
        play.Picture("effects");
        play.Until(() => !play.Every<Particles>().Any(), "the effects are over", 12);
    }
}
