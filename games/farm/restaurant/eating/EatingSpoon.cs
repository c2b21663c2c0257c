namespace Lumipa.Farm;

/// <summary>The spoon fills itself where it touches the dish, and is emptied at the mouth. Let go, it leaves the guest's face alone and flies back.</summary>
public sealed class EatingSpoon : GuestFood
{
    const float Load = 0.62f, Full = 0.35f;
    readonly Node head = new("head") { new Circle(0.35f) };
    Node? portion;

    public EatingSpoon() => Sound = ToolSounds.Of("restaurant_2_spoon");

    public required SpoonFood Dish { get; init; }
    public event Action? Done;

    public override bool IsFood => portion is not null;
    protected override bool IsUsedUp => !IsFood && Dish.Portions.Count == 0;
    protected override Shape Tip => head.Need<Shape>();

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(head);
        Landed += target => { if (target == Dish.Place) Run(BeFilled()); };
    }

    protected override void OnUpdate()
    {
        if (IsHeld && !IsFood && Dish.Reaches(Tip)) SetFood();
        else base.OnUpdate();
    }

    /// <summary>Let go over the dish, or come by itself.</summary>
    async Flow BeFilled()
    {
        if (!IsFood) SetFood();
        await Seconds(Full);
        returnPos = Position;
        IsReady = true;
    }

    void SetFood()
    {
        Sounds.Play("restaurant_2_spoon");
        portion = Dish.SetSpoon();
        portion.MoveInto(head);
        portion.MoveTo(new(0, 0.16f), 0.15f);
        portion.ScaleTo(Load, 0.15f);
        Node.PunchTurn(-12, 0.5f, 1);
        if (IsHeld) Offer();
    }

    protected override void EatFood()
    {
        portion!.Destroy();
        portion = null;
        if (!IsUsedUp) return;
        Done?.Invoke();
        Run(Leave(new(9, 0)));
    }
}
