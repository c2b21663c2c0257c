namespace PlayKit;

/// <summary>One thing that the child drags into the oven: a tray, a bowl or a tin.</summary>
public abstract class OvenBase(Node thing, Vector2 size, string sounds) : IOvenRoast
{
    const float SizeBeside = 0.74f;
    static readonly Vector2 beside = new(3.78f, -2.15f);

    public Node Node => thing;

    protected virtual ToolSounds Sound => ToolSounds.Of(sounds) with { Guide = "common_object_guide" };

    /// <summary>As suits a tray; what is tall has to be smaller.</summary>
    protected virtual float SizeInOven => 0.63f;

    public async Flow Load(Oven oven)
    {
        thing.MoveInto(oven.Node, beside, SizeBeside);
        thing.Add(new Box(size.X, size.Y));
        var tool = new Tool { Sound = Sound, HeldSize = 1.05f, ShowsWay = true };
        thing.Add(tool);
        await tool.Come(new(2, -6));
        await tool.UntilLanded();
        Sounds.Play(sounds + "_put_in");
        thing.ScaleTo(SizeInOven, 1);
        await thing.JumpToWorld(oven.Inside, 0.5f, 1);
        Effects.Play(Effects.Sparkle(), oven.Inside);
    }

    public abstract void Roast();
}
