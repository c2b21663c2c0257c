namespace PlayKit;

/// <summary>Eyes that follow: the finger as long as it is down, or whatever they are told. The node is their middle.</summary>
public sealed class Gaze(Puppet face) : Component
{
    const float Soft = 0.14f;
    float gaze;
    bool isWatching;

    /// <summary>What they look at, if there is anything.</summary>
    public Func<Vector2?> At { get; init; } = () => Pointer.IsDown ? Pointer.Position : null;

    /// <summary>What turns: "gaze" leads the eyes once round in a second, each of its moments is a direction. "nuzzle" leans the whole friend that way.</summary>
    public string Movement { get; init; } = "gaze";

    /// <summary>Of the puppet's movements.</summary>
    public int Layer { get; init; } = 2;

    protected override void OnUpdate()
    {
        if (At() is { } place)
        {
            var way = Node.ToLocal(place);            // also on a face that is mirrored
            float goal = MathF.Atan2(-way.Y, way.X) / MathF.Tau + 0.5f;
            gaze += MathF.IEEERemainder(goal - gaze, 1) * (isWatching ? Soft : 1);
            gaze -= MathF.Floor(gaze);
            face.Pose(Movement, gaze, Layer);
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
