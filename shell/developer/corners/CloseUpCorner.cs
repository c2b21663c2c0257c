namespace Shell;

/// <summary>A larger view over the scene; in it a thread is pulled through, and a plunger is pushed down.</summary>
public sealed class CloseUpCorner : Corner
{
    readonly IngamePopUp closeUp = new() { Back = "cast/things/closeup:plain" };
    readonly Stitch thread = new(new(-3, 1), new(-1, -1), "cast/things/touch_spot", Paint.Red);
    readonly DelayStraightMove plunger = new() { Goal = new(2, -1) };
    readonly UserInput gift = new() { useClick = true };

    public override string Title => "IngamePopUp, Stitch, DelayStraightMove";
    public override string Task => "Touch the gift, pull the thread, push the heart down and up again";

    protected internal override void Build()
    {
        Add(new Node("gift") { new Sprite("cast/things/gift"), new Box(1.6f, 1.6f), gift });
        Add(new Node("close-up") { closeUp });
        closeUp.Inside.Add(new Node("thread") { thread });
        closeUp.Inside.Add(new Node("way", 2, 0) { new Line(0.3f, Paint.Cream, [new(0, 1), new(0, -1)]) });
        closeUp.Inside.Add(new Node("plunger", 2, 1) { plunger, new Circle(0.6f), new Sprite("cast/ui/heart") });
        gift.onPress += _ => Run(Look());
    }

    async Flow Look()
    {
        gift.Interactable = false;
        await closeUp.Come();
        await Until(() => plunger.IsReached);
        await plunger.GoOn(new(2, 1), pace: 2);
        await Until(() => thread.IsDone);
        Effects.Play(Effects.Sparkle(), Vector2.Zero);
        await closeUp.Leave();
        gift.Interactable = true;
    }

    public override void Try(Play play)
    {
        play.Tap(gift);
        play.Press(thread.Ends[0]);
        play.Move(thread.Ends[1].Node.WorldPosition + new Vector2(0.6f, 0.8f));
        play.Picture("sandbox_closeup");
        play.Release();
        play.Drag(thread.Ends[0], thread.Ends[1]);
        play.Press(plunger);
        play.Move(new(2, -1.5f), 2.5f);
        play.Move(new(2, 2), 1.5f);
        play.Wait(0.5f);
        play.Release();
        play.Until(() => gift.Interactable, "the close-up closes");
    }
}
