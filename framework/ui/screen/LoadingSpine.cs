namespace Purlo.Module;

/// <summary>Two halves of a curtain meet in the middle, with the hopping star before them.</summary>
sealed class LoadingSpine : Cover
{
    const float Seconds = 0.8f, Overlap = 0.16f;
    readonly Node left = Half(1), right = Half(-1);
    readonly LoadingStar friend = new();
    readonly Node star = new("star", 0, -0.6f);

    static Node Half(int side)
    {
        var node = new Node("half") { new Sprite("framework/ui/screen/curtain") { Group = Layers.Cover } };
        node.Scale.X = side;
        return node;
    }

    protected override void OnCreate()
    {
        Node.Add(left);
        Node.Add(right);
        star.Add(friend);
        Node.Add(star);
    }

    public override async Flow Close()
    {
        float side = Game.Current.View.Width / 2 + 0.5f;
        left.Position.X = -side;
        right.Position.X = side;
        (friend.Look, star.Scale) = (Look, Vector2.Zero);
        left.MoveX(Overlap, Seconds).Ease(OutCubic);
        await right.MoveX(-Overlap, Seconds).Ease(OutCubic);
        await star.ScaleTo(1.6f, 0.3f).Ease(OutBack);
    }

    public override async Flow Open()
    {
        float side = Game.Current.View.Width / 2 + 0.5f;
        await star.ScaleTo(0, 0.25f).Ease(InBack);
        left.MoveX(-side, Seconds).Ease(InCubic);
        await right.MoveX(side, Seconds).Ease(InCubic);
    }
}
