namespace Lumipa.Farm;

/// <summary>A puddle in the road: the truck splashes through.</summary>
sealed class Puddle : Component
{
    const float Flat = -100;                            // everything else stands on the road
    static readonly Color water = Color.FromHex("#7CCBF2");

    protected override void OnCreate()
    {
        Node.Depth = Flat;
        Node.Add(new Sprite("farm/delivery/bump#puddle"));
        var shape = new Box(1, 0.4f);
        shape.On<DeliveryCar>(_ => Splash());
        Node.Add(shape);
    }

    void Splash()
    {
        Sounds.Play("delivery_1_puddle");
        Effects.Play(Effects.Splash(water, 1.2f), Node.Position);
        Node.Squash(0.25f);
    }
}
