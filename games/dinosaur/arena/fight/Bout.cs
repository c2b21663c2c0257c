namespace Lumipa.Dinosaur;

/// <summary>A whole fight without its pictures: the child's dinosaur at the left, the opponent at the right. Whoever is down first has lost.</summary>
public sealed class Bout(DinosaurData mine, DinosaurData other)
{
    readonly ArenaTables tables = ArenaTables.Instance;
    ArenaOpponent? mind;

    public Fighter Mine { get; } = Of(mine, isLeft: true);
    public Fighter Other { get; } = Of(other, isLeft: false);

    /// <summary>The opponent plays by itself.</summary>
    public bool IsOtherAwake { get; set; } = true;

    public bool IsOver => Mine.Status == Fighter.Deed.dead || Other.Status == Fighter.Deed.dead;
    public bool IsWon => Other.Status == Fighter.Deed.dead;

    static Fighter Of(DinosaurData data, bool isLeft) => new(ArenaTables.Instance.Dinosaurs[data.level - 1], Trick.Of(data.dinosaur), Front(data.dinosaur), isLeft) { StandsStill = true };

    /// <summary>How far the nose of a species is ahead of its feet.</summary>
    public static float Front(Species dinosaur) => dinosaur switch
    {
        Species.ankylo or Species.tricera or Species.stegosaur => 1.5f,
        Species.brachio or Species.ptera or Species.spino => 1.2f,
        _ => 1,
    };

    public void Walk(bool active) => Mine.StandsStill = Other.StandsStill = !active;

    /// <summary>The bell: both run, and the opponent plays by itself.</summary>
    public void Begin()
    {
        Walk(true);
        mind = new(Other, tables.Enemies[other.level - 1]);
    }

    public void Step()
    {
        if (!IsOver && IsOtherAwake) mind?.Step(Mine);
        Mine.Step(Other);
        Other.Step(Mine);
    }
}
