namespace Purlo.Module;

/// <summary>The little star that hops while something loads, or what a game shows in its place.</summary>
sealed class LoadingStar : Component
{
    const int Pictures = 6;
    readonly Sprite sprite = new("cast/ui/loading") { Group = Layers.Cover };

    protected override void OnCreate() => Node.Add(sprite);
    protected override void OnUpdate()
    {
        var look = LoadingLook.Current;
        sprite.Picture = look.Friend.Dressed(((int)(Game.Current.Ticks * look.FrameRate / Clock.Rate) % Pictures).ToString());
    }
}
