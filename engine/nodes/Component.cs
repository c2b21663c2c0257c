using System.Numerics;
namespace Toybox;

/// <summary>What a node does or shows. Its calls come in this order: create, enable, start, then each frame update and late update; at the end disable, destroy.</summary>
public abstract class Component
{
    Node? node;
    bool enabled = true;
    List<Flow>? flows;
    Flow? doing;

    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} is on no node yet.");
    public bool HasNode => node is not null;

    /// <summary>Switched off, a component gets no calls and its flows end.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            node?.Game?.Tree.Refresh(this);
        }
    }

    /// <summary>Shown and enabled at this moment.</summary>
    public bool IsOn { get; internal set; }
    internal bool IsCreated { get; set; }
    internal bool IsCreating { get; set; }
    internal bool IsStarted { get; set; }

    /// <summary>Once, when its node joins the game, seen or not; parents come first. Neighbours may not exist yet.</summary>
    protected virtual void OnCreate() { }
    /// <summary>Each time it is shown or switched on.</summary>
    protected virtual void OnEnable() { }
    /// <summary>Once, before its first frame: all fields are set, all neighbours are there.</summary>
    protected virtual void OnStart() { }
    /// <summary>Each frame, 60 times a second.</summary>
    protected virtual void OnUpdate() { }
    /// <summary>Each frame after flows and tweens: for what moves by itself, such as puppets and particles.</summary>
    protected virtual void OnAnimate() { }
    /// <summary>Each frame after everything has moved: for what follows something else.</summary>
    protected virtual void OnLateUpdate() { }
    /// <summary>Each time it is hidden or switched off.</summary>
    protected virtual void OnDisable() { }
    /// <summary>Once, at the end.</summary>
    protected virtual void OnDestroy() { }

    /// <summary>The neighbour of this type on the same node; fails by name if there is none.</summary>
    protected T Need<T>() where T : class => Node.Need<T>();

    /// <summary>Lets a flow go its own way until it ends or this component is hidden, switched off or destroyed.</summary>
    public Flow Run(Flow flow)
    {
        flows ??= [];
        flows.Add(flow);
        flow.BeginFor(this);
        return flow;
    }

    /// <summary>One thing at a time: what it did before ends, and it does this.</summary>
    protected Flow DoNow(Flow flow)
    {
        doing?.Stop();
        return doing = Run(flow);
    }

    protected void DoNothing() => doing?.Stop();

    /// <summary>What it does now is not over yet.</summary>
    protected bool IsDoing => doing is { IsEnded: false };

    /// <summary>Does something after a while, unless this component has gone by then.</summary>
    public Flow After(float seconds, Action then) => Run(Later(seconds, then));

    static async Flow Later(float seconds, Action then)
    {
        await Waits.Seconds(seconds);
        then();
    }

    /// <summary>Ends all flows that were given to <see cref="Run"/>.</summary>
    public void StopFlows()
    {
        if (flows is null) return;
        for (int i = flows.Count - 1; i >= 0; i--) if (i < flows.Count) flows[i].Stop();
    }

    internal bool HasFlows => flows is { Count: > 0 };

    internal void AdvanceFlows()
    {
        for (int i = 0; i < flows!.Count; i++) flows[i].Tick();
        flows.RemoveAll(Ended);
    }
    static readonly Predicate<Flow> Ended = f => f.IsEnded;

    /// <summary>The place of its node.</summary>
    public ref Vector2 Position => ref Node.Position;

    internal void Attach(Node to)
    {
        if (node is not null) throw new InvalidOperationException($"{GetType().Name} is already on {node}.");
        node = to;
    }

    internal void Call(Moment moment)
    {
        try
        {
            switch (moment)
            {
                case Moment.Create: OnCreate(); break;
                case Moment.Enable: OnEnable(); break;
                case Moment.Start: OnStart(); break;
                case Moment.Update: OnUpdate(); break;
                case Moment.Animate: OnAnimate(); break;
                case Moment.LateUpdate: OnLateUpdate(); break;
                case Moment.Disable: OnDisable(); break;
                case Moment.Destroy: OnDestroy(); break;
            }
        }
        catch (Exception e) when (e is not Flow.Stopped && node?.Game is { IsStrict: false } game) { game.Fault(this, e); }
    }

    public override string ToString() => node is null ? GetType().Name : $"{GetType().Name} on {node}";
}

enum Moment { Create, Enable, Start, Update, Animate, LateUpdate, Disable, Destroy }
