namespace PlayKit;

/// <summary>Draws the child's eye when nothing happens: every few seconds, until it is switched off. What it moved goes back to its place.</summary>
public sealed class IdleHint : Component
{
    float? first;

    /// <summary>How long a child may look around before the hint comes.</summary>
    public float Every { get; init; } = 4;

    /// <summary>How long before the very first hint, where a child can hardly guess what to do.</summary>
    public float First { init => first = value; }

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
            await Seconds(first ?? Every);
            first = null;
            Sounds.Play(Sound);
            Guide?.Active = true;
            using (var hint = Show()) await hint;
            Guide?.Active = false;
        }
    }

    protected override void OnDisable()
    {
        first = null;
        Guide?.Active = false;
    }
}
