using PlayKit;
using Purlo.Module;
namespace Lumipa.Hospital.Tests;

public class BoardTests
{
    [Fact]
    public void Whatever_moves_the_board_holds_twelve_different_visits_and_none_gets_lost()
    {
        using var play = Play.Start();
        var board = new VisitBoard([]);
        var seen = new HashSet<Visit>(board.Kept);
        for (int i = 0; i < 300; i++)
        {
            int column = Dice.Between(0, 3);
            var below = board[column, 3];
            seen.Add(i % 3 == 0 ? board.MoveDown(column) : board.MoveUp(column, i % 3));
            if (i % 3 != 0) Assert.Equal(below, board[column, 2]);
            Assert.Equal(12, board.Kept.Distinct().Count());
        }
        Assert.Equal(48, seen.Count);
        Assert.Equal(board.Kept, new VisitBoard(board.Kept).Kept);
    }

    [Fact]
    public void A_new_board_begins_with_the_first_nine_visits()
    {
        using var play = Play.Start();
        Assert.Equal(VisitBoard.All.Take(9), new VisitBoard([]).Kept.Take(9));
        Assert.Equal("bone_poodle_brown", VisitBoard.All[0].ToString());
    }

    [Fact]
    public void Whoever_likes_guests_has_met_them_all_before_one_comes_again()
    {
        using var play = Play.Start();
        var guests = new HashSet<Visit>();
        var board = new VisitBoard([]);
        while (guests.Count < VisitBoard.All.Count(v => v.IsHotel))
        {
            var seen = board.Kept.Skip(3).Take(6);
            var chosen = seen.FirstOrDefault(v => v.IsHotel, seen.First());
            if (chosen.IsHotel) Assert.True(guests.Add(chosen), $"{chosen} comes again");
            HospitalData.Instance.Choose(chosen);
            board = new(board.Kept);
            var (column, row) = board.Find(chosen)!.Value;
            board.MoveUp(column, row);
        }
    }

