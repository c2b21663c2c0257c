namespace Lumipa.Hospital;

/// <summary>A mask with warm steam lets the dog breathe freely.</summary>
public sealed class MaskCare : ColdStep
{
    readonly NoseMask noseMask = new();
    readonly GuideLine muzzle;
    readonly Node steam = new Node("steam", 0.1f, 0.2f) { new Particles(Effects.Steam(Paint.White, 0.8f)) }.Hidden();

    public MaskCare() => muzzle = new(noseMask, Art + "mask");

    protected override void OnCreate()
    {
        Patient.Bone("mouth").Add(new Node("muzzle") { muzzle, steam });
        Node.Add(new Node("mask") { noseMask, new Circle(0.9f), new Sprite(Art + "mask") }.Hidden());
    }

    public override async Flow Play()
    {
        await muzzle.Fill(supportHand);
        Sounds.Play("cold_2_respirator");
        Effects.Play(Effects.Ring(Paint.Teal, 0.9f), muzzle.Node.WorldPosition);
        await Breathe();
        Run(noseMask.Leave(Away));
    }

    /// <summary>Three deep breaths: the mask swells, steam comes out, and the dog's eyes close with pleasure.</summary>
    async Flow Breathe()
    {
        steam.Active = true;
        Patient.Play("breathe", loop: true);
        Patient.Mood("closed");
        for (int i = 0; i < 3; i++)
        {
            Voice("cold_2_{0}_relax");
            await noseMask.Node.ScaleTo(1.12f, 0.6f).Ease(InOutQuad);
            await noseMask.Node.ScaleTo(1, 0.6f).Ease(InOutQuad);
        }
        steam.Active = false;
        Patient.Mood();
        Patient.Play("relieved", loop: true);
    }
}

public sealed class NoseMask : HospitalTool;
