/*
 * Sets up a shaken rub over a bowl, and ties its progress to the size of a flour hill lying in
 * that bowl.
 */
using System.Diagnostics.CodeAnalysis;
namespace PlayKit;

/// <summary>Flour is sifted into a bowl, where a hill grows.</summary>
public class Sieve : BakingRub
{
    static readonly Emitter falling = new()
    {
        Pictures = [new("cast/things/fx/puff")], Rate = 90, Life = (0.5f, 0.6f), Spread = new(2.2f, 0.1f), Angle = (268, 272), Speed = (2, 2.8f), Pull = new(0, -3), Size = (0.22f, 0.5f), Growth = (0.7f, 1, 0.8f), FadeFrom = 0.7f,
    };
    readonly MixingBowl bowl;

    /// <summary>
    /// The spot comes from Work and not from Mix, which would stir what lies in the bowl into
    /// dough.
    /// </summary>
    [SetsRequiredMembers]
    public Sieve(MixingBowl bowl)
    {
        this.bowl = bowl;
        (Looks, LooksFollowWork) = (["cast/kitchen/sieve:full", "cast/kitchen/sieve:half", "cast/kitchen/sieve:empty"], true);
        (Spot, Over, IsShaken) = (bowl.Work(4), bowl.Inside, true);
        (Tip, TipSize, Grip) = (new(0, -2.2f), 1, new Box(4.8f, 1.8f) { Offset = new(0.55f, 0) });
        (RoomAt, Room, Aside) = (new(0.4f, 2.3f), new(6.4f, 2.8f), new(0, 6));
        (Splash, SplashAt) = (falling, new(0, -0.7f));
    }

    public override async Flow Play()
    {
        var hill = bowl.Put("flour", 0);
        hill.Scale = Vector2.Zero;
        // Hooked up before the base step runs. Halfway, the hill is 0.675 wide and 0.5 high.
        Spot.Progressed += share => hill.Scale = new(0.35f + 0.65f * share, share);
        await base.Play();
    }
}
