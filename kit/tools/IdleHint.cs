namespace PlayKit;

/// <summary>Draws the child's eye when nothing happens: every few seconds, until it is switched off. What it moved goes back to its place.</summary>
public sealed class IdleHint : Component
{
    /// <summary>How long a child may look around before the hint comes.</summary>
    public float Every { get; init; } = 4;

    /// <summary>One round of the hint, such as <c>() => Node.PulseTwice()</c>.</summary>
    public required Func<Tween> Show { get; init; }

    public string Sound { get; init; } = "";

    protected override void OnEnable() => Run(Repeat());

    async Flow Repeat()
    {
        while (true)
        {
            await Seconds(Every);
            Sounds.Play(Sound);
            using var hint = Show();
            await hint;
        }
    }
}
