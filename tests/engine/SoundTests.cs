namespace Toybox.Tests;

public class SoundTests
{
    const string Recipes = """
        beep   loud=-20 : sine f=440 d=0.5 k=0.2 | noise n=3 gap=0.1 rnd=0.5 d=0.1
          | tri notes=C5,E5 gap=0.2 d=0.2
        bell   echo=0.5 : sine f=880 d=1 k=0.05
        word   : voice f=300>400 say=badat d=0.5
        hum    loop=1 : sine f=441 vib=3,0.5 | noise bp=900 trem=2,0.4
        """;

    static PlayingSound Sound(string name, SoundGroup group = SoundGroup.Effect, bool loops = false, double higher = 0)
    {
        var clip = new SoundClip(Recipe.Read(Recipes).First(r => r.Name == name)).Higher(higher);
        clip.Prepare();
        Assert.NotEmpty(clip.Samples);
        return new([clip], group, loops, 0);
    }

    static float[] Listen(Mixer mixer, double seconds)
    {
        var heard = new float[(int)(seconds * Pitch.Rate) * 2];
        for (int at = 0; at < heard.Length; at += 882) mixer.Fill(heard.AsSpan(at, Math.Min(882, heard.Length - at)), Pitch.Rate);
        return heard;
    }

    static double Power(ReadOnlySpan<float> x) { double sum = 0; foreach (float v in x) sum += v * v; return Math.Sqrt(sum / x.Length); }

    [Fact]
    public void An_effect_is_as_long_as_its_recipe_says_and_always_the_same()
    {
        foreach (var recipe in Recipe.Read(Recipes))
        {
            var sound = recipe.Render();
            Assert.Equal(recipe.Length, sound.Length / (double)Pitch.Rate, 0.001);
            Assert.Equal(sound, recipe.Render());
            Assert.Empty(new SoundCheck(sound, recipe.Loops).Faults);
        }
        Assert.Equal(0.36, Recipe.Read("short : sine d=2 k=0.05 a=0.01")[0].Length, 0.001);
    }

    [Theory]
    [InlineData("pop : sine hz=3", "hz")]
    [InlineData("pop : sinus f=3", "sine")]
    [InlineData("pop loud= : sine", "loud=")]
    [InlineData("pop sine", ":")]
    [InlineData("pop : voice say=zap", "\"z\"")]
    public void A_faulty_recipe_says_what_is_wrong(string text, string word)
    {
        string message = Assert.Throws<FormatException>(() => Recipe.Read(text)).Message;
        Assert.StartsWith("pop", message);
        Assert.Contains(word, message);
    }

    [Fact]
    public void A_score_plays_in_time_and_is_checked_like_a_musician_would()
    {
        const string Tune = "tune t tempo=120 key=C form=AB\n[A]\nchords | C | G7 |\nmarimba | E5 . G5 . |\nbass oct=2 | 1 . 5 . |\n[B]\nchords | F |\nuke | * - ^ - |\n";
        var score = Score.Read(Tune);
        Assert.Equal((3, 6.0), (score.Bars, score.Length));
        Assert.Equal(6 * Pitch.Rate, Musicians.Play(score)[0].Length);
        Assert.Contains(ScoreCheck.Faults(score), f => f.StartsWith("bar 2 marimba"));
        Assert.Contains(ScoreCheck.Faults(Score.Read(Tune.Replace("E5 . G5", "F#5 . C#4"))), f => f.Contains("leap"));
    }

    [Fact]
    public void A_tune_begins_again_without_a_click()
    {
        var left = Musicians.Play(Score.Read("tune t tempo=120 key=C\n[A]\nchords | C |\npad oct=3 | 1+3+5 . . . |\n"))[0];
        double Jump(int i) => Math.Abs(left[i % left.Length] - left[i - 1]);
        Assert.InRange(Jump(left.Length), 0, Enumerable.Range(left.Length - 2000, 2000).Max(Jump));
    }

    [Theory]
    [InlineData(SoundGroup.Music, -7)]
    [InlineData(SoundGroup.Effect, -6)]
    public void All_else_goes_down_while_somebody_speaks_and_comes_back(SoundGroup group, double by)
    {
        var mixer = new Mixer();
        mixer.Add(Sound("hum", group, loops: true));
        double before = Power(Listen(mixer, 1));
        var speech = Sound("hum", SoundGroup.Speech, loops: true);
        speech.Volume = 0.0001f;
        mixer.Add(speech);
        Listen(mixer, 0.2);
        Assert.Equal(by, Pitch.ToDecibel(Power(Listen(mixer, 1)) / before), 0.5);
        speech.Stop();
        Listen(mixer, 0.6);
        Assert.Equal(before, Power(Listen(mixer, 1)), 0.01);
    }

