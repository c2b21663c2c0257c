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

    /// <summary>The same the other way round.</summary>
    public static IEnumerable<string[]> RowsOf(BossTable easy, BossTable hard) => easy.Patterns.Zip(hard.Patterns, (e, h) => (e, h)).Select((pair, i) => (string[])
        [$"{i}", $"{easy.Hp}", $"{pair.e.Count}", Text(pair.e.Wait), Text(pair.e.Speed), $"{hard.Hp}", "0", $"{pair.h.Count}", Text(pair.h.Wait), Text(pair.h.Speed), "0"]);

    public static readonly string[] Columns =
        ["pattern:int", "Diff_0_Hp:int", "numDiff_0:int", "waitDur_0:float", "speedDiff_0:float", "Diff_1_Hp:int", "itemTerm_0:float", "numDiff_1:int", "waitDur_1:float", "speedDiff_1:float", "itemTerm_1:float"];

    static string Text(float number) => number.ToString(System.Globalization.CultureInfo.InvariantCulture);
}

/// <param name="Count">How many come at once; what a boss makes of it is its own affair.</param>
/// <param name="Wait">Seconds between two of this kind.</param>
/// <param name="Speed">How fast they fly, in units a second, or how long they take.</param>
public sealed record BossPattern(int Count, float Wait, float Speed);
