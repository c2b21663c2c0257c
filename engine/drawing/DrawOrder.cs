namespace Toybox;

/// <summary>A place in the order of drawing; the greater one lies in front. Touches ask the same order.</summary>
public readonly record struct DrawKey(int Rank, int Place) : IComparable<DrawKey>
{
    public int CompareTo(DrawKey other) => Rank != other.Rank ? Rank.CompareTo(other.Rank) : Place.CompareTo(other.Place);
}

/// <summary>Sorts all that is shown: group, order, depth, place in the tree; a <see cref="SortGroup"/> is one entry.</summary>
sealed class DrawOrder(Game game)
{
    sealed class Entry(Component component, int place, List<Entry>? inner)
    {
        public readonly int Place = place;
        public readonly Renderer? Renderer = component as Renderer;
        public readonly List<Entry>? Inner = inner;
        (int Group, int Order, float Depth) key;

        public void Look()
        {
            float depth = 0;
            for (var node = component.Node; node is not null; node = node.Parent) depth += node.Depth;
            key = component is SortGroup g ? (g.Group, g.Order, depth) : (Renderer!.Group, Renderer.Order, depth);
        }

        public bool IsBehind(Entry o) => key.Group != o.key.Group ? key.Group < o.key.Group : key.Order != o.key.Order ? key.Order < o.key.Order
            : key.Depth != o.key.Depth ? key.Depth < o.key.Depth : Place < o.Place;
        public int Group => key.Group;
    }

    readonly List<Entry> entries = [];
    readonly List<(Renderer Renderer, int Group)> sorted = [];
    int version = -1;

    /// <summary>Everything that draws, from back to front, each with the group its whole entry lies in.</summary>
    public List<(Renderer Renderer, int Group)> Sorted
    {
        get
        {
            if (version != game.TreeVersion) Collect();
            sorted.Clear();
            Sort(entries, null);
            return sorted;
        }
    }

    void Collect()
    {
        version = game.TreeVersion;
        entries.Clear();
        // Known before its members are: it may be the last component of its node.
        var groups = game.Shown.OfType<SortGroup>().ToDictionary(g => g, _ => new List<Entry>());
        int place = 0;
        foreach (var c in game.Shown)
        {
            place++;
            if (c is not (Renderer or SortGroup)) continue;
            var outer = c is SortGroup ? c.Node.Parent?.Above<SortGroup>() : c.Node.Above<SortGroup>();
            var list = outer is { IsOn: true } ? groups[outer] : entries;
            list.Add(new(c, place, c is SortGroup group ? groups[group] : null));
        }
    }

    /// <summary>Little changes from frame to frame, so sorting by insertion costs next to nothing.</summary>
    void Sort(List<Entry> list, int? group)
    {
        for (int i = 0; i < list.Count; i++)
        {
            var entry = list[i];
            entry.Look();
            int k = i;
            for (; k > 0 && entry.IsBehind(list[k - 1]); k--) list[k] = list[k - 1];
            list[k] = entry;
        }
        foreach (var entry in list)
            if (entry.Inner is { } inner) Sort(inner, group ?? entry.Group);
            else sorted.Add((entry.Renderer!, group ?? entry.Group));
    }

    /// <summary>Where a component lies that may draw nothing itself: with the picture on or below its node, else with the nearest one above.</summary>
    public DrawKey KeyOf(Component component)
    {
        var drawn = component as Renderer ?? component.Node.All<Renderer>().FirstOrDefault(r => r.IsOn) ?? component.Node.Above<Renderer>();
        var list = Sorted;
        return new(list.FindIndex(e => e.Renderer == drawn), ((List<Component>)game.Shown).IndexOf(component));
    }
}
