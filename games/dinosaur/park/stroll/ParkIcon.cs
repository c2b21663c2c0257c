namespace Lumipa.Dinosaur;

/// <summary>What a dinosaur wishes for, above its head or beside it: a baby its food, a grown one to become stronger. It comes with the answer to a tap.</summary>
public sealed class ParkIcon(DinosaurData data) : Component
{
    const float Size = 0.82f, Thing = 0.8f, Above = 0.3f, Wider = 1.3f, Rim = 0.9f, Room = 3;
    static readonly Vector2 middle = new(0, 1);

    readonly Node icon = new("icon"), picture = new("picture"), thing = new("thing", middle.X, middle.Y), finger = new("finger", middle.X, middle.Y);
    readonly UserInput touch = new() { useClick = true, Interactable = false };
    IdleHint hint = null!;
    float side;

    /// <summary>Touched: it is to be fed, or to become stronger.</summary>
    public event Action? Pressed;

    public bool IsShown { get; private set; }

    static Sprite Part(Picture picture, int order) => new(picture.Trimmed()) { Order = order };

    protected override void OnCreate()
    {
        picture.Add(Part("dinosaur/park/icons#bubble", 0));
        thing.Add(data.IsBaby ? new Node("food") { new Sprite(Food.Picture(data.dinosaur, 0)) { Order = 1 } }.Sized(Thing) : new Node("star", -middle.X, -middle.Y) { Part("dinosaur/park/icons#star", 1) });
        picture.Add(thing);
        icon.Add(new SortGroup { Order = Shelf.Held + 1 });
        icon.Add(picture);
        icon.Add(touch, new Circle(0.75f) { Offset = middle });
        finger.Add(hint = new() { Every = 1.6f, TapsAt = Vector2.Zero, Show = () => picture.PulseTwice(1.12f), Sound = "park_1_dino_pictogram_guide" });
        icon.Add(finger);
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

    /// <summary>Points at a head, whose crown is so far from its middle: from above, or from its side where the view ends.</summary>
    public void Float(Vector2 head, float high)
    {
        if (side == 0) side = head.X > Camera.Area.Right - Room ? 1 : -1;
        float up = Math.Clamp((Camera.Area.Top - Rim - head.Y) / (high + Above + Size * middle.Y), 0, 1), aside = MathF.Sqrt(1 - up * up);
        Node.WorldPosition = head + new Vector2(-side * aside * (Wider * high + Above), up * (high + Above));
        Node.Turn = side * MathF.Acos(up) * 180 / MathF.PI;
        thing.Turn = finger.Turn = -Node.Turn;
    }

    public void Show()
    {
        if (IsShown || data.level == Herd.TopLevel) return;
        side = 0;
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
