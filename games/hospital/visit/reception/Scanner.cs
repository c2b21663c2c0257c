namespace Lumipa.Hospital;

/// <summary>Reads the patient's card and shows on its monitor whom it belongs to.</summary>
public sealed class Scanner : Component
{
    const int Dots = 3;
    static readonly Vector2 pad = new(0, 0.15f);
    readonly Node light = new Node("light") { new Sprite("hospital/visit/reception/scan_light") }.Hidden();
    readonly Node icon = new("icon", 0, 0.4f), dots = new("dots", 0, 0.4f), guide = new Node("guide") { new Sprite("hospital/visit/reception/guide") }.Faded(0);

    public required Visit Visit { get; init; }

    protected override void OnCreate()
    {
        icon.Add(new Sprite(VisitPictures.Icon(Visit)));
        for (int i = 0; i < Dots; i++)
            dots.Add(new Node("dot", 0.55f * (i - 1)) { new Drawing(Rect.Around(Vector2.Zero, new(0.4f)), p => p.Circle(Vector2.Zero, 0.16f, Paint.Violet)) });
        Node.Add(new Node("monitor", 0, 1.85f) { new Sprite("hospital/visit/reception/monitor"), dots.Hidden(), icon.Sized(0.8f).Faded(0) }.Sized(0.85f));
        Node.Add(new Node("pad") { new Sprite("hospital/visit/reception/scanner"), guide }.Sized(0.95f));
        Node.Add(new Box(3.2f, 1.8f));
        Node.Add(new DropTarget { Spot = pad });
        Node.Add(light);
    }

    /// <summary>Shows where the card belongs, until it lies there.</summary>
    public void Invite() => guide.Glimmer();

    public async Flow Read(IDCard card)
    {
        guide.Destroy();
        card.Node.Swell(0.85f);
        Sounds.Play("reception_card_scan");
        await Search();
        Sounds.Play("reception_scan_record");
        Effects.Play(Effects.Sparkle(), icon.WorldPosition);
        icon.FadeTo(1, 0.5f);
        icon.PopIn(0.9f, 0.5f);
    }

    /// <summary>The light runs over the card while the monitor thinks.</summary>
    async Flow Search()
    {
        light.Active = dots.Active = true;
        foreach (var (i, dot) in dots.Children.Index()) dot.Animate().Wait(0.15f * i).ScaleTo(1.6f, 0.2f).ScaleTo(1, 0.2f).Wait(0.45f - 0.15f * i).Loop();
        light.Position = pad + new Vector2(0, 0.5f);
        await light.Animate().MoveBy(0, -0.9f, 0.35f).Ease(InOutQuad).MoveBy(0, 0.9f, 0.35f).Ease(InOutQuad).Loop(2);
        light.Active = dots.Active = false;
    }
}
