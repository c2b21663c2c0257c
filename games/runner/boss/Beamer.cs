/*
 * Shines a ray along a band from a figure at its edge. Wait sounds the warning and ends with a
 * breath of the body, Act lets the light grow, stay and fade, and Leave hides it. The drawing
 * reads share anew, so changing that number is what widens the ray.
 */
namespace Lumipa.Runner;

/// <summary>Somebody who peeps in from an edge and lets something shine along the whole band.</summary>
public sealed class Beamer : Peeper
{
    readonly Node light = new Node("light").Hidden(), body = new("body");
    float share;

    public required Picture Look { get; init; }
    public required Ray Ray { get; init; }
    public float Lasts { get; init; } = 1.3f;
    public float Warns { get; init; } = 1.4f;

    /// <summary>Heard as it comes, and as it begins.</summary>
    public string ComesSound { get; init; } = "";
    public string BeginsSound { get; init; } = "";

    /// <summary>
    /// A hard game cuts the warning to 1 at most: 1.4 becomes 1, a shorter one stays.
    /// </summary>
    protected override float Notice => GameManager.Instance.IsHard ? Math.Min(1, Warns) : Warns;
    protected override Shape Reach => new Box(Length, Band.Harm) { Offset = new(Length / 2, 0) };
    float Length => Camera.Area.Width;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Turn = Band.Way.Angle();
        // The light is 0.3 wider than what hurts: a row of 1.26 harms over 0.66 and shines over
        // 0.96.
        light.Add(new Drawing(new Rect(0, -Band.Size, Length, 2 * Band.Size), painter => Ray.Draw(painter, Length, (Band.Harm + 0.3f) * share, upright: -Node.Turn)) { Order = Order - 1 });
        // From the right the node is turned half round, which would leave the picture upside down.
        body.Add(new Sprite(Look) { Order = Order, FlipY = Band.From == Side.Right });
        Node.Add(light, body);
    }

    protected override async Flow Wait()
    {
        Sounds.Play(ComesSound);
        await base.Wait();
        await body.Breathe(1.12f, 0.16f);
    }

    protected override async Flow Act()
    {
        Sounds.Play(BeginsSound);
        light.Active = true;
        await light.Value(0, 1, 0.12f, t => share = t);
        await Seconds(Lasts);
        await light.Value(1, 0, 0.15f, t => share = t);
    }

    protected override async Flow Leave()
    {
        light.Active = false;
        await base.Leave();
    }
}
