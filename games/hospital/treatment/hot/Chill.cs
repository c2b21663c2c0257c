namespace Lumipa.Hospital;

/// <summary>Cold climbs up the lizard and turns it blue, from its feet to its frill; wet it is, too. It does what the lizard does.</summary>
public sealed class Chill : Component
{
    const float Feet = 0, Frill = 4.7f;
    static readonly string[] wet = ["spot_0", "spot_1", "spot_3", "spot_4", "spot_7"];
    Filling cold = null!;
    Puppet lizard = null!, blue = null!;

    protected override void OnCreate()
    {
        lizard = Node.Parent!.Need<Puppet>();
        blue = new("cast/patients/lizard") { Skin = "lizard_cold", Height = lizard.Height };
        Node.Add(cold = new(blue, Feet, Frill));
    }

    public async Flow ClimbTo(float height, float seconds) => await cold.RiseTo(height, seconds);

    public Playing Do(string clip)
    {
        blue.Play(clip, loop: true);
        return lizard.Play(clip, loop: true);
    }

    public void Mood(string? eyes = null, string? mouth = null)
    {
        lizard.Mood(eyes, mouth);
        blue.Mood(eyes, mouth);
    }

    /// <summary>Drops sit on it everywhere, and go one after the other.</summary>
    public void Wet(float share)
    {
        foreach (var (i, spot) in wet.Index())
            foreach (var one in new[] { lizard, blue })
                one.Slot(spot).Look = i < MathF.Ceiling(share * wet.Length) ? "drop" : "none";
    }
}
