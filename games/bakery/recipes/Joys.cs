namespace Lumipa.Bakery;

/// <summary>How what was baked is glad.</summary>
static class Joys
{
    /// <summary>It jumps where it lies.</summary>
    public static void HopForJoy(this Node node) => node.JumpTo(Vector2.Zero, 0.3f, 0.3f).OnDone(() => node.Squash(0.06f));

    /// <summary>All of them do, one after another and again.</summary>
    public static async Flow HopInTurn(string sound, params IReadOnlyList<Node> all)
    {
        for (int i = 0; ; i++)
        {
            Sounds.Play(sound);
            all[i % all.Count].HopForJoy();
            await Seconds(0.3f);
        }
    }

    /// <summary>What is large hops slowly, where it stands.</summary>
    public static async Flow HopAlone(this Node node, string sound, Action? meanwhile = null)
    {
        while (true)
        {
            Sounds.Play(sound);
            meanwhile?.Invoke();
            await node.JumpTo(node.Position, 0.25f, 0.35f);
            await node.Squash(0.05f);
        }
    }
}
