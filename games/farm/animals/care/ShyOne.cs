namespace Lumipa.Farm;

/// <summary>As long as nobody lives in a yard, a little one looks out of the door of its house, and is frightened by its own courage.</summary>
/// <param name="head">All that is seen of it.</param>
/// <param name="door">How wide and high the door is, and how round.</param>
public sealed class ShyOne(Node head, Vector2 door, float round) : Component
{
    const float Shown = -0.04f;
    readonly Node shy = new("shy") { head };

    protected override void OnCreate()
    {
        var mask = Mask.Box(door.X, door.Y, round);
        foreach (var sprite in head.All<Sprite>()) sprite.ShowIn(mask);
        Node.Add(new Node("door") { mask });
        Node.Add(shy);
        shy.Position.Y = -door.Y;
        shy.Animate().Wait(1.2f).MoveY(Shown, 0.5f).Wait(1.6f).MoveY(-door.Y, 0.15f).Loop();
    }

    protected override void OnUpdate() => Node.Active = ((AnimalScene)Scenes.Current!).Animals.Count == 0;
}
