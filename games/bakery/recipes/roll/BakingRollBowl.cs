/*
 * Moves the finished dough from the mixing bowl into the flat tray. The step puts the bowl aside
 * and slides the tray in, then waits for the child to hold the bowl above the tray. While the
 * dough pours, each reported share fills the tray and empties the bowl alike, and at the end the
 * bowl leaves the screen.
 */
namespace Lumipa.Bakery;

/// <summary>The bowl is emptied into the flat tray.</summary>
public sealed class BakingRollBowl(MixingBowl bowl, RollPan pan, RollCake cake) : RecipeStep("_dough_add")
{
    const float Size = 0.56f;
    static readonly Vector2 waiting = new(3.9f, -0.6f), place = new(-1.2f, -1.9f);

    public override async Flow Play()
    {
        var tool = new Tool { Sound = ToolSounds.Of("roll_2_dough") with { Appear = "" }, ShowsWay = true, HeldSize = 1.08f };
        // The colour comes from cake.Taste, so the syrup must have been picked before this step
        // plays.
        var pouring = new Pouring { Lip = new(-2.3f, 2.45f), Tilt = 62, Height = 1, Width = 0.9f, Color = Color.FromHex(cake.Taste), Sound = "roll_2_dough_pour", Lasts = 1.8f };
        bowl.Node.ScaleTo(Size, 0.7f);
        await bowl.Node.MoveTo(waiting, 0.7f).Ease(InOutQuad);
        pan.Node.MoveInto(Node.Parent!, place, 1.05f);
        pan.Inside.Scale = RollPan.FromLower;
        pan.Node.Active = true;
        Sounds.Play("roll_2_frame_appear");
        await pan.Node.SlideIn(new(-10, 0));
        var mouth = new DropTarget { ByFinger = true, Reach = 0.4f, Snaps = false, TakesHeldAfter = 0.5f };
        pan.Node.Add(new Node("mouth") { mouth, new Box(6.6f, 4) { Offset = new(0, 0.8f) } });            // a bowl is held above it
        bowl.Mouth.Enabled = false;
        bowl.Node.Parent!.ToFront();
        bowl.Node.ToFront();
        bowl.Node.Add(new SortGroup { Order = Shelf.Held }, new Box(4.6f, 3.4f) { Offset = new(0, 1.7f) }, tool, pouring);
        tool.IsReady = true;
        await tool.UntilLanded();
        mouth.Enabled = false;
        // One share drives both: at 0.5 the batter is 0.625 of its width and 0.575 of its height,
        // and the bowl is at level 0.5.
        await pouring.Into(pan.Node, pan.Node.WorldPosition, share =>
        {
            pan.Fill(cake.Taste, share);
            bowl.Level = 1 - share;
        });
        Sounds.Play("roll_2_particle");
        Effects.Play(Effects.Sparkle(rim: new(6, 2)), pan.Node.WorldPosition);
        await tool.Leave(new(10, 0));
    }
}
