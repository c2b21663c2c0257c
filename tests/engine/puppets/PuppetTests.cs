using SkiaSharp;
namespace Toybox.Tests;

public class PuppetTests
{
    const string Robot = "tests/engine/puppets/robot";

    sealed class RobotMoves : Moves
    {
        public RobotMoves() : base(Robot)
        {
            Once("salute", 1, (p, t) => p.Both("arm", 90 * t)).Event("up", 0.5f).Event("end", 1);
            Loop("nod", 0.5f, (p, t) => p.Move("root", 0, MathF.Sin(t * 4 * MathF.PI))).Event("nod", 0);
            Loop("march", 1, (_, _) => { }).Event("step", 0.5f).Covers(0.5f);
        }
    }

    sealed class Diary : Component
    {
        public readonly List<string> Lines = [];
        public async Flow Note(Wait wait, string line) { await wait; Lines.Add(line); }
    }

    static (Play, Puppet, Diary) Stage()
    {
        var (puppet, diary) = (new Puppet(Robot), new Diary());
        return (Play.With(new Node("robot") { puppet }, new Node("diary") { diary }), puppet, diary);
    }

    [Fact]
    public void A_wait_for_a_clip_ends_with_it_or_as_soon_as_it_cannot_end()
    {
        var (play, puppet, diary) = Stage();
        using var _ = play;
        play.AllowsMissing = true;

        diary.Run(diary.Note(puppet.Play("salute"), "played"));
        play.Wait(0.9f);
        Assert.Empty(diary.Lines);
        play.Wait(0.2f);

        diary.Run(diary.Note(puppet.Play("nod", loop: true), "one round"));
        play.Wait(0.6f);
        diary.Run(diary.Note(puppet.Play("salute"), "replaced"));
        diary.Run(diary.Note(puppet.Queue("salute"), "queue dropped"));
        puppet.Play("salute");
        play.Wait(0.02f);
        diary.Run(diary.Note(puppet.Play("salut"), "nearest clip"));
        play.Wait(1.1f);
        diary.Run(diary.Note(puppet.Play("salute"), "hidden"));
        play.Wait(0.1f);
        puppet.Node.Active = false;
        play.Wait(0.1f);

        Assert.Equal(["played", "one round", "replaced", "queue dropped", "nearest clip", "hidden"], diary.Lines);
        Assert.Contains(play.Game.MissingContent, m => m.Contains("salut\""));
    }

    [Fact]
    public void A_close_up_borrows_a_part_with_its_bones_and_skins()
    {
        var closeUp = new Puppet(Robot + "_face") { Skin = "blue" };
        using var play = Play.With(new Node("close-up") { closeUp });

        Assert.Equal(["red", "blue"], closeUp.Skins);
        Assert.Equal(new Vector2(-0.8f, 0), closeUp.Bone("hand_l").Position - closeUp.Bone("arm_l").Position, Near);
    }

    [Fact]
    public void A_drawing_without_any_clips_stands_still_and_holds_nobody_up()
    {
        var (still, diary) = (new Puppet(Robot + "_face"), new Diary());
        using var play = Play.With(new Node("still") { still }, new Node("diary") { diary });
        play.AllowsMissing = true;

        diary.Run(diary.Note(still.Play("salute", loop: true), "over"));
        play.Wait(0.1f);

        Assert.Equal(["over"], diary.Lines);
    }

    [Fact]
    public void Events_happen_when_their_moment_is_passed_by_time_or_by_hand()
    {
        var (play, puppet, diary) = Stage();
        using var _ = play;
        int up = 0;
        puppet.On("up", () => up++);

        diary.Run(diary.Note(puppet.Event("up"), "nothing plays that has it"));
        puppet.Play("salute");
        diary.Run(diary.Note(puppet.Event("up"), "up"));
        play.Wait(0.4f);
        Assert.Equal(["nothing plays that has it"], diary.Lines);
        play.Wait(1);
        Assert.Equal("up", diary.Lines[^1]);
        Assert.Equal(1, up);

        puppet.Pose("salute", 0.4f);
        puppet.Pose("salute", 0.6f);
        puppet.Pose("salute", 0.6f);
        Assert.Equal(2, up);
        puppet.Pose("salute", 0.1f);
        Assert.Equal(3, up);
    }

    [Fact]
    public void A_clip_that_begins_at_the_end_of_another_is_played_to_its_own_end()
    {
        var (play, puppet, diary) = Stage();
        using var _ = play;
        puppet.On("end", () => diary.Run(diary.Note(puppet.Play("nod"), "nodded")));

        puppet.Play("salute");
        play.Wait(1.4f);
        Assert.Empty(diary.Lines);
        play.Wait(0.2f);
        Assert.Equal(["nodded"], diary.Lines);
    }

