/*
 * Turns the time the button is held into progress and derives what is seen and heard from it.
 * OnUpdate adds to done while IsWorking holds and passes the share on to body, flask, pipe and
 * brooder; Play brings the desk in, makes the button ready and waits for done to reach Needed.
 */
namespace Lumipa.Dinosaur;

/// <summary>A large button on a desk. As long as it is held the brooder drinks the potion, and the skeleton fills with colour until it is an egg.</summary>
public sealed class DrinkButton(LaboratoryScene lab) : Component
{
    /// <summary>
    /// Seconds of holding in all. Letting go only pauses, since done never falls: two holds of 2
    /// seconds do as well as one of 4.
    /// </summary>
    const float Needed = 4;
    static readonly Vector2 away = new(4, 0);
    readonly Node desk = new("desk");
    readonly PowerButton button = new()
    {
        Look = "dinosaur/lab/egg/button", Pressed = new(1.05f, 0.77f), IsToBeHeld = true, Sound = new() { Select = "lab_5_pulse_shot", Put = "lab_5_pulse_down", Guide = "lab_5_button_guide" },
    };
    readonly Line flow = new(0.17f, Color.White);
    Vector2[] pipe = [];
    float done;

    public required BoneShadow Body { get; init; }
    public required Flask Flask { get; init; }

    bool IsWorking => button.IsRunning && done < Needed;

    protected override void OnCreate()
    {
        desk.Add(new Sprite("dinosaur/lab/egg/console"));
        desk.Add(new Node("button", 0, 0.2f) { button }.Sized(0.86f));
        Node.Add(desk.Hidden());
        Node.Add(new Node("potion in the pipe") { flow });
        button.SwitchedOn += () => lab.Watch(Body.Node);
    }

    /// <summary>
    /// The scene gives the pipe in world coordinates, but the line is drawn under this node, which
    /// EggStep moves and scales.
    /// </summary>
    protected override void OnStart() => pipe = [.. lab.Pipe.Select(Node.ToLocal)];

    protected override void OnUpdate()
    {
        if (IsWorking) done += Clock.Step;
        float share = done / Needed;
        Sounds.Loop("lab_5_pulse", IsWorking);
        Sounds.Loop("lab_5_liquid_fill", IsWorking);
        // Brooder lowers Effort by itself at each update, so it is fed anew here: towards 0.35 at
        // the start, 0.675 halfway and 1 at the end.
        if (IsWorking) lab.Brooder.Effort += (0.35f + 0.65f * share - lab.Brooder.Effort) * 0.12f;
        Body.Trembling = IsWorking ? 0.2f + 0.8f * share : 0;
        Body.Filled += (share - Body.Filled) * 0.2f;
        // Until the first hold the flask keeps the level it came with.
        if (done > 0) Flask.Potion.Level = Experiment.Full * (1 - share);
        flow.Points = IsWorking ? pipe : [];
        flow.Color = Flask.Potion.Tone;
    }

    /// <summary>Waits until the potion has gone through.</summary>
    public async Flow Play()
    {
        desk.Active = true;
        Sounds.Play("lab_5_button_appear");
        Sounds.Play("lab_5_robot_arm");
        lab.Brooder.Effort = 1;                         // she can hardly wait
        await desk.SlideIn(away, 0.8f);
        button.IsReady = true;
        await Until(() => done >= Needed);
        button.IsReady = false;
        flow.Points = [];
        Run(Away());
    }

    async Flow Away()
    {
        await desk.SlideOut(away, 0.7f);
        desk.Active = false;
    }
}
