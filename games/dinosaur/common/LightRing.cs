namespace Lumipa.Dinosaur;

/// <summary>A ring of light that stands on its node: whoever leaps in is somewhere else.</summary>
public sealed class LightRing : Component
{
    const float Middle = 1.6f;
    readonly Node ring = new("ring"), dust = new("dust", 0, Middle);
    readonly Sprite sprite = new("dinosaur/common/ring:light");
    readonly Particles sparks = new(Effects.Trail(size: 2.4f)) { IsOpen = false };

    /// <summary>Through which one leaps.</summary>
    public Vector2 Inside => Node.ToWorld(new(0, 0.9f));

    protected override void OnCreate()
    {
        ring.Add(sprite);
        dust.Add(sparks);
        Node.Add(ring.Hidden());
        Node.Add(dust);
    }

    /// <summary>Opens out of a line of light; "park" lets one see the meadow.</summary>
    public async Flow Open(string where = "light")
    {
        sprite.Picture = $"dinosaur/common/ring:{where}";
        (ring.Active, ring.Scale, sparks.IsOpen) = (true, new(0.04f, 0.7f), true);
        await ring.ScaleTo(new Vector2(0.12f, 1.1f), 0.16f);
        await ring.ScaleTo(1, 0.34f).Ease(OutBack);
    }

    /// <summary>Somebody has gone through.</summary>
    public void Ripple() => ring.PunchScale(0.14f, 0.5f, 3);

    public async Flow Close()
    {
        sparks.IsOpen = false;
        await ring.ScaleTo(new Vector2(0.05f, 1.15f), 0.22f).Ease(InBack);
        await ring.ScaleTo(new Vector2(0.6f, 0), 0.1f);
        ring.Active = false;
        Effects.Play(Effects.Sparkle(size: 1.2f), Node.ToWorld(new(0, Middle)));
    }

    protected override void OnUpdate() => sprite.Node.Turn = 1.6f * MathF.Sin(2.3f * Clock.Time);
}
