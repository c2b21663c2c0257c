namespace Toybox;

/// <summary>Words that stand behind a node's braces, so that a layout stays one expression: <c>new Node("moon") { … }.Sized(2).Turned(15)</c>.</summary>
public static class Layout
{
    public static Node Sized(this Node node, float size) { node.Scale = new(size); return node; }
    public static Node Moved(this Node node, float x, float y) { node.Position += new System.Numerics.Vector2(x, y); return node; }
    public static Node Turned(this Node node, float degrees) { node.Turn = degrees; return node; }
    public static Node Faded(this Node node, float alpha) { node.Alpha = alpha; return node; }
    public static Node Hidden(this Node node) { node.Active = false; return node; }
}
