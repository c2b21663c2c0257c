namespace PlayKit;

/// <summary>One part of an activity, laid out below its own node, which is shown only in its turn.</summary>
public abstract class Step : Component
{
    /// <summary>Plays from the first tool to the last; the activity goes on when it ends.</summary>
    public abstract Flow Play();
}

/// <summary>An activity as a list of steps, the first of them in sight. Between two of them the screen is covered, swapped and uncovered.</summary>
public sealed class Steps : Component
{
    readonly IReadOnlyList<Step> steps;

    public Steps(params Step[] steps)
    {
        this.steps = steps;
        foreach (var later in steps.Skip(1)) later.Node.Active = false;
        Current = steps.FirstOrDefault();
    }

    /// <summary>How one makes room for another; by itself behind a white cover.</summary>
    public Func<Action, SceneChange> Change { get; set; } = swap => new() { Covered = swap };

    public Step? Current { get; private set; }

    /// <summary>Raised behind the cover, when the old step has gone and the next one stands.</summary>
    public event Action<Step>? Changed;

    /// <summary>Plays all steps from the first to the last.</summary>
    public async Flow Play()
    {
        foreach (var step in steps) await Play(step);
    }

    /// <summary>Brings one step on and plays it.</summary>
    public async Flow Play(Step step)
    {
        await Show(step);
        await step.Play();
    }

    /// <summary>Brings a step on; over as soon as it stands, while the screen is still being uncovered.</summary>
    public async Flow Show(Step step)
    {
        if (Current == step) return;
        Change(() => Swap(step)).Start();
        await Until(() => Current == step);
    }

    void Swap(Step step)
    {
        Current!.Node.KillTweens();
        Current.Node.Active = false;
        Current = step;
        step.Node.Active = true;
        Changed?.Invoke(step);
    }
}
