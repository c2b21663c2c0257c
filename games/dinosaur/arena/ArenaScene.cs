/*
 * Carries one wrestling round from the empty ring to the way back to the park. The constructor
 * gives the same stage name and crowd to the ring, and the ring to the selection, so that they
 * share one state; Build then hangs them into the scene. Play sets the order, and each step leans
 * on the one before: the announcement reads the dinosaur that the selection has put into the ring,
 * and the fight needs what arena.Prepare sets up during the announcement.
 */
namespace Lumipa.Dinosaur;

/// <summary>Stadium, town square and beach take turns. Here two friends wrestle: a child chooses who, both are announced, they run at each other, and whoever wins dances.</summary>
[Scene(Road.Arena)]
public sealed class ArenaScene : ContentScene
{
    readonly string stage = Stages.Next;
    readonly Crowd crowd;
    readonly ArenaOpening opening = new();
    readonly Arena arena;
    readonly ArenaSelect select;

    public ArenaScene()
    {
        crowd = new(stage);
        arena = new() { Crowd = crowd, Stage = stage };
        select = new() { Arena = arena };
    }

    protected override string Music => "bgm_arena_01";
    protected override void Leave()
    {
        FirebaseManager.Instance.ContentsPlaytime();
        SceneChange.To(Road.Park);
    }

    protected override IEnumerable<(Picture Look, Action Act)> Helpers => DinosaurHelpers.InArena(arena);

    public Arena Arena => arena;

    /// <summary>Three grown dinosaurs, one of each level.</summary>
    protected override void Prepare()
    {
        var all = Herd.Instance.All;
        if (all.Exists(d => !d.IsBaby)) return;
        // Id and level are worked out before Add, so each counts from the herd so far: counts 0,
        // 1, 2 give levels 1, 2, 3, and one baby already there gives 2, 3, 1.
        foreach (var kind in new[] { Species.tyranno, Species.tricera, Species.spino }) all.Add(new() { id = all.Count + 1, dinosaur = kind, level = 1 + all.Count % 3 });
    }

    protected override void Build()
    {
        Add(new Node("place") { new Backdrop("dinosaur/arena/" + stage) { IsTravelled = true, Order = Crowd.Order - 1, FrontFrom = "wall", FrontOrder = Crowd.Order + 1 } });
        Add(new Node("crowd") { crowd });
        Add(new Node("arena") { arena });
        Add(new Node("select") { select });
        Add(new Node("opening") { opening });
        if (Game.Current.Options.IsDeveloper) Add(new Node("deeds") { new Anchor(Edge.Top, 0, -1.3f), new ArenaDeeds(arena) });
    }

    protected override async Flow Play()
    {
        arena.Enter(!ArenaTutorial.IsLearnt() ? new() { dinosaur = Species.stegocera, level = 1 } : Opponent(), isLeft: false);
        await select.Choose();
        await opening.Announce(arena.Mine!.Data, arena.Other!.Data, meanwhile: arena.Prepare);
        Journey.Instance.Returns = Herd.Instance.Strongest(arena.Mine!.Data.dinosaur);
        await arena.Fight();
        Exit.Active = false;
        await arena.End();
        Leave();
    }

    static DinosaurData Opponent()
    {
        int best = Herd.Instance.All.Select(d => d.level).Append(1).Max();
        // Append(1) keeps best at 1 or more even for an empty herd, so the index starts at 0; a
        // best level of 3 reads row 2.
        return new() { dinosaur = Dice.Pick(Enum.GetValues<Species>()), level = ArenaTables.Instance.Balance[best - 1].GetLevel() };
    }
}
