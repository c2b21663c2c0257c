using System.Numerics;
using System.Xml.Linq;
using SkiaSharp;
namespace Toybox;

/// <summary>A soft band through the pivots of bones: arms, legs, necks, tails, capes.</summary>
sealed record Ribbon(int Bone, int When, int[] Through, float[] Widths, Color Color) : Rig.Item(Bone, When)
{
    /// <summary>How finely each bend is rounded.</summary>
    const int Steps = 10;
    const int Rounds = 8;

    /// <summary>Room for the longest middle line.</summary>
    public const int MostSpots = 128;

    /// <summary>Moved sideways by so many pixels of the drawing.</summary>
    public float Shift { get; init; }

    /// <summary>Only a band along one edge: 0 is all of it, near 1 or -1 a thin rim.</summary>
    public float Side { get; init; }

    /// <summary>Only this stretch of its length.</summary>
    public float From { get; init; }
    public float To { get; init; } = 1;
    public bool HasFlatEnds { get; init; }
    public bool HasThinEnds { get; init; }

    /// <summary>Reads what a drawing says about a ribbon, its colour already filled in.</summary>
    public static Ribbon Read(XElement e, string paint, int bone, int when, int[] through)
    {
        string Text(string name, string other) => (string?)e.Attribute(name) ?? other;
        float[] part = ArtSheet.Numbers(Text("data-part", "0 1"));
        return new(bone, when, through, ArtSheet.Numbers(Text("data-r", "20")), Color.FromHex(paint).Fade(ArtSheet.Number(Text("opacity", "1"))))
        {
            Shift = ArtSheet.Number(Text("data-shade", "0")),
            Side = ArtSheet.Number(Text("data-side", "0")),
            From = part[0],
            To = part[^1],
            HasFlatEnds = Text("data-end", "") == "flat",
            HasThinEnds = Text("data-end", "") == "taper",
        };
    }

    /// <summary>The bones it runs through, by name.</summary>
    public static string[] BonesOf(XElement e) => e.Attribute("data-tube")!.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A point of the middle line with its half width and the way across.</summary>
    public readonly record struct Spot(Vector2 At, float Width, Vector2 Across)
    {
        public Vector2 Left => At - Across * Width;
        public Vector2 Right => At + Across * Width;

        public static Spot Between(Vector2 left, Vector2 right, Vector2 otherwise)
        {
            float width = Vector2.Distance(left, right) / 2;
            return new((left + right) / 2, width, width > 0.01f ? (right - left) / (2 * width) : otherwise);
        }
    }

    /// <summary>The middle line of a whole ribbon as the bones stand now: a body, its belly, its shade and its shine share one.</summary>
    public sealed class Course
    {
        readonly Spot[] spots = new Spot[MostSpots];
        Ribbon? of;
        int count;

        /// <summary>The bones stand elsewhere.</summary>
        public void Forget() => of = null;

        public ReadOnlySpan<Spot> Of(Ribbon ribbon, ReadOnlySpan<Matrix3x2> places, Rig rig)
        {
            if (of is not null && of.Through.AsSpan().SequenceEqual(ribbon.Through) && of.Widths.AsSpan().SequenceEqual(ribbon.Widths)) return spots.AsSpan(0, count);
            of = ribbon;
            Span<Vector3> joints = stackalloc Vector3[ribbon.Through.Length];
            for (int i = 0; i < joints.Length; i++)
            {
                var place = places[ribbon.Through[i]];
                joints[i] = new(Vector2.Transform(rig.Bones[ribbon.Through[i]].Pivot, place), ribbon.WidthAt(i) * place.Growth());
            }
            count = ribbon.Follow(joints, spots);
            return spots.AsSpan(0, count);
        }
    }

    /// <summary>Writes the part of the middle line that is seen.</summary>
    public Span<Spot> Trace(Course course, ReadOnlySpan<Matrix3x2> places, Rig rig, Span<Spot> line)
    {
        var whole = course.Of(this, places, rig);
        whole.CopyTo(line);
        return whole.Length == 1 ? line[..1] : Stretch(line[..whole.Length]);
    }

    public float WidthAt(int joint) => Widths[Math.Min(joint, Widths.Length - 1)];

    /// <summary>The same through given points, each with its half width.</summary>
    public Span<Spot> Trace(scoped ReadOnlySpan<Vector3> joints, Span<Spot> line)
    {
        int count = Follow(joints, line);
        return count == 1 ? line[..1] : Stretch(line[..count]);
    }

