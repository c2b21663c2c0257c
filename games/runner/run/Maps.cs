using System.Text.RegularExpressions;
namespace Lumipa.Runner;

/// <summary>What a tile holds. <see cref="Maps.Signs"/> are their signs in the maps.</summary>
public enum TileType { Ground, Ground_Item, Empty, FixJump, ObjectMove, LiveMove, Big, Top, Bottom, Cover }

/// <summary>What can be taken on the way.</summary>
public enum EItemType { JellyBig, JellyMiddle, JellySmall, Magnet, Giants, Bike, Hearts, Skill, Power }

/// <summary>One tile of a map, and the letter of the jelly that lies over it.</summary>
public readonly record struct Cell(TileType Tile, char Jelly)
{
    public bool HasJelly => Jelly != Maps.NoJelly;
    public bool HasFloor => Tile is not (TileType.Empty or TileType.Top);

    /// <summary>What stands here lies under an arc of jelly: over it!</summary>
    public bool IsLeap => HasJelly && Tile is (TileType.FixJump or TileType.LiveMove);
}

/// <summary>
/// All maps, as they stand in maps.txt: bundles of three columns and four rows, a table of them for each difficulty, and for each
/// stage how many of each table it takes. A spreadsheet can tell the same.
/// </summary>
public sealed class Maps
{
    public const int Columns = 3, Rows = 4;
    public const char NoJelly = ' ';
    public const string Signs = "=*.^mvBtb#", Letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ01234";

    readonly List<Cell[,]>[] tables = [[], [], [], [], [], [], []];
    readonly Dictionary<string, (int[] Shares, Dictionary<int, EItemType> Items)> stages = [];
    readonly Dictionary<string, List<string>> pictures = [];
    readonly Dictionary<char, string[]> jelly = [];

    /// <summary>Those of the game itself.</summary>
    public static Maps Own() => Read(Content.Text("runner/run/maps.txt")!);

    public static Maps Read(string text)
    {
        var maps = new Maps();
        foreach (Match section in Regex.Matches(text, @"^\[(\w+)\][^\n]*\n([^\[]*)", RegexOptions.Multiline))
        {
            string name = section.Groups[1].Value;
            var lines = section.Groups[2].Value.Split('\n').Select(l => l.Split("//")[0].TrimEnd()).Where(l => l != "").ToArray();
            if (name.StartsWith("tilediff_", StringComparison.Ordinal)) maps.tables[int.Parse(name[9..])] = [.. lines.Chunk(Rows).SelectMany(Bundles)];
            else if (name == "stages") foreach (string line in lines) maps.AddStage(line);
            else if (name == "jelly") foreach (string line in lines) maps.jelly[line[0]] = Words(line[1..]);
            else maps.pictures[name] = [.. lines];
        }
        return maps;
    }

    /// <summary>The same maps with bundles, shares and items from a spreadsheet. Jelly of "Type0" is that of the letter a, and so on.</summary>
    public Maps Take(TableExport export)
    {
        for (int i = 0; i < tables.Length; i++) tables[i] = [.. export.Rows("tilediff_" + i).Chunk(Rows).Where(rows => rows.Length == Rows).Select(BundleOf)];
        var items = export.Rows("ItemData").ToDictionary(row => row[0], row => row[1]);
        foreach (var row in export.Rows("MapDiffData")) AddStage($"{string.Join(' ', row)} {items.GetValueOrDefault(row[0])}");
        return IsWhole ? this : throw new FormatException("a stage has nothing to draw from");
    }

    bool IsWhole => tables[0].Count > 0 && stages.Values.All(stage => stage.Shares.Sum() > 0 && stage.Shares.Zip(tables).All(t => t.First == 0 || t.Second.Count > 0));

    static Cell[,] BundleOf(string[][] rows)
    {
        var bundle = new Cell[Columns, Rows];
        for (int c = 0; c < Columns; c++)
            for (int r = 0; r < Rows; r++)
                bundle[c, r] = new(Enum.Parse<TileType>(rows[r][1 + 2 * c]), rows[r][2 + 2 * c] is var jelly && jelly == "Empty" ? NoJelly : Letters[TableExport.Whole(jelly["Type".Length..])]);
        return bundle;
    }

