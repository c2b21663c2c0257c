using System.Runtime.CompilerServices;
namespace Toybox;

/// <summary>Something a <see cref="Flow"/> can wait for. A wait on what was stopped, replaced or is missing ends at once.</summary>
public abstract class Wait
{
    /// <summary>Whether it is over for the flow that waits.</summary>
    protected internal abstract bool IsOver(Flow flow);

    public WaitAwaiter GetAwaiter() => new(this);
}

/// <summary>A wait that brings a result.</summary>
public abstract class Wait<T> : Wait
{
    public abstract T Result { get; }
    public new WaitAwaiter<T> GetAwaiter() => new(this);
}

public readonly struct WaitAwaiter(Wait wait) : INotifyCompletion, IWaitAwaiter
{
    public Wait Wait => wait;
    public bool IsCompleted => Flow.Running.Passes(wait);
    public void GetResult() => Flow.Running.Leave(wait);
    public void OnCompleted(Action next) => throw new InvalidOperationException("Only a Flow can wait for this.");
}

public readonly struct WaitAwaiter<T>(Wait<T> wait) : INotifyCompletion, IWaitAwaiter
{
    public Wait Wait => wait;
    public bool IsCompleted => Flow.Running.Passes(wait);
    public T GetResult() { Flow.Running.Leave(wait); return wait.Result; }
    public void OnCompleted(Action next) => throw new InvalidOperationException("Only a Flow can wait for this.");
}

interface IWaitAwaiter { Wait Wait { get; } }

/// <summary>The words of time; every scene can use them as they stand here.</summary>
public static class Waits
{
    sealed class Frames(int count) : Wait { protected internal override bool IsOver(Flow flow) => flow.Waited >= count; }
    sealed class Condition(Func<bool> test) : Wait { protected internal override bool IsOver(Flow flow) => test(); }
    static readonly Wait next = new Frames(1);

    public static Wait NextFrame => next;

    /// <summary>Counted from the moment it is awaited, in frames of the game.</summary>
    public static Wait Seconds(float seconds) => new Frames((int)MathF.Ceiling(seconds * Clock.Rate - 0.01f));

    /// <summary>Looks once a frame.</summary>
    public static Wait Until(Func<bool> test) => new Condition(test);

    /// <summary>Over when all of them are.</summary>
    public static async Flow All(params IEnumerable<Wait> waits)
    {
        foreach (var flow in Side(waits)) await flow;
    }

    /// <summary>Over with the first of them; the other flows among them are stopped.</summary>
    public static async Flow Any(params IEnumerable<Wait> waits)
    {
        var sides = Side(waits);
        await Until(() => sides.Length == 0 || sides.Any(s => s.IsEnded));
        foreach (var side in sides) if (side.IsEnded) await side;      // so that its error is not lost
    }

    static Flow[] Side(IEnumerable<Wait> waits)
    {
        var sides = waits.Select(w => w as Flow ?? For(w)).ToArray();
        foreach (var side in sides) side.BeginIn(Flow.Running);
        return sides;
    }
    static async Flow For(Wait wait) => await wait;

    /// <summary>The one door to work outside the game, such as the web or loading. The result arrives at the start of a frame; without a window the game stands still until it is there.</summary>
    public static Wait<T> Outside<T>(Func<Task<T>> work) => new OutsideWork<T>(Task.Run(work));

    /// <inheritdoc cref="Outside{T}(Func{Task{T}})"/>
    public static Wait<T> Outside<T>(Func<T> work) => new OutsideWork<T>(Task.Run(work));
}

/// <summary>Work on another thread, seen by the game only between two frames.</summary>
sealed class OutsideWork<T> : Wait<T>, IOutsideWork
{
    readonly Task<T> task;
    public OutsideWork(Task<T> task) { this.task = task; Game.Current.Outside.Add(this); }
    public Task Task => task;
    public bool HasArrived { get; set; }
    protected internal override bool IsOver(Flow flow) => HasArrived;
    public override T Result => task.GetAwaiter().GetResult();
}

interface IOutsideWork { Task Task { get; } bool HasArrived { get; set; } }
