namespace PlayKit;

/// <summary>One part of an activity: it lays itself out on its node, and is seen only in its turn.</summary>
public abstract class Step : Component
{
    protected void Add(Node part) => Node.Add(part);
    protected void Add(Component part) => Node.Add(part);

    /// <summary>Plays from the first tool to the last; the activity goes on when it ends.</summary>
    public abstract Flow Play();
}

/// <summary>An activity as a list of steps, the first of them in sight. Between two of them the screen is covered, swapped and uncovered. A scene may also play them in an order of its own, and one of them again.</summary>
public sealed class Steps(params IReadOnlyList<Step> steps) : Component
{
    bool isPlayed, isChanging;

    /// <summary>How one makes room for another; by itself behind a white cover.</summary>
    public Func<Action, SceneChange> Change { get; set; } = swap => new() { Loaded = swap };

    public Step? Current { get; private set; } = steps.FirstOrDefault();

    /// <summary>Raised behind the cover, when the old step has gone and the next one stands.</summary>
    public event Action<Step>? Changed;

    protected override void OnCreate()
    {
        foreach (var step in steps.Distinct())
        {
            var place = new Node(step.GetType().Name) { step };
            place.Active = step == Current;
            Node.Add(place);
        }
    }

    /// <summary>Plays all steps from the first to the last.</summary>
    public async Flow Play()
    {
        foreach (var step in steps) await Play(step);
    }

    /// <summary>Brings one step on and plays it.</summary>
    public async Flow Play(Step step)
    {
        await Show(step);
        isPlayed = true;
        await step.Play();
    }

    /// <summary>Brings a step on, also one that has just been played; over as soon as it stands, while the screen is still being uncovered.</summary>
    public async Flow Show(Step step)
    {
        if (Current == step && !isPlayed) return;
        isChanging = true;
        Change(() => Swap(step)).Start();
        await Until(() => !isChanging);
    }

    void Swap(Step step)
    {
        Current!.Node.KillTweens();
        Current.Node.Active = false;
        (Current, isPlayed, isChanging) = (step, false, false);
        step.Node.Active = true;
        Changed?.Invoke(step);
    }
}
