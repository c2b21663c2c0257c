namespace Lumipa.Birthday;

/// <summary>Real things that belong into a pot: nuts, corn, chocolate. Whichever falls beside it hops in, so that none is lost.</summary>
/// <param name="inside">The inner side of the pot, seen from its node; what is above it is on its way.</param>
public sealed class InPot(IReadOnlyList<Node> things, Rect inside) : Component
{
    const float Beside = 0.35f, Hop = 1, HopSeconds = 0.5f, Still = 0.05f;
    readonly HashSet<Node> hopping = [];

    /// <summary>All lie there.</summary>
    public bool HasAll => hopping.Count == 0 && things.All(t => t.Parent is not null && inside.Contains(Node.ToLocal(t.WorldPosition)));

    protected override void OnUpdate()
    {
        foreach (var thing in things)
            if (thing.Get<Body>() is { Enabled: true } body && IsLost(Node.ToLocal(thing.WorldPosition), body) && hopping.Add(thing)) Run(HopIn(thing, body));
    }

    /// <summary>Below it, beside it, or at rest on its rim.</summary>
    bool IsLost(Vector2 place, Body body) => place.Y < inside.Y - Beside || (place.X < inside.X - Beside || place.X > inside.X + inside.Width + Beside) && place.Y < inside.Top || place.Y > inside.Top && body.Velocity.Length() < Still;

    async Flow HopIn(Node thing, Body body)
    {
        body.Enabled = false;
        await thing.JumpToWorld(Node.ToWorld(inside.Center), Hop, HopSeconds);
        body.Enabled = true;
        hopping.Remove(thing);
    }
}
