namespace Lumipa.Dinosaur;

/// <summary>The laboratory: bones come onto the dinosaur's shadow, a potion turns them into an egg, and out of it comes a baby. Nuva and Diro take part in everything.</summary>
[Scene(Road.Laboratory)]
public class LaboratoryScene : ContentScene
{
    protected enum Part { Greeting, Potion, Egg }

    /// <summary>From back to front: the dark, what stands behind the pane, the brooder's head, the friends, the desk before them.</summary>
    internal const int Dark = 20, OnStage = 25, Head = 28, Friends = 30, Desk = 35;

    const float Tall = 2.95f, Touch = 0.8f, ShelvedSize = 0.82f, Aside = 0.7f;
    static readonly Vector2 beside = new(5.36f, -3.25f), around = new(3.3f, -2.85f), shelf = new(4.8f, 0.92f);

    readonly Backdrop room = new("dinosaur/lab/lab");
    Node? watched;
    int nods;

    protected override string Music => "bgm_lab";
    protected override void Leave() => new SceneChange { Scene = Road.Map, HasAdvert = true }.Start();

    /// <summary>Whose bones they are.</summary>
    public Species Dinosaur => Journey.Instance.Dinosaur;
    public Brooder Brooder { get; } = new();
    public Crew Crew { get; } = new("lab", Tall) { Pastime = "idle" };

    /// <summary>The pipe through which the potion runs into the brooder.</summary>
    public IReadOnlyList<Vector2> Pipe { get; } = Curve.Through(new(4.8f, 2.6f), new(4.68f, 2.94f), new(4.3f, 3.02f), new(3.83f, 2.82f), new(3.64f, 2.32f), new(3.41f, 1.83f), new(3, 1.68f)).Points;

    /// <summary>What it begins with.</summary>
    protected virtual Part First => Part.Greeting;

    protected override void Build()
    {
        Add(new Node("place") { room });
        Add(new Node("dusk") { Dusk });
        Brooder.Face.Watches = () => Watched;
        Add(new Node("brooder") { Brooder });
        foreach (var (friend, name) in new[] { (Crew.Diro, "diro"), (Crew.Nuva, "nuva") })
            Add(new Node(name) { friend, new SortGroup { Order = Friends }, new Circle(Touch) { Offset = new(0, Tall / 2) }, new Ticklish(friend, $"lab_1_{name}_joy") }.Hidden());
    }

    protected override async Flow Play()
    {
        var body = new BoneShadow(Dinosaur);
        Brooder.Stage.Add(new Node("dinosaur") { body, new SortGroup { Order = OnStage } });
        Brooder.MakeRoom(body.Height);
        var (greeting, puzzle, potion) = (new LabGreeting(this), new BonePuzzle(this) { Body = body }, new PotionMaking(this));
        var egg = new EggStep(this) { Body = body, Flask = potion.Flask };
        Add(new Node("greeting") { greeting });
        Add(new Node("puzzle") { puzzle });
        Add(new Node("potion") { potion, new SortGroup { Order = Shelf.Menu } });
        Add(new Node("egg") { egg });
        if (First == Part.Greeting && !puzzle.IsDone)
        {
            await greeting.Play();
            await puzzle.Play();
        }
        else
        {
            Crew.Nuva.Node.Active = Crew.Diro.Node.Active = true;
            body.Complete();
        }
        if (First == Part.Egg) await potion.Skip();
        else await potion.Play();
        await egg.Play();
        Leave();
    }

    protected override void OnUpdate() => Crew.LookAt(Watched);

    // ---- what the friends do meanwhile

    /// <summary>What the child has in its hand: all eyes are on it.</summary>
    public void Watch(Node? thing) => watched = thing;
    public Vector2? Watched => watched is { IsDestroyed: false } thing ? thing.WorldPosition : null;

