namespace PlayKit;

/// <summary>Draws the child's eye when nothing happens: every few seconds, until it is switched off. What it moved goes back to its place.</summary>
public sealed class IdleHint : Component
{
    /// <summary>How long a child may look around before the hint comes.</summary>
    public float Every { get; init; } = 4;

    /// <summary>One round of the hint, such as <c>() => Node.PulseTwice()</c>.</summary>
    public required Func<Tween> Show { get; init; }

    /// <summary>Seen during the hint only: a hand that shows what to do, a line to follow.</summary>
    public Node? Guide { get; init => field = value?.Hidden(); }

    public string Sound { get; init; } = "";

    protected override void OnEnable() => Run(Repeat());

    async Flow Repeat()
    {
        Guide?.Active = false;
        while (true)
        {
            await Seconds(Every);
            Sounds.Play(Sound);
            Guide?.Active = true;
            using (var hint = Show()) await hint;
            Guide?.Active = false;
        }
    }

    protected override void OnDisable() => Guide?.Active = false;
}
