namespace Lumipa.Hospital;

/// <summary>What all steps of this treatment share: a dog with its voice.</summary>
public abstract class ColdStep : TreatmentStep
{
    internal const string Art = "hospital/treatment/cold/";
    protected const string Guide = "cold_2_temperature_guide_02";

    /// <summary>So near the dog's head can be worked on.</summary>
    protected const float Near = 1.3f;
    protected static readonly Vector2 Head = new(0, 0.3f);
}