    /// <summary>Something has worked: one of them is glad, in turn, and the brooder is always.</summary>
    public void Nod()
    {
        Brooder.Face.Feel("happy", "laugh", 0.9f);
        var (friend, clip) = nods++ % 2 == 0 ? (Crew.Nuva, "yes") : (Crew.Diro, "clap");
        friend.Play(clip);
    }

    /// <summary>Something cracks.</summary>
    public void Gasp()
    {
        Brooder.Face.Feel("wide", "oh", 0.8f);
        Run(Crew.Feel("surprise", "nervous"));
    }

    /// <summary>To both sides of the workbench, which lies over everything.</summary>
    public void StandBeside() => StandApart(beside, Shelf.Menu + 1);

    /// <summary>To both sides of the brooder.</summary>
    public void StandAround() => StandApart(around, Friends);

    /// <summary>Something turns beside Diro: he keeps his cheek out of its way until it is over.</summary>
    public void MakeWay(bool isTurning) => Run(Hop(Crew.Diro.Node, around - new Vector2(isTurning ? Aside : 0, 0), Friends));

    void StandApart(Vector2 place, int order)
    {
        Sounds.Play("lab_1_nuva_jump");
        Run(Hop(Crew.Nuva.Node, place * new Vector2(-1, 1), order));
        Run(Hop(Crew.Diro.Node, place, order));
    }

    async Flow Hop(Node friend, Vector2 place, int order)
    {
        const float Far = 1.6f, Each = 0.28f;
        friend.Get<SortGroup>()!.Order = order;
        int times = Math.Max(1, (int)(Vector2.Distance(friend.Position, place) / Far));
        for (int i = 1; i <= times; i++) After(Each * i, () => Sounds.Play("lab_1_nuva_footstep"));
        await friend.JumpTo(place, 0.4f, Each * times, times);
        friend.Squash(0.08f);
    }

    // ---- what the room does

    /// <summary>The bottle hops onto the shelf, below the brooder's pipe.</summary>
    public async Flow Shelve(Flask flask)
    {
        flask.Node.ScaleTo(ShelvedSize, 0.7f);
        await flask.Node.JumpToWorld(shelf + new Vector2(0, ShelvedSize * Flask.Foot), 1.2f, 0.7f);
        Sounds.Play("lab_3_examiner_put");
        flask.Node.Squash(0.1f);
    }

    /// <summary>Empty, it hops off, and nobody looks at it any more.</summary>
    public static async Flow SendOff(Flask flask)
    {
        Sounds.Play("lab_4_examiner_remove");
        await flask.Node.JumpToWorld(new(9, 0), 1.6f, 0.9f);
        flask.Node.Active = false;
    }

    /// <summary>Dark but for the egg and those who stand round it.</summary>
    public Dusk Dusk { get; } = new() { Order = Dark, Depth = 0.55f };

    /// <summary>All that stands loosely hops.</summary>
    public void Rattle(float height)
    {
        foreach (var thing in room.Node.Children.Where(c => !c.Name.EndsWith("_layer", StringComparison.Ordinal))) thing.JumpTo(Vector2.Zero, height, 0.18f);
    }

    /// <summary>So loud is somebody: they hold their cheeks and slide away.</summary>
    public void BeBlownAway(float seconds)
    {
        const float Way = 0.5f;
        Brooder.Face.Feel("ouch", "wail", seconds);
        Brooder.Effort = 1;
        Run(Crew.Feel("scream", "scream"));
        foreach (var (friend, way) in new[] { (Crew.Nuva, -Way), (Crew.Diro, Way) })
            friend.Node.Animate().MoveBy(new Vector2(way, 0), 0.15f).Wait(seconds - 0.2f).MoveBy(new Vector2(-way, 0), 0.5f);
    }
}

/// <summary>The potion and what comes of it.</summary>
[Scene("_potion")]
public sealed class PotionScene : LaboratoryScene { protected override Part First => Part.Potion; }

/// <summary>The egg alone.</summary>
[Scene("_hatching")]
public sealed class HatchingScene : LaboratoryScene { protected override Part First => Part.Egg; }
