namespace Lumipa.Runner;

/// <summary>Who has taken the world's sweets, as it is met in the fight: it runs through the picture and makes a face, or peeps up when a run was lost.</summary>
public sealed class WaitingBoss : Component
{
    const float Far = 0.5f, Wide = 2.2f, Legs = 1.75f;
    static readonly Vector2 below = new(2.4f, -8), peeps = new(2.4f, -3.5f);

    public required BossBase Boss { get; init; }
    HeroWorld World => Boss.World;

    /// <summary>So far to the side it is just out of sight.</summary>
    static float Aside => Camera.Area.Right + Wide;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Near + 1 });
        Node.Add(Boss.Body);
        Node.Position = new(Aside, below.Y);
        Node.Parent!.Add(new Node("warnings") { Boss.Grid });
    }

    /// <summary>Red shows where something will come along, as later in the fight, and a balloon says who.</summary>
    public async Flow Warn()
    {
        Sounds.Play("run_warn_01");
        var balloon = new Node("balloon", Camera.Area.Right - 1.9f, 1.3f) { new Sprite("cast/ui/balloon") { Order = Shelf.Near + 1, FlipX = true, Pivot = new(0.5f) } };
        balloon.Add(new Node("head", 0, 0.18f) { new Sprite(Boss.Head) { Order = Shelf.Near + 2, Pivot = new(0.5f) } }.Sized(1.5f / Boss.Head.Size.X));
        Node.Parent!.Add(balloon);
        Sounds.Play("run_warn_02");
        balloon.PopIn(1, 0.4f);
        await Boss.Grid.Warn(new Band(Side.Right, 0, Wide: 2), 1.6f);
        balloon.PopOut(0.3f).OnDone(balloon.Destroy);
    }

    /// <summary>Past the hero, back again farther away, and off into the sky. Over while it still flies.</summary>
    /// <param name="passes">Called as it runs past the hero.</param>
    public async Flow StartMapEndBossMoveSeq(float ground, Action passes)
    {
        Node.Position = new(Aside, ground + Legs);
        Boss.Figure.Play("move", loop: true);
        Sounds.Play($"run_{World.Name}_boss_01");
        Sounds.Play($"run_{World.Name}_boss_zet");
        Node.Animate().Wait(1).Then(passes);
        await Node.MoveX(-Aside, 1.5f).Ease(Linear);
        await Seconds(0.3f);
        (Node.Position, Node.Scale) = (new(Wide * Far - Aside, ground + 2.5f), new(-Far, Far));
        Boss.Figure.Play("laugh", loop: true);
        Sounds.Play($"run_{World.Name}_boss_03");
        Node.Animate().Along(Curve.Through(Node.Position, new(-2, ground + 3), new(3, ground + 4.2f), new(10, 7)), 2.2f).Ease(InQuad);
        await Seconds(1.2f);
    }

    /// <summary>It peeps over the lower edge and cannot stop laughing.</summary>
    public async Flow PlayLaughBoss()
    {
        Node.Position = below;
        Boss.Figure.Play("laugh", loop: true);
        Sounds.Play($"run_{World.Name}_boss_01");
        await Node.MoveTo(peeps, 0.7f).Ease(OutBack);
        await Seconds(1);
        await Node.MoveTo(below, 0.6f).Ease(InBack);
    }
}
