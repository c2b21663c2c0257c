namespace Purlo.Module;

/// <summary>The little star that hops while something loads, or what a game shows in its place.</summary>
sealed class LoadingStar : Component
{
    readonly Sprite sprite = new("cast/ui/loading") { Group = Layers.Cover };

    public LoadingLook Look { get; set; } = LoadingLook.Current;

    protected override void OnCreate() => Node.Add(new Node("friend") { sprite });

    protected override void OnUpdate()
    {
        sprite.Picture = Look.Friend.Dressed(((int)(Game.Current.Ticks * Look.FrameRate / Clock.Rate) % Look.Pictures).ToString());
        if (Look.Tall is not { } tall) return;
        float scale = tall / sprite.Picture.Size.Y;
        (sprite.Node.Scale, sprite.Node.Position) = (new(scale), new(0, -scale * sprite.Picture.Area.Y));
    }
}
