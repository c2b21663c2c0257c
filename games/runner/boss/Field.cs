namespace Lumipa.Runner;

/// <summary>Something that fills its whole band at once: a blast, a jet, a storm, or the breath of somebody who stands in it.</summary>
public sealed class Field : Strike
{
    readonly Node look = new Node("look").Hidden(), ray = new("ray");
    float share;

    public required Ray Ray { get; init; }

    /// <summary>Where it comes out of somebody; behind him it hurts nobody. Without one it comes from the edge.</summary>
    public Node? Mouth { get; init; }

    public float Lasts { get; init; } = 0.8f;
    public float Warns { get; init; } = 1;
    public bool Shakes { get; init; }
    public string Sound { get; init; } = "";

    protected override float Notice => Warns;
    protected override Shape Reach => Band.IsRow ? new Box(Length, Band.Harm) { Offset = Band.Way * Begins / 2 } : new Box(Band.Harm, Length) { Offset = Band.Way * Begins / 2 };
    float Whole => Band.IsRow ? Camera.Area.Width : Camera.Area.Height;
    float Begins => Mouth is null ? 0 : Vector2.Dot(Mouth.WorldPosition - Band.Inside(0), Band.Way);
    float Length => Whole - Begins;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = Band.IsRow ? new(0, Band.Middle) : new(Band.Middle, 0);
        look.Turn = Band.Way.Angle();
        ray.Position.X = Begins - Whole / 2;
        float length = Length;
        ray.Add(new Drawing(new Rect(0, -Band.Size, length, 2 * Band.Size), painter => Ray.Draw(painter, length, (Band.Harm + 0.3f) * share, Mouth is null ? 0 : ray.ToLocal(Mouth.WorldPosition).Y, -look.Turn)) { Order = Order - 1 });
        look.Add(ray);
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