    [Fact]
    public void A_higher_sound_is_faster_and_a_stopped_one_fades_without_a_click()
    {
        var mixer = new Mixer();
        Assert.Equal(0.5, Sound("bell", higher: 12).Clip.Length / Sound("bell").Clip.Length, 0.001);
        var sound = Sound("hum", loops: true, higher: 7);
        mixer.Add(sound);
        var heard = Listen(mixer, 2.5).ToList();
        sound.Stop();
        heard.AddRange(Listen(mixer, 0.1));
        double steepest = 0;
        for (int i = 2; i < heard.Count; i++) steepest = Math.Max(steepest, Math.Abs(heard[i] - heard[i - 2]));
        Assert.True(steepest < 0.1, $"a jump of {steepest}");
        Assert.Equal(0, Power(heard.ToArray().AsSpan(^200)));
    }

    [Fact]
    public void Tunes_take_turns_without_a_gap()
    {
        var tunes = Recipe.Read("low loop=2 : sine f=441\nhigh loop=3 : sine f=882").Select(r => new SoundClip(r)).ToArray();
        Assert.All(tunes, tune => Assert.NotEmpty(tune.Samples));
        var mixer = new Mixer();
        mixer.Add(new(tunes, SoundGroup.Music, loops: true, delay: 0));
        var heard = Listen(mixer, 7);
        int Waves(double from) => Enumerable.Range((int)(from * Pitch.Rate), Pitch.Rate / 10).Count(i => heard[2 * i] < 0 && heard[2 * i + 2] >= 0);
        Assert.Equal([44, 88, 88, 44], new[] { 1, 2.1, 4, 5.1 }.Select(Waves), (a, b) => Math.Abs(a - b) < 2);
        Assert.All(heard.Chunk(Pitch.Rate / 10), piece => Assert.InRange(Power(piece), Power(heard) * 0.6, Power(heard) * 1.2));
    }

    [Fact]
    public void A_tune_goes_on_where_the_next_one_cannot_be_made()
    {
        var tune = new SoundClip(Recipe.Read("low loop=1 : sine f=441").First());
        var head = new byte[60];
        BitConverter.TryWriteBytes(head.AsSpan(40), Pitch.Rate);
        "OggS"u8.CopyTo(head.AsSpan(44));
        BitConverter.TryWriteBytes(head.AsSpan(50), (long)Pitch.Rate);
        var broken = new SoundClip("broken", () => new MemoryStream(head));
        Assert.NotEmpty(tune.Samples);
        Assert.ThrowsAny<Exception>(() => broken.Samples);
        var mixer = new Mixer();
        mixer.Add(new([tune, broken], SoundGroup.Music, loops: true, delay: 0));
        Assert.All(Listen(mixer, 3).Chunk(Pitch.Rate), piece => Assert.True(Power(piece) > 0));
    }

    [Theory]
    [InlineData("")]
    [InlineData("OggS and nothing else")]
    public void A_broken_recording_is_silent_and_reported(string content)
    {
        using var play = Play.Start(new() { Write = _ => { } });
        var clip = new SoundClip("hello", () => new MemoryStream(System.Text.Encoding.ASCII.GetBytes(content)));
        Assert.Equal(0, clip.Length);
        Assert.Empty(Assert.Single(clip.Samples));
        Assert.Contains("hello", Assert.Single(play.Game.MissingContent));
        var mixer = new Mixer();
        mixer.Add(new([clip], SoundGroup.Effect, loops: true, delay: 0));
        Assert.Equal(0, Power(Listen(mixer, 0.1)));
    }

    [Fact]
    public void What_is_made_to_go_on_has_soft_edges_when_it_is_heard_one_time()
    {
        var mixer = new Mixer();
        mixer.Add(Sound("hum"));
        var heard = Listen(mixer, 1.1);
        double Loud(double from) => Power(heard.AsSpan((int)(from * Pitch.Rate) * 2, Pitch.Rate / 100));
        Assert.InRange(Loud(0), 0, Loud(0.5) / 3);
        Assert.InRange(Loud(0.99), 0, Loud(0.5) / 3);
        Assert.Equal(0, Loud(1.05));
    }

    [Fact]
    public void Sounds_end_by_the_clock_even_in_a_pause_of_the_game()
    {
        using var play = Play.Start();
        Clock.Scale = 0;
        var sound = Speaker.Play(new SoundClip(Recipe.Read("x : sine d=0.5")[0]), delay: 0.2f);
        play.Wait(0.65f);
        Assert.False(sound.IsEnded);
        play.Wait(0.1f);
        Assert.True(sound.IsEnded);
    }
}
