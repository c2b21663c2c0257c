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
    /// <summary>Shortly with every change, long before something is handed out (<c>.ci/run</c>).</summary>
    static readonly float seconds = Environment.GetEnvironmentVariable("WILD") == "long" ? 90 : 25;

    static bool IsOurs(Type scene) => typeof(TGame) == typeof(GamePack) ? GamePack.All.All(g => g.GetType().Assembly != scene.Assembly) : scene.Assembly == typeof(TGame).Assembly;

    public static TheoryData<string> All => new(Content.Types.Where(IsOurs).SelectMany(t => t.GetCustomAttributes<SceneAttribute>()).Select(s => s.Name));

    [Theory, MemberData(nameof(All))]
    public void No_scene_minds_a_hand_without_a_plan(string scene)
    {
        int seed = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1");
        using var play = Play.Open(scene, new() { Seed = seed });
        play.Rage(seconds, seed);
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

/// <summary>Nobody gets stuck: every scene that has an end comes to it. A new scene joins by itself.</summary>
public class WildEndTests
{
    /// <summary>Where a child may be alone for so long, it stays as long as it likes: in a yard, a shop, a sticker book.</summary>
    const float StaysFrom = 30;

    /// <summary>Whoever looks for bones below the ground needs a plan.</summary>
    const string Search = "03.Dinosaur_DigScene";

    /// <summary>What to play, and what to agree to, is for nobody to show.</summary>
    static readonly string[] Choices = ["2.Consent", "3.Home", "farm.Home"];

    public static TheoryData<string> All => EdgeTests.All;

    /// <summary>Without a way back, chance alone comes to the end.</summary>
    [Theory, MemberData(nameof(All))]
    public void Even_a_hand_without_a_plan_bakes_heals_and_harvests_in_the_end(string scene) => PlayToTheEnd(scene, WildHand.Rage);

    /// <summary>The smallest never let the screen rest, so no little hand comes to show them another way.</summary>
    [Theory, MemberData(nameof(All))]
    public void So_does_a_hand_that_presses_long_and_never_pauses(string scene) => PlayToTheEnd(scene, WildHand.Fumble);

    static void PlayToTheEnd(string scene, Action<Play, float, int> hand)
    {
        using var play = Play.Open(scene);
        if (Scenes.Current!.AloneFor > StaysFrom || scene == Search) return;
        foreach (var back in play.Every<CustomUIButton>("back")) back.Node.Active = false;
        int seed = 0;
        play.Again(() => hand(play, 20, seed++), () => Scenes.Name != scene, "all is done", tries: 80);
    }

    /// <summary>Many small children only tap, and never drag anything.</summary>
    [Theory, MemberData(nameof(All))]
    public void Who_only_taps_where_the_little_hand_begins_comes_to_the_end(string scene)
    {
        if (Choices.Contains(scene)) return;
        using var play = Play.Start();
        PlayThroughs.Run("taps:" + scene, play);
    }
}
