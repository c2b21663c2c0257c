namespace Lumipa.Hospital;

/// <summary>Two red places on the eye: medicine grows on each as long as it is held there, and heals it.</summary>
public sealed class InfectionCare : EyeStep
{
    static readonly Vector2[] places = [new(-2.9f, -0.2f), new(2.9f, 0.3f)];
    readonly EyePincette pincette = new();
    readonly EyeInfection[] infections = [.. places.Select(_ => new EyeInfection())];
    Rub spreading = null!;

    protected override void OnCreate()
    {
        foreach (var (infection, place) in infections.Zip(places)) Patient.Bone("eye").Add(new Node("infection", place.X, place.Y) { infection });
        spreading = new()
        {
            Tip = new Circle(0.4f), Spots = infections, WorksWhileStill = true, RunsOn = 0.5f, Noise = "eye_5_medicine_drag",
            Splash = new Node("drops") { new Particles(Effects.Drops(Paint.Teal)) },
        };
        Node.Add(new Node("pincette") { pincette, spreading, new Box(1.4f, 2.2f) { Offset = new(0.4f, -0.8f) }, new Sprite("hospital/common/tools/pincette") }.Hidden());
    }

    public override async Flow Play()
    {
        await supportHand.In(pincette);
        await Until(() => infections.All(i => i.IsHealed));
        await pincette.Leave(Away);
    }
}

public sealed class EyeInfection : RubSpot
{
    readonly Node gel = new Node("gel") { new Sprite("hospital/common/tools/gel") }.Sized(0);
    readonly Sprite sore = new("hospital/common/tools/sore");

    public EyeInfection()
    {
        Seconds = 1.7f;
        Progressed += share => gel.Scale = new(0.85f * share);
        Finished += () => Run(Heal());
    }

    public bool IsHealed { get; private set; }

    protected override void OnCreate()
    {
        Node.Scale = new(1.6f);
        Node.Add(new Circle(0.45f));
        Node.Add(new Node("sore") { sore });
        Node.Add(gel);
    }

    async Flow Heal()
    {
        await gel.ScaleTo(1, 0.2f);
        await Seconds(0.6f);
        Sounds.Play("eye_5_wound_diappear");
        sore.Picture = sore.Picture.With("mouth", "happy");
        await gel.PopOut(0.3f);
        await Node.ScaleTo(1.8f, 0.3f).Ease(OutBack);
        await Node.PopOut(0.4f);
        Aids.Praise("eye_5_medicine_particle", Node.WorldPosition, 1);
        IsHealed = true;
        Node.Active = false;
    }
}

public sealed class EyePincette() : HospitalTool(stays: true);
