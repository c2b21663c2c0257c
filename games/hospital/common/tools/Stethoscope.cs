namespace Lumipa.Hospital;

/// <summary>A tap puts it round a friend's neck in the corner; then its end can be brought to the heart.</summary>
public sealed class Stethoscope : HospitalTool
{
    const float Thick = 0.22f;
    readonly Node tapHere = new Node("tap here") { new HandsGuideTouch() }.Hidden();
    static readonly Vector2 hangs = new(0, -0.75f), rests = new(-1.6f, -0.3f);
    readonly Node end = new("end", hangs.X, hangs.Y), corner = new Node("corner") { new Anchor(Edge.BottomRight, -1.3f, 1) };

    public Stethoscope()
    {
        Sound = ToolSounds.None with { Select = "cold_2_stethoscope_select" };
        Guide = tapHere;
    }

    /// <summary>The part that listens.</summary>
    public StethoscopeButton Button { get; } = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        var button = new Node("button", 0.2f, -1.7f) { Button, new Circle(0.6f) };
        Node.Add(new Node("tube") { new Cable(Thick, Paint.Navy, end, Button.Node) { Sag = 0.8f } });
        Node.Add(new Sprite("hospital/common/tools/stethoscope"));
        Node.Add(end);
        Node.Add(button);
        Node.Add(tapHere);
        Node.Parent!.Add(corner);
    }

    protected override void OnTaken()
    {
        IsReady = false;
        Run(HangUp());
    }

    async Flow HangUp()
    {
        await NextFrame;        // the hand lets go first
        Button.Node.MoveTo(rests, 0.4f);
        await Node.JumpToWorld(corner.WorldPosition, 0.8f, 0.4f);
        Button.returnPos = rests;
        Button.IsReady = Button.ShowsWay = true;
    }
}

/// <summary>The end of a stethoscope. Near a point it goes there by itself, listens, and comes back for the next.</summary>
public sealed class StethoscopeButton : HospitalTool
{
    const float Speed = 5;
    readonly List<DabSpot> shown = [];

    /// <summary>Listens at these places, one after the other.</summary>
    public async Flow Listen(IReadOnlyList<StethoTouchPoint> touchPoints, string guide)
    {
        foreach (var point in touchPoints)
        {
            Sounds.Play(guide);
            point.Node.Active = true;
            shown.Clear();
            shown.Add(point);
            await Until(() => point.IsFinished);
            IsReady = false;
            await Node.MoveToWorld(point.Node.WorldPosition, Vector2.Distance(Node.WorldPosition, point.Node.WorldPosition) / Speed);
            await All(Node.Beat(), point.BeHeard());
            await Node.MoveTo(returnPos, 0.5f);
            IsReady = true;
        }
        IsReady = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Sprite("hospital/common/tools/stethoscope_end"));
        Node.Add(new Dab { Tip = new Circle(0.3f), Spots = shown });
    }
}

/// <summary>Here a heart can be heard: it fills as long as somebody listens.</summary>
public sealed class StethoTouchPoint : DabSpot
{
    const float Half = 0.62f, Beats = 0.5f;
    readonly Filling red = new(new Sprite("cast/ui/heart:red"), -Half, Half);
    readonly Node ring = new Node("ring") { new Sprite("cast/things/touch_spot") }, heart = new Node("heart", 0.95f, 0.55f).Sized(0);

    public string autoChargeSoundKey { get; init; } = "";

    protected override void OnCreate()
    {
        heart.Add(new Sprite("cast/ui/heart:empty"));
        heart.Add(new Node("red") { red });
        Node.Add(new Circle(0.55f));
        Node.Add(ring);
        Node.Add(heart);
        ring.Pulse().Loop();
    }

    /// <summary>The heart beats and turns red, and the place is done.</summary>
    public async Flow BeHeard()
    {
        Sounds.Play(autoChargeSoundKey);
        ring.PopOut(0.2f);
        await heart.PopIn(1, 0.2f);
        heart.Beat();
        await red.RiseTo(1, Beats).Ease(Linear);
        Effects.Play(Effects.Hearts(size: 0.5f), heart.WorldPosition);
        await heart.PopOut(0.2f);
        Node.Active = false;
    }
}
