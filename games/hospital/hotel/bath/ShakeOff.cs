namespace Lumipa.Hospital;

/// <summary>The wet guest shakes itself, and the child gets all of it: drops fly against the window of the screen and run down there, or are wiped off.</summary>
public sealed class ShakeOff(Bather bather) : BathStep(bather)
{
    const int EachTime = 4;

    protected override void OnCreate() => Patient.On("spray", Spray);

    public override async Flow Play()
    {
        Patient.Play("drenched", loop: true);
        await Seconds(1.3f);
        Voice("hotel_4_{0}_joy");
        Sounds.Play("hotel_4_shake");
        Bather.Wet(1);
        await Patient.Play("shake_off");
        Patient.Play("glad", loop: true);
    }

    void Spray()
    {
        var middle = Patient.Node.WorldPosition + new Vector2(0, 1.9f);
        Effects.Play(Effects.Splash(size: 1.5f) with { Burst = 16, Rate = 0, Duration = 0.1f, Ring = 1, Angle = (0, 360), Speed = (4, 8), Life = (0.5f, 0.8f) }, middle);
        for (int i = 0; i < EachTime; i++) Node.Add(new Node("drop", middle.X, middle.Y) { new LensDrop { Number = i } });
    }
}

/// <summary>Flies towards us, bursts on the screen, and runs down.</summary>
public sealed class LensDrop : Component
{
    const float Wiped = 0.7f;
    readonly Sprite water = new(BathStep.Art + "lens_drop") { Order = Shelf.Effects };
    bool isThere;

    /// <summary>They spread over the four quarters of the screen.</summary>
    public required int Number { get; init; }

    protected override void OnStart()
    {
        Node.Add(new Node("water") { water });
        Run(Land());
    }

    async Flow Land()
    {
        var half = Camera.Area.Size / 2;
        var goal = Camera.Position + new Vector2(Dice.Between(0.12f, 0.9f) * half.X * (Number % 2 == 0 ? 1 : -1), Dice.Between(0.05f, 0.85f) * half.Y * (Number / 2 % 2 == 0 ? 1 : -1));
        float size = Dice.Between(0.45f, 1.15f);
        Node.Scale = new(0.1f);
        Node.ScaleTo(size, 0.22f).Ease(InQuad);
        await Node.MoveToWorld(goal, 0.22f).Ease(Linear);
        isThere = true;
        Sounds.Play("hotel_4_drop");
        await Node.Animate().ScaleTo(new Vector2(size * 1.35f, size * 0.8f), 0.06f).ScaleTo(size, 0.25f).Ease(OutBack);
        await Seconds(Dice.Between(0.4f, 1.4f));
        Node.ScaleTo(new Vector2(size * 0.7f, size * 1.25f), 0.6f);
        Node.Animate().Wait(0.7f).FadeTo(0, 0.9f);
        await Node.MoveBy(0, -Dice.Between(2.5f, 4.5f), 1.6f).Ease(InQuad);
        Node.Destroy();
    }

    protected override void OnUpdate()
    {
        if (!isThere || !Pointer.IsDown || Vector2.Distance(Pointer.Position, Node.WorldPosition) > Wiped) return;
        isThere = false;
        StopFlows();
        Sounds.Play("hotel_3_bubble_pop");
        Node.ScaleTo(new Vector2(1.6f, 0.3f), 0.2f);
        Node.FadeTo(0, 0.2f).OnDone(Node.Destroy);
    }
}