    /// <summary>All that <see cref="Take"/> reads.</summary>
    public string Write()
    {
        string[] cells = ["index:int", .. Enumerable.Range(0, Columns).SelectMany(c => new[] { $"tile_{c}:TileType", $"coin_{c}:CoinType" })];
        return TableExport.Write(
        [
            .. tables.Select((table, i) => ($"tilediff_{i}", cells, table.SelectMany(RowsOf).Select((row, n) => (string[])[$"{n}", .. row]))),
            ("ItemData", ["mapItem:string", "itemDatas:string"], stages.Select(s => (string[])[s.Key, string.Join(", ", s.Value.Items.Select(item => $"{item.Key}, {LetterOf(item.Value)}"))])),
            ("MapDiffData", ["map:string", .. tables.Select((_, i) => $"tilediff_{i}:int")], stages.Select(s => (string[])[s.Key, .. s.Value.Shares.Select(share => $"{share}")])),
        ]);
    }

    static IEnumerable<IEnumerable<string>> RowsOf(Cell[,] bundle) => Enumerable.Range(0, Rows).Select(r => Enumerable.Range(0, Columns)
        .SelectMany(c => new[] { $"{bundle[c, r].Tile}", bundle[c, r] is { HasJelly: true, Jelly: var letter } ? $"Type{Letters.IndexOf(letter)}" : "Empty" }));

    static string[] Words(string line) => line.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);

    static IEnumerable<Cell[,]> Bundles(string[] rows)
    {
        var words = Array.ConvertAll(rows, Words);
        for (int first = 0; first < words[0].Length; first += Columns)
        {
            var bundle = new Cell[Columns, Rows];
            for (int c = 0; c < Columns; c++)
                for (int r = 0; r < Rows; r++)
                    bundle[c, r] = words[r][first + c] is var word ? new((TileType)Signs.IndexOf(word[0]), word.Length > 1 ? word[1] : NoJelly) : default;
            yield return bundle;
        }
    }

    /// <summary>"city_park_0  100 0 0 0 0 0 0  1 H, 3 B": the share of each table in a hundred, then which bundle has which item.</summary>
    void AddStage(string line)
    {
        var words = line.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        int tables = 1 + this.tables.Length;
        stages[words[0]] = (Array.ConvertAll(words[1..tables], int.Parse), words[tables..].Chunk(2).ToDictionary(pair => int.Parse(pair[0]), pair => ItemOf(pair[1])));
    }

    static readonly EItemType[] powers = [EItemType.Hearts, EItemType.Bike, EItemType.Magnet, EItemType.Skill, EItemType.Giants];
    static char LetterOf(EItemType item) => $"{item}"[0];
    static EItemType ItemOf(string letter) => powers.FirstOrDefault(item => $"{LetterOf(item)}" == letter, EItemType.JellySmall);

    /// <summary>A bundle in which nothing hurts.</summary>
    public Cell[,] DrawCalm() => Dice.Pick<Cell[,]>(tables[0]);

    /// <summary>A bundle of a stage, drawn by its shares.</summary>
    public Cell[,] Draw(string stage)
    {
        int[] shares = stages[stage].Shares;
        int roll = Dice.Roll(shares.Sum()), table = 0;
        for (int sum = shares[0]; sum <= roll; sum += shares[++table]) { }
        return Dice.Pick<Cell[,]>(tables[table]);
    }

    /// <summary>Its table, and its place there.</summary>
    public string NameOf(Cell[,] bundle)
    {
        int table = Array.FindIndex(tables, t => t.Contains(bundle));
        return $"tilediff_{table} {tables[table].IndexOf(bundle) + 1}";
    }

    /// <summary>The item that is planned for a bundle, counted from 1.</summary>
    public EItemType? ItemFor(string stage, int bundle) => stages[stage].Items.TryGetValue(bundle, out var item) ? item : null;

    /// <summary>How jelly lies over a tile: rows from above, three across. o is small, O in the middle, @ big. A letter that stands for nothing leaves it empty.</summary>
    public string[] JellyOf(Cell cell) => jelly.GetValueOrDefault(cell.Jelly, [""]);

    /// <summary>A picture made of jelly, to be run through.</summary>
    public IReadOnlyList<string> Picture(string name) => pictures[name];
}
