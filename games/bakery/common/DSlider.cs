namespace Lumipa.Bakery;

/// <summary>The gauge at the left: its marker climbs while the child works, and the glass fills below it.</summary>
public sealed class DSlider : Piece
{
    const float Half = 2, HiddenAt = -5, MaskHeight = 6;
    readonly Particles sparkle = new(Effects.Sparkle(size: 0.5f) with { Burst = 0, Rate = 6 }) { Order = 62, IsOpen = false };
    readonly Node body = new("body", HiddenAt, 0), marker = new("marker", 0, -Half);

    float last;

    public DSlider(float x = -5.45f, float y = -0.35f) : base(x, y)
    {
        var filled = Mask.Box(2, MaskHeight);
        marker.Add(new Node("level", 0, -MaskHeight / 2) { filled });
        body.Add(new Sprite("bakery/common/slider") { Order = 60 });
        body.Add(new Node("fill") { new Sprite("bakery/common/slider_fill") { Order = 60 }.ShowIn(filled) });
        marker.Add(new Sprite("bakery/common/marker") { Order = 61 });
        marker.Add(sparkle);
        body.Add(marker);
        Add(body);
    }

    public async Flow Show(string soundkey)
    {
        marker.Position.Y = -Half;
        Sounds.Play(soundkey);
        await body.MoveX(0, 1).Ease(OutBack);
    }

    /// <summary>From 0 to 1.</summary>
    public void SetValue(float value)
    {
        marker.Position.Y = (Math.Clamp(value, 0, 1) * 2 - 1) * Half;
        sparkle.IsOpen = true;
    }

    protected override void OnLateUpdate()
    {
        if (marker.Position.Y == last) sparkle.IsOpen = false;
        last = marker.Position.Y;
    }

    public async Flow Hide() => await body.MoveX(HiddenAt, 1).Ease(InBack);
}
