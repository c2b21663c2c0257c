namespace Lumipa.Hospital;

/// <summary>Pictures that are put together: a face, a sign and a frame for each visit.</summary>
public sealed class VisitPictures
{
    /// <summary>Where the heads lie in the drawings of the patients, which are all built alike.</summary>
    static readonly Vector2 headMiddle = new(0, 4.5f);
    const float HeadWidth = 4.3f;

    readonly Dictionary<string, Picture> made = [];

    static VisitPictures All => Game.Current.Service<VisitPictures>();

    /// <summary>The patient's face with the sign of its treatment. Long ears look out at the top.</summary>
    public static Picture Icon(Visit visit) => All.Make($"icon {visit}", new(2, 2.5f), p =>
    {
        p.Picture($"hospital/common/treatment/tile:{visit.Treatment}");
        Face(p, visit, new(-0.04f, 0.04f), 1.5f);
        p.Picture($"hospital/common/sign:{visit.Treatment}", new(0.62f, -0.6f), 0.62f);
    });

    /// <summary>The patient's card for the scanner.</summary>
    public static Picture Card(Visit visit) => All.Make($"card {visit.Skin}", new(2.8f, 1.96f), p =>
    {
        p.Picture("hospital/visit/reception/card");
        Face(p, visit, new(-0.62f, -0.15f), 1.05f);
    });

    static Picture Head(Visit visit) => $"cast/patients/{visit.Animal}#head:{visit.Skin}";

    /// <summary>Reads the drawings of all patients meanwhile, so that the board opens at once.</summary>
    public static async Flow ReadFaces() => await Outside(() => VisitBoard.All.Count(visit => Head(visit).Fault is null));

    /// <summary>A face of this width, with its middle at a place.</summary>
    static void Face(Painter painter, Visit visit, Vector2 place, float width)
    {
        float size = width / HeadWidth;
        painter.Picture(Head(visit), place - headMiddle * size, size);
    }

    Picture Make(string name, Vector2 size, Action<Painter> draw) =>
        made.TryGetValue(name, out var known) ? known : made[name] = Picture.Of(size, draw);
}
