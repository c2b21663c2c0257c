namespace Lumipa.Hospital;

/// <summary>Crumbs are washed off all teeth. That fills the mouth with water, and a tube sucks it out again.</summary>
public sealed class RinseCare(ToothLamp lamp) : TeethStep(lamp)
{
    readonly WaterGun waterGun = new();
    readonly Suction suction = new();
    readonly MouthWater water = new();
    readonly List<TartarPiece> crumbs = [];
    Rub washing = null!, sucking = null!;

    protected override void OnCreate()
    {
        foreach (var tooth in Teeth)
            foreach (float side in new[] { -0.16f, 0.16f })
            {
                crumbs.Add(new());
                tooth.Add(new Node("crumb", side, side) { crumbs[^1] }.Hidden());
            }
        Mouth.Bone("root").Add(new Node("water") { water }.Hidden());

        washing = new() { Tip = new Circle(0.4f), Spots = crumbs, WorksWhileStill = true, RunsOn = 0.6f, Splash = new Node("jet") { new Particles(Effects.Drops(Paint.Sky)) } };
        sucking = new()
        {
            Tip = new Circle(0.4f), Spots = [water], WorksWhileStill = true, RunsOn = 0.6f, Noise = "tooth_5_suction",
            Splash = new Node("bubbles") { new Particles(Effects.Bubbles(size: 0.8f)) },
        };
        Node.Add(new Node("hose") { new Hose(waterGun, EndOf(waterGun, 1.5f, -1.5f), Paint.Blue) });
        Node.Add(new Node("tube") { new Hose(suction, EndOf(suction, 1, -1.7f), Paint.Violet) });
        Node.Add(new Node("water gun") { waterGun, washing }.Hidden());
        Node.Add(new Node("suction") { suction, sucking }.Hidden());
    }

    /// <summary>The end of its handle.</summary>
    static Node EndOf(TeethTool tool, float x, float y)
    {
        var end = new Node("end", x, y);
        tool.Body.Add(end);
        return end;
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_22");
        foreach (var crumb in crumbs) crumb.Node.Active = true;
        water.Node.Active = true;
        washing.Progressed += Fill;
        await supportHand.In(waterGun);
        await Finish(washing);
        washing.Progressed -= Fill;
        await All(waterGun.Leave(Away), water.Rise());
        Mouth.Mood("nervous");
        await supportHand.In(suction);
        await Finish(sucking);
        await All(suction.Leave(Away), water.Drain());
        water.Node.Active = false;
        await Gleam();
        Mouth.Mood("idle");
    }

    void Fill() => water.Level = washing.Share;
}

/// <summary>A crumb of tartar between the teeth; one drop is enough to wash it off.</summary>
public sealed class TartarPiece : RubSpot
{
    readonly Node crumb = new Node("piece") { new Sprite(new Picture(TeethStep.Art + "tartar").With("look", $"{Dice.Roll(3)}")) }.Sized(0.42f).Turned(Dice.Between(0, 360));

    public TartarPiece()
    {
        Seconds = 0.05f;
        Finished += () => Run(WashOff());
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.2f));
        Node.Add(crumb);
    }

    async Flow WashOff()
    {
        Sounds.Play("tooth_3_tartar");
        crumb.TurnBy(Dice.Between(-300, 300f), 0.5f).Ease(Linear);
        await crumb.JumpTo(new(Dice.Between(-0.6f, 0.6f), -2), 0.5f, 0.5f);
        crumb.Active = false;
    }
}

/// <summary>The water in the mouth, behind the lips. Now and then the duck from the shelf swims on it.</summary>
public sealed class MouthWater : RubSpot
{
    const float Empty = -5.6f, Full = -3.1f, Remains = 0.35f, Duck = 0.5f;
    readonly Node pool = new Node("pool", 0, Empty) { new Sprite(TeethStep.Art + "mouth_water") }, duck = new("duck", -1.4f, 1.5f);

    public MouthWater()
    {
        Seconds = 2;
        Progressed += share => Level = 1 - (1 - Remains) * share;
    }

    /// <summary>How full the mouth is, from 0 to 1.</summary>
    public float Level { get; set => pool.Position.Y = Empty + (Full - Empty) * (field = value); }

    protected override void OnCreate()
    {
        if (Dice.Chance(Duck)) duck.Add(new Sprite("hospital/common/duck"));
        Node.Add(duck);
        Node.Add(pool);
        Node.Add(new Box(6.4f, 1.8f) { Offset = new(0, -1.7f) });
    }

    protected override void OnUpdate()
    {
        pool.Position.X = 0.12f * MathF.Sin(Clock.Time * 2);
        duck.Position = new(1.2f * MathF.Sin(Clock.Time * 0.5f), pool.Position.Y + 2.35f + 0.07f * MathF.Sin(Clock.Time * 3));
        duck.Turn = 7 * MathF.Sin(Clock.Time * 2.2f);
    }

    public async Flow Rise() => await FlowTo(1, 0.5f);
    public async Flow Drain() => await FlowTo(0, 0.5f);

    async Flow FlowTo(float level, float seconds)
    {
        for (float begin = Level, time = 0; time < seconds; time += Clock.Step)
        {
            Level = begin + (level - begin) * time / seconds;
            await NextFrame;
        }
        Level = level;
    }
}

public sealed class WaterGun() : TeethTool("water_gun", "tooth_4_water");
public sealed class Suction() : TeethTool("suction", "");
