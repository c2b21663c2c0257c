namespace Lumipa.Farm;

/// <summary>A line of mangers where hay belongs. It blinks while the fork brings some.</summary>
public sealed class HayLine : Component
{
    public const float Eating = 3;
    const float Wide = 1.9f, High = 0.7f;
    readonly List<Node> heaps = [];
    readonly Node guide = new Node("guide").Faded(0);

    /// <summary>So many stand side by side.</summary>
    public required int Mangers { get; init; }

    public bool IsDone { get; private set; }

    protected override void OnCreate()
    {
        var middle = new Vector2(0, High / 2);
        Node.Add(new SortGroup());
        Node.Add(guide);
        for (int i = 0; i < Mangers; i++)
        {
            float x = (i - (Mangers - 1) / 2f) * Wide;
            var manger = new Vessel(MilkScene.Art + "manger#back", MilkScene.Art + "manger#front") { Order = 1 };
            guide.Add(new Node("light", x) { new Sprite(new Picture(MilkScene.Art + "manger").Outline(0.09f, Paint.Yellow)) });
            Node.Add(new Node("manger", x) { manger });
            heaps.Add(new Node("hay") { new Sprite(MilkScene.Art + "manger#hay") { Order = 1 } }.Sized(0));
            manger.Inside.Add(heaps[^1]);
        }
        Node.Add(new Box(Mangers * Wide, High) { Offset = middle });
        Node.Add(new DropTarget { Wants = tool => tool is MilkFork { IsLoaded: true } && !IsDone, Spot = middle });
    }

    public bool Blinks
    {
        set
        {
            guide.KillTweens();
            guide.Alpha = 0;
            if (value && !IsDone) guide.FadeTo(1, 0.5f).Swings();
        }
    }

    public void SetHay()
    {
        IsDone = true;
        Sounds.Play("cow_2_hay_put");
        foreach (var heap in heaps) heap.PopIn(1, 0.5f);
        Effects.Play(Cow.Straws(22), Node.WorldPosition + new Vector2(0, High));
    }

    /// <summary>Nothing is left of it, and it makes room for the machines.</summary>
    public void BeEaten()
    {
        foreach (var heap in heaps) heap.ScaleTo(new Vector2(1, 0), Eating).Ease(Linear);
        Node.Animate().Wait(Eating).ScaleTo(new Vector2(1, 0), 0.4f).Ease(InBack).OnDone(() => Node.Active = false);
    }
}
