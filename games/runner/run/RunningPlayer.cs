namespace Lumipa.Runner;

/// <summary>
/// The hero stays where it is while the way comes towards it. A finger that slides up or down changes the floor, in the very frame in
/// which it has gone far enough.
/// </summary>
public sealed class RunningPlayer : Component
{
    const float Swipe = 0.4f, Leap = 12.5f, LeapOnTop = 7.8f, Gravity = 31.25f, Foot = 0.55f, Clear = 0.55f, Rests = 0.12f, Ahead = 0.25f;

    readonly PlayerBody body = new();
    float speed, grip, last, movedAt, stroke;
    bool isHeld, hasSlid, stands = true;
    float? through;
    int leaps;

    /// <summary>The last slide that came too early, in the air.</summary>
    (bool Up, float At)? early;

    public required MapBuilder Way { get; init; }
    public PlayerBody Body => body;

    /// <summary>Swipes are taken.</summary>
    public bool CanMove { get; set; }

    /// <summary>Somebody else moves the hero.</summary>
    public bool IsCarried { get; set; }

    public bool Stands => stands;
    public int Row => MapBuilder.RowAt(Node.Position.Y);

    /// <summary>The finger has slid up (true) or down, whether the hero can follow or not.</summary>
    public event Action<bool>? Swiped;
    public event Action? Tapped;
    /// <summary>It has run off the edge of the lowest floor.</summary>
    public event Action? Fell;
    public event Action? Landed;

    protected override void OnCreate() => Node.Add(body);

    protected override void OnEnable()
    {
        var pointer = Game.Current.Pointer;
        InputManager.Instance.OnTouchStartEvent += Press;
        pointer.Moved += Slide;
        pointer.Released += Lift;
    }

    protected override void OnDisable()
    {
        var pointer = Game.Current.Pointer;
        if (InputManager.Exist) InputManager.Instance.OnTouchStartEvent -= Press;
        pointer.Moved -= Slide;
        pointer.Released -= Lift;
    }

    // ---- the finger

    void Press(ETouchType on, Vector2 place) => (isHeld, grip, hasSlid, stroke) = (on != ETouchType.UI && !Node.IsPaused, Pointer.InView.Y, false, 0);

    void Slide()
    {
        float place = Pointer.InView.Y;
        if (GoesOn(place)) grip = place;
        float way = place - grip;
        if (!isHeld || MathF.Abs(way) <= Swipe || Node.IsPaused) return;
        bool isFirst = !hasSlid;
        (grip, hasSlid, stroke) = (place, true, CanMove && stands ? way : 0);
        Swiped?.Invoke(way > 0);
        if (CanMove && (stands || isFirst)) Go(way > 0);            // in the air a finger that only swings back means nothing
    }

    /// <summary>A long, slow slide is only one: the finger has to rest or turn before the next.</summary>
    bool GoesOn(float place)
    {
        if ((place - last) * stroke < 0 || Clock.Time - movedAt > Rests) stroke = 0;
        (last, movedAt) = (place, Clock.Time);
        return stroke != 0;
    }

    void Lift(bool wasTaken)
    {
        if (isHeld && !hasSlid && !wasTaken) Tapped?.Invoke();
        isHeld = false;
    }

    /// <summary>To the next floor above or below, if there is one to go to. Whoever is a little too quick goes there as soon as he has landed.</summary>
    public void Go(bool up)
    {
        if (!stands) early = (up, Clock.Time);
        else if (up) Up();
        else Down();
    }

    public void Up()
    {
        if (!stands || IsCarried) return;
        (stands, speed, through) = (false, Row == 1 ? LeapOnTop : Leap, null);
        if (leaps++ % 2 == 0) GameManager.Instance.Call("jump");
        body.TakeOff(up: true);
    }

    public void Down()
    {
        if (!stands || IsCarried) return;
        if (Row == Maps.Rows - 1)
        {
            body.Press(2.5f);               // there is nothing below; it ducks, so that the finger has its answer
            return;
        }
        (stands, speed, through) = (false, 0, Node.Position.Y - Clear);
        body.TakeOff(up: false);
    }

    /// <summary>Out of the sky, with a stamp that is felt.</summary>
    public async Flow Appear()
    {
        IsCarried = body.IsBusy = true;
        leaps = 0;
        float x = Node.Position.X, ground = MapBuilder.FloorAt(Maps.Rows - 1);
        Node.Position = new(x - 3, ground + 6);
        body.Figure.Play("down", loop: true);
        GameManager.Instance.Call("appear");
        await Node.Along(Curve.Through(Node.Position, new(x - 0.8f, ground + 2.6f), new(x, ground)), 0.55f).Ease(InQuad);
        (Node.Position, IsCarried) = (new(x, ground), false);
        Land(ground);
        Sounds.Play("run_character_appear");
        Camera.Shake(0.2f, 0.4f);
        body.Press(7);
        Effects.Play(Effects.Dust(size: 1.3f), Node.Position);
        await body.Figure.Play("land");
        body.IsBusy = false;
        body.Run();
    }

    // ---- the way up and down

    protected override void OnUpdate()
    {
        if (Game.Current.Keys.WasPressed(Key.Up) && CanMove) Go(up: true);
        if (Game.Current.Keys.WasPressed(Key.Down) && CanMove) Go(up: false);
        body.Rising = stands ? 0 : speed;
        if (IsCarried) return;
        float y = Node.Position.Y;
        if (stands && Way.Floor(Node.Position.X, Foot, y + 0.05f, y - 0.05f) is null) StepOff();
        if (stands) return;
        speed -= Gravity * Clock.Step;
        float next = y + speed * Clock.Step;
        if (speed <= 0 && Way.Floor(Node.Position.X, Foot, Math.Min(y, through ?? y), next) is { } floor) Land(floor);
        else if (next < MapBuilder.FloorAt(Maps.Rows - 1) - 0.1f) Fell?.Invoke();
        else Node.Position.Y = next;
    }

    void StepOff()
    {
        (stands, speed) = (false, 0);
        if (Row == Maps.Rows - 1) Fell?.Invoke();
        else body.TakeOff(up: false);
    }

    /// <summary>Puts it on a floor. A finger that stays down can steer on from here.</summary>
    public void Land(float floor)
    {
        float hard = Math.Clamp(-speed / Leap, 0, 1);
        Node.Position.Y = floor;
        (stands, speed, through, grip) = (true, 0, null, Pointer.InView.Y);
        body.Land(hard);
        Landed?.Invoke();
        if (CanMove && early is var (up, at) && Clock.Time - at < Ahead) Go(up);
        early = null;
    }
}
