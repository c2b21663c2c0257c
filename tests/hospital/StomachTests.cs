using PlayKit;
using Purlo.Module;
namespace Lumipa.Hospital.Tests;

public class StomachTests
{
    [Fact]
    public void A_dog_eats_what_is_good_and_never_what_is_on_the_board()
    {
        using var play = Play.Open(HospitalData.StomachSticker);
        var bar = play.The<ItemBar>();
        bool IsBad(BarSlot slot) => slot.Node.All<Sprite>().Any(s => s.Picture.Name.Split(':')[^1] is "choco" or "grape" or "onion" or "candy");
        play.Until(() => bar.IsOpen, "the bar has come");
        int foods = bar.Slots.Count;
        foreach (int item in bar.Slots.Where(IsBad).Select(s => s.Item).ToArray())
        {
            play.TakeFromBar(item, play.The<DropTarget>());
            play.Until(() => bar.IsOpen && bar.Slots.All(s => s.IsFull), "it is back in the bar");
        }
        foreach (int item in bar.Slots.Where(s => !IsBad(s)).Select(s => s.Item).Take(3).ToArray()) play.TakeFromBar(item, play.The<DropTarget>());
        play.Until(() => Scenes.Name == HospitalData.Ending, "the dog is full");
        Assert.Equal(10, foods);
    }

    /// <summary>However the foods ride by, the hand points at a good one.</summary>
    [Theory, InlineData(2), InlineData(6), InlineData(9)]
    public void Who_copies_the_hand_feeds_the_dog(int seed)
    {
        using var play = Play.Open(HospitalData.StomachSticker, new() { Seed = seed });
        play.CopyTheHand(() => Scenes.Name == HospitalData.Ending);
    }

    [Fact]
    public void The_pill_follows_the_finger_along_the_gut_and_back_but_not_across()
    {
        using var play = Play.Open("_stomach");
        play.CopyTheHand(() => play.Every<GuidedPill>().Any(p => p.Node.Need<UserInput>().Interactable));
        var pill = play.The<GuidedPill>();
        var start = pill.Node.WorldPosition;
        play.Press(pill);
        play.Move(start - new Vector2(2, 0), 1.5f);
        play.Wait(0.5f);
        float there = pill.Share;
        Assert.True(there > 0.03f);
        play.Move(pill.Node.WorldPosition + new Vector2(0, 1), 0.5f);
        Assert.InRange(pill.Share, there - 0.01f, there + 0.01f);
        play.Move(start, 1);
        play.Wait(0.5f);
        Assert.True(pill.Share < 0.02f);
        play.Release();
    }

    [Fact]
    public void Once_its_gut_is_clean_the_dog_wakes_up_without_any_help()
    {
        using var play = Play.Open("_stomach");
        play.CopyTheHand(() => play.Every<GuidedPill>().Any(p => p.Share > 0.9f && !p.Node.Need<UserInput>().Interactable));
        play.UntilOpen(HospitalData.Hospitalize);
    }
}
