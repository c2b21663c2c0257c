namespace Lumipa.Hospital;

/// <summary>Which visits hang on the board: three columns of four, of which the two middle rows are seen, and a queue of all others.</summary>
public sealed class VisitBoard
{
    public const int Columns = 3, Rows = 4;

    /// <summary>In the order in which they come up on a new board.</summary>
    public static readonly IReadOnlyList<Visit> All = """
        Bone Poodle Brown, Ear Poodle Grey, Eye Shorthair Yellow, Skin Shorthair Mix, Teeth Persian White, Bone Poodle Grey,
        Cold Labrador Yellow, Hotel Rabbit Grey, Hot Lizard Yellow, Birth Parrot Blue, Birth Parrot Green, Bone Labrador Brown,
        Bone Labrador Yellow, Cold Labrador Brown, Cold Poodle Brown, Cold Poodle Grey, Ear Labrador Brown, Ear Labrador Yellow,
        Ear Poodle Brown, Eye Persian Brown, Eye Persian White, Eye Shorthair Mix, Fur Rabbit Brown, Fur Rabbit Grey,
        Hot Lizard Grey, Skin Persian Brown, Skin Persian White, Skin Shorthair Yellow, Stomach Labrador Brown, Stomach Labrador Yellow,
        Stomach Poodle Brown, Stomach Poodle Grey, Teeth Persian Brown, Teeth Shorthair Mix, Teeth Shorthair Yellow, Hotel Labrador Brown,
        Hotel Labrador Yellow, Hotel Lizard Grey, Hotel Lizard Yellow, Hotel Parrot Blue, Hotel Parrot Green, Hotel Persian Brown,
        Hotel Persian White, Hotel Poodle Brown, Hotel Poodle Grey, Hotel Rabbit Brown, Hotel Shorthair Mix, Hotel Shorthair Yellow
        """.Split(',').Select(Read).ToArray();

    readonly List<Visit> queue = [.. All];
    readonly List<Visit>[] columns = [[], [], []];

    /// <summary>The board as it was left, or a new one.</summary>
    public VisitBoard(IReadOnlyList<Visit> kept)
    {
        if (kept.Count == Columns * Rows) Rebuild(kept);
        else Begin();
    }

    static Visit Read(string text)
    {
        var words = text.Split(' ', '\n').Where(w => w != "").ToArray();
        return new(Enum.Parse<EActivityKind>(words[0]), Enum.Parse<EAnimalKind>(words[1]), Enum.Parse<EColor>(words[2]));
    }

    public Visit this[int column, int row] => columns[column][row];

    /// <summary>Row by row, to keep it while a visit goes on.</summary>
    public IReadOnlyList<Visit> Kept => Enumerable.Range(0, Columns * Rows).Select(i => columns[i % Columns][i / Columns]).ToArray();

    /// <summary>Where a visit hangs in the rows that are seen; null if it does not.</summary>
    public (int Column, int Row)? Find(Visit visit)
    {
        for (int row = 1; row <= 2; row++)
            for (int column = 0; column < Columns; column++)
                if (columns[column][row] == visit) return (column, row);
        return null;
    }

    void Begin()
    {
        for (int row = 0; row < Rows; row++)
        {
            if (row == Rows - 1) Dice.Shuffle(queue);
            foreach (var column in columns) column.Add(row < Rows - 1 ? Take(0) : Next());
        }
    }

    void Rebuild(IReadOnlyList<Visit> kept)
    {
        for (int i = 0; i < kept.Count; i++)
        {
            columns[i % Columns].Add(kept[i]);
            queue.Remove(kept[i]);
        }
        // Whoever waits unseen below the screen makes room for trouble that was met longer ago.
        foreach (var column in columns)
        {
            if (Longed() is not { } visit || Age(visit).CompareTo(Age(column[^1])) >= 0) continue;
            queue[queue.IndexOf(visit)] = column[^1];
            column[^1] = visit;
        }
    }

    /// <summary>How long ago the child has met it: less is longer.</summary>
    static (int, int) Age(Visit visit) => HospitalData.Instance.LastHelped(visit);

    /// <summary>Of all who wait, one with a trouble that was met longest ago and does not hang on the screen or below it yet.</summary>
    Visit? Longed()
    {
        var there = columns.SelectMany(c => c.Skip(1)).Select(v => v.activityKind).ToHashSet();
        return queue.Where(v => !there.Contains(v.activityKind)).Select(v => (Visit?)v).MinBy(v => Age(v!.Value));
    }

    Visit Next() => Take(Longed() is { } visit ? queue.IndexOf(visit) : 0);

    Visit Take(int place)
    {
        var next = queue[place];
        queue.RemoveAt(place);
        return next;
    }

    /// <summary>One visit leaves for the end of the queue, the ones below it move up, and the next one comes in at the bottom.</summary>
    public Visit MoveUp(int column, int leavingRow = 0) => Replace(column, leavingRow, Rows - 1);

    /// <summary>The lowest visit leaves, and the next one comes in at the top.</summary>
    public Visit MoveDown(int column) => Replace(column, Rows - 1, 0);

    Visit Replace(int column, int leaving, int coming)
    {
        queue.Add(columns[column][leaving]);
        columns[column].RemoveAt(leaving);
        var next = Next();
        columns[column].Insert(coming, next);
        return next;
    }
}
