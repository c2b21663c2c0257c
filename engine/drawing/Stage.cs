using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>All that is seen of a game, drawn onto any canvas: the window's or that of a picture file.</summary>
public sealed class Stage : IDisposable
{
    static readonly SKColor Bars = new(0x3B, 0x24, 0x50);
    readonly Game game = Game.Current;
    readonly DrawOrder order;
    Painter? painter;
    Scene? fresh;
    int preparedAt = -1;

    public Stage()
    {
        order = new(game);
        game.Scenes.Leaving += Rasters.BeginScene;
        game.Scenes.Leaving += () => Tremble = default;
        game.Scenes.Opened += Prepare;
        if (game.Options.HasWindow) game.Scenes.LeavingGame += ReadOnce.Forget;      // tests share what they have read
        game.Scenes.Loading.Add(IsLoading);
    }

    /// <summary>Opens the scene anew with its drawings as they are by now.</summary>
    public void Renew()
    {
        ReadOnce.Forget();
        Rasters.Renew();
        game.Scenes.OpenAnew();
    }

    public Rasters Rasters { get; } = new();

    /// <summary>Told of each thing that has been drawn, for measurements.</summary>
    internal Action<Renderer, Painter>? Drawn { get; set; }

    /// <summary>Moves everything in the world group, but no touch and no interface.</summary>
    internal Vector2 Tremble { get; set; }

    /// <summary>Has the pictures of a new scene made while the screen is still covered, those that are hidden at first included.</summary>
    void Prepare(Scene scene)
    {
        fresh = scene;
        Prepare(scene.Node);
    }

    /// <summary>Has the pictures on a node and below it made for the size they have now, whatever size they begin at.</summary>
    public void Prepare(Node node)
    {
        foreach (var renderer in node.All<Renderer>()) Prepare(renderer);
    }

    /// <summary>Asked once the scene has started: what came by that is prepared too.</summary>
    bool IsLoading()
    {
        if (fresh is { } scene) Prepare(scene);
        fresh = null;
        return Rasters.IsBusy;
    }

    /// <summary>What appears in the middle of the play gets its pictures all at once, on all processors; who is still on the way into the view costs no time at all.</summary>
    void PrepareNew()
    {
        if (preparedAt == game.TreeVersion) return;
        preparedAt = game.TreeVersion;
        foreach (var component in game.Shown) if (component is Renderer { IsPrepared: false } renderer) Prepare(renderer);
    }

    void Prepare(Renderer renderer)
    {
        if (Rasters.Upload is null) return;
        renderer.IsPrepared = true;
        try { renderer.Prepare(Rasters); }
        catch (Exception e) { game.Fault(renderer, e); }
    }

    /// <summary>Draws one frame into this part of a canvas, in its pixels.</summary>
    public void Draw(SKCanvas canvas, Rect shown)
    {
        Rasters.Advance();
        canvas.Save();
        if (game.View.Shown.Size != game.View.Window)
        {
            canvas.Clear(Bars);
            canvas.ClipRect(shown.ToSkia());
        }
        Rasters.DropOutgrown();
        canvas.Clear(game.View.Background.ToSkia());
        float scale = Rasters.Scale = shown.Width / game.View.Width;
        var toPixels = new Matrix3x2(scale, 0, 0, -scale, shown.Center.X, shown.Center.Y);
        Matrix3x2.Invert(game.Camera.World, out var camera);
        if (painter?.IsFor(canvas) != true)
        {
            painter?.Dispose();
            painter = new(canvas, Rasters);
        }
        PrepareNew();
        DrawAll(painter, camera * toPixels, Camera.Area);
        try { painter.Flush(); }
        catch (Exception e) { game.Report("the picture", e); }
        canvas.Restore();
        Rasters.FreeOld();
        Rasters.Shrink();
    }

    void DrawAll(Painter painter, Matrix3x2 view, Rect seen)
    {
        var (mask, outside) = ((Mask?)null, false);
        var sorted = order.Sorted;
        bool onlyCover = game.Scenes.IsOpening && Rasters.IsBusy && IsCovered(sorted);
        foreach (var (renderer, group) in sorted)
        {
            if (onlyCover && group < Layers.Cover) continue;
            float alpha = renderer.Node.WorldAlpha;
            if (alpha <= 0.002f || renderer.Color.A <= 0.002f) continue;
            var world = renderer.Node.World;
            if (!IsSeen(renderer, world, seen)) continue;
            var place = group < Layers.Interface ? Matrix3x2.CreateTranslation(Tremble) * view : view;
            if (renderer.Mask != mask || renderer.IsOutsideMask != outside)
            {
                mask?.End(painter, outside);
                (mask, outside) = (renderer.Mask is { HasNode: true } ? renderer.Mask : null, renderer.IsOutsideMask);
                if (mask is not null) { painter.Matrix = mask.Node.World * place; mask.Begin(painter, outside); }
            }
            painter.Matrix = world * place;
            painter.Color = renderer.Color.Fade(alpha);
            Draw(renderer, painter);
            Drawn?.Invoke(renderer, painter);
        }
        mask?.End(painter, outside);
    }

    bool IsSeen(Renderer renderer, Matrix3x2 world, Rect seen)
    {
        try { return renderer.Area.Through(world).Overlaps(seen); }
        catch (Exception e)
        {
            game.Fault(renderer, e);
            return false;
        }
    }

    /// <summary>Whoever fails to draw is switched off; the rest of the picture stays whole.</summary>
    void Draw(Renderer renderer, Painter painter)
    {
        int saved = painter.Depth;
        try { renderer.Draw(painter); }
        catch (Exception e)
        {
            painter.Depth = saved;
            game.Fault(renderer, e);
        }
    }

    /// <summary>Scenes change behind a cover that hides everything: it goes on moving while the pictures behind it are being made.</summary>
    bool IsCovered(List<(Renderer Renderer, int Group)> sorted)
    {
        const float Part = 0.4f;      // a curtain has two halves
        for (int i = sorted.Count - 1; i >= 0 && sorted[i].Group >= Layers.Cover; i--)
            if (sorted[i].Renderer is var r && r.Color.A * r.Node.WorldAlpha > 0.99f && r.Bounds.Width > game.View.Width * Part) return true;
        return false;
    }

    /// <summary>Where a component lies in the order of drawing.</summary>
    public DrawKey KeyOf(Component component) => order.KeyOf(component);

    public void Dispose()
    {
        painter?.Dispose();
        Rasters.Dispose();
    }
}
