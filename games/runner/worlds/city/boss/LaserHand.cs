/*
 * Lets a hand peep in from an edge and shine a beam along its band. Wait announces it, Act opens
 * and closes the beam, and Leave puts the light out before the hand withdraws. Act moves share
 * between 0 and 1, and Shine reads it while painting, so the width of the light follows.
 */
namespace Lumipa.Runner;

/// <summary>A hand on a long spring that peeps in from an edge and shines along its row or column.</summary>
public sealed class LaserHand : Visitor
{
    const float Shines = 1.3f, Runs = 9, Apart = 1.1f;
    static readonly Color[] rainbow = [Paint.Pink.Fade(0.75f), Paint.Orange, Paint.Yellow, Color.FromHex("#FFFBE0")];
    static readonly Picture star = new Picture("cast/things/fx/star");
    static readonly Picture picture = "runner/worlds/city/boss/hand";

    readonly Node light = new Node("light").Hidden(), hand = new("hand");
    float share;

    public required bool IsAngry { get; init; }
    protected override float Notice => GameManager.Instance.IsHard ? 1 : 1.4f;
    protected override Shape Reach => new Box(Length, Band.Harm) { Offset = new(Length / 2, 0) };
    float Length => Camera.Area.Width;

    protected override void OnCreate()
    {
        base.OnCreate();
        // A way of (-1, 0) gives 180 degrees, which would stand the picture on its head; hence the
        // FlipY for the right edge.
        Node.Turn = MathF.Atan2(Band.Way.Y, Band.Way.X) * 180 / MathF.PI;
        light.Add(new Drawing(new Rect(0, -1, Length, 2), Shine) { Order = Order - 1 });
        hand.Add(new Sprite(IsAngry ? picture.Dressed("angry") : picture) { Order = Order, FlipY = Band.From == Side.Right });
        Node.Add(light, hand);
    }

    protected override async Flow Wait()
    {
        Sounds.Play("boss_robot_missile_energy");
        await base.Wait();
        await hand.Breathe(1.12f, 0.16f);
    }

    protected override async Flow Act()
    {
        Sounds.Play("boss_robot_missile_launch");
        light.Active = true;
        await light.Value(0, 1, 0.12f, t => share = t);
        await Seconds(Shines);
        await light.Value(1, 0, 0.15f, t => share = t);
    }

    protected override async Flow Leave()
    {
        light.Active = false;
        await base.Leave();
    }

    /// <summary>A rainbow that trembles, with stars that run along it.</summary>
    void Shine(Painter painter)
    {
        for (int i = 0; i < rainbow.Length; i++)
        {
            // Later colours lie on top and are narrower, by factors of 1, 0.8, 0.6 and 0.4, so the
            // earlier ones stay visible as borders.
            float wide = (Band.Harm + 0.3f) * share * (1 - 0.2f * i) * (1 + 0.06f * MathF.Sin(Clock.Time * 30 + i));
            painter.Box(new(0.2f, -wide / 2, Length, wide), rainbow[i], wide / 2);
        }
        // At 1 s the first star is at 9 % 1.1 = 0.2 and the next at 1.3. When the remainder drops
        // to 0, the row has moved by exactly one gap, so no jump is seen.
        for (float far = Clock.Time * Runs % Apart; far < Length; far += Apart) painter.Picture(star, new(0.5f + far, 0.06f * MathF.Sin(far * 5 + Clock.Time * 20)), 0.42f * share, -300 * Clock.Time);
    }
}
