namespace Lumipa.Hospital;

/// <summary>Dust and leaves lie on the eye. A swab rubs them off, and they tumble away, left and right in turn.</summary>
public sealed class ForeignCare : EyeStep
{
    static readonly Vector2[] places =
    [
        new(-2.4f, 1.1f), new(-1.1f, 1.6f), new(0.2f, 1.1f), new(1.5f, 1.6f), new(-1.6f, 0.1f), new(1.4f, 0.2f), new(-2.1f, -1.4f), new(-0.6f, -1.2f),
        new(0.7f, -1.4f), new(2.1f, -1.3f),
    ];
    readonly RemoveSwab swab = new();
    EyeForeign[] bodies = [];
    bool dropLeft = true;
    Rub rubbing = null!;

    protected override void OnCreate()
    {
        bodies = [.. places.Select((place, i) => new EyeForeign(isLeaf: i % 2 == 1))];
        foreach (var (body, place) in bodies.Zip(places))
        {
            Patient.Bone("eye").Add(new Node("body", place.X, place.Y) { body }.Turned(Dice.Between(-40, 40f)));
            body.Finished += () => { Run(body.Drop(dropLeft)); dropLeft = !dropLeft; Look("tickle", layer: 1); };
        }
        rubbing = new() { Tip = new Circle(0.4f), Spots = bodies, WorksWhileStill = true, RunsOn = 0.5f, Noise = "eye_4_swap_drag" };
        Node.Add(new Node("swab") { swab, rubbing, new Box(1.6f, 1.6f) { Offset = new(-0.5f, -0.5f) }, new Sprite("hospital/common/tools/swab") }.Hidden());
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_vet_24");
        await supportHand.In(swab);
        bodies.Select(b => b.Node).Ripple();
        await rubbing.UntilFinished();
        Look("happy", loop: true);
        await swab.Leave(Away);
        Look("idle", loop: true);
    }
}

/// <summary>A speck of dust or a leaf. It trembles under the swab and leaps off the eye.</summary>
public sealed class EyeForeign : RubSpot
{
    readonly Picture picture;

    public EyeForeign(bool isLeaf)
    {
        picture = isLeaf ? "hospital/common/tools/leaf:" + Dice.Pick("green", "yellow", "red") : EyeStep.Art + "fluff";
        Seconds = 0.5f;
        Progressed += share => Node.Scale = new(1 + 0.2f * share + 0.05f * MathF.Sin(Clock.Time * 60));
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.5f));
        Node.Add(new Sprite(picture));
    }

    public async Flow Drop(bool left)
    {
        Sounds.Play("eye_4_remove");
        Node.TurnBy(left ? 400 : -400, 1).Ease(Linear);
        await Node.JumpTo(new(Position.X + (left ? -2 : 2), -7), 3, 1);
        Node.Active = false;
    }
}

public sealed class RemoveSwab() : HospitalTool(stays: true);
