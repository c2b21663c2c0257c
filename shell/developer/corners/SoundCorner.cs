namespace Shell;

/// <summary>The four channels and a sound that comes again: one can play, pause, mute and stop them.</summary>
public sealed class SoundCorner : Corner
{
    static readonly string[] keys = ["sandbox_music", "sandbox_speech", "sandbox_effect", "sandbox_tap", "sandbox_again"];
    static SoundManager Manager => SoundManager.Instance;

    public override string Title => "SoundManager";
    public override string Task => "Music, speech, effects and taps";

    protected internal override void Build()
    {
        for (int i = 0; i < keys.Length; i++)
        {
            string key = keys[i];
            Place(key["sandbox_".Length..], "green", (i - 2) * 2.4f, 1.2f, () => Manager.Extension.Play(key));
        }
        (string, Action)[] all =
        [
            ("mute", Manager.MuteOnAll), ("unmute", Manager.MuteOffAll), ("pause", Manager.PauseAll), ("resume", Manager.ResumeAll), ("stop", Manager.StopAll),
        ];
        for (int i = 0; i < all.Length; i++) Place(all[i].Item1, "blue", (i - 2) * 2.4f, -0.6f, all[i].Item2);
    }

    void Place(string word, string skin, float x, float y, Action onComplete) => Add(WideButton.Make(word, onComplete, skin).Sized(0.62f).Moved(x, y));

    public override void Try(Play play)
    {
        void Tap(string word) => play.Tap(play.The<CustomUIButton>(word));
        foreach (string key in keys) Tap(key["sandbox_".Length..]);
        play.Until(() => Manager.Extension.IsPlaying("sandbox_again"), "an effect comes again");
        Tap("pause");
        play.Wait(5);
        Check(Manager.Extension.IsPlaying("sandbox_speech"), "a paused line waits");
        Tap("resume");
        play.Until(() => !Manager.Extension.IsPlaying("sandbox_speech"), "it is said to its end");
        Tap("stop");
        play.Wait(3);
        Check(!keys.Any(Manager.Extension.IsPlaying), "nothing plays after a stop");
    }
}
