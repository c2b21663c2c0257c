namespace Lumipa.Runner;

/// <summary>What shines, blows or sprays along a band: its colours from the rim to the middle, and what runs along in it.</summary>
public sealed record Ray(Picture Piece, params Color[] Colors)
{
    public float Runs { get; init; } = 9;
    public float Apart { get; init; } = 1.1f;
    public float Size { get; init; } = 0.42f;
    public float Spin { get; init; } = -300;

    static Color Hex(string code) => Color.FromHex(code);
    public static readonly Ray Rainbow = new("cast/things/fx/star", Paint.Pink.Fade(0.75f), Paint.Orange, Paint.Yellow, Hex("#FFFBE0"));
    public static readonly Ray Song = new("runner/boss/note", Paint.Violet.Fade(0.45f), Hex("#D9C4FF").Fade(0.6f)) { Size = 0.8f, Spin = 0 };
    public static readonly Ray Flame = new("runner/boss/flame", Paint.Red.Fade(0.6f), Paint.Orange.Fade(0.8f), Paint.Yellow) { Size = 1, Spin = 0, Runs = 12 };
    public static readonly Ray Frost = new("runner/boss/flake", Paint.Sky.Fade(0.6f), Hex("#E6F8FF").Fade(0.8f)) { Size = 0.8f, Spin = 200 };
    public static readonly Ray Water = new("runner/common/drop", Paint.Blue.Fade(0.7f), Paint.Sky, Hex("#E6F8FF")) { Size = 1.4f, Spin = 0, Runs = 14 };
    public static readonly Ray Gaze = new("cast/ui/heart", Paint.Pink.Fade(0.6f), Hex("#FF9CBE").Fade(0.7f), Hex("#FFE6EF").Fade(0.85f)) { Size = 0.55f, Spin = 0 };

    /// <summary>Draws itself from here to the right.</summary>
    public void Draw(Painter painter, float length, float wide)
    {
        for (int i = 0; i < Colors.Length; i++)
        {
            float high = wide * (1 - 0.22f * i) * (1 + 0.05f * MathF.Sin(Clock.Time * 30 + i));
            painter.Box(new(0.2f, -high / 2, length, high), Colors[i], Math.Min(high / 2, 0.6f));
        }
        int rows = Math.Max(1, (int)MathF.Round(wide / 1.2f));
        for (int row = 0; row < rows; row++)
            for (float far = (Clock.Time * Runs + row * 0.5f) % Apart; far < length; far += Apart)
                painter.Picture(Piece, new(0.5f + far, wide * ((row + 0.5f) / rows - 0.5f) + 0.06f * MathF.Sin(far * 5 + Clock.Time * 20)), Size * Math.Min(1, wide), Spin * Clock.Time);
    }
}

/// <summary>Somebody who peeps in from an edge and lets something shine along the whole band.</summary>
public sealed class Beamer : Visitor
{
    readonly Node light = new Node("light").Hidden(), body = new("body");
    float share;

    public required Picture Look { get; init; }
    public required Ray Ray { get; init; }
    public float Lasts { get; init; } = 1.3f;
    public float Warns { get; init; } = 1.4f;
    public float Size { get; init; } = 1;

    /// <summary>Heard as it comes, and as it begins.</summary>
    public string ComesSound { get; init; } = "";
    public string BeginsSound { get; init; } = "";

    protected override float Notice => GameManager.Instance.IsHard ? Math.Min(1, Warns) : Warns;
    protected override Shape Reach => new Box(Length, Band.Harm) { Offset = new(Length / 2, 0) };
    float Length => Camera.Area.Width;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Turn = MathF.Atan2(Band.Way.Y, Band.Way.X) * 180 / MathF.PI;
        light.Add(new Drawing(new Rect(0, -Band.Size, Length, 2 * Band.Size), painter => Ray.Draw(painter, Length, (Band.Harm + 0.3f) * share)) { Order = Order - 1 });
        body.Add(new Sprite(Look) { Order = Order, FlipY = Band.From == Side.Right });
        Node.Add(light, body.Sized(Size));
    }

    protected override async Flow Wait()
    {
        Sounds.Play(ComesSound);
        await base.Wait();
        await body.Breathe(1.12f * Size, 0.16f);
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
