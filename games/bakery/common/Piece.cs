namespace Lumipa.Bakery;

/// <summary>A part of a scene that comes with its own node and lays itself out as soon as it is made, so that its pictures are ready before they are seen.</summary>
public abstract class Piece : Component
{
    protected Piece(float x = 0, float y = 0) => new Node(GetType().Name, x, y).Add(this);

    protected void Add(params ReadOnlySpan<Node> parts) { foreach (var part in parts) Node.Add(part); }

    /// <summary>Lets a part show this picture, or nothing.</summary>
    protected static void Show(Node part, string? picture, int order)
    {
        part.Active = picture is not null;
        if (picture is null) return;
        if (part.Get<Sprite>() is { } sprite) sprite.Picture = picture;
        else part.Add(new Sprite(picture) { Order = order });
    }
}
