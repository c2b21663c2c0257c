namespace Shell;

/// <summary>A child and a parent around the games: from the logo to each game and back.</summary>
public static class HomePlay
{
    [PlayThrough("home")]
    static void Play(Play play)
    {
        play.Game.Scenes.Open("1.Logo");
        play.Wait(1.2f);
        play.Picture("logo");
        play.UntilOpen("2.Splash");
        play.Wait(1.8f);
        play.Picture("splash");
        play.UntilOpen("3.Home");
        play.Wait(3);
        play.Picture("home");
        play.Pictures("home");

        play.Tap(new Vector2(-3, 2.6f));
        play.Tap(new Vector2(0, 2.3f));
        foreach (var game in GamePack.All)
        {
            play.Tap(play.The<CustomUIButton>(game.Id));
            play.UntilOpen(game.FirstScene);
            play.Wait(2);
            play.Picture("game_" + game.Id);
            play.Game.Scenes.Open("3.Home");
            play.UntilOpen("3.Home");
            play.Wait(1);
        }

        play.Wait(2);           // the exit sleeps until the finger has rested
        play.Tap(play.The<CustomUIButton>("exit"));
        play.The<PopupBase>();
        play.Wait(0.5f);
        play.Picture("exit");
    }

    /// <summary>A grown-up reads the colours and touches them in their order.</summary>
    public static void OpenLock(Play play, Kidslock gate)
    {
        string[] names = ["yellow", "green", "blue"];
        foreach (int color in gate.Wanted.ToArray())
        {
            play.Tap(gate.Node.Find(names[color])!.Need<CustomUIButton>());
            play.Wait(0.3f);
        }
    }

    /// <summary>Touches everything that stands loose in a place, above a height, and says how many things that were. Each has to hop.</summary>
    public static int TouchLooseThings(Play play, float above = -3.6f)
    {
        var things = play.The<LooseThings>().All.Where(t => t.Need<Shape>().Center.Y > above).ToArray();
        foreach (var thing in things)
        {
            float ground = thing.Position.Y;
            play.Tap(thing.Need<UserInput>());
            play.Wait(0.2f);
            if (thing.Position.Y < ground + 0.1f) throw new PlayException($"{thing} does not hop.");
            play.Wait(0.5f);
        }
        return things.Length;
    }
}
