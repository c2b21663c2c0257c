using System.Diagnostics.CodeAnalysis;
namespace PlayKit;

/// <summary>The hand mixer turns everything in a bowl into dough.</summary>
public class HandMixer : BakingRub
{
    [SetsRequiredMembers]
    public HandMixer(MixingBowl bowl)
    {
        (Looks, Spot, Over, Bowl) = (["cast/kitchen/mixer:0", "cast/kitchen/mixer:1"], bowl.Mix(4), bowl.Inside, bowl);
        (Tip, TipSize, Grip) = (new(0, -2.3f), 0.8f, new Box(3, 3) { Offset = new(0, -0.2f) });
        (RoomAt, Room) = (new(0, 2), new(5, 5.4f));
    }
}
