namespace PlayKit;

/// <summary>Several things that lie ready and are brought one by one, in any order: eggs, ingredients, tins. Over when all have been used.</summary>
public sealed class Batch : Component
{
    int left;
    bool isBusy;

    public required IReadOnlyList<Tool> Tools { get; init; }

    /// <summary>What happens to a thing once it lies where it is wanted.</summary>
    public required Func<Tool, DropTarget, Flow> Use { get; init; }

    /// <summary>The others wait until one has been used.</summary>
    public bool TakesTurns { get; init; }

    /// <summary>How many have been brought so far.</summary>
    public int Brought { get; private set; }

    /// <summary>Lets the child bring them all.</summary>
    public async Flow UntilAllAreUsed()
    {
        (Brought, left) = (0, Tools.Count);
        foreach (var tool in Tools)
        {
            tool.IsReady = true;
            Run(Bring(tool));
        }
        await Until(() => left == 0);
    }

    async Flow Bring(Tool tool)
    {
        var place = await tool.UntilLanded();
        await Until(() => !TakesTurns || !isBusy);
        isBusy = true;
        Brought++;
        var others = TakesTurns ? Tools.Where(t => t.IsReady && !t.IsHeld).ToArray() : [];         // what is in the hand stays there
        foreach (var other in others) other.IsReady = false;
        await Use(tool, place);
        if (TakesTurns) Attention.Instance.Acknowledge();           // no hint before it has been seen
        foreach (var other in others) other.IsReady = true;
        isBusy = false;
        left--;
    }
}
