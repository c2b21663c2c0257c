namespace Lumipa.Hospital;

/// <summary>A soft drill takes the tartar off all teeth.</summary>
public sealed class TartarCare(ToothLamp lamp) : TeethStep(lamp)
{
    const int Between = 6;
    readonly TartarRemover drill = new();
    TartarBundle[] tartar = [];
    Rub drilling = null!;

    protected override void OnCreate()
    {
        tartar = [.. Teeth.Select(tooth => tooth.With(new TartarBundle()))];
        foreach (var piece in tartar) piece.Finished += Tickle;
        drilling = new() { Tip = new Circle(0.5f), Spots = tartar, WorksWhileStill = true, RunsOn = 0.6f, Splash = new Node("crumbs") { new Particles(Effects.Crumbs(Paint.Sand)) } };
        Node.Add(new Node("drill") { drill, drilling }.Hidden());
    }

    /// <summary>It tickles, and now and then nobody can keep from laughing.</summary>
    void Tickle()
    {
        Mouth.Do("tickle");
        if (tartar.Count(t => t.IsFinished) % Between == 0) Giggle();
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_20");
        await supportHand.In(drill);
        await Finish(drilling);
        await All(drill.Leave(Away), Gleam());
        Mouth.Mood("idle");
    }
}

/// <summary>Tartar on a tooth. It trembles under the drill, leaps off and leaves the tooth smiling, if that is in the mood.</summary>
public sealed class TartarBundle : RubSpot
{
    const int Looks = 3;
    const float Smiles = 0.2f;
    readonly Sprite piece = new(new Picture(TeethStep.Art + "tartar").With("look", $"{Dice.Between(0, Looks)}"));
    readonly Node lump = new("lump");

    public TartarBundle()
    {
        Seconds = 0.7f;
        Progressed += share => (lump.Turn, lump.Scale) = (9 * MathF.Sin(Clock.Time * 60), new(1 + 0.25f * share));
        Finished += () => Run(LeapOff());
    }

    /// <summary>The close-up in which it is seen, until it leaps out of it.</summary>
    public Mask? Window { get; init; }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.34f));
        lump.Add(piece.ShowIn(Window));
        Node.Add(lump);
    }

    async Flow LeapOff()
    {
        piece.ShowIn(null);
        Sounds.Play("tooth_3_tartar");
        Sounds.Play("tooth_2_drill_tartar");
        Effects.Play(Effects.Sparkle(size: 0.6f), Node.WorldPosition);
        if (Dice.Chance(Smiles)) Run(Smile());
        lump.TurnBy(Dice.Between(-300, 300f), 0.7f).Ease(Linear);
        await lump.JumpTo(new(Dice.Between(-1.5f, 1.5f), -7), 2.5f, 0.7f);
        lump.Active = false;
    }

    async Flow Smile()
    {
        var smile = new Node("smile") { new Sprite(TeethStep.Art + "tooth_smile") };
        Node.Add(smile.Sized(0));
        await Seconds(0.3f);
        await smile.PopIn(1.2f, 0.3f);
        await Seconds(1.2f);
        await smile.PopOut(0.2f);
        smile.Destroy();
    }
}

/// <summary>Its soft star turns as long as it is held.</summary>
public sealed class TartarRemover : TeethTool
{
    const float Speed = 1400;
    readonly Node star = new("star") { new Sprite(TeethStep.Art + "drill_star") };

    public TartarRemover() : base("drill", "tooth_2_drill") => Body.Add(star);

    protected override void OnUpdate() { if (IsHeld || Need<Rub>().Working is not null) star.Turn -= Speed * Clock.Step; }
}
