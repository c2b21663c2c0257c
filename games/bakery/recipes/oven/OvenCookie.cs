namespace Lumipa.Bakery;

/// <summary>The tray of cookies goes into the oven.</summary>
public sealed class OvenCookie(CookieCake tray) : IOvenRoast
{
    const float SizeInOven = 0.66f, SizeBeside = 0.78f;
    readonly Tool tool = new() { Sound = ToolSounds.Of("cookie_5_dough") with { Guide = "common_object_guide" }, HeldSize = 1.05f };

    public Node Node => tray.Node;

    public async Flow Load(Oven oven)
    {
        Node.MoveInto(oven.Node, keepPlace: false);
        (Node.Position, Node.Scale) = (new(3.6f, -2.1f), new(SizeBeside));
        Node.Add(new Box(6.4f, 3));
        Node.Add(tool);
        await tool.Come(new(12, 0));
        await tool.UntilLanded();
        Sounds.Play("cookie_5_dough_put_in");
        Oven.PutIn(tray.Node);
        Node.ScaleTo(SizeInOven, 1);
        await Node.JumpToWorld(oven.Shelf, 0.5f, 1);
        Effects.Play(Effects.Sparkle(), oven.Shelf);
    }

    public void Roast() => tray.Setup(tray.Data);
}
