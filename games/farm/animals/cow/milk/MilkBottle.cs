namespace Lumipa.Farm;

/// <summary>A thirsty bottle. It fills with a splash and is glad to be full.</summary>
public sealed class MilkBottle : Component
{
    const float Neck = 1.28f;
    readonly Node milk = new Node("milk") { new Sprite(MilkScene.Art + "bottle#milk") { Order = 1 } };
    readonly Node thirsty = new("thirsty") { new Sprite(MilkScene.Art + "bottle#thirsty") { Order = 3 } }, full = new Node("full") { new Sprite(MilkScene.Art + "bottle#full") { Order = 3 } }.Hidden();
    readonly Particles splash = new(Effects.Splash(Paint.White, 0.7f) with { Burst = 0 }) { IsOpen = false, Order = 4 };

    public Node Mouth { get; } = new("mouth", 0, Neck);

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Level
    {
        get => milk.Scale.Y;
        set => milk.Scale.Y = value;
    }

    public bool IsFilling { set => splash.IsOpen = value; }

    protected override void OnCreate()
    {
        Level = 0;
        Node.Add(new Node("back") { new Sprite(MilkScene.Art + "bottle#back") });
        Node.Add(milk);
        Node.Add(new Node("front") { new Sprite(MilkScene.Art + "bottle#front") { Order = 2 } });
        Node.Add(thirsty);
        Node.Add(full);
        Mouth.Add(splash);
        Node.Add(Mouth);
    }

    public void BeFull()
    {
        (thirsty.Active, full.Active) = (false, true);
        Node.Squash(0.25f);
        Effects.Play(Effects.Splash(Paint.White) with { Rate = 0, Burst = 16 }, Mouth.WorldPosition);
    }

    public void BeEmptied()
    {
        Level = 0;
        Node.PopOut(0.4f);
    }
}
