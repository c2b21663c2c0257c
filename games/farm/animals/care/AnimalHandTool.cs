namespace Lumipa.Farm;

/// <summary>What the helping hand brings to a harvest. To a child that only taps it answers with a hop, and the second time it goes by itself.</summary>
public abstract class AnimalHandTool : Tool
{
    int taps;

    protected override void OnCreate()
    {
        base.OnCreate();
        Dropped += () => { if (!WasCarried && ++taps > 1) Run(GoThere()); };
    }
}
