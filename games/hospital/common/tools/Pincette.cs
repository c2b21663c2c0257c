namespace Lumipa.Hospital;

/// <summary>Tweezers or tongs. They pick up one thing at a time and keep it until somebody takes it from them.</summary>
/// <param name="picture">Their drawing, with the skins "open" and "closed".</param>
public abstract class Pincette(string picture) : HospitalTool(stays: true)
{
    readonly Sprite arms = new(picture + ":open");
    readonly Node tip = new("tip");

    /// <summary>What they hold.</summary>
    public Node? Held { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(tip);
        Node.Add(new Node("arms") { arms });
    }

    public virtual void Grab(Node thing)
    {
        (Held, arms.Picture) = (thing, picture + ":closed");
        thing.MoveInto(tip);
        thing.MoveTo(Vector2.Zero, 0.15f);
        thing.TurnTo(0, 0.15f);
    }

    public Node Release()
    {
        var thing = Held!;
        (Held, arms.Picture) = (null, picture + ":open");
        return thing;
    }

    /// <summary>However they lean, the thing hangs upright.</summary>
    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        tip.Turn = -Node.Turn;
    }
}
