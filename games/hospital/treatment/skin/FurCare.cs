namespace Lumipa.Hospital;

/// <summary>The fur on the back is shaved off, gel soothes what lies beneath, and a spray brings the fur back.</summary>
public sealed class FurCare : SkinStep
{
    static readonly Vector2[] places = [new(-0.95f, 0.1f), new(0.95f, 0.15f), new(0, 0.45f), new(-0.45f, -0.5f), new(0.6f, -0.45f)];
    static readonly Vector2 patch = new(0, -1.2f);
    readonly CloseUp popup = Aids.CloseUp(watching: Visit);
    readonly Razor razor = new("skin_4_shaver") { Sound = ToolSounds.Of("skin_4_razor") with { Held = "skin_4_shaver" } };
    readonly GelSwab swab = new();
    readonly GelBottle bottle = new();
    readonly FurSpray furSpray = new();
    readonly Node cat = new Node("cat", 0, 0.45f).Sized(0.84f), edge = new("edge");
    readonly HurtGel[] wounds = [.. places.Select(_ => new HurtGel("skin_5_gel", "skin_5_gel_particle_01"))];
    Scratch shaving = null!;
    Painting spraying = null!;
    Dab dab = null!;

    protected override void OnCreate()
    {
        Picture Back(string part) => $"cast/patients/{Visit.Animal}_back#{part}:{Visit.Skin}";
        var fur = new Surface(Back("fur"));
        var newFur = new Surface(Back("fur"), hidden: true);
        cat.Add(new Node("back") { new Sprite(Back("cat")).ShowIn(popup.Mask) });
        cat.Add(new Node("skin") { new Sprite(Back("bare")) });
        foreach (var (i, wound) in wounds.Index()) cat.Add(new Node("wound", patch.X + places[i].X, patch.Y + places[i].Y) { wound }.Sized(0.6f));
        cat.Add(new Node("fur") { fur });
        cat.Add(new Node("new fur") { newFur });
        edge.Add(new Sprite(Back("edge")));
        cat.Add(edge);
        popup.Inside.Add(cat);
        popup.Inside.Add(Aids.Table(popup));

        shaving = new() { Sheets = [fur], Width = 1.4f, Brush = "cast/brushes/tufts", Splash = new Node("hair") { new Particles(Effects.Crumbs(Fur)) } };
        spraying = new() { Sheets = [newFur], Width = 1.4f, Brush = "cast/brushes/mist", Noise = "skin_6_spray_fur",
            Splash = new Node("mist") { new Particles(Effects.Steam(Fur, 0.7f)) } };
        dab = new() { Tip = new Circle(0.35f), Spots = wounds };
        foreach (var wound in wounds) wound.Touched += _ => { if (wound.IsFinished) Relieve(); };

        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("razor") { razor, shaving }.Hidden());
        Node.Add(new Node("bottle", 0, -0.5f) { bottle }.Hidden());
        Node.Add(new Node("swab", 0.2f, 1) { swab, dab, new Box(1.6f, 1.6f) { Offset = new(-0.5f, -0.5f) }, new Sprite("hospital/common/tools/swab") }.Hidden());
        Node.Add(new Node("fur spray") { furSpray, spraying, new Box(1.4f, 2) { Offset = new(0.4f, -0.7f) }, new Sprite($"hospital/common/tools/fur_spray:{Visit.Skin}") }.Hidden());
    }

    /// <summary>One place less that hurts.</summary>
    void Relieve()
    {
        Meow("skin_5_cat_{0}_joy");
        popup.Face?.BeGlad();
    }

    public override async Flow Play()
    {
        using var blink = edge.Glimmer();
        await popup.Come();
        await supportHand.In(razor);
        using (Run(Answer(shaving, "skin_4_cat_{0}_curious", popup.Face))) await shaving.UntilFinished();
        edge.Active = false;
        Aids.Praise("skin_4_particle", edge.WorldPosition + patch);
        await razor.Leave(Away);
        await supportHand.In(swab, bottle);
        wounds.Select(w => w.Node).Ripple();
        await dab.UntilFinished();
        Aids.Praise("skin_5_particle", edge.WorldPosition + patch);
        await swab.Leave(Away);
        await supportHand.In(furSpray);
        using (Run(Answer(spraying, "skin_6_cat_{0}_joy", popup.Face))) await spraying.UntilFinished();
        await furSpray.Leave(Away);
        await popup.Leave();
        await Cheer("skin_6_particle");
    }
}
