namespace Lumipa.Farm;

/// <summary>What a guest is fed with: held at the mouth it is bitten again and again, as soon as that is empty.</summary>
public abstract class GuestFood : FarmTool
{
    protected GuestFood()
    {
        ShowsWay = true;
        Hint = node =>
        {
            Guest!.SetHungry();
            return node.PulseTwice(1.1f);
        };
    }

    public required EatingCustomer Guest { get; init; }

    /// <summary>There is something to eat in the hand.</summary>
    public virtual bool IsFood => true;

    /// <summary>Nothing more will come.</summary>
    protected virtual bool IsUsedUp => false;

    /// <summary>What has to come to the mouth.</summary>
    protected virtual Shape Tip => Need<Shape>();

    /// <summary>A bite less.</summary>
    protected abstract void EatFood();

    protected override void OnCreate()
    {
        base.OnCreate();
        Taken += Offer;
        Input.Ended += _ => Guest.Watch(null);
        Landed += target => { if (target == Guest.Mouth) Run(BeFed()); };
    }

    protected void Offer() => Guest.Watch(Tip.Node, IsFood);

    protected override void OnUpdate() { if (IsHeld && IsFood && Guest.Reaches(Tip)) Feed(); }

    void Feed()
    {
        Guest.Run(Guest.EatFood());
        EatFood();
    }

    /// <summary>Let go at the mouth, or come by itself.</summary>
    async Flow BeFed()
    {
        await Until(() => !Guest.IsEating);
        Feed();
        if (IsUsedUp) return;
        await Seconds(0.3f);
        await ReturnToPosition();
    }
}
