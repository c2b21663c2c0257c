/*
 * Lets the player stuff six cotton balls from a tray through one opening on the doll. OnCreate
 * builds tray, tools and batch; Play then hangs the opening on the stand, slides the tray in and
 * waits until the batch has used each ball. For each one the batch runs Stuff, which counts it in
 * filled, raises the doll's filling by one and reports the new count through Filled.
 */
namespace Lumipa.Birthday;

/// <summary>Six balls of cotton go into the doll's tummy. With each another part of it grows round.</summary>
public sealed class DollCotton(DollDone doll, Node stand) : Step
{
    const int Balls = 6;
    const float HeldFor = 0.2f;
    static readonly Vector2 aside = new(5, 0);

    readonly Node tray = new("tray", 4.35f, -2.2f) { new Sprite("birthday/doll/tray") };
    readonly List<Tool> balls = [];
    readonly Node opening = new("opening", DollDone.At(300, 604).X, DollDone.At(300, 604).Y);
    Batch batch = null!;
    int filled;

    /// <summary>A ball is in.</summary>
    public event Action<int>? Filled;

    protected override void OnCreate()
    {
        opening.Add(new DropTarget { TakesHeldAfter = HeldFor }, new Box(1, 1.5f));
        for (int i = 0; i < Balls; i++)
        {
            var ball = new Tool { Sound = ToolSounds.Of("doll_2_cotton"), ShowsWay = true };
            balls.Add(ball);
            // Two rows of three: ball 4 has column 4 % 3 - 1 = 0 and row 4 / 3 = 1, so it lies at
            // (0, -0.44).
            tray.Add(new Node("cotton", 1.08f * (i % 3 - 1), 0.54f - i / 3 * 0.98f) { new SortGroup { Order = Shelf.Scene + 9 }, ball, new Circle(0.55f), new Sprite("birthday/doll/cotton") }.Sized(0.85f));
        }
        Add(tray.Hidden());
        Add(batch = new() { Tools = balls, Use = Stuff });
    }

    public override async Flow Play()
    {
        stand.Add(opening);
        Sounds.Play("doll_2_cotton_appear");
        tray.Active = true;
        await tray.SlideIn(aside);
        await batch.UntilAllAreUsed();
        Sounds.Play("doll_2_cotton_disappear");
        opening.Destroy();
        await tray.SlideOut(aside);
        tray.Active = false;
    }

    /// <summary>It hops up and in, and the doll giggles.</summary>
    async Flow Stuff(Tool ball, DropTarget place)
    {
        ball.Node.ScaleTo(0.35f, 0.4f).Ease(InQuad);
        await ball.Node.JumpToWorld(place.Place, 0.8f, 0.4f);
        ball.Node.Active = false;
        Sounds.Play("doll_2_cotton_fill");
        Effects.Play(Effects.Puff(size: 1), place.Place, Shelf.Scene + 9);
        // Counted only after the hop, so the number follows arrival. The third ball animates Fill
        // from 2 to 3 and changes the seam.
        int now = filled++;
        if (filled == 3) doll.Seam = "full";
        stand.Wobble(0.02f, 0.03f, 0.5f);
        Filled?.Invoke(filled);
        await Node.Value(now, filled, 0.6f, doll.Fill, doll).Ease(Linear);
    }
}
