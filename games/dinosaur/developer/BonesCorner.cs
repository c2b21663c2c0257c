/*
 * Lays the bones of a chosen species into a fresh StoneGrid, covers them with stones and draws the
 * result anew on the ground. Lay keeps the grid, the bones' places and the stones in fields,
 * always from the same laying. Try reads them to compare the counts and to uncover the bones
 * again.
 */
using Shell;
namespace Lumipa.Dinosaur;

/// <summary>How the bones of a species lie in the ground, and which stones cover them: each cell bears its row and its column.</summary>
public sealed class BonesCorner : Corner
{
    const float Size = 0.76f, Glass = 0.4f;
    readonly HeadsRow heads = new();
    readonly Node ground = new Node("ground", 0, 0.15f).Sized(Size);
    CellGroup[] bones = [];
    StoneGrid grid = new();
    List<CellGroup> stones = [];

    public override string Title => "StoneGrid, DigBone";
    public override string Task => "A head lays its bones anew, with the stones of its place";

    protected override void Build()
    {
        Add(new Node("heads", 0, -2.35f) { heads });
        Add(ground);
        heads.Chosen += Lay;
        Lay(Species.ankylo);
    }

    void Lay(Species kind)
    {
        var site = Site.Of(kind);
        var all = DigBone.Of(kind);
        (grid, bones) = (new(), []);
        // Bones go before stones, as LayStones needs their places. The order counts as well: Zip
        // below pairs the first bone with the first place, and so on.
        bones = grid.LayBones(all);
        stones = grid.LayStones(bones, site.IsSandy ? 3 : null);
        ground.Clear();
        ground.Add(new Node("cells") { new Drawing(StoneGrid.Columns * StoneGrid.Cell, StoneGrid.Rows * StoneGrid.Cell, DrawCells) { Order = -3 } });
        foreach (var (bone, place) in all.Zip(bones)) Put(new BuriedBone(kind, bone, place, isDirty: false), place);
        foreach (var place in stones) Put(new CrackingStone(place, site, isHard: false), place).Alpha = Glass;
        // Each label gets a group of a single cell, so Put sets it on the middle of just that
        // cell; row 0, column 2 reads "0_2".
        for (int row = 0; row < StoneGrid.Rows; row++)
            for (int column = 0; column < StoneGrid.Columns; column++) Put(new Label($"{row}_{column}", 0.26f) { Order = Shelf.Held }, new([(row, column)]));
    }

    /// <summary>
    /// Hands the node back, so that the caller can still change it, as the stones are made glassy.
    /// </summary>
    Node Put(Component thing, CellGroup place)
    {
        var at = StoneGrid.Middle(place);
        var node = new Node("place", at.X, at.Y) { thing };
        ground.Add(node);
        return node;
    }

    static void DrawCells(Painter painter)
    {
        var all = Rect.Around(Vector2.Zero, new Vector2(StoneGrid.Columns, StoneGrid.Rows) * StoneGrid.Cell);
        painter.Box(all, Site.Desert.Ground.Shade.Fade(1));
    }

    public override void Try(Play play)
    {
        foreach (var kind in Enum.GetValues<Species>())
        {
            play.Tap(heads.PlaceOf(kind));
            Check(bones.Length == DigBone.Of(kind).Length, $"all bones of {kind} have their place");
        }
        play.Wait(0.5f);
        play.Picture("sandbox_bones");
        // Only the grid is changed, the drawn stones stay. It is the grid of the last species
        // tapped, since each Lay makes a new one.
        foreach (var stone in stones) grid.Uncover(stone);
        Check(bones.All(grid.IsFree), "nothing lies on them without the stones");
    }
}
