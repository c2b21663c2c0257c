namespace Purlo.Module.Tests;

public class SoundManagerTests
{
    const string Sheet = """
        [test]
        music = bakery
        again_music = bakery
        other = hospital
        third = farm
        in_turns = bakery hospital
        twice = meow limit=2
        never = meow limit=0
        again = meow every=1.5
        delayed = meow delay=0.5
        tap = select ui
        whisk
        steps = ding climbs
        hello = narr_title
        bye = narr_exit
        """;

    static SoundManager Manager => SoundManager.Instance;
    static Extension Keys => Manager.Extension;

    static Play Open()
    {
        var play = Play.Start();
        play.AllowsMissing = true;
        Manager.InitSoundSourceData(SoundSheets.Read(Sheet, "test"));
        return play;
    }

    /// <summary>Waits inside a flow, as games do.</summary>
    sealed class Listener : Component
    {
        public bool Done;
        public async Flow Listen(string key) { await Sounds.Play(key); Done = true; }
    }

    [Fact]
    public void What_climbs_is_higher_each_time_and_begins_anew_after_a_rest()
    {
        using var play = Open();
        float[] lengths = [.. Enumerable.Range(0, 3).Select(_ => Keys.Play("steps").length)];
        Assert.Equal(lengths.OrderDescending().Distinct(), lengths);
        play.Wait(5);
        Assert.Equal(lengths[0], Keys.Play("steps").length);
    }

    [Fact]
    public void Only_one_music_plays_and_it_is_not_started_again()
    {
        using var play = Open();
        Assert.True(Keys.Play("music").length > 20);
        var first = Manager.GetBGMByKey("music");
        Assert.Equal(0, Keys.Play("music").length);
        Assert.Same(first, Manager.GetBGMByKey("music"));
        Keys.Play("other");
        Assert.Equal((false, true), (Keys.IsPlaying("music"), Keys.IsPlaying("other")));
    }

    [Fact]
    public void Who_comes_back_from_other_music_hears_the_first_go_on()
    {
        using var play = Open();
        PlayingSound Hear(string key)
        {
            Keys.Play(key);
            play.Wait(1);
            return Assert.Single(Manager[ESoundType.Bgm].Sources).Sound;
        }
        var first = Hear("music");
        Hear("other");
        Assert.True(first.IsPaused);
        Assert.Equal((first, false), (Hear("again_music"), first.IsPaused));
        Hear("other");
        Hear("third");
        Assert.True(first.IsEnded, "it waits for nobody any more");
    }

    [Fact]
    public void Effects_with_notes_are_heard_in_the_key_of_the_music()
    {
        using var play = Open();
        (float Notes, float Noise) Lengths() => (Keys.Play("steps").length, Keys.Play("twice").length);
        float round = Keys.Play("in_turns").length;
        var inC = Lengths();
        play.Wait(round);
        var inF = Lengths();
        Assert.Equal((5, 0), (12 * Math.Log2(inC.Notes / inF.Notes), inF.Noise - inC.Noise), (a, b) => Math.Abs(a.Item1 - b.Item1) < 0.01 && a.Item2 == b.Item2);
    }

    [Fact]
    public void Nobody_talks_on_once_somebody_speaks_in_the_next_scene()
    {
        using var play = Open();
        play.Go("test.first");
        Keys.Play("hello");
        play.Go("test.second");
        Assert.True(Keys.IsPlaying("hello"));
        Keys.Play("bye");
        Assert.Equal((false, true), (Keys.IsPlaying("hello"), Keys.IsPlaying("bye")));
    }

    [Fact]
    public void An_effect_sounds_only_as_often_at_once_as_its_row_allows()
    {
        using var play = Open();
        float length = Keys.Play("twice").length;
        play.Wait(length / 2);
        Assert.Equal((length, 0f), (Keys.Play("twice").length, Keys.Play("twice").length));
        play.Wait(length / 2 + 0.1f);
        Assert.Equal(length, Keys.Play("twice").length);
        Assert.Equal(0, Keys.Play("never").length);
    }

    [Fact]
    public void What_begins_twice_in_one_moment_is_heard_as_one()
    {
        using var play = Open();
        foreach (string key in new[] { "twice", "twice", "delayed" }) Keys.Play(key);
        Assert.Equal([1, 0, 1], Manager[ESoundType.Effect].Sources.Select(s => s.Sound.Volume));
    }

