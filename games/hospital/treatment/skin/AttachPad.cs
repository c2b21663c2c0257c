namespace Lumipa.Hospital;

/// <summary>Where the pad belongs. Once it lies there, strokes to the right smooth it on.</summary>
public sealed class AttachPad : Component
{
    const float Way = 3, Width = 3.9f;
    readonly Node guide = new("guide"), cover = new("cover");
    readonly Mask smooth = Mask.Box(Width, 4);
    readonly DropTarget target = new() { Reach = 1, HoldsOne = true };
    readonly UserInput input = new() { useClick = true, Interactable = false };
    float rightmost, done;

    protected override void OnCreate()
    {
        cover.Add(smooth);
        guide.Add(new Sprite("hospital/treatment/skin/gauze_place"));
        foreach (Component part in new Component[] { target, input, new Box(4.4f, 2.6f) }) Node.Add(part);
        Node.Add(guide.Sized(1.3f));
        Node.Add(cover);
        guide.Glimmer();
        target.Got += _ => Lay();
        input.onPress += _ => { rightmost = Pointer.Position.X; Sounds.Play("skin_8_gauze_select_02"); };
        input.onDrag += _ => Stroke();
    }

    void Lay()
    {
        guide.Destroy();
        Picture gauze = "hospital/treatment/skin/gauze";
        Node.Add(new Node("loose") { new Sprite(gauze) }.Sized(1.3f).Faded(0.45f));
        Node.Add(new Node("smooth") { new Sprite(gauze).ShowIn(smooth) }.Sized(1.3f));
        cover.Position.X = -Width;
        input.Interactable = true;
        Node.Add(new Node("hand") { new HandsGuideDrag { startSpot = Spot(-1.4f), endSpot = Spot(1.4f) } });
    }

    Node Spot(float x)
    {
        var spot = new Node("spot", x, -0.2f);
        Node.Add(spot);
        return spot;
    }

    void Stroke()
    {
        float way = Pointer.Position.X - rightmost;
        if (way <= 0) return;
        rightmost += way;
        done += way;
        cover.Position.X = -Width * (1 - Math.Min(1, done / Way));
        Sounds.Play("skin_8_gauze");
    }

    public async Flow UntilSmooth()
    {
        await Until(() => done >= Way);
        input.Interactable = false;
        Node.Find("hand")?.Destroy();
        Sounds.Play("skin_8_gauze_stick_02");
        Effects.Play(Effects.Sparkle(), Node.WorldPosition);
    }
}
