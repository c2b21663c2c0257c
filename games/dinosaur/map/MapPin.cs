namespace Lumipa.Dinosaur;

/// <summary>Stands where the bones of a dinosaur lie, and shows its baby as soon as one has hatched. Until then one can only guess who it is.</summary>
public sealed class MapPin(Species dinosaur) : Component
{
    const float Window = 1, Breath = 1.04f, Size = 0.86f;
    static readonly Vector2 middle = new(0, 1), flat = new(1.3f, 0.34f);
    static readonly Color hidden = Color.FromHex("#6B4C86");

    readonly Node pin = new("pin"), head = new("head", middle.X, middle.Y), question = new Node("question").Hidden();
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    readonly Site site = Site.Of(dinosaur);
    readonly Sprite who = new(dinosaur.Shape(hidden)) { Pivot = new(0.5f) };

    public Species Dinosaur => dinosaur;

    /// <summary>Its pane, where a finger finds it.</summary>
    public Vector2 Face => pin.ToWorld(middle);
    public bool Interactable { set => touch.Interactable = value; }

    /// <summary>It was touched and let go.</summary>
    public event Action<MapPin>? Chosen;

    Sprite Part(string name) => new(new Picture($"dinosaur/map/pin#{name}:{site.Name}").Trimmed());

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Depth = -Node.Position.Y;
        Node.Add(new Node("dot") { Part("dot") });
        pin.Add(new Node("back") { Part("pin") }, head);
        head.Add(who);
        question.Add(Part("question"));
        pin.Add(question);
        Node.Scale = new(Size);
        if (Journey.Instance.DugOut.Contains(dinosaur)) pin.Add(new Node("bone") { Part("bone") });
        Node.Add(touch, new Circle(0.62f) { Offset = middle });
        Node.Add(pin.Hidden());
        touch.onPress += _ => Press();
        touch.onRelease += _ => { if (touch.IsEnter) Chosen?.Invoke(this); };
        touch.Ended += _ => Spring();
    }

    /// <summary>Lands on the map, with a face or a question mark on it.</summary>
    public async Flow Land(bool isKnown)
    {
        Show(isKnown);
        pin.Active = true;
        (pin.Position, pin.Scale) = (new(0, 2.5f), new(0.8f, 1.2f));
        await pin.MoveTo(Vector2.Zero, 0.3f).Ease(InQuad);
        if (!isKnown) Sounds.Play("contents_appear");
        pin.Scale = new(1.25f, 0.7f);
        Spring();
    }

    void Show(bool isKnown)
    {
        question.Active = !isKnown;
        who.Picture = isKnown ? new Picture($"cast/dinosaurs/{dinosaur}#skull:default").Trimmed() : dinosaur.Shape(hidden);
        head.Scale = new(Window / Math.Max(who.Picture.Size.X, who.Picture.Size.Y));
    }

    /// <summary>The secret is out.</summary>
    public async Flow Reveal()
    {
        await pin.Animate().ScaleTo(flat, 0.3f).Ease(InOutQuad).ScaleTo(new Vector2(0.8f, 1.3f), 0.12f);
        Sounds.Play("contents_dino_get");
        Show(isKnown: true);
        Effects.Play(Effects.Sparkle(size: 1.4f), Face);
        Effects.Play(Effects.FlyUp(dinosaur.Coat()), Face);
        await pin.JumpTo(Vector2.Zero, 0.9f, 0.5f);
        Spring();
    }

    // ---- the finger

    /// <summary>Squashed like a jelly.</summary>
    void Press()
    {
        Sounds.Play("contents_appear");
        pin.KillTweens();
        pin.ScaleTo(flat, 0.12f).Ease(OutQuad);
    }

    void Spring()
    {
        pin.KillTweens();
        pin.Animate().ScaleTo(1, 0.55f).Ease(OutElastic).Then(() => pin.Breathe(Breath, 1));
    }

    /// <summary>Here I am!</summary>
    public Tween Pulse() => Node.PulseTwice(1.14f);

    /// <summary>Somebody moves behind the pane.</summary>
    public bool IsHidden => question.Active;
    public void Stir()
    {
        head.Animate().MoveY(middle.Y + 0.14f, 0.12f).MoveY(middle.Y, 0.12f).MoveY(middle.Y + 0.1f, 0.1f).MoveY(middle.Y, 0.14f);
        head.Wiggle(Dice.Chance(0.5f));
    }

    public void Leave() => pin.PopAway(0.35f);
}
