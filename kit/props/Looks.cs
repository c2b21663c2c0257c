namespace PlayKit;

public static class Looks
{
    /// <summary>Lets a part show this picture, or nothing.</summary>
    public static void Wear(this Node part, string? picture)
    {
        part.Active = picture is not null;
        if (picture is null) return;
        if (part.Get<Sprite>() is { } sprite) sprite.Picture = picture;
        else part.Add(new Sprite(picture));
    }
}
