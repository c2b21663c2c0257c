namespace Lumipa.Runner;

/// <summary>Something that fills its whole band at once: a blast, a jet, a storm.</summary>
public sealed class Field : Strike
{
    readonly Node look = new Node("look").Hidden();
    float share;

    public required Ray Ray { get; init; }

    public float Lasts { get; init; } = 0.8f;
    public float Warns { get; init; } = 1;
    public bool Shakes { get; init; }
    public string Sound { get; init; } = "";

    protected override float Notice => Warns;
    protected override Shape Reach => Band.IsRow ? new Box(Length, Band.Harm) : new Box(Band.Harm, Length);
    float Length => Band.IsRow ? Camera.Area.Width : Camera.Area.Height;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = Band.IsRow ? new(0, Band.Middle) : new(Band.Middle, 0);
        look.Turn = MathF.Atan2(Band.Way.Y, Band.Way.X) * 180 / MathF.PI;
        look.Add(new Node("ray", -Length / 2, 0) { new Drawing(new Rect(0, -Band.Size, Length, 2 * Band.Size), painter => Ray.Draw(painter, Length, (Band.Harm + 0.3f) * share)) { Order = Order - 1 } });
        Node.Add(look);
    }

    protected override async Flow Wait() => await NextFrame;

    protected override async Flow Cross()
    {
        Sounds.Play(Sound);
        look.Active = true;
        if (Shakes) Camera.Shake(0.15f, 0.4f);
        await look.Value(0, 1, 0.12f, t => share = t);
        await Seconds(Lasts);
        await look.Value(1, 0, 0.15f, t => share = t);
    }

    protected override async Flow Leave()
    {
        look.Active = false;
        await NextFrame;
    }
}
