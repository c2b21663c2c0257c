/*
 * Plays the first step of a dig. OnCreate sets everything up with friends and car hidden; then
 * Play awaits the landing, the welcome of the place together with speech and falling car, the
 * climbing in, and the drive into the ground. Each friend exists twice, on foot in crew and seated
 * in car.Crew, and ClimbIn changes one for the other. DriveOff moves power, pitch and speed, which
 * OnUpdate passes to the car.
 */
namespace Lumipa.Dinosaur;

/// <summary>A beam sets both friends down, each feels the place in a way of his own, the drill car falls from the sky, and off it goes into the earth.</summary>
public sealed class Arrival : Step
{
    const float Tall = 2.9f, CarSize = 1.3f, Ground = -2.35f, High = 9;
    /// <summary>
    /// The car's home is 1.2 of its own units above the Ground: -2.35 + 1.2 * 1.3 = -0.79.
    /// </summary>
    static readonly Vector2 nuvaHome = new(-3.1f, -2.75f), diroHome = new(-4.6f, -2.55f), carHome = new(1.9f, Ground + 1.2f * CarSize), nose = new(2.9f, -1), digsIn = new(3.7f, Ground - 0.22f);

    readonly Crew crew = new("explorer", Tall);
    readonly Node nuva = new("nuva", nuvaHome.X, nuvaHome.Y), diro = new("diro", diroHome.X, diroHome.Y), carPlace = new("car", carHome.X, carHome.Y);
    readonly Beam beam = new();
    readonly DrillCar car = new();
    readonly DrilledHole hole = new();
    Particles clods = null!;
    float power, pitch, speed;

    public required Site Site { get; init; }

    protected override void OnCreate()
    {
        Add(new Node("place") { new Backdrop("dinosaur/dig/arrival/" + Site.Name) { Order = -10 } });
        if (Site == Site.Glacier) Add(new Node("snow", 0, 5) { new Particles(Effects.Snow()) { Order = 15 } });
        foreach (var (node, friend) in new[] { (nuva, crew.Nuva), (diro, crew.Diro) })
        {
            // The node's name is part of the sound's name, as in "volcano_1_nuva_joy", so renaming
            // a node changes the sound asked for.
            node.Add(friend, new SortGroup(), new Circle(0.8f) { Offset = new(0, Tall / 2) }, new Ticklish(friend, $"volcano_1_{node.Name}_joy"));
            // Whoever stands lower is in front: 2.75 for Nuva, 2.55 for Diro.
            node.Depth = -node.Position.Y;
            Add(node.Hidden());
        }
        Add(new Node("beam", (nuvaHome.X + diroHome.X) / 2, -2.7f) { beam }.Sized(1.25f));
        carPlace.Add(car);
        Add(carPlace.Sized(CarSize).Hidden());
        Add(new Node("hole", digsIn.X, digsIn.Y) { hole });
        // Closed until DriveOff opens it for the moment of digging.
        clods = new(Effects.Crumbs(size: 3) with { Rate = 60, Angle = (90, 165), Speed = (4, 9), Spread = new(1, 0.3f), Colors = Site.Earth }) { Order = 12, IsOpen = false };
        Add(new Node("clods", carHome.X + 1.6f, Ground) { clods });
    }

    protected override void OnUpdate() { if (carPlace.Active) car.Show(1, pitch, speed, power, power, 0); }

    public override async Flow Play()
    {
        // The seats stay empty until ClimbIn fills them.
        car.Crew.Nuva.Node.Active = car.Crew.Diro.Node.Active = false;
        await Seconds(0.5f);
        if (Site == Site.Volcano) Run(Rumble());
        await ComeDown();
        // Starts a second before the speech and the car. All waits for it too, because ClimbIn
        // moves the same friends and must not begin while the welcome still does.
        var welcome = Run(Site.Welcome(this));
        await Seconds(1);
        await All(welcome, crew.Nuva.Say("narr_dino_09_volcano"), CarFalls());
        await All(ClimbIn(nuva, crew.Nuva, car.Crew.Nuva, 0.35f), ClimbIn(diro, crew.Diro, car.Crew.Diro, -0.7f));
        await DriveOff();
    }

    async Flow ComeDown()
    {
        Sounds.Play("volcano_1_teleport");
        await beam.Open();
        crew.Nuva.Play("surprise");
        // Not awaited, so Diro follows 0.35 seconds later while Nuva is still on his way; Diro's
        // landing is the one that counts.
        Run(Beam.Drop(nuva));
        await Seconds(0.35f);
        crew.Diro.Play("scream", loop: true);
        await Beam.Drop(diro);
        Sounds.Play("volcano_1_lumipa_landing");
        Run(beam.Close());
        crew.Pastime = "idle";
    }

    // ---- what each place does to them

    /// <summary>The mountain grumbles: one is curious, the other one hides behind him.</summary>
    public async Flow BeScared()
    {
        Run(Rumble());
        Sounds.Play("volcano_1_nuva_curious");
        Sounds.Play("volcano_1_diro_fear");
        crew.Nuva.Play("curious");
        crew.Diro.Play("nervous", loop: true);
        // -(-2.75) - 1 = 1.75 is less than Nuva's 2.75, which puts Diro behind him. His own depth
        // comes back only after the jump home.
        diro.Depth = -nuvaHome.Y - 1;
        await diro.JumpTo(nuvaHome + new Vector2(-1.2f, 0.22f), 0.4f, 0.4f);
        crew.Diro.Play("duck", loop: true);
        await Seconds(1.5f);
        crew.Diro.Stop();
        await diro.JumpTo(diroHome, 0.3f, 0.4f);
        diro.Depth = -diroHome.Y;
    }

