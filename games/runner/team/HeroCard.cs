/*
 * Lets the child pick one hero with a tap. The constructor makes the pictures and leaves the
 * button and both hints switched off; OnCreate puts the parts together, remembers the node's
 * position as home and moves the card out of view. Come brings it in and then opens it for
 * touches. Press closes it again and raises Chosen, whose listener answers through Number and
 * WaitAnew, and Leave sends it out the way it came.
 */
namespace Lumipa.Runner;

/// <summary>A card with a hero on it, who would like to run. Touched, he rejoices and gets his number.</summary>
public sealed class HeroCard : Component
{
    const float Tall = 3.2f, Feet = -1.75f, Wide = 2.5f, High = 4.1f, Away = 3;
    static readonly string[] colors = ["pink", "yellow", "sky", "red"];

    readonly Puppet figure;
    readonly Sprite back, front;
    readonly string color;
    readonly Node number = new Node("number", -0.92f, 1.72f).Hidden();
    readonly Label digit = new("", 0.62f) { Order = 6, Color = Color.White };
    readonly CustomUIButton button = new() { activeSize = 0.9f, Enabled = false };
    readonly IdleHint pulses, shows;
    readonly int place;

    /// <summary>
    /// The place picks the colour, so it must lie between 0 and 3; a fifth card would run past the
    /// end of colors.
    /// </summary>
    public HeroCard(EHeroKind hero, int place)
    {
        (Hero, this.place, color) = (hero, place, colors[place]);
        figure = HeroLook.Front(hero);
        (figure.Height, figure.Order) = (Tall, 2);
        back = new($"runner/team/card#back:{color}") { Order = 1 };
        front = new($"runner/team/card#front:{color}") { Order = 3 };
        pulses = new() { Every = 3, Sound = "select_guide", Enabled = false };
        shows = new() { First = 7, Every = 3, Sound = "select_guide", TapsAt = new(0, -0.6f), Enabled = false };
        button.onComplete += Press;
    }

    public EHeroKind Hero { get; }
    public event Action<HeroCard>? Chosen;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = 3 + place });
        number.Add(new Sprite($"runner/team/badge:{color}") { Order = 5 }, digit);
        Node.Add(new Node("back") { back }, new Node("hero", 0, Feet) { figure }, new Node("front") { front }, number);
        Node.Add(new Box(Wide, High), button, pulses, shows);
        // Home must be read before the node is moved, since Outside takes its X and Come returns
        // to it.
        home = Node.Position;
        Node.Position = Outside;
    }

    Vector2 home;

    /// <summary>They come from above and below in turn.</summary>
    Vector2 Outside => new(home.X, place % 2 == 0 ? Camera.Area.Top + Away : Camera.Area.Y - Away);

    public async Flow Come()
    {
        // The cards start a tenth of a second apart, so place 3 waits 0.3 seconds.
        await Seconds(0.1f * place);
        await Node.MoveTo(home, 0.5f).Ease(OutBack);
        button.Enabled = pulses.Enabled = shows.Enabled = true;
    }

    void Press()
    {
        // Switched off before anything else, so that one card raises Chosen only once.
        button.Enabled = pulses.Enabled = shows.Enabled = false;
        Sounds.Play("select_" + HeroLook.NameOf(Hero));
        Sounds.Play("select_button");
        Effects.Play(Effects.Sparkle(size: 1.4f, rim: new(Wide / 2, High / 2)), Node.WorldPosition);
        (back.Picture, front.Picture) = (back.Picture.With("state", "on"), front.Picture.With("state", "on"));
        figure.Play("joy");
        figure.Queue("proud", loop: true);
        Chosen?.Invoke(this);
    }

    /// <summary>Somebody else was chosen. Whoever still waits lets him have his moment; then the little hand comes sooner than the first time.</summary>
    public void WaitAnew()
    {
        // The hint is on only between Come and Press, so chosen cards and those still on their way
        // are passed over.
        if (!shows.Enabled) return;
        Attention.Instance.Acknowledge();
        shows.Enabled = false;
        shows.Enabled = true;
    }

    /// <summary>His turn in the relay.</summary>
    public void Number(int turn)
    {
        digit.Text = turn.ToString();
        number.PopIn(1, 0.4f);
    }

    public async Flow Leave() => await Node.MoveTo(Outside, 0.5f).Ease(InBack);
}
