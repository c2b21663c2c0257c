namespace Lumipa.Farm;

/// <summary>Sits on its bale and hops whenever somebody is glad. Now and then it is quicker than a hen: it catches her last grain, and looks down from her head.</summary>
public sealed class Chick : Component
{
    const float Chance = 0.25f, Beat = 2.6f;
    readonly SortGroup group = new() { Order = 1 };
    readonly Node body = new Node("body") { new Sprite(ChickenScene.Art + "chick") }.Sized(0.55f);
    Vector2 home;

    /// <summary>It is at home and has an eye on the grain.</summary>
    public bool IsHungry => Position == home && Dice.Chance(Chance);

    protected override void OnCreate()
    {
        home = Position;
        var input = new UserInput { useClick = true };
        input.onPress += _ => Cheer();
        Node.Add(group, input, new Circle(0.45f) { Offset = new(0, 0.3f) });
        Node.Add(body);
    }

    protected override void OnUpdate()
    {
        body.Turn = 5 * MathF.Sin(Clock.Time * Beat);
        Node.Depth = -home.Y;
    }

    public void Cheer()
    {
        if (Position != home) return;
        Sounds.Play("chick_cheers");
        Node.JumpTo(home, 0.35f, 0.6f, times: 2);
    }

    /// <summary>Over there in one leap, a bite, a look round, and back.</summary>
    public async Flow Snatch(Vector2 grain, Node head)
    {
        group.Order = Shelf.Held;
        await Node.JumpToWorld(grain, 0.8f, 0.45f);
        Sounds.Play("chick_cheers");
        await Node.MoveToWorld(head.WorldPosition + new Vector2(0, 0.15f), 0.15f).Ease(InQuad);
        for (float t = 0; t < 1.6f; t += Clock.Step)
        {
            Node.WorldPosition = head.WorldPosition + new Vector2(0, 0.15f);
            await NextFrame;
        }
        Sounds.Play("chick_cheers");
        await Node.JumpTo(home, 1.4f, 0.7f);
        body.Squash(0.2f);
        group.Order = 1;
    }
}
