namespace Lumipa.Runner;

/// <summary>What is seen of the hero, and where it can be hit: chest and belly, never cape, tail or ears. It is soft: leaps stretch it, landings press it flat.</summary>
public sealed class PlayerBody : Component
{
    public const int Order = 10;
    public const float Height = 1.65f;
    const float Stiff = 420, Damp = 17, Jump = 3.2f, Landing = 6.5f, Leans = 0.9f;

    readonly Puppet figure = new("cast/heroes/hero") { Height = Height, Order = Order };
    readonly Node stand = new("stand"), lean = new("lean");
    readonly Particles dust = new(new()
    {
        Pictures = ["cast/things/fx/cloud", "cast/things/fx/puff"], Life = (0.3f, 0.55f), Angle = (110, 175), Speed = (1.4f, 3.4f), Drag = 2, Size = (0.14f, 0.3f), FadeFrom = 0.2f,
        Colors = [Paint.Cream, Paint.White],
    }) { Order = Order + 1 };
    float stretch, swing, feels;

    public Puppet Figure => figure;

    /// <summary>Grows with a power; all else happens within it.</summary>
    public Node Stand => stand;

    /// <summary>How fast it goes up, for its lean.</summary>
    public float Rising { get; set; }

    /// <summary>How fast the ground passes, so that the feet keep up.</summary>
    public float Pace { get; set; } = 1;

    /// <summary>What it does on the ground.</summary>
    public string Gait { get; set; } = "run";

    protected override void OnCreate()
    {
        figure.Skin = "type_" + GameManager.GetHeroCurrTypeNum(GameManager.Instance.heroKind);
        lean.Add(figure);
        stand.Add(lean);
        Node.Add(stand);
        Node.Add(new Node("dust") { dust });
        stand.Add(new Capsule(new(0, 0.42f), new(0, 1), 0.22f));
        figure.On("footstep", () => dust.Emit(1));
    }

    /// <summary>How far it leans back.</summary>
    public float Lean => lean.Turn;

    /// <summary>Makes a face for a moment, whatever the legs do.</summary>
    public void Feel(string eyes, string mouth, float seconds) => (figure.Slot("eyes").Look, figure.Slot("mouth").Look, feels) = (eyes, mouth, seconds);

    /// <summary>It plays something else than its steps and leaps.</summary>
    public bool IsBusy { get; set; }

    public void Run()
    {
        if (!IsBusy) figure.Play(Gait, loop: true);
    }

    public void TakeOff(bool up)
    {
        Sounds.Play((Gait == "ride" ? "run_bike_jump_" : "run_character_jump_") + (up ? "up" : "down"));
        if (Gait == "run" && !IsBusy) figure.Play(up ? "up" : "down", loop: true);
        swing += up ? Jump : Jump / 2;
        if (up) dust.Emit(3);
    }

    public void Land(float hard)
    {
        Sounds.Play("move_land");
        swing -= Landing * hard;
        dust.Emit(3 + (int)(5 * hard));
        Run();
    }

    /// <summary>Something presses it flat.</summary>
    public void Press(float by) => swing -= by;

    protected override void OnAnimate()
    {
        if (feels > 0 && (feels -= Clock.Step) <= 0) (figure.Slot("eyes").Look, figure.Slot("mouth").Look) = (null, null);
        swing += (-Stiff * stretch - Damp * swing) * Clock.Step;
        stretch = Math.Clamp(stretch + swing * Clock.Step, -0.3f, 0.3f);
        lean.Scale = new(1 - 0.8f * stretch, 1 + stretch);
        lean.Turn += (Math.Clamp(Rising * Leans, -8, 12) - lean.Turn) * 0.25f;
        figure.Speed = figure.Clip == "run" ? Pace : 1;
    }

    /// <summary>Blinks as long as nothing can happen to it.</summary>
    public void Blink(bool isSafe) => stand.Alpha = isSafe && Clock.Frame / 6 % 2 == 0 ? 0.45f : 1;
}
