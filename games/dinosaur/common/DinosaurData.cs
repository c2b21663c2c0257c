using System.Text.Json.Serialization;
namespace Lumipa.Dinosaur;

/// <summary>One dinosaur that the child has hatched. Several may be of one species: each has its own number.</summary>
public sealed class DinosaurData
{
    public int id, level;
    /// <summary>It has come to the park.</summary>
    public bool parkAppear;
    public Species dinosaur;

    [JsonIgnore] public bool IsBaby => level == 0;

    /// <summary>How high it stands, in units.</summary>
    [JsonIgnore] public float Height => IsBaby ? 1.8f : dinosaur switch
    {
        Species.brachio => 3.7f,
        Species.tyranno or Species.therizino => 2.65f,
        Species.ankylo or Species.stegocera => 2.15f,
        _ => 2.4f,
    };

    /// <summary>Itself, as old and as strong as it is now.</summary>
    public Puppet Puppet() => new($"cast/dinosaurs/{dinosaur}") { Skin = SpeciesTraits.SkinAt(level), Height = Height };
}
