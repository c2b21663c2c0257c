namespace Shell;

/// <summary>A sticker in the hand or on the map. It looks the way it is moved.</summary>
public sealed class Sticker : Component
{
    const int HeldOrder = 900;
    const float TurnWay = 0.05f, Rim = 0.05f;
    const float PulseSize = 1.2f, PulseSeconds = 0.1f;
    readonly Sprite sprite;
    float lastX;

    Sticker(StickerInfo info, Picture picture) => (Info, sprite) = (info, new Sprite(picture.Outline(Rim, Color.White)));

    public StickerInfo Info { get; }
    public required StickerPanel Panel { get; init; }
    public UserInput Input { get; private set; } = null!;
    public int Order { get => sprite.Order; set => sprite.Order = value; }

    public static Sticker Make(StickerInfo info, int map, StickerPanel panel)
    {
        var sticker = new Sticker(info, info.PictureOn(map)) { Panel = panel };
        var size = sticker.sprite.Size;
        _ = new Node(info.Name) { sticker, sticker.sprite, new Box(size.X * 0.8f, size.Y * 0.8f) };
        return sticker;
    }

    protected override void OnCreate()
    {
        Input = Node.With(new UserInput { useDrag = true });
        Input.onPress += _ => Hold();
        Input.onDrag += _ => Turn();
        Input.onRelease += _ => Panel.Drop(this);
    }

    void Hold()
    {
        Sounds.Play(Panel.Game.Sounds.Select);
        Node.KillTweens();
        Node.Scale = new(MathF.Sign(Node.Scale.X), 1);
        Order = HeldOrder;
        lastX = Node.Position.X;
    }

    void Turn()
    {
        float way = Node.Position.X - lastX;
        if (MathF.Abs(way) < TurnWay) return;
        Node.Scale.X = way > 0 ? -1 : 1;
        lastX = Node.Position.X;
    }

    public void Pulse()
    {
        var size = Node.Scale;
        Node.Animate().ScaleTo(size * PulseSize, PulseSeconds).ScaleTo(size, PulseSeconds);
    }
}
