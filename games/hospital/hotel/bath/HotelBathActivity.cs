namespace Lumipa.Hospital;

/// <summary>Foam, rainbow bubbles, a shower, warm wind, and at last the paws.</summary>
public sealed class HotelBathActivity : TreatmentActivity
{
    protected override TreatmentRoom RoomFor(Puppet patient) => new Bathroom(patient);

    protected override IReadOnlyList<TreatmentStep> Steps
    {
        get
        {
            var bather = new Bather();
            return [new FoamCare(bather), new BubbleCare(bather), new ShowerCare(bather), new ShakeOff(bather), new DryCare(bather), new FootCare(bather)];
        }
    }
}

/// <summary>What all steps of the bath share.</summary>
public abstract class BathStep(Bather bather) : TreatmentStep
{
    internal const string Art = "hospital/hotel/bath/";

    protected Bather Bather => bather;
    protected new Bathroom Room => (Bathroom)base.Room;
}
