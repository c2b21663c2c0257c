/*
 * Cares for the paws in a close-up, in two rounds: first the claws are clipped, then lotion is
 * spread over the dirt. OnCreate prepares the tools and sheets for both rounds, and Play waits for
 * the clipping Rub, lets ShowSoles change the feet while they are out of sight, and waits for the
 * spreading Scratch. Each ClawPiece is a spot of the clipping Rub; when it is finished, it makes
 * the clipper snap and throws off its own end.
 */
namespace Lumipa.Hospital;

/// <summary>The paws from near: their claws are clipped, and lotion takes the dirt from the soles.</summary>
public sealed class FootCare(Bather bather) : BathStep(bather)
{
    const float FootSize = 0.92f, ClawSize = 0.8f, Apart = 1.75f, Height = 0.15f;
    static readonly Vector2 under = new(0, -6);

    /// <summary>Where claws grow: on five toes, or on a bird's four.</summary>
    static readonly (float X, float Y, float Turn)[] toes = [(-1.14f, -1.12f, -22), (-0.56f, -1.5f, -10), (0, -1.64f, 0), (0.56f, -1.5f, 10), (1.14f, -1.12f, 22)],
        talons = [(-1.36f, -1.08f, -40), (-0.46f, -1.62f, -12), (0.46f, -1.62f, 12), (1.36f, -1.08f, 40)];

    readonly CloseUp footPopUp = Aids.CloseUp(Art + "bathroom", Visit);
    readonly Node[] feet = [new Node("left", -Apart, Height).Sized(FootSize), new Node("right", Apart, Height).Sized(FootSize)];
    readonly List<ClawPiece> claws = [];
    readonly FootClipper clipper = new();
    readonly HospitalTool lotion = new(stays: true) { Slant = () => 30 };
    readonly Sprite[] skins = [new(Foot("front")), new(Foot("front"))];
    Surface[] dirt = [];
    Rub clipping = null!;
    Scratch spreading = null!;

    static bool IsBird => Visit.animalKind == EAnimalKind.Parrot;
    /// <summary>
    /// Parrots and lizards show dirty toes instead of soles: this picks another dirt picture in
    /// OnCreate and a lower place for it in ShowSoles.
    /// </summary>
    static bool HasSoles => !IsBird && Visit.animalKind != EAnimalKind.Lizard;
    static Picture Foot(string side) => $"{Art}foot#{side}:{Visit.Skin}";

    protected override void OnCreate()
    {
        Node.Add(new Node("popup") { footPopUp });
        footPopUp.Inside.Add(Aids.Table(footPopUp, "sea"));
        foreach (var (foot, skin) in feet.Zip(skins))
        {
            // A parrot gets four claws on each foot, eight in all; the others get five on each,
            // ten in all.
            foreach (var (x, y, turn) in IsBird ? talons : toes) claws.Add(Claw(foot, new(x, y), turn));
            foot.Add(new Node("skin") { skin.ShowIn(footPopUp.Mask) });
            footPopUp.Inside.Add(foot);
        }
        // One Rub holds the claws of both feet, so Play needs a single wait for the whole round.
        clipping = new() { Tip = new Circle(0.26f) { Offset = new(0, 1) }, Spots = claws, WorksWhileStill = true };
        Node.Add(new Node("clipper") { clipper, clipping, new Box(1.9f, 2.3f) }.Hidden());
        // The sheets are made now because the Scratch below needs them, but they join the feet
        // later, in ShowSoles.
        dirt = [.. feet.Select(foot => new Surface(Art + (HasSoles ? "foot_dirt#sole" : "foot_dirt#toes")))];
        spreading = new()
        {
            Sheets = dirt, Width = 0.95f, Tip = new Node("tip", 0, 1.2f), Brush = "cast/brushes/swirls", Noise = "hotel_6_lotion",
            Splash = new Node("drops", 0, 1.2f) { new Particles(Effects.Crumbs(Paint.White)) },
        };
        spreading.onPaintComplete += sheet => Aids.Praise("hotel_6_particle_01", sheet.Node.WorldPosition, 1.4f);
        Node.Add(new Node("lotion") { lotion, spreading, new Box(1.4f, 2.5f) { Offset = new(0, 0.4f) }, new Sprite(Art + "lotion") }.Hidden());
    }

