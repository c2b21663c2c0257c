/*
 * Keeps a list of pictures with place, size and turn, and in each Draw tests every one against the
 * camera's view, in the order they were put.
 */
namespace Lumipa.Dinosaur;

/// <summary>Many pictures that never move: as one thing they cost little, and only those in view are drawn.</summary>
sealed class Scatter : Renderer
{
    readonly record struct Piece(Picture Picture, Vector2 Place, float Size, float Turn);
    readonly List<Piece> pieces = [];

    /// <summary>
    /// Reaches well past the field of 50 by 28; the finer test is made piece by piece in Draw.
    /// </summary>
    public override Rect Area => Rect.Around(Vector2.Zero, new(100));

    public void Put(Picture picture, Vector2 place, float size = 1, float turn = 0) => pieces.Add(new(picture, place, size, turn));

    protected override void Draw(Painter painter)
    {
        var seen = Camera.Area;
        foreach (var piece in pieces)
        {
            // A turned picture sticks out of its upright box, so the box is widened: 2 by 1
            // becomes 2.6 by 1.3.
            var around = Rect.Around(piece.Place + piece.Picture.Area.Center * piece.Size, piece.Picture.Size * piece.Size * (piece.Turn == 0 ? 1 : 1.3f));
            if (around.Overlaps(seen)) painter.Picture(piece.Picture, piece.Place, piece.Size, piece.Turn);
        }
    }

    protected override void Prepare(Rasters rasters)
    {
        foreach (var piece in pieces) rasters.Need(piece.Picture, piece.Size);
    }
}