    [Fact]
    public void Whoever_walks_steps_as_fast_as_he_is_moved()
    {
        var (play, puppet, _) = Stage();
        using var __ = play;
        puppet.Height = 2;
        int steps = 0;
        puppet.On("step", () => steps++);
        puppet.Play("march", loop: true);
        play.Wait(3);
        Assert.Equal(3, steps);

        puppet.Node.MoveX(8, 4).Ease(Eases.Linear);
        play.Wait(4);
        Assert.Equal(3 + 8, steps);
    }

    [Fact]
    public void Whoever_fails_at_an_event_does_not_make_the_puppet_vanish()
    {
        var log = new List<string>();
        using var game = new Game(new() { Write = log.Add });
        var puppet = new Puppet(Robot);
        game.Root.Add(new Node("robot") { puppet });
        puppet.On("nod", () => throw new InvalidOperationException("dizzy"));
        puppet.Play("nod", loop: true);
        for (int i = 0; i < 100; i++) game.Step();
        Assert.True(puppet.IsOn);
        Assert.Contains("dizzy", Assert.Single(log));
    }

    [Fact]
    public void What_hangs_on_a_bone_goes_with_it()
    {
        var (play, puppet, _) = Stage();
        using var __ = play;
        puppet.Height = 4;
        var (left, right) = (puppet.Bone("hand_l"), puppet.Bone("hand_r"));
        Assert.Equal(new Vector2(-1.6f, 1.6f), left.Position, Near);

        puppet.Play("salute");
        play.Wait(1.1f);
        Assert.Equal(new Vector2(-0.8f, 2.4f), left.Position, Near);
        Assert.Equal(new Vector2(0.8f, 2.4f), right.Position, Near);
    }
    static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.02f;

    [Fact]
    public void Asking_for_a_repeated_clip_in_every_frame_does_not_hold_it()
    {
        var (play, puppet, _) = Stage();
        using var __ = play;
        var root = puppet.Bone("root");
        float highest = 0;
        for (int i = 0; i < 60; i++)
        {
            puppet.Play("nod", loop: true);
            play.Wait(0.01f);
            highest = Math.Max(highest, root.Position.Y);
        }
        Assert.InRange(highest, 0.015f, 0.021f);
    }

    [Fact]
    public void A_skin_brings_its_colours_and_its_own_looks()
    {
        var (play, puppet, _) = Stage();
        using var __ = play;
        var (body, lamp, arm) = (ColorAt(0, 0.5f), ColorAt(0, 1.4f), ColorAt(-0.6f, 0.8f));
        Assert.Equal((SKColors.Red, SKColors.Lime), (body, arm));
        Assert.NotEqual(SKColors.Yellow, lamp);

        puppet.Skin = "blue";
        Assert.Equal((SKColors.Blue, SKColors.Yellow), (ColorAt(0, 0.5f), ColorAt(0, 1.4f)));
        puppet.Slot("lamp").Look = "off";
        Assert.Equal(lamp, ColorAt(0, 1.4f));

        SKColor ColorAt(float x, float y) => Colour(play, x, y);
    }

    [Fact]
    public void One_of_a_crowd_looks_like_the_puppet()
    {
        using var play = Play.With(new Node { new Extra(Robot, "salute", 2, "blue") });
        Assert.Equal((SKColors.Blue, SKColors.Yellow), (Colour(play, 0, 0.5f), Colour(play, 0, 1.4f)));
        play.Wait(0.9f);
        Assert.Equal(SKColors.Lime, Colour(play, -0.4f, 1.1f));
    }

    [Fact]
    public void One_that_fades_shows_what_lies_behind_it_but_not_its_own_joints()
    {
        using var play = Play.With(
            new Node { new Drawing(12, 8, p => p.Box(new(-6, -4, 12, 8), Color.White)) },
            new Node("over the scene", -3) { new Puppet(Robot) }.Faded(0.5f),
            new Node("over nothing", 3) { new Sprite(Picture.Of(new(4), p => p.Draw(new Puppet(Robot) { Color = Color.White.Fade(0.5f) }, default))) });
        var half = new SKColor(255, 128, 128);
        foreach (var (x, y) in new[] { (-3, 0.5f), (3, 0.5f) })
        {
            var seen = Colour(play, x, y);
            Assert.True(Math.Abs(seen.Red - half.Red) + Math.Abs(seen.Green - half.Green) + Math.Abs(seen.Blue - half.Blue) < 6, $"at {x} it is {seen}");
        }
        var limb = Colour(play, -3.44f, 0.75f);
        Assert.True(limb is { Red: > 120 and < 136, Green: > 250 }, $"where the arm begins it is {limb}");
    }

    static SKColor Colour(Play play, float x, float y)
    {
        string file = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        play.Game.Shot(file);
        using var picture = SKBitmap.Decode(file);
        File.Delete(file);
        return picture.GetPixel(640 + (int)(x * 100), 360 - (int)(y * 100));
    }
}
