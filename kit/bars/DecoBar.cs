namespace PlayKit;

/// <summary>The child decorates as long as it likes: where something lies already, a newer thing takes its place. A button says that it is enough.</summary>
public sealed class DecoBar : PlaceBar
{
    readonly CheckBox check = new();
    readonly HashSet<int> filled = [];

    /// <summary>Shows a thing where it was brought. What was in the hand is gone then, unless it was moved into another node.</summary>
    public required Action<Pick> Put { get; init; }

    /// <summary>The button comes; by itself once there is something at every place.</summary>
    public Func<bool>? IsEnough { get; init; }

    /// <summary>There is no room for more, so it is over at once.</summary>
    public Func<bool>? IsFull { get; init; }

    /// <summary>So many the hand wants to see there before it points at the button: one alone would look poor.</summary>
    public int Invites { get; init; }

    private protected override bool TakesOne => false;
    private protected override ItemBar Make() => new() { Goods = Goods, Sound = Sound, Frame = Frame, IsUsedUp = IsUsedUp, Check = check, Invites = Invites };

    protected override void OnCreate()
    {
        base.OnCreate();
        Bar.Chosen += Decide;
        Ask(check);
    }

    public override async Flow Play()
    {
        filled.Clear();
        int places = Open();
        await Bar.Choose(Stick, IsEnough ?? (() => filled.Count == places), IsFull);
        Close();
    }

    void Stick(Pick pick)
    {
        pick = Take(pick);
        filled.Add(pick.At);
        var hand = pick.Thing.Parent;
        Put(pick);
        if (pick.Thing.Parent == hand) pick.Thing.Destroy();
    }
}