    [Fact]
    public void The_next_day_a_hand_points_at_a_trouble_that_the_child_has_not_met()
    {
        string folder = Directory.CreateTempSubdirectory("hospital").FullName;
        try
        {
            var met = new HashSet<EActivityKind>();
            for (int day = 0; day < 4; day++)
            {
                using var play = Play.Open(HospitalData.ContentsSelect, new() { DataFolder = folder });
                play.CopyTheHand(until: () => HospitalData.Instance.Place == EMapKind.Reception);
                Assert.True(met.Add(HospitalData.Instance.Visit.activityKind), $"{HospitalData.Instance.Visit} on day {day}");
            }
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    [Theory]
    [InlineData(0.03f, 0.3f, 0, true)]        // a tap that trembles
    [InlineData(0.2f, 0.1f, 0, true)]         // a quick one that slips
    [InlineData(0.2f, 0.3f, 0, false)]        // a push that was too short
    [InlineData(1, 0.3f, 1, false)]           // the next row comes up
    [InlineData(-1, 0.1f, -1, false)]
    public void A_push_moves_a_column_and_a_tap_chooses(float way, float seconds, int rows, bool chooses)
    {
        using var play = Play.Open(HospitalData.ContentsSelect);
        play.Until(() => play.Every<BoardColumn>().All(c => c.IsReady));
        var column = play.Every<BoardColumn>().First();
        var before = column.Icons.ToArray();
        play.Press(before[1]);
        play.Move(Pointer.Position + new Vector2(0, way), seconds);
        play.Release();
        play.Wait(1.2f);
        Assert.Equal(chooses, HospitalData.Instance.Place == EMapKind.Reception);
        if (rows == 1) Assert.Equal(before[2], column.Icons[1]);
        else if (rows == -1) Assert.Equal(before[0], column.Icons[1]);
        else Assert.Equal(before, column.Icons);
    }

    [Theory]
    [InlineData(0, 0.45f, 1)]
    [InlineData(0, 0.55f, 2)]
    [InlineData(1.05f, 0, 1)]
    public void A_tap_beside_a_visit_chooses_the_nearest(float aside, float below, int row)
    {
        using var play = Play.Open(HospitalData.ContentsSelect);
        play.Until(() => play.Every<BoardColumn>().All(c => c.IsReady));
        var icons = play.Every<BoardColumn>().First().Icons;
        var visit = icons[row].Visit;
        play.Tap(icons[1].Node.WorldPosition + new Vector2(aside, -below * BoardColumn.Spacing));
        play.Until(() => HospitalData.Instance.Visit == visit, "it is chosen");
    }

    [Fact]
    public void The_columns_move_on_by_themselves_one_after_another()
    {
        using var play = Play.Open(HospitalData.ContentsSelect);
        play.Until(() => play.Every<BoardColumn>().All(c => c.IsReady));
        var first = play.Every<BoardColumn>().Select(c => c.Icons[1]).ToArray();
        play.Wait(11.5f);
        Assert.Equal([false, false, true], play.Every<BoardColumn>().Select((c, i) => c.Icons[1] == first[i]));
    }

    [Fact]
    public void A_column_that_moves_by_itself_finishes_while_another_one_is_touched()
    {
        using var play = Play.Open(HospitalData.ContentsSelect);
        play.Until(() => play.Every<BoardColumn>().All(c => c.IsReady));
        var columns = play.Every<BoardColumn>().ToArray();
        var first = columns[0].Icons[1];
        play.Until(() => columns[0].Icons[0] == first, "the first column moves on");
        play.Press(columns[2].Icons[1]);
        play.Move(Pointer.Position + new Vector2(0, 0.1f), 0.3f);
        play.Release();
        play.Wait(1);
        Assert.Equal(12, play.Every<BoardIcon>().Count());
    }

    [Fact]
    public void Who_leaves_a_visit_finds_the_same_board_without_it_and_no_reward()
    {
        using var play = Play.Open(HospitalData.ContentsSelect);
        play.Until(() => play.Every<BoardColumn>().All(c => c.IsReady));
        var chosen = play.Every<BoardIcon>().First(i => i.Node.WorldPosition.Y is > 0 and < 2);
        var visit = chosen.Visit;
        play.Tap(chosen);
        play.UntilOpen(HospitalData.Reception);
        play.Tap(play.The<CustomUIButton>("back"));
        play.Until(() => Scenes.Name == HospitalData.ContentsSelect && play.Every<BoardColumn>().All(c => c.IsReady) && play.Every<BoardColumn>().Any());
        Assert.DoesNotContain(visit, play.Every<BoardIcon>().Select(i => i.Visit));
        Assert.Equal(2, Enumerable.Range(0, 38).Count(i => Saved.Has($"own_sticker_infos_key_{i}_{HospitalData.Id}")));
    }

    [Fact]
    public void Who_leaves_a_visit_may_go_home_before_the_board_has_moved_on()
    {
        using var play = Play.Open(HospitalData.ContentsSelect);
        play.Until(() => play.Every<BoardColumn>().All(c => c.IsReady));
        play.Tap(play.Every<BoardIcon>().First(i => i.Node.WorldPosition.Y is > 0 and < 2));
        play.UntilOpen(HospitalData.Reception);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(HospitalData.ContentsSelect);
        play.Game.Keys.Press(Key.Escape);
        play.UntilOpen(HospitalData.Home);
    }

    sealed class Phone : DummyNativeManager, INativeMessageBridge
    {
        public string Banner = "";
        public new void BannerAd(string action) => Banner = action;
    }

    [Fact]
    public void A_banner_stays_below_the_sticker_book_but_never_on_the_board()
    {
        using var play = Play.Open("3.Home");
        play.Until(() => ServerManager.Instance.initResponse is not null);
        ServerManager.Instance.initResponse!.data!.init!.use_admob!.banner = 1;
        var phone = new Phone();
        NativeManager.NativeBridge = phone;
        play.Go(HospitalData.ContentsSelect);
        play.Tap(play.The<CustomUIButton>("book"));
        play.UntilOpen(HospitalData.Instance.lastEnterStickerBook);
        Assert.Equal("on", phone.Banner);
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen(HospitalData.ContentsSelect);
        Assert.Equal("off", phone.Banner);
    }
}
