namespace Shell;

/// <summary>Drop targets: each fruit belongs into its own shade; a hand that lets go beside it is helped.</summary>
public sealed class DropCorner : Corner
{
    static readonly string[] Things = ["carrot", "egg", "donut"];
    readonly List<(Tool Tool, DropTarget Goal)> pairs = [];

    public override string Title => "DropTarget";
    public override string Task => "Bring everything into its own shade";

    protected internal override void Build()
    {
        for (int i = 0; i < Things.Length; i++)
        {
            var picture = new Picture("cast/things/" + Things[i]);
            var tool = new Tool { IsReady = true };
            var goal = new DropTarget { Wants = t => t == tool, HoldsOne = true };
            pairs.Add((tool, goal));
            Add(new Node("shade", 3 - i * 3, -1.4f) { new Sprite(picture.Silhouette(Paint.Violet)) { Color = Color.White.Fade(0.3f) }, new Circle(0.7f), goal });
            Add(new Node(Things[i], i * 3 - 3, 1.2f) { new Sprite(picture) { Order = 1 }, new Circle(0.7f), tool });
            goal.Got += t => Effects.Play(Effects.Hearts(), t.Node.Position);
        }
    }

    public override void Try(Play play)
    {
        play.Drag(pairs[0].Tool, pairs[1].Goal);
        play.Wait(1);
        Check(pairs[0].Tool.IsReady && pairs[1].Goal.Held is null, "a thing in a wrong shade hops home");
        foreach (var (tool, goal) in pairs) play.Drag(tool, Play.PlaceOf(goal) + new Vector2(0.8f, 0.5f));
        play.Wait(0.5f);
        Check(pairs.All(p => p.Goal.Held == p.Tool), "everything lies in its own shade");
    }
}
