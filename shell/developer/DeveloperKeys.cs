using System.Globalization;
namespace Shell;

/// <summary>Keys that developers have in every scene: a picture of it, another pace, lines around all areas, a quick child that plays on until the next step, drawings read anew.</summary>
public sealed class DeveloperKeys : PersistentSingleton<DeveloperKeys>
{
    const int Hurry = 3;
    /// <summary>In a scene without steps it plays on for so many seconds.</summary>
    const float Longest = 300, WithoutSteps = 15;
    static readonly int[] paces = [1, Hurry, 5];

    readonly Label sign = new("", 0.4f) { Group = Layers.Cover, Outline = (0.08f, Paint.White), Color = Paint.Plum };
    int chosen, pace = 1;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("pace") { new Anchor(Edge.BottomRight, -0.5f, 0.3f), sign });
        Game.Current.Keys.Pressed += key =>
        {
            if (key == Key.F1) LeavePicture();
            else if (key == Key.F2) ChangePace();
            else if (key == Key.F3) new ShowAreas().Run();
            else if (key == Key.F4) PlayOn();
            else if (key == Key.F5) Game.Current.Service<Stage>().Renew();
        };
    }

    /// <summary>It lies beside the saved values afterwards, named by the time.</summary>
    static void LeavePicture()
    {
        var game = Game.Current;
        string file = Path.Combine(game.Options.DataFolder ?? "", Clock.Now.ToString("'screenshot 'MM-dd-yy (HH-mm-ss)'.png'", CultureInfo.InvariantCulture));
        game.Shot(file, (int)game.View.Window.X, (int)game.View.Window.Y);
        Log.Info(file);
    }

    public void ChangePace() => chosen = (chosen + 1) % paces.Length;

    /// <summary>A pause stays one, and after it the pace is the same again.</summary>
    protected override void OnUpdate()
    {
        int wanted = Game.Current.Keys.IsHeld(Key.Space) ? Hurry : paces[chosen];
        if (Clock.Scale == 0 || wanted == 1 && pace == 1) return;
        Clock.Scale = pace = wanted;
        sign.Text = pace == 1 ? "" : $"X {pace}";
    }

    /// <summary>It copies the little hand between two frames, so that the scene stands there as a child would have left it.</summary>
    static void PlayOn()
    {
        var game = Game.Current;
        game.FrameEnded += Play;
        void Play()
        {
            game.FrameEnded -= Play;
            var (scene, step, until) = (Scenes.Current, Step, Clock.Time + (Step is null ? WithoutSteps : Longest));
            float volume = Speaker.Volume;
            Speaker.Volume = 0;
            try { new Play(game) { AllowsMissing = true }.CopyTheHand(() => Scenes.Current != scene || Step != step || Clock.Time > until); }
            catch (PlayException e) { Log.Warn(e.Message); }
            Speaker.Volume = volume;
        }
    }

    static Step? Step => Game.Current.Shown.OfType<Steps>().FirstOrDefault()?.Current;
}
