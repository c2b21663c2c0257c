/*
 * Drains the flask into the skeleton for as long as a button is held. The input events only raise
 * the timer running; OnUpdate turns it into progress in done, and from that works out the sounds,
 * the brooder's effort, the trembling, the fill, the potion level and the line in the pipe. Play
 * slides the desk in before it opens the input, then waits until done reaches Needed. Until then
 * the desk is hidden and the input closed.
 */
namespace Lumipa.Dinosaur;

/// <summary>A large button on a desk. As long as it is held the brooder drinks the potion, and the skeleton fills with colour until it is an egg.</summary>
public sealed class ScienceSwitchButton(ScienceScene lab) : Component
{
    /// <summary>
    /// Both are counted in Clock.Step: Needed is the whole working time, Tap the least that one
    /// press is worth. Seven separate short taps also finish it, since 7 * 0.6 = 4.2.
    /// </summary>
    const float Needed = 4, Tap = 0.6f;
    static readonly Vector2 away = new(4, 0);
    readonly Node desk = new("desk"), cap = new("cap", 0, 0.2f);
    readonly UserInput input = new() { useClick = true, Interactable = false };
    readonly Line flow = new(0.17f, Color.White);
    Vector2[] pipe = [];
    float done, running;
    IdleHint hint = null!;

    public required ScienceBoneBody Body { get; init; }
    public required Flask Flask { get; init; }

    bool IsWorking => running > 0 && done < Needed;

    protected override void OnCreate()
    {
        desk.Add(new Sprite("dinosaur/lab/egg/console"));
        desk.Add(new Node("seat", 0, 0.2f) { new Sprite("dinosaur/lab/egg/button#seat") }.Sized(0.86f));
        cap.Add(new Sprite("dinosaur/lab/egg/button#cap:off"));
        cap.Scale = new(0.86f);
        desk.Add(cap);
        var hand = new Node("hand", 0.1f, 0.5f) { new HandsGuideHold { afterDelay = 2.2f, pressDelay = 0.5f, IsLed = true } };
        hint = new() { First = 1.5f, Show = () => cap.Animate().Wait(3.6f), Guide = hand, Sound = "lab_5_button_guide", Enabled = false };
        desk.Add(new Node("touch", 0, 0.3f) { new Circle(1.1f), input });
        desk.Add(hand);
        desk.Add(new Node("hint") { hint });
        Node.Add(desk.Hidden());
        Node.Add(new Node("potion in the pipe") { flow });
        input.onPress += _ => Press();
        input.Ended += _ => Release();
    }

    protected override void OnStart() => pipe = [.. lab.Pipe.Select(Node.ToLocal)];

    void Press()
    {
        running = Math.Max(running, Tap);
        hint.Enabled = false;
        Sounds.Play("lab_5_pulse_shot");
        cap.Get<Sprite>()!.Picture = "dinosaur/lab/egg/button#cap:on";
        cap.KillTweens();
        cap.MoveTo(new(0, 0.02f), 0.06f);
        cap.ScaleTo(new Vector2(0.9f, 0.66f), 0.06f);
        lab.Watch(Body.Node);
    }

    void Release()
    {
        if (done < Needed) Sounds.Play("lab_5_pulse_down");
        cap.Get<Sprite>()!.Picture = "dinosaur/lab/egg/button#cap:off";
        cap.MoveTo(new(0, 0.2f), 0.25f).Ease(OutBack);
        cap.ScaleTo(0.86f, 0.25f).Ease(OutBack);
        hint.Enabled = done < Needed && input.Interactable;
    }

    protected override void OnUpdate()
    {
        // While held, the timer cannot run down and stays above zero. After the release it runs
        // out step by step, so the work goes on for up to 0.6 more.
        running = input.IsClicked ? Math.Max(running, Clock.Step * 2) : running - Clock.Step;
        if (IsWorking) done += Clock.Step;
        float share = done / Needed;
        Sounds.Loop("lab_5_pulse", IsWorking);
        Sounds.Loop("lab_5_liquid_fill", IsWorking);
        if (IsWorking) lab.Brooder.Effort += (0.35f + 0.65f * share - lab.Brooder.Effort) * 0.12f;
        Body.Trembling = IsWorking ? 0.2f + 0.8f * share : 0;
        Body.Filled += (share - Body.Filled) * 0.2f;
        // Before the first press the flask keeps the level it came with. From then on this line
        // sets it each frame: at done = 2 the share is 0.5 and the level 0.39.
        if (done > 0) Flask.Potion.Level = Experiment.Full * (1 - share);
        flow.Points = IsWorking ? pipe : [];
        flow.Color = Flask.Potion.Tone;
    }

    /// <summary>Waits until the potion has gone through.</summary>
    public async Flow Play()
    {
        desk.Active = true;
        Sounds.Play("lab_5_button_appear");
        await desk.SlideIn(away, 0.8f);
        (input.Interactable, hint.Enabled) = (true, true);
        await Until(() => done >= Needed);
        (input.Interactable, hint.Enabled) = (false, false);
        flow.Points = [];
        // Not awaited, so whoever waits for Play goes on while the desk is still sliding out.
        Run(Away());
    }

    async Flow Away()
    {
        await desk.SlideOut(away, 0.7f);
        desk.Active = false;
    }
}
