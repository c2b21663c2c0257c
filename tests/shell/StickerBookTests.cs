using Purlo.Module;
namespace Shell.Tests;

/// <summary>A small game with stickers of its own.</summary>
public sealed class StickerTestGame : IStickerGame
{
    sealed class Kept { public string Last = ""; public bool CameFromSelect = true; public bool HasCelebrated; }
    static Kept State => Game.Current.Service<Kept>();

    public string Id => "DuvariVidizozo";
    public IReadOnlyList<StickerResourceData> Stickers { get; } = [.. new[] { "people/nuva", "people/diro", "patients/persian", "patients/parrot", "things/carrot", "things/gift", "things/donut", "patients/lizard", "people/bimo", "people/zett" }
        .Select((p, i) => new StickerResourceData(i, p) { bigs = ["cast/" + p] })];
    public IReadOnlyList<Picture> MapButtons { get; } = ["shell/stickers/map_01", "shell/stickers/map_02", "shell/stickers/map_03", "shell/stickers/map_04"];
    public void LeaveBook() => SceneChange.To("sandbox");
    public string lastEnterStickerBook { get => State.Last; set => State.Last = value; }
    public bool isHomeToStickerBook { get => State.CameFromSelect; set => State.CameFromSelect = value; }
    public bool IsShownAllStickerEffect() => State.HasCelebrated;
    public void SaveIsShownAllStickerEffect() => State.HasCelebrated = true;
    public StickerSounds Sounds { get; } = new("eff_sticker_select", "eff_sticker_stick", "eff_sticker_put_01", "eff_sticker_reset", "eff_sticker_particle");
}

[Scene("DuvariVidizozoStickerMap01"), Scene("DuvariVidizozoStickerMap02"), Scene("DuvariVidizozoStickerMap03"), Scene("DuvariVidizozoStickerMap04")]
public sealed class StickerTestBook : StickerBookManager;

public class StickerBookTests
{
    const string Meadow = "DuvariVidizozoStickerMap01";

    static StickerDataManager Saved => new("DuvariVidizozo", new StickerTestGame().Stickers);

    [Fact]
    public void Stickers_are_taken_from_the_row_stuck_on_the_map_and_found_there_again()
    {
        using var play = Play.Open(Meadow);
        var row = play.The<StickerContents>();
        play.Wait(4.5f);                                    // the row shows that it goes on
        play.Picture("stickers");

        StickerSlot Slot(int id) => row.GetSlotList().First(s => s.Id == id && MathF.Abs(s.Node.WorldPosition.X) < 6);
        void Take(int id, Vector2 to)
        {
            play.Press(Slot(id).Node.WorldPosition);
            play.Wait(0.2f);
            play.Move(to, 0.5f);
            play.Release();
            play.Wait(0.3f);
        }

        Take(2, new(-2, 1));
        Take(4, new(2, 0.5f));
        Assert.Equal([2, 4], Saved.GetAttachedStickerByMap(0).Select(s => s.id));
        Assert.Equal(StickerState.Used, Slot(2).state);
        Take(2, new(0, 0));                                 // gone from the row
        Take(1, new(0, 0));                                 // never won
        Assert.Equal(2, play.Every<Sticker>().Count());
        play.Picture("stickers_stuck");

        play.Press(Slot(0).Node.WorldPosition);             // a moving finger scrolls
        float scroll = row.Scroll;
        play.Move(Slot(0).Node.WorldPosition + new Vector2(-3, 0), 0.15f);
        play.Release();
        Assert.True(row.Scroll < scroll - 2 && play.Every<Sticker>().Count() == 2);
        play.Wait(2);

        var quick = row.GetSlotList().Where(s => s.state == StickerState.Basic).MinBy(s => MathF.Abs(s.Node.WorldPosition.X))!;
        int pulled = quick.Id;
        play.Press(quick.Node.WorldPosition);               // one that goes up takes, however fast
        play.Move(new(3, -1), 0.08f);
        play.Wait(0.1f);
        Assert.Equal(StickerState.Used, Slot(pulled).state);
        play.Release();
        play.Wait(0.5f);
        Assert.Contains(Saved.GetAttachedStickerByMap(0), s => s.id == pulled);
        play.Drag(play.Every<Sticker>().First(s => s.Info.id == pulled), row.Node.WorldPosition, 0.5f);
        play.Wait(1);

        play.Go(Meadow);
        row = play.The<StickerContents>();
        play.Wait(1);
        var cat = play.Every<Sticker>().First(s => s.Info.id == 2);
        Assert.True(Vector2.Distance(cat.Node.Position, new(-2, 1)) < 0.3f);
        play.Drag(cat, row.Node.WorldPosition, 0.5f);       // back into the row
        play.Wait(1);
        Assert.Equal([4], Saved.GetAttachedStickerByMap(0).Select(s => s.id));
        Assert.Equal((StickerState.Basic, 0f), (Slot(2).state, MathF.Round(Slot(2).Node.WorldPosition.X, 2)));
    }

