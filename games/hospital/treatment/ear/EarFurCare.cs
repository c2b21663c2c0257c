namespace Lumipa.Hospital;

/// <summary>Long tufts grow out of the ear. The razor makes them shorter and shorter, until they are gone.</summary>
public sealed class EarFurCare : EarStep
{
    const int Tufts = 7;
    readonly Razor razor = new("ear_2_shaver");
    readonly List<EarFur> furs = [];
    Rub shaving = null!;

    protected override void OnCreate()
    {
        for (int i = 0; i < Tufts; i++)
        {
            furs.Add(new(Visit.Skin));
            Ear.Bone($"spot_{i}").Add(new Node("tuft") { furs[^1] }.Hidden());
        }
        shaving = new()
        {
            Tip = new Circle(0.45f), Spots = furs, WorksWhileStill = true, RunsOn = 0.5f,
            Splash = new Node("hair") { new Particles(Effects.Crumbs() with { Pictures = [$"{Art}tuft:{Visit.Skin}"], Colors = [Color.White], Size = (0.15f, 0.25f) }) },
        };
        Node.Add(new Node("razor") { razor, shaving }.Hidden());
    }

    public override async Flow Play()
    {
        await ComeToLight(furs);
        await supportHand.In(razor);
        await shaving.UntilFinished();
        Ear.Enjoy();
        await razor.Leave(Away);
    }
}

/// <summary>A tuft in three lengths.</summary>
public sealed class EarFur : RubSpot
{
    const int Stages = 3;
    readonly Sprite tuft;
    int stage;

    public EarFur(string skin)
    {
        tuft = new($"{EarStep.Art}tuft:{skin}");
        Seconds = 0.9f;
        Progressed += Cut;
        Finished += () => { Effects.Play(Effects.Puff(Paint.Sand, 0.6f), Node.WorldPosition); Node.PopOut(0.2f); };
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.45f));
        Node.Add(tuft);
        tuft.Node.Wiggle().Loop();
    }

    void Cut(float share)
    {
        int now = (int)(share * Stages);
        if (now == stage) return;
        stage = now;
        Sounds.Play("ear_2_cut_hair");
        if (stage < Stages) Node.ScaleTo(1 - 0.28f * stage, 0.15f).Ease(OutBack);
    }
}
