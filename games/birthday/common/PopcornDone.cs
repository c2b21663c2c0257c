/*
 * Builds the popcorn present from a box's back, nineteen grains, a stick and the box's front,
 * added in that order of depth. Build runs first and fills the grain list that Fill later walks. A
 * finished present takes its box and stick from the record at once. One still being made starts
 * with hidden grains and no pictures on box or stick, until Fill, GetBox and GetStick supply them.
 */
namespace Lumipa.Birthday;

/// <summary>The popcorn: a box full to above its rim, with something gay stuck into it.</summary>
public sealed class PopcornDone : DoneItem
{
    const string Art = "birthday/common/popcorn";
    const int Shapes = 3;
    const float Grain = 0.95f, FallsFrom = 5, Fall = 0.45f, Between = 0.07f;
    public static readonly string[] Boxes = ["stripes", "rocket", "whale", "castle", "clown", "star"], Sticks = ["flag", "star", "heart", "windmill", "dinosaur", "smile"];

    /// <summary>The heap from its top down to the rim: how high a row lies, and how many it has.</summary>
    static readonly (float Height, int Count)[] rows = [(2.6f, 2), (2.4f, 3), (2.17f, 4), (1.96f, 5), (1.76f, 5)];
    /// <summary>
    /// Index of the row that follows the stick: rows 0 and 1 go in before it, the lower three after
    /// it.
    /// </summary>
    const int BeforeStick = 2;

    /// <summary>Where the stick is stuck into the heap.</summary>
    public static readonly Vector2 Top = new(0.12f, 2.3f);

    readonly Node back = new("back"), front = new("front"), stick = new("stick", Top.X, Top.Y);
    readonly List<Node> grains = [];

    public override float TableSize => 0.42f;
    public override Vector2 Heart => new(0, 1.6f);

    public static Picture Box(int kind) => $"{Art}_box:" + Of(Boxes, kind);
    public static Picture Stick(int kind) => $"{Art}_stick:" + Of(Sticks, kind);

    /// <summary>No two neighbours look alike.</summary>
    public static Picture Popped(int number, string taste = "pink") => new Picture($"{Art}:{taste}").With("kind", $"pop_{number % Shapes}");

    protected override void Build()
    {
        Node.Add(back);
        foreach (var (row, (height, count)) in rows.Index())
        {
            if (row == BeforeStick) Node.Add(stick);
            for (int i = 0; i < count; i++)
            {
                // Centres the row: five grains lie at x from -0.76 to 0.76, and the outer ones
                // sink by about 0.14, which rounds the heap. The count before adding serves as the
                // grain's number for both turn and shape.
                float x = (i - (count - 1) / 2f) * 0.38f, turn = 67 * grains.Count;
                grains.Add(new Node("grain", x, height - 0.25f * x * x) { new Sprite(Popped(grains.Count)) }.Sized(Grain).Turned(turn));
                Node.Add(grains[^1]);
            }
        }
        Node.Add(front);
        foreach (var grain in grains) grain.Active = !IsBeingMade;
        if (IsBeingMade) return;
        GetBox(Made.popcornBoxIndex);
        GetStick(Made.popcornStickIndex);
    }

    /// <summary>
    /// Both halves must change together; the node returned is the front's.
    /// </summary>
    public Node GetBox(int kind)
    {
        Change(back, $"{Art}_box#back:" + Of(Boxes, kind));
        return Change(front, $"{Art}_box#front:" + Of(Boxes, kind));
    }

    public Node GetStick(int kind) => Change(stick, Stick(kind));

    /// <summary>The popcorn rains into the box, the lowest first.</summary>
    public async Flow Fill()
    {
        var falling = new List<Flow>();
        // Build adds rows from the top down, so walking backwards starts at the rim.
        for (int i = grains.Count - 1; i >= 0; i--)
        {
            falling.Add(Run(Drop(grains[i])));
            await Seconds(Between);
        }
        await All(falling);
    }

    async Flow Drop(Node grain)
    {
        // Taken before the grain is lifted, since both moves below must end there.
        var place = grain.Position;
        grain.Active = true;
        grain.Position.Y += FallsFrom;
        await grain.MoveTo(place, Fall).Ease(InQuad);
        Node.Wobble(0.015f, 0.02f);
        await grain.JumpTo(place, 0.18f, 0.22f);
    }

    public override void Invent() => (Made.popcornBoxIndex, Made.popcornStickIndex) = (Dice.Roll(Boxes.Length), Dice.Roll(Sticks.Length));
}
