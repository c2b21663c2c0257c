namespace Lumipa.Farm;

/// <summary>A bump in the road. When the truck has gone over it, the mole wants to know who that was.</summary>
sealed class Molehill : Component
{
    const string Art = "farm/delivery/bump";
    const float Below = -0.8f, Ground = 0.2f;
    readonly Mask air = Mask.Box(new Rect(-0.8f, Ground, 1.6f, 1.4f));
    readonly Node mole = new("mole", 0, Below);
    bool isOut;

    protected override void OnCreate()
    {
        Node.Depth = -Node.Position.Y - 0.4f;           // flat enough to drive over
        mole.Add(new Sprite(Art + "#mole").ShowIn(air));
        Node.Add(new Node("air") { air }, mole, new Node("hill") { new Sprite(Art + "#hill") });
        var shape = new Box(0.9f, 0.4f);
        shape.On<DeliveryCar>(car => car.Hop());
        shape.Left += _ => { if (!isOut) Run(LookOut()); };
        Node.Add(shape);
    }

    async Flow LookOut()
    {
        isOut = true;
        Sounds.Play("delivery_1_mole");
        await mole.MoveY(Ground, 0.3f).Ease(OutBack);
        await mole.Animate().ScaleTo(new Vector2(-1, 1), 0).Wait(0.5f).ScaleTo(Vector2.One, 0).Wait(0.5f);
        await mole.MoveY(Below, 0.3f).Ease(InBack);
        isOut = false;
    }
}
