namespace Cast;

/// <summary>
/// All characters, one after another, each with all its movements at once and its clothes in turn.
/// A touch on one shows it large, a touch beside them brings the next character. Below stand the names that lack a movement.
/// </summary>
[Scene("cast")]
public sealed class CastScene : Scene
{
    const float PageTime = 10, Large = 5.6f;

    readonly Node sheet = new("sheet"), large = new("large") { new SortGroup { Order = 1 } };
    readonly Label title = new("", 0.3f) { Color = Paint.Ink, Width = 12.2f, Height = 0.45f }, missing = new("", 0.18f) { Color = Paint.Red, Width = 12 };
    readonly List<(Rect Place, string Clip, string? Skin)> cells = [];
    int shown = -1;

    public string Character => Gallery.All[shown];

    protected override void Build()
    {
        Add(new Node("title", 0, 3.35f) { title });
        Add(new Node("missing", 0, -3.45f) { missing });
        Add(sheet);
        Add(large);
        Show(0);
    }

    protected override void OnStart()
    {
        Game.Current.Pointer.Pressed += Touch;
        Game.Current.Pointer.Released += LetGo;
        Run(Turn());
    }

    protected override void OnDestroy()
    {
        Game.Current.Pointer.Pressed -= Touch;
        Game.Current.Pointer.Released -= LetGo;
    }

    async Flow Turn()
    {
        while (true)
        {
            int now = shown;
            await Any(Seconds(PageTime), Until(() => shown != now));
            if (shown == now) Show(shown + 1);
        }
    }

    /// <summary>Puts one character with all its movements on the sheet.</summary>
    public void Show(int character)
    {
        shown = character % Gallery.All.Count;
        Clear(sheet);
        cells.Clear();
        var model = new Puppet(Character);
        var clips = model.Library.Clips.ToList();
        int columns = (int)MathF.Ceiling(MathF.Sqrt(clips.Count * 2.8f)), rows = (clips.Count + columns - 1) / columns;
        var cell = new Vector2(12.6f / columns, 6.4f / rows);
        for (int i = 0; i < clips.Count; i++)
        {
            var corner = new Vector2(-6.3f + i % columns * cell.X, 3.1f - (i / columns + 1) * cell.Y);
            string? skin = model.Skins.Count > 0 ? model.Skins[i % model.Skins.Count] : null;
            cells.Add((new(corner.X, corner.Y, cell.X, cell.Y), clips[i].Name, skin));
            sheet.Add(Actor(clips[i].Name, skin, corner + new Vector2(cell.X / 2, 0.18f), Math.Min(cell.Y * 0.68f, cell.X * 1.1f)));
            sheet.Add(new Node("name", corner.X + cell.X / 2, corner.Y + 0.07f) { new Label(clips[i].Name, 0.11f) { Color = Paint.Navy, Width = cell.X } });
        }
        title.Text = $"{Character[(Character.LastIndexOf('/') + 1)..]}: {string.Join(", ", model.Skins)}";
        string[] lost = [.. Lost(model)];
        missing.Text = lost.Length == 0 ? "" : "no movement for: " + string.Join(", ", lost);
    }

    Node Actor(string clip, string? skin, Vector2 place, float height)
    {
        var puppet = new Puppet(Character) { Skin = skin, Height = height };
        puppet.Play(clip, loop: true);
        return new Node(clip, place.X, place.Y) { puppet };
    }

    /// <summary>Names of the tables that lead to no movement.</summary>
    public static IEnumerable<string> Lost(Puppet puppet) => puppet.Library.Names.Where(n => !n.Contains('*') && !puppet.Has(n));

    void Touch()
    {
        int i = cells.FindIndex(c => c.Place.Contains(Pointer.Position));
        if (i < 0) Show(shown + 1);
        else large.Add(new Node("large") { Backdrop, Actor(cells[i].Clip, cells[i].Skin, new(0, -Large / 2), Large) });
    }

    void LetGo(bool isCancelled) => Clear(large);

    static Drawing Backdrop => new(12.8f, 7.2f, p => p.Box(Rect.Around(Vector2.Zero, new(12.8f, 7.2f)), Paint.Cream.Fade(0.9f)));

    static void Clear(Node node)
    {
        node.Clear();
    }

    [PlayThrough("cast")]
    public static void PlayAll(Play play)
    {
        play.Go("cast");
        var scene = (CastScene)Scenes.Current!;
        for (int i = 0; i < Gallery.All.Count; i++)
        {
            scene.Show(i);
            play.Wait(1);
            play.Picture("cast_" + scene.Character[(scene.Character.LastIndexOf('/') + 1)..]);
        }
    }
}
