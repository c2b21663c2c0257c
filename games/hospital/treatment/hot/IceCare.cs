namespace Lumipa.Hospital;

/// <summary>Five cubes of ice go into the bath. With the first one the lizard is still happy; with the last one it leaps out, blue with cold.</summary>
public sealed class IceCare(ThermoGauge thermoGauge, HotBath bath, Chill chill) : HotStep
{
    const int Cubes = 5;
    const float Begin = 0.585f, Cold = 0.25f;
    static readonly Vector2 aside = new(6, 0), place = new(4.75f, -1.5f);

    /// <summary>What it thinks of each cube, and how blue it is by then.</summary>
    static readonly (string Eyes, string Mouth, float Blue)[] moods = [("happy", "laugh", 0), ("open", "smile", 0), ("wide", "half", 0.2f),
        ("wide", "oh", 0.38f), ("ouch", "wail", 0.5f)];

    readonly Vessel box = new(Art + "ice_box#back", Art + "ice_box#front");
    readonly Node iceBox = new Node("ice box", place.X, place.Y) { new SortGroup() };
    readonly DabSpot pile = new() { Times = Cubes, Rest = 0 };
    readonly Node pileNode = new Node("pile", 0, 0.7f) { new Box(2, 1.1f) }.Hidden();
    readonly IcePincette pincette = new();
    readonly Node[] cubes = [.. Enumerable.Range(0, Cubes)
        .Select(i => new Node($"ice {i}", -0.95f + 0.48f * i, 0.55f + 0.12f * (i % 2)) { new Sprite(Art + "ice") }.Sized(0.9f).Turned(i * 37 % 30 - 15))];

    protected override void OnCreate()
    {
        Patient.Node.Add(new Node("chill") { chill }.Hidden());
        iceBox.Add(box);
        foreach (var cube in cubes) box.Inside.Add(cube);
        pileNode.Add(pile);
        iceBox.Add(pileNode);
        Node.Add(iceBox.Hidden());
        Node.Add(new Node("tongs", place.X - 0.2f, place.Y + 1.7f) { pincette, new Dab { Tip = new Circle(0.5f), Spots = [pile] },
            new Box(2, 2.6f) { Offset = new(0, 0.9f) } }.Hidden());
    }

    public override async Flow Play()
    {
        chill.Node.Active = true;
        chill.Do("relieved_2");
        Sounds.Play("hot_5_tong_appear");
        iceBox.Active = true;
        await All(iceBox.SlideIn(aside, 0.6f), pincette.Come(aside));
        for (int i = 0; i < Cubes; i++) await CarryIce(i);
        await All(pincette.Leave(Away), iceBox.SlideOut(aside, 0.6f));
        iceBox.Active = false;
        await TurnBlue();
        await JumpOut();
    }

    async Flow CarryIce(int number)
    {
        pileNode.Active = true;
        await Until(() => pile.Count > number);
        pileNode.Active = false;
        pincette.Grab(cubes[^(number + 1)]);
        iceBox.Squash(0.04f);
        await bath.IcePlace.Next();
        var ice = pincette.Release();
        Run(GoBack(isDone: number == Cubes - 1));
        await bath.DropIce(ice);
        var (eyes, mouth, blue) = moods[number];
        chill.Mood(eyes, mouth);
        Run(chill.ClimbTo(blue, 0.5f));
        Run(thermoGauge.GaugeTo(Begin + (Cold - Begin) * (number + 1) / Cubes, 0.6f));
    }

    /// <summary>The tongs wait beside the box again, and the lizard's face can be seen.</summary>
    async Flow GoBack(bool isDone)
    {
        pincette.Node.TurnTo(0, 0.4f);
        await pincette.Node.HopBack(pincette.returnPos, 0.4f);
        pincette.IsReady = !isDone;
    }

    async Flow TurnBlue()
    {
        Sounds.Play("hot_4_temperature_down");
        chill.Mood();
        chill.Do("cold");
        Sounds.Play("hot_5_lizard_cold");
        using (Patient.Node.Rattle(0.03f, 0.12f).Loop()) await chill.ClimbTo(1, 1.6f);
        Effects.Play(Effects.Sparkle(Paint.White, 1.8f) with { Pictures = ["cast/things/fx/flake"] }, Patient.Bone("face").WorldPosition);
        await Seconds(0.3f);
    }

    /// <summary>Out of the tub, high into the air, and down onto the dry table, while the tub runs away.</summary>
    async Flow JumpOut()
    {
        const float Height = 1.6f;
        var lizard = Patient.Node;
        chill.Wet(1);
        chill.Mood("wide", "wail");
        await lizard.Squash(0.15f);
        lizard.MoveInto(Room.Node);
        Sounds.Play("hot_5_lizard_jump");
        Effects.Play(Effects.Splash(size: 2) with { Duration = 0.3f }, bath.Node.WorldPosition + new Vector2(0, 1.6f));
        chill.Do("happy");
        Run(Flee());
        await lizard.JumpTo(Room.Seat, Height, 0.9f);
        Effects.Play(Effects.Splash(size: 1.6f) with { Duration = 0.2f }, lizard.WorldPosition);
        chill.Mood();
        chill.Do("cold");
        await lizard.Squash(0.2f);
    }

    async Flow Flee()
    {
        await Seconds(0.15f);
        await bath.Node.SlideOut(new(11, 0), 0.9f);
        bath.Node.Active = false;
    }
}

/// <summary>Tongs. With a cube they lean aside, and the lizard's face can be seen.</summary>
public sealed class IcePincette : Pincette
{
    const float Lean = -84;

    public IcePincette() : base(HotStep.Art + "tongs") => (ShowsWay, Slant) = (true, () => Held is null ? 0 : Lean);

    public override void Grab(Node thing)
    {
        Sounds.Play("hot_5_tong_ice");
        base.Grab(thing);
    }
}
