namespace Bench;

/// <summary>The crowd as a scene of nodes with tweens.</summary>
sealed class EnginePainter : ICrowdPainter
{
    readonly GameWindow window = new(new Game(new() { HasWindow = true, IsSilent = true }), "engine") { IsPaced = false };

    public EnginePainter(Crowd crowd)
    {
        var pictures = crowd.Pictures;
        foreach (var place in crowd.Places())
        {
            var at = window.Game.View.FromWindow(place.At);
            var node = new Node("sprite", at.X, at.Y) { new Sprite(pictures[place.Picture]) };
            node.Scale *= crowd.Pixels / View.PixelsPerUnit / pictures[place.Picture].Size.X;
            window.Game.Root.Add(node);
            node.Animate().TurnBy(360, 360 / place.Step / Clock.Rate).Ease(Eases.Linear).Loop();
        }
    }

    public void Frame() => window.Frame();
    public void Dispose() => window.Dispose();
}
