namespace PlayKit;

/// <summary>For developers only: a small button that opens rows of helpers, each with a picture of what it brings.</summary>
public sealed class HelperMenu(IReadOnlyList<(Picture Look, Action Act)> helpers) : Component
{
    const float Size = 0.6f, Apart = 0.75f;
    const int InRow = 12;
    readonly Node row = new Node("row").Hidden();

    /// <summary>Below the way back, where no game has anything of its own.</summary>
    public Node AtEdge() => new("helpers") { new Anchor(Edge.TopLeft, 0.45f, -1.6f), this };

    protected override void OnCreate()
    {
        var sign = Button("cast/ui/button:info", () => row.Active = !row.Active);
        var drag = new CornerDrag(sign.Find<CustomUIButton>()!);
        drag.Left += OpenInwards;
        Node.Add(drag);
        Node.Add(sign);
        foreach (var (i, (look, act)) in helpers.Index())
        {
            var button = Button(look, act);
            button.Position = new Vector2(1 + i % InRow, -(i / InRow)) * Apart;
            row.Add(button);
        }
        Node.Add(row);
    }

    void OpenInwards(bool isRight, bool isLow) =>
        row.Position = new(isRight ? -Apart - row.Children.Max(b => b.Position.X) : 0, isLow ? -row.Children.Min(b => b.Position.Y) : 0);

    static Node Button(Picture look, Action act)
    {
        float size = Math.Max(look.Area.Width, look.Area.Height);
        var button = Buttons.Make(look, new Circle(size / 2), act);
        button.Need<Sprite>().Pivot = new(0.5f);
        return new Node("helper") { button.Sized(Size / size) };
    }
}
