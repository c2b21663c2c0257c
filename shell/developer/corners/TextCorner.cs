namespace Shell;

/// <summary>The same words and a treat in every language, each with letters the system has for it, and how wide they are in one line; beside them what this system speaks.</summary>
public sealed class TextCorner : Corner
{
    const int Columns = 3;
    const float LetterSize = 0.34f;
    static readonly string[] keys = ["exit_app", "update_latest", "review_interval", "internet_error"];
    readonly List<Label> labels = [], widths = [];
    readonly UserInput more = new() { useClick = true };
    int shown;

    public override string Title => "LocalizeResourceManager";
    public override string Task => "Touch for other words";

    protected internal override void Build()
    {
        Add(new Node("sheet") { more, new Box(11, 5) });
        foreach (var (i, language) in LocalizeResourceManager.Bundles.Index())
        {
            var label = new Label("", LetterSize) { Width = 3.3f, Height = 1.1f, Color = Paint.Ink };
            labels.Add(label);
            widths.Add(new("", 0.2f) { Color = Paint.Ink.Fade(0.6f) });
            Add(new Node(language, (i % Columns - 1) * 3.6f, 1.3f - i / Columns * 1.62f) { new Drawing(3.5f, 1.5f, p => p.Box(Rect.Around(Vector2.Zero, new(3.5f, 1.5f)), Color.White, 0.3f)) { Order = -1 }, label, new Node("width", 1.4f, -0.6f) { widths[i] } });
            Add(new Node("treat", (i % Columns - 1) * 3.6f - 1.6f, 1.95f - i / Columns * 1.62f) { new Sprite(LocalizeResourceManager.GetSpriteByName("treat", language).Outline(0.05f, Paint.Sand)) }.Sized(0.6f));
        }
        Add(new Node("own treat", -5.87f, 0.4f) { new LocalizeSetupSprite("treat") });
        Add(new Node("own words", -5.87f, -0.4f) { new LocalizeSetupText("confirm", LetterSize) { Width = 1, Color = Paint.Ink } });
        more.onPress += _ => Show(++shown);
        Show(0);
    }

    void Show(int number)
    {
        foreach (var (i, language) in LocalizeResourceManager.Bundles.Index())
        {
            string text = labels[i].Text = LocalizeResourceManager.GetStringByKey(keys[number % keys.Length], language);
            widths[i].Text = $"{new Label(text, LetterSize).Area.Width:0.0}";            // in one line: what is long here is long everywhere
        }
    }

    public override void Try(Play play)
    {
        foreach (string key in keys)
        {
            play.Picture("sandbox_text_" + key);
            play.Tap(more);
        }
        Check(labels.Select(l => l.Text).Distinct().Count() == labels.Count, "every language has words of its own");
    }
}
