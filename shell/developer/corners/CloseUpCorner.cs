namespace Shell;

/// <summary>A larger view over the scene; in it a plunger is pushed down.</summary>
public sealed class CloseUpCorner : Corner
{
    readonly CloseUp closeUp = new() { Back = "cast/things/closeup" };
    readonly Plunger plunger = new() { Goal = new(0, -1) };
    readonly UserInput gift = new() { useClick = true };

    public override string Title => "CloseUp, Plunger";
    public override string Task => "Touch the gift, push the heart down and up again";

    protected internal override void Build()
    {
        Add(new Node("gift") { new Sprite("cast/things/gift"), new Box(1.6f, 1.6f), gift });
        Add(new Node("close-up") { closeUp });
        closeUp.Inside.Add(new Node("way") { new Line(0.3f, Paint.Cream, [new(0, 1), new(0, -1)]) });
        closeUp.Inside.Add(new Node("plunger", 0, 1) { plunger, new Circle(0.6f), new Sprite("cast/ui/heart") });
        gift.onPress += _ => Run(Look());
    }

    async Flow Look()
    {
        gift.Interactable = false;
        await closeUp.Come();
        await Until(() => plunger.IsReached);
        await plunger.GoOn(new(0, 1), pace: 2);
        Effects.Play(Effects.Sparkle(), Vector2.Zero);
        await closeUp.Leave();
        gift.Interactable = true;
    }

    public override void Try(Play play)
    {
        play.Tap(gift);
        play.Wait(1);
        play.Press(plunger);
        play.Picture("sandbox_closeup");
        play.Move(new(0, -1.5f), 2.5f);
        play.Move(new(0, 2), 1.5f);
        play.Wait(0.5f);
        play.Release();
        play.Until(() => gift.Interactable, "the close-up closes");
    }
}
