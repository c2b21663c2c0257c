namespace Lumipa.Birthday;

/// <summary>The robot gets his hands, wings, something to hold and a badge. He sleeps until all of it is there; then he opens his eyes.</summary>
[Scene("Birthday_RobotDeco")]
public sealed class RobotDecoScene : WorkScene
{
    /// <summary>One unit of his drawing in those of his node.</summary>
    const float Drawn = Workshop.PictureSize * 4 / Workshop.Tall;
    const float WingSize = 1.24f;
    static readonly Color cards = Color.FromHex("#BFE3EE");
    static readonly Vector2 place = new(-0.35f, Workshop.Floor), back = At(300, 462), hand = At(138, 600), chest = At(300, 486);

    readonly RobotDone robot = new() { IsBeingMade = true };
    readonly Node body;
    readonly Dusk dusk = new() { Order = Shelf.Scene + 3 };
    readonly HandPopup hands = new();
    readonly DecoBar wings, things, badges;

    public RobotDecoScene()
    {
        body = new Node("robot", place.X, place.Y) { new SortGroup { Order = Shelf.Scene + 5 }, robot }.Sized(Workshop.Tall / 4);
        wings = Bar(RobotDone.Wings, Wing, new Box(3.6f, 3) { Offset = back }, BothWings, GetWings, kind => Made.robotWing = kind);
        things = Bar(RobotDone.Things, Thing, new Box(2.2f, 2.6f) { Offset = hand }, Thing, Take, kind => Made.robotWeapon = kind);
        badges = Bar(RobotDone.Badges, Badge, new Box(2, 2) { Offset = chest }, Badge, Pin, kind => Made.robotLogo = kind);
    }

    static PartyRecord Made => PartyData.Instance.saveData;

    protected override string Music => "bgm_robot";
    protected override (Vector2 Foot, int Order) FriendPlace => Workshop.Friend;
    protected override Vector2 Heart => place + new Vector2(0, 2.8f);

    /// <summary>A point of his drawing, seen from his node.</summary>
    static Vector2 At(float x, float y) => new Vector2(x - 300, 850 - y) / 100 * Drawn;

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop(Workshop.Art + "workshop") });
        Add(new Node("dusk") { dusk });
        Add(body);
        foreach (var bar in new[] { wings, things, badges }) Add(new Node("bar") { bar });
        Add(new Node("hands") { new SortGroup { Order = Shelf.Held }, hands });
    }

    // ---- what there is to choose

    /// <summary>What is tried on is shown at once; it is kept when the child says yes.</summary>
    DecoBar Bar(string[] kinds, Func<int, Node> look, Shape area, Func<int, Node> preview, Action<int> show, Action<int> keep)
    {
        var bar = new DecoBar
        {
            Goods = new() { Count = kinds.Length, Look = i => look(i).Sized(Workshop.PictureSize), Cards = cards }, Sound = ToolSounds.OfBar("robot_3", "robot_3_sticker"), StickSound = "robot_3_sticker_stick",
            Places = () => [new(body, area)], Put = pick => show(pick.Item), Preview = i => Pale(preview(i), area.Offset, Drawn),
        };
        bar.Chosen += () => keep(bar.Last);
        return bar;
    }

    /// <summary>The bar has one of each pair: so it is large enough to be known.</summary>
    static Node Wing(int kind) => new Node("wing") { new Sprite(WingOf(kind).Trimmed()) { Pivot = new(0.5f) } }.Sized(WingSize);

    static Node BothWings(int kind) => new("wings")
    {
        new Node("left", -0.38f, 0) { new Sprite(WingOf(kind)) { Order = -1 } }.Sized(WingSize), new Node("right", 0.38f, 0) { new Sprite(WingOf(kind)) { FlipX = true, Order = -1 } }.Sized(WingSize),
    };

    static Picture WingOf(int kind) => "birthday/common/robot_wing:" + RobotDone.Wings[kind];
    static Node Thing(int kind) => new("thing") { new Sprite("birthday/common/robot_thing:" + RobotDone.Things[kind]) };
    static Node Badge(int kind) => new("badge") { new Sprite("birthday/common/robot_badge:" + RobotDone.Badges[kind]) };

    void GetWings(int kind)
    {
        robot.GetWings(kind);
        Answer(back, 2.6f, "surprise");
    }

    void Take(int kind)
    {
        robot.Take(kind);
        Answer(hand, 1.2f, "laugh");
    }

    void Pin(int kind)
    {
        robot.Pin(kind);
        Answer(chest, 0.8f, "clap");
    }

    /// <summary>It goes through all of him, and the friend has something to say.</summary>
    void Answer(Vector2 at, float size, string clip)
    {
        body.Squash(0.05f);
        Effects.Play(Effects.Sparkle(size: size), body.ToWorld(at));
        Onlooker.Friend.Do(clip);
    }

    // ---- the course of events

    protected override async Flow Play()
    {
        Sleep();
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = () => Heart;
        Sounds.Play("robot_2_particle_01");
        Effects.Play(Effects.Sparkle(size: 3, rim: new(0, 1.2f)), Heart);
        Onlooker.Cheer();
        await Seconds(1.8f);
        await hands.Play();
        await GetHands();
        Sounds.Play("narr_birthday_73");
        foreach (var bar in new[] { wings, things, badges })
        {
            await Do(bar);
            await Seconds(0.5f);
        }
        await Finish("narr_birthday_74", Wake);
    }

    void Sleep()
    {
        robot.Body.Speed = 0.5f;
        robot.Body.Mood("closed", "smile");
    }

    async Flow GetHands()
    {
        robot.GetHands();
        body.Squash(0.05f);
        Sounds.Play("robot_2_paricle");
        foreach (string bone in new[] { "hand_l", "hand_r" }) Effects.Play(Effects.Sparkle(size: 0.9f), robot.Body.Bone(bone).WorldPosition);
        Onlooker.Cheer();
        await Seconds(1.2f);
    }

    /// <summary>It hums in him and the light goes down. One eye, the other one, both: and the first thing he sees is the child.</summary>
    async Flow Wake()
    {
        Onlooker.Friend.Do("marvel");
        Sounds.Play("robot_3_wake");
        dusk.Fall(0.6f);
        for (int i = 0; i < 3; i++)
        {
            Effects.Play(Effects.Ring(Paint.Yellow, 1 + 0.5f * i), body.ToWorld(chest));
            body.Squash(0.02f + 0.01f * i);
            await Seconds(0.36f);
        }
        foreach (var (look, seconds) in new[] { ("left_open", 0.45f), ("closed", 0.16f), ("right_open", 0.45f), ("closed", 0.24f) })
        {
            robot.Body.Mood(look, "smile");
            await Seconds(seconds);
        }
        robot.Body.Speed = 1;
        robot.Body.Mood();
        dusk.Lift(0.15f);
        Sounds.Play("robot_3_hello");
        Effects.Play(Effects.Burst(Paint.Yellow, 1.6f), body.ToWorld(chest), Shelf.Scene + 4);
        await robot.Body.Play("surprise");
        robot.Body.Play("wave", loop: true);
        Onlooker.Answer("wave", "joy_02");
        await Seconds(2);
        robot.Body.Play("dance", loop: true);
    }
}
