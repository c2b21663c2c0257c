using System.Numerics;
namespace Toybox;

/// <summary>
/// A place that fills the view, also beyond its frame for wide and tall windows. Its layers lie at their own depths: when the
/// camera moves, the far ones follow slowly; so rooms side by side are one wide drawing, not two. What lies nearer than the play
/// (grass, a counter) is drawn in front of it.
/// Clouds, lamps and plants move by themselves where the drawing says so; see <see cref="LivePart"/>.
/// </summary>
public sealed class Backdrop(string name) : Renderer
{
    /// <summary>How far a place is drawn beyond its frame, in its own pixels.</summary>
    internal static readonly Vector2 Bleed = new(160, 140);

    readonly (string Name, float Depth)[] layers = Art.PlaceOf(name).Layers;
    readonly LivePart[] life = Art.PlaceOf(name).Life;
    Layer? whole;
    Layer[]? back;
    float? began;
    (LivePart Part, float At)? touched;

    /// <summary>The first layer that is drawn in front of the play; without it, those nearer than the ground.</summary>
    public string? FrontFrom { get; init; }

    /// <summary>The order its front layers are drawn at.</summary>
    public int FrontOrder { get; init; } = Shelf.Near;

    /// <summary>The camera travels here: the layers are made ready, and drawn, one by one.</summary>
    public bool IsTravelled { get; init; }

    int FirstFront => Array.FindIndex(layers, l => FrontFrom is null ? l.Depth > 1 : l.Name == FrontFrom) is >= 0 and var i ? i : layers.Length;

    /// <summary>All back layers in one picture: while the camera rests, they are drawn at once.</summary>
    Layer Whole => whole ??= new(new Picture(name).OnlyLayers(layers.Length == 0 ? -1 : (1 << FirstFront) - 1), 1, LifeIn(0, FirstFront));
    Layer[] Back => back ??= [.. Enumerable.Range(0, FirstFront).Select(One)];
    Layer One(int i) => new(new Picture(name).OnlyLayers(1 << i, trim: true), layers[i].Depth, LifeIn(i, i + 1));
    Living[] LifeIn(int first, int end) => [.. life.Where(l => l.Layer >= first && l.Layer < end).Select(l => new Living(l, began ??= Clock.Time, TouchOn))];

    /// <summary>The sky goes with the camera, so it is in view wherever that travels.</summary>
    public override Rect Area => IsAtRest ? Whole.Area : Whole.Area.Join(Back.Length == 0 ? Rect.Empty : Back[0].Seen);
    bool IsAtRest => !IsTravelled && Camera.Position == Vector2.Zero;

    /// <summary>What lives at this point of the scene answers, with all that lies on it. False if nothing does.</summary>
    public bool Touch(Vector2 place)
    {
        const float Largest = 4;
        bool IsAt(LivePart part)
        {
            var (move, alpha) = part.At(Clock.Time - began ?? 0);
            return alpha > 0 && Matrix3x2.Invert(move, out var back) && part.Picture.Area.Contains(Vector2.Transform(Node.ToLocal(place) - Camera.Position * (1 - layers[part.Layer].Depth), back));
        }
        if (life.Where(part => part.IsSolid && part.Picture.Area is { Width: < Largest, Height: < Largest } && IsAt(part)).MaxBy(part => part.Picture.Area.Width) is not { } hit) return false;
        touched = (hit, Clock.Time);
        return true;
    }

    /// <summary>What a touch does to a part at this moment.</summary>
    Matrix3x2 TouchOn(LivePart part) =>
        touched is var (hit, at) && hit.Picture.Area.Contains(part.Picture.Area.Center) ? hit.Touched(Clock.Time - at) : Matrix3x2.Identity;

    protected override void OnCreate()
    {
        Whole.Picture.Report();
        if (FrontFrom is not null && FirstFront == layers.Length) Log.Missing("picture", $"{name}#{FrontFrom}");
        foreach (var part in life) part.Report();
        foreach (var (i, layer) in layers.Index().Skip(FirstFront))
            Node.Add(new Node(layer.Name) { new Front(() => One(i)) { Group = Group, Order = FrontOrder } });
    }

    protected internal override void Draw(Painter painter)
    {
        if (IsAtRest) Whole.Draw(painter);
        else foreach (var layer in Back) layer.Draw(painter);
    }

    protected internal override void Prepare(Rasters rasters)
    {
        if (!IsTravelled) Whole.Prepare(rasters);
        else foreach (var layer in Back) layer.Prepare(rasters);
    }

    protected override void OnDisable() => (whole, back) = (null, null);

    sealed class Layer(Picture picture, float depth, Living[] life)
    {
        Raster? raster;
        Rect? area, filled;
        public Picture Picture => picture;
        public Rect Area => area ??= picture.Area;

        /// <summary>With what lives in it; there may be nothing else, and then a single pixel stands for the rest.</summary>
        Rect Filled => filled ??= life.Aggregate(life.Length > 0 && Area.Width <= 1 / View.PixelsPerUnit ? Rect.Empty : Area, (all, part) => all.Join(part.Picture.Area));

        /// <summary>Depth 0 goes with the camera like the sky, 1 stands still like the ground, more passes by faster.</summary>
        Vector2 Shift => Camera.Position * (1 - depth);

        /// <summary>Where it lies at this moment.</summary>
        public Rect Seen => Filled with { X = Filled.X + Shift.X, Y = Filled.Y + Shift.Y };

        public void Draw(Painter painter)
        {
            var place = Matrix3x2.CreateTranslation(Shift);
            painter.Image(raster ??= painter.Rasters!.Of(picture), Area, place);
            foreach (var part in life) part.Draw(painter, place);
        }

        public void Prepare(Rasters rasters)
        {
            rasters.Need(picture);
            foreach (var part in life) rasters.Need(part.Picture);
        }
    }

    sealed class Living(LivePart part, float began, Func<LivePart, Matrix3x2> touch)
    {
        Raster? raster;
        public Picture Picture => part.Picture;

        public void Draw(Painter painter, Matrix3x2 layer)
        {
            var (move, alpha) = part.At(Clock.Time - began);
            if (alpha <= 0) return;
            var color = painter.Color;
            painter.Color = color.Fade(alpha);
            painter.Image(raster ??= painter.Rasters!.Of(Picture), Picture.Area, move * touch(part) * layer);
            painter.Color = color;
        }
    }

    sealed class Front(Func<Layer> make) : Renderer
    {
        Layer? layer;
        Layer Layer => layer ??= make();
        public override Rect Area => Layer.Seen;
        protected internal override void Draw(Painter painter) => Layer.Draw(painter);
        protected internal override void Prepare(Rasters rasters) => Layer.Prepare(rasters);
        protected override void OnDisable() => layer = null;
    }
}
