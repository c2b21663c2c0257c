/*
 * Shows the sleeping robot in a close-up and fastens his hands one after the other. Each Arm holds
 * the nodes and controls of one side, and OnCreate puts them around a trunk built from the saved
 * parts. Play opens the close-up, takes each arm through PullIn, Fasten and Wave, and closes it
 * again. The three must keep that order: Fasten moves the hand on from where PullIn left it, and
 * Wave swaps the sleeping hand for the open one.
 */
namespace Lumipa.Birthday;

/// <summary>Up close each hand is pulled into its sleeve, and a screw holds it there. Then it wakes and waves.</summary>
public sealed class HandPopup : Step
{
    /// <summary>
    /// Rounds is three times the crank's Notch of 360, so the third notch falls together with the
    /// end of the work. Stands is how much larger the screw is before it sinks.
    /// </summary>
    const float Size = 0.92f, Loose = 0.5f, Sinks = 0.14f, Rounds = 1080, ScrewSize = 0.38f, Stands = 1.45f, Pan = 0.6f;

    /// <summary>Points of the robot's drawing, from the middle of its foot in units: a hand, and the sleeve above it.</summary>
    static readonly Vector2 hand = new(1.62f, 2.24f), sleeve = new(1.57f, 2.9f), middle = new(0, 3.72f);

    readonly CloseUp popup = new() { Back = new Picture(Workshop.Art + "workshop").Soft(0.14f), AppearSound = "robot_2_popup_open", DisappearSound = "robot_2_popup_close" };
    /// <summary>
    /// Lowered by 3.72 * 0.92 = 3.42, so that the point called middle lies at the origin of the
    /// close-up.
    /// </summary>
    readonly Node robot = new("robot", Pan, -middle.Y * Size), trunk = new("trunk");
    readonly Arm[] arms;
    Sprite face = null!;

    /// <summary>
    /// Built here because a field initializer cannot reach popup, another field of the same object.
    /// </summary>
    public HandPopup() => arms = [new(-1, popup.Mask), new(1, popup.Mask)];

    /// <summary>What belongs to one side: the hand, asleep and awake, and the screw with its wrench.</summary>
    sealed class Arm(int side, Mask mask)
    {
        public int Side => side;
        public Vector2 Place { get; } = new Vector2(side * hand.X, hand.Y) * Size;
        public Plunger Pull { get; } = new() { Goal = new Vector2(side * hand.X, hand.Y) * Size, Pace = 3, Enabled = false };
        public Crank Crank { get; } = new() { SelectSound = "robot_2_wrench_select", HintSound = "robot_2_wrench_guide", Noise = "robot_2_wrench", HeldSize = 1.06f, Notch = 360 };
        public Node Asleep { get; } = Look("grip", side, mask);
        public Node Awake { get; } = Look("open", side, mask).Hidden();
        public Node Screw { get; } = new Node("screw") { new Sprite(Workshop.Art + "screw").ShowIn(mask) }.Sized(ScrewSize * Stands);
        public Node Wrench { get; } = new Node("wrench") { new Sprite(Workshop.Art + "wrench") }.Sized(0.8f).Hidden();

        /// <summary>
        /// Built at the first call and kept, so every later use moves the same node. It starts 0.5
        /// below Place, the gap that the child has to pull shut.
        /// </summary>
        public Node Hand => field ??= new Node("hand", Place.X, Place.Y - Loose) { Asleep, Awake, Pull, new Circle(1) }.Hidden();
        public Node Sleeve => field ??= new Node("sleeve", side * sleeve.X * Size, sleeve.Y * Size) { Screw, Wrench, new Circle(1.3f), Crank }.Hidden();

        /// <summary>
        /// The picture is shifted back by the hand's own point, which puts that point at the node's
        /// origin: the hand then turns about itself when it waves. The drawing fits side -1 and is
        /// mirrored for side 1.
        /// </summary>
        static Node Look(string look, int side, Mask mask) =>
            new Node(look, -side * hand.X * Size, -hand.Y * Size) { new Sprite(RobotDone.Hand(look)) { FlipX = side > 0 }.ShowIn(mask) }.Sized(Size);
    }

