namespace Lumipa.Farm;

/// <summary>Sleeps as a bud in the grass as long as the bees need something. Then it blooms, and has nectar for one of them.</summary>
public sealed class BeeFlower : Component
{
    const float Height = 1.35f, Head = 0.95f;
    static readonly string[] colours = ["pink", "violet", "white", "orange", "sky", "red"];
    readonly UserInput input = new() { useClick = true };
    Puppet puppet = null!;
    bool isOpen;

    /// <summary>Whose it is, which tells its colour.</summary>
    public required int Index { get; init; }

    /// <summary>Where a bee sits on it.</summary>
    public Vector2 Top => Position + new Vector2(0, Head);

    protected override void OnCreate()
    {
        puppet = new("farm/animals/bee/flower") { Skin = colours[Index], Height = Height, Rest = "sleep" };
        Node.Add(new SortGroup { Order = 1 }, new Circle(0.45f) { Offset = new(0, 0.3f) }, input, puppet);
        input.onPress += _ => Stir();
        Node.Depth = -Position.Y;
    }

    public bool IsTouchable { set => input.Interactable = value; }

    /// <summary>Not yet!</summary>
    public void Stir()
    {
        if (isOpen) return;
        Sounds.Play("flower_stirs");
        puppet.Play("stir");
    }

    public async Flow StartBloom()
    {
        (isOpen, puppet.Rest) = (true, "idle");
        Sounds.Play("bee_1_flower");
        Effects.Play(Effects.Sparkle(size: 0.9f), Node.WorldPosition + new Vector2(0, Head));
        await puppet.Play("grow");
    }

    /// <summary>A bee sits on it, and that tickles.</summary>
    public bool IsVisited { set { if (value) puppet.Play("tickled", loop: true); else puppet.Play("idle", loop: true); } }
}
