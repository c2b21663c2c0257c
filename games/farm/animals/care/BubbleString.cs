namespace Lumipa.Farm;

/// <summary>
/// An animal's bubble hovers over its back like a balloon: it gives way to all faces, to other bubbles and to the way out, as far as its
/// string reaches. It lies on the node of the bubble.
/// </summary>
public sealed class BubbleString(FarmAnimal owner) : Component
{
    const float Length = 1, Fastest = 0.1f;

    protected override void OnUpdate()
    {
        var place = Node.WorldPosition;
        var home = InView(owner.Feet + new Vector2(-0.55f * owner.Facing, 2.2f) * owner.Kind.Size) - place;
        var push = home * (0.12f + 0.3f * Math.Max(0, 1 - Length / (home.Length() + 0.01f)));
        float size = 0.6f * Node.Scale.X;
        void Avoid(Vector2 thing, float radius)
        {
            var away = place - thing;
            push += 0.3f * away * Math.Max(0, (radius + size) / (away.Length() + 0.01f) - 1);
        }
        Avoid(owner.Yard.WayOut, 1.1f);
        foreach (var animal in owner.Yard.Animals)
        {
            Avoid(animal.Eyes, 0.45f);
            if (animal != owner && animal.Bubble.Need is not null) Avoid(animal.Bubble.Node.WorldPosition, size);
        }
        push *= Math.Min(1, Fastest / (push.Length() + 0.01f));
        Node.Position = InView(place + push) - owner.Position;
        owner.Bubble.PointTo(owner.Eyes);
    }

    /// <summary>Beside the shelf and below the coins.</summary>
    static Vector2 InView(Vector2 point)
    {
        var edge = ResolutionManager.GameRealSize;
        return Vector2.Clamp(point, new Vector2(0.75f, 0.75f) - edge, edge - new Vector2(2.8f, 0.7f));
    }
}
