namespace PlayKit;

/// <summary>On foot from one place to another.</summary>
public static class Walking
{
    const string Ahead = "walk", Back = "walk_back";

    /// <summary>Walks along the ground, looks where it goes, and rests there. What is told as <paramref name="whole"/> moves along, as a customer with his wish.</summary>
    public static async Flow WalkTo(this Puppet walker, float x, float seconds, Node? whole = null)
    {
        whole ??= walker.Node;
        bool isLeft = x < whole.Position.X, turns = !walker.Has(Back);
        if (turns) walker.Node.Scale.X = MathF.CopySign(walker.Node.Scale.X, isLeft ? -1 : 1);
        walker.Play(isLeft && !turns ? Back : Ahead, loop: true);
        await whole.MoveX(x, seconds).Ease(Linear);
        if (walker.Rest is { } rest) walker.Play(rest, loop: true);
    }
}
