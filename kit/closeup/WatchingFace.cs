namespace PlayKit;

/// <summary>
/// Whoever is looked at so closely watches from the corner of the close-up: the face follows the finger, and every touch does it good.
/// </summary>
public sealed class WatchingFace(Puppet face) : Component
{
    const int Reflex = 1;
    const float Ring = 1.06f;

    /// <summary>Below it ends at the ring; above, the ears look out.</summary>
    readonly Mask inside = Mask.Polygon([.. Enumerable.Range(0, 25).Select(i => Ring * new Vector2(MathF.Cos(MathF.PI * (1 + i / 24f)), MathF.Sin(MathF.PI * (1 + i / 24f)))), new(Ring, 3), new(-Ring, 3)]);
    bool isTouched;

    protected override void OnCreate()
    {
        Node.Add(new Node("ring") { new Sprite("cast/things/face_back") });
        Node.Add(new Node("inside") { inside });
        Node.Add(new Node("face", 0, -Ring) { face.ShowIn(inside) });
        Node.Add(new Node("rim") { new Sprite("cast/things/face_front") });
        Node.Add(new Gaze(face));
    }

    /// <summary>Something is done.</summary>
    public void BeGlad() => face.Play("joy", layer: Reflex);

    protected override void OnUpdate() { if (isTouched != Pointer.IsDown) Feel(Pointer.IsDown); }

    void Feel(bool touched)
    {
        isTouched = touched;
        face.Mood(touched ? "happy" : null, touched ? "smile" : null);
        if (touched) Node.Squash(0.06f);
    }
}
