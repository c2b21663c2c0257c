namespace PlayKit;

/// <summary>A hose, tube or cable that hangs between two things and follows them wherever they go.</summary>
public sealed class Cable(float width, Color color, Node from, Node to) : Line(width, color)
{
    (Vector2 From, Vector2 To, float Sag)? hung;

    /// <summary>How much lower its middle hangs.</summary>
    public float Sag { get; set; } = 0.5f;

    protected override void OnLateUpdate()
    {
        var ends = (Node.ToLocal(from.WorldPosition), Node.ToLocal(to.WorldPosition), Sag);
        if (ends == hung) return;
        hung = ends;
        Hang(ends.Item1, ends.Item2, Sag);
    }
}
