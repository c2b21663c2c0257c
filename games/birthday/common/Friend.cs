namespace Lumipa.Birthday;

/// <summary>One of the nine who come to birthdays, by his number. The first five have birthdays themselves. He stands on his node and looks where something happens.</summary>
public sealed class Friend : Component
{
    public const int Nuva = 0, Hosts = 5, Pella = 7, Vimmo = 8;
    const float FaceHeight = 0.7f, HatOverBone = 0.2f, GuestHat = 0.22f;
    static readonly string[] names = ["nuva", "bimo", "tovu", "wumwum", "diro", "ivko", "zett", "pella", "vimmo"];

    bool laughedLast;

    public Friend(int number, float height)
    {
        Name = names[number];
        Body = new(Name) { Height = height };
    }

    public static int Count => names.Length;
    public static string NameOf(int number) => names[number];

    public string Name { get; }
    public Puppet Body { get; }

    public event Action? Tapped;

    /// <summary>What he looks at; without it he looks where his movement does.</summary>
    public Func<Vector2>? LooksAt { get; set; }

    /// <summary>The middle of his face in the scene.</summary>
    public Vector2 Face => Node.ToWorld(new(0, Body.Height!.Value * FaceHeight));

    /// <summary>He stands at the right and turns to the left.</summary>
    public bool IsMirrored { get; init; }

    protected override void OnCreate()
    {
        if (IsMirrored) Node.Scale.X *= -1;
        Node.Add(Body);
        Node.Add(new Node("eyes", 0, Body.Height!.Value * FaceHeight) { new Gaze(Body) { At = () => LooksAt?.Invoke() } });
        Node.Add(new Box(1.5f, Body.Height!.Value) { Offset = new(0, Body.Height!.Value / 2) });
        var touch = new Ticklish("");
        touch.Tickled += Laugh;
        touch.Tickled += () => Tapped?.Invoke();
        Node.Add(touch);
    }

    /// <summary>With two laughs in turn, and not again before it is over. Whoever is busy only giggles.</summary>
    void Laugh()
    {
        if (Body.Clip is "laugh" or "joy") return;
        laughedLast = !laughedLast;
        Sounds.Play($"contents_2_{Name}_joy_0{(laughedLast ? 2 : 1)}");
        if (Body.Clip is not ("idle" or "idle_2")) return;
        Body.Play(laughedLast ? "laugh" : "joy");
        Live();
    }

    /// <summary>The calm idle takes long, so a lively round comes in between.</summary>
    public void Live()
    {
        Body.Queue("idle_2");
        Body.Queue("idle", loop: true);
    }

    /// <summary>Does one thing and lives on.</summary>
    public Playing Do(string clip)
    {
        var playing = Body.Play(clip);
        Live();
        return playing;
    }

    /// <summary>What a birthday child can be dressed in.</summary>
    public static readonly string[] Outfits = ["casual", "clown", "dress", "fruit", "pop", "animal"];

    /// <summary>An outfit that is unknown is the first.</summary>
    public void PutOn(int outfit) => Body.Skin = Outfits[outfit >= 0 && outfit < Outfits.Length ? outfit : 0];

    /// <summary>The hat that was made for him; it moves with his head.</summary>
    public Node Wear(DoneItem hat) => Wear(hat, hat.TableSize);

    /// <summary>A small one of plain paper, as guests wear.</summary>
    public Node Wear(Picture paper) => Wear(new Sprite(paper), GuestHat);

    Node Wear(Component hat, float size)
    {
        var place = new Node("hat", 0, HatOverBone) { hat }.Sized(size * Body.Height!.Value / 3.4f).Turned(-5);
        Body.Bone("hat").Add(place);
        return place;
    }
}
