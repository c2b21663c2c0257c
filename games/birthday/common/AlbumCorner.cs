namespace Lumipa.Birthday;

/// <summary>The album looks in at the upper right corner and takes a photo.</summary>
public sealed class AlbumCorner : Component
{
    const float Inside = 2.1f;
    readonly Node icon = new("icon") { new Sprite("cast/ui/button:book") { Group = Layers.Interface } };

    protected override void OnCreate() => Node.Add(new Node("album") { new Anchor(Edge.TopRight, 1.2f, -0.85f), icon });

    /// <summary>The photo flies into it, and is gone.</summary>
    public async Flow Take(Node print, string sound)
    {
        icon.MoveX(-Inside, 0.5f).Ease(OutBack);
        await Seconds(0.4f);
        Sounds.Play(sound);
        var goal = icon.Parent!.WorldPosition - new Vector2(Inside, 0);
        print.TurnBy(-14, 0.8f);
        print.ScaleTo(0.14f, 0.8f).Ease(InQuad);
        await print.ArcTo(goal, 0.9f, 0.8f);
        print.Destroy();
        Effects.Play(Effects.Sparkle(size: 1), goal, group: Layers.Interface);
        icon.Squash(0.2f);
        await Seconds(0.6f);
        await icon.MoveX(0, 0.4f).Ease(InBack);
    }
}
