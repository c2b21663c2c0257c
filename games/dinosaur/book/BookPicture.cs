/*
 * Shows one species at a time on the right page. Show freezes what was alive, then either Open
 * builds a landscape with a motionless puppet in it, or Shrug brings up the question mark. The
 * speaker button leads to Switch, which starts Live or breaks it off. Both ways end in Freeze, and
 * the field life tells which state holds: it is set while Live runs and null otherwise.
 */
namespace Lumipa.Dinosaur;

/// <summary>A photograph of a dinosaur. At the touch of a button it comes alive for as long as a voice tells about it; who has not grown yet is a question mark that shrugs.</summary>
public sealed class BookPicture : Component
{
    const float Ground = -0.98f, Long = 2.25f, Upright = 2.6f, Tallest = 2.8f, Beat = 0.5f;
    static readonly Vector2 photo = new(0, 0.62f), name = new(-0.5f, -2.02f), sound = new(1.72f, -2.02f), nobodyAt = new(0, -1.2f);

    readonly Node title = new("title", 0, 0.1f) { new Sprite("dinosaur/book/title") }, panel = new("panel", photo.X, photo.Y),
        nobody = new("nobody", nobodyAt.X, nobodyAt.Y) { new Sprite("dinosaur/book/nobody") }, plate = new("name", name.X, name.Y), speaker = new("speaker", sound.X, sound.Y);
    readonly Label label = new(size: 0.36f) { Width = 2.9f, Order = 1 };
    readonly Node sign = new("sign") { new Sprite("cast/ui/button:sound") { Pivot = new(0.5f) } };
    readonly IdleHint hint = new() { TapsAt = Vector2.Zero, Sound = "book_select_guide" };
    /// <summary>
    /// A species gets in here only behind the wait in Live, so one that is broken off early does
    /// not count.
    /// </summary>
    readonly HashSet<Species> heard = [];
    Species shown;
    Node stage = new();
    Puppet? puppet;
    Flow? life;

    /// <summary>Somebody has been heard to the end; without anybody in the book there is nothing to hear.</summary>
    public bool IsKnown => heard.Count > 0 || !Enum.GetValues<Species>().Any(Herd.Instance.IsInBook);

    /// <summary>It moves and calls.</summary>
    public bool IsAlive => life is not null;

    /// <summary>Where the button is that brings it to life.</summary>
    public Vector2 Speaker => speaker.WorldPosition;

    protected override void OnCreate()
    {
        panel.Add(new Node("frame") { new Sprite("dinosaur/book/frame") });
        plate.Add(new Sprite("dinosaur/book/plate"), label);
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => speaker.Squash(0.1f);
        touch.onRelease += _ => { if (touch.IsEnter) Switch(); };
        speaker.Add(touch, new Circle(0.68f), hint);
        speaker.Add(sign);
        Node.Add(title, panel.Hidden(), nobody.Hidden(), plate.Hidden(), speaker.Hidden());
        title.Add(new Ticklish("book_empty"), new Circle(1.6f));
    }

    public void Show(Species dinosaur)
    {
        // Has to come before shown changes: a Live still running would go on to enter the new
        // species as heard.
        Freeze();
        shown = dinosaur;
        // Picture with speaker and question mark exclude each other, while the name plate serves
        // both. The title is switched off at the first call and does not return.
        bool isKnown = Herd.Instance.IsInBook(dinosaur);
        (title.Active, panel.Active, speaker.Active, nobody.Active, plate.Active) = (false, isKnown, isKnown, !isKnown, true);
        label.Text = isKnown ? LocalizeResourceManager.GetStringByKey(dinosaur.ToString()) : "???";
        plate.PunchScale(0.12f, 0.3f);
        if (isKnown) Open();
        else Run(Shrug());
    }

    // ---- who has grown

    void Open()
    {
        Sounds.Play($"narr_dinoselect_{shown}");
        Sounds.Play("book_display_on");
        // The old landscape goes together with its puppet. The field starts as an empty node, so
        // the first call has something to destroy, too.
        stage.Destroy();
        puppet = new($"cast/dinosaurs/{shown}") { Skin = "basic", Height = Tall, Order = 2 };
        panel.Add(stage = new Node("stage", 0, Ground) { new Sprite("dinosaur/book/" + Landscape), puppet });
        puppet.Speed = 0;
        panel.PopIn(1, 0.35f);
        speaker.PopIn(1, 0.35f);
        hint.Enabled = true;
    }

    /// <summary>
    /// Names both the backdrop and the guest that hops through it, so each name needs a picture of
    /// either kind. Ankylo falls to the last case, "rock".
    /// </summary>
    string Landscape => shown switch
    {
        Species.carno or Species.tyranno => "volcano",
        Species.brachio => "forest",
        Species.ptera => "sea",
        Species.tricera or Species.stegocera => "grass",
        Species.spino or Species.stegosaur => "water",
        _ => "rock",
    };

    float Tall => shown switch
    {
        Species.brachio => Tallest,
        Species.ankylo or Species.tricera or Species.stegosaur => Long,
        _ => Upright,
    };

    void Switch()
    {
        Sounds.Play("book_select_dino");
        if (IsAlive) Freeze();
        else life = Run(Live());
    }

    async Flow Live()
    {
        hint.Enabled = false;
        sign.ScaleTo(1.12f, Beat).Ease(InOutSine).Swings();
        // Open and Freeze leave the speed at 0, at which the clip below would not advance.
        puppet!.Speed = 1;
        SoundManager.Instance.StopAllNarr();
        Sounds.Play($"book_{shown}");
        // Ties the guest to this block: its flow is disposed of as soon as clip and voice are both
        // over, even in the middle of a hop.
        using (Run(BeVisited()))
        {
            await All(puppet.Play("attack"), Sounds.Play($"narr_soundselect_{shown}"));
            heard.Add(shown);
        }
        // Cleared first, because Freeze stops whatever life holds, and that would be this very
        // flow.
        life = null;
        Freeze();
    }

    /// <summary>A picture again.</summary>
    void Freeze()
    {
        // Also called when nothing is alive, as by each Show. Until the first grown species has
        // been opened there is no puppet, and it ends early.
        life?.Stop();
        life = null;
        SoundManager.Instance.StopAllNarr();
        sign.KillTweens();
        sign.Scale = Vector2.One;
        hint.Enabled = true;
        if (puppet is null) return;
        puppet.Stop();
        puppet.Speed = 0;
    }

    /// <summary>Somebody who lives there, too, hops through the picture.</summary>
    async Flow BeVisited()
    {
        var guest = new Node("guest", -2, 0.1f) { new Sprite(new Picture("dinosaur/book/guest#" + Landscape).Trimmed()) { Order = 3, Pivot = new(0.5f) } }.Sized(0.6f);
        stage.Add(guest);
        try { await guest.JumpTo(new(2, 0.1f), 0.9f, 2.4f, 4); }
        finally { guest.Destroy(); }
    }

    // ---- who has not

    async Flow Shrug()
    {
        Sounds.Play("book_empty");
        // The bobbing of an earlier shrug may still go on and have moved it, so it is halted and
        // put back before it pops in again.
        nobody.KillTweens();
        (nobody.Position, nobody.Turn) = (nobodyAt, 0);
        await nobody.PopIn(1, 0.35f);
        await nobody.PunchTurn(12, 0.8f);
        nobody.Bob(0.25f, 0.8f);
    }
}
