namespace Lumipa.Farm;

/// <summary>Looks out of the pond, and jumps for joy.</summary>
sealed class PondFish : Component
{
    const string Art = "farm/town/fish";
    readonly Sprite sprite = new(Art + "#fish:idle");
    readonly Node body = new("body");

    protected override void OnCreate()
    {
        body.Add(sprite);
        foreach (var part in new[] { new Node("behind") { new Sprite(Art + "#back_water") }, body, new Node("water") { new Sprite(Art + "#water") } }) Node.Add(part.Sized(0.75f));
    }

    protected override void OnUpdate() => sprite.Node.Turn = 3 * MathF.Sin(Clock.Time * 1.7f);

    public Tween Jump()
    {
        sprite.Picture = Art + "#fish:joy";
        Effects.Play(Effects.Splash(), Node.WorldPosition);
        return body.JumpTo(Vector2.Zero, 0.9f, 0.6f, times: 2).OnDone(() =>
        {
            sprite.Picture = Art + "#fish:idle";
            Effects.Play(Effects.Splash(), Node.WorldPosition);
        });
    }
}
