using System.Runtime.CompilerServices;
namespace Toybox;

/// <summary>What the compiler calls for every <c>async Flow</c> method.</summary>
public readonly struct FlowBuilder
{
    FlowBuilder(Flow flow) => Task = flow;
    public Flow Task { get; }
    public static FlowBuilder Create() => new(new Flow());
    public void Start<M>(ref M machine) where M : IAsyncStateMachine => Task.Start(machine);
    public void SetStateMachine(IAsyncStateMachine machine) { }
    public void SetResult() => Task.End(null);
    public void SetException(Exception e) => Task.End(e);
    public void AwaitOnCompleted<A, M>(ref A awaiter, ref M machine) where A : INotifyCompletion where M : IAsyncStateMachine => Task.WaitFor(Wanted(awaiter));
    public void AwaitUnsafeOnCompleted<A, M>(ref A awaiter, ref M machine) where A : ICriticalNotifyCompletion where M : IAsyncStateMachine => Task.WaitFor(Wanted(awaiter));

    internal static Wait Wanted(object awaiter) => awaiter is IWaitAwaiter w ? w.Wait
        : throw new InvalidOperationException("A Flow waits only for what the game knows; for anything else: await Outside(work).");
}

/// <inheritdoc cref="FlowBuilder"/>
public readonly struct FlowBuilder<T>
{
    FlowBuilder(Flow<T> flow) => Task = flow;
    public Flow<T> Task { get; }
    public static FlowBuilder<T> Create() => new(new Flow<T>());
    public void Start<M>(ref M machine) where M : IAsyncStateMachine => Task.Start(machine);
    public void SetStateMachine(IAsyncStateMachine machine) { }
    public void SetResult(T result) { Task.Result = result; Task.End(null); }
    public void SetException(Exception e) => Task.End(e);
    public void AwaitOnCompleted<A, M>(ref A awaiter, ref M machine) where A : INotifyCompletion where M : IAsyncStateMachine => Task.WaitFor(FlowBuilder.Wanted(awaiter));
    public void AwaitUnsafeOnCompleted<A, M>(ref A awaiter, ref M machine) where A : ICriticalNotifyCompletion where M : IAsyncStateMachine => Task.WaitFor(FlowBuilder.Wanted(awaiter));
}
