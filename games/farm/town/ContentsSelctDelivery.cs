namespace Lumipa.Farm;

/// <summary>Points from the edge of the view to an order that hangs out of sight, until the child has seen it. A tap leads there. It stands in the middle of the view.</summary>
public sealed class ContentsSelctDelivery : Component
{
    const float Margin = 1.2f, Glide = 0.12f, ItemSize = 0.72f;
    readonly Node deliveryIcon = new("pointer"), deliveryIconLine = new("line") { new Sprite("farm/town/pointer") }, item = new("item");
    readonly UserInput input = new() { useClick = true };
    Vector2? goal;

    IdleHint hint = null!;

    public event Action? Tapped;
    public bool IsShown => goal is not null;

    protected override void OnCreate()
    {
        foreach (var part in new Component[] { new SortGroup { Order = Shelf.Menu }, new Circle(0.6f), input }) deliveryIcon.Add(part);
        deliveryIcon.Add(deliveryIconLine, item);
        deliveryIcon.Add(hint = new() { Show = () => item.PulseTwice(), TapsAt = Vector2.Zero });
        Node.Add(deliveryIcon.Hidden());
        input.onPress += _ => Tapped?.Invoke();
    }

    /// <summary>This has been ordered, and hangs there.</summary>
    public void Show(int ordered, Vector2 place)
    {
        if (Sees(place)) return;
        goal = place;
        hint.Enabled = DataMNG.Instance.IsDeliverable;
        foreach (var old in item.Children.ToArray()) old.Destroy();
        item.Add(FarmItem.All[ordered].Show(ItemSize));
        deliveryIcon.Active = true;
        deliveryIcon.Position = EdgeTowards(place);
        deliveryIcon.PopIn(1, 0.3f);
    }

    public void Hide()
    {
        if (goal is null) return;
        goal = null;
        deliveryIcon.PopOut(0.3f).OnDone(() => deliveryIcon.Active = false);
    }

    protected override void OnUpdate()
    {
        if (goal is not { } place) return;
        if (Sees(place)) { Hide(); return; }
        deliveryIcon.Position += (EdgeTowards(place) - deliveryIcon.Position) * Glide;
        var way = place - Camera.Position;
        deliveryIconLine.Turn = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI + 90;
    }

    static Rect Room => Camera.Area.Grow(-Margin);
    static bool Sees(Vector2 place) => Room.Contains(place);

    /// <summary>Where the line from the middle of the view to there meets its edge.</summary>
    static Vector2 EdgeTowards(Vector2 place)
    {
        var (way, half) = (place - Camera.Position, Room.Size / 2);
        return way * Math.Min(half.X / Math.Max(half.X, MathF.Abs(way.X)), half.Y / Math.Max(half.Y, MathF.Abs(way.Y)));
    }
}
