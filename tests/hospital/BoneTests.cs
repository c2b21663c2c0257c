using PlayKit;
namespace Lumipa.Hospital.Tests;

public class BoneTests
{
    [Fact]
    public void The_break_is_found_by_the_child_not_by_the_fish_that_swims_over_it()
    {
        using var play = Play.Open("_bone");
        Tool? Fish() => play.Every<XrayFish>().FirstOrDefault()?.Node.Find<Tool>();
        play.CopyTheHand(() => Fish() is { IsReady: true });
        var spot = play.The<XraySpot>();
        Assert.False(spot.IsFinished);
        play.Drag(Fish()!, spot);
        Assert.True(spot.IsFinished);
    }

    [Fact]
    public void A_bone_fits_only_where_it_belongs()
    {
        using var play = Play.Open("_bone");
        play.CopyTheHand(() => play.Every<MatchBone>().Any(b => b.IsReady));
        var bones = play.Every<MatchBone>().ToArray();
        var home = bones[0].Node.WorldPosition;
        play.Drag(bones[0], bones[3].Home);
        play.Until(() => bones[0].IsReady, "the bone floats again");
        Assert.Equal(home, bones[0].Node.WorldPosition);
        play.Drag(bones[0], bones[0].Home);
        play.Until(() => bones[0].LiesOn is not null, "the bone is home");
    }
}
