namespace Lumipa.Hospital;

/// <summary>A mask with warm steam lets the dog breathe freely.</summary>
public sealed class MaskCare : ColdStep
{
    readonly NoseMask noseMask = new();
    readonly DropTarget muzzle;
    readonly Node maskGuideLine = new Node("guide line", 0, -0.05f) { new Sprite(new Picture(Art + "mask").Silhouette(Paint.White)) }.Faded(0.6f).Hidden();
    readonly Node steam = new Node("steam", 0.1f, 0.2f) { new Particles(Effects.Steam(Paint.White, 0.8f)) }.Hidden();

    public MaskCare() => muzzle = new() { Wants = t => t == noseMask, Reach = 0.9f, TakesAnyPart = true };

    protected override void OnCreate()
    {
        Patient.Bone("mouth").Add(new Node("muzzle") { muzzle, maskGuideLine, steam });
        Node.Add(new Node("mask") { noseMask, new Circle(0.9f), new Sprite(Art + "mask") }.Hidden());
    }

    public override async Flow Play()
    {
        maskGuideLine.Active = true;
        using (maskGuideLine.Glimmer())
        {
            await supportHand.In(noseMask);
            await noseMask.UntilLanded();
        }
        maskGuideLine.Active = false;
        Sounds.Play("cold_2_respirator");
        Effects.Play(Effects.Ring(Paint.Teal, 0.9f), muzzle.Node.WorldPosition);
        await Breathe();
        await noseMask.Leave(Away);
    }

    /// <summary>Three deep breaths: the mask swells, steam comes out, and the dog's eyes close with pleasure.</summary>
    async Flow Breathe()
    {
        steam.Active = true;
        Patient.Play("breathe", loop: true);
        Mood("closed");
        for (int i = 0; i < 3; i++)
        {
            Bark("cold_2_{0}_relax");
            await noseMask.Node.ScaleTo(1.12f, 0.6f).Ease(InOutQuad);
            await noseMask.Node.ScaleTo(1, 0.6f).Ease(InOutQuad);
        }
        steam.Active = false;
        Mood();
        Patient.Play("relieved", loop: true);
    }
}

public sealed class NoseMask : GrabObjectBase
{
    public NoseMask() => Sound = ToolSounds.Of("tool");
}
