namespace Lumipa.Runner;

/// <summary>The small friend that each hero can call: a thundercloud, a whirlwind, a snow cloud, a flame. It enjoys its work.</summary>
public sealed class HeroPower(EHeroKind hero) : Component
{
    static readonly string[] kinds = ["thunder", "wind", "ice", "fire"];
    readonly Node body = new("body");

    public static string KindOf(EHeroKind hero) => kinds[(int)hero];

    public required int Order { get; init; }

    protected override void OnCreate()
    {
        body.Add(new Sprite("runner/common/weather:" + KindOf(hero)) { Order = Order });
        Node.Add(body.Hidden());
    }

    public Tween Come(float size) => body.PopIn(size, 0.3f);
    public Tween Go() => body.PopAway(0.3f);

    /// <summary>What it throws reaches from it to a point of the scene, for a moment.</summary>
    public void Strike(Vector2 place, float wide = 1)
    {
        Vector2 from = Node.WorldPosition, way = place - from;
        var bolt = new Node("bolt", from.X, from.Y) { new Sprite("runner/common/bolt:" + KindOf(hero)) { Order = Order - 1 } }.Turned(way.Angle());
        bolt.Scale = new(way.Length(), wide);
        Scenes.Current!.Node.Add(bolt);
        bolt.Animate().Wait(0.08f).FadeTo(0, 0.18f).OnDone(bolt.Destroy);
        body.Squash(0.2f);
    }
}
