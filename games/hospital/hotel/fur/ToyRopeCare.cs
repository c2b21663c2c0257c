/*
 * Plays five leaps at hanging toys. In each round Play makes the toys touchable, waits until a tap
 * has set IsChosen on one, locks them all and hands that one to LeapTo. There the rabbit becomes a
 * child of the toy's Grip, swings with the rope, and goes back to the room's node before it lands.
 * FurRopeToy owns the input, the hint and the swinging; the gauge counts the rounds and ends the
 * loop.
 */
namespace Lumipa.Hospital;

/// <summary>Toys hang from the ceiling. At a tap the rabbit leaps up, hugs one, and swings along on its rope.</summary>
public sealed class ToyRopeCare : TreatmentStep
{
    const int Enough = 5;
    const float Small = 0.62f, Above = 6.2f, Arc = 1.6f, Leaps = 0.5f, Swings = 2, LandsIn = 0.45f, Wide = 17;
    static readonly Vector2 home = new(0, -3.1f), chin = new(0, 0.45f);
    static readonly (string Toy, float X, float Rope)[] hanging = [("mouse", -4.1f, 3.6f), ("carrot", -1.7f, 4.1f), ("star", 1.7f, 4.1f), ("carrot", 4.1f, 3.6f)];
    readonly Gauge gauge = new() { gaugeMax = Enough, Marker = "cast/things/fx/heart", AppearSound = "fur_8_gauge_appear", DisappearSound = "fur_8_gauge_disappear" };
    readonly FurRopeToy[] toys = [.. hanging.Select(h => new FurRopeToy(h.Toy, h.Rope))];
    readonly Node bundle = new Node("toys", 0, 5.1f).Hidden();

    protected override void OnCreate()
    {
        // Pairs toys with their places by index, so it has to come before the first shuffle in
        // Play, which breaks that order.
        foreach (var (i, toy) in toys.Index()) bundle.Add(new Node("rope", hanging[i].X, 0) { toy });
        Node.Add(bundle);
        Node.Add(new Node("glass", -5.7f, -1.3f) { gauge }.Sized(0.62f).Hidden());
    }

    public override async Flow Play()
    {
        Room.Zoom(1, seconds: 1);
        ((GuestRoom)Room).Dusk.Fall(1);
        var rabbit = Patient.Node;
        rabbit.ScaleTo(Small, 0.8f);
        rabbit.MoveY(home.Y, 0.8f);
        await Patient.WalkTo(home.X, 1.2f);
        Patient.Play("glad", loop: true);
        Run(gauge.Come());
        Sounds.Play("fur_8_toy_apepar");
        bundle.Active = true;
        await bundle.SlideIn(new(0, Above), 0.7f);
        // The gauge is filled before the leap but looked at after it, so the fifth leap is
        // finished before the praise.
        while (!gauge.IsFull)
        {
            Sounds.Play("fur_8_rabbit_idle");
            Dice.Shuffle(toys);         // another one beckons
            foreach (var toy in toys) toy.IsTouchable = true;
            await Until(() => toys.Any(t => t.IsChosen));
            foreach (var toy in toys) toy.IsTouchable = false;
            gauge.FillGauge(1);
            await LeapTo(toys.First(t => t.IsChosen));
        }
        Run(gauge.Leave());
        ((GuestRoom)Room).Dusk.Lift();
        Aids.Praise("fur_8_particle", Patient.Bone("face").WorldPosition, 2);
        Sounds.Play("fur_8_rabbit_joy");
        Patient.Play("happy", loop: true);
        await Seconds(1.4f);
    }

    /// <summary>It has the toy in its arms, below its chin, wherever that swings.</summary>
    async Flow LeapTo(FurRopeToy toy)
    {
        // Cleared first, or the next round would take this toy again without a tap.
        toy.IsChosen = false;
        var rabbit = Patient.Node;
        // Mirrored if the toy hangs to the left: for x = -4.1 and a rabbit at 0 the scale is
        // (-0.62, 0.62).
        rabbit.Scale = new(Small * (toy.Node.WorldPosition.X < rabbit.WorldPosition.X ? -1 : 1), Small);
        Sounds.Play("fur_8_rabbit_jump");
        Patient.Play("hang", loop: true);
        // Gives the "hang" pose a frame to take hold, since the mouth is measured next.
        await NextFrame;
        // Puts the mouth 0.45 above the grip. If it is 2 above the rabbit's origin, the offset is
        // -2 + 0.45 = -1.55, and the mouth ends at -1.55 + 2 = 0.45.
        var offset = rabbit.WorldPosition - Patient.Bone("mouth").WorldPosition + chin;
        rabbit.MoveInto(toy.Grip);          // before its rope
        await rabbit.JumpTo(offset, Arc, Leaps);
        Sounds.Play("fur_8_toy_boing");
        Effects.Play(Effects.Burst(Paint.Yellow, 0.8f), toy.Grip.WorldPosition);
        await toy.Swing(Wide, Swings);
        // The landing place is given in the room, so the rabbit has to leave the rope before it
        // jumps there.
        rabbit.MoveInto(Room.Node);
        rabbit.TurnTo(0, LandsIn);
        await rabbit.JumpTo(home, 0.8f, LandsIn);
        Sounds.Play("fur_8_rabbit_stick");
        Patient.Play("glad", loop: true);
        await rabbit.Squash(0.12f);
    }
}

/// <summary>A toy on its rope, which swings about the ceiling.</summary>
public sealed class FurRopeToy(string toy, float rope) : Component
{
    const float Thick = 0.08f, Middle = 0.85f;
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly IdleHint hint = new() { TapsAt = new(0, -Middle), Every = 3, Sound = "fur_8_toy_guide", Enabled = false };
    /// <summary>
    /// One rope length below the ceiling, the point about which Node turns; toy, grip and touch
    /// area hang here and swing with it.
    /// </summary>
    readonly Node end = new("end", 0, -rope);

    /// <summary>Whoever hangs there has the toy before his tummy.</summary>
    public Node Grip { get; } = new("grip", 0, -0.3f);

    /// <summary>The child wants this one.</summary>
    public bool IsChosen { get; set; }

    public bool IsTouchable { set => input.Interactable = hint.Enabled = value; }

    protected override void OnCreate()
    {
        Node.Add(new Node("line") { new Cable(Thick, Paint.Cream, Node, end) { Sag = 0 } });
        end.Add(new Circle(1) { Offset = new(0, -Middle) });
        end.Add(input);
        end.Add(hint);
        end.Add(Grip, new Node("toy") { new Sprite($"{FurScene.Art}toy:{toy}") });
        Node.Add(end);
        input.onPress += _ =>
        {
            Sounds.Play("fur_8_toy_select");
            Effects.Play(Effects.Sparkle(size: 0.9f), end.ToWorld(new(0, -Middle)));
            IsChosen = true;
        };
    }

    /// <summary>
    /// Side and time are drawn by lot, so that the toys need not sway in step.
    /// </summary>
    protected override void OnEnable() => Node.TurnTo(Dice.Pick(-2, 2), Dice.Between(1.6f, 2.2f)).Swings();

    /// <summary>To and fro, ever less.</summary>
    public async Flow Swing(float degrees, float seconds)
    {
        // Two and a half swings that fade to 0, so the rope ends straight. With 17 degrees over 2
        // seconds it stands at 15.3 after 0.2 seconds and at -11.9 after 0.6.
        await Node.Value(0, 1, seconds, t => Node.Turn = degrees * (1 - t) * MathF.Sin(t * MathF.Tau * 2.5f)).Ease(Linear);
    }
}
