namespace Lumipa.Hospital;

/// <summary>Ten dusty places are wiped clean. A tissue that is full of dust goes into the trash box, and a fresh one comes.</summary>
public sealed class DustCare : SkinStep
{
    const int Places = 10;
    const float Zoomed = 1.2f, SecondsAPlace = 0.7f, SecondsATissue = 4;
    readonly TrashBox trash = Aids.Trash();
    readonly Tissue tissue = new();
    readonly TissueCase tissueCase = new();
    readonly Node dirt = new Node("dirt") { new Sprite(Art + "tissue_dirt") }.Faded(0), paper = new("paper") { new Sprite(Art + "tissue") };
    readonly List<FadingSpot> dust = [];
    Rub rub = null!;
    Particles leaves = null!;
    Tween? crumple;

    protected override void OnCreate()
    {
        paper.Add(dirt);
        for (int i = 0; i < Places; i++) dust.Add(Dust(i));
        leaves = Aids.Leaves(Patient);
        rub = new() { Spots = dust, Noise = "skin_1_wash_cat", Splash = new Node("puff") { new Particles(Effects.Crumbs()) } };
        rub.Progressed += () =>
        {
            dirt.Alpha += Clock.Step / SecondsATissue;
            if (crumple is not { IsEnded: false }) crumple = paper.Wobble();
            Patient.Mood("happy", "smile");
        };
        tissue.Dropped += Sulk;
        Node.Add(new Node("trash", -4) { trash });
        Node.Add(new Node("case", 0, -0.6f) { tissueCase }.Hidden());
        Node.Add(new Node("tissue", 0, 0.45f) { tissue, rub, new Circle(0.8f), paper }.Hidden());
    }

    FadingSpot Dust(int place)
    {
        var spot = new FadingSpot("hospital/common/dust:" + ActivityBase.DustAt(place)) { Seconds = SecondsAPlace };
        Patient.Bone($"spot_{place}").Add(new Node("dust") { spot }.Sized(0.85f));
        return spot;
    }

    /// <summary>Until somebody goes on.</summary>
    void Sulk() { if (!rub.IsFinished) Patient.Mood("sad", "sad"); }

    bool IsTissueFull => dirt.Alpha >= 1;

    public override async Flow Play()
    {
        Patient.Play("breathe", loop: true);      // keeps its paws still
        Sulk();
        Meow("cat_{0}_breathe");
        await Seconds(0.5f);
        Room.Zoom(Zoomed);
        while (!rub.IsFinished)
        {
            dirt.Alpha = 0;
            rub.Enabled = true;
            await supportHand.In(tissue, tissueCase);
            dust.Where(d => !d.IsFinished).Select(d => d.Node).Ripple();
            await Until(() => IsTissueFull || rub.IsFinished);
            rub.Enabled = false;
            if (rub.IsFinished) leaves.IsOpen = false;
            await trash.Come();
            await trash.ThrowTrash(tissue, "skin_1_tissue_throw");
            await trash.Leave();
        }
        Patient.Mood();
        await Cheer("skin_1_particle");
    }
}
