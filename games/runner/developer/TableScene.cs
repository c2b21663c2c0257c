/*
 * Fetches the map table and one table for each world's boss into TableDrafts, one after the other,
 * and shows how far it is. Without a place to read from it only explains the setting; after any
 * fault it stays and lists what failed; otherwise it goes on to the heroes' room.
 */
namespace Lumipa.Runner;

/// <summary>For those who make maps and fights in a spreadsheet: reads all tables anew, and leads to the heroes' room, where they can be tried at once.</summary>
[Scene("TempLoading")]
public sealed class TableScene : Scene
{
    const float Shown = 1.5f;
    readonly Label loadingText = new("", 0.34f) { Color = Paint.Ink, Width = 11 };

    protected override void Build()
    {
        Add(new Node("text") { loadingText });
        Add(Buttons.Round("home", Edge.TopLeft, 0.75f, -0.75f, () => SceneChange.Home(), answersBackKey: true));
    }

    protected override void OnStart() => Run(LoadAll());

    async Flow LoadAll()
    {
        if (TableDrafts.Place is not { } place)
        {
            loadingText.Text = "LUMIPA_TABLES names a folder or a web address with the exports of a spreadsheet.";
            return;
        }
        // The map comes first, then the bosses in the order of their worlds. Own is the text that
        // TableDrafts puts where the file does not exist yet.
        var tables = HeroWorld.All.Select(BossBase.Of).Select(boss => (File: boss.TableFile, Own: boss.WriteTable())).Prepend(("Zoomkin_Map", Maps.Own().Write())).ToArray();
        var faults = new List<string>();
        foreach (var (i, (file, own)) in tables.Index())
        {
            loadingText.Text = $"{place}\n{i + 1} of {tables.Length}: {file}";
            // A fault does not stop the rest, and a table that fails keeps the draft read before,
            // if there was one.
            if (await TableDrafts.Instance.Load(file, own) is { } fault) faults.Add($"{file}: {fault}");
        }
        loadingText.Text = faults.Count == 0 ? $"{place}\nAll {tables.Length} tables are here." : string.Join('\n', faults);
        if (faults.Count > 0) return;
        await Seconds(Shown);
        SceneChange.To(HeroScenes.Room);
    }
}
