namespace Toybox.Tests;

public class FlowTests
{
    sealed class Actor : Component
    {
        public readonly List<string> Diary = [];
        public void Say(string word) => Diary.Add(word);

        public async Flow Nap(string name, float seconds)
        {
            Say($"{name} sleeps");
            try { await Seconds(seconds); Say($"{name} wakes"); }
            finally { Say($"{name} ends"); }
        }
        public async Flow Both()
        {
            try { await All(Nap("a", 0.1f), Nap("b", 0.2f)); Say("both"); }
            finally { Say("outer ends"); }
        }
        public async Flow<int> Count() { await NextFrame; return 3; }
        public async Flow AddUp() => Say((await Count() + await Count()).ToString());
        public async Flow Fail() { await NextFrame; throw new InvalidOperationException("broken"); }
        public async Flow Catch()
        {
            try { await Fail(); }
            catch (InvalidOperationException e) { Say(e.Message); }
        }
        public async Flow Spin() { while (true) await Seconds(0); }
        public async Flow Meanwhile()
        {
            using (Run(Nap("side", 9))) await Seconds(0.1f);
            Say("done");
        }
        public async Flow First() { await Any(Nap("slow", 5), Seconds(0.1f)); Say("first"); }
        public async Flow Pass() { await All(); await Any(); Say("through"); }
        public async Flow HideMyself() { Node.Active = false; await NextFrame; Say("never"); }
        public async Flow Watch(Func<bool> test) => await Until(test);
        public async Flow Travel(string scene) { await Scenes.Open(scene); await Seconds(0.05f); Say("arrives in " + Scenes.Name); }
        public async Flow Fetch() => Say(await Outside(async () => { await Task.Delay(20); return "fetched"; }));
    }

    static (Play, Actor) Stage()
    {
        var actor = new Actor();
        return (Play.With(new Node("stage") { actor }), actor);
    }

    [Fact]
    public void Time_is_counted_in_frames()
    {
        var (play, actor) = Stage();
        actor.Run(actor.Nap("a", 0.5f));
        play.Wait(29 / 60f);
        Assert.Equal(["a sleeps"], actor.Diary);
        play.Wait(1 / 60f);
        Assert.Equal(["a sleeps", "a wakes", "a ends"], actor.Diary);
    }

    [Fact]
    public void Stopping_unwinds_inner_flows_first()
    {
        var (play, actor) = Stage();
        var flow = actor.Run(actor.Both());
        play.Wait(0.15f);
        flow.Stop();
        Assert.Equal(["a sleeps", "b sleeps", "a wakes", "a ends", "b ends", "outer ends"], actor.Diary);
        Assert.True(flow.IsEnded);
    }

    [Theory]
    [InlineData("results", "6")]
    [InlineData("errors reach the one who awaits", "broken")]
    [InlineData("a side flow ends with its block", "side sleeps,side ends,done")]
    [InlineData("any stops the others", "slow sleeps,slow ends,first")]
    [InlineData("nothing to wait for is over at once", "through")]
    [InlineData("hiding its own node ends a flow at its next wait", "")]
    [InlineData("work outside arrives between frames", "fetched")]
    public void Flows_read_from_top_to_bottom(string what, string diary)
    {
        var (play, actor) = Stage();
        actor.Run(what[..3] switch { "res" => actor.AddUp(), "err" => actor.Catch(), "a s" => actor.Meanwhile(), "any" => actor.First(), "not" => actor.Pass(), "hid" => actor.HideMyself(), _ => actor.Fetch() });
        play.Wait(0.3f);
        Assert.Equal(diary, string.Join(",", actor.Diary));
    }

    [Fact]
    public void Forgotten_endless_and_failing_flows_are_errors_that_name_them()
    {
        var (play, actor) = Stage();
        actor.Nap("lost", 1);
        Assert.Contains("Actor.Nap", Assert.Throws<InvalidOperationException>(() => play.Wait(0)).Message);
        Assert.Contains("Actor.Spin", Assert.Throws<InvalidOperationException>(() => actor.Run(actor.Spin())).Message);
        actor.Run(actor.Fail());
        Assert.Equal("broken", Assert.Throws<InvalidOperationException>(() => play.Wait(0.1f)).Message);
    }

