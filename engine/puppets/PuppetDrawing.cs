using System.Numerics;
using SkiaSharp;
namespace Toybox;

public sealed partial class Puppet
{
    readonly Mesh mesh = new();
    readonly Ribbon.Spot[] line = new Ribbon.Spot[Ribbon.MostSpots];
    readonly Ribbon.Course course = new();
    readonly Dictionary<Page, (SKImage Image, float Scale, SKSamplingOptions Sampling, SKPaint Paint)> inks = [];
    SKPaint? paint;
    SKImage? image;

    /// <summary>What a limb in the deepest shade is tinted with.</summary>
    static readonly Color dusk = new(0.5f, 0.46f, 0.68f);
    bool[] shows = [];

    /// <summary>Fades as a whole, so that no joint shows through.</summary>
    protected internal override void Draw(Painter painter)
    {
        if (Rig.Fault is not null) { painter.Picture(name); return; }
        if (painter.Color.A > 0.999f) { DrawParts(painter); return; }
        var (canvas, alpha, around) = (painter.Canvas, painter.Color.A, Area.Grow(Area.Height / 2).ToSkia());
        painter.Color = painter.Color with { A = 1 };
        if (painter.Pixels?.Take() is { } under)
        {
            under.Keep(around);
            try { DrawParts(painter); }
            finally
            {
                under.ShineThrough(1 - alpha);
                painter.Pixels.Release();
            }
            return;
        }
        using var faded = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        canvas.SaveLayer(around, faded);
        DrawParts(painter);
        painter.Canvas.Restore();
    }

    void DrawParts(Painter painter)
    {
        var bones = Places();
        course.Forget();
        FindLooks();
        var toNode = ToNode;
        float scale = painter.Scale * Unit;
        mesh.Softness = 1.2f / Math.Max(scale, 0.01f);
        Page? page = null;
        foreach (var item in Rig.Items)
        {
            if (item.When >= 0 && !shows[item.When]) continue;
            if (item is Rig.Hold hold)
            {
                if (held.Count == 0 || !held.TryGetValue(Rig.Bones[hold.Bone].Name, out var thing)) continue;
                Flush(painter, toNode);
                DrawHeld(painter, thing, bones[hold.Bone] * toNode, Rig.Bones[hold.Bone].Pivot);
                continue;
            }
            var wanted = item is Rig.Piece p ? p.Page : page ?? Rig.Page;
            if (wanted != page)
            {
                Flush(painter, toNode);
                Use(page = wanted, painter, scale);
            }
            mesh.Tint = shades[item.Bone] > 0 ? painter.Color * Color.Mix(Color.White, dusk, shades[item.Bone]) : painter.Color;
            if (painter.IsOnPixels) DrawAlone(painter, page, item, bones, toNode);
            else if (item is Rig.Piece piece) mesh.Add(page.Cuts[piece.Index], bones[piece.Bone]);
            else if (item is Ribbon ribbon) mesh.Add(ribbon.Trace(course, bones, Rig, line), ribbon.Color, ribbon.HasFlatEnds || ribbon.HasThinEnds);
        }
        Flush(painter, toNode);
    }

    /// <summary>Where the processor draws, a mesh is the slowest way: pieces are pictures there, and ribbons shapes.</summary>
    void DrawAlone(Painter painter, Page page, Rig.Item item, ReadOnlySpan<Matrix3x2> bones, Matrix3x2 toNode)
    {
        var color = painter.Color;
        painter.Color = mesh.Tint;
        if (item is Rig.Piece piece)
        {
            var (area, at, pixel) = (page.Cuts[piece.Index].Area, page.Cuts[piece.Index].At, mesh.PagePixel);
            painter.Piece(image!, SKRect.Create(at.X * pixel, at.Y * pixel, area.Width * pixel, area.Height * pixel),
                Matrix3x2.CreateScale(1 / pixel) * Matrix3x2.CreateTranslation(area.Left, area.Top) * bones[piece.Bone] * toNode);
        }
        else if (item is Ribbon ribbon)
        {
            using var outline = ribbon.Outline(ribbon.Trace(course, bones, Rig, line));
            var canvas = painter.Canvas;
            canvas.Concat(toNode.ToSkia());
            canvas.DrawPath(outline, painter.Paint(ribbon.Color));
        }
        painter.Color = color;
    }

    void FindLooks()
    {
        if (shows.Length != Rig.Looks.Length) shows = new bool[Rig.Looks.Length];
        for (int i = 0; i < shows.Length; i++)
        {
            var look = Rig.Looks[i];
            shows[i] = (look.Outer < 0 || shows[look.Outer]) && look.Names.Contains(pose!.LookOf(look.Slot) ?? Rig.Slots[look.Slot].Rest);
        }
    }

    /// <summary>Takes colours from this page from now on.</summary>
    void Use(Page page, Painter painter, float scale)
    {
        scale *= View.PixelsPerUnit * Rig.Zoom;
        var raster = painter.Rasters?.Of(page);
        bool isKnown = inks.TryGetValue(page, out var ink);
        image = raster?.At(scale) ?? (isKnown && scale == ink.Scale ? ink.Image : page.Rasterise(scale));
        mesh.PagePixel = (raster?.Scale ?? scale) / View.PixelsPerUnit;
        var sampling = ImageBatch.Sampling(image, scale / (raster?.Scale ?? scale));
        if (ink.Image != image || ink.Sampling != sampling)
        {
            Forget(ink.Paint);
            inks[page] = ink = (image, scale, sampling, new() { Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, sampling) });
        }
        paint = ink.Paint;
    }

    static void Forget(SKPaint? paint)
    {
        paint?.Shader?.Dispose();
        paint?.Dispose();
    }

    void Flush(Painter painter, Matrix3x2 toNode)
    {
        if (mesh.IsEmpty) return;
        var canvas = painter.Canvas;
        canvas.Concat(toNode.ToSkia());
        mesh.Draw(canvas, paint!);
    }

    void DrawHeld(Painter painter, Thing thing, Matrix3x2 place, Vector2 pivot)
    {
        float turn = thing.IsLevel ? 0 : MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI;
        painter.Picture(thing.Picture, Vector2.Transform(pivot, place), thing.Size * place.Growth() * View.PixelsPerUnit, turn - thing.Turn);
    }

    protected internal override void Prepare(Rasters rasters)
    {
        if (Rig.Fault is null) rasters.Need(Rig.Page, Node.World.Growth() * Unit * View.PixelsPerUnit * Rig.Zoom);
    }

    protected override void OnDisable()
    {
        foreach (var ink in inks.Values) Forget(ink.Paint);
        inks.Clear();
    }
}
