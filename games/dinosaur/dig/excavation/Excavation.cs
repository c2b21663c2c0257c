namespace Lumipa.Dinosaur;

/// <summary>The excavation: the site's own tool makes the stones ready, then the pickaxe breaks them, and each bone that is free leaps into the box.</summary>
public sealed class Excavation : Step
{
    static readonly Vector2 away = new(9, 0), waits = new(4.3f, -2.4f), crouching = new(0, -1.12f), standing = new(-0.62f, 0.1f);
    const int Dirty = 2, Low = 5;

    readonly StoneGrid grid = new();
    readonly Node ground = new("stones", 0, -0.08f);
    readonly List<BuriedBone> buried = [];
    readonly List<CrackingStone> stones = [];
    readonly DigBox box = new();
    readonly Node corner = new("corner") { new Anchor(Edge.Bottom, -4.3f, 0), new SortGroup { Order = Low } }, friends = new("friends", crouching.X, crouching.Y);
    BoneCloseUp closeup = null!;
    StoneDweller dweller = null!;
    SiteTool tool = null!;
    bool hasDweller = true, hasGems = true;
    Vector2? dwellerAt;

    public required Site Site { get; init; }
    public required GemCounter Gems { get; init; }

    public Crew Crew { get; } = new("explorer", 2.35f);
    public IReadOnlyList<CrackingStone> Stones => stones;

    protected override void OnCreate()
    {
        Add(new Node("place") { new Backdrop("dinosaur/dig/excavation/pit:" + Site.Name) { Order = -10 } });
        Add(ground);
        Lay();
        foreach (var (friend, name, x) in new[] { (Crew.Nuva, "nuva", -0.75f), (Crew.Diro, "diro", 0.75f) })
            friends.Add(new Node(name, x, 0) { friend, new Circle(0.6f) { Offset = new(0, 1.7f) }, new Ticklish(friend, $"volcano_1_{name}_joy") });
        corner.Add(friends);
        Add(corner);
        Add(new Node("tool") { (tool = Site.Tool(this)) });
        Add(new Node("animal") { (dweller = Site.Dweller()) });
        Add(new Node("box") { new Anchor(Edge.Bottom, 0.2f, 0.75f), box });
        Add(new Node("closeup") { (closeup = new() { Dig = this }) });
        Crew.Pastime = "idle";
    }

    /// <summary>The bones, of which the largest two are full of earth, then stones on them and beside them.</summary>
    void Lay()
    {
        var dinosaur = Journey.Instance.Dinosaur;
        var bones = DigBone.Of(dinosaur);
        var places = grid.LayBones(bones);
        foreach (var (i, place) in places.Index())
        {
            var item = new BuriedBone(dinosaur, bones[i], place, isDirty: i < Dirty);
            buried.Add(item);
            Put(item, place);
        }
        var laid = grid.LayStones(places, Site.IsSandy ? Dice.Pick(3, 4) : null);
        int[] order = [.. Enumerable.Range(0, laid.Count)];
        Dice.Shuffle(order);
        foreach (var (i, place) in laid.Index())
        {
            var stone = new CrackingStone(place, Site, isHard: order[i] < Site.Hard) { HidesBone = !Site.IsSandy && places.Any(bone => bone.Cells.Intersect(place.Cells).Any()) };
            stone.Hit += Answer;
            stones.Add(stone);
            Put(stone, place);
        }
    }

    void Put(Component item, CellGroup place)
    {
        var at = StoneGrid.Middle(place);
        ground.Add(new Node(item.GetType().Name, at.X, at.Y) { item });
    }

    protected override void OnEnable() => (Camera.Position, Camera.Node.Scale) = (Vector2.Zero, Vector2.One);

    public override async Flow Play()
    {
        FirebaseManager.Instance.SessionStart(Journey.Instance.Dinosaur + "_Dig");
        Sounds.Play(Site.Music(2));
        await tool.Use();
        await Break();
        await box.Come();
        StandUp(true);
        Crew.Diro.Play("cheer", loop: true);
        var praise = Run(Crew.Nuva.Say("narr_dion_16_volcano", "cheer"));
        await box.Show(Journey.Instance.Dinosaur);
        Sounds.Play("volcano_4_particle_03");
        Effects.Celebrate();
        await All(praise, Seconds(2));
    }

    /// <summary>Only the heads of the two look out of the corner, unless there is something to see from near by: then they stand beside it.</summary>
    public void StandUp(bool isUp)
    {
        corner.Get<SortGroup>()!.Order = isUp ? Shelf.Menu + 1 : Low;
        friends.MoveTo(isUp ? standing : crouching, 0.5f).Ease(OutBack);
    }

