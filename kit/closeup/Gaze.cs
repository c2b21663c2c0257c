namespace PlayKit;

/// <summary>Eyes that follow: the finger as long as it is down, or whatever they are told. The node is their middle.</summary>
public sealed class Gaze(Puppet face) : Component
{
    const int Layer = 2;
    bool isWatching;

    /// <summary>What they look at, if there is anything.</summary>
    public Func<Vector2?> At { get; init; } = () => Pointer.IsDown ? Pointer.Position : null;

    protected override void OnUpdate()
    {
        if (At() is { } place)
        {
            var way = Node.ToLocal(place);            // also on a face that is mirrored
            face.Pose("gaze", MathF.Atan2(-way.Y, way.X) / MathF.Tau + 0.5f, Layer);
            isWatching = true;
        }
        else if (isWatching) Rest();
    }

    void Rest()
    {
        isWatching = false;
        face.Stop(Layer);
    }
}
