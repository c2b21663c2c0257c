namespace Lumipa.Tests;

public class WildHandTests
{
    public static TheoryData<string> All => new(Scenes.Names);

    /// <summary>Whatever a small hand does in a scene, nothing breaks, nothing is missing, and the screen is never left covered.</summary>
    [Theory, MemberData(nameof(All))]
    public void No_scene_minds_a_hand_without_a_plan(string scene)
    {
        int seed = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1");
        using var play = Play.Open(scene, new() { Seed = seed });
        play.Rage(90, seed);
        play.Until(() => play.Game.WantsToClose || !Purlo.Module.ScreenEffectManager.Instance.IsChanging, "the screen is uncovered");
    }

    /// <summary>Nobody gets stuck: without a way back, chance alone comes to the end.</summary>
    [Theory]
    [InlineData("104.Cookie")]
    [InlineData("99.Cure")]
    [InlineData("98.Hospitalize")]
    [InlineData("_skin")]
    public void Even_a_hand_without_a_plan_bakes_and_heals_in_the_end(string scene)
    {
        using var play = Play.Open(scene);
        play.The<Purlo.Module.CustomUIButton>("back").Node.Active = false;
        int seed = 0;
        play.Again(() => play.Rage(20, seed++), () => Scenes.Name != scene, "all is done", tries: 80);
    }
}
