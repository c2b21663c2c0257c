namespace PlayKit;

/// <summary>What switches an oven on: a dial, or a <see cref="PowerButton"/>. It lies where an oven has its dial.</summary>
public interface IOvenSwitch
{
    /// <summary>Over when the child has switched it on.</summary>
    Flow UntilOn();

    /// <summary>The oven works for so long; it shows how far that is.</summary>
    Flow Work(float seconds);
}

/// <summary>The panel of an oven: the child turns the dial, and the lamps tell how far the baking is.</summary>
public sealed class OvenDial : Component, IOvenSwitch
{
    readonly Dial dial = new() { HintSound = "common_oven_guide", CanBePulledDown = true };
    readonly Sprite[] lamps = new Sprite[5];

    protected override void OnCreate()
    {
        Node.Add(new Node("dial") { dial, new Circle(0.85f), new Sprite("cast/kitchen/oven/dial") });
        for (int i = 0; i < lamps.Length; i++) Node.Add(new Node($"lamp {i}", -5.54f + i * 1.25f, 3.72f) { (lamps[i] = new("cast/kitchen/oven/lamp:off")) }.Sized(0.85f));
    }

    public Flow UntilOn() => dial.UntilTurned();

    /// <summary>The dial winds back, and one lamp after another goes on.</summary>
    public async Flow Work(float seconds)
    {
        Effects.Play(Effects.Burst(), dial.Node.WorldPosition);
        dial.WindBack(seconds);
        foreach (var lamp in lamps)
        {
            await Seconds(seconds / lamps.Length);
            lamp.Picture = "cast/kitchen/oven/lamp:on";
        }
    }
}
