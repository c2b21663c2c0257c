namespace Lumipa.Bakery;

/// <summary>A wall or a floor. A new one is drawn across the old one like a curtain.</summary>
public sealed class ContentCustomizeWall(Picture picture) : Component
{
    const float Seconds = 0.39f;
    readonly Sprite main = new(picture), sub = new(picture);
    readonly Mask mask = Mask.Box(picture.Area);
    readonly Node window = new("window");

    protected override void OnCreate()
    {
        window.Add(mask);
        Node.Add(new Node("old") { sub }.Hidden(), window, new Node("new") { main });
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
