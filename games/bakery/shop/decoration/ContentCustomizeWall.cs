namespace Lumipa.Bakery;

/// <summary>A wall or a floor. A new one is drawn across the old one like a curtain.</summary>
public sealed class ContentCustomizeWall : Piece
{
    const float Seconds = 0.39f;
    readonly Sprite main, sub;
    readonly Mask mask;
    readonly Node window;

    public ContentCustomizeWall(string picture, float y, int order) : base(0, y)
    {
        main = new(picture) { Order = order + 1 };
        sub = new(picture) { Order = order };
        var area = main.Area;
        mask = Mask.Box(area);
        window = new("window") { mask };
        Add(new Node("old") { sub });
        Add(window);
        Add(new Node("new") { main });
        sub.Node.Active = false;
    }

    /// <summary>What is seen of it.</summary>
    public Sprite Picture => main;

    public async Flow SetSprite(Toybox.Picture sprite, bool effect)
    {
        (sub.Picture, main.Picture) = (main.Picture, sprite);
        if (!effect) return;
        sub.Node.Active = true;
        main.ShowIn(mask);
        window.Scale.X = 0;
        await window.Animate().ScaleX(1, Seconds);
        main.ShowIn(null);
        sub.Node.Active = false;
    }
}