    [Fact]
    public void The_third_sticker_that_is_only_tapped_goes_to_the_map_by_itself()
    {
        using var play = Play.Open(Meadow);
        play.Wait(4.5f);
        for (int i = 0; i < 3; i++)
        {
            Assert.Empty(Saved.GetAttachedStickerByMap(0));
            play.Press(play.Every<StickerSlot>().Where(s => s.state == StickerState.Basic).MinBy(s => MathF.Abs(s.Node.WorldPosition.X))!.Node.WorldPosition);
            play.Wait(0.08f * i);                           // short and long taps
            play.Release();
            play.Wait(1);
        }
        Assert.Single(Saved.GetAttachedStickerByMap(0));
    }

    [Fact]
    public void What_goes_to_the_map_by_itself_lies_under_no_button()
    {
        using var play = Play.Start();
        Saved.Attach(0, 3, new(-4, -0.8f), Vector2.One, 10, false);         // there is most room at the other corner
        play.Go(Meadow);
        play.Wait(1);
        var place = play.The<StickerBoard>().FreePlace;
        Assert.All(play.Every<CustomUIButton>(), b => Assert.True(b.touchCollider!.Distance(place) > 0.9f));
    }

    [Fact]
    public void Other_maps_the_reset_and_the_complete_collection()
    {
        using var play = Play.Start();
        foreach (var sticker in Saved.stickerResourceData) Saved.Acquire(sticker.id);
        Saved.Attach(0, 3, new(1, 1), Vector2.One, 10, false);
        play.Go(Meadow);
        play.Wait(1);
        play.Picture("stickers_party");
        Assert.True(new StickerTestGame().IsShownAllStickerEffect());

        play.Tap(play.The<CustomUIButton>("reset"));
        play.Tap(play.The<WideButton>());
        play.Wait(1);
        Assert.Empty(Saved.GetAttachedStickerByMap(0));

        play.Tap(play.The<CustomUIButton>("book"));
        play.The<Image4Button>();
        play.Wait(1);
        play.Picture("stickers_maps");
        play.Tap(play.The<Image4Button>().Node.All<CustomUIButton>().Skip(2).First(b => b.Node.Name.Contains("map_03")));
        play.Until(() => Scenes.Name.EndsWith("Map03"));
        play.Wait(2);
        play.Picture("stickers_pool");
        play.Tap(play.The<CustomUIButton>("back"));
        play.UntilOpen("sandbox");
    }

    [Fact]
    public void Beside_the_front_sticker_the_one_behind_it_is_taken()
    {
        using var play = Play.Start();
        foreach (var (order, sticker) in new[] { 2, 4 }.Index()) Saved.Attach(0, sticker, new(0, 1), Vector2.One, 10 + order, false);
        play.Go(Meadow);
        play.Wait(5);
        Shape Of(int sticker) => play.Every<Sticker>().First(s => s.Info.id == sticker).Node.Need<Shape>();
        var (cat, carrot) = (Of(2), Of(4));
        var beside = Enumerable.Range(0, 400).Select(i => new Vector2(i % 20 - 10, i / 20 - 10) * 0.08f + new Vector2(0, 1)).First(p => cat.Contains(p) && carrot.Bounds.Contains(p) && !carrot.Contains(p));
        play.Press(beside);
        Assert.Equal(cat.Node, InputManager.Instance.inputTarget!.Node);
    }

    [Fact]
    public void In_a_flatter_window_a_sticker_comes_into_sight_and_keeps_its_place()
    {
        using var play = Play.Start();
        Saved.Acquire(3);
        Saved.Acquire(4);
        Saved.Attach(0, 3, new(2, 4.4f), Vector2.One, 10, false);        // stuck in a tall window
        play.Go(Meadow);
        play.Wait(5);
        Assert.InRange(play.The<Sticker>().Node.Position.Y, 2, 3);
        play.Press(play.Every<StickerSlot>().First(s => s.Id == 4).Node.WorldPosition);
        play.Wait(0.2f);
        play.Move(new(-2, 1), 0.5f);
        play.Release();
        play.Wait(0.5f);
        Assert.Equal([new(2, 4.4f), new(-2, 1)], Saved.GetAttachedStickerByMap(0).Select(s => new Vector2(s.position.X, MathF.Round(s.position.Y, 1))));
    }
}
