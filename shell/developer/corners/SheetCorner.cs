namespace Shell;

/// <summary>All that a scene can play, to be listened to: a row that has no sound is red.</summary>
public sealed class SheetCorner : Corner
{
    const int Columns = 3, Rows = 7;
    const float ButtonSize = 0.4f;
    static readonly Vector2 cell = new(3.8f, 0.5f), first = new(-3.8f, 0.6f);
    readonly TextField wanted = new(5, 0.75f, longest: 40, mostLines: 1) { Placeholder = "scene key" };
    readonly Node keys = new("keys");
    string? shown;

    public override string Title => "SoundSheets";
    public override string Task => "Write a part of a scene's name, and of a key: reception card";

    protected internal override void Build()
    {
        Add(new Node("wanted", 0, 1.35f) { wanted });
        Add(keys);
    }

    protected override void OnUpdate()
    {
        if (wanted.Text == shown) return;
        shown = wanted.Text;
        keys.Clear();
        string[] words = [.. shown.Split(' '), ""];
        if (SoundSheets.All.Order().FirstOrDefault(name => Has(name, words[0])) is not { } scene) return;
        var sheet = SoundSheets.Load(scene);
        sheet.Init();
        foreach (var (i, row) in sheet.soundSourceList.Where(row => Has(row.key, words[1])).Take(Columns * Rows).Index())
            keys.Add(WideButton.Make(row.key, () => Listen(row), row.HasClip() ? "green" : "red").Sized(ButtonSize).Moved(first.X + i % Columns * cell.X, first.Y - i / Columns * cell.Y));
    }

    static bool Has(string name, string part) => name.Contains(part, StringComparison.OrdinalIgnoreCase);

    static void Listen(SoundSource row)
    {
        SoundManager.Instance.StopAll();
        SoundManager.Instance[row.type].Play(row, delay: 0, loops: false, limit: -1, silent: false, ended: null);
    }

    public override void Try(Play play)
    {
        play.Game.Keys.Type("sandbox speech");
        play.Wait(0.1f);
        play.Tap(play.The<WideButton>("sandbox_speech"));
        Check(SoundManager.Instance[ESoundType.Narration].Find("sandbox_speech") is not null, "the line is heard");
    }
}
