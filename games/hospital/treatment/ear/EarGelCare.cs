namespace Lumipa.Hospital;

/// <summary>Gel is put on five lumps of wax, and makes them soft.</summary>
public sealed class EarGelCare : EarStep
{
    const int Lumps = 5;
    readonly EarCleaner cleaner = new();
    readonly EarGel[] gels = [.. Enumerable.Range(0, Lumps).Select(_ => new EarGel())];
    Dab dabbing = null!;

    protected override void OnCreate()
    {
        for (int i = 0; i < Lumps; i++) Ear.Bone($"wax_{i}").Add(new Node("wax") { gels[i] }.Hidden());
        dabbing = new() { Tip = new Circle(0.35f), Spots = [.. gels.Select(g => g.Touch)] };
        Node.Add(new Node("cleaner") { cleaner, dabbing, new Box(1.4f, 2.2f) { Offset = new(0.4f, -0.8f) }, new Sprite("hospital/common/tools/pincette") }.Hidden());
    }

    public override async Flow Play()
    {
        await ComeToLight(gels);
        await supportHand.In(cleaner);
        await dabbing.UntilFinished();
        await cleaner.Leave(Away);
        Sounds.Play("ear_3_cleaner_particle_02");
        await All(gels.Select(g => g.SoakIn()));
    }
}

/// <summary>A lump of wax: touched it gets gel, softened it can be rubbed away.</summary>
public sealed class EarGel : RubSpot
{
    const float Size = 0.8f, Soft = 0.6f, Softens = 2;
    readonly Node wax = new Node("lump") { new Sprite(EarStep.Art + "wax") }.Sized(Size), gel = new Node("gel") { new Sprite("hospital/common/tools/gel") }.Sized(0);
    bool isSoft;

    public EarGel()
    {
        Touch.Touched += _ => TakeGel();
        Progressed += share => { if (isSoft) wax.Alpha = gel.Alpha = Soft * (1 - share); };
        Finished += () => { Effects.Play(Effects.Sparkle(size: 0.7f), Node.WorldPosition); Node.Active = false; };
        Seconds = 1;
    }

    public DabSpot Touch { get; } = new();

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.5f));
        Node.Add(Touch);
        Node.Add(wax);
        Node.Add(gel);
    }

    void TakeGel()
    {
        Sounds.Play("ear_3_cleaner");
        Sounds.Play("ear_3_cleaner_particle_01");
        gel.PopIn(Size, 0.5f);
        wax.Squash();
    }

    /// <summary>The gel soaks in.</summary>
    public async Flow SoakIn()
    {
        isSoft = true;
        gel.FadeTo(Soft, Softens);
        await wax.FadeTo(Soft, Softens);
    }
}

public sealed class EarCleaner() : HospitalTool(stays: true);
