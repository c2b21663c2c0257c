namespace Lumipa.Hospital;

/// <summary>The dog's nose, as large as a face. What it must get rid of runs out of one nostril after the other.</summary>
public sealed class NoseBundle(CloseUp popup) : Component
{
    const float Runs = 0.7f, Spraying = 8;
    readonly Puppet nose = new(ColdStep.Art + "nose") { Skin = HospitalData.Instance.Visit.Skin, Height = 5.2f };
    readonly Node[] snots = [new Node("snot").Sized(0), new Node("snot").Sized(0)], boogers = [new Node("booger").Sized(0), new Node("booger").Sized(0)];

    /// <summary>The left and the right nostril, each sucked out twice.</summary>
    public DabSpot[] Nostrils { get; } = [new() { Times = 2, Rest = 0 }, new() { Times = 2, Rest = 0 }];

    /// <summary>Both nostrils together, to be sprayed.</summary>
    public RubSpot Inside { get; } = new() { Seconds = Spraying };

    public Node NodeOf(int nostril) => Nostrils[nostril].Node;

    protected override void OnCreate()
    {
        Node.Add(new Node("nose", 0, -2.65f) { nose.ShowIn(popup.Mask) });
        for (int i = 0; i < 2; i++)
        {
            var bone = nose.Bone(i == 0 ? "nostril_l" : "nostril_r");
            snots[i].Add(new Sprite(ColdStep.Art + "snot").ShowIn(popup.Mask));
            boogers[i].Add(new Sprite(ColdStep.Art + "booger").ShowIn(popup.Mask));
            bone.Add(snots[i]);
            bone.Add(boogers[i]);
            bone.Add(new Node("nostril") { Nostrils[i], new Circle(0.7f) }.Hidden());
        }
        Node.Add(new Node("inside", 0, 0.1f) { Inside, new Box(3, 1.6f) }.Hidden());
        nose.Play("idle", loop: true);
        Inside.Progressed += Loosen;
    }

    /// <summary>New snot comes, and can be sucked up.</summary>
    public async Flow Run(int nostril)
    {
        Sounds.Play("cold_3_snot");
        nose.Play("sniff");
        await snots[nostril].ScaleTo(1, Runs).Ease(OutBack);
        NodeOf(nostril).Active = true;
    }

    /// <summary>It is drawn up, long and thin, and snaps away.</summary>
    public async Flow PullUp(int nostril, float seconds)
    {
        NodeOf(nostril).Active = false;
        nose.Play("open", loop: true);
        await snots[nostril].ScaleTo(new Vector2(0.5f, 1.7f), seconds * 0.7f).Ease(InQuad);
        await snots[nostril].ScaleTo(0, seconds * 0.3f);
        nose.Play("idle", loop: true);
    }

    /// <summary>What is stuck looks out of both nostrils.</summary>
    public async Flow PeepOut()
    {
        Inside.Node.Active = true;
        await All(boogers.Select(b => b.PopIn(1, 0.5f)));
    }

    void Loosen(float share)
    {
        if (nose.Clip != "open")
        {
            nose.Play("open", loop: true);
            TreatmentStep.Voice("cold_4_{0}_urgent");
        }
        foreach (var (i, booger) in boogers.Index())
        {
            booger.Position.X = 0.07f * MathF.Sin(Clock.Time * 40 + i);
            booger.Scale = new(1 - 0.7f * share);
        }
    }

    public void Rest() { if (nose.Clip == "open") nose.Play("idle", loop: true); }

    /// <summary>Free at last: a sneeze, and all of it is gone.</summary>
    public async Flow BlowOut()
    {
        nose.Play("glad", loop: true);
        foreach (var booger in boogers)
        {
            Effects.Play(Effects.Sparkle(Paint.Lime, 0.9f), booger.WorldPosition);
            booger.PopOut(0.2f);
        }
        await Seconds(1.2f);
    }
}
