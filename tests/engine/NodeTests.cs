namespace Toybox.Tests;

public class NodeTests
{
    sealed class Diarist(string name, List<string> diary) : Component
    {
        protected override void OnCreate() => diary.Add(name + " create");
        protected override void OnEnable() => diary.Add(name + " enable");
        protected override void OnStart() => diary.Add(name + " start");
        protected override void OnDisable() => diary.Add(name + " disable");
        protected override void OnDestroy() => diary.Add(name + " destroy");
    }

    [Fact]
    public void Parents_are_created_first_seen_or_not_and_start_when_shown_and_end_once()
    {
        var diary = new List<string>();
        var inner = new Node("b") { new Diarist("b", diary) };
        var outer = new Node("a") { new Diarist("a", diary), inner };
        inner.Active = false;
        var play = Play.With(outer);
        Assert.Equal("a create,a enable,b create,a start", string.Join(",", diary));
        diary.Clear();
        inner.Active = true;
        play.Wait(0);
        inner.Active = false;
        inner.Active = true;
        outer.Destroy();
        play.Wait(0);
        Assert.Equal("b enable,b start,b disable,b enable,a disable,b disable,b destroy,a destroy", string.Join(",", diary));
        Assert.Throws<InvalidOperationException>(() => inner.Position.X = 1);
    }

    sealed class Mother : Component
    {
        public int Updates;
        protected override void OnUpdate()
        {
            Updates++;
            var child = new Node("child") { new Circle(1) };
            Node.Parent!.Add(child);
            child.Index = 0;
            World.At<Circle>(default);
        }
    }

    [Fact]
    public void What_is_born_in_the_middle_of_a_frame_calls_nobody_twice()
    {
        var mother = new Mother();
        using var play = Play.With(new Node("house") { new Node("mother") { mother } });
        int before = mother.Updates;
        play.Wait(0.1f);
        Assert.Equal(6, mother.Updates - before);
    }

    sealed class Doer(Action? created = null, Action? started = null) : Component
    {
        public bool HasStarted;
        protected override void OnCreate() => created?.Invoke();
        protected override void OnStart() { HasStarted = true; started?.Invoke(); }
    }

    [Fact]
    public void Whoever_is_hidden_before_his_first_frame_starts_when_another_one_shows_him()
    {
        var late = new Doer();
        var node = new Node("late") { late };
        using var play = Play.Start();
        play.Game.Root.Add(node);
        node.Active = false;
        play.Game.Root.Add(new Node("host") { new Doer(started: () => node.Active = true) });
        play.Wait(0.1f);
        Assert.True(late.HasStarted);
    }

    [Fact]
    public void Whoever_moves_elsewhere_as_he_is_created_takes_no_neighbour_along()
    {
        Node other = new("other"), mover = new("mover");
        Doer moved = new(created: () => mover.MoveInto(other)), next = new();
        mover.Add(moved);
        using var play = Play.With(other, new Node("house") { mover, new Node("next") { next } });
        Assert.True(moved.HasStarted && next.HasStarted);
    }

    [Fact]
    public void A_node_keeps_its_place_when_it_moves_into_another()
    {
        Node child = new("child", 1, 0), old = new("old", 2, 1) { child }, other = new("other", -3, 4);
        (old.Turn, old.Scale, other.Turn, other.Scale) = (90, new(2), -45, new(0.5f));
        var play = Play.With(old, other);
        var (place, turn) = (child.WorldPosition, child.WorldTurn);
        child.MoveInto(other);
        Assert.True(Vector2.Distance(place, child.WorldPosition) < 0.001f);
        Assert.Equal(turn, child.WorldTurn, 0.001);
        Assert.Equal(2, child.WorldScale.X, 0.001);
        play.Dispose();
    }

    [Theory]
    [InlineData(1280, 720, 12.8f, 7.2f, 1280)]
    [InlineData(800, 800, 12.8f, 9.6f, 800)]
    [InlineData(3000, 1000, 15.6f, 7.2f, 2166.67f)]
    public void Every_window_shows_the_whole_play_area(float width, float height, float viewWidth, float viewHeight, float shownWidth)
    {
        var view = new View();
        view.Resize(width, height);
        Assert.Equal(viewWidth, view.Width, 0.01);
        Assert.Equal(viewHeight, view.Height, 0.01);
        Assert.Equal(shownWidth, view.Shown.Width, 0.1);
        var corner = view.FromWindow(view.Shown.Center + new Vector2(view.Shown.Width, -view.Shown.Height) / 2);
        Assert.True(Vector2.Distance(corner, view.Size / 2) < 0.001f);
        Assert.True(Vector2.Distance(view.ToWindow(corner), new(view.Shown.Right, view.Shown.Y)) < 0.01f);
    }
}
