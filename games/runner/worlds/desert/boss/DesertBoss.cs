/*
 * Runs the four attacks of the desert bird and the walls that belong to one of them. Attack picks
 * a flow by its kind; the flow moves the body, warns the grid and then sends strikes. The numbers
 * come from the Easy or Hard table, and their Speed is multiplied in some attacks and divided by
 * in others. Three attacks start with Leave, since they place the bird outside the window first.
 * Wall is a strike of its own that slides in, stays and slides back.
 */
namespace Lumipa.Runner;

/// <summary>A giant bird, very vain. It throws feathers (only the old ones), makes eyes, lets pillars drop, and comes along with the sand storm.</summary>
public sealed class DesertBoss() : JellyBoss(EMapKind.Desert)
{
    const string Art = "runner/worlds/desert/boss/";
    /// <summary>
    /// Feather is multiplied by the pattern's Speed, Looks is divided by it: with 0.8 a feather
    /// flies at 7.2 and a gaze takes 1.5 s.
    /// </summary>
    const float Feather = 9, Looks = 1.2f;
    const int Feathers = 2, Glances = 2;

    /// <summary>
    /// Stays closed until Storm opens it, and lies three orders above the strikes, so that it blows
    /// in front of them.
    /// </summary>
    readonly Particles sand = new(new()
    {
        Pictures = ["cast/things/fx/cloud", "cast/things/fx/puff"], Rate = 40, Life = (0.8f, 1.2f), Spread = new(0.4f, 8), Angle = (174, 186), Speed = (14, 20), Size = (0.4f, 1.4f), Colors = [Paint.Sand, Paint.Orange.Fade(0.6f)], FadeFrom = 0.6f,
    }) { Order = Strike.Order + 3, IsOpen = false };

    protected override BossTable Easy { get; } = new(90, new(0, 2, 0.8f), new(0, 2, 0.8f), new(4, 2, 10), new(0, 2, 1.6f));
    protected override BossTable Hard { get; } = new(180, new(0, 1.5f, 1), new(0, 1.5f, 1.2f), new(6, 1.5f, 14), new(0, 1.5f, 0.9f));
    protected override Vector2 Home => new(4.13f, -0.3f);

    protected override void OnCreate()
    {
        base.OnCreate();
        // One unit beyond the right edge, so that the clouds appear out of sight and blow in to
        // the left.
        Node.Add(new Node("sand", Camera.Area.Right + 1, 0) { sand });
    }

    /// <summary>
    /// run matters to the storm alone, which ends differently on its third run.
    /// </summary>
    protected override Flow Attack(BossPattern pattern, int kind, int run) => kind switch
    {
        0 => ThrowFeathers(pattern),
        1 => MakeEyes(pattern),
        2 => DropPillars(pattern),
        _ => Storm(pattern, run),
    };

    // ---- 0: two feathers at one height, and two at another

    async Flow ThrowFeathers(BossPattern pattern)
    {
        await Leave();
        var side = Dice.Pick(Side.Left, Side.Right);
        // Row 0 is the lowest. The harder mode takes the lowest and the highest row, the easier
        // one the row 1 and a neighbour, 0 or 2.
        int[] heights = IsHard ? [0, Band.Rows - 1] : [1, Dice.Pick(0, 2)];
        if (Dice.Chance(0.5f)) Array.Reverse(heights);
        var feathers = new List<Flyer>();
        foreach (int height in heights)
        {
            var band = new Band(side, height);
            // Only for the first height is the bird put behind the edge; for the second it flies
            // over from where it hovers. This comes after the shuffle, as heights[0] must be the
            // row that is really first.
            if (height == heights[0]) StandBehind(band);
            Figure.Play("move", loop: true);
            // Goes on when both are done, so a long wait for old feathers also holds back the next
            // throw.
            await All(WarnAfter(feathers, band), Body.MoveTo(new(band.Inside(0.9f).X, band.Middle), 0.8f).Ease(OutQuad));
            for (int i = 0; i < Feathers; i++)
            {
                Figure.Play("feather");
                // The event comes 0.32 s into a clip of 0.6 s. With the 0.35 s below, the clip has
                // run out before it is played again.
                await Figure.Event("throw");
                Sounds.Play("boss_desert_attack_feather");
                // It starts one unit ahead of the body, in the middle of the row. It must be in
                // the list, for WarnAfter looks there to see whether it has gone.
                feathers.Add(new() { Band = band, Grid = Grid, Look = Art + "feather", Speed = Feather * pattern.Speed, IsExpected = true, Turns = true, From = new(Body.Position.X + band.Way.X, band.Middle), Sound = "boss_desert_arrow" });
                Send(feathers[^1]);
                await Seconds(0.35f);
            }
        }
        Figure.Play("move", loop: true);
        await Body.MoveX((side == Side.Left ? -1 : 1) * (Camera.Area.Right + Outside), 0.7f).Ease(InBack);
        await ComeHome();
    }

