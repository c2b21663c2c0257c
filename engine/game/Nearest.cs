namespace Toybox;

/// <summary>Finds what somebody may have meant.</summary>
public static class Nearest
{
    public static IEnumerable<string> To(string name, IEnumerable<string> names, int most = 3) =>
        names.Select(n => (Name: n, Far: Distance(name.ToLowerInvariant(), n.ToLowerInvariant()))).OrderBy(n => n.Far.Start).ThenBy(n => n.Far.Whole).Take(most).Select(n => n.Name);

    public static string Hint(string name, IEnumerable<string> names)
    {
        var near = To(name, names).ToArray();
        return near.Length == 0 ? "" : $"Nearest: {string.Join(", ", near.Select(n => $"\"{n}\""))}.";
    }

    /// <summary>How many letters differ, at best from the start of the other name and from all of it: long names are often cut short.</summary>
    static (int Start, int Whole) Distance(string a, string b)
    {
        if (b.Contains(a) || a.Contains(b)) return (0, 0);
        var row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (int i = 1; i <= a.Length; i++)
        {
            int corner = row[0]++;
            for (int k = 1; k <= b.Length; k++)
                (corner, row[k]) = (row[k], Math.Min(Math.Min(row[k], row[k - 1]) + 1, corner + (a[i - 1] == b[k - 1] ? 0 : 1)));
        }
        return (row.Min(), row[^1]);
    }
}
