using Purlo.Module;
namespace Lumipa;

/// <summary>Plays one sound without opening a window, for who makes them: a spoken line, an effect such as "whoosh+3", or one round of a tune.</summary>
static class Listening
{
    public static void To(string name, GameOptions options)
    {
        using var game = new Game(options with { HasWindow = true });
        var clip = LocalizeResourceManager.GetAudioClipByName(name) ?? SoundLibrary.Find(ESoundType.Effect, name).FirstOrDefault() ?? throw new MistakeException($"There is no sound \"{name}\". {SoundLibrary.Hint(name)}");
        Console.WriteLine($"{clip.Name}: {clip.Length:0.00} s, {Loudness.Average(clip.Samples):0.0} LUFS");
        var sound = Speaker.Play(clip, SoundGroup.Speech);
        while (!sound.IsEnded)
        {
            game.Step();
            Thread.Sleep(TimeSpan.FromSeconds(Clock.Step));
        }
    }
}
