namespace Lumipa.Dinosaur;

/// <summary>A small hand shows what can be done here, always what is still to be done: tap on somebody, lift him, drag the meadow along, help who wishes for something, go to the arena, and at last back to the map.</summary>
sealed class ParkHints(ParkScene park) : Component
{
    enum Aim { None, Tap, Lift, Travel, Help, Fight, Leave }

    const float Patience = 5, Shown = 3.4f;
    /// <summary>Who has seen so often how somebody is lifted, and only taps, is shown what else there is.</summary>
    const int Enough = 2;
    readonly Node spot = new("spot"), up = new("up", 1.5f, 1.1f);
    readonly TravelHint travel = new();
    IdleHint tap = null!, lift = null!;
    ParkDinosaur? who;
    int travels, lifts;
    bool wasDragged;

    /// <summary>Lies on the button that leads out of the park.</summary>
    public IdleHint WayOut { get; } = new() { TapsAt = Vector2.Zero, Every = Patience, Enabled = false };

    protected override void OnCreate()
    {
        var hand = new Node("hand") { new HandsGuideDrag { startSpot = spot, endSpot = up, startDelay = 0 } };
        tap = new() { Every = Patience, Show = () => spot.Animate().Wait(1), TapsAt = Vector2.Zero };
        lift = new() { Every = Patience, Show = () => spot.Animate().Wait(Shown).OnDone(() => lifts++), Guide = hand };
        travel.Travelled += () => travels++;
        spot.Add(up);
        spot.Add(new Node("tap") { tap });
        spot.Add(new Node("lift") { hand, lift });
        Node.Add(spot);
        Node.Add(new Node("sky") { new Anchor(Edge.Center, 0, 2.3f), travel });
    }

    protected override void OnUpdate()
    {
        if (park.Sight.IsDragged && !wasDragged) travels++;
        wasDragged = park.Sight.IsDragged;
        var next = Next;
        if (next == Aim.Help) who = Wishful;
        else if (who is null || !IsSeen(who.Middle)) who = park.Dinosaurs.Where(d => !d.IsCarried).MinBy(d => Vector2.Distance(d.Middle, Camera.Position));
        if (who is not null) spot.Position = who.Middle;
        up.Position.X = spot.Position.X > Camera.Position.X ? -1.5f : 1.5f;
        Vector2? goal = next switch
        {
            Aim.Travel => new(Camera.Position.X > 0 ? -14 : 14, Camera.Position.Y),
            Aim.Help => who!.Middle,
            Aim.Fight => park.Gate.Mouth,
            _ => null,
        };
        bool isThere = goal is null || IsSeen(goal.Value);
        travel.Goal = isThere ? null : goal;
        tap.Enabled = next is Aim.Tap or Aim.Help && isThere;
        lift.Enabled = next == Aim.Lift;
        WayOut.Enabled = next == Aim.Leave;
        if (next != Aim.Fight || !isThere) return;
        park.Gate.IsPraised = true;
        park.ClearGate();
    }

    static bool IsSeen(Vector2 place) => Camera.Area.Grow(-1.5f).Contains(place);

    /// <summary>Hungry, or wants to become stronger and can.</summary>
    ParkDinosaur? Wishful => park.Dinosaurs.Where(d => !d.IsCarried && Herd.CanGrow(d.Data)).MinBy(d => d.Data.level);

    Aim Next =>
        park.Pupil is not null || park.Dinosaurs.Any(d => d.IsWishing && Herd.CanGrow(d.Data)) ? Aim.None         // a lesson, and what somebody wishes for and can have, come first
        : park.Dinosaurs.Count > 0 && park.Dinosaurs.Sum(d => d.Answers) == 0 ? Aim.Tap
        : park.Dinosaurs.Count > 0 && park.Dinosaurs.Sum(d => d.Flights) == 0 && lifts < Enough ? Aim.Lift
        : travels == 0 ? Aim.Travel
        : Wishful is not null ? Aim.Help
        : park.Gate.IsOpen && park.CameFrom != Road.Arena ? Aim.Fight : Aim.Leave;
}
