namespace Lumipa.Dinosaur;

/// <summary>The potion is mixed at the workbench, with the valves on one visit and with the test tubes on the next.</summary>
public sealed class PotionMaking : Step
{
    const string Last = "sciencepopup";
    readonly LaboratoryScene lab;
    readonly CloseUp popup = new() { Back = "dinosaur/lab/experiments/bench", AppearSound = "lab_3_popup_open", DisappearSound = "lab_3_popup_close" };
    readonly Experiment[] experiments;

    public PotionMaking(LaboratoryScene lab)
    {
        this.lab = lab;
        experiments = [new ValveExperiment(lab), new TubeExperiment(lab)];
    }

    /// <summary>The bottle with the potion, once it is mixed.</summary>
    public Flask Flask { get; } = new();

    protected override void OnCreate()
    {
        foreach (var experiment in experiments) popup.Inside.Add(new Node("experiment") { experiment }.Hidden());
        Add(popup);
    }

    /// <summary>Somebody has mixed it already.</summary>
    public async Flow Skip()
    {
        Flask.Potion.Mix(lab.Dinosaur.Coat());
        (Flask.Potion.Level, Flask.Potion.Glitters) = (Experiment.Full, true);
        Node.Add(new Node("flask") { Flask, new SortGroup() });
        lab.StandAround();
        await lab.Shelve(Flask);
    }

    public override async Flow Play()
    {
        FirebaseManager.Instance.SessionStart($"{lab.Dinosaur}_Experiment");
        var experiment = experiments[Saved.Get(Last, 1) == 0 ? 1 : 0];
        Saved.Set(Last, Array.IndexOf(experiments, experiment));
        experiment.Node.Active = true;
        experiment.Place(Flask);
        lab.StandBeside();
        await popup.Come();
        Sounds.Play("narr_dino_21");
        await experiment.Play();
        await Flask.Hiccup();
        Flask.Node.MoveInto(Node);
        Flask.Node.Get<SortGroup>()!.Order = Shelf.Held;
        Run(popup.Leave());
        lab.StandAround();
        Run(lab.Shelve(Flask));                 // meanwhile comes what it is for
    }
}

/// <summary>One way to mix a potion.</summary>
public abstract class Experiment(LaboratoryScene lab) : Component
{
    public const float Full = 0.78f;
    /// <summary>What two paints become.</summary>
    static readonly (Color One, Color Other, Color Both)[] mixtures =
    [
        (Paint.Blue, Paint.Yellow, Paint.Green), (Paint.Blue, Paint.Pink, Paint.Violet), (Paint.Pink, Paint.Yellow, Paint.Orange),
        (Paint.Red, Paint.Yellow, Paint.Orange), (Paint.Green, Paint.Yellow, Paint.Lime), (Paint.Green, Paint.Red, Paint.Brown),
    ];

    readonly Node mouse = new("mouse");
    readonly Sprite helper = new(Helper("open"));
    int colours;

    protected LaboratoryScene Lab => lab;
    protected Flask Flask { get; private set; } = null!;

    /// <summary>Where the bottle stands, and how large.</summary>
    protected abstract (Vector2 Place, float Size) Stand { get; }

    /// <summary>A mouse stands there and holds the next bottle.</summary>
    protected abstract Vector2 Mouse { get; }

    static Picture Helper(string mood) => new Picture("dinosaur/lab/experiments/mouse").With("face", mood);

    public void Place(Flask flask)
    {
        Flask = flask;
        var tickle = new Ticklish("lab_4_mouse");
        tickle.Tickled += Cheer;
        mouse.Position = Mouse;
        mouse.Add(helper, new Circle(0.6f) { Offset = new(0, 0.7f) }, tickle);
        Node.Add(mouse);
        Node.Add(new Node("flask", Stand.Place.X, Stand.Place.Y) { flask, new SortGroup() }.Sized(Stand.Size));
    }

    public abstract Flow Play();

    void Cheer()
    {
        mouse.JumpTo(Mouse, 0.3f, 0.3f);
        helper.Picture = Helper("laugh");
        After(1, () => helper.Picture = Helper("open"));
    }

    static Color Mix(Color one, Color other) => mixtures.First(m => (m.One, m.Other) == (one, other) || (m.One, m.Other) == (other, one)).Both;

    /// <summary>One colour more: of two becomes a third one, and the last one makes it the dinosaur's own.</summary>
    protected async Flow Pour(Color color, float seconds = 1.1f)
    {
        colours++;
        Sounds.Loop("lab_4_valve_manufacture", true);
        await Flask.Drink(color, colours switch { 1 => color, 2 => Mix(Flask.Potion.Tone, color), _ => lab.Dinosaur.Coat() }, Full * colours / 3, seconds);
        Sounds.Loop("lab_4_valve_manufacture", false);
        Cheer();
        if (colours < 3) return;
        Flask.Potion.Glitters = true;
        Sounds.Play("lab_4_examiner_particle");
        Effects.Play(Effects.Sparkle(size: 1.5f), Flask.Node.WorldPosition, order: Shelf.Effects);
    }
}
