namespace Lumipa.Dinosaur;

/// <summary>Something in the ground that the car may come upon.</summary>
public abstract class Buried : Component
{
    public required DrillRide Car { get; init; }
    public required Site Site { get; init; }

    /// <summary>How far the car is from here.</summary>
    protected float Away => Vector2.Distance(Car.Node.Position, Node.Position);

    /// <summary>How much those in the car want to look at it; 0 is not at all.</summary>
    public virtual float Interest => 0;

    /// <summary>Where they look.</summary>
    public virtual Vector2 Face => Node.Position;

    /// <summary>A sound that is heard while the car is near.</summary>
    protected void Murmur(string key, float reach)
    {
        bool isNear = Away < reach;
        if (isNear != isHeard) Sounds.Loop(murmur = key, isHeard = isNear);
    }
    bool isHeard;
    string murmur = "";

    protected override void OnDisable() => Sounds.Loop(murmur, isHeard = false);
}
