/*
 * A button in the book for one species, which reports a touch through Chosen and leaves the choice
 * to its listener. Setting IsChosen changes the slot and, at the first time for a new species,
 * runs Appear, which tells the herd and swaps the shadow for the face. IsWaiting is read from the
 * herd once, at construction, and only Appear clears it.
 */
namespace Lumipa.Dinosaur;

/// <summary>One of ten places in the book. Whoever is new sparkles until it is opened; whoever has not grown yet is a shadow.</summary>
public sealed class BookPlace(Species dinosaur) : Component
{
    const float Size = 1.02f, Slot = 1.04f;
    static readonly Color unknown = Color.FromHex("#D9C6A6"), wanted = Color.FromHex("#F2A65A");

    readonly Node who = new("who");
    readonly Sprite slot = new("cast/ui/slot:plain") { Pivot = new(0.5f) };
    readonly IdleHint hint = new() { TapsAt = Vector2.Zero, Every = 3 };

    public Species Dinosaur => dinosaur;

    /// <summary>It has grown and wants to be opened for the first time.</summary>
    public bool IsWaiting { get; private set; } = Herd.Instance.IsNewInBook(dinosaur);

    /// <summary>Its picture is seen on the other page.</summary>
    public bool IsChosen { get; set { field = value; slot.Picture = value ? "cast/ui/slot:on" : "cast/ui/slot:plain"; if (value) Appear(); } }

    public event Action<BookPlace>? Chosen;

    protected override void OnCreate()
    {
        Show(IsWaiting ? dinosaur.Shape(wanted) : Herd.Instance.IsInBook(dinosaur) ? Face : dinosaur.Shape(unknown));
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Node.Squash(0.12f);
            Chosen?.Invoke(this);
        };
        Node.Add(new SortGroup(), new Circle(0.62f), touch, slot);
        Node.Add(who);
        Node.Scale = new(Slot);
        if (!IsWaiting) return;
        Node.Add(hint);
        Run(Sparkle());
    }

    Picture Face => new Picture($"cast/dinosaurs/{dinosaur}#skull:basic").Trimmed();

    void Show(Picture picture)
    {
        // The old picture is removed first, so this can be called again. The longer side decides
        // the scale: a size of 2 by 1 gets 0.51 and becomes 1.02 by 0.51.
        who.Find("picture")?.Destroy();
        who.Add(new Node("picture") { new Sprite(picture) { Pivot = new(0.5f) } }.Sized(Size / Math.Max(picture.Size.X, picture.Size.Y)));
    }

    async Flow Sparkle()
    {
        Sounds.Play("book_dino_particle");
        who.Bob(0.06f, 0.8f);
        while (IsWaiting)
        {
            Effects.Play(Effects.Sparkle(size: 0.55f), Node.WorldPosition);
            await Seconds(Dice.Between(1, 1.6f));
        }
    }

    void Appear()
    {
        if (!IsWaiting) return;
        // Clearing this lets the loop in Sparkle end at its next check, and makes a second choice
        // return above.
        IsWaiting = hint.Enabled = false;
        Herd.Instance.OpenInBook(dinosaur);
        Sounds.Play("book_dino_get");
        // The bobbing from Sparkle has to end before the position is reset, or it would move the
        // face off the middle again.
        who.KillTweens();
        who.Position = Vector2.Zero;
        Show(Face);
        who.PunchScale(0.3f, 0.5f);
        Effects.Play(Effects.FlyUp(Paint.Yellow), Node.WorldPosition + new Vector2(0, 0.3f));
    }
}
