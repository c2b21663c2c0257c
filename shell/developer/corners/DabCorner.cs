namespace Shell;

/// <summary>A tool whose touches count: two blows with the pickaxe open an egg. A rope follows it.</summary>
public sealed class DabCorner : Corner
{
    readonly Tool pickaxe = new() { StaysWhereDropped = true, ShowsWay = true, IsReady = true };
    readonly Circle tip = new(0.25f);
    readonly DabSpot[] eggs = [new() { Times = 2 }, new() { Times = 2 }, new() { Times = 2 }];

    public override string Title => "Dab, Cable";
    public override string Task => "Two blows open an egg";

    protected internal override void Build()
    {
        foreach (var (i, egg) in eggs.Index())
        {
            var node = new Node("egg", -4 + i * 2.2f, -1) { new Sprite("cast/things/egg"), new Circle(0.6f), egg }.Sized(1.3f);
            egg.Touched += count =>
            {
                Effects.Play(count == 1 ? Effects.Dust() : Effects.Sparkle(), node.Position);
                if (count == 1) node.Wobble(0.1f);
                else node.PopOut(0.4f).OnDone(() => Effects.Play(Effects.Hearts(), node.Position));
            };
            Add(node);
        }
        Node post = new("post", 5.1f, 2) { new Sprite("cast/things/touch_spot") }, handle = new("handle", -0.26f, -0.16f);
        Add(post.Sized(0.3f));
        Add(new Node("rope") { new Cable(0.09f, Paint.Brown, post, handle) });
        Add(new Node("pickaxe", 3.6f, 0.4f)
        {
            handle, pickaxe, new Dab { Tip = tip, Spots = eggs }, new Circle(0.8f), new Sprite("cast/things/pickaxe") { Order = 1 },
            new Node("tip", -0.75f, 0.5f) { tip },
        });
    }

    public override void Try(Play play)
    {
        play.Press(pickaxe);
        foreach (var egg in eggs)
            for (int blow = 0; blow < 2; blow++)
            {
                play.Move(Pointer.Position + egg.Node.WorldPosition + new Vector2(0, 1.6f) - tip.Center);
                play.Move(Pointer.Position + egg.Node.WorldPosition - tip.Center);
                play.Wait(0.5f);
            }
        play.Picture("sandbox_dab");
        play.Release();
        Check(eggs.All(e => e.IsFinished), "all eggs are open");
    }
}
