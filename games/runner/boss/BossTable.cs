namespace Lumipa.Runner;

/// <summary>How strong a boss is, and its four kinds of attacks.</summary>
public sealed record BossTable(int Hp, params BossPattern[] Patterns)
{
    /// <summary>The table of a spreadsheet: a row for each kind of attack, with columns for either mode. Only the first row's strength counts.</summary>
    public static BossTable Of(IReadOnlyList<string[]> rows, bool isHard)
    {
        int number = isHard ? 7 : 2;
        return new(TableExport.Whole(rows[0][isHard ? 5 : 1]), [.. rows.Select(row => new BossPattern(TableExport.Whole(row[number]), TableExport.Number(row[number + 1]), TableExport.Number(row[number + 2])))]);
    }
}

/// <param name="Count">How many come at once; what a boss makes of it is its own affair.</param>
/// <param name="Wait">Seconds between two of this kind.</param>
/// <param name="Speed">How fast they fly, in units a second, or how long they take.</param>
public sealed record BossPattern(int Count, float Wait, float Speed);
