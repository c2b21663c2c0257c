namespace Lumipa.Bakery;

/// <summary>A part of a scene that comes with its own node and lays itself out as soon as it is made, so that its pictures are ready before they are seen.</summary>
public abstract class Piece : Component
{
    protected Piece(float x = 0, float y = 0) => new Node(GetType().Name, x, y).Add(this);

    protected void Add(Node node) => Node.Add(node);
}
