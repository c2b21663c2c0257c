namespace Lumipa.Farm;

/// <summary>
/// The parcel truck makes for the finger as long as that is held, and after a mere tap for that place. It is heavy: it gathers way, and rolls out. What it brushes against
/// turns it aside, what it runs into throws it back.
/// </summary>
public sealed class DeliveryCar : Component
{
    /// <summary>How fast it drives, and from when on it raises dust and feels a bump.</summary>
    const float Speed = 3.5f, Fast = 1.5f;
    /// <summary>So near the finger it stands still, or only no longer turns.</summary>
    const float Near = 0.1f, Turning = 0.4f;
    /// <summary>How quickly it slows down before the finger, takes up its way, and comes to rest when it was thrown back.</summary>
    const float Slowing = 5, Grip = 6, Drag = 5;
    /// <summary>So straight it has to run into something to be thrown back, this fast and for so long.</summary>
    const float HeadOn = 0.75f, KickBack = 4, Stunned = 0.7f;
    /// <summary>So short a touch is a tap; for so long it drives there.</summary>
    const float Tap = 0.35f, DrivesOn = 2.5f;
    const float RemindAfter = 2, Size = 0.78f;
    /// <summary>Half of what it needs of a road.</summary>
    internal const float Reach = 0.85f;
    static readonly Rect country = Rect.Around(Vector2.Zero, new(27, 11.8f));

    readonly TruckLook look = new();
    readonly Node body = new("truck"), mark = new("mark", 0, 1.9f) { new Sprite("farm/common/parcel#closed") }, dust = new("dust");
    readonly Particles trail = new(Effects.Dust(size: 0.8f) with { Burst = 0, Rate = 12, StaysBehind = true });
    Vector2 velocity, called;
    float stunned, waited, held, drivesOn;

    /// <summary>The child steers it.</summary>
    public bool IsReady { get; set; }

    /// <summary>A finger is held or has tapped, and it drives there.</summary>
    public bool IsMoving { get; private set; }

    protected override void OnCreate()
    {
        body.Add(look);
        look.HasDriver = true;
        Node.Add(new Circle(Reach));
        Node.Add(dust);
        dust.Add(trail);
        Node.Add(body.Sized(Size));
        Node.Add(mark.Sized(0));
        trail.IsOpen = false;
    }

    /// <summary>Comes along the road to where the child takes over.</summary>
    public async Flow MoveIn(Vector2 positionStart)
    {
        Sounds.Play("delivery_1_car_appear");
        trail.IsOpen = true;
        await Node.MoveTo(positionStart, 1.5f).Ease(OutQuad);
        trail.IsOpen = false;
        Sounds.Play("delivery_1_car_break");
        await Seconds(1);
    }

    // ---- the finger

    public void Press()
    {
        if (!IsReady) return;
        (IsMoving, held, drivesOn) = (true, 0, float.PositiveInfinity);
        look.Bounce(0.5f);
    }

    public void Release()
    {
        if (!IsMoving) return;
        if (held < Tap) drivesOn = DrivesOn;
        else Stop();
    }

    void Stop()
    {
        IsMoving = false;
        Sounds.Play("delivery_1_car_break");
    }

    // ---- on its way

    protected override void OnUpdate()
    {
        Node.Depth = -Node.Position.Y;
        if (!IsReady) return;
        Sounds.Loop("delivery_1_car_drive", IsMoving);
        Sounds.Loop("delivery_1_car_idle", !IsMoving);
        trail.IsOpen = IsMoving && velocity.Length() > Fast;
        stunned = Math.Max(0, stunned - Clock.Step);
        if (Pointer.IsDown) (called, held) = (Pointer.Position, held + Clock.Step);
        else if (IsMoving && ((drivesOn -= Clock.Step) < 0 || Vector2.Distance(called, Node.Position) < Turning)) Stop();
        if (stunned > 0) velocity *= 1 - Drag * Clock.Step;
        else velocity += (Wanted() - velocity) * Grip * Clock.Step;
        if (velocity != Vector2.Zero) Roll(Node.Position + velocity * Clock.Step);
        RemindWhoHolds();
    }

    Vector2 Wanted()
    {
        if (!IsMoving) return Vector2.Zero;
        var way = called - Node.Position;
        float far = way.Length();
        if (far < Near) return Vector2.Zero;
        if (far > Turning) look.Face(way);              // so near it would spin about
        return way / far * MathF.Min(Speed, far * Slowing);
    }

    void Roll(Vector2 place)
    {
        foreach (var obstacle in World.AllAt<DeliveryObstacle>(place, Reach))
        {
            var away = place - obstacle.Side(place);
            if (away == Vector2.Zero) away = place - obstacle.Node.Position;
            if (away.Length() >= Reach) continue;           // the one before has turned it aside already
            away = Vector2.Normalize(away);
            float into = -Vector2.Dot(velocity, away);
            if (into > Fast && into > HeadOn * velocity.Length()) { Hit(obstacle); return; }
            if (into > 0)
            {
                obstacle.Touch();
                velocity += away * into;
            }
            place = obstacle.Side(place) + away * Reach;
        }
        Node.Position = country.Clamp(place);
    }

    /// <summary>It is thrown back, and shakes itself before it drives again.</summary>
    void Hit(DeliveryObstacle obstacle)
    {
        obstacle.Hit();
        Sounds.Play("delivery_1_car_crash");
        velocity = Vector2.Normalize(Node.Position - obstacle.Node.Position) * KickBack;
        (IsMoving, stunned) = (false, Stunned);
        look.Bounce(2.4f);
        Camera.Shake(0.06f, 0.3f);
    }

    /// <summary>A wheel goes over something.</summary>
    public void Hop()
    {
        if (velocity.Length() > Fast) Sounds.Play("delivery_1_car_bump");
        look.Bounce(1 + velocity.Length() * 0.5f);
    }

    /// <summary>It is there: the parcel shows itself.</summary>
    public void GoalIn()
    {
        IsReady = IsMoving = trail.IsOpen = false;
        velocity = Vector2.Zero;
        Sounds.Loop("delivery_1_car_drive", false);
        Sounds.Loop("delivery_1_car_idle", false);
        Sounds.Play("delivery_1_mark_02");
        look.Bounce(1.5f);
        mark.PopIn(0.36f, 0.5f).OnDone(() => mark.Bob(0.06f, 2.6f));
    }

    // ---- whoever does nothing

    public Tween Beckon() => body.PulseTwice();

    /// <summary>After a bump the finger has to come anew; who goes on holding is reminded, too.</summary>
    void RemindWhoHolds()
    {
        waited = Pointer.IsDown && !IsMoving ? waited + Clock.Step : 0;
        if (waited < RemindAfter) return;
        waited = 0;
        Sounds.Play("delivery_1_car_guide");
        Beckon();
    }
}
