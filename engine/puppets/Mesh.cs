using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;
namespace Toybox;

/// <summary>Triangles that take their colours from one image; for a graphics card, a whole puppet is one such call.</summary>
sealed partial class Mesh
{
    const int CapSides = 10;
    /// <summary>Points of a band that lie nearer to each other than this, in widths of its soft edge, are not told apart.</summary>
    const float Near = 2.5f;
    SKPoint[] points = [], pixels = [];
    SKColor[] colors = [];
    ushort[] corners = [];
    int count, cornerCount;

    public bool IsEmpty => cornerCount == 0;

    /// <summary>The tint of what is added next.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>Pixels of the image for one pixel of the page.</summary>
    public float PagePixel { get; set; } = 1;

    /// <summary>The width of soft edges, in pixels of the drawing.</summary>
    public float Softness { get; set; } = 1;

    /// <summary>Places a piece of the page.</summary>
    public void Add(in Page.Cut cut, in Matrix3x2 place)
    {
        Reserve(4, 6);
        var color = Tint.ToSkia();
        var (area, at) = (cut.Area, cut.At);
        int a = Corner(place, new(area.Left, area.Top), at, color);
        Corner(place, new(area.Right, area.Top), at + new Vector2(area.Width, 0), color);
        Corner(place, new(area.Right, area.Bottom), at + new Vector2(area.Width, area.Height), color);
        Corner(place, new(area.Left, area.Bottom), at + new Vector2(0, area.Height), color);
        Triangle(a, a + 1, a + 2);
        Triangle(a, a + 2, a + 3);
    }

    int Corner(in Matrix3x2 place, Vector2 point, Vector2 page, SKColor color) => Point(Vector2.Transform(point, place), page, color);

    int Point(Vector2 at, Vector2 page, SKColor color)
    {
        points[count] = new(at.X, at.Y);
        pixels[count] = new(page.X * PagePixel, page.Y * PagePixel);
        colors[count] = color;
        return count++;
    }

    void Triangle(int a, int b, int c)
    {
        corners[cornerCount++] = (ushort)a;
        corners[cornerCount++] = (ushort)b;
        corners[cornerCount++] = (ushort)c;
    }

    /// <summary>Adds a band of one colour with soft edges, four points across.</summary>
    public void Add(ReadOnlySpan<Ribbon.Spot> line, Color color, bool flatEnds)
    {
        Reserve(line.Length * 4 + 4 * (CapSides + 2), line.Length * 18 + 18 * (CapSides + 2));
        var full = (color * Tint).ToSkia();
        var none = full.WithAlpha(0);
        int before = -1;
        var last = line[0].At;
        for (int i = 0; i < line.Length; i++)
        {
            var (at, width, across) = line[i];
            if (i > 0 && i < line.Length - 1 && Vector2.DistanceSquared(at, last) < Near * Near * Softness * Softness) continue;
            last = at;
            float inner = MathF.Max(0, width - Softness / 2), outer = width + Softness / 2;
            int first = Point(at - across * outer, Page.White, none);
            Point(at - across * inner, Page.White, full);
            Point(at + across * inner, Page.White, full);
            Point(at + across * outer, Page.White, none);
            if (before >= 0) for (int k = 0; k < 3; k++) { Triangle(before + k, before + k + 1, first + k); Triangle(before + k + 1, first + k + 1, first + k); }
            before = first;
        }
        if (flatEnds) { Edge(line[0], full, none, 1); Edge(line[^1], full, none, -1); }
        else { Cap(line[0], full, none, 1); Cap(line[^1], full, none, -1); }
    }

    /// <summary>A cut end.</summary>
    void Edge(Ribbon.Spot end, SKColor full, SKColor none, int side)
    {
        var beyond = new Vector2(-end.Across.Y, end.Across.X) * (side * Softness);
        int first = Point(end.Left, Page.White, full);
        Point(end.Right, Page.White, full);
        Point(end.Left + beyond, Page.White, none);
        Point(end.Right + beyond, Page.White, none);
        Triangle(first, first + 1, first + 2);
        Triangle(first + 1, first + 3, first + 2);
    }

    /// <summary>A round end: it shares an edge with the band, so that no gap can show between them.</summary>
    void Cap(Ribbon.Spot end, SKColor full, SKColor none, int side)
    {
        float inner = MathF.Max(0, end.Width - Softness / 2), outer = end.Width + Softness / 2;
        var along = new Vector2(-end.Across.Y, end.Across.X) * side;
        int first = count;
        for (int i = 0; i <= CapSides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / CapSides);
            var way = end.Across * cos + along * sin;
            int at = Point(end.At + way * inner, Page.White, full);
            Point(end.At + way * outer, Page.White, none);
            if (i == 0) continue;
            Triangle(first, at - 2, at);
            Triangle(at - 2, at - 1, at);
            Triangle(at - 1, at + 1, at);
        }
    }

    void Reserve(int morePoints, int moreCorners)
    {
        if (count + morePoints > points.Length)
        {
            int size = Math.Max(256, (count + morePoints) * 3 / 2);
            Array.Resize(ref points, size);
            Array.Resize(ref pixels, size);
            Array.Resize(ref colors, size);
        }
        if (cornerCount + moreCorners > corners.Length) Array.Resize(ref corners, Math.Max(768, (cornerCount + moreCorners) * 3 / 2));
    }

    /// <summary>Draws everything added so far and starts anew.</summary>
    public unsafe void Draw(SKCanvas canvas, SKPaint paint)
    {
        if (IsEmpty) return;
        fixed (SKPoint* at = points, from = pixels)
        fixed (SKColor* colored = colors)
        fixed (ushort* order = corners)
        {
            nint vertices = MakeVertices(SKVertexMode.Triangles, count, at, from, colored, cornerCount, order);
            DrawVertices(canvas.Handle, vertices, SKBlendMode.Modulate, paint.Handle);
            FreeVertices(vertices);
        }
        count = cornerCount = 0;
    }

    // The library's own wrapper takes only whole arrays and leaves garbage in every frame.
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_make_copy")]
    private static unsafe partial nint MakeVertices(SKVertexMode mode, int count, SKPoint* points, SKPoint* pixels, SKColor* colors, int cornerCount, ushort* corners);
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_canvas_draw_vertices")]
    private static partial void DrawVertices(nint canvas, nint vertices, SKBlendMode mode, nint paint);
    [LibraryImport("libSkiaSharp", EntryPoint = "sk_vertices_unref")]
    private static partial void FreeVertices(nint vertices);
}
