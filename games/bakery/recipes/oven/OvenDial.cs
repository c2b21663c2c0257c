namespace Lumipa.Bakery;

/// <summary>The panel of the oven: the child turns the dial, and the lamps tell how far the baking is.</summary>
public sealed class OvenDial : Component
{
    readonly Dial dial = new() { HintSound = "common_oven_guide" };
    readonly Sprite[] lamps = new Sprite[5];

    protected override void OnCreate()
    {
        Node.Add(new Node("dial", 3.04f, 2.8f) { dial, new Circle(0.85f), new Sprite("bakery/recipes/oven/dial") });
        for (int i = 0; i < lamps.Length; i++) Node.Add(new Node($"lamp {i}", -2.5f + i * 1.25f, 6.52f) { (lamps[i] = new("bakery/recipes/oven/lamp:off")) }.Sized(0.85f));
    }

    public Flow UntilTurned() => dial.UntilTurned();

    /// <summary>The dial winds back, and one lamp after another goes on.</summary>
    public async Flow WindBack(float seconds)
    {
        Effects.Play(Effects.Burst(), dial.Node.WorldPosition);
        dial.WindBack(seconds);
        foreach (var lamp in lamps)
        {
            await Seconds(seconds / lamps.Length);
            lamp.Picture = "bakery/recipes/oven/lamp:on";
        }
    }
}
