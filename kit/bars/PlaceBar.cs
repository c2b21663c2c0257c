namespace PlayKit;

/// <summary>Where the things of a bar are wanted. An area that lies on a node already is used where it is.</summary>
public sealed record BarPlace(Node Thing, Shape Area)
{
    /// <summary>The thing glides to the middle before it is handed out; otherwise it stays where it was let go.</summary>
    public bool Snaps { get; init; } = true;

    /// <summary>Where the hand leads, seen from the node; by itself to the middle of the area.</summary>
    public Vector2? Spot { get; init; }

    /// <summary>Which things belong there, by their numbers; by itself all.</summary>
    public Func<int, bool> Wants { get; init; } = _ => true;

    /// <summary>Takes a thing that is still held over it, after so many seconds; by itself only what is let go.</summary>
    public float? TakesHeldAfter { get; init; }

    /// <summary>What it shows while a thing is in the hand, where places differ in that.</summary>
    public Func<int, Node>? Preview { get; init; }
}

/// <summary>The things of a bar are brought to places, which take them only in its turn.</summary>
public abstract class PlaceBar : BarStep
{
    const float Beside = 0.3f;
    readonly List<(BarPlace Place, DropTarget Target)> open = [];
    readonly List<Node> previews = [];

    /// <summary>Asked when the bar comes: by then it may be known what the child has chosen before.</summary>
    public required Func<IEnumerable<BarPlace>> Places { get; init; }

    /// <summary>Heard when something is put down.</summary>
    public string StickSound { get; init; } = "";

    /// <summary>What every free place shows while a thing is in the hand: where it fits, or what it will look like.</summary>
    public Func<int, Node>? Preview { get; init; }

    /// <summary>A thing was let go at a place that does not want it.</summary>
    public event Action? Refused;

    /// <summary>Each place takes one thing, and that for good.</summary>
    private protected abstract bool TakesOne { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Bar.Taken += (item, _) => ShowPreview(item);
        Bar.Dropped += HidePreview;
    }

    private protected int Open()
    {
        foreach (var place in Places())
        {
            bool lies = place.Area.HasNode;
            var target = new DropTarget
            {
                ByFinger = true, Reach = Beside, HoldsOne = TakesOne, Snaps = place.Snaps, WantsItem = place.Wants, TakesHeldAfter = place.TakesHeldAfter,
                Spot = place.Spot ?? (lies ? place.Thing.ToLocal(place.Area.Center) : place.Area.Offset), Also = lies ? [place.Area] : [],
            };
            target.Refused += _ => Refused?.Invoke();
            var node = new Node("place") { target };
            if (!lies) node.Add(place.Area);
            place.Thing.Add(node);
            open.Add((place, target));
        }
        return open.Count;
    }

    private protected void Close()
    {
        foreach (var (_, target) in open) target.Node.Destroy();
        open.Clear();
    }

    private protected Pick Take(Pick pick)
    {
        HidePreview();
        Sounds.Play(StickSound);
        if (TakesOne) pick.Place.Enabled = false;
        Tell(pick.Item);
        return pick with { At = open.FindIndex(o => o.Target == pick.Place) };
    }

    void ShowPreview(int item)
    {
        foreach (var (place, target) in open)
        {
            if (!target.Enabled || target.Held is not null || !place.Wants(item)) continue;
            if ((place.Preview ?? Preview)?.Invoke(item) is not { } preview) continue;
            previews.Add(preview);
            target.Node.Add(preview);
        }
    }

    void HidePreview()
    {
        foreach (var preview in previews) preview.Destroy();
        previews.Clear();
    }
}
