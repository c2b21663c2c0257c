namespace Lumipa.Hospital;

/// <summary>Reads the patient's card and shows on its monitor whom it belongs to.</summary>
public sealed class Scanner : Component
{
    static readonly Vector2 pad = new(0, 0.15f);
    readonly Node light = new Node("light") { new Sprite("hospital/visit/reception/scan_light") }.Hidden();
    readonly Node icon = new("icon"), guide = new Node("guide", pad.X, pad.Y) { new Sprite("hospital/visit/reception/guide") }.Sized(0.7f).Faded(0);

    public required SIcon Visit { get; init; }

    protected override void OnCreate()
    {
        icon.Add(new Sprite(VisitPictures.Icon(Visit)));
        Node.Add(new Node("monitor", 0, 1.85f) { new Sprite("hospital/visit/reception/monitor"), icon.Sized(0.8f).Faded(0) }.Sized(0.85f));
        icon.Position.Y = 0.4f;
        Node.Add(new Node("pad") { new Sprite("hospital/visit/reception/scanner") }.Sized(0.95f));
        Node.Add(new Box(3.2f, 1.8f));
        Node.Add(new DropTarget { Spot = pad });
        Node.Add(guide);
        Node.Add(light);
        guide.Glimmer();
    }

    public async Flow Scan(Tool card)
    {
        guide.Destroy();
        await card.Node.Swell(0.85f);
        light.Active = true;
        Sounds.Play("reception_card_scan");
        light.Position = pad + new Vector2(0, 0.5f);
        await light.Animate().MoveBy(0, -0.9f, 0.5f).Ease(InOutQuad).MoveBy(0, 0.9f, 0.5f).Ease(InOutQuad).Loop(2);
        light.Active = false;
        Sounds.Play("reception_scan_record");
        Effects.Play(Effects.Sparkle(), icon.WorldPosition);
        icon.FadeTo(1, 0.5f);
        icon.PopIn(0.9f, 0.5f);
        Sounds.Play("reception_card_disappear");
        card.Node.ScaleTo(0, 0.5f);
        await card.Node.JumpTo(card.Home, 1, 0.5f);
        card.Node.Active = false;
    }
}
