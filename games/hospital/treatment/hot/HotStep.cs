namespace Lumipa.Hospital;

/// <summary>What all steps of this treatment share.</summary>
public abstract class HotStep : TreatmentStep
{
    internal const string Art = "hospital/treatment/hot/";

    /// <summary>So near the lizard's head can be worked on.</summary>
    protected const float Near = 1.25f;
    protected static readonly Vector2 Head = new(0, 0.3f);

    /// <summary>Heat that rises from the lizard's head.</summary>
    protected Node Steam()
    {
        var steam = new Node("steam", 0, 1.3f) { new Particles(Effects.Steam(Paint.White.Fade(0.7f), 1.1f)) };
        Patient.Bone("head").Add(steam);
        return steam;
    }
}
