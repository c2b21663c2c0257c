using System.Text.RegularExpressions;
namespace Shell;

/// <summary>Asks a grown-up to accept the terms and the privacy policy, each with a box to tick. The splash asks the same in a popup; consent given in either place counts for both.</summary>
[Scene("2.Consent")]
public sealed partial class PrivacyPolicyScene : Scene
{
    public const string Id = "privacy_policy_scene_player_prefabs_id";
    const float FirstRow = 0.75f, Spacing = 1.15f;
    static readonly Rect panel = Rect.Around(new(0, -0.75f), new(9, 5.2f));
    readonly List<Sprite> ticks = [];
    Node button = null!;

    public override float AloneFor => float.PositiveInfinity;

    protected override void Build()
    {
        var data = ServerManager.Instance.initResponse?.data;
        // The names of both documents stand in the text that links to them; here each begins a line.
        string[] names = [.. LinkName().Matches(LocalizeResourceManager.GetStringByKey("terms")).Select(m => char.ToUpperInvariant(m.Value[1]) + m.Value[2..^1])];
        Add(Crowd.Build(panel));
        Add(new Node("panel", panel.Center.X, panel.Center.Y) {
            new SortGroup { Order = Shelf.Menu },
            new Panel("cast/ui/panel:violet", new(0.5f, 0.5f)) { Size = panel.Size },
            new Node("title", 0, 1.65f) { new Label(LocalizeResourceManager.GetStringByKey("notice"), 0.42f) { Color = Paint.Violet } },
            Row(names[0], FirstRow, data?.service_url), Row(names[1], FirstRow - Spacing, data?.privacy_url),
            (button = WideButton.Make(LocalizeResourceManager.GetStringByKey("confirm"), OnButtonConfirm).Moved(0, -1.5f)),
        });
        Refresh();
    }

    /// <summary>A box to tick, the document's name, and a button that opens it.</summary>
    Node Row(string name, float y, string? url)
    {
        var tick = new Sprite("cast/ui/tick") { Color = Color.Clear };
        ticks.Add(tick);
        var box = new Node("box", -3.4f, 0) { new Sprite("cast/ui/slot") { Pivot = new(0.5f) }, new Box(1.3f, 1.3f), new Node("tick") { tick } }.Sized(0.75f);
        var input = new CustomUIButton { pressAllowElapsedMilliSec = 0 };
        input.onComplete += () =>
        {
            tick.Color = tick.Color.A > 0 ? Color.Clear : Color.White;
            Refresh();
        };
        box.Add(input);
        return new Node(name, 0, y) {
            box, new Node("words", -2.6f, 0) { new Label(name, 0.36f) { Align = TextAlign.Left, Color = Paint.Ink, Width = 4.6f } },
            Buttons.Make("cast/ui/button:info", new Circle(0.5f), () => Parentgate.OpenPage(url), Layers.World).Sized(0.8f).Moved(3.25f, 0),
        };
    }

    void Refresh()
    {
        bool isReady = ticks.TrueForAll(t => t.Color.A > 0);
        button.Need<CustomUIButton>().Interactable = isReady;
        button.Alpha = isReady ? 1 : 0.45f;
    }

    void OnButtonConfirm()
    {
        button.Need<CustomUIButton>().Interactable = false;
        Saved.Set(Id, 1);
        SceneChange.To("3.Home");
    }

    [GeneratedRegex(@"\[[^\]]+\]")] private static partial Regex LinkName();
}
