namespace Lumipa.Birthday;

/// <summary>Up close each hand is pulled into its sleeve, and a screw holds it there. Then it wakes and waves.</summary>
public sealed class HandPopup : Step
{
    const float Size = 1.25f, Loose = 0.7f, Sinks = 0.15f, Rounds = 1080, ScrewSize = 0.42f, Stands = 1.45f, Pan = 0.7f;

    /// <summary>Points of the robot's drawing, from the middle of its foot in units: a hand, and the sleeve above it.</summary>
    static readonly Vector2 hand = new(1.62f, 2.24f), sleeve = new(1.57f, 2.9f), middle = new(0, 3.68f);

    readonly IngamePopUp popup = new() { Back = new Picture(Workshop.Art + "workshop").Soft(0.14f), AppearSound = "robot_2_popup_open", DisappearSound = "robot_2_popup_close" };
    readonly Node robot = new("robot", 0, -middle.Y * Size), trunk = new("trunk");

    protected override void OnCreate()
    {
        Add(popup);
        popup.Inside.Add(robot);
        robot.Add(trunk);
    }

    public override async Flow Play()
    {
        var parts = DataMNG.Instance.saveData.robotParts;
        foreach (int row in new[] { 2, 1, 0 }) trunk.Add(new Node("part") { new Sprite(RobotDone.Part(row, parts.ElementAtOrDefault(row)).With("eyes", "closed")).ShowIn(popup.Mask) }.Sized(Size));
        robot.Position.X = Pan;
        await popup.Come();
        foreach (int side in new[] { -1, 1 })
        {
            if (side > 0) await robot.MoveX(-Pan, 0.8f).Ease(InOutSine);
            await Join(side);
        }
        await popup.Leave();
    }

    async Flow Join(int side)
    {
        var place = new Vector2(side * hand.X, hand.Y) * Size;
        var picture = new Sprite(RobotDone.Hand("grip")) { FlipX = side > 0 };
        var pull = new DelayStraightMove { Goal = place, Pace = 3, SelectSound = "robot_2_hand_appear", Enabled = false };
        var node = new Node("hand", place.X, place.Y - Loose) { new Node("picture", -place.X, -hand.Y * Size) { picture.ShowIn(popup.Mask) }.Sized(Size), pull, new Circle(1) };
        robot.Add(node);
        node.Index = 0;                 // behind the sleeve
        Sounds.Play("robot_2_hand_appear");
        await node.SlideIn(new(0, -2.5f), 0.6f);
        await pull.GoOn(place);
        Sounds.Play("robot_2_hand_stick");
        trunk.Wobble(0.02f, 0.03f);
        Effects.Play(Effects.Ring(Paint.White, 1), robot.ToWorld(new Vector2(side * sleeve.X, sleeve.Y) * Size));
        await Seconds(0.5f);
        await Screw(side, node);
        await Wave(node, picture, side);
    }

    /// <summary>With each turn the screw sinks, and draws the hand in a little.</summary>
    async Flow Screw(int side, Node held)
    {
        var place = new Vector2(side * sleeve.X, sleeve.Y) * Size;
        var head = new Node("screw") { new Sprite(Workshop.Art + "screw").ShowIn(popup.Mask) }.Sized(ScrewSize * Stands);
        var crank = new Crank { SelectSound = "robot_2_wrench_select", HintSound = "robot_2_wrench_guide", Noise = "robot_2_wrench", HeldSize = 1.06f };
        var wrench = new Node("wrench") { new Sprite(Workshop.Art + "wrench") }.Sized(0.8f);
        var screw = new Node("turn", place.X, place.Y) { head, wrench, new Circle(1.3f), crank };
        wrench.Active = false;
        robot.Add(screw);
        Sounds.Play("robot_2_screw_appear");
        await head.PopIn(ScrewSize * Stands, 0.5f);
        Sounds.Play("robot_2_wrench_appear");
        wrench.Active = true;
        await wrench.SlideIn(new(9, 0), 0.7f);

        float from = held.Position.Y;
        crank.Moved += turned =>
        {
            float share = Math.Min(1, turned / Rounds);
            head.Scale = new(ScrewSize * (Stands + (1 - Stands) * share));
            held.Position.Y = from + Sinks * share;
        };
        for (int round = 0; round < 3; round++)
        {
            await crank.UntilTurned(Rounds / 3);
            Sounds.Play("robot_2_wrench_particle");
            Effects.Play(Effects.Sparkle(size: 0.8f), screw.WorldPosition);
            trunk.Wobble(0.015f, 0.02f);
        }
        Sounds.Play("robot_2_wrench_disappear");
        await wrench.SlideOut(new Vector2(9, 0), 0.6f);
        wrench.Active = false;
    }

    async Flow Wave(Node held, Sprite picture, int side)
    {
        picture.Picture = RobotDone.Hand("open");
        Sounds.Play("robot_2_paricle");
        held.Wobble(0.08f, 0.1f);
        for (int i = 0; i < 3; i++) await held.Animate().TurnTo(side * 14, 0.13f).TurnTo(side * -14, 0.2f);
        await held.TurnTo(0, 0.15f);
    }
}
