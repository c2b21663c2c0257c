namespace Lumipa.Birthday;

/// <summary>A machine full of robots: heads, bodies and legs whirl past, and the child slides each row until it likes the one in the middle.</summary>
[Scene("Birthday_RobotSlide")]
public sealed class RobotSlideScene : WorkScene
{
    readonly CheckBox check = new();
    readonly SlideRow[] rows;

    public RobotSlideScene() => rows = [Row(0, 3.14f, 5.3f), Row(1, 1.38f, 3.14f), Row(2, 0, 1.38f)];

    static SlideRow Row(int row, float foot, float top) => new() { Row = row, Reach = (foot, top), Size = Workshop.PictureSize };

    protected override string Music => "bgm_robot";
    protected override (Vector2 Foot, int Order) FriendPlace => Workshop.Friend;

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop(Workshop.Art + "mixer") });
        // Heads stand in front of bodies, bodies in front of legs.
        foreach (var (i, row) in rows.Index().Reverse()) Add(new Node("row", 0, Workshop.Floor) { new SortGroup { Order = Shelf.Scene + 5 - i }, row });
        Add(new Node("check at the edge") { new Anchor(Edge.BottomRight, -0.9f, 0.9f), new Node("check") { check } });
        foreach (var row in rows)
        {
            row.Slid += Admire;
            row.Slid += _ => Ask();
        }
    }

    protected override async Flow Play()
    {
        await ScreenEffectManager.Instance.Extension.FadeOut();
        Onlooker.LooksAt = () => new(0, 0);
        using (Run(Tell("narr_birthday_67_robot", "narr_birthday_72")))
        {
            await Whirl();
            foreach (var row in rows) row.IsReady = true;
            await Until(() => check.IsCheck);
        }
        foreach (var row in rows) row.IsReady = false;
        PartyData.Instance.saveData.robotParts = [.. rows.Select(r => r.Chosen)];
        await Seconds(0.5f);
        Sounds.Play("robot_1_particle");
        Effects.Play(Effects.Sparkle(size: 3, rim: new(0, 1.4f)), new(0, 0.2f));
        foreach (var row in rows) row.Clack();
        Onlooker.Cheer();
        rows[0].Run(rows[0].Peep(3));
        await Seconds(1.6f);
        await GoOn();
    }

    /// <summary>Three colours that differ; the rows stop one after the other, from above.</summary>
    async Flow Whirl()
    {
        var colours = Enumerable.Range(0, RobotDone.Colours.Length).ToList();
        Dice.Shuffle(colours);
        await All(Stop(0, colours[0], -1, 2.4f), Stop(1, colours[1], 1, 2.7f), Stop(2, colours[2], -1, 3));
        Admire(rows[0]);
    }

    async Flow Stop(int row, int colour, int way, float seconds)
    {
        await rows[row].Whirl(colour, way, seconds);
        Sounds.Play("robot_1_slot_put");
        Onlooker.Start();
    }

    /// <summary>He sits together anew: it runs through him from the row that moved, and his head looks what it got.</summary>
    void Admire(SlideRow moved)
    {
        int from = Array.IndexOf(rows, moved);
        for (int i = 0; i < rows.Length; i++)
            if (i != from) After(0.24f + 0.07f * Math.Abs(i - from), rows[i].Clack);
        After(0.3f, () => rows[0].Run(rows[0].Peep()));
    }

    void Ask()
    {
        check.Come();
        foreach (var row in rows) row.Beckons = false;
    }
}
