namespace Purlo.Module;

/// <summary>Something comes from outside: the little star hops in front of the scene and counts dots. Nothing can be touched meanwhile.</summary>
sealed class LoadingSpriteNoBG : Component
{
    const float Radius = 1.7f, DotsEvery = 0.4f;
    readonly Node[] dots = [.. Enumerable.Range(-1, 3).Select(i => new Node("dot", i * 0.4f, -1) { new Drawing(0.24f, 0.24f, p => p.Circle(Vector2.Zero, 0.1f, Paint.Violet)) { Group = Layers.Cover } })];

    protected override void OnCreate()
    {
        Node.Add(new TouchShield());
        Node.Add(new Drawing(2 * Radius, 2 * Radius, p => p.Circle(Vector2.Zero, Radius, Paint.White.Fade(0.85f))) { Group = Layers.Cover });
        Node.Add(new Node("star", 0, -0.6f) { new LoadingStar() }.Sized(1.5f));
        Node.Add(dots);
    }

    protected override void OnUpdate()
    {
        int count = (int)(Clock.Time / DotsEvery) % (dots.Length + 1);
        foreach (var (i, dot) in dots.Index()) dot.Active = i < count;
    }
}
