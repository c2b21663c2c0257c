using System.Numerics;
using SkiaSharp;
namespace Toybox;

/// <summary>One of a crowd: it shows pictures of one short clip, taken once, and costs as little as a sprite.</summary>
public sealed class Extra : Renderer
{
    const int Rate = 15;

    readonly Film film;
    Raster? raster;
    float frame;

    /// <param name="height">Its height in units.</param>
    public Extra(string name, string clip, float height, string? skin = null)
    {
        film = Film.Of(PuppetName.Full(name), skin, clip, height);
    }

    /// <summary>1 is its normal pace.</summary>
    public float Speed { get; set; } = 1;

    public override Rect Area => film.Area;

    /// <summary>Each begins at a moment of its own.</summary>
    protected override void OnStart() => frame = Math.Abs(Node.WorldPosition.X * 7.3f + Node.WorldPosition.Y * 3.1f) % film.Frames;

    protected override void OnAnimate() => frame = (frame + Speed * Rate / Clock.Rate) % film.Frames;

    protected internal override void Draw(Painter painter)
    {
        raster ??= painter.Rasters!.Of(film);
        var image = raster.At(painter.Scale);
        float pixel = 1 / raster.Scale;
        var cell = film.Cell((int)frame, raster.Scale);
        painter.Piece(image, cell, new(pixel, 0, 0, -pixel, film.Area.X, film.Area.Top));
    }

    protected internal override void Prepare(Rasters rasters) => rasters.Need(film, Node.World.Growth());
    protected override void OnDisable() => raster = null;

    /// <summary>All pictures of one clip on one sheet; friends who do the same share it.</summary>
    sealed class Film : IRasterSource
    {
        static readonly ReadOnce<(string Name, string? Skin, string Clip, float Height), Film> known = new(key => new(key.Name, key.Skin, key.Clip, key.Height));
        public static Film Of(string name, string? skin, string clip, float height) => known[(name, skin, clip, height)];

        readonly Func<Puppet> model;
        readonly string clip;

        Film(string name, string? skin, string clip, float height)
        {
            model = () => new(name) { Skin = skin, Height = height };
            this.clip = clip;
            var puppet = model();
            Frames = Math.Max(1, (int)MathF.Round(puppet.LengthOf(clip) * Rate));
            Area = puppet.Area;
        }

        public int Frames { get; }
        public Rect Area { get; }
        int Columns => (int)MathF.Ceiling(MathF.Sqrt(Frames * Area.Height / Area.Width));
        public Vector2 Size => new(Columns * Area.Width, (Frames + Columns - 1) / Columns * Area.Height);

        public SKRect Cell(int frame, float scale) =>
            SKRect.Create(frame % Columns * Area.Width * scale, frame / Columns * Area.Height * scale, Area.Width * scale, Area.Height * scale);

        public SKImage Rasterise(float scale)
        {
            using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Size.X * scale), (int)MathF.Ceiling(Size.Y * scale), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
            var puppet = model();
            for (int i = 0; i < Frames; i++)
            {
                var cell = Cell(i, scale);
                surface.Canvas.ResetMatrix();
                surface.Canvas.Save();
                surface.Canvas.ClipRect(cell);
                surface.Canvas.SetMatrix(new SKMatrix(scale, 0, cell.Left - Area.X * scale, 0, -scale, cell.Top + Area.Top * scale, 0, 0, 1));
                puppet.Pose(clip, i / (float)Rate);
                using (var painter = new Painter(surface.Canvas)) puppet.Draw(painter);
                surface.Canvas.Restore();
            }
            return surface.Snapshot();
        }
    }
}