    [Fact]
    public void Without_tests_a_failing_component_is_switched_off_and_play_goes_on()
    {
        var log = new List<string>();
        using var game = new Game(new() { Write = log.Add });
        Actor broken = new(), sound = new();
        game.Root.Add(new Node("broken") { broken });
        game.Root.Add(new Node("sound") { sound });
        broken.Run(broken.Fail());
        sound.Run(sound.Nap("a", 0.1f));
        for (int i = 0; i < 10; i++) game.Step();
        Assert.False(broken.Enabled);
        Assert.Contains("a wakes", sound.Diary);
        Assert.Contains(log, l => l.Contains("broken") && l.Contains("Actor"));
    }

    [Theory]
    [InlineData("test")]
    [InlineData("tween")]
    [InlineData("end of a tween")]
    [InlineData("end of a frame")]
    [InlineData("contact")]
    [InlineData("touch")]
    [InlineData("key")]
    public void Whatever_fails_is_logged_once_and_the_rest_of_the_frame_goes_on(string what)
    {
        var log = new List<string>();
        using var game = new Game(new() { Write = log.Add });
        var actor = new Actor();
        var net = new Circle(1);
        game.Root.Add(new Node("stage") { actor, net, new Node("flea") { new Circle(1) } });
        bool isBroken = false;
        void Break() { if (isBroken) throw new InvalidOperationException("broken"); }
        switch (what)
        {
            case "test": actor.Run(actor.Watch(() => { Break(); return false; })); break;
            case "tween": actor.Node.Value(0, 1, 1, _ => Break()); break;
            case "end of a tween": actor.Node.MoveX(1, 9); actor.After(0.03f, () => actor.Node.PunchPlace(Vector2.One, 1).OnDone(Break)); break;
            case "end of a frame": game.FrameEnded += Break; break;
            case "contact": net.Stayed += _ => Break(); break;
            case "touch": game.Pointer.Moved += Break; break;
            case "key": game.Keys.Pressed += _ => Break(); break;
        }
        game.Step();
        isBroken = true;
        var other = new Actor();
        game.Root.Add(new Node("other") { other });
        other.Run(other.Nap("a", 0.05f));
        for (int i = 0; i < 5; i++)
        {
            game.Pointer.Move(default);
            game.Keys.Press(Key.Space);
            game.Step();
        }
        Assert.Contains("broken", Assert.Single(log));
        Assert.Contains("a wakes", other.Diary);
    }

    [Fact]
    public void Whoever_waits_for_a_scene_goes_on_when_another_one_opens_in_its_place()
    {
        using var game = new Game(new() { Write = _ => { } });
        var actor = new Actor();
        game.Root.Add(new Node("stage") { actor });
        actor.Run(actor.Travel("test.drawing.full"));
        game.Scenes.Open("test.drawing.empty");
        for (int i = 0; i < 5; i++) game.Step();
        Assert.Equal(["arrives in test.drawing.empty"], actor.Diary);
    }

    [Fact]
    public void A_pause_holds_flows_and_tweens_except_where_it_is_ignored()
    {
        Actor still = new(), awake = new();
        Node a = new("still") { still }, b = new("awake") { awake };
        b.IgnoresPause = true;
        var play = Play.With(a, b);
        Clock.Scale = 0;
        foreach (var actor in new[] { still, awake }) { actor.Run(actor.Nap("x", 0.1f)); actor.Node.MoveX(1, 0.1f); }
        play.Wait(0.5f);
        Assert.Equal((1, 3, 0f, 1f), (still.Diary.Count, awake.Diary.Count, a.Position.X, b.Position.X));
        Clock.Scale = 2;
        play.Wait(0.06f);
        Assert.Equal((3, 1f), (still.Diary.Count, a.Position.X));
    }
}
