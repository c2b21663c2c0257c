namespace Lumipa.Hospital;

/// <summary>What all steps of this treatment share.</summary>
public abstract class HotStep : TreatmentStep
{
    internal const string Art = "hospital/treatment/hot/";

    /// <summary>So near the lizard's head can be worked on.</summary>
    protected const float Near = 1.25f;

    /// <summary>The room stands a little to the right while the large thermometer is there, so that it hides nobody.</summary>
    protected static readonly Vector2 BesideGauge = new(-0.5f, 0);
    protected static readonly Vector2 Head = BesideGauge + new Vector2(0, 0.3f);
}
