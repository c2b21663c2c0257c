using PlayKit;
namespace Lumipa.Hospital.Tests;

/// <summary>Everybody who comes with one trouble. A class for each, so that they are healed side by side.</summary>
public abstract class Visits(EActivityKind trouble)
{
    /// <summary>The child does only what the little hand shows, for every other patient with clumsy hands. It is never left alone, and no sound, clip or picture is missing for anybody.</summary>
    [Fact]
    public void Everybody_is_healed_and_goes_home_happy()
    {
        foreach (var (number, patient) in VisitBoard.All.Index().Where(v => v.Item.activityKind == trouble))
        {
            using var play = Play.Start();
            try { VisitPlays.Heal(play, patient, clumsy: number % 2 * 0.5f); }
            catch (PlayException e) { throw new PlayException($"{patient}: {e.Message}"); }
        }
    }
}

public class SkinVisits() : Visits(EActivityKind.Skin);
public class EyeVisits() : Visits(EActivityKind.Eye);
public class TeethVisits() : Visits(EActivityKind.Teeth);
public class ColdVisits() : Visits(EActivityKind.Cold);
public class EarVisits() : Visits(EActivityKind.Ear);
public class HotVisits() : Visits(EActivityKind.Hot);
public class FurVisits() : Visits(EActivityKind.Fur);
public class BirthVisits() : Visits(EActivityKind.Birth);
public class BoneVisits() : Visits(EActivityKind.Bone);
public class StomachVisits() : Visits(EActivityKind.Stomach);
public class HotelVisits() : Visits(EActivityKind.Hotel);
