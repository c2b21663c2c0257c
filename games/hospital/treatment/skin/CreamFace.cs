namespace Lumipa.Hospital;

/// <summary>Cream for the four sore places of the face.</summary>
public sealed class CreamFace : SkinStep
{
    const int Places = 4;
    readonly CloseUp popup = Aids.CloseUp();
    readonly Cream cream = new();
    readonly CreamCase creamCase = new();
    readonly Node dollop = new("dollop") { new Sprite(Art + "cream_dollop") };
    readonly Dictionary<Surface, Node> sores = [];
    Puppet face = null!;
    Painting painting = null!;

    protected override void OnCreate()
    {
        face = new Puppet($"cast/patients/{Visit.Animal}_face") { Skin = Visit.Skin }.ShowIn(popup.Mask);
        popup.Inside.Add(new Node("face", 0, -2.7f) { face }.Sized(0.85f));
        for (int i = 0; i < Places; i++) AddSore(face.Bone($"spot_{i}"));
        painting = new() { Sheets = [.. sores.Keys], Width = 0.7f, Brush = "cast/brushes/swirls", Noise = "skin_2_cream",
            Splash = new Node("drops") { new Particles(Effects.Crumbs(Paint.White)) } };
        painting.onPaintComplete += sheet => Run(Heal(sheet));
        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("case", 0, -0.5f) { creamCase }.Hidden());
        Node.Add(new Node("cream", 0, 0.8f) { cream, painting, new Circle(0.8f) { Offset = new(-0.3f, -0.4f) }, new Sprite(Art + "cream"), dollop }.Hidden());
    }

    void AddSore(Node place)
    {
        var sore = new Node("sore") { new Sprite("hospital/common/tools/sore") };
        var sheet = new Surface(Art + "cream_spot", hidden: true);
        sore.Add(new Node("cream spot") { sheet });
        sores[sheet] = sore;
        place.Add(sore);
    }

    /// <summary>The dollop shrinks with each place it has been spread on.</summary>
    async Flow Heal(Surface sheet)
    {
        var sore = sores[sheet];
        Aids.Praise("skin_2_particle", sore.WorldPosition, 0.8f);
        dollop.ScaleTo(1 - 0.8f * sores.Keys.Count(s => s.Done >= 1) / Places, 0.3f);
        face.Mood("happy", "smile");
        await Seconds(0.5f);
        await sore.FadeTo(0, 1);
        face.Mood();
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_15_01");
        face.Play("sad", loop: true);
        await popup.Come();
        Meow("skin_1_cat_{0}_sad");
        await supportHand.In(cream, creamCase);
        sores.Values.Ripple();
        await painting.UntilFinished();
        await cream.Vanish();
        face.Play("happy", loop: true);
        await Seconds(1.5f);
        await popup.Leave();
    }
}
