/*
 * Plays the excavation from laying out bones and stones to the final cheer. OnCreate builds the
 * scene and Lay fills the grid; Play then runs CoolDown, Break and the show of the full box, one
 * after the other. During Break, blows reach Answer through each stone's Hit event; it uncovers
 * cells in the grid and may call Surprise. The loop in Break watches the results, buried and
 * enemyAt, and plays one bone or one enemy at a time with the pickaxe put away.
 */
namespace Lumipa.Dinosaur;

/// <summary>The excavation: glowing stones are blown cool, then the pickaxe breaks them, and each bone that is free leaps into the box.</summary>
public sealed class DigDig : Step
{
    static readonly Vector2 away = new(9, 0), waits = new(4.3f, -2.7f);
    const int Hard = 4, Dirty = 2;

    readonly DigGrid grid = new();
    readonly Node ground = new("stones", 0, -0.08f);
    readonly List<DigBoneItem> buried = [];
    readonly List<DigStoneItem> stones = [];
    readonly DigBox box = new();
    DigPopupBone closeup = null!;
    DigEnemyInStone enemy = null!;
    readonly Crew crew = new("explorer", 2.35f);
    bool hasEnemy = true, hasGems = true;
    /// <summary>
    /// Where the enemy is to come out, or null. Surprise sets it, and the loop in Break takes it up
    /// and clears it.
    /// </summary>
    Vector2? enemyAt;

    public required Site Site { get; init; }
    public required GemUI Gems { get; init; }

    protected override void OnCreate()
    {
        Add(new Node("place") { new Backdrop($"dinosaur/dig/excavation/{Site.Name}_pit") { Order = -10 } });
        Add(ground);
        Lay();
        Add(new Node("friends") { new Anchor(Edge.Bottom, -4.3f, 0), new Node("nuva", -0.75f, -1.15f) { crew.Nuva }, new Node("diro", 0.75f, -1.25f) { crew.Diro } });
        Add(new Node("animal") { (enemy = new() { Site = Site }) });
        Add(new Node("box") { new Anchor(Edge.Bottom, 0.2f, 0.75f), box });
        Add(new Node("closeup") { (closeup = new() { Site = Site }) });
        crew.Pastime = "idle";
    }

    /// <summary>The bones, of which the largest two are full of earth, then stones on them and beside them; four are hard.</summary>
    void Lay()
    {
        var dinosaur = Journey.Instance.Dinosaur;
        var bones = DigBone.Of(dinosaur);
        var places = grid.SetBatchBone(bones);
        // Places and bones share their index, so the order in which DigBone.Of gives the bones
        // decides which two are dirty.
        foreach (var (i, place) in places.Index())
        {
            var item = new DigBoneItem(dinosaur, bones[i], place, isDirty: i < Dirty);
            buried.Add(item);
            Put(item, place);
        }
        var laid = grid.SetBatchStone(places);
        // A shuffled row of all indices makes exactly four stones hard: among ten, those that drew
        // 0, 1, 2 or 3. With four stones or fewer, all are hard.
        int[] order = [.. Enumerable.Range(0, laid.Count)];
        Dice.Shuffle(order);
        foreach (var (i, place) in laid.Index())
        {
            var stone = new DigStoneItem(place, Site, isHard: order[i] < Hard);
            stone.Hit += Answer;
            stones.Add(stone);
            Put(stone, place);
        }
    }

    void Put(Component item, BatchGridData place)
    {
        var at = DigGrid.Middle(place);
        ground.Add(new Node(item.GetType().Name, at.X, at.Y) { item });
    }

    protected override void OnEnable() => (Camera.Position, Camera.Node.Scale) = (Vector2.Zero, Vector2.One);

    public override async Flow Play()
    {
        Sounds.Play(Site.Music(2));
        await CoolDown();
        await Break();
        await box.Come();
        await box.Show(Journey.Instance.Dinosaur);
        Sounds.Play("volcano_4_particle_03");
        Effects.Celebrate();
        foreach (var friend in (Puppet[])[crew.Nuva, crew.Diro]) friend.Node.MoveY(0.1f, 0.5f).Ease(OutBack);
        crew.Diro.Play("cheer", loop: true);
        // Lasts at least three seconds, and longer if the spoken line does.
        await All(crew.Nuva.Say("narr_dion_16_volcano", "cheer"), Seconds(3));
    }

    // ---- cold air

    async Flow CoolDown()
    {
        var wind = new Node("wind", -0.85f, 0.62f) { new Particles(new() { Pictures = ["cast/things/fx/puff", "cast/things/fx/flake"], Rate = 34, Angle = (118, 158), Speed = (3, 5), Life = (0.3f, 0.55f), Size = (0.25f, 0.6f), Spin = (-90, 90), Spread = new(0.3f), Colors = [Paint.White.Fade(0.85f), Paint.Sky] }) };
        var blower = new Tool { Sound = ToolSounds.Of("volcano_3_cooler"), StaysWhereDropped = true, ShowsWay = true };
        var blow = new Rub { Spots = [.. stones.Select(s => s.Heat)], WorksWhileStill = true, ComesAnywhere = true, Tip = new Circle(0.9f) { Offset = new(-0.95f, 0.75f) }, Noise = "volcano_3_cooler", Splash = wind };
        var node = new Node("blower", waits.X, waits.Y) { blower, blow, new Circle(0.9f), new Sprite("dinosaur/dig/excavation/blower") { Order = Shelf.Held } };
        Add(node.Hidden());
        Sounds.Play("narr_dion_13");
        await blower.Come(away);
        await blow.UntilFinished();
        Run(crew.Feel("clap", "joy_2"));
        await blower.Leave(away);
    }

