namespace Lumipa.Farm.Tests;

public class ChickenTests
{
    const string Yard = "Haymoor_game03_chicken";
    static FarmRecord Farm => FarmData.Instance.saveData;

    /// <summary>A yard with one hen that asks for these things in this order.</summary>
    static (Play Play, FarmAnimal Hen) Open(params int[] needs)
    {
        var play = Play.Start();
        Farm.chickenState[0] = 0;
        for (int i = 0; i < 4; i++) Farm.chickenWork[i] = needs[i];
        play.Go(Yard);
        return (play, ((ChickenScene)Scenes.Current!).Animals[0]);
    }

    static ShelfTool Tool(Play play, int index) => play.Every<ShelfTool>().First(t => t.Index == index);

    [Fact]
    public void A_child_that_only_taps_makes_a_hen_happy_too()
    {
        var (play, hen) = Open(3, 0, 2, 1);
        using var _ = play;
        while (!hen.IsContent)
        {
            play.Until(() => hen.IsContent || hen.Bubble.Need is not null);
            if (!hen.IsContent) play.Tap(hen.Bubble);
            play.Wait(0.5f);
        }
    }

    [Fact]
    public void The_wrong_tool_goes_home_and_the_right_one_counts_at_once()
    {
        var (play, hen) = Open(3, 0, 1, 2);
        using var _ = play;
        play.Until(() => hen.Bubble.Need == 3);
        play.Press(hen);
        play.Move(new(0, 2));
        play.Release();
        var place = hen.Node.Position;              // dirty, she stays where she is
        play.Drag(Tool(play, 0), hen);
        play.Until(() => Tool(play, 0).IsReady, "it lies on its board again");
        Assert.Equal((0, 3, place), (Farm.chickenState[0], hen.Bubble.Need, hen.Node.Position));
        play.Drag(Tool(play, 3), hen);
        play.Until(() => hen.Bubble.Need is null, within: 1);
        Assert.Contains("\"chickenState\":[1,-1", Saved.Get("HaymoorSaveData"));
    }

    [Fact]
    public void A_hen_that_is_in_the_hand_when_her_tool_comes_is_put_on_her_feet()
    {
        var (play, hen) = Open(0, 1, 2, 3);
        using var _ = play;
        play.Until(() => hen.Bubble.Need == 0);
        while (Tool(play, 0).IsReady) { play.Tap(hen.Bubble); play.Wait(0.1f); }        // it flies to her by itself
        play.Press(hen);
        play.Move(Pointer.Position + new Vector2(0.5f, 1), 0.3f);
        Assert.NotEqual(hen.Position, hen.Feet);
        play.Until(() => Farm.chickenState[0] == 1, within: 1);
        play.Wait(1);
        Assert.Equal(hen.Position, hen.Feet);
    }

    [Fact]
    public void Of_two_hens_that_hatch_at_once_no_shell_is_left()
    {
        using var play = Play.Open(Yard);
        for (int i = 0; i < 2; i++) { play.Tap(play.The<BuyButton>()); play.Wait(0.2f); }
        Assert.Equal(2, ((ChickenScene)Scenes.Current!).Animals.Count);
        play.Wait(2);
        Assert.Null(Scenes.Current!.Node.Find("shell"));
    }

    /// <summary>A farm from before this lesson was there.</summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 3, 1)]       // the second costs 4: nobody is taught what he cannot do
    [InlineData(1, 4, 2)]
    public void Whoever_has_never_bought_a_hen_is_shown_how(int hens, int money, int then)
    {
        using var play = Play.Start();
        if (hens > 0) FarmRecord.Begin(Farm.chickenState, Farm.chickenWork, 0);
        (Farm.isTutorialClear[1], Farm.money) = (false, money);
        play.Game.Scenes.Open(Yard);
        play.Wait(1);
        var lesson = play.The<Tutorial>();
        Assert.Equal(hens < then, lesson.IsShown);
        if (lesson.IsShown) play.Tap(play.The<BuyButton>());
        play.Wait(1);
        Assert.Equal((then, false), (((ChickenScene)Scenes.Current!).Animals.Count, lesson.IsShown));
    }

    [Fact]
    public void Hens_cost_more_and_more_until_there_are_six()
    {
        using var play = Play.Open(Yard);
        var yard = (ChickenScene)Scenes.Current!;
        Farm.money = 39;
        foreach (int left in new[] { 39, 35, 27, 15, 15 })
        {
            play.Tap(play.The<BuyButton>());
            play.Wait(1);
            Assert.Equal(left, Farm.money);
        }
        Assert.Equal(4, yard.Animals.Count);        // the fifth costs 16
        Farm.money = 40;
        for (int i = 0; i < 2; i++) { play.Tap(play.The<BuyButton>()); play.Wait(1); }
        Assert.Equal((6, 0, 0), (yard.Animals.Count, Farm.money, play.Every<BuyButton>().Count()));
    }
}
