namespace Lumipa.Dinosaur;

/// <summary>A stone on what is to be dug out. It cracks a little more with each blow, and bursts; one that glows has to cool before.</summary>
public sealed class CrackingStone(CellGroup place, Site site, bool isHard) : Component
{
    const float CoolsIn = 0.5f, Least = 0.2f;
    readonly Node body = new("body"), glow = new("glow"), cracks = new("cracks");
    readonly string shape = place.IsWide ? Dice.Pick("wide_a", "wide_b") : Dice.Pick("a", "b", "c"), skin = isHard ? "hard" : Dice.Pick(site.Stones);
    int blows;

    public CellGroup Place => place;
    public bool IsBroken { get; private set; }

    /// <summary>Cold air makes it cool, if it glows.</summary>
    public RubSpot? Heat { get; } = site.IsHot ? new() { Seconds = CoolsIn } : null;

    /// <summary>A bone lies behind it: its cracks shimmer, so that a child hunts instead of clearing away.</summary>
    public bool HidesBone { get; init; }

    /// <summary>Each blow; the last one has broken it.</summary>
    public event Action<CrackingStone>? Hit;

    /// <summary>A piece of it, and how it looks in this place.</summary>
    static Picture Art(string piece) => new Picture("dinosaur/dig/excavation/stone#" + piece).Trimmed();
    Picture Art(string piece, string look) => Art($"{piece}:{site.Name}_{look}");

    protected override void OnCreate()
    {
        body.Add(new Sprite(Art(shape, skin)));
        cracks.Add(new Sprite(Art("crack_1")) { Color = Color.Clear });
        if (HidesBone) body.Add(Shimmer());
        body.Add(cracks, glow);
        (body.Turn, body.Scale.X) = (place.IsWide ? Dice.Between(-3f, 3f) : Dice.Between(-14f, 14f), Dice.Chance(0.5f) ? 1 : -1);
        Node.Add(body);
        Node.Add(new Box(place.IsWide ? 2.2f : 1.05f, 1.05f));
        if (Heat is null) return;
        glow.Add(new Sprite(Art("heat")), new Sprite(Art(shape, "hot")));
        Node.Add(Heat);
        Heat.Progressed += share => glow.Alpha = Math.Max(Least, 1 - share);
        Heat.Finished += Cool;
    }

    Node Shimmer()
    {
        var shimmer = new Node("shimmer") { new Sprite(Art("crack_2").Silhouette(Paint.Yellow)) };
        shimmer.Alpha = 0.15f;
        shimmer.Animate().Wait(Dice.Between(0f, 1.5f)).FadeTo(0.85f, 0.8f).FadeTo(0.15f, 0.8f).Loop();
        return shimmer;
    }

    void Cool()
    {
        glow.FadeTo(0, 0.6f);
        Sounds.Play("volcano_3_stone_cool");
        body.Squash(0.08f);
        Effects.Play(Effects.Steam(size: 0.7f) with { Burst = 4, Rate = 0, Speed = (1, 2) }, Node.WorldPosition);
    }

    /// <summary>The pickaxe strikes.</summary>
    public void BeStruck()
    {
        int last = isHard ? 4 : 2;
        blows++;
        IsBroken = blows >= last;
        Sounds.Play(isHard ? "volcano_4_pick_hard" : "volcano_4_pick");
        Chips(IsBroken ? 9 : 4);
        if (IsBroken) Burst();
        else Crack(isHard ? blows : 2);
        Hit?.Invoke(this);
    }

    void Crack(int depth)
    {
        var sprite = cracks.Need<Sprite>();
        (sprite.Picture, sprite.Color) = (Art("crack_" + depth), Color.White);
        body.Squash(0.12f);
    }

    /// <summary>Who keeps at it hears a scale: each stone is a note higher.</summary>
    void Burst()
    {
        Sounds.Play("volcano_4_stone_burst");
        Effects.Play(Effects.Puff(site.Earth[0], 0.6f), Node.WorldPosition, order: 3);
        Node.Need<Box>().Enabled = false;
        body.ScaleTo(new Vector2(1.25f, 0.5f), 0.09f).OnDone(() => body.Active = false);
    }

    void Chips(int count) => Effects.Play(new()
    {
        Pictures = [Art("a", skin)], Burst = count, Speed = (2, 4.5f), Angle = (20, 160), Pull = new(0, -12), Life = (0.4f, 0.7f), Size = (0.12f, 0.32f), Spin = (-500, 500), Growth = (1, 1, 0.7f),
    }, Node.WorldPosition);

    /// <summary>Another one was struck, and the ground with it.</summary>
    public void Hop() { if (!IsBroken) body.JumpTo(Vector2.Zero, 0.05f, 0.15f); }
}
