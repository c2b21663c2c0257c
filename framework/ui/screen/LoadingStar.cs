namespace Purlo.Module;

/// <summary>The little star that hops while something loads.</summary>
sealed class LoadingStar : Component
{
    const float PicturesPerSecond = 10;
    static readonly Picture[] hop = Enumerable.Range(0, 6).Select(i => new Picture($"cast/ui/loading:{i}")).ToArray();
    readonly Sprite sprite = new(hop[0]) { Group = Layers.Cover };

    protected override void OnCreate() => Node.Add(sprite);
    protected override void OnUpdate() => sprite.Picture = hop[(int)(Game.Current.Ticks * PicturesPerSecond / Clock.Rate) % hop.Length];
}
