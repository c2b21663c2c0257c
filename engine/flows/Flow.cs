using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
namespace Toybox;

/// <summary>
/// A piece of play that takes time, written as an <c>async Flow</c> method that reads from top to bottom.
/// Awaited, it is part of the flow that awaits it and stops with it; given to <see cref="Component.Run"/>, it goes its own way.
/// </summary>
[AsyncMethodBuilder(typeof(FlowBuilder))]
public class Flow : Wait, IDisposable
{
    const int MostStepsInAFrame = 1000;

    [ThreadStatic] static Flow? running;
    internal static Flow Running => running ?? throw new InvalidOperationException("Only a Flow can wait for this.");

    IAsyncStateMachine? machine;
    Component? owner;
    Wait? waiting;
    ExceptionDispatchInfo? error, broken;
    readonly List<Flow> sides = [];
    bool begun, stopping, active;
    int steps;
    long lastTick;

    internal Flow() { }

    public bool IsEnded { get; private set; }

    /// <summary>Frames that have passed since the present wait began.</summary>
    internal int Waited { get; private set; }

    protected internal override bool IsOver(Flow flow)
    {
        if (!begun) BeginIn(flow);
        return IsEnded;
    }

    /// <summary>Ends the flow at its next await; its <c>finally</c> blocks run, those of the flows inside it first.</summary>
    public void Stop()
    {
        if (IsEnded || stopping) return;
        MarkStopping();
        if (!active) Unwind();
    }

    /// <summary>For <c>using (Run(Hint())) await …</c>: meanwhile.</summary>
    public void Dispose() { Stop(); GC.SuppressFinalize(this); }

    internal void BeginFor(Component component)
    {
        owner = component;
        Begin();
    }

    internal void BeginIn(Flow parent)
    {
        if (begun) return;
        parent.sides.Add(this);
        Begin();
    }

    void Begin()
    {
        if (begun || IsEnded) return;
        begun = true;
        lastTick = Game.Current.Ticks;
        Advance();
    }

    /// <summary>One frame later: time has passed for this flow and for those inside it.</summary>
    internal void Tick()
    {
        long now = Game.Current.Ticks;
        if (IsEnded || lastTick == now) return;
        lastTick = now;
        Waited++;
        steps = 0;
        for (int i = 0; i < sides.Count; i++) sides[i].Tick();
        Advance();
    }

    void Advance()
    {
        if (active) return;
        active = true;
        while (!IsEnded && !stopping && (waiting is null || IsOver(waiting)))
        {
            waiting = null;
            Resume();
        }
        active = false;
        if (stopping && !IsEnded) Unwind();
    }

    /// <summary>A test that fails is an error of the flow that waits for it.</summary>
    bool IsOver(Wait wait)
    {
        try { return wait.IsOver(this); }
        catch (Exception e)
        {
            broken = ExceptionDispatchInfo.Capture(e);
            return true;
        }
    }

    void Resume()
    {
        var outer = running;
        running = this;
        try { machine!.MoveNext(); } finally { running = outer; }
        if (IsEnded) for (int i = sides.Count - 1; i >= 0; i--) sides[i].Stop();
        else sides.RemoveAll(Ended);
    }
    static readonly Predicate<Flow> Ended = f => f.IsEnded;

    void MarkStopping()
    {
        stopping = true;
        foreach (var side in sides) if (!side.IsEnded) side.MarkStopping();
    }

    void Unwind()
    {
        for (int i = sides.Count - 1; i >= 0; i--) if (!sides[i].IsEnded && !sides[i].active) sides[i].Unwind();
        if (begun) Resume();
        IsEnded = true;
    }

    /// <summary>Asked by an await: may the flow go on without waiting?</summary>
    internal bool Passes(Wait wait)
    {
        if (stopping) return true;
        if (++steps > MostStepsInAFrame) throw new InvalidOperationException($"{this} went on {MostStepsInAFrame} times within one frame: it waits for nothing.");
        Waited = 0;
        return wait.IsOver(this);
    }

    /// <summary>Asked when a wait is over: was it the end, or an error?</summary>
    internal void Leave(Wait wait)
    {
        if (stopping) throw new Stopped();
        if (broken is { } fault)
        {
            broken = null;
            fault.Throw();
        }
        if (wait is Flow { owner: null } flow) flow.error?.Throw();
    }

    internal void Start(IAsyncStateMachine boxed)
    {
        machine = boxed;
        Game.Current.Fresh.Add(this);
    }

    internal void WaitFor(Wait wait) => waiting = wait;

    internal void End(Exception? e)
    {
        IsEnded = true;
        if (e is null or Stopped) return;
        error = ExceptionDispatchInfo.Capture(e);
        if (owner is null) return;
        // What outlives its scene, as the cover of the screen does, is needed by the next one: there only the flow is over.
        if (Game.Current.Scenes.IsOutlivedBy(owner)) Game.Current.Report(owner, e);
        else Game.Current.Fault(owner, e);
    }

    /// <summary>Called but neither awaited nor run: a forgotten word.</summary>
    internal bool IsForgotten => !begun && !IsEnded;

    public override string ToString() => machine?.GetType() is { } type ? $"{type.DeclaringType?.Name}.{type.Name.Split('<', '>').ElementAtOrDefault(1)}" : "Flow";

    internal sealed class Stopped : Exception;
}

/// <summary>A flow that brings a result.</summary>
[AsyncMethodBuilder(typeof(FlowBuilder<>))]
public sealed class Flow<T> : Flow
{
    internal Flow() { }
    public T Result { get; internal set; } = default!;
    public new FlowAwaiter<T> GetAwaiter() => new(this);
}

public readonly struct FlowAwaiter<T>(Flow<T> flow) : INotifyCompletion, IWaitAwaiter
{
    public Wait Wait => flow;
    public bool IsCompleted => Flow.Running.Passes(flow);
    public T GetResult() { Flow.Running.Leave(flow); return flow.Result; }
    public void OnCompleted(Action next) => throw new InvalidOperationException("Only a Flow can wait for this.");
}