    /// <summary>Whoever flies away from the second height may come to the first: by then its feathers have gone. In the harder mode the two lie far apart.</summary>
    async Flow WarnAfter(List<Flyer> feathers, Band band)
    {
        // For the first height the list is empty, and TrueForAll is then true, so nothing is
        // waited for.
        await Until(() => IsHard || feathers.TrueForAll(feather => feather.Node.IsDestroyed));
        await Grid.Warn(band);
    }

    // ---- 1: from above it looks at everybody who is below

    async Flow MakeEyes(BossPattern pattern)
    {
        await Leave();
        for (int i = 0; i < Glances; i++)
        {
            // A new band of five columns for each glance. The bird is then set above it at once,
            // which is not seen because it is outside the window by then.
            var band = Grid.Pick(Side.Up, 5);
            (Body.Position, Body.Scale) = (new(band.Middle, Camera.Area.Top + Outside), new(Small));
            Figure.Play("hunting", loop: true);
            Sounds.Play("boss_desert_attack_laser");
            await All(Grid.Warn(band, 1.9f), Body.MoveY(1.3f, 0.7f).Ease(OutBack));
            Figure.Play("eyesbeam", loop: true);
            // First only the middle three of the five columns: a band from column 2 to 6 gives 3
            // to 5. Warns is 0, as the whole band has just been warned of.
            await SendAll([new Field { Band = band with { Index = band.Index + 1, Wide = 3 }, Grid = Grid, Ray = Ray.Gaze, Mouth = Figure.Bone("eyes"), Warns = 0, Lasts = 0.35f, Sound = "boss_desert_blizzard" }]);
            // Then all five columns, for 1.2 / 0.8 - 0.4 = 1.1 s in the easier mode and 0.6 s in
            // the harder one. Speed must stay below 3, or no time is left.
            await SendAll([new Field { Band = band, Grid = Grid, Ray = Ray.Gaze, Mouth = Figure.Bone("eyes"), Warns = 0, Lasts = Looks / pattern.Speed - 0.4f }]);
            await Body.MoveY(Camera.Area.Top + Outside, 0.5f).Ease(InBack);
        }
        await ComeHome();
    }

    // ---- 2: pillars, and then walls that close; in the harder mode from any side

    async Flow DropPillars(BossPattern pattern)
    {
        Sounds.Play("boss_desert_flap");
        await BossBackToPos(5);
        Figure.Play("scratch");
        Figure.Queue("idle", loop: true);
        Sounds.Play("boss_desert_attack_ready");
        // Waits for the whole volley, so the thud, the shaking and the walls come after the last
        // pillar.
        await SendAll(Pick(Side.Up, pattern.Count).Select(band => new Flyer { Band = band, Grid = Grid, Look = Art + "pillar", Speed = pattern.Speed, Sound = "boss_desert_pillar" }));
        Sounds.Play("boss_desert_pillar_stop");
        Camera.Shake(0.1f, 0.25f);
        (Side[] sides, int wide) = (IsHard ? Dice.Roll(4) : 0) switch { 0 => (new[] { Side.Left, Side.Right }, 2), 1 => ([Side.Up, Side.Down], 1), 2 => ([Side.Up], 3), _ => ([Side.Down], 3) };
        // The easier mode always has 0: walls from left and right, two columns each. The harder
        // one may also send one row each from above and below, or three rows from one of them.
        await SendAll(sides.Select(side => Wall.From(side, wide, Grid)));
    }

    // ---- 3: with the storm it comes itself, three times; in the harder mode at last only one foot of it, or a wing

    async Flow Storm(BossPattern pattern, int run)
    {
        await Leave();
        // Opened before the attack and closed in the finally, so the sand stops even if the attack
        // is broken off.
        sand.IsOpen = true;
        Sounds.Play("boss_desert_wing");
        try { await (IsHard && run == 2 ? ShowLimb() : Rush(pattern)); }
        finally { sand.IsOpen = false; }
        if (run == 2) WaitOutside();
    }

