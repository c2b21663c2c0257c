namespace Lumipa.Birthday;

/// <summary>A dish of this kitchen: what lies in it is seen between its back and its front.</summary>
static class Dish
{
    /// <param name="skin">"violet" or "teal".</param>
    public static Node With(Node inside, string skin = "violet") => new("dish") { Part("back", skin), inside, Part("front", skin) };

    static Node Part(string name, string skin) => new(name) { new Sprite($"birthday/cooking/dish#{name}:{skin}") };

    /// <summary>Small things lie in it row upon row, no two turned alike.</summary>
    public static Node Heap(IReadOnlyList<Node> things, int inRow, Vector2 apart)
    {
        const float Ground = 0.28f;
        var heap = new Node("heap");
        foreach (var (i, thing) in things.Index())
        {
            var (row, column) = (i / inRow, i % inRow);
            (thing.Position, thing.Turn) = (new(apart.X * (column - (inRow - 1) / 2f + 0.25f * (row % 3)), Ground + apart.Y * row), 67 * i);
            heap.Add(thing);
        }
        return heap;
    }
}