    /// <summary>What lies here hides them.</summary>
    public bool IsBeforeFriends(Vector2 place) => friends.ToLocal(place) is { X: < 2.6f, Y: < 2.2f };

    // ---- the pickaxe

    Tool pickaxe = null!;

    async Flow Break()
    {
        var arm = new Node("arm") { new Sprite("cast/things/pickaxe") { Order = Shelf.Held } };
        pickaxe = new() { Sound = ToolSounds.Of("volcano_4_pick"), StaysWhereDropped = true, ShowsWay = true, HeldSize = 1.1f };
        var digger = new Digger { Stones = stones, Wanted = OnBones, Arm = arm, Tip = new(-0.55f, 0.85f), ComesAnywhere = true };
        var handle = new Circle(0.65f) { Offset = new(0.05f, 0.1f) };           // all of it would keep the finger from the stones beside
        var node = new Node("pickaxe", waits.X, waits.Y) { pickaxe, digger, handle };
        node.Add(arm);
        Add(node.Hidden());
        Sounds.Play("narr_dion_14_volcano");
        await pickaxe.Come(away);
        WorkOn(pickaxe, digger);
        while (buried.Count > 0)
        {
            await Until(() => dwellerAt is not null || buried.Exists(IsFree));
            pickaxe.IsReady = false;                            // it steps back meanwhile
            pickaxe.Node.FadeTo(0, 0.2f);
            if (dwellerAt is { } stone)
            {
                dwellerAt = null;
                FirebaseManager.Instance.SessionStart(Journey.Instance.Dinosaur + "_CatchGame");
                await dweller.Come(stone);
            }
            else await TakeFree();
            pickaxe.Node.FadeTo(1, 0.2f);
            pickaxe.IsReady = true;
            WorkOn(pickaxe, digger);
        }
        await pickaxe.Leave(away);
    }

    /// <summary>A finger that is still down has the tool at once.</summary>
    internal static void WorkOn(Tool tool, Work work)
    {
        if (Pointer.IsDown && InputManager.Instance.Touched is null) tool.TakeHere(tool.Node.WorldPosition - work.Point);
    }

    /// <summary>All bones on which nothing lies any more leap into the box, one after another.</summary>
    public async Flow TakeFree()
    {
        while (buried.Find(IsFree) is { } bone)
        {
            buried.Remove(bone);
            Crew.LookAt(bone.Node.WorldPosition);
            Run(box.Come());                                    // while it shines
            await bone.GoInto(box, closeup);
            Run(Crew.Feel("joy_2", "clap"));
        }
        Run(box.Leave());                                       // stones may lie behind it
    }

    bool IsFree(BuriedBone bone) => grid.IsFree(bone.Place);
    IEnumerable<CrackingStone> On(BuriedBone bone) => stones.Where(s => !s.IsBroken && bone.Place.Cells.Intersect(s.Place.Cells).Any());
    IEnumerable<CrackingStone> OnBones() => buried.Select(On).OrderBy(on => on.Count()).SelectMany(on => on);

    /// <summary>All others hop with every blow, and the ground answers.</summary>
    void Answer(CrackingStone struck)
    {
        foreach (var stone in stones) if (stone != struck) stone.Hop();
        Camera.Shake(0.05f, 0.15f);
        Crew.LookAt(struck.Node.WorldPosition);
        if (!struck.IsBroken) return;
        grid.Uncover(struck.Place);
        if (buried.Exists(IsFree) || Surprise(struck.Node.WorldPosition, buried.Sum(b => On(b).Count()))) return;
        if (!buried.Exists(b => b.Place.Cells.Intersect(struck.Place.Cells).Any())) struck.Node.Add(new BehindStone(Site));
    }

    /// <summary>A stone that freed no bone may have hidden somebody, or five gems; each once, and the fewer stones are left the surer.</summary>
    bool Surprise(Vector2 stone, int left)
    {
        const int Few = 4, Luck = 20, Half = 50;
        int roll = Dice.Roll(100);
        if (left > Few && roll > Luck) return false;
        if (hasDweller && (left > Few || !hasGems || roll > Half)) (hasDweller, dwellerAt) = (false, stone);
        else if (hasGems && (!hasDweller || roll < Half))
        {
            hasGems = false;
            Run(Gems.Drop(5, stone));
        }
        else return false;
        return true;
    }
}
