namespace Lumipa.Farm;

/// <summary>What a customer would like: up to three things of those that are there, one of them perhaps twice.</summary>
public sealed class Wish(params IReadOnlyList<int> items)
{
    const int Most = 3;
    readonly bool[] given = new bool[items.Count];

    public IReadOnlyList<int> Items => items;
    public bool IsDone => given.All(g => g);

    /// <summary>Of what there is much, more is wished; none when there is nothing.</summary>
    public static Wish? From(IReadOnlyList<int> stock)
    {
        var things = stock.SelectMany((count, item) => Enumerable.Repeat(item, count)).ToList();
        Dice.Shuffle(things);
        return things.Count > 0 ? new([.. things.Take(Most)]) : null;
    }

    public bool Wants(int item) => PlaceOf(item) >= 0;

    /// <summary>The first place where this is still missing.</summary>
    public int PlaceOf(int item)
    {
        for (int i = 0; i < given.Length; i++) if (!given[i] && items[i] == item) return i;
        return -1;
    }

    /// <summary>It is brought; tells which place of the wish it fills.</summary>
    public int Give(int item)
    {
        int place = PlaceOf(item);
        if (place >= 0) given[place] = true;
        return place;
    }

    /// <summary>The next one that is missing.</summary>
    public int Next => Array.IndexOf(given, false);
}
