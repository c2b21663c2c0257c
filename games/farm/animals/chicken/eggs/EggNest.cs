namespace Lumipa.Farm;

/// <summary>A nest that is carried to its place; then a hen can sit in it.</summary>
public sealed class EggNest : Tool
{
    public EggNest() => Sound = ToolSounds.Of("chicken_2_nest");

    public Vessel Straw { get; } = new(EggScene.Art + "nest");

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(Straw);
    }
}
