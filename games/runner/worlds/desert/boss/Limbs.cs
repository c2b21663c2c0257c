/*
 * Holds the two limbs that can take the bird's place at the end of a storm. Both are strikes: Wait
 * shows a part of the limb as a warning, Cross does the blow, and Leave clears it away. The foot
 * moves its node straight down its band, while the wing turns around a corner of the window.
 */
namespace Lumipa.Runner;

/// <summary>A single foot comes out of the sky. It is larger than anybody had thought.</summary>
public sealed class Foot : Strike
{
    const float Wide = 4, Tall = 6.4f, Peeps = 0.5f;

    public required bool IsAngry { get; init; }

    protected override float Notice => 1.2f;
    /// <summary>
    /// The node is the sole, and the box stands on it, half its height up.
    /// </summary>
    protected override Shape Reach => new Box(Band.Harm, Tall) { Offset = new(0, Tall / 2) };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = Band.Inside(0);
        // The picture is drawn for a width of 4, so it is stretched to the band. The box goes by
        // Band.Harm instead.
        Node.Add(new Node("foot") { new Sprite("runner/worlds/desert/boss/foot:" + (IsAngry ? "angry" : "plain")) { Order = Order } }.Sized(Band.Size / Wide));
    }

    /// <summary>Its toes are seen, and they wiggle.</summary>
    protected override async Flow Wait()
    {
        await Node.MoveTo(Band.Inside(Peeps), 0.4f).Ease(OutBack);
        Node.Squash(0.05f);
    }

    protected override async Flow Cross()
    {
        await Node.MoveTo(Band.Beyond(-0.5f), 0.32f).Ease(InQuad);
        Sounds.Play("boss_desert_foot");
        Camera.Shake(0.2f, 0.35f);
        Node.Squash(0.12f);
        Effects.Play(Effects.Dust(Paint.Sand, 2), Node.Position);
        await Seconds(0.5f);
    }

    protected override async Flow Leave() => await Node.MoveTo(Band.Inside(-1), 0.6f).Ease(InQuad);
}

/// <summary>One wing sweeps over six columns, as if it were dusting.</summary>
public sealed class Wing : Strike
{
    /// <summary>
    /// Degrees: it hides at -60, peeps at -35 and ends its sweep at 125. Way mirrors them for the
    /// other side.
    /// </summary>
    const float Long = 9.4f, Thick = 1.5f, Hidden = -60, Peeps = 25, Sweeps = 160, Lasts = 1.3f;

    public required bool IsAngry { get; init; }

    /// <summary>It comes up on the side where its columns begin.</summary>
    float Way => Band.Index == 0 ? 1 : -1;

    protected override float Notice => 1.6f;
    /// <summary>
    /// 8.4 long around 4.7, so it reaches from 0.5 to 8.9 along the wing and spares both ends.
    /// </summary>
    protected override Shape Reach => new Box(Long - 1, Thick) { Offset = new(Long / 2, 0) };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = new(Way * (Camera.Area.X - 0.6f), Camera.Area.Y - 0.6f);
        (Node.Scale, Node.Turn) = (new(Way, 1), Way * Hidden);
        Node.Add(new Node("wing") { new Sprite("runner/worlds/desert/boss/wing:" + (IsAngry ? "angry" : "plain")) { Order = Order } });
    }

    protected override async Flow Wait() => await Node.TurnTo(Way * (Hidden + Peeps), 0.5f).Ease(OutBack);

    protected override async Flow Cross()
    {
        Sounds.Play("boss_desert_wing");
        await Node.TurnBy(Way * Sweeps, Lasts).Ease(Linear);
    }

    /// <summary>
    /// The sweep has already carried the wing through, so there is no way back to play.
    /// </summary>
    protected override async Flow Leave() => await NextFrame;
}
