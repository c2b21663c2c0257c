namespace Lumipa.Birthday;

/// <summary>Something for the doll: ears, hats or ribbons.</summary>
/// <param name="Parts">The groups of its drawing that show it, and their slots.</param>
/// <param name="Place">Where it belongs, seen from the doll's foot, and how large that is.</param>
sealed record DollOutfit(string[] Kinds, (string Group, string Slot)[] Parts, Vector2 Place, Vector2 Size)
{
    const float Gap = 0.03f;

    Picture Drawing((string Group, string Slot) part, int kind) => new Picture($"birthday/common/doll#{part.Group}:white").With(part.Slot, Kinds[kind]).Trimmed();

    /// <summary>As it lies in the hand; a pair side by side.</summary>
    public Node Loose(int kind, float size)
    {
        var all = new Node("loose").Sized(size);
        foreach (var (i, part) in Parts.Index())
        {
            var look = new Sprite(Drawing(part, kind)) { Pivot = new(0.5f) };
            all.Add(new Node(part.Slot, Parts.Length == 1 ? 0 : (2 * i - 1) * (look.Area.Width / 2 + Gap / size), 0) { look });
        }
        return all;
    }

    /// <summary>As the doll wears it, from its foot.</summary>
    public Node Worn(int kind)
    {
        var all = new Node("worn");
        foreach (var part in Parts) all.Add(new Node(part.Slot) { new Sprite(Drawing(part, kind)) });
        return all;
    }
}
