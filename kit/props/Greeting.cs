namespace PlayKit;

/// <summary>A friend rises from the lower edge, says something and sinks away: <c>await greeting.Say("narr_farm_23")</c>. He stands on this node.</summary>
public sealed class Greeting : Component
{
    const float Way = 0.5f, Darkness = 0.5f, Breath = 0.5f, Tall = 5;
    readonly Dusk dusk = new() { Depth = Darkness, Shields = true };
    readonly Node place = new("place");

    public required Puppet Friend { get; init; }

    /// <summary>All else grows dark and rests meanwhile.</summary>
    public bool IsVeiled { get; init; }

    /// <summary>He stands there already when the scene begins.</summary>
    public bool IsThere { get; init; }

    public string AppearSound { get; init; } = "";
    public string DisappearSound { get; init; } = "";

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = IsVeiled ? Shelf.Guide : Shelf.Scene });
        Node.Add(new Node("dusk") { dusk });
        place.Add(Friend);
        Node.Add(place);
        if (!IsThere) place.Position.Y = Below;
        place.Active = IsThere;
    }

    /// <summary>Out of sight, whatever the window is like.</summary>
    float Below => Camera.Area.Y - Node.WorldPosition.Y - (Friend.Height ?? Tall) * 1.2f;

    /// <summary>Comes, says one line after another, and leaves.</summary>
    public async Flow Say(params string[] lines)
    {
        if (!IsThere || !place.Active) await Come();
        foreach (var line in lines)
        {
            await Friend.Say(line);
            if (line != lines[^1]) await Seconds(Breath);
        }
        await Leave();
    }

    public async Flow Come()
    {
        Sounds.Play(AppearSound);
        place.Active = true;
        if (IsVeiled) dusk.Fall(Way);
        await place.MoveY(0, Way).Ease(OutBack);
    }

    public async Flow Leave()
    {
        Sounds.Play(DisappearSound);
        if (IsVeiled) dusk.Lift(Way);
        await place.MoveY(Below, Way).Ease(InBack);
        place.Active = false;
    }
}
