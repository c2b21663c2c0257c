namespace Lumipa.Farm;

/// <summary>The old milk can that lives in the barn. It watches who is being milked, cheers with everybody, and hops when it is touched.</summary>
public sealed class MilkCan : Component
{
    const float Reach = 0.05f, Cheering = 1.6f, EyeHeight = 0.92f;
    readonly Node lid = new("lid") { new Sprite(MilkScene.Art + "can#lid") { Order = 1 } };
    readonly Node calm = new("calm"), glad = new Node("glad") { new Sprite(MilkScene.Art + "can#glad") { Order = 2 } }.Hidden();
    readonly Node eyes = new("eyes", 0, EyeHeight) { new Node("look", 0, -EyeHeight) { new Sprite(MilkScene.Art + "can#eyes") { Order = 2 } } };
    float gladUntil;

    /// <summary>Whom it looks at; without it, the finger.</summary>
    public Node? Watches { get; set; }

    protected override void OnCreate()
    {
        var input = new UserInput { useClick = true };
        Node.Add(new SortGroup(), new Box(1.7f, 2) { Offset = new(0, 1) }, input, new Sprite(MilkScene.Art + "can#body"));
        Node.Add(lid);
        calm.Add(eyes);
        calm.Add(new Node("smile") { new Sprite(MilkScene.Art + "can#smile") { Order = 2 } });
        Node.Add(calm);
        Node.Add(glad);
        input.onPress += _ => { Sounds.Play("can_rattles"); Cheer(); };
    }

    /// <summary>Its lid hops for joy, and some milk with it.</summary>
    public void Cheer()
    {
        gladUntil = Clock.Time + Cheering;
        lid.JumpTo(Vector2.Zero, 0.5f, 0.5f);
        Node.Squash(0.12f);
        Effects.Play(Effects.Splash(Paint.White, 0.8f) with { Rate = 0, Burst = 14 }, Node.ToWorld(new(0, 1.9f)));
    }

    protected override void OnUpdate()
    {
        bool isGlad = Clock.Time < gladUntil;
        (calm.Active, glad.Active) = (!isGlad, isGlad);
        var way = (Watches?.WorldPosition ?? Pointer.Position) - Node.ToWorld(new(0, EyeHeight));
        eyes.Position += (new Vector2(0, EyeHeight) + Vector2.Normalize(way) * Reach - eyes.Position) * 0.1f;
        eyes.Scale.Y = Clock.Time % 3.7f < 0.13f ? 0.1f : 1;
    }
}
