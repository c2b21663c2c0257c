namespace Lumipa.Hospital;

/// <summary>Up close there are many fleas. They jump from tuft to tuft until the spray has caught enough of them.</summary>
public sealed class CatchFlea : SkinStep
{
    const int Enough = 10, AllLarge = 4;
    const float Large = 0.65f, Small = 0.52f, Bends = 4;
    static readonly Vector2[] places = [new(-2.3f, 0.9f), new(0, 1.1f), new(2.1f, 0.6f), new(-1.5f, -1.1f), new(1, -1.2f), new(3.2f, -1.1f)];
    readonly CloseUp popup = Aids.CloseUpOf($"{Art}fur_field:{Visit.Skin}", Visit);
    readonly FleaKiller fleaKiller = new();
    readonly Gauge fleaGauge = new() { gaugeMax = Enough, Marker = Art + "flea:red" };
    readonly Node mist = new Node("mist") { new Particles(Effects.Steam(Paint.Lime, 0.8f)) }.Hidden();
    readonly List<RubSpot> sprayed = [];
    readonly PopUps fleas;
    Node[] tufts = [];

    public CatchFlea() => fleas = new() { Places = places, Make = SpawnFlea };

    protected override void OnCreate()
    {
        popup.Inside.Add(new Node("fleas") { fleas });
        tufts = [.. places.Select(place => new Node("tuft", place.X, place.Y - 1.42f) { new Sprite($"{Art}tuft:{Visit.Skin}").ShowIn(popup.Mask) }.Sized(0.85f))];
        popup.Inside.Add(tufts);
        popup.Inside.Add(new Node("gauge", -3.5f) { fleaGauge }.Sized(0.85f));
        Node.Add(new Node("popup") { popup });
        var cloud = new Circle(0.7f);
        Node.Add(new Node("spray")
        {
            fleaKiller, new Box(1.4f, 2) { Offset = new(0.4f, -0.7f) }, new Sprite("hospital/common/tools/flea_spray"), mist,
            new Node("cloud", -0.6f) { cloud }, new Rub { Tip = cloud, Spots = sprayed, WorksWhileStill = true },
        }.Hidden());
    }

    Node SpawnFlea(int number)
    {
        var flea = new JumpingFlea { Home = fleas, Size = number < AllLarge || number % 2 == 0 ? Large : Small };
        flea.Spray.Finished += () => fleaGauge.FillGauge(1);
        sprayed.Add(flea.Spray);
        return new Node($"flea {number}") { flea };
    }

    public override async Flow Play()
    {
        foreach (var tuft in tufts) tuft.TurnTo(Dice.Pick(-Bends, Bends), Dice.Between(1.2f, 1.8f)).Swings();
        await popup.Come();
        fleas.Begin();
        await Seconds(1);
        Sounds.Play("narr_vet_17_01");
        await supportHand.In(fleaKiller);
        await Until(() => fleaGauge.IsFull);
        Aids.Praise("skin_4_particle", fleaGauge.Node.WorldPosition);
        await fleaKiller.Leave(Away);
        await popup.Leave();
        Meow("skin_4_cat_{0}_curious");
        Patient.Play("glad", loop: true);
        await Seconds(1);
    }

    protected override void OnUpdate() => mist.Active = fleaKiller.IsOn && fleaKiller.IsAtWork;
}