    /// <summary>The mountain sneezes in its sleep, and all that snow comes their way.</summary>
    public async Flow Freeze()
    {
        Sounds.Play("glacier_1_mountain");
        Camera.Shake(0.08f, 0.5f);
        // 40 at once and 60 a second for half a second make about 70, flying to the left from the
        // nose towards the friends.
        Effects.Play(new()
        {
            Pictures = ["cast/things/fx/flake", "cast/things/fx/puff"], Colors = [Color.White, Site.Earth[1]],
            Burst = 40, Rate = 60, Duration = 0.5f, Angle = (166, 190), Speed = (5, 10), Life = (0.8f, 1.4f), Size = (0.3f, 1), Pull = new(0, -1.5f), Spin = (-200, 200),
        }, nose, order: 14);
        await Shiver("glacier_1_diro_cold", "cold");
    }

    public async Flow Sweat() => await Shiver("desert_1_diro_hot", "hot");

    /// <summary>
    /// Cold and heat differ only in Diro's sound and movement. His movement loops, so it has to be
    /// stopped at the end.
    /// </summary>
    async Flow Shiver(string sound, string how)
    {
        Sounds.Play("volcano_1_nuva_curious");
        Sounds.Play(sound);
        crew.Nuva.Play("curious");
        crew.Diro.Play(how, loop: true);
        await Seconds(2);
        crew.Diro.Stop();
    }

    async Flow Rumble()
    {
        Sounds.Play("volcano_1_volcano");
        Camera.Shake(0.1f, 1);
        Effects.Play(Effects.Puff(Paint.White, 2.2f), new(4.6f, 3.1f), order: -5);
        await Seconds(0.4f);
        // Rate 0 with a Burst throws all twelve crumbs at once; order -5 keeps them before the
        // backdrop, which has -10.
        Effects.Play(Effects.Crumbs(Paint.Orange, 3) with { Rate = 0, Burst = 12, Angle = (60, 120), Speed = (4, 8) }, new(4.6f, 2.9f), order: -5);
    }

    // ---- the car

    /// <summary>He is still talking, and there it is.</summary>
    async Flow CarFalls()
    {
        await Seconds(1.2f);
        Sounds.Play("volcano_1_beam_device");
        crew.Diro.Play("duck");
        // From here on OnUpdate shows the car. It is lifted up without any wait in between, so it
        // is not seen at home before it falls.
        carPlace.Active = true;
        carPlace.Position = carHome + new Vector2(0, High);
        await carPlace.MoveTo(carHome, 0.7f).Ease(InQuad);
        Sounds.Play("volcano_1_car_landing");
        Camera.Shake(0.2f, 0.4f);
        car.Bounce(5);
        Effects.Play(Effects.Dust(Site.Earth[0], 3), new(carHome.X, Ground));
        // A hop on the spot. Nuva's is not awaited, as Diro's takes a little longer and ends the
        // flow.
        nuva.JumpTo(nuva.Position, 0.5f, 0.4f);
        await diro.JumpTo(diro.Position, 0.7f, 0.45f);
    }

    /// <summary>Runs up and leaps onto the seat.</summary>
    async Flow ClimbIn(Node friend, Puppet body, Puppet inCar, float seat)
    {
        const float Pace = 4.5f;
        float x = carHome.X - 2.6f + seat;
        body.Play("run", loop: true);
        Sounds.Play("volcano_1_lumipa_footstep");
        // The time comes from the way: Nuva runs from -3.1 to -0.35, which is 2.75 / 4.5, about
        // 0.6 seconds. The friend must start to the left of x, or the time would be negative.
        await friend.MoveX(x, (x - friend.Position.X) / Pace).Ease(InQuad);
        // Behind the car, so that he lands in it and not in front of it.
        friend.Depth = -10;
        body.Play("cheer", loop: true);
        friend.ScaleTo(0.86f, 0.5f);
        await friend.JumpTo(new(carHome.X + seat * CarSize, carHome.Y - 0.9f), 1.7f, 0.5f);
        // Both changes happen without a wait between them, so he is neither missing nor seen
        // twice.
        friend.Active = false;
        inCar.Node.Active = true;
        inCar.Play("ride", loop: true);
        car.Bounce(-2.4f);
    }

    async Flow DriveOff()
    {
        Sounds.Play("volcano_1_car_dig");
        Sounds.Play("volcano_1_diro_power");
        Sounds.Play("volcano_1_nuva_scream");
        // The drill comes to full power before the car moves.
        await Node.Value(0, 1, 0.5f, share => power = share);
        car.Bounce(2);
        await carPlace.MoveBy(new Vector2(-0.5f, 0), 0.25f);
        speed = 4;
        // Not awaited: 0.35 and 0.9 seconds run on beside the steps below. From 1.4 the car goes
        // to 5.4 across and from -0.79 to -5.79 down, far below the Ground.
        carPlace.Animate().MoveBy(new Vector2(1.4f, 0.5f), 0.35f).Ease(OutQuad).MoveBy(new Vector2(2.6f, -5.5f), 0.9f).Ease(InQuad);
        // The nose begins to sink just before the leap is at its highest, at 0.3 of 0.35 seconds.
        Node.Animate().Wait(0.3f).Value(0, 1, 0.4f, share => pitch = -62 * share);
        hole.Swallow(carPlace);
        await Seconds(0.5f);
        Run(hole.Open(Site));
        clods.IsOpen = true;
        Camera.Shake(0.14f, 0.9f);
        Sounds.Play("volcano_1_diro_joy");
        Sounds.Play("volcano_1_nuva_joy");
        // With the 0.5 above this makes 1.4 seconds, longer than the 1.25 of the car's way, so the
        // step does not end before the car is gone. Change these times together.
        await Seconds(0.9f);
        clods.IsOpen = false;
    }
}
