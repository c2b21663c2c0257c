namespace Lumipa.Hospital;

/// <summary>A little mirror shows the teeth from behind. There, too, sits tartar: it is scraped off, and then the next teeth come.</summary>
public sealed class InsideCare(ToothLamp lamp) : TeethStep(lamp)
{
    const float Slide = -7.25f;
    const int First = 15;
    /// <summary>The child has drilled off so much of it already: here each piece comes off sooner.</summary>
    const float Quick = 0.4f;
    static readonly Vector2 mirrorAside = new(8, -1), mirrorPlace = new(2.2f, -0.6f), mirrorCorner = new(5.2f, -1.9f);
    readonly CloseUp mouthInsidePopup = Aids.CloseUpOf("hospital/treatment/teeth/mirror_inside", Visit);
    readonly Node insideTeeth = new("teeth"), teethMirror = new Node("mirror", mirrorAside.X, mirrorAside.Y) { new Sprite(Art + "mirror") }.Hidden();
    readonly InsideTartarRemover scraper = new();
    readonly List<TartarBundle> tartar = [];
    readonly List<RubSpot> inSight = [];
    Rub scraping = null!;

    protected override void OnCreate()
    {
        insideTeeth.Add(new Node("row", -Slide / 2) { new Sprite(Art + "teeth_inside").ShowIn(mouthInsidePopup.Mask) });
        foreach (var place in Places())
        {
            tartar.Add(new() { Window = mouthInsidePopup.Mask, Seconds = Quick });
            insideTeeth.Add(new Node("tartar", place.X, place.Y) { tartar[^1] }.Sized(0.9f));
        }
        mouthInsidePopup.Inside.Add(insideTeeth);
        scraping = new()
        {
            Tip = new Circle(0.7f), Spots = inSight, WorksWhileStill = true, RunsOn = 0.6f, Noise = "tooth_3_scratch",
            Splash = new Node("crumbs") { new Particles(Effects.Crumbs(Paint.Sand)) },
        };
        Node.Add(new Node("popup") { mouthInsidePopup });
        Node.Add(teethMirror);
        Node.Add(new Node("scraper") { scraper, scraping }.Hidden());
    }

    /// <summary>Fifteen pieces on the first five teeth, ten on the next.</summary>
    static IEnumerable<Vector2> Places()
    {
        for (int i = 0; i < 5; i++) foreach (float y in new[] { 0.75f, 0.05f, -0.65f }) yield return new(-2.9f + 1.45f * i + (y == 0.05f ? 0.3f : -0.15f), y);
        for (int i = 0; i < 5; i++) foreach (float y in new[] { 0.6f, -0.35f }) yield return new(-2.9f - Slide + 1.45f * i + (y > 0 ? -0.2f : 0.2f), y);
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_21");
        await ShowMirror();
        await All(mouthInsidePopup.Come(), teethMirror.JumpTo(mirrorCorner, 0.7f, 0.5f));
        inSight.AddRange(tartar.Take(First));
        await supportHand.In(scraper);
        await Finish(scraping);
        Giggle();
        await NextInsideTartar();
        await Finish(scraping);
        await scraper.Leave(Away);
        await mouthInsidePopup.Leave();
        Sounds.Play("tooth_3_mirror_appear_01");
        Run(HideMirror());
        Giggle();
    }

    async Flow ShowMirror()
    {
        Sounds.Play("tooth_3_mirror_appear_01");
        teethMirror.Active = true;
        await teethMirror.JumpTo(mirrorPlace, 0.7f, 0.8f);
        await teethMirror.Squash();
    }

    async Flow HideMirror()
    {
        await teethMirror.JumpTo(mirrorAside, 0.7f, 0.8f);
        teethMirror.Active = false;
    }

    /// <summary>The row slides on; meanwhile the scraper rests.</summary>
    async Flow NextInsideTartar()
    {
        scraper.IsReady = false;
        await insideTeeth.MoveX(Slide, 1).Ease(InOutQuad);
        inSight.Clear();
        inSight.AddRange(tartar.Skip(First));
        scraper.IsReady = true;
    }
}

public sealed class InsideTartarRemover() : TeethTool("scraper", "");
