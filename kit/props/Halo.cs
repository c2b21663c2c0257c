namespace PlayKit;

/// <summary>Light that turns behind something worth looking at.</summary>
public sealed class Halo : Component
{
    const float Coming = 0.6f, Going = 0.4f, DegreesASecond = 25;
    readonly Node light = new("light");

    public int Order { get; init; }
    public int Group { get; init; } = Layers.World;

    protected override void OnCreate()
    {
        light.Add(new Sprite("cast/things/halo") { Order = Order, Group = Group });
        Node.Add(light.Hidden());
    }

    /// <summary>Appears around a point of the scene, or where it is laid out; over when it is there.</summary>
    public Tween Come(Vector2? place = null, float size = 1)
    {
        light.WorldPosition = place ?? Node.WorldPosition;
        return light.PopIn(size, Coming);
    }

    public async Flow Leave()
    {
        await light.PopAway(Going);
    }

    protected override void OnUpdate() => light.Turn -= DegreesASecond * Clock.Step;
}
