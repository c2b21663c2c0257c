namespace Lumipa.Farm;

/// <summary>A pile of hay for four forks. It shrinks from the top, and at last wakes whoever slept in it.</summary>
public sealed class HayPile : Component
{
    const float From = 7, Away = 13;
    static readonly Vector2[] portions = [new(-0.42f, 0.3f), new(0.42f, 0.3f), new(-0.05f, 0.72f), new(0.05f, 1.2f)];
    readonly Stack<Node> left = [];
    readonly Circle area = new(0.95f) { Offset = new(0, 0.6f) };
    readonly Puppet sleeper = new("cast/farm/chicken") { Skin = Dice.Pick(ChickenScene.Skins), Height = 0.95f };
    readonly Node bed = new("sleeper", 0.05f, 0);

    public bool IsEmpty => left.Count == 0;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = 1 });
        bed.Add(sleeper);
        Node.Add(bed);
        foreach (var place in portions)
        {
            var portion = new Node("portion", place.X, place.Y) { new Sprite(MilkScene.Art + "hay#portion") };
            left.Push(portion);
            Node.Add(portion);
        }
        Node.Add(area);
        Node.Add(new DropTarget { Wants = tool => tool is MilkFork { IsLoaded: false } && !IsEmpty, Snaps = false });
        sleeper.Play("sleep", loop: true);
        Node.Active = false;
    }

    public bool IsAt(Vector2 place) => !IsEmpty && area.Distance(place) <= 0;

    /// <summary>Plumps down from the loft.</summary>
    public async Flow Fall()
    {
        Sounds.Play("cow_2_hay_appear");
        float ground = Position.Y;
        Position.Y = From;
        Node.Active = true;
        await Node.MoveY(ground, 0.5f).Ease(InQuad);
        Sounds.Play("hay_lands");
        Effects.Play(Cow.Straws(40), Node.WorldPosition + new Vector2(0, 0.3f));
        Effects.Play(Effects.Dust(size: 1.6f), Node.WorldPosition);
        Run(Breathe());
        await Node.Squash(0.35f);
    }

    /// <summary>Somebody sleeps in it.</summary>
    async Flow Breathe()
    {
        while (!IsEmpty)
        {
            await Seconds(2.4f);
            Effects.Play(Cow.Straws(3), Node.WorldPosition + new Vector2(0, 0.35f * left.Count));
            await Node.Squash(0.05f);
        }
    }

    /// <summary>The top of the pile, whichever part of it was touched.</summary>
    public Node Pop()
    {
        var portion = left.Pop();
        if (IsEmpty) Run(WakeUp());
        else Node.Wobble();
        return portion;
    }

    /// <summary>Where has my bed gone? Off she runs, right through the barn.</summary>
    async Flow WakeUp()
    {
        await Seconds(0.5f);
        Sounds.Play("hen_wakes");
        await sleeper.Play("wake");
        sleeper.Play("run", loop: true);
        await bed.MoveX(Away, 3.2f).Ease(Linear);
        bed.Active = false;
    }
}
