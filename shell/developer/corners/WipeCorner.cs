namespace Shell;

/// <summary>Painting with a tool: the sponge wipes the mud off one gift and brings another one to light. A magnifier (a mask) shows what lies beneath.</summary>
public sealed class WipeCorner : Corner
{
    readonly Surface mud = new(new Picture("cast/things/gift").Silhouette(Paint.Brown)) { Order = 1 };
    readonly Surface gift = new("cast/things/gift", hidden: true) { Order = 1 };
    readonly Tool sponge = new() { StaysWhereDropped = true, IsReady = true }, lens = new() { StaysWhereDropped = true, IsReady = true };

    public override string Title => "Scratch, Painting, Surface, Mask";
    public override string Task => "Wipe the mud off, uncover a gift, look through the lens";

    protected internal override void Build()
    {
        var glass = Mask.Circle(0.7f);
        Add(new Node("wiped", -3.6f, -1.2f) { new Sprite("cast/things/gift"), mud });
        Add(new Node("uncovered", 0, -1.2f) { new Sprite("cast/things/gift") { Color = Color.White.Fade(0.25f) }, gift });
        Add(new Node("hidden", 3.6f, -1.2f) { new Sprite("cast/ui/heart").ShowIn(glass), new Node("outside") { new Sprite("cast/things/gift").ShowOutside(glass) } });
        Add(new Node("sponge", -1.8f, 1.1f)
        {
            sponge, new Circle(0.6f), new Sprite("shell/developer/sponge") { Order = 3 },
            new Scratch { Sheets = [mud], Brush = "cast/brushes/bubbles" }, new Painting { Sheets = [gift], Brush = "cast/brushes/swirls" },
        });
        Add(new Node("lens", 2.4f, 1.1f) { lens, new Circle(0.7f), glass, new Sprite("shell/developer/lens") { Order = 3 } });
    }

    public override void Try(Play play)
    {
        play.Press(sponge);
        for (float y = -0.3f; y >= -2.2f; y -= 0.6f) { play.Move(new(-4.8f, y)); play.Move(new(1.2f, y)); }
        play.Release();
        play.Drag(lens, new Vector2(3.4f, -1));
        play.Picture("sandbox_wiped");
        Check(mud.Done == 1 && gift.Done == 1, "both gifts are there");
    }
}
