namespace PlayKit;

/// <summary>A wall or a floor. A new one is drawn across the old one like a curtain.</summary>
public sealed class ChangingWall(Picture picture) : Component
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

    /// <summary>Changes at once, or before the child's eyes.</summary>
    public async Flow Change(Toybox.Picture to, bool isSeen = true)
    {
        (sub.Picture, main.Picture) = (main.Picture, to);
        if (!isSeen) return;
        sub.Node.Active = true;
        main.ShowIn(mask);
        window.Scale.X = 0;
        await window.Animate().ScaleX(1, Seconds);
        main.ShowIn(null);
        sub.Node.Active = false;
    }
}
