/*
 * Has the guest rubbed with a ball until the foam places are scrubbed. OnCreate ties the ball's
 * Rub to the places of the shared Bather, and Play waits for that Rub. IsSoapy stays on when Play
 * ends.
 */
namespace Lumipa.Hospital;

/// <summary>A soft ball goes over the guest, and there is foam wherever it was.</summary>
public sealed class FoamCare(Bather bather) : BathStep(bather)
{
    const float Near = 1.2f, Enjoyed = 1;
    static readonly Vector2 middle = new(0, 0.1f);
    readonly ShowerBall ball = new();
    Rub scrubbing = null!;

    protected override void OnCreate()
    {
        // Must come first: Bather fills Foams in its own OnCreate, and the next line reads them.
        Patient.Node.Add(Bather);
        scrubbing = new() { Tip = new Circle(0.55f), Spots = [.. Bather.Foams.Select(f => f.Scrubbed)], WorksWhileStill = true };
        Node.Add(new Node("ball") { ball, scrubbing, new Circle(0.85f) }.Hidden());
    }

    public override async Flow Play()
    {
        Patient.Play("glad", loop: true);
        await Seconds(0.5f);
        Room.Zoom(Near, middle);
        Sounds.Play("narr_vet_46");
        Bather.IsSoapy = true;
        await supportHand.In(ball);
        await scrubbing.UntilFinished();
        await Seconds(Enjoyed);
        await ball.Leave(Away);
    }
}

/// <summary>It rolls along under the hand and is squeezed by it.</summary>
public sealed class ShowerBall : HospitalTool
{
    const float Rolls = 26, Soft = 0.25f, Flat = 0.9f, Round = 0.86f;
    readonly Node net = new Node("net") { new Sprite(BathStep.Art + "shower_ball") }.Sized(Round);
    Vector2 last;

    public ShowerBall() : base(stays: true) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(net);
    }

    protected override void OnUpdate()
    {
        var way = IsHeld ? Node.WorldPosition - last : Vector2.Zero;
        // Kept up to date even when nobody holds the ball, so that picking it up causes no sudden
        // jolt.
        last = Node.WorldPosition;
        // A way of 0.1 in one frame gives 0.09, so the ball aims at 1.09 times its width and 0.91
        // times its height; 0.14 is the limit.
        float squeeze = MathF.Min(0.14f, way.Length() * Flat);
        net.Turn += (MathF.Max(-1, MathF.Min(1, way.X * 4)) * -Rolls - net.Turn) * Soft;
        net.Scale += (Round * new Vector2(1 + squeeze, 1 - squeeze) - net.Scale) * Soft;
    }
}
