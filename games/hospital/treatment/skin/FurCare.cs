namespace Lumipa.Hospital;

/// <summary>The fur on the back is shaved off, gel soothes what lies beneath, and a spray brings the fur back.</summary>
public sealed class FurCare : SkinStep
{
    static readonly Vector2[] places = [new(-0.95f, 0.1f), new(0.95f, 0.15f), new(0, 0.45f), new(-0.45f, -0.5f), new(0.6f, -0.45f)];
    static readonly Vector2 patch = new(0, -1.2f);
    readonly IngamePopUp popup = Aids.CloseUp();
    readonly GrabObjectBase razor = new() { StaysWhereDropped = true, Sound = ToolSounds.Of("skin_4_razor") with { Held = "skin_4_shaver" } };
    readonly GrabObjectBase swab = new() { StaysWhereDropped = true, Sound = ToolSounds.Of("skin_5_swab") };
    readonly GrabObjectBase furSpray = new() { StaysWhereDropped = true, Sound = ToolSounds.Of("skin_6_fur") with { Held = "skin_6_spray" } };
    readonly Node bottle = new("bottle", 0, -0.5f), cat = new Node("cat", 0, 1.1f).Sized(1.3f), edge = new("edge");
    readonly List<DabSpot> wounds = [];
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
        foreach (var place in places) AddWound(patch + place);
        cat.Add(new Node("fur") { fur });
        cat.Add(new Node("new fur") { newFur });
        edge.Add(new Sprite(Back("edge")));
        cat.Add(edge);
        popup.Inside.Add(cat);

        shaving = new() { Sheets = [fur], Width = 1.1f, Splash = new Node("hair") { new Particles(Effects.Crumbs(Fur)) } };
        spraying = new() { Sheets = [newFur], Width = 1.1f, Noise = "skin_6_spray_fur", Splash = new Node("mist") { new Particles(Effects.Steam(Fur, 0.7f)) } };
        dab = new() { Tip = new Circle(0.35f), Spots = wounds };
        bottle.Add(new Sprite(Art + "gel_bottle"));

        Node.Add(new Node("popup") { popup });
        Node.Add(new Node("razor") { razor, shaving, new Box(1.5f, 1.9f) { Offset = new(0.3f, -0.6f) }, new Sprite(Art + "razor") }.Hidden());
        Node.Add(bottle.Hidden());
        Node.Add(new Node("swab", 0.2f, 1) { swab, dab, new Box(1.6f, 1.6f) { Offset = new(-0.5f, -0.5f) }, new Sprite(Art + "swab") }.Hidden());
        Node.Add(new Node("fur spray") { furSpray, spraying, new Box(1.4f, 2) { Offset = new(0.4f, -0.7f) }, new Sprite($"{Art}fur_spray:{Visit.Skin}") }.Hidden());
    }

    /// <summary>The first touch lays the gel on, the second lets it soak in.</summary>
    void AddWound(Vector2 place)
    {
        var spot = new DabSpot { Times = 2 };
        var sore = new Node("sore") { new Sprite(Art + "sore") };
        var gel = new Node("gel") { new Sprite(Art + "gel") }.Sized(0);
        var wound = new Node("wound", place.X, place.Y) { spot, new Circle(0.3f), sore, gel }.Sized(0.6f);
        spot.Touched += count =>
        {
            Sounds.Play(count == 1 ? "skin_5_gel" : "skin_5_gel_particle_01");
            Effects.Play(count == 1 ? Effects.Ring(Paint.Teal, 0.6f) : Effects.Sparkle(size: 0.6f), wound.WorldPosition);
            if (count > 1) { wound.FadeTo(0, 0.5f); return; }
            gel.ScaleTo(1, 0.2f).Ease(OutBack);
            sore.Animate().Wait(0.2f).ScaleTo(0.5f, 0.3f);
        };
        wounds.Add(spot);
        cat.Add(wound);
    }

    public override async Flow Play()
    {
        using var blink = edge.Glimmer();
        await popup.PopUp();
        await Hand.In(razor);
        await shaving.UntilFinished();
        edge.Active = false;
        Praise("skin_4_particle", edge.WorldPosition + patch);
        await razor.ObjectOut(Away);
        await Hand.In(swab, bottle);
        wounds.Select(w => w.Node).Ripple();
        await dab.UntilFinished();
        Praise("skin_5_particle", edge.WorldPosition + patch);
        await swab.ObjectOut(Away);
        await Hand.In(furSpray);
        await spraying.UntilFinished();
        await furSpray.ObjectOut(Away);
        await popup.PopOut();
        await Cheer("skin_6_particle");
    }
}
