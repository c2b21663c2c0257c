namespace Lumipa.Hospital;

/// <summary>Germs hop about in the dog's throat. Each tap pops one, until the glass is full and the dog can laugh again.</summary>
public sealed class ColdBacteriaActivity : TreatmentActivity
{
    public override bool CanAds => true;
    protected override IReadOnlyList<TreatmentStep> Steps => [new ThroatCare()];
}

public sealed class ThroatCare : ColdStep
{
    const float Growing = 0.8f;
    /// <summary>From here also its eyes are seen.</summary>
    static readonly Vector2 forehead = new(0, 0.75f);
    static readonly Vector2[] spawnPoints = [new(-2.4f, -2.1f), new(-1.5f, -1.4f), new(-0.7f, -2.3f), new(0, -1.5f), new(0.8f, -2.3f), new(1.6f, -1.4f), new(2.4f, -2.1f)];
    readonly GermHunt hunt = new(enough: 15, spawnPoints, () => new ColdBacteria(), areTapped: true) { Murmur = "cold_5_virus", Apart = 0.2f };
    readonly UserInput uvula = new() { useClick = true };
    OpenMouth mouth = null!;

    protected override void OnCreate()
    {
        mouth = new(Patient);
        Room.Node.Add(new Node("mouth") { mouth }.Hidden());
        mouth.Bone("root").Add(new Node("germs") { hunt.Germs });
        mouth.Bone("uvula").Add(new Node("touch", 0, -0.5f) { uvula, new Circle(0.6f) });
        uvula.onPress += _ => BounceUvula();
        Node.Add(hunt);
        hunt.Caught += Tickle;
    }

    void BounceUvula()
    {
        Sounds.Play("cold_5_dog_uvula");
        mouth.Do("bounce");
    }

    void Tickle(int caught)
    {
        mouth.Do("tickle");
        if (caught % 5 == 0) Voice("cold_5_{0}_joy");
    }

    public override async Flow Play()
    {
        Patient.Play("sick_2", loop: true);
        Voice("cold_5_{0}_breathe");
        await Seconds(1);
        Voice("cold_5_{0}_open_mouth");
        Patient.Play("open_mouth", loop: true);
        await Seconds(0.7f);
        Room.Zoom(1, forehead, Growing);
        await mouth.Grow(1, Growing).Ease(InOutCubic);
        Room.IsCovered = true;
        mouth.Mood("pant");
        hunt.Germs.Begin();
        await hunt.UntilFull();
        await hunt.End();
        await Laugh();
    }

    /// <summary>The mouth closes; the dog feels how well it can breathe, and bursts out laughing.</summary>
    async Flow Laugh()
    {
        Aids.Praise("cold_5_particle", new(0, -1));
        mouth.Mood("enjoy");
        await Seconds(0.6f);
        Room.IsCovered = false;
        Patient.Slot("ill").Look = "none";
        Patient.Play("relieved_2", loop: true);
        Room.Zoom(1);
        await mouth.Close();
        Voice("cold_5_{0}_joy");
        Patient.Play("laugh", loop: true);
        Effects.Play(Effects.Hearts(size: 0.8f), Patient.Bone("face").WorldPosition);
        await Seconds(2.4f);
    }
}

/// <summary>Hops up once, looks round, and comes down again, unless a finger catches it.</summary>
public sealed class ColdBacteria() : HuntedGerm("cold_5_virus_die")
{
    const float Jump = 2;
    readonly UserInput input = new() { useClick = true };

    protected override void OnCreate()
    {
        Node.Scale = Vector2.Zero;
        Node.Add(Germ);
        Node.Add(input);
        Node.Add(new Circle(0.75f) { Offset = Germ.Middle });
        input.onPress += _ => BeCaught();
    }

    protected override void BeCaught()
    {
        base.BeCaught();
        input.Interactable = false;
    }

    protected override async Flow Live()
    {
        Sounds.Play("cold_5_virus_appear");
        Node.ScaleTo(1.1f, 0.25f).Ease(OutBack);
        await Hop(Dice.Between(1.2f, 2.1f));
        await Node.PopOut(0.15f);
        Go();
    }

    /// <summary>Up and down again; where a hand points at it, it waits in the air.</summary>
    async Flow Hop(float height)
    {
        float ground = Position.Y;
        for (float time = 0; time < Jump; time += Home.Shown == Node ? 0 : Clock.Step)
        {
            Node.Position.Y = ground + 4 * height * time / Jump * (1 - time / Jump);
            await NextFrame;
        }
    }
}
