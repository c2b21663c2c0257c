namespace Lumipa.Runner;

/// <summary>A hedge, a heap of snow: the hero runs behind it, and it rustles. It hurts nobody.</summary>
public sealed class CoverObstacle : Component
{
    const float Near = 0.9f;
    bool hasRustled;

    public required HeroWorld World { get; init; }
    public required Node Hero { get; init; }

    protected override void OnCreate() => Node.Add(new Sprite("runner/run/block:" + World.Name) { Order = PlayerBody.Order + 1 });

    protected override void OnUpdate()
    {
        if (!hasRustled && Vector2.Distance(Hero.Position, Node.WorldPosition) < Near) CoverEvent();
    }

    void CoverEvent()
    {
        hasRustled = true;
        Node.Squash(0.14f);
        Sounds.Play("run_cover");
    }
}