    ClawPiece Claw(Node foot, Vector2 place, float turn)
    {
        var claw = new ClawPiece();
        // A finished claw has two listeners: the clipper's Snap, added here, and the claw's own
        // Fly, added in its OnCreate.
        claw.Finished += clipper.Snap;
        foot.Add(new Node("claw", place.X, place.Y) { claw, new Circle(0.3f) { Offset = new(0, -0.5f) } }.Turned(turn).Sized(ClawSize));
        return claw;
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_47");
        await footPopUp.Come();
        await supportHand.In(clipper);
        claws.Select(c => c.Node).Ripple();
        await clipping.UntilFinished();
        // Not awaited, so the clipper is still on its way out while the feet begin to change. The
        // lotion is awaited further down, before the close-up closes.
        Run(clipper.Leave(Away));
        await Seconds(0.4f);
        await ShowSoles();
        await supportHand.In(lotion);
        await spreading.UntilFinished();
        await lotion.Leave(Away);
        await footPopUp.Leave();
        Voice("hotel_6_{0}_joy");
        Aids.Praise("hotel_6_particle_02", Patient.Bone("face").WorldPosition, 2.4f);
        Patient.Play("happy", loop: true);
        await Seconds(1.4f);
    }

    /// <summary>The front paws go, and the hind ones come, which have been everywhere.</summary>
    async Flow ShowSoles()
    {
        // Both feet must be gone before the pictures change, or the child would see the swap.
        await All(feet.Select(f => (Wait)f.SlideOut(under, 0.5f)));
        // The claws hang on the feet and would otherwise come back with the hind paws.
        foreach (var claw in claws) claw.Node.Active = false;
        foreach (var (foot, skin, sheet) in feet.Zip(skins, dirt))
        {
            skin.Picture = Foot("back");
            foot.Add(new Node("dirt", 0, HasSoles ? 0.1f : -0.6f) { sheet });
            // The way out went straight down, as under has no sideways part, so the height alone
            // has to be set back before the feet slide in.
            foot.Position.Y = Height;
        }
        await All(feet.Select(f => (Wait)f.SlideIn(under, 0.5f)));
    }
}

/// <summary>Its jaws snap at each claw.</summary>
public sealed class FootClipper : HospitalTool
{
    readonly Sprite jaws = new(BathStep.Art + "clipper:open");
    float shut;

    public FootClipper() : base(stays: true) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("jaws") { jaws });
    }

    public void Snap()
    {
        // Another claw clipped within this time starts it afresh, and the jaws stay closed a
        // little longer.
        shut = 0.14f;
        jaws.Picture = BathStep.Art + "clipper:closed";
        jaws.Node.Squash(0.08f);
    }

    protected override void OnUpdate()
    {
        // The time is counted down only while above zero, so the open picture is set once, in the
        // frame that crosses it. With steps of 0.05 s, 0.14 goes to 0.09, 0.04 and -0.01, and the
        // jaws open in the third frame.
        if (shut > 0 && (shut -= Clock.Step) <= 0) jaws.Picture = BathStep.Art + "clipper:open";
    }
}

/// <summary>A long claw. Between the jaws for a moment, it is clipped, and its end flies off in a high arc.</summary>
public sealed class ClawPiece : RubSpot
{
    const float Short = 0.4f, Moment = 0.1f;
    readonly Node claw = new("claw");

    static Picture Look => BathStep.Art + (HospitalData.Instance.Visit.animalKind is EAnimalKind.Parrot or EAnimalKind.Lizard ? "claw:dark" : "claw:light");

    /// <summary>
    /// The claw needs just a tenth of a second of rubbing, so it is clipped almost as soon as the
    /// jaws are on it.
    /// </summary>
    public ClawPiece() => Seconds = Moment;

    protected override void OnCreate()
    {
        claw.Add(new Sprite(Look));
        Node.Add(claw);
        Finished += () => Run(Fly());
    }

    async Flow Fly()
    {
        Sounds.Play("hotel_5_clipper");
        Effects.Play(Effects.Sparkle(size: 0.5f), Node.ToWorld(new(0, -0.5f)));
        var end = new Node("end") { new Sprite(Look) { Order = Shelf.Held } };
        Node.Add(end);
        // The claw shrinks to 0.4 of its length while a second sprite plays the cut end. Neither
        // this nor the turning is awaited, so both run during the jump.
        claw.ScaleTo(new Vector2(1, Short), 0.08f);
        end.TurnBy(Dice.Pick(-720, 720), 1).Ease(Linear);
        // The end lands 4 to the left or right and 6 further down, and makes two full turns in the
        // same second. It is destroyed only after the jump.
        await end.JumpToWorld(end.WorldPosition + new Vector2(Dice.Pick(-4f, 4f), -6), 3.5f, 1);
        end.Destroy();
    }
}
