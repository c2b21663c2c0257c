namespace Lumipa.Hospital;

/// <summary>A treatment with its music. When its activities are over, the patient goes on to where it belongs next.</summary>
public abstract class TreatmentScene : HospitalScene
{
    protected abstract override string Music { get; }

    /// <summary>There may be an advertisement on the way out.</summary>
    protected virtual bool CanAds => false;

    protected override async Flow Play()
    {
        await base.Play();
        // Whoever has had the injection here needs no scene of its own for it.
        Corridor.To(Road.After(Current?.Node.Find<InjectionCare>() is null ? Name : HospitalData.Cure, Visit), canAds: CanAds);
    }
}
