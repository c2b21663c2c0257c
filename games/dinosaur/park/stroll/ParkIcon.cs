namespace Lumipa.Dinosaur;

/// <summary>What a dinosaur wishes for, above its head: a baby its food, a grown one to become stronger. It comes with the answer to a tap.</summary>
public sealed class ParkIcon(DinosaurData data) : Component
{
    const float Size = 0.82f, Thing = 0.8f;
    static readonly Vector2 middle = new(0, 1);

    readonly Node icon = new("icon"), picture = new("picture");
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    IdleHint hint = null!;

    /// <summary>Touched: it is to be fed, or to become stronger.</summary>
    public event Action? Pressed;

    public bool IsShown { get; private set; }

    static Sprite Part(Picture picture, int order) => new(picture.Trimmed()) { Order = order };

    protected override void OnCreate()
    {
        var thing = new Node("thing", middle.X, middle.Y);
        picture.Add(Part("dinosaur/park/icons#bubble", 0));
        if (data.IsBaby)
        {
            thing.Add(new Sprite(Food.Picture(data.dinosaur, 0)) { Order = 1 });
            picture.Add(thing.Sized(Thing));
        }
        else picture.Add(new Node("star") { Part("dinosaur/park/icons#star", 1) });
        icon.Add(new SortGroup { Order = Shelf.Held + 1 });
        icon.Add(picture);
        icon.Add(touch, new Circle(0.75f) { Offset = middle });
        icon.Add(new Node("hint", middle.X, middle.Y) { (hint = new() { Every = 1.6f, TapsAt = Vector2.Zero, Show = () => picture.PulseTwice(1.12f), Sound = "park_1_dino_pictogram_guide" }) });
        Node.Add(icon.Hidden());
        touch.onPress += _ => picture.Squash(0.12f);
        touch.onRelease += _ => { if (touch.IsEnter) Take(); };
    }

    void Take()
    {
        touch.Interactable = false;
        Sounds.Play("park_1_picto_select");
        Effects.Play(Effects.Burst(Paint.Yellow, 0.9f), icon.ToWorld(middle));
        Pressed?.Invoke();
    }

    public void Show()
    {
        if (IsShown || data.level == Herd.TopLevel) return;
        IsShown = touch.Interactable = true;
        hint.Enabled = Herd.CanGrow(data);              // nobody is led to what costs too much
        Sounds.Play("park_1_dino_pictogram_appear");
        icon.PopIn(Size, 0.45f);
        picture.KillTweens();
        picture.Position = Vector2.Zero;
        picture.Bob(0.12f, 1.6f);
    }

    public void Hide()
    {
        if (!IsShown) return;
        IsShown = touch.Interactable = false;
        Sounds.Play("park_1_dino_pictogram_disappear");
        icon.PopAway(0.3f);
    }
}
