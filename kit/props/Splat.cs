namespace PlayKit;

/// <summary>Something hits the pane of the screen: it flies towards us, bursts there, slides down and fades, or is wiped off by the finger.</summary>
/// <param name="picture">What is left on the pane.</param>
public sealed class Splat(Picture picture) : Component
{
    const float Flight = 0.22f, Wiped = 0.7f;
    readonly Node pane = new("pane");
    bool isThere;

    /// <summary>Where it comes from in the scene; from nowhere it is there at once.</summary>
    public Vector2? From { get; init; }

    /// <summary>Where it hits the pane, seen from its middle.</summary>
    public required Vector2 Goal { get; init; }

    public float Size { get; init; } = 1;

    /// <summary>How long it sticks before it slides.</summary>
    public float Sticks { get; init; } = 0.8f;

    /// <summary>In front of the buttons, too.</summary>
    public bool IsOverAll { get; init; }

    public string HitSound { get; init; } = "";
    public string WipeSound { get; init; } = "";

    /// <summary>Any place of the pane, in each of its four quarters in turn.</summary>
    public static Vector2 Anywhere(int number)
    {
        var half = Game.Current.View.Size / 2;
        return new(Dice.Between(0.12f, 0.9f) * half.X * (number % 2 == 0 ? 1 : -1), Dice.Between(0.05f, 0.85f) * half.Y * (number / 2 % 2 == 0 ? 1 : -1));
    }

    protected override void OnStart()
    {
        pane.Add(new Sprite(picture) { Group = IsOverAll ? Layers.Interface : Layers.World, Order = Shelf.Effects });
        Node.Add(new Node("screen") { new Anchor(Edge.Center), pane });
        Run(Hit());
    }

    async Flow Hit()
    {
        (pane.Position, pane.Scale) = (Goal, new(Size));
        if (From is { } from)
        {
            (pane.WorldPosition, pane.Scale) = (from, new(0.1f));
            pane.ScaleTo(Size, Flight).Ease(InQuad);
            await pane.MoveTo(Goal, Flight).Ease(Linear);
        }
        isThere = true;
        Sounds.Play(HitSound);
        await pane.Animate().ScaleTo(new Vector2(Size * 1.35f, Size * 0.8f), 0.06f).ScaleTo(Size, 0.25f).Ease(OutBack);
        await Seconds(Sticks);
        pane.ScaleTo(new Vector2(Size * 0.7f, Size * 1.25f), 0.6f);
        pane.Animate().Wait(0.7f).FadeTo(0, 0.9f);
        await pane.MoveBy(0, -Dice.Between(2.5f, 4.5f), 1.6f).Ease(InQuad);
        Node.Destroy();
    }

    protected override void OnUpdate()
    {
        if (!isThere || !Pointer.IsDown || Vector2.Distance(Pointer.Position, pane.WorldPosition) > Wiped * Size) return;
        isThere = false;
        StopFlows();
        Sounds.Play(WipeSound);
        pane.ScaleTo(new Vector2(1.6f, 0.3f) * Size, 0.2f);
        pane.FadeTo(0, 0.2f).OnDone(Node.Destroy);
    }
}
