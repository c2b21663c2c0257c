/*
 * Lays out a grid of touchable pictures, one for each visit and below them one for each
 * receptionist. Build passes Put the action for a touch: Begin stores the visit and leaves for the
 * reception, while a receptionist is just set by his index.
 */
namespace Lumipa.Hospital;

/// <summary>For developers: every visit there is, and every receptionist. A touch chooses him, or begins the visit.</summary>
[Scene("hospital visits")]
public sealed class VisitsScene : HospitalScene
{
    const int Columns = 12;
    const float Spacing = 1, HeadHeight = 4.3f;

    protected override void Build()
    {
        var visits = VisitBoard.All.OrderBy(v => v.activityKind).ThenBy(v => v.animalKind).ThenBy(v => v.color);
        foreach (var (i, visit) in visits.Index())
            Put(i % Columns, i / Columns, () => Begin(visit), new Sprite(VisitPictures.Icon(visit)), 0.45f);
        foreach (var (i, name) in HospitalData.Receptionists.Index())
            Put(i + 2, 4.7f, () => Data.SetReceptionist(i), new Sprite($"cast/people/{name}#head"), 0.24f, HeadHeight);
    }

    /// <summary>
    /// Column 0 lands at x -5.5 and column 11 at 5.5. The picture is lowered by middle * size, for
    /// a head 4.3 * 0.24 = 1.03, so that the head and not the feet lies in the touch circle.
    /// </summary>
    void Put(float column, float row, Action act, Sprite picture, float size, float middle = 0)
    {
        var input = new UserInput { useClick = true };
        input.onPress += touched => { touched.Node.Wobble(); act(); };
        Add(new Node("choice", (column - Columns / 2f + 0.5f) * Spacing, 1.7f - row * Spacing)
        {
            input, new Circle(Spacing / 2), new Node("picture", 0, -middle * size) { picture }.Sized(size),
        });
    }

    static void Begin(Visit visit)
    {
        Data.Choose(visit);
        Data.GoTo(EMapKind.Reception);
        Corridor.To(HospitalData.Reception);
    }
}
