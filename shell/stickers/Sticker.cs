namespace Shell;

/// <summary>A sticker in the hand or on the map. It looks the way it is moved.</summary>
public sealed class Sticker : Component
{
    const int MAX_LAYER_ORDER = 900;
    const int Coarse = 4;
    const float Size = 1.9f, Rim = 0.06f;
    const float STICKER_DISTANCE_LIMIT = 0.05f, TWEEN_STICKER_ATTACH_SCALE_VALUE = 1.2f, TWEEN_STICKER_ATTACH_DURATION = 0.1f;
    readonly Sprite sprite;
    readonly float fit;
    readonly int map;
    float lastX;

    /// <summary>Cut out with a white rim, and as large as all the others.</summary>
    public Sticker(StickerResourceData info, int map)
    {
        (Info, this.map) = (info, map);
        Picture picture = info.PictureOn(map);
        fit = Size / Math.Max(picture.Size.X, picture.Size.Y);
        sprite = new(picture.Outline(Rim / fit, Color.White)) { Pivot = new(0.5f) };
    }

    public StickerResourceData Info { get; }
    public required StickerPanel Panel { get; init; }
    public UserInput Input { get; private set; } = null!;

    /// <summary>Where it was stuck; none while it is in the hand. In a window of another shape it may be seen elsewhere.</summary>
    public Vector2? Place { get; set; }

    /// <summary>Its size at rest: it only turns to the left or to the right.</summary>
    public Vector2 AtRest => new(MathF.Sign(Node.Scale.X), 1);

    /// <summary>Its place among the stickers of the map; in the hand it lies in front of everything.</summary>
    public int Layer { get => sprite.Order; set => (sprite.Order, sprite.Group) = (value, value == MAX_LAYER_ORDER ? Layers.Interface : Layers.World); }

    protected override void OnCreate()
    {
        Node.Add(Outline(Info.PictureOn(map)));
        Node.Add(new Node("picture") { sprite }.Sized(fit));
        Input = Node.With(new UserInput { useDrag = true });
        Input.onPress += _ => Hold();
        Input.onDrag += _ => Turn();
        Input.onRelease += _ => Panel.OnReleaseSticker(this);
    }

    /// <summary>Between its legs and ears lies whoever is stuck below it.</summary>
    Polygon Outline(Picture picture) => new([.. picture.Around(Rim / fit).Where((_, i) => i % Coarse == 0).Select(p => (p - picture.Area.Center) * fit)]);

    void Hold()
    {
        Sounds.Play(Panel.Game.Sounds.Select);
        Node.KillTweens();
        Place = null;
        Node.Scale = AtRest;
        Layer = MAX_LAYER_ORDER;
        sprite.Node.PunchScale(0.12f * sprite.Node.Scale.X, 0.4f);
        lastX = Node.Position.X;
    }

    void Turn()
    {
        float way = Node.Position.X - lastX;
        if (MathF.Abs(way) < STICKER_DISTANCE_LIMIT) return;
        Node.Scale.X = way > 0 ? -1 : 1;
        lastX = Node.Position.X;
    }

    public void Pulse()
    {
        var size = AtRest;
        Node.Animate().ScaleTo(size * TWEEN_STICKER_ATTACH_SCALE_VALUE, TWEEN_STICKER_ATTACH_DURATION).ScaleTo(size, TWEEN_STICKER_ATTACH_DURATION);
    }
}