    /// <summary>Writes the whole middle line and returns how many points it has.</summary>
    int Follow(scoped ReadOnlySpan<Vector3> joints, Span<Spot> line)
    {
        int last = joints.Length - 1, count = 0;
        for (int i = 0; i < last; i++)
        {
            var (a, b, c, d) = (i > 0 ? joints[i - 1] : 2 * joints[0] - joints[1], joints[i], joints[i + 1], i + 2 <= last ? joints[i + 2] : 2 * joints[last] - joints[last - 1]);
            float thin = Math.Min(b.Z, c.Z) * 0.9f, thick = Math.Max(b.Z, c.Z) * 1.1f;
            for (int k = i == 0 ? 0 : 1; k <= Steps; k++)
            {
                var p = Curve(a, b, c, d, k / (float)Steps);
                line[count++] = new(new(p.X, p.Y), Math.Clamp(p.Z, thin, thick), default);
            }
        }
        if (count == 0)
        {
            line[0] = new(new(joints[0].X, joints[0].Y), joints[0].Z, Vector2.UnitX);
            return 1;
        }
        Cross(line[..count]);
        Smooth(line[..count]);
        return count;
    }

    static Vector3 Curve(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));

    /// <summary>Finds the way across at each point.</summary>
    static void Cross(Span<Spot> line)
    {
        var before = line[0].At;
        for (int i = 0; i < line.Length; i++)
        {
            var along = line[Math.Min(i + 1, line.Length - 1)].At - before;
            float length = along.Length();
            before = line[i].At;
            line[i] = line[i] with { Across = length > 0.001f ? new(-along.Y / length, along.X / length) : Vector2.UnitX };
        }
    }

    /// <summary>Where a sharp bend folds the inner edge, both edges are drawn tight.</summary>
    static void Smooth(Span<Spot> line)
    {
        for (int round = 0; round < Rounds; round++)
        {
            var (left, right) = (line[0].Left, line[0].Right);
            for (int i = 1; i < line.Length - 1; i++)
            {
                var spot = line[i];
                var next = line[i + 1];
                line[i] = Spot.Between((left + 2 * spot.Left + next.Left) / 4, (right + 2 * spot.Right + next.Right) / 4, spot.Across);
                (left, right) = (spot.Left, spot.Right);
            }
        }
    }

    /// <summary>Cuts out the stretch that is seen and applies what the ribbon says about its edges.</summary>
    Span<Spot> Stretch(Span<Spot> line)
    {
        float from = From * (line.Length - 1), to = To * (line.Length - 1);
        var (first, last) = (At(line, from), At(line, to));
        int start = (int)from, end = Math.Min((int)MathF.Ceiling(to), line.Length - 1);
        (line[start], line[end]) = (first, last);
        line = line[start..(end + 1)];
        for (int i = 0; i < line.Length; i++)
        {
            var (at, width, across) = line[i];
            float thin = HasThinEnds ? MathF.Sqrt(MathF.Max(0, MathF.Sin(MathF.PI * i / Math.Max(1, line.Length - 1)))) : 1;
            line[i] = new(at + across * (Shift + width * Side), width * (1 - MathF.Abs(Side)) * thin, across);
        }
        return line;
    }

    /// <summary>The edge around what is seen of it.</summary>
    public SKPath Outline(ReadOnlySpan<Spot> line)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(line[0].Left.ToSkia());
        foreach (var spot in line[1..]) path.LineTo(spot.Left.ToSkia());
        Turn(path, line[^1].Width, line[^1].Right);
        for (int i = line.Length - 2; i >= 0; i--) path.LineTo(line[i].Right.ToSkia());
        Turn(path, line[0].Width, line[0].Left);
        path.Close();
        return path.Detach();
    }

    /// <summary>Goes round one end to the other side.</summary>
    void Turn(SKPathBuilder path, float width, Vector2 to)
    {
        if (HasFlatEnds || HasThinEnds) path.LineTo(to.ToSkia());
        else path.ArcTo(new(width, width), 0, SKPathArcSize.Small, SKPathDirection.Clockwise, to.ToSkia());
    }

    static Spot At(Span<Spot> line, float place)
    {
        int i = Math.Min((int)place, line.Length - 1), next = Math.Min(i + 1, line.Length - 1);
        return Spot.Between(Vector2.Lerp(line[i].Left, line[next].Left, place - i), Vector2.Lerp(line[i].Right, line[next].Right, place - i), line[i].Across);
    }
}
