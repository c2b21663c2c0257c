namespace Lumipa.Dinosaur;

/// <summary>A small hand shows what can be done here, always what the child has done least: tap on somebody, lift him, drag the meadow along.</summary>
sealed class ParkHints(ParkScene park) : Component
{
    const float Patience = 5, Shown = 3.4f;
    readonly Node spot = new("spot"), up = new("up", 1.5f, 1.1f), travels = new("travels");
    readonly TravelHint travel = new();
    IdleHint tap = null!, lift = null!;
    ParkDinosaur? who;
    int drags;
    bool wasDragged;

    protected override void OnCreate()
    {
        var hand = new Node("hand") { new HandsGuideDrag { startSpot = spot, endSpot = up, startDelay = 0 } };
        tap = new() { Every = Patience, Show = () => spot.Animate().Wait(1), TapsAt = Vector2.Zero };
        lift = new() { Every = Patience, Show = () => spot.Animate().Wait(Shown), Guide = hand };
        spot.Add(up);
        spot.Add(new Node("tap") { tap });
        spot.Add(new Node("lift") { hand, lift });
        Node.Add(spot);
        Node.Add(new Node("sky") { new Anchor(Edge.Center, 0, 2.3f), travel });
    }

    protected override void OnUpdate()
    {
        if (park.Sight.IsDragged && !wasDragged) drags++;
        wasDragged = park.Sight.IsDragged;
        if (who is null || !Camera.Area.Grow(-1.5f).Contains(who.Middle)) who = park.Dinosaurs.Where(d => !d.IsCarried).MinBy(d => Vector2.Distance(d.Middle, Camera.Position));
        if (who is not null) spot.Position = who.Middle;
        up.Position.X = spot.Position.X > Camera.Position.X ? -1.5f : 1.5f;
        int taps = park.Dinosaurs.Sum(d => d.Answers), flights = park.Dinosaurs.Sum(d => d.Flights), least = Math.Min(taps, Math.Min(flights, drags));
        bool isWaiting = !park.Dinosaurs.Any(d => d.IsWishing);          // what somebody wishes for comes first
        tap.Enabled = isWaiting && who is not null && taps == least;
        lift.Enabled = isWaiting && who is not null && taps > least && flights == least;
        travel.Goal = !isWaiting ? null : who is null || taps > least && flights > least ? new Vector2(Camera.Position.X > 0 ? -14 : 14, Camera.Position.Y) : null;
    }
}
