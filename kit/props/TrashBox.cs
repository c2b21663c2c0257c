namespace PlayKit;

/// <summary>A box that rises from below, swallows what is dropped into it, and sinks away again.</summary>
public sealed class TrashBox : Component
{
    const float Below = 5, Way = 0.5f, JumpHeight = 2, Swallowed = 0.2f, Hungry = 3;
    static readonly Vector2 opening = new(0, 0.4f);
    readonly Vessel box = new("cast/things/trash_back", "cast/things/trash_front");
    readonly Node mouth = new("mouth", opening.X, opening.Y), above = new("above", opening.X, opening.Y) { new SortGroup { Order = 2 } };
    readonly DropTarget target;

    public TrashBox() => target = new() { Wants = _ => IsOpen, Snaps = false };

    /// <summary>Where it stands when it is up.</summary>
    public float Height { get; init; } = -2.2f;

    public string AppearSound { get; init; } = "";
    public string DisappearSound { get; init; } = "";

    /// <summary>It can be dropped into.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnCreate()
    {
        Node.Add(new Box(3, 3));
        Node.Add(new SortGroup());      // what is held over it is seen
        Node.Add(target);
        Node.Add(box);
        box.Inside.Add(mouth);
        Node.Add(above);
        Node.Position.Y = Parked;
    }

    static float Parked => -Game.Current.View.Height / 2 - Below;

    public async Flow Come()
    {
        if (IsOpen) return;
        IsOpen = true;
        Sounds.Play(AppearSound);
        await Node.MoveY(Height, Way).Ease(OutBack);
        Run(Hunger());
    }

    /// <summary>It stirs now and then: whoever still holds what belongs here sees it.</summary>
    async Flow Hunger()
    {
        while (IsOpen)
        {
            await Seconds(Hungry);
            if (IsOpen && Attention.Instance.IsBusy) await Node.Squash();
        }
    }

    /// <summary>Waits until the child lets go of the thing over the box; then it leaps in, shrinks and is gone. The box stays up.</summary>
    public async Flow ThrowTrash(Tool trash, string sound = "")
    {
        await Until(() => trash.LiesOn == target);
        await Swallow(trash.Node, sound);
    }

    /// <summary>Something leaps up by itself, falls in, shrinks and is gone.</summary>
    public async Flow Swallow(Node thing, string sound = "")
    {
        Sounds.Play(sound);
        thing.MoveInto(above);
        thing.ScaleTo(Swallowed, Way);
        await thing.ArcTo(Vector2.Zero, JumpHeight, Way, atTop: () => thing.MoveInto(mouth));
        thing.Active = false;
        Effects.Play(Effects.Puff(), mouth.WorldPosition + Vector2.UnitY);
        await Node.Squash();
    }

    public async Flow Leave()
    {
        IsOpen = false;
        Sounds.Play(DisappearSound);
        await Node.MoveY(Parked, Way).Ease(InBack);
    }
}
