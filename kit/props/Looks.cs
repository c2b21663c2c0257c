namespace PlayKit;

public static class Looks
{
    /// <summary>Lets a part show this picture.</summary>
    public static void Wear(this Node part, Picture picture, int order = 0)
    {
        part.Active = true;
        if (part.Get<Sprite>() is { } sprite) sprite.Picture = picture;
        else part.Add(new Sprite(picture) { Order = order });
    }

    /// <summary>Lets a part show the picture of this name, or nothing.</summary>
    public static void Wear(this Node part, string? picture)
    {
        if (picture is null) part.Active = false;
        else part.Wear(new Picture(picture));
    }
}
