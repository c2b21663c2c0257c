using System.Reflection;
using Lumipa.Bakery;
using Lumipa.Birthday;
using Lumipa.Dinosaur;
using Lumipa.Farm;
using Lumipa.Hospital;
using Lumipa.Runner;
using Purlo.Module;
using Shell;
namespace Lumipa.Tests;

/// <summary>Whatever a small hand does in a scene, nothing breaks, nothing is missing, and the screen is never left covered. Each game has a class of its own: they run side by side.</summary>
/// <typeparam name="TGame">A game's record; <see cref="GamePack"/> itself stands for all that belongs to no game.</typeparam>
public abstract class WildHandTests<TGame> where TGame : GamePack
{
    static bool IsOurs(Type scene) => typeof(TGame) == typeof(GamePack) ? GamePack.All.All(g => g.GetType().Assembly != scene.Assembly) : scene.Assembly == typeof(TGame).Assembly;

    /// <summary>A game without any scene has its cover.</summary>
    public static TheoryData<string> All => new(Content.Types.Where(IsOurs).SelectMany(t => t.GetCustomAttributes<SceneAttribute>()).Select(s => s.Name).DefaultIfEmpty(ComingSoonScene.SceneName));

    [Theory, MemberData(nameof(All))]
    public void No_scene_minds_a_hand_without_a_plan(string scene)
    {
        int seed = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1");
        using var play = Play.Open(scene, new() { Seed = seed });
        play.Rage(90, seed);
        play.Until(() => play.Game.WantsToClose || !ScreenEffectManager.Instance.IsChanging, "the screen is uncovered");
    }
}

public class WildHandInHouseTests : WildHandTests<GamePack>;
public class WildHandInFarmTests : WildHandTests<FarmGame>;
public class WildHandInBirthdayTests : WildHandTests<BirthdayGame>;
public class WildHandInDinosaurTests : WildHandTests<DinosaurGame>;
public class WildHandInRunnerTests : WildHandTests<RunnerGame>;
public class WildHandInHospitalTests : WildHandTests<HospitalGame>;

public class WildHandInBakeryTests : WildHandTests<BakeryGame>;

/// <summary>Nobody gets stuck: without a way back, chance alone comes to the end.</summary>
public class WildEndTests
{
    [Theory]
    [InlineData("103.Roll")]
    [InlineData("104.Cookie")]
    [InlineData("101.Cake")]
    [InlineData("102.Princess")]
    [InlineData("105.Donut")]
    [InlineData("99.Cure")]
    [InlineData("98.Hospitalize")]
    [InlineData("_skin")]
    [InlineData("_Hoteling")]
    [InlineData("_stomach")]
    [InlineData("_birth")]
    [InlineData("_fur")]
    [InlineData("Haymoor_game03_egg")]
    [InlineData("Haymoor_game04_milk")]
    [InlineData("Haymoor_game051_honey")]
    [InlineData("Haymoor_game062_haircut")]
    [InlineData("Haymoor_game063_crewel")]
    [InlineData("_excavation")]
    [InlineData("Birthday_Clothes")]
    [InlineData("Birthday_ClothDeco")]
    [InlineData("Birthday_RobotSlide")]
    [InlineData("Birthday_RobotDeco")]
    [InlineData("Birthday_Letter")]
    [InlineData("Birthday_Doll")]
    [InlineData("Birthday_DecoPicture")]
    [InlineData("Birthday_CakePrepare")]
    [InlineData("Birthday_CakeOven")]
    [InlineData("Birthday_CakeDecoration")]
    [InlineData("Birthday_JellyPrepare")]
    [InlineData("Birthday_JellyDeco")]
    [InlineData("Birthday_PopcornPrepare")]
    [InlineData("Birthday_PopcornDeco")]
    [InlineData("Birthday_PizzaPrepare")]
    [InlineData("Birthday_PizzaOven")]
    [InlineData("Birthday_PizzaDecoration")]
    [InlineData("Birthday_SteakPrepare")]
    [InlineData("Birthday_SteakOil")]
    [InlineData("Birthday_SteakDeco")]
    public void Even_a_hand_without_a_plan_bakes_heals_and_harvests_in_the_end(string scene)
    {
        using var play = Play.Open(scene);
        foreach (var back in play.Every<CustomUIButton>("back")) back.Node.Active = false;
        int seed = 0;
        play.Again(() => play.Rage(20, seed++), () => Scenes.Name != scene, "all is done", tries: 80);
    }

    /// <summary>Many small children only tap, and never drag anything.</summary>
    [Theory]
    [InlineData("103.Roll")]
    [InlineData("104.Cookie")]
    [InlineData("101.Cake")]
    [InlineData("102.Princess")]
    [InlineData("105.Donut")]
    [InlineData("99.Cure")]
    [InlineData("98.Hospitalize")]
    [InlineData("_skin")]
    [InlineData("_Hoteling")]
    [InlineData("_stomach")]
    [InlineData("_birth")]
    [InlineData("_fur")]
    [InlineData("95.EggBirth")]
    [InlineData("96.StomachSticker")]
    [InlineData("97.Run")]
    [InlineData("Haymoor_game03_egg")]
    [InlineData("Haymoor_game04_milk")]
    [InlineData("Haymoor_game051_honey")]
    [InlineData("Haymoor_game062_haircut")]
    [InlineData("Haymoor_game063_crewel")]
    [InlineData("_teeth")]
    [InlineData("_eye")]
    [InlineData("_cold")]
    [InlineData("_ear")]
    [InlineData("_hot")]
    [InlineData("100.Ending")]
    [InlineData("Birthday_CakePrepare")]
    [InlineData("Birthday_CakeOven")]
    [InlineData("Birthday_CakeDecoration")]
    [InlineData("Birthday_JellyPrepare")]
    [InlineData("Birthday_JellyDeco")]
    [InlineData("Birthday_PopcornPrepare")]
    [InlineData("Birthday_PopcornDeco")]
    [InlineData("Birthday_PizzaPrepare")]
    [InlineData("Birthday_PizzaOven")]
    [InlineData("Birthday_PizzaDecoration")]
    [InlineData("Birthday_SteakPrepare")]
    [InlineData("Birthday_SteakOil")]
    [InlineData("Birthday_SteakDeco")]
    public void Who_only_taps_where_the_little_hand_begins_comes_to_the_end(string scene)
    {
        using var play = Play.Start();
        PlayThroughs.Run("taps:" + scene, play);
    }
}
