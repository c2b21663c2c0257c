namespace PlayKit;

/// <summary>One part of an activity, laid out below its own node, which is shown only in its turn.</summary>
public abstract class Step : Component
{
    /// <summary>Plays from the first tool to the last; the activity goes on when it ends.</summary>
    public abstract Flow Play();
}

/// <summary>An activity as a list of steps. Between two of them the screen is covered, swapped and uncovered.</summary>
public sealed class Steps : Component
{
    readonly IReadOnlyList<Step> steps;

    public Steps(params Step[] steps)
    {
        this.steps = steps;
        foreach (var step in steps) step.Node.Active = false;
    }

    public Step? Current { get; private set; }

    /// <summary>Raised behind the cover, when the old step has gone and the next one stands.</summary>
    public event Action<Step>? Changed;

    /// <summary>Plays all steps from the first to the last.</summary>
    public async Flow Play()
    {
        foreach (var step in steps)
        {
            await Show(step);
            await step.Play();
        }
    }

    /// <summary>Brings a step on; over as soon as it stands, while the screen is still being uncovered.</summary>
    public async Flow Show(Step step)
    {
        if (Current is null) Swap(step);
        else
        {
            SceneChange.Within(() => Swap(step));
            await Until(() => Current == step);
        }
    }

    void Swap(Step step)
    {
        if (Current is { } old)
        {
            old.Node.KillTweens();
            old.Node.Active = false;
        }
        Current = step;
        step.Node.Active = true;
        Changed?.Invoke(step);
    }
}
