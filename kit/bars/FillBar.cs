namespace PlayKit;

/// <summary>One thing for each place, whichever the child likes; over when all have theirs.</summary>
public sealed class FillBar : PlaceBar
{
    readonly List<Flow> fillings = [];

    /// <summary>What happens at a place: a bottle pours, a cutter goes through the dough. The thing belongs to this flow, which also takes it away.</summary>
    public required Func<Pick, Flow> Fill { get; init; }

    /// <summary>The next thing can be taken only when this is over.</summary>
    public bool TakesTurns { get; init; }

    private protected override bool TakesOne => true;

    public override async Flow Play()
    {
        int places = Open();
        await Bar.Come();
        for (int i = 0; i < places; i++)
        {
            var filling = Run(Fill(Take(await Bar.Next())));
            fillings.Add(filling);
            if (!TakesTurns) continue;
            Bar.IsResting = true;
            await filling;
            Attention.Instance.Acknowledge();           // no hint before it has been seen
            Bar.IsResting = false;
        }
        Decide();
        fillings.Add(Run(Bar.Leave()));                 // the next one comes into an empty corner
        await All(fillings);
        fillings.Clear();
        Close();
    }
}
