namespace Lumipa.Farm;

/// <summary>Points from the edge of the view to an order that hangs out of sight, until the child has seen it. A tap leads there. It stands in the middle of the view.</summary>
public sealed class OrderPointer : Component
{
    const float Margin = 1.2f, BelowButtons = 2, Glide = 0.12f;
    /// <summary>It hangs a little higher than what it points to, clear of the houses' signs.</summary>
    static readonly Vector2 higher = new(0, 1.5f);
    readonly Node sign = new("pointer"), line = new("line") { new Sprite("farm/town/pointer") }, parcel = new Node("parcel", 0, -0.28f) { new Sprite("farm/common/parcel#closed") }.Sized(0.36f);
    readonly UserInput input = new() { useClick = true };
    IdleHint hint = null!;
    Vector2? goal;

    public event Action? Tapped;
    public bool IsShown => goal is not null;

    protected override void OnCreate()
    {
        sign.Add(new SortGroup { Order = Shelf.Menu }, new Circle(0.6f), input);
        sign.Add(line, parcel);
        sign.Add(hint = new() { Show = () => parcel.PulseTwice(), TapsAt = Vector2.Zero });
        Node.Add(sign.Hidden());
        input.onPress += _ => Tapped?.Invoke();
    }

    /// <summary>An order hangs there.</summary>
    public void Show(Vector2 place)
    {
        if (Sees(place)) return;
        goal = place;
        hint.Enabled = FarmData.Instance.IsDeliverable;
        sign.Active = true;
        sign.Position = EdgeTowards(place);
        sign.PopIn(1, 0.3f);
    }

    public void Hide()
    {
        if (goal is null) return;
        goal = null;
        sign.PopAway(0.3f);
    }

    protected override void OnUpdate()
    {
        if (goal is not { } place) return;
        if (Sees(place)) { Hide(); return; }
        sign.Position += (EdgeTowards(place) - sign.Position) * Glide;
        var way = place - Camera.Position;
        line.Turn = way.Angle() + 90;
    }

    static bool Sees(Vector2 place) => Camera.Area.Grow(-Margin).Contains(place);

    /// <summary>Where the line from the middle of the view to there meets its edge.</summary>
    static Vector2 EdgeTowards(Vector2 place)
    {
        var way = place + higher - Camera.Position;
        var half = Camera.Area.Size / 2 - new Vector2(Margin, way.Y > 0 ? BelowButtons : Margin);
        return way * Math.Min(half.X / Math.Max(half.X, MathF.Abs(way.X)), half.Y / Math.Max(half.Y, MathF.Abs(way.Y)));
    }
}