    // ---- the pickaxe

    Tool pickaxe = null!;

    async Flow Break()
    {
        var arm = new Node("arm") { new Sprite("cast/things/pickaxe") { Order = Shelf.Held } };
        pickaxe = new() { Sound = ToolSounds.Of("volcano_4_pick"), StaysWhereDropped = true, ShowsWay = true, HeldSize = 1.1f };
        var digger = new Digger { Stones = stones, IsWanted = LiesOnBone, Arm = arm, Tip = new(-0.55f, 0.85f), ComesAnywhere = true };
        var handle = new Circle(0.65f) { Offset = new(0.05f, 0.1f) };           // all of it would keep the finger from the stones beside
        var node = new Node("pickaxe", waits.X, waits.Y + 0.3f) { pickaxe, digger, handle };
        node.Add(arm);
        Add(node.Hidden());
        Sounds.Play("narr_dion_14_volcano");
        await pickaxe.Come(away);
        DigOn(digger);
        // Only bones count: the step goes on when the last one is in the box, even if stones are
        // left.
        while (buried.Count > 0)
        {
            await Until(() => enemyAt is not null || buried.Exists(IsFree));
            // No new blow should fall while a bone or the enemy has the scene, since blows change
            // the grid and may set enemyAt.
            pickaxe.IsReady = false;                            // it steps back meanwhile
            pickaxe.Node.FadeTo(0, 0.2f);
            // The enemy goes first; a bone that is free as well is taken in the next round.
            if (enemyAt is { } stone) await enemy.Come(stone);
            else await Take(buried.First(IsFree));
            // Left set, it would wake the loop again at once and bring the enemy a second time.
            enemyAt = null;
            pickaxe.Node.FadeTo(1, 0.2f);
            pickaxe.IsReady = true;
            DigOn(digger);
        }
        await pickaxe.Leave(away);
    }

    /// <summary>A finger that is still down has it again at once.</summary>
    void DigOn(Digger digger)
    {
        // Does nothing if the finger is up or already holds something else.
        if (Pointer.IsDown && InputManager.Instance.Touched is null) pickaxe.TakeHere(pickaxe.Node.WorldPosition - digger.Point);
    }

    async Flow Take(DigBoneItem bone)
    {
        // Taken out before the first wait, so that neither the loop nor LiesOnBone counts this
        // bone any more.
        buried.Remove(bone);
        crew.LookAt(bone.Node.WorldPosition);
        await box.Come();
        await bone.OnGetItem(box, closeup);
        Run(crew.Feel("joy_2", "clap"));
        // Not awaited, so digging goes on while the box leaves; the next bone calls it back with
        // Come.
        Run(box.Leave());                                       // stones may lie behind it
    }

    bool IsFree(DigBoneItem bone) => grid.IsFree(bone.Place);
    /// <summary>
    /// One shared cell is enough, so a wide stone counts even if only one end of it covers the
    /// bone. Bones already taken no longer count.
    /// </summary>
    bool LiesOnBone(DigStoneItem stone) => buried.Exists(b => b.Place.Cells.Intersect(stone.Place.Cells).Any());

    /// <summary>All others hop with every blow, and the ground answers.</summary>
    void Answer(DigStoneItem struck)
    {
        foreach (var stone in stones) if (stone != struck) stone.Hop();
        Camera.Shake(0.05f, 0.15f);
        crew.LookAt(struck.Node.WorldPosition);
        if (!struck.IsBroken) return;
        // The grid must know of the gap before IsFree is asked below, or a bone freed by this very
        // blow would be missed.
        grid.Uncover(struck.Place);
        // A surprise comes only while no bone is free, so it doesn't compete with one for the
        // scene. The stone may still have lain on a bone that others cover. The count is of
        // unbroken stones over bones not yet taken.
        if (!buried.Exists(IsFree)) Surprise(struck.Node.WorldPosition, stones.Count(s => !s.IsBroken && LiesOnBone(s)));
    }

    /// <summary>A stone that hid no bone may have hidden somebody, or five gems; each once, and the fewer stones are left the surer.</summary>
    void Surprise(Vector2 stone, int left)
    {
        const int Few = 4, Luck = 20, Half = 50;
        int roll = Dice.Roll(100);
        // With more than Few stones left, only a roll up to 20 goes on: at 6 left, 15 passes and
        // 35 ends here. With 4 or fewer, each roll passes.
        if (!hasEnemy && !hasGems || left > Few && roll > Luck) return;
        // While many stones are left, the enemy comes before the gems. Later the roll chooses if
        // both remain: 70 brings the enemy, 35 the gems. If only one remains, the roll no longer
        // matters here.
        if (hasEnemy && (left > Few || !hasGems || roll > Half)) (hasEnemy, enemyAt) = (false, stone);
        else if (hasGems && (!hasEnemy || roll < Half))
        {
            // Cleared before the drop starts, so a later blow can't drop them again.
            hasGems = false;
            Run(Gems.Drop(5, stone));
        }
    }
}
