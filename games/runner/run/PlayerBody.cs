namespace Lumipa.Runner;

/// <summary>How a hero runs: steps in time with the ground, leaps that stretch it, landings that press it flat. It can be hit at chest and belly, never at cape, tail or ears.</summary>
public sealed class PlayerBody : HeroFigure
{
    const float Jump = 3.2f, Landing = 6.5f, Leans = 0.9f;

    readonly Particles dust = new(new()
    {
        Pictures = ["cast/things/fx/cloud", "cast/things/fx/puff"], Life = (0.3f, 0.55f), Angle = (110, 175), Speed = (1.4f, 3.4f), Drag = 2, Size = (0.14f, 0.3f), FadeFrom = 0.2f,
        Colors = [Paint.Cream, Paint.White],
    }) { Order = Order + 1 };

    public PlayerBody() : base(height: 1.65f) { }

    /// <summary>How fast it goes up, for its lean.</summary>
    public float Rising { set => LeansTo = Math.Clamp(value * Leans, -8, 12); }

    /// <summary>How fast the ground passes, so that the feet keep up.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>What it does on the ground.</summary>
    public string Gait { get; set; } = "run";

    /// <summary>It plays something else than its steps and leaps.</summary>
    public bool IsBusy { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Node("dust") { dust });
        Stand.Add(new Capsule(new(0, 0.42f), new(0, 1), 0.22f));
        On("footstep", () => dust.Emit(1));
    }

    public void Run()
    {
        if (!IsBusy) Figure.Play(Gait, loop: true);
    }

    public void TakeOff(bool up)
    {
        Sounds.Play((Gait == "ride" ? "run_bike_jump_" : "run_character_jump_") + (up ? "up" : "down"));
        if (Gait == "run" && !IsBusy) Figure.Play(up ? "up" : "down", loop: true);
        Press(up ? -Jump : -Jump / 2);
        if (up) dust.Emit(3);
    }

    public void Land(float hard)
    {
        Sounds.Play("move_land");
        Press(Landing * hard);
        dust.Emit(3 + (int)(5 * hard));
        Run();
    }

    protected override void OnAnimate()
    {
        base.OnAnimate();
        Figure.Speed = Figure.Clip == "run" ? Pace : 1;
    }
}
