/*
 * Checks the tables for maps and bosses that can be exported as JSON or kept in a folder, and that
 * they replace the game's own only where they can be read. Sheet and Export build a small export
 * in memory from rows of text. The tests with a folder go through the scene TempLoading, which
 * fills an empty folder with the game's own tables and reads what is there on later visits.
 * WarningGrid is tested for requests larger than its space.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
namespace Lumipa.Runner.Tests;

public class TableTests
{
    /// <summary>
    /// Turns rows into columns, as an export holds one array for each column: the rows (a, b) and
    /// (c, d) become (a, c) and (b, d). The first row sets the number of columns, so there must be
    /// one, and no later row may be shorter. The headings are arbitrary, so a reader has to go by
    /// position.
    /// </summary>
    static JsonObject Sheet(IEnumerable<string[]> rows)
    {
        var all = rows.ToArray();
        return new([.. all[0].Select((_, column) => KeyValuePair.Create<string, JsonNode?>($"any name {column} : string", new JsonArray([.. all.Select(row => (JsonNode)row[column])])))]);
    }

    static TableExport Export(params (string Name, IEnumerable<string[]> Rows)[] sheets) =>
        new(new JsonObject { ["jsonObject"] = new JsonObject([.. sheets.Select(s => KeyValuePair.Create<string, JsonNode?>(s.Name, Sheet(s.Rows)))]) }.ToJsonString());

    /// <summary>Four rows are a bundle; what is left over is none, and shares need not be a hundred.</summary>
    [Fact]
    public void An_exported_map_is_that_of_the_text()
    {
        string text = """
            [tilediff_0]
            .  .  t
            =a *h =
            =  B  ^
            =0 v  #

            [stages]
            city_park_0   100 0 0 0 0 0 0  1 H, 3 B
            """;
        // After the row number come pairs of a tile and what lies on it. Row 1 is the text's "=a
        // *h =": Ground with Type0, Ground_Item with Type7, and Ground with nothing. Types count
        // through a to z, then A to Z, then the digits, so the text's 0 is Type52. Row 4 is the
        // one left over and must not appear.
        string[][] tiles = [["0", "Empty", "Empty", "Empty", "Empty", "Top", "Empty"], ["1", "Ground", "Type0", "Ground_Item", "Type7", "Ground", "Empty"], ["2", "Ground", "Empty", "Big", "Empty", "FixJump", "Empty"], ["3", "Ground", "Type52", "LiveMove", "Empty", "Cover", "Empty"], ["4", "Big", "Empty", "Big", "Empty", "Big", "Empty"]];
        var export = Export([.. Enumerable.Range(0, 7).Select(i => ("tilediff_" + i, (IEnumerable<string[]>)tiles)), ("ItemData", [["city_park_0", "1, H, 3, B"]]), ("MapDiffData", [["city_park_0", "1", "0", "0", "0", "0", "0", "0"]])]);
        using var play = Play.Start();
        var (written, exported) = (Maps.Read(text), Maps.Read("").Take(export));
        // Only one bundle has a share, so both sides must draw the same one. Cast lays the cells
        // out in a single row to compare them one by one.
        Assert.Equal(written.Draw("city_park_0").Cast<Cell>(), exported.Draw("city_park_0").Cast<Cell>());
        // The item list is read in pairs of place and letter: H at 1 gives Hearts, B at 3 gives
        // Bike, and place 2, which is not listed, gives null.
        Assert.Equal([EItemType.Hearts, null, EItemType.Bike], Enumerable.Range(1, 3).Select(i => exported.ItemFor("city_park_0", i)));
    }

    [Fact]
    public void An_exported_boss_has_a_strength_and_four_attacks_for_either_mode()
    {
        // Column 1 holds the easy strength and column 5 the hard one, both taken from the first
        // row: 100 and 150. Columns 2 to 4 are the easy attack and 7 to 9 the hard one, so the
        // last row, with i = 3, gives (4, 2, 4.5) and (8, 1.5, 8).
        var rows = Export(("City_Boss", Enumerable.Range(0, 4).Select(i => new[] { $"{i}", $"{100 + i}", $"{1 + i}", "2", "4.5", $"{150 + i}", "0", $"{5 + i}", "1.5", "8", "0" }))).Rows("City_Boss");
        var (easy, hard) = (BossTable.Of(rows, isHard: false), BossTable.Of(rows, isHard: true));
        Assert.Equal((100, 150, 4), (easy.Hp, hard.Hp, easy.Patterns.Length));
        Assert.Equal((new BossPattern(4, 2, 4.5f), new BossPattern(8, 1.5f, 8)), (easy.Patterns[3], hard.Patterns[3]));
    }

    [Fact]
    public void Tables_in_a_folder_begin_as_the_games_own_and_count_instead_of_them()
    {
        string folder = Directory.CreateTempSubdirectory().FullName, city = Path.Combine(folder, "Zoomkin_Boss_City.json");
        using var play = Play.Start(new() { Settings = new Dictionary<string, string> { ["tables"] = folder } });
        void Load()
        {
            play.Go("TempLoading");
            play.Until(() => Scenes.Name == "ZoomkinContentSelect", "all are read");
        }
        Load();
        string maps = File.ReadAllText(Path.Combine(folder, "Zoomkin_Map.json"));
        // Reading the written file and writing it again must give the same text, or something
        // would be lost on the way through the folder.
        Assert.Equal(maps, Maps.Read("").Take(new(maps)).Write());
        // The strength is changed from 100 to 30 and takes effect with the second Load. A hit of
        // 15 then leaves exactly half, which could not come from the game's own 100.
        File.WriteAllText(city, File.ReadAllText(city).Replace("\"100\"", "\"30\""));
        Load();
        // The folder can go before the fight, because the tables have been read while loading.
        Directory.Delete(folder, recursive: true);
        play.Go("ZoomkinBoss");
        var boss = ((BossScene)Scenes.Current!).Boss;
        boss.DecreaseHp(15);
        Assert.Equal(0.5f, boss.HpPer);
    }

    /// <summary>Whoever works on a table leaves it half done, too.</summary>
    [Theory]
    [InlineData(@"\d+", "99999999999")]
    [InlineData(@"\[[^\[\]]*\]", "[]")]
    [InlineData(@"^[\s\S]*$", "null")]
    public void Where_a_table_cannot_be_read_the_games_own_counts(string what, string becomes)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        using var play = Play.Start(new() { Write = _ => { }, Settings = new Dictionary<string, string> { ["tables"] = folder } });
        // The first pass lets the game write its tables and then spoils them; the second one loads
        // the spoiled files. The three cases put in a number too large for an int, empty the
        // innermost arrays, or leave nothing but null.
        for (int i = 0; i < 2; i++)
        {
            play.Go("TempLoading");
            play.Until(() => Scenes.Name == "ZoomkinContentSelect", "all are read");
            foreach (string file in Directory.GetFiles(folder)) File.WriteAllText(file, Regex.Replace(File.ReadAllText(file), what, becomes));
        }
        Directory.Delete(folder, recursive: true);
        play.Go("ZoomkinMap");
        play.Wait(12);
        play.Go("ZoomkinBoss");
        Assert.Equal(1, ((BossScene)Scenes.Current!).Boss.HpPer);
    }

    [Fact]
    public void A_table_that_asks_for_too_much_is_cut_to_what_fits()
    {
        using var play = Play.Start();
        var grid = new WarningGrid();
        // Of 99 wanted bands the grid grants 8 from above and 4 from the side at size 1. At size 3
        // only 2 fit into the same 8 columns, as a third would need 9.
        Assert.Equal((8, 4, 2), (grid.Pick(1, Enumerable.Repeat(Side.Up, 99)).Count, grid.Pick(1, Enumerable.Repeat(Side.Left, 99)).Count, grid.Pick(3, Enumerable.Repeat(Side.Down, 99)).Count));
    }
}
