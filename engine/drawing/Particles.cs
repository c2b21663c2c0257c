using System.Numerics;
namespace Toybox;

/// <summary>How particles come and go; an effect is one of these as a value. Pairs are the least and the most.</summary>
public sealed record Emitter
{
    /// <summary>What flies; each particle takes one of them.</summary>
    public required Picture[] Pictures { get; init; }

    /// <summary>How many come at once at the start.</summary>
    public int Burst { get; init; }
    /// <summary>How many come each second.</summary>
    public float Rate { get; init; }
    /// <summary>For how long they come, in seconds.</summary>
    public float Duration { get; init; } = float.PositiveInfinity;
    /// <summary>How long each lives, in seconds.</summary>
    public (float Least, float Most) Life { get; init; } = (0.8f, 1.2f);

    /// <summary>Where they begin: anywhere in a box of this size around the node.</summary>
    public Vector2 Spread { get; init; }
    /// <summary>They begin on a ring of this radius, evenly to all sides, and fly outwards: around a thing, not before it. A spread makes the ring that much wider and higher.</summary>
    public float Ring { get; init; }
    /// <summary>Which way they fly, in degrees against the clock; 0 is to the right.</summary>
    public (float Least, float Most) Angle { get; init; } = (0, 360);
    public (float Least, float Most) Speed { get; init; } = (1, 2);
    /// <summary>What pulls them, in units a second, each second.</summary>
    public Vector2 Pull { get; init; }
    /// <summary>The share of their speed they lose each second.</summary>
    public float Drag { get; init; }

    public (float Least, float Most) Size { get; init; } = (1, 1);
    /// <summary>Their size over their life, against what they began with: at birth, in the middle, at the end.</summary>
    public (float Birth, float Middle, float End) Growth { get; init; } = (0.2f, 1, 0.2f);
    /// <summary>How fast they turn, in degrees a second.</summary>
    public (float Least, float Most) Spin { get; init; }
    /// <summary>The upper end of the picture looks where it flies.</summary>
    public bool PointsAhead { get; init; }
    /// <summary>The share of their life after which they begin to fade.</summary>
    public float FadeFrom { get; init; } = 0.7f;
    /// <summary>Each takes one of these; none leaves the picture as it is.</summary>
    public Color[] Colors { get; init; } = [Color.White];
    /// <summary>The later they come, the more they have turned into this colour; after so many seconds all have.</summary>
    public (Color To, float After)? Turns { get; init; }

    /// <summary>They stay where they were born when the node moves on.</summary>
    public bool StaysBehind { get; init; }
}

