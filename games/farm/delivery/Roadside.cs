namespace Lumipa.Farm;

/// <summary>An animal that strolls on the road, and hops aside when the truck comes.</summary>
sealed class Roadside(string animal, string skin, float height) : Component
{
    const float Shy = 2.2f, Calm = 3.4f, Aside = 0.85f;
    readonly Puppet puppet = new("cast/farm/" + animal) { Skin = skin, Height = height };
    readonly Node body = new("body");
    bool isAside;

    public required DeliveryCar Car { get; init; }

    protected override void OnCreate()
    {
        body.Add(puppet);
        body.Scale.X = Dice.Chance(0.5f) ? -1 : 1;
        Node.Add(body);
    }

    protected override void OnUpdate()
    {
        Node.Depth = -Node.Position.Y;
        var way = Node.Position + body.Position - Car.Node.Position;
        if (isAside ? way.Length() > Calm : way.Length() < Shy) Hop(way);
    }

    /// <summary>To the nearer side of the road, or back.</summary>
    void Hop(Vector2 way)
    {
        isAside = !isAside;
        body.JumpTo(isAside ? new(way.X < 0 ? -0.3f : 0.3f, way.Y < 0 ? -Aside : Aside) : Vector2.Zero, 0.7f, 0.45f);
        if (!isAside) return;
        Sounds.Play("delivery_1_" + animal);
        puppet.Play("joy");
    }
}
