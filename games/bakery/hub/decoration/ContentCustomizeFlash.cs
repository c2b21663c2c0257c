namespace Lumipa.Bakery;

/// <summary>A soft light that comes and goes on the part being changed.</summary>
public sealed class ContentCustomizeFlash : Piece
{
    readonly Node light = new("light");

    public ContentCustomizeFlash() => Add(light);

    /// <summary>Lights up what a sprite shows; none puts the light out.</summary>
    public void OnFalsh(Sprite? target, float brightness)
    {
        light.KillTweens();
        light.Active = target is not null;
        if (target is null) return;
        var picture = target.Picture.Silhouette(Color.White);
        if (light.Get<Sprite>() is not { } sprite) light.Add(sprite = new(picture));
        (sprite.Picture, sprite.Order) = (picture, target.Order + 1);
        light.MoveInto(target.Node, keepPlace: false);
        light.Alpha = 0;
        light.FadeTo(brightness, 1).Swings();
    }
}
