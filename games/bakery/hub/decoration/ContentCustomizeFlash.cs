namespace Lumipa.Bakery;

/// <summary>A soft light that comes and goes on the part being changed.</summary>
public sealed class ContentCustomizeFlash : Piece
{
    const float Rim = 0.1f, Faint = 0.12f;
    readonly Node light = new("light");

    public ContentCustomizeFlash() => Add(light);

    /// <summary>Lights up a thing around its edge, a wall or floor as a whole; none puts the light out.</summary>
    public void OnFalsh(Sprite? target, bool isWhole)
    {
        light.KillTweens();
        light.Active = target is not null;
        if (target is null) return;
        var picture = isWhole ? target.Picture.Silhouette(Color.White) : target.Picture.Outline(Rim, Paint.Yellow);
        if (light.Get<Sprite>() is not { } sprite) light.Add(sprite = new(picture));
        (sprite.Picture, sprite.Order) = (picture, target.Order);
        light.MoveInto(target.Node, keepPlace: false);
        light.Alpha = 0;
        light.FadeTo(isWhole ? Faint : 1, 1).Swings();
    }
}