    async Flow Rush(BossPattern pattern)
    {
        bool isRow = Dice.Chance(0.6f);
        // Along a row it covers three rows, from above four columns. The clip chosen below has to
        // match: "side" or "dive".
        var band = isRow ? Grid.Pick(Dice.Pick(Side.Left, Side.Right), 3) : Grid.Pick(Side.Up, 4);
        // Its home is on the right, so a charge from the left gets an extra sign.
        if (band.From == Side.Left) TellOfSurprise();
        await Grid.Warn(band, 1.7f);
        Sounds.Play("boss_desert_attack_rush");
        Sounds.Play("boss_desert_rush");
        // Here a smaller Speed is fiercer: 18 / 1.6 = 11.25 in the easier mode, 18 / 0.9 = 20 in
        // the harder.
        await Charge(band, (isRow ? 18 : 12) / pattern.Speed, isRow ? "side" : "dive");
    }

    async Flow ShowLimb()
    {
        Sounds.Play("boss_desert_attack_roar");
        // A foot over four or five columns, or a wing over six. The wing's band begins at column 0
        // or 2, and Wing reads from that on which side to come up.
        await SendAll([Dice.Roll(3) switch { 0 => Stamp(wide: 4), 1 => Stamp(wide: 5), _ => new Wing { Band = new(Side.Up, Dice.Pick(0, 2), 6), Grid = Grid, IsAngry = IsAngry } }]);
    }

    Foot Stamp(int wide) => new() { Band = Grid.Pick(Side.Up, wide), Grid = Grid, IsAngry = IsAngry };
}

/// <summary>An old wall slides in from an edge until it fills its band but for a hand's breadth, thinks about it, and goes back.</summary>
public sealed class Wall : Peeper
{
    /// <summary>So many pictures side by side fill any window.</summary>
    const int Pieces = 8;
    const float Wide = 2.58f, Frieze = 0.54f, Peeps = 0.4f;
    static readonly string[] looks = ["sun", "cat", "eye"];
    static readonly Vector2 size = new(Pieces * Wide, 11.44f);

    /// <summary>Where it comes from; its band lies along that edge.</summary>
    public required Side Edge { get; init; }

    /// <summary>
    /// Edge and Band differ on purpose: a wall from the right with wide 2 takes the last two
    /// columns, and columns are bands from above. Walls from above or below take rows in the same
    /// way.
    /// </summary>
    public static Wall From(Side edge, int wide, WarningGrid grid) => new()
    {
        Edge = edge, Grid = grid,
        Band = edge switch { Side.Left => new(Side.Up, 0, wide), Side.Right => new(Side.Up, Band.Columns - wide, wide), Side.Up => new(Side.Left, Band.Rows - wide, wide), _ => new(Side.Left, 0, wide) },
    };

    /// <summary>
    /// Points inward from the wall's own edge. Band.Way would be wrong here, as it runs along the
    /// wall.
    /// </summary>
    Vector2 Way => new Band(Edge, 0).Way;

    /// <summary>Its front, so far inside the edge.</summary>
    Vector2 At(float far) => new Band(Edge, 0).Inside(far) * Vector2.Abs(Way);

    /// <summary>
    /// The node is the front of the wall, so the box reaches back from it by its whole size, out of
    /// the window.
    /// </summary>
    protected override Shape Reach => new Box(size.X, size.Y) { Offset = -Way * size / 2 };

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = At(0);
        const string art = "runner/worlds/desert/boss/";
        // The stones sit 0.54 further back than the box, which leaves room for the frieze at the
        // front. along runs at right angles to the way in.
        Vector2 middle = -Way * (size / 2 + new Vector2(Frieze)), along = new(Way.Y, -Way.X);
        for (int i = 0; i < Pieces; i++)
        {
            // Centres the eight pieces on the node: from -3.5 * 2.58 = -9.03 to 9.03.
            float far = Wide * (i - (Pieces - 1) / 2f);
            var border = along * far - Way * Frieze / 2;
            // Wall pieces are set side by side along x whatever the edge, so they stay upright;
            // the frieze follows the edge and is turned with it.
            Node.Add(
                new Node("wall", middle.X + far, middle.Y) { new Sprite(new Picture(art + "wall:" + HeroWorld.Hour).With("piece", looks[i % looks.Length])) { Order = Order } },
                new Node("frieze", border.X, border.Y) { new Sprite(art + "frieze:" + HeroWorld.Hour) { Order = Order } }.Turned(along.Angle()));
        }
    }

    protected override async Flow Wait() => await Node.MoveTo(At(Peeps), 0.4f);

    protected override async Flow Act()
    {
        Sounds.Play("boss_desert_stone");
        // Moves the front to the far side of the harmful part of the band: its middle plus half of
        // Harm, in the direction of the way.
        await Node.MoveTo(Band.Middle * Vector2.Abs(Way) + Way * Band.Harm / 2, 0.4f).Ease(OutQuad);
        await Seconds(0.9f);
    }

    protected override async Flow Leave() => await Node.MoveTo(At(0), 0.5f).Ease(InQuad);
}
