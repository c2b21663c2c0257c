namespace Purlo.Module;

/// <summary>Something that can hide the whole screen. Its node is shown only while it does.</summary>
abstract class Cover : Component
{
    /// <summary>What a loading picture wears, if not what the game has.</summary>
    public LoadingLook Look { get; set; } = LoadingLook.Current;

    /// <summary>Hides the screen.</summary>
    public abstract Flow Close();

    /// <summary>Shows the screen again.</summary>
    public abstract Flow Open();
}

/// <summary>The screen turns into one colour. A firefly crosses it, so that there is something to follow until the next scene is seen.</summary>
sealed class Fade : Cover
{
    const float Seconds = 1, NightFalls = 3, Outside = 1, Bob = 0.45f;
    readonly Veil veil = new() { Group = Layers.Cover };
    readonly Node wings = new("wings") { Picture("framework/ui/screen/firefly#wings") }, body = new("body");
    readonly Node firefly = new("firefly") { new Particles(Effects.Trail() with { Colors = [Paint.Yellow, Paint.Orange, Paint.Pink] }) { Group = Layers.Cover } };

    public bool IsNight { get; set; }

    static Sprite Picture(string name) => new(name) { Group = Layers.Cover };

    protected override void OnCreate()
    {
        Node.Add(veil);
        body.Add(wings);
        body.Add(Picture("framework/ui/screen/firefly#body"));
        firefly.Add(body);
        Node.Add(firefly);
    }

    public override async Flow Close()
    {
        float seconds = IsNight ? NightFalls : Seconds;
        veil.Color = IsNight ? Paint.Plum : Color.White;
        Cross(seconds + Seconds);
        Node.Alpha = 0;
        await Node.FadeTo(1, seconds).Ease(Linear);
    }

    public override async Flow Open() => await Node.FadeTo(0, Seconds).Ease(Linear);

    void Cross(float seconds)
    {
        float edge = Game.Current.View.Width / 2 + Outside;
        firefly.Position = new(-edge, -Bob);
        firefly.MoveX(edge, seconds).Ease(InOutSine);
        body.Position = Vector2.Zero;
        body.Animate().MoveBy(0, 2 * Bob, 0.4f).Ease(InOutSine).MoveBy(0, -2 * Bob, 0.4f).Ease(InOutSine).Loop();
        wings.Scale = Vector2.One;
        wings.Animate().ScaleTo(new Vector2(1, 0.5f), 0.06f).ScaleTo(new Vector2(1, 1), 0.06f).Loop();
    }
}

/// <summary>A window closes over one point of the scene. Then the game's wall fades away, or the window opens again.</summary>
sealed class FocusMask : Cover
{
    const float Closing = 1.5f, Opening = 1, Wide = 10, Resting = 1.6f, LongestJoy = 6;
    const string ClosingSound = "fall_down-5";
    readonly LoadingWall wall = new() { Group = Layers.Cover };
    readonly Node window = new("window");

    /// <summary>The point of the scene that stays visible longest.</summary>
    public Vector2 MaskPos { get; set; }

    /// <summary>The window rests round that point as long as this lasts.</summary>
    public Func<Wait>? Joy { get; set; }

    /// <summary>The corners of the window, some 1 from its middle; without them it is round.</summary>
    public Vector2[]? Corners { get; set; }

    /// <summary>Where it opens again, instead of the wall fading away.</summary>
    public Vector2? OpensAt { get; set; }

    protected override void OnCreate() => Node.Add(new Node("wall") { wall }, window);

    void Cut()
    {
        const float Rim = 0.06f;
        var hole = Corners is { } corners ? Mask.Polygon(corners) : Mask.Circle(1);
        var rim = new Drawing(2.2f, 2.2f, p =>
        {
            if (Corners is { } corners) p.Line([.. corners, corners[0]], Rim, Color.White.Fade(0.6f));
            else p.Ring(Vector2.Zero, 1, Rim, Color.White.Fade(0.6f));
        }) { Group = Layers.Cover };
        window.Clear();
        window.Add(new Node("hole") { hole, rim });
        wall.ShowOutside(hole);
    }

    public override async Flow Close()
    {
        Node.Alpha = 1;
        wall.Look = Look;
        Cut();
        float widest = LookAt(MaskPos);
        Run(wall.GetReady());
        Speaker.Play(SoundLibrary.Find(ESoundType.UI, ClosingSound)[0], delay: 0.4f, volume: 0.7f);
        if (Joy is not { } joy)
        {
            await Node.Value(widest, 0, Closing, Widen).Ease(InOutCubic);
            return;
        }
        await Node.Value(widest, Resting, 0.5f, Widen);
        await Any(joy(), Seconds(LongestJoy));
        await Node.Value(Resting, Resting * 1.25f, 0.3f, Widen);
        await Node.Value(Resting * 1.25f, 0, 0.2f, Widen);
    }

    void Widen(float radius) => window.Scale = new(radius);

    /// <summary>Brings the window over a point of the scene and tells how large it is when it hides nothing: near a corner wider, or the far side would vanish at once.</summary>
    float LookAt(Vector2 place)
    {
        window.Position = Game.Current.Camera.ToLocal(place);
        return Math.Max(Wide, (Vector2.Abs(window.Position) + Game.Current.View.Size / 2).Length()) / (Corners?.Min(c => c.Length()) ?? 1);
    }

    public override async Flow Open()
    {
        if (OpensAt is { } place) await Node.Value(0, LookAt(place), Opening, Widen).Ease(InCubic);
        else await Node.FadeTo(0, Opening).Ease(Linear);
    }
}
