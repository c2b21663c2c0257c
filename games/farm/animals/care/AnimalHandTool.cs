namespace Lumipa.Farm;

/// <summary>What the helping hand brings to a harvest. To a child that only taps it answers with a hop, and the second time it goes by itself.</summary>
public abstract class AnimalHandTool : Tool
{
    const float Tap = 0.3f;
    Vector2 takenAt;
    int taps;

    protected override void OnCreate()
    {
        base.OnCreate();
        Dropped += () => { if (Vector2.Distance(Node.WorldPosition, takenAt) < Tap && ++taps > 1) Run(GoThere()); };
    }

    protected override void OnTaken() => takenAt = Node.WorldPosition;
}
