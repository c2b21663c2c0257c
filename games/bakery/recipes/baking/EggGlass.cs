namespace Lumipa.Bakery;

/// <summary>A separator on its glass: yolks stay in it, the white runs down.</summary>
public sealed class EggGlass : Component
{
    public const int Eggs = 2;
    const float Rim = 2.72f, Full = 1.62f;
    static readonly Vector2[] places = [new(-0.56f, 0), new(0.54f, 0)];
    readonly Node white = new("white"), slime = new("slime", 0, 0.32f), level = new("level");
    readonly Node[] yolks = [.. places.Select((_, i) => new Node($"yolk {i}", 0, 0.32f) { new Sprite($"cast/kitchen/yolks#yolk_{i + 1}") })];

    /// <summary>The separator, which can be taken off.</summary>
    public Node Separator { get; } = new("separator", 0, Rim);

    /// <summary>Takes the eggs.</summary>
    public DropTarget Mouth { get; } = new() { TakesAnyPart = true, Reach = 0.8f, Snaps = false, TakesHeldAfter = 0.3f };

    protected override void OnCreate()
    {
        var mask = Mask.Box(3, 4);
        level.Add(mask);
        white.Add(new Sprite("cast/kitchen/glass#white").ShowIn(mask));
        slime.Add(new Sprite("cast/kitchen/yolks#white"));
        Separator.Add(new Node("back") { new Sprite("cast/kitchen/separator#back") }, slime.Faded(0));
        foreach (var yolk in yolks) Separator.Add(yolk.Hidden());
        Separator.Add(new Node("front") { new Sprite("cast/kitchen/separator#front") });
        Separator.Add(new SortGroup { Order = 2 });
        Node.Add(new Node("back") { new Sprite("cast/kitchen/glass#back") }, level, white, new Node("front") { new Sprite("cast/kitchen/glass#front") { Order = 1 } }, Separator);
        Node.Add(new Node("mouth", 0, Rim + 0.3f) { Mouth, new Box(2.6f, 1) });
        Run(0);
    }

    /// <summary>Where an egg is knocked.</summary>
    public Vector2 Edge => Separator.ToWorld(new(1.45f, 0.75f));

    /// <summary>One more egg has been emptied into it.</summary>
    public void Hold(int egg)
    {
        slime.FadeTo((egg + 1f) / Eggs, 0.3f);
        yolks[egg].Active = true;
        yolks[egg].Animate().MoveBy(0, 0.8f, 0).MoveBy(0, -0.8f, 0.2f).Ease(InQuad).Then(() => Separator.Wobble());
    }

    /// <summary>So much of the white has run into the glass.</summary>
    public void Run(float share)
    {
        if (share > 0) slime.Alpha = 1 - share;
        level.Position.Y = -2 + 0.1f + Full * share;
    }

    /// <summary>The yolks have gone on.</summary>
    public void Empty() { foreach (var yolk in yolks) yolk.Active = false; }
}
