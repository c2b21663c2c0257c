namespace PlayKit;

/// <summary>A friendly hand that brings a tool from below, lets go when the child takes it, and takes it back when it missed.</summary>
public sealed class SupportHand : Component
{
    const float Below = 5, Way = 0.5f, HopHeight = 0.2f;
    readonly Node palm = new("palm");
    Tool? tool;
    ToolCase? linkObject;
    bool isUp;

    /// <summary>Where it holds the tool when it is up.</summary>
    public float Height { get; init; } = -2.2f;

    /// <summary>There is more to take: it does not sink away.</summary>
    public bool StaysUp { get; set; }

    public string InSound { get; init; } = "";
    public string OutSound { get; init; } = "";
    public string ReturnSound { get; init; } = "";

    protected override void OnCreate()
    {
        Node.Add(new Node("arm") { new Sprite("cast/things/helping_hand") });
        Node.Add(palm);
        Node.Add(new Node("thumb") { new Sprite("cast/things/helping_hand_front") });
        Node.Position.Y = Parked;
    }

    static float Parked => -Game.Current.View.Height / 2 - Below;

    /// <summary>Rises with a tool, at its home in the hand, and with what it comes in; then the tool can be taken.</summary>
    public async Flow In(Tool next, ToolCase? linkObject = null)
    {
        this.linkObject = linkObject;
        if (next.returnPos == Vector2.Zero && next.Node.Get<Shape>() is { } body) next.returnPos = -body.Offset;
        foreach (var old in palm.Children) old.Active = false;
        if (tool is { } last) last.Taken -= Out;
        tool = next;
        if (linkObject?.Node is { } box) Hold(box, box.Position, Vector2.One);
        Hold(next.Node, next.returnPos, next.Size ?? next.Node.Scale);
        next.Taken += Out;
        if (!next.StaysWhereDropped) next.WayHome = ReturnTool;
        next.ShowsWay = next.Guide is null;
        if (!isUp)
        {
            isUp = true;
            Sounds.Play(InSound);
            await Node.MoveY(Height, Way).Ease(OutBack);
        }
        next.IsReady = true;
        linkObject?.StartLinkObject();
    }

    void Hold(Node thing, Vector2 place, Vector2 size)
    {
        thing.MoveInto(palm, keepPlace: false);
        thing.ToFront();
        (thing.Position, thing.Scale, thing.Active) = (place, size, true);
    }

    /// <summary>Lets go and sinks away behind the tool.</summary>
    void Out()
    {
        if (tool!.Node.Parent != palm) return;
        tool.Node.MoveInto(Node.Parent!);
        linkObject?.CompleteLinkObject();
        if (StaysUp) return;
        isUp = false;
        Sounds.Play(OutSound);
        Node.MoveY(Parked, Way).Ease(InBack);
    }

    /// <summary>Comes up again and catches the tool.</summary>
    public async Flow ReturnTool()
    {
        var thing = tool!.Node;
        var place = Node.ToWorld(tool.returnPos + new Vector2(0, Height - Node.Position.Y));
        isUp = true;
        Sounds.Play(ReturnSound);
        thing.TurnTo(0, Way);
        await All(Node.MoveY(Height, Way).Ease(OutBack), thing.JumpToWorld(place, MathF.Abs(thing.WorldPosition.X - place.X) * HopHeight, Way));
        thing.MoveInto(palm);
        await Node.Wobble();
    }
}
