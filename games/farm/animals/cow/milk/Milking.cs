namespace Lumipa.Farm;

/// <summary>A milking machine, a small fellow with four cups on his head. He is put under a cow, and pumps as long as she gives milk.</summary>
public sealed class Milking : Tool
{
    readonly Node idle = new("idle") { new Sprite(MilkScene.Art + "machine#idle") { Order = 2 } }, on = new Node("on") { new Sprite(MilkScene.Art + "machine#on") { Order = 2 } }.Hidden();
    readonly Node cups = new("cups") { new Sprite(MilkScene.Art + "machine#cups") }, body = new("body");

    public Milking() => Sound = new()
    {
        Appear = "chicken_2_nest_appear", Select = "chicken_2_nest_select", Put = "cow_3_milking_machine_put", Refused = "cow_3_milking_machine_put", Guide = "cow_3_milking_machine_guide",
    };

    /// <summary>Where the milk comes out.</summary>
    public Node Outlet { get; } = new("outlet", -0.64f, -0.2f);

    public bool IsPumping { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        body.Add(new Sprite(MilkScene.Art + "machine#body") { Order = 1 });
        body.Add(idle);
        body.Add(on);
        body.Add(Outlet);
        Node.Add(cups);
        Node.Add(body);
    }

    protected override void OnUpdate()
    {
        (idle.Active, on.Active) = (!IsPumping && !IsHeld, IsPumping || IsHeld);
        float beat = IsPumping ? 0.09f * MathF.Sin(Clock.Time * 14) : 0.02f * MathF.Sin(Clock.Time * 2.5f);
        body.Scale = new(1 + beat, 1 - beat);
        cups.Position.Y = -beat * 0.6f;
    }
}
