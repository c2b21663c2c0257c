namespace Purlo.Module;

/// <summary>Words in a window of a certain height: a finger pulls up what does not fit, and a small bar tells how much there is.</summary>
sealed class LongText : Component
{
    const float Highest = 3, Air = 0.3f, Bar = 0.09f;
    readonly Label words;
    readonly Node page = new("page");
    readonly Mask window;
    readonly UserInput hand = new() { useClick = true };
    readonly Box area = new(0, 0);
    float grip;

    public LongText(Label words)
    {
        this.words = words;
        window = Mask.Box(words.Width + 2 * Air, Highest);
    }

    public Vector2 Size => Hidden > 0 ? new(words.Area.Width + 4 * Air, Highest) : words.Area.Size;
    float Hidden => Math.Max(0, words.Area.Height - Highest);

    protected override void OnCreate()
    {
        Node.Add(window, area, hand);
        Node.Add(new Drawing(words.Width + 2 * Air, Highest, DrawBar));
        page.Add(words);
        Node.Add(page);
        page.Position.Y = -1000;       // first its beginning is seen
        hand.onPress += _ => grip = page.Position.Y - Pointer.Position.Y / Node.WorldScale.Y;
        hand.onDrag += _ => page.Position.Y = grip + Pointer.Position.Y / Node.WorldScale.Y;
    }

    protected override void OnUpdate()
    {
        bool isLong = Hidden > 0;
        hand.Interactable = isLong;
        (area.Width, area.Height) = isLong ? (words.Width, Highest) : (0, 0);
        if (words.Mask is not null != isLong) words.Mask = isLong ? window : null;
        page.Position.Y = Math.Clamp(page.Position.Y, -Hidden / 2, Hidden / 2);
    }

    void DrawBar(Painter painter)
    {
        if (Hidden == 0) return;
        float length = Highest * Highest / words.Area.Height, top = Highest / 2 - (page.Position.Y + Hidden / 2) / Hidden * (Highest - length);
        painter.Box(new Rect(words.Area.Width / 2 + Air, top - length, Bar, length), Define.INACTIVE_TEXT_COLOR.Fade(0.6f), Bar / 2);
    }
}
