namespace Lumipa.Birthday;

/// <summary>The strawberry that dives into chocolate and gets sprinkles. It has a face, and stands on the middle of its body.</summary>
public sealed class Strawberry : Component
{
    const string Art = "birthday/common/strawberry";
    static readonly string[] coats = ["none", "one", "two", "three"];
    readonly Sprite body = new(Art);

    /// <summary>How often it has been dipped; each time the chocolate reaches higher.</summary>
    public int Dips { get; set { field = value; Dress(); } }

    /// <summary>What it looks like at this moment: eyes, mouth and cheeks.</summary>
    public (string Eyes, string Mouth, bool HoldsBreath) Mood { get; set { field = value; Dress(); } } = ("open", "smile", false);

    public Sprinkles Sprinkles { get; } = new();

    protected override void OnCreate()
    {
        Node.Add(body);
        Node.Add(new Node("sprinkles") { Sprinkles });
        Dress();
    }

    void Dress() => body.Picture = new Picture(Art).With("coat", coats[Dips]).With("eyes", Mood.Eyes).With("mouth", Mood.Mouth).With("cheeks", Mood.HoldsBreath ? "full" : "calm");
}
