namespace Lumipa.Hospital;

/// <summary>Where the pad belongs. Once it lies there, strokes to the right smooth its creases away, and pats do, too.</summary>
public sealed class AttachPad : Component
{
    const float Way = 3, Width = 4.5f, Size = 1.5f, HintAfter = 3;
    readonly Node guide = new Node("guide") { new Sprite("hospital/treatment/skin/gauze_place") }.Sized(Size), cover = new("cover");
    readonly Node hand = new("hand"), left = new("left", -1.4f, -0.2f), right = new("right", 1.4f, -0.2f);
    readonly Mask smooth = Mask.Box(Width, 4);
    readonly DropTarget target = new() { Reach = 1, HoldsOne = true };
    readonly UserInput input = new() { useClick = true, Interactable = false };
    float rightmost, done, before;

    protected override void OnCreate()
    {
        cover.Add(smooth);
        hand.Add(new HandsGuideDrag { startSpot = left, endSpot = right, startDelay = HintAfter, loopInterval = HintAfter });
        Node.Add(target, input, new Box(4.6f, 3));
        foreach (var part in new[] { guide, cover, left, right, hand.Hidden() }) Node.Add(part);
        guide.Glimmer();
        target.Got += _ => LayPad();
        input.onPress += _ => { (rightmost, before) = (Pointer.Position.X, done); hand.Active = false; Sounds.Play("skin_8_gauze_select_02"); };
        input.onDrag += _ => Stroke();
        input.Ended += _ => { if (done == before) Smooth(Way / 3); hand.Active = done < Way; };
    }

    void LayPad()
    {
        guide.Destroy();
        Node.Add(new Node("creased") { new Sprite("hospital/treatment/skin/gauze:creased").ShowOutside(smooth) }.Sized(Size));
        Node.Add(new Node("smooth") { new Sprite("hospital/treatment/skin/gauze").ShowIn(smooth) }.Sized(Size));
        hand.ToFront();
        cover.Position.X = -Width;
        hand.Active = input.Interactable = true;
        Node.Scale = new(0.6f);      // as large as it was in the hand
        Node.ScaleTo(1, 0.3f).Ease(OutBack);
    }

    void Stroke()
    {
        float way = Pointer.Position.X - rightmost;
        if (way <= 0) return;
        rightmost += way;
        Smooth(way);
    }

    void Smooth(float way)
    {
        done += way;
        cover.Position.X = -Width * (1 - Math.Min(1, done / Way));
        Sounds.Play("skin_8_gauze");
    }

    public async Flow UntilSmooth()
    {
        await Until(() => done >= Way);
        input.Interactable = hand.Active = false;
        Sounds.Play("skin_8_gauze_stick_02");
        Effects.Play(Effects.Sparkle(), Node.WorldPosition);
    }
}
