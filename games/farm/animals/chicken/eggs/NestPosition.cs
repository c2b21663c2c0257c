namespace Lumipa.Farm;

/// <summary>A box of the rack: it takes one nest, and then one hen.</summary>
public sealed class NestPosition : Component
{
    EggNest? nest;
    EggChicken? chicken;

    public bool IsNestSet => nest is not null;
    public bool IsChickenSet => chicken is not null;

    /// <summary>Whoever sits here looks to the left.</summary>
    public required bool LooksLeft { get; init; }

    protected override void OnCreate()
    {
        Node.Add(new Box(1.9f, 1.9f) { Offset = new(0, 0.9f) });
        var target = new DropTarget { Wants = tool => tool is EggNest ? !IsNestSet : IsNestSet && !IsChickenSet, TakesAnyPart = true, Spot = new(0, 0.05f) };
        target.Got += tool => { if (tool is EggNest straw) SetNest(straw); else SetChicken((EggChicken)tool); };
        Node.Add(target);
        var touch = new Ticklish("place_touched");
        touch.Tickled += Rustle;
        Node.Add(touch);
    }

    void SetNest(EggNest eggNest)
    {
        nest = eggNest;
        nest.Node.MoveInto(Node);
        Sounds.Play("chicken_2_nest_stick");
        nest.Node.Squash(0.2f);
        Rustle();
    }

    void SetChicken(EggChicken eggChicken)
    {
        chicken = eggChicken;
        nest!.Straw.Hold(chicken.Node, new(0, chicken.Rises));
        Sounds.Play("chicken_2_chicken_stick");
        chicken.Sit(LooksLeft);
        nest.Node.Squash(0.15f);
        Rustle();
    }

    void Rustle() => Effects.Play(FarmAnimal.Scatter(Color.FromHex("#F7CF73"), 12), Node.ToWorld(new(0, 0.4f)));
}
