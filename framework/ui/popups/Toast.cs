namespace Purlo.Module;

/// <summary>A few words in a dark box that fade away by themselves and block nothing.</summary>
sealed class Toast(string message, float seconds) : Component
{
    const float Fading = 1, Widest = 9;

    protected override void OnCreate()
    {
        var label = new Label(message, Define.TOAST_FONT_SIZE) { Color = Define.TOAST_TEXT_COLOR, Width = Widest };
        var box = label.Area.Size + new Vector2(0.8f, 0.4f);
        Node.Add(new Drawing(box.X, box.Y, p => p.Box(Rect.Around(Vector2.Zero, box), Define.TOAST_BACKGROUND_COLOR, 0.3f)));
        Node.Add(label);
        Node.Add(new Anchor(Edge.Bottom, 0, Define.TOAST_BOTTOM_PADDING));
    }

    protected override void OnStart() => Run(Show());

    async Flow Show()
    {
        await Seconds(seconds);
        await Node.FadeTo(0, Fading).Ease(Linear);
        Node.Destroy();
    }
}
