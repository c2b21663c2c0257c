namespace Lumipa.Dinosaur;

/// <summary>How the drill car looks: it leans into what it does and sways on its springs, its drill turns, and two friends sit in it who hardly fit.</summary>
sealed class DrillCar : Component
{
    const float Turning = 13, Hub = 0.2f, Tread = 0.14f, Thinnest = 0.4f;
    readonly Node body = new("body"), drill = new("drill", 1.1f, -0.3f), light = new("light", 0.86f, 0.14f), nuva = new("nuva", 0.32f, -0.92f), diro = new("diro", -0.62f, -0.86f);
    readonly Node[] wheels = [Wheel(-1.04f), Wheel(-0.24f), Wheel(0.56f)];
    readonly Sprite[] turns = [.. Enumerable.Range(0, 4).Select(i => Part($"#drill_{i}"))], treads = [Part("#tread_0"), Part("#tread_1")];
    readonly Node stars = new Node("stars", -0.1f, 1.35f).Hidden();
    readonly Particles smoke = new(Effects.Steam(size: 0.55f) with { Rate = 7, Spread = new(0.1f), StaysBehind = true, Life = (0.6f, 1) }) { IsOpen = false };
    readonly Spring lift = new(190, 9), lean = new(120, 8), push = new(260, 14);
    float turned = 1, spin, rolled;

    public Crew Crew { get; } = new("explorer", 2.1f);

    static Sprite Part(string name) => new(new Picture("dinosaur/dig/drive/car" + name).Trimmed());
    static Node Wheel(float x) => new("wheel", x, -0.88f) { Part("#wheel") };

    protected override void OnCreate()
    {
        nuva.Add(Crew.Nuva);
        diro.Add(Crew.Diro);
        light.Add(Part("#light"));
        drill.Add(turns);
        body.Add(light, new Node("back") { Part("#back") }, diro, nuva, drill);
        body.Add(new Node("belt") { treads[0], treads[1], Part("#belt") });
        body.Add(wheels);
        body.Add(new Node("front") { Part("#front") });
        for (int i = 0; i < 5; i++) stars.Add(new Node("star") { new Sprite("cast/things/fx/star") { Color = i % 2 == 0 ? Paint.Yellow : Paint.White } });
        body.Add(stars, new Node("smoke", -1.69f, 0.55f) { smoke });
        Node.Add(body);
        Node.Add(new SortGroup { Order = 5 });
    }

    /// <summary>Something shakes it: a push upwards, and one backwards.</summary>
    public void Bounce(float up, float back = 0)
    {
        lift.Pace += up;
        push.Pace -= back;
    }

    /// <summary>Stars go round above the heads, until it is stopped.</summary>
    public Flow SeeStars(bool any) => Run(Circle(any));

    async Flow Circle(bool any)
    {
        try
        {
            stars.Active = any;
            for (float t = 0; ; t += Clock.Step)
            {
                foreach (var (i, star) in stars.Children.Index())
                {
                    var (sin, cos) = MathF.SinCos(t * 5 + i * MathF.Tau / stars.Children.Count);
                    (star.Position, star.Scale) = (new(cos * 1.05f, sin * 0.28f), new(0.42f - 0.14f * sin));
                }
                await NextFrame;
            }
        }
        finally { stars.Active = false; }
    }

    /// <summary>This is how it moves now.</summary>
    /// <param name="side">1 to the right, -1 to the left.</param>
    /// <param name="pitch">How steep it climbs, in degrees.</param>
    /// <param name="turning">How fast the drill turns, 0 to 1.</param>
    /// <param name="load">How hard the ground is that it works on.</param>
    /// <param name="faster">What it gains in speed, in units a second, each second.</param>
    public void Show(float side, float pitch, float speed, float turning, float load, float faster)
    {
        turned += (side - turned) * Math.Min(1, Turning * Clock.Step);
        lift.Swing();
        push.Swing();
        lean.Swing(Math.Clamp(faster, -12, 12) * 1.1f);
        float tremble = load * MathF.Sin(Clock.Time * 71) * 0.022f + turning * MathF.Sin(Clock.Time * 47) * 0.008f;
        body.Scale.X = MathF.CopySign(Math.Max(Thinnest, MathF.Abs(turned)), turned);      // it is no sheet of paper
        body.Position = new(push.At * side, lift.At + tremble);
        Node.Turn = (pitch + lean.At) * side;
        float seat = -0.35f * pitch - 0.8f * lean.At;                                    // who sits in it keeps upright as well as he can
        (nuva.Turn, diro.Turn) = (seat + 40 * tremble, seat - 50 * tremble);
        (nuva.Scale.X, diro.Scale.X) = (MathF.Sign(turned), MathF.Sign(turned));         // a face is never mirrored
        (nuva.Position.Y, diro.Position.Y) = (-0.92f - 0.35f * lift.At, -0.86f - 0.5f * lift.At);
        spin += turning * 0.42f;
        rolled += speed * Clock.Step;
        for (int i = 0; i < turns.Length; i++) turns[i].Color = i == (int)spin % turns.Length ? Color.White : Color.Clear;
        for (int i = 0; i < treads.Length; i++) treads[i].Color = i == (int)(rolled / Tread) % 2 ? Color.White : Color.Clear;
        foreach (var wheel in wheels) wheel.Turn = -rolled / Hub * 180 / MathF.PI;
        drill.Position.X = 1.1f + 0.03f * load * MathF.Sin(Clock.Time * 90);
        smoke.IsOpen = turning > 0.5f;
        light.Alpha = 0.75f + 0.25f * turning;
    }
}
