namespace Shell;

/// <summary>Thin colour grows denser with each pass. What was sprayed on a sheet is kept as a saved value and comes back; a photo shows all that is seen.</summary>
public sealed class SprayCorner : Corner
{
    const string Key = "sketch";
    const float Thin = 0.12f;
    static readonly Vector2 photoSize = new(320, 180), size = new(0.96f, 0.64f);
    static readonly Color[] colours = [Paint.Pink, Paint.Teal, Paint.Violet];
    readonly Surface sheet = new(size.X, size.Y);
    readonly Tool can = new() { StaysWhereDropped = true, ShowsWay = true, IsReady = true };
    readonly Pen pen;
    readonly Node photo = new Node("photo", 4.1f, 0.5f).Turned(-5);

    int taken;

    public SprayCorner() => pen = new() { Paper = sheet, Width = 0.5f };

    /// <summary>The saved form of a sheet.</summary>
    sealed record Sketch(List<Dot> colorList);
    sealed record Dot(float r, float g, float b, float a);

    public override string Title => "Pen, Surface.Colors, Shot";
    public override string Task => "Spray, keep it, spray over it and bring it back";

    protected internal override void Build()
    {
        Add(new Node("paper", -1.6f, -0.2f) { new Drawing(size.X, size.Y, p => p.Box(Rect.Around(default, size), Color.White, 0.03f)), new Node("sheet") { sheet } }.Sized(4.6f));
        Add(new Node("nozzle", 1.5f, 0.9f) { can, pen, new Circle(0.8f) { Offset = new(0.9f, -0.5f) }, new Node("look", 0.9f, -0.6f) { new Sprite("cast/things/can") { Order = 1 } } });
        can.Taken += () => pen.Color = colours[taken++ % colours.Length].Fade(Thin);
        Add(photo);
        foreach (var (i, (name, act)) in new (string, Action)[] { ("Keep", Keep), ("Bring back", BringBack), ("Photo", TakePhoto) }.Index())
            Add(WideButton.Make(name, act, "violet").Sized(0.8f).Moved(-3.2f + i * 3.2f, -2.5f));
    }

    void Keep() => SavedJson.Save(Key, new Sketch([.. sheet.Colors.Select(c => new Dot(c.R, c.G, c.B, c.A))]));
    void BringBack() => sheet.Colors = [.. SavedJson.Load(Key, () => new Sketch([])).colorList.Select(d => new Color(d.r, d.g, d.b, d.a))];

    void TakePhoto()
    {
        photo.Clear();
        if (Picture.Read(Game.Current.Shot((int)photoSize.X, (int)photoSize.Y)) is { } seen) photo.Add(new Node("print") { new Sprite(seen) { Pivot = new(0.5f) } });
    }

    public override void Try(Play play)
    {
        void Spray(float y) { play.Press(can); play.Move(new(-3, y)); play.Move(new(0, y)); play.Release(); }
        Spray(0.6f);
        play.Tap(play.The<CustomUIButton>("Keep"));
        Spray(-0.8f);
        float more = sheet.Done;
        play.Tap(play.The<CustomUIButton>("Bring back"));
        play.Tap(play.The<CustomUIButton>("Photo"));
        play.Wait(0.3f);
        play.Picture("sandbox_sketch");
        Check(sheet.Done > 0 && sheet.Done < more, "only what was kept is there again");
    }
}