    [Fact]
    public void An_effect_repeats_with_a_pause_until_it_is_stopped()
    {
        using var play = Open();
        float length = Keys.Play("twice").length;
        Assert.Equal(-1, Keys.Play("again").length);
        play.Wait(0.1f);
        Assert.True(Keys.IsPlaying("again"));
        play.Wait(length);
        Assert.False(Keys.IsPlaying("again"));
        play.Wait(1.5f);
        Assert.True(Keys.IsPlaying("again"));
        Keys.Stop("again");
        Assert.True(Keys.IsPlaying("again"));
        play.Wait(4);
        Assert.False(Keys.IsPlaying("again"));
        Keys.Play("again");
        Manager.StopAll();
        play.Wait(length + 1.6f);
        Assert.False(Keys.IsPlaying("again"));
    }

    [Theory]
    [InlineData("played", 1)]
    [InlineData("stopped", 0)]
    [InlineData("paused", 0)]
    [InlineData("muted", 1)]
    [InlineData("not allowed", 1)]
    public void The_end_is_told_once_after_delay_and_length(string how, int told)
    {
        using var play = Open();
        int count = 0;
        if (how == "muted") Manager.MuteOnAll();
        if (how == "not allowed") Manager.AddPlayCustomCondition(() => false);
        float length = Keys.Play("delayed", () => count++).length;
        play.Wait(length + 0.45f);
        Assert.Equal(0, count);
        if (how == "stopped") Keys.Stop("delayed");
        if (how == "paused") Manager.PauseAllEffect();
        play.Wait(1);
        Assert.Equal(told, count);
        Manager.ResumeAllEffect();
        play.Wait(1);
        Assert.Equal(how == "stopped" ? 0 : 1, count);
    }

    [Theory]
    [InlineData("twice", 0.75f)]
    [InlineData("whisk", 0.8f)]
    [InlineData("music", 0)]
    [InlineData("again", 0)]
    [InlineData("unknown", 0)]
    [InlineData("", 0)]
    public void Nobody_waits_for_what_does_not_end(string key, float seconds)
    {
        using var play = Open();
        var listener = new Listener();
        play.Game.Root.Add(new Node("listener") { listener });
        play.Wait(0);
        listener.Run(listener.Listen(key));
        if (seconds > 0) play.Wait(seconds - 0.05f);
        Assert.Equal(seconds == 0, listener.Done);
        play.Wait(0.1f);
        Assert.True(listener.Done);
    }

    [Fact]
    public void Muting_holds_for_what_plays_and_what_comes()
    {
        using var play = Open();
        Keys.Play("tap");
        Manager.MuteOnAllUI();
        Keys.Play("tap");
        Keys.Play("twice");
        Assert.All(Manager[ESoundType.UI].Sources, s => Assert.True(s.Sound.IsMuted));
        Assert.False(Manager.GetEffectByKey("twice")!.Sound.IsMuted);
        Manager.MuteOffAllUI();
        Assert.All(Manager[ESoundType.UI].Sources, s => Assert.False(s.Sound.IsMuted));
    }

    [Fact]
    public void A_loop_lasts_as_long_as_one_of_several_wants_it_every_frame()
    {
        using var play = Open();
        SourceObject? first = null;
        for (int i = 0; i < 120; i++)
        {
            foreach (bool turns in new[] { false, true, false }) Sounds.Loop("whisk", turns);
            play.Wait(0);
            Assert.Same(first ??= Manager.GetEffectByKey("whisk"), Assert.Single(Manager[ESoundType.Effect].Sources));
        }
        Sounds.Loop("whisk", false);
        play.Wait(0.15f);
        Assert.Empty(Manager[ESoundType.Effect].Sources);
    }

    [Fact]
    public void A_missing_key_is_logged_once()
    {
        var log = new List<string>();
        using var game = new Game(new() { Write = log.Add });
        Manager.InitSoundSourceData(SoundSheets.Read(Sheet, "test"));
        for (int i = 0; i < 3; i++) Assert.Equal(0, Keys.Play("nothing").length);
        Assert.Equal("warning: 사운드 소스를 찾을 수 없습니다. nothing", Assert.Single(log));
        Assert.Single(game.MissingContent);
    }
}
