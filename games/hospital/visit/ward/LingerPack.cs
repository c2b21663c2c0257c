namespace Lumipa.Hospital;

/// <summary>The empty bag of the drip goes into the trash box, and a full one onto its hook.</summary>
public sealed class LingerPack : Component
{
    const float BagSize = 1.25f, Press = 0.2f;
    static readonly Vector2 place = new(0, 0.45f);
    readonly IngamePopUp popup = new() { Back = "cast/things/closeup:plain", PopUpSound = "popup_in", PopOutSound = "popup_out" };
    readonly TrashBox trash = new() { AppearSound = "trash_in", DisappearSound = "trash_out" };
    readonly Tool empty = new() { HeldSize = 1.1f, StaysWhereDropped = true, Sound = new() { Select = "ward_1_sap_out" } };
    readonly Tool full = new() { HeldSize = 1.1f, Sound = new() { Select = "ward_1_sap_out" } };
    readonly Node guide = new Node("guide", place.X, place.Y) { new Sprite(HospitalizeMasterScene.Art + "bag:full") }.Sized(BagSize).Hidden();

    /// <summary>Brings the full bag.</summary>
    public required SupportHand Hand { get; init; }

    protected override void OnCreate()
    {
        popup.Inside.Add(new Node("tube") { new Line(0.12f, Paint.Steel, place - new Vector2(0, 1.3f), new(0, -3)).ShowIn(popup.Mask) });
        popup.Inside.Add(new Node("rail") { new Line(0.2f, Paint.Steel, new(-5, 2), new(5, 2)).ShowIn(popup.Mask) });
        popup.Inside.Add(guide);
        popup.Inside.Add(new Node("hook", place.X, place.Y) { new DropTarget { Wants = tool => tool == full, Reach = 1, TakesAnyPart = true } });
        popup.Inside.Add(Bag("empty", empty).Moved(place.X, place.Y).Sized(BagSize));
        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("trash", -4) { trash });
        Node.Add(Bag("full", full).Moved(0, 0.8f).Hidden());
        empty.Taken += () => empty.Node.MoveInto(Node);
    }

    static Node Bag(string look, Tool tool) => new(look + " bag") { tool, new Sprite(HospitalizeMasterScene.Art + "bag:" + look), new Box(1.5f, 2.2f) };

    public async Flow Play()
    {
        Run(trash.BoxIn());
        await popup.PopUp();
        empty.IsReady = true;
        await empty.UntilLanded();
        Sounds.Play("ward_1_sap_put_in");
        await trash.ThrowTrash(empty.Node);
        Run(trash.BoxOut());

        Sounds.Play("narr_vet_31");
        guide.Active = true;
        guide.Glimmer();
        await Hand.In(full);
        await full.UntilLanded();
        guide.Active = false;
        await Stick();
        await Seconds(1);
        await popup.PopOut();
    }

    async Flow Stick()
    {
        full.Node.MoveInto(popup.Inside);
        await full.Node.MoveBy(0, -Press, 0.5f);
        Sounds.Play("ward_2_ward");
        Sounds.Play("ward_2_ward_stick");
        Effects.Play(Effects.Bubbles(Paint.Teal), full.Node.WorldPosition - new Vector2(0, 1.4f));
        await full.Node.Squash();
    }
}
