/*
 * Kneads the dough in a machine. Play slides the machine in, lets the bowl be carried into its
 * seat, has the head pulled down and the power switched on, then runs Knead and sends the machine
 * away with the bowl in it. The bowl comes from outside and is moved under the machine's node, so
 * from then on it travels and hops with the machine.
 */
namespace Lumipa.Birthday;

/// <summary>The bowl goes into the kneading machine, its head is pulled down, it is switched on, and hops on the spot as long as it runs.</summary>
public sealed class KneadingStep(MixingBowl bowl) : Step
{
    const string Art = "birthday/pizza/machine";
    /// <summary>
    /// Open is the height of the raised head; at 0 it is down. Runs is the length of the kneading
    /// in seconds, shared by the mixing, the flour and the button.
    /// </summary>
    const float BowlSize = 0.62f, Open = 1.15f, Runs = 4, Hop = 0.1f, HopSeconds = 0.2f;
    static readonly Vector2 aside = new(9, 0), beside = new(-2.4f, -3.05f), right = new(2.3f, -3.3f), middle = new(0.7f, -3.3f);
    readonly Node machine = new("machine", right.X, right.Y), seat = new("seat", -0.6f, 0.66f), head = new("head", 0, Open), post = new("post") { new Sprite(Art + "#post") };
    readonly Sprite face = new(Art + "#head");
    readonly DropTarget place = new() { Reach = 0.7f, TakesAnyPart = true, TakesHeldAfter = 0 };
    readonly Plunger pull = new() { Goal = Vector2.Zero, Pace = 3, Enabled = false };
    readonly PowerButton power = new() { Sound = new() { Select = "pizza_2_dough_mixer_on", Guide = "pizza_2_mixer_power_guide" } };
    /// <summary>
    /// Comes from bowl.Mix in OnCreate, and Turn drives it from there.
    /// </summary>
    RubSpot kneading = null!;

    protected override void OnCreate()
    {
        kneading = bowl.Mix(Runs);
        seat.Add(place, new Box(2.6f, 2.6f) { Offset = new(0, 1) });
        head.Add(face, pull, new Box(4.8f, 1.6f) { Offset = new(-0.1f, 4.1f) });
        machine.Add(post, new Node("back") { new Sprite(Art + "#back") }, new Node("base") { new Sprite(Art + "#base") }, seat, head, new Node("button", 1.35f, 0.32f) { new SortGroup { Order = Shelf.Near + 1 }, power }.Sized(0.5f));
        Add(machine.Hidden());
    }

    /// <summary>
    /// The post is no child of the head, but is added before the back and the base; so its position
    /// has to be copied in each frame to keep the two together.
    /// </summary>
    protected override void OnUpdate() => post.Position = head.Position;

    public override async Flow Play()
    {
        var whole = bowl.Node;
        bowl.Mouth.Enabled = false;
        whole.ScaleTo(BowlSize, 0.8f).Ease(InOutQuad);
        await whole.MoveTo(beside, 0.8f).Ease(InOutQuad);
        machine.Active = true;
        Sounds.Play("pizza_2_mixer_appear");
        await machine.SlideIn(aside);
        await PutIn(whole);
        await machine.MoveTo(middle, 0.7f).Ease(InOutQuad);
        await pull.GoOn(Vector2.Zero);
        Sounds.Play("pizza_2_mixer_down");
        machine.Squash(0.05f);
        await power.UntilOn();
        await Knead();
        await head.MoveY(Open, 0.5f).Ease(OutBack);
        Sounds.Play("pizza_2_mixer_disappear");
        await machine.SlideOut(aside);
        machine.Active = false;
    }

    async Flow PutIn(Node whole)
    {
        var tool = new Tool { Sound = ToolSounds.Of("pizza_2_bowl"), ShowsWay = true, HeldSize = 1.06f };
        whole.Add(tool, new Box(4.6f, 3.4f) { Offset = new(0, 1.7f) });
        tool.IsReady = true;
        await tool.UntilLanded();
        place.Enabled = false;
        // The bowl changes its parent here, so scale and position are then eased to their values
        // within the seat.
        whole.MoveInto(seat);
        whole.ScaleTo(BowlSize, 0.2f);
        await whole.MoveTo(Vector2.Zero, 0.25f);
        Sounds.Play("pizza_2_bowl_stick");
        await machine.Squash(0.05f);
    }

    async Flow Knead()
    {
        face.Picture = new Picture(Art + "#head").With("face", "busy");
        var flour = new Node("flour") { new Particles(Effects.Puff(size: 0.6f) with { Burst = 4, Rate = 9, Duration = Runs }) };
        bowl.Inside.Add(flour);
        kneading.Progressed += _ => bowl.Dip(bowl.Inside.WorldPosition);
        // One hop lasts 0.2 seconds, which makes about 20 in the 4 seconds. The two moves are
        // relative and cancel out, but the loop may be stopped in the middle of a hop, so the
        // position is set back to middle afterwards.
        using (machine.Animate().MoveBy(0.05f, Hop, HopSeconds / 2).Ease(OutQuad).MoveBy(-0.05f, -Hop, HopSeconds / 2).Ease(InQuad).Loop())
        using (Run(Turn())) await power.Work(Runs);
        machine.Position = middle;
        face.Picture = Art + "#head";
        Effects.Play(Effects.Sparkle(size: 1.2f), bowl.Inside.WorldPosition);
    }

    /// <summary>
    /// Has no end of its own: it feeds the time of each frame to the kneading until the using block
    /// in Knead disposes of it.
    /// </summary>
    async Flow Turn()
    {
        while (true)
        {
            kneading.Work(Clock.Step);
            await NextFrame;
        }
    }
}
