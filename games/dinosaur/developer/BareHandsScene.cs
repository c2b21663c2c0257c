namespace Lumipa.Dinosaur;

/// <summary>The excavation in the desert without a shovel: how does sand feel under a finger?</summary>
[Scene("bare hands")]
public sealed class BareHandsScene : DigScene
{
    protected override Site Site { get; } = Site.Desert with { Tool = dig => new Shovel { Dig = dig, IsBareHand = true } };
    protected override Step[] Parts => [Dig];
}