    protected override void OnCreate()
    {
        face = new(Asleep(0));
        foreach (var part in new[] { new(Asleep(2)), new(Asleep(1)), face }) trunk.Add(new Node("part") { part.ShowIn(popup.Mask) }.Sized(Size));
        foreach (var arm in arms) robot.Add(arm.Hand);
        robot.Add(trunk);
        foreach (var arm in arms) robot.Add(arm.Sleeve);
        popup.Inside.Add(robot);
        Add(popup);
    }

    /// <summary>
    /// A row without a saved entry falls back to colour 0.
    /// </summary>
    static Picture Asleep(int row, string mouth = "smile") => RobotDone.Part(row, PartyData.Instance.saveData.robotParts.ElementAtOrDefault(row)).With("eyes", "closed").With("mouth", mouth);

    /// <summary>The wrench tickles him in his sleep.</summary>
    async Flow Laugh()
    {
        face.Picture = Asleep(0, "laugh");
        await Seconds(0.5f);
        face.Picture = Asleep(0);
    }

    public override async Flow Play()
    {
        await popup.Come();
        foreach (var arm in arms)
        {
            // The robot starts at 0.6, which brings the first hand from -1.49 to -0.89. Moving him
            // to -0.6 puts the second hand at 0.89, just as near the middle.
            if (arm != arms[0]) await robot.MoveX(-Pan, 0.8f).Ease(InOutSine);
            await PullIn(arm);
            await Fasten(arm);
            await Wave(arm);
        }
        await popup.Leave();
    }

    async Flow PullIn(Arm arm)
    {
        Sounds.Play("robot_2_hand_appear");
        arm.Hand.Active = true;
        await arm.Hand.SlideIn(new(0, -2.5f), 0.6f);
        await arm.Pull.GoOn(arm.Place);
        Sounds.Play("robot_2_hand_stick");
        trunk.Wobble(0.02f, 0.03f);
        Effects.Play(Effects.Ring(Paint.White, 1), arm.Sleeve.WorldPosition);
        await Seconds(0.5f);
    }

    /// <summary>With each turn the screw sinks, and draws the hand in a little.</summary>
    async Flow Fasten(Arm arm)
    {
        // Adds its handlers to the crank at each call, so it is to be run once for an arm.
        Sounds.Play("robot_2_screw_appear");
        arm.Sleeve.Active = true;
        await arm.Screw.PopIn(ScrewSize * Stands, 0.5f);
        Sounds.Play("robot_2_wrench_appear");
        arm.Wrench.Active = true;
        await arm.Wrench.SlideIn(new(9, 0), 0.7f);
        arm.Crank.Moved += turned =>
        {
            DoNow(Laugh());
            // Turning past the goal counts as 1. At 540 the share is 0.5: the screw's scale is
            // 0.38 * 1.225 = 0.4655 and the hand is 0.07 higher. At share 0 the scale equals the
            // one PopIn ended with, so nothing jumps.
            float share = Math.Min(1, turned / Rounds);
            arm.Screw.Scale = new(ScrewSize * (Stands + (1 - Stands) * share));
            // Reckoned from Place and not added up, so repeated events cannot make the hand drift.
            arm.Hand.Position.Y = arm.Place.Y + Sinks * share;
        };
        arm.Crank.Notched += _ =>
        {
            Sounds.Play("robot_2_wrench_particle");
            Effects.Play(Effects.Sparkle(size: 0.8f), arm.Sleeve.WorldPosition);
            trunk.Wobble(0.015f, 0.02f);
        };
        await arm.Crank.UntilTurned(Rounds);
        Sounds.Play("robot_2_wrench_disappear");
        await arm.Wrench.SlideOut(new(9, 0), 0.6f);
        arm.Wrench.Active = false;
    }

    async Flow Wave(Arm arm)
    {
        (arm.Asleep.Active, arm.Awake.Active) = (false, true);
        Sounds.Play("robot_2_paricle");
        arm.Hand.Wobble(0.08f, 0.1f);
        // The side's sign mirrors the swing, so the two hands start in opposite directions. Three
        // rounds of 0.33 seconds end at a slant, which the last turn takes back to 0.
        for (int i = 0; i < 3; i++) await arm.Hand.Animate().TurnTo(arm.Side * 14, 0.13f).TurnTo(arm.Side * -14, 0.2f);
        await arm.Hand.TurnTo(0, 0.15f);
    }
}