/// <summary>Many small pictures that fly, drawn together. They use their own chance, so that an effect never changes how a game plays.</summary>
public sealed class Particles(Emitter emitter) : Renderer
{
    struct Particle
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin, Late;
        public int Picture, Color;
    }

    const int Most = 1000;
    const float FirstSide = 100, NextSide = 137.5f;      // wherever one stops, they are spread evenly
    readonly List<Particle> all = [];
    (Raster Raster, Rect Area)[]? looks;
    float time, owed, side = FirstSide;
    uint chance = 0x9E3779B9;

    /// <summary>Whether new ones come; the others live on.</summary>
    public bool IsOpen { get; set; } = true;

    /// <summary>Removes the node once everything has faded; for effects that are put somewhere and forgotten.</summary>
    public bool EndsNode { get; init; }

    /// <summary>The time for one more burst.</summary>
    public void Emit(int count)
    {
        for (int i = 0; i < count && all.Count < Most; i++) all.Add(Born());
    }

    public override Rect Area
    {
        get
        {
            float reach = emitter.Life.Most * emitter.Speed.Most + emitter.Pull.Length() * emitter.Life.Most * emitter.Life.Most / 2 + 1;
            return emitter.StaysBehind ? new Rect(-100, -100, 200, 200) : Rect.Around(Vector2.Zero, emitter.Spread).Grow(reach + emitter.Ring);
        }
    }

    protected override void OnCreate()
    {
        foreach (var picture in emitter.Pictures) picture.Report();
    }

    protected override void OnStart() => Emit(emitter.Burst);

    protected override void OnAnimate()
    {
        time += Clock.Step;
        if (IsOpen && time <= emitter.Duration) owed += emitter.Rate * Clock.Step;
        Emit((int)owed);
        owed -= (int)owed;
        float keep = 1 - emitter.Drag * Clock.Step;
        for (int i = all.Count - 1; i >= 0; i--)
        {
            var p = all[i];
            p.Age += Clock.Step;
            if (p.Age >= p.Life) { all.RemoveAt(i); continue; }
            p.Speed = (p.Speed + emitter.Pull * Clock.Step) * keep;
            p.Place += p.Speed * Clock.Step;
            p.Turn += p.Spin * Clock.Step;
            all[i] = p;
        }
        if (EndsNode && all.Count == 0 && (emitter.Rate == 0 || !IsOpen || time > emitter.Duration)) Node.Destroy();
    }

    Particle Born()
    {
        float angle = emitter.Ring > 0 ? side += NextSide : Any(emitter.Angle);
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var outwards = new Vector2(cos, sin);
        var place = emitter.Ring > 0 ? outwards * (new Vector2(emitter.Ring) + emitter.Spread / 2) : new Vector2(Any((-0.5f, 0.5f)), Any((-0.5f, 0.5f))) * emitter.Spread;
        return new()
        {
            Place = emitter.StaysBehind ? Node.ToWorld(place) : place,
            Speed = outwards * Any(emitter.Speed),
            Life = Any(emitter.Life),
            Size = Any(emitter.Size),
            Turn = emitter.PointsAhead ? angle - 90 : emitter.Spin == default ? 0 : Any((0, 360)),
            Spin = Any(emitter.Spin),
            Picture = (int)Any((0, emitter.Pictures.Length - 0.001f)),
            Color = (int)Any((0, emitter.Colors.Length - 0.001f)),
            Late = emitter.Turns is { } turns ? Math.Min(1, time / turns.After) : 0,
        };
    }

    float Any((float Least, float Most) range)
    {
        chance ^= chance << 13;
        chance ^= chance >> 17;
        chance ^= chance << 5;
        return range.Least + (range.Most - range.Least) * (chance / (float)uint.MaxValue);
    }

    protected internal override void Draw(Painter painter)
    {
        looks ??= [.. emitter.Pictures.Select(p => (painter.Rasters!.Of(p), p.Area))];
        var (color, back) = (painter.Color, Matrix3x2.Identity);
        if (emitter.StaysBehind) Matrix3x2.Invert(Node.World, out back);
        for (int k = 0; k < looks.Length; k++)
            foreach (var p in all)
            {
                if (p.Picture != k) continue;
                float t = p.Age / p.Life;
                var own = emitter.Turns is { } turns ? Color.Mix(emitter.Colors[p.Color], turns.To, p.Late) : emitter.Colors[p.Color];
                painter.Color = (own * color).Fade(t < emitter.FadeFrom ? 1 : (1 - t) / (1 - emitter.FadeFrom));
                var place = Matrix3x2.CreateScale(p.Size * SizeAt(t)) * Matrix3x2.CreateRotation(p.Turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(p.Place);
                painter.Image(looks[k].Raster, looks[k].Area, place * back);
            }
    }

    float SizeAt(float t)
    {
        var (birth, middle, end) = emitter.Growth;
        return t < 0.5f ? birth + (middle - birth) * Eases.OutQuad(t * 2) : middle + (end - middle) * Eases.InQuad(t * 2 - 1);
    }

    protected internal override void Prepare(Rasters rasters)
    {
        foreach (var picture in emitter.Pictures) rasters.Need(picture, emitter.Size.Most);
    }

    protected override void OnDisable() => looks = null;
}
