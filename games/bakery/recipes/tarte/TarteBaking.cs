/*
 * Three steps that work on one shared mixing bowl: butter is cut on a board, the bowl is stirred
 * smooth, and film is pulled over it and cut off. The butter and wrap steps build their nodes in
 * OnCreate and run in Play, which waits for the player's tool between animations; the spoon step
 * only sets up a ready-made stirring piece. The butter step hides the bowl and brings it back at
 * its end, and the wrap step leaves its cover lying on it.
 */
namespace Lumipa.Bakery;

/// <summary>A block of butter is cut into slices, from where the knife comes.</summary>
public sealed class BakingTarteButter : RecipeStep
{
    const int Cuts = 5;
    const float Slice = 0.62f, Gap = 0.13f, Deep = 0.75f;
    static readonly Vector2 aside = new(10, 0), above = new(0, 8);
    readonly MixingBowl bowl;
    readonly Node board = new("board", -0.9f, -1.9f), block = new Node("butter", -1.95f, -0.5f).Sized(1.25f), knife = new Node("knife", 3.5f, -2.6f).Hidden();
    /// <summary>
    /// Five cuts make six slices, placed from left to right at 0, 0.62 and so on up to 3.1.
    /// </summary>
    readonly Node[] slices = [.. Enumerable.Range(0, Cuts + 1).Select(i => new Node($"slice {i}", i * Slice) { new Sprite(TarteCake.Art + "butter") })];
    /// <summary>Each moves with the slice at its left.</summary>
    readonly Node[] lines = [.. Enumerable.Range(0, Cuts).Select(i => new Node($"line {i}", Slice + 0.1f, 1.3f))];
    readonly Tool tool = new() { Sound = ToolSounds.Of("tarte_1_knife"), ShowsWay = true, HeldSize = 1.06f };
    SpotTool cutting = null!;

    public BakingTarteButter(MixingBowl bowl) : base("_butter_cutting") => this.bowl = bowl;

    protected override void OnCreate()
    {
        // The bowl stays away while the board is in use; Play switches it on again just before it
        // slides in.
        bowl.Node.Active = false;
        board.Add(new Node("wood") { new Sprite("bakery/recipes/board") }.Sized(0.62f), block);
        block.Add(slices);
        foreach (var (i, line) in lines.Index()) slices[Cuts - 1 - i].Add(line);
        cutting = new() { Spots = lines, Do = Cut, IsInOrder = true, CatchesUp = true, Reach = 1.8f };
        knife.Add(tool, cutting, new Box(1.9f, 2.9f) { Offset = new(0.8f, 1.2f) }, new SortGroup { Order = Shelf.Held }, new Sprite("bakery/recipes/knife"));
        Add(board);
        Add(knife);
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_81");
        await block.SlideIn(above);
        await tool.Come(aside);
        await cutting.UntilFinished();
        // Not awaited, so the knife leaves while the sparkle plays and the board gets ready to go.
        Run(tool.Leave(aside));
        Effects.Play(Effects.Sparkle(rim: new(4, 1.5f)), board.WorldPosition);
        await Seconds(0.4f);
        board.SlideOut(new(-12, 0), 0.6f);
        await Seconds(0.4f);
        Sounds.Play("baking_bowl_appear");
        bowl.Node.Active = true;
        await bowl.Node.SlideIn(aside);
    }

    /// <summary>
    /// Cut i pushes away what lies left of line i. For i = 0 slices 0 to 4 move left by 0.13 and
    /// slice 5 is squashed; for i = 4 only slice 0 moves. After all five, slice 0 has gone 0.65 and
    /// each gap has opened by 0.13. The knife rises as far as it fell, so its height is unchanged
    /// for the next cut.
    /// </summary>
    async Flow Cut(int i)
    {
        await knife.MoveBy(0, -Deep, 0.12f).Ease(InQuad);
        Sounds.Play("tarte_1_knife");
        Effects.Play(Effects.Crumbs(Paint.Yellow, 0.7f), lines[i].WorldPosition);
        foreach (var slice in slices[..(Cuts - i)]) slice.MoveBy(-Gap, 0, 0.2f).Ease(OutBack);
        slices[Cuts - i].Squash(0.08f);
        await knife.MoveBy(0, Deep, 0.15f);
    }
}

/// <summary>A spoon stirs it smooth.</summary>
public sealed class BakingTarteSpoon(MixingBowl bowl) : KitStep
{
    /// <summary>
    /// Set up once, when the step is built, so bowl.Mix() is called then and not when the step is
    /// played.
    /// </summary>
    protected override Step Piece { get; } = new BakingRub
    {
        Looks = ["cast/kitchen/spoon"], Spot = bowl.Mix(), Over = bowl.Inside, Bowl = bowl, Tip = new(0, -1.7f), Gauge = new KitchenGauge { AppearSound = "tarte_2_gauge_apepar" },
        Sound = ToolSounds.Of("tarte_2_spoon"), Noise = "tarte_2_spoon_mix", Splash = Effects.Splash(Paint.Cream, 0.6f), DoneSound = "baking_particle",
    };
}

/// <summary>Film is pulled over the bowl and cut.</summary>
public sealed class BakingTarteWrap(MixingBowl bowl) : RecipeStep("_wrap_seal")
{
    const float Reach = 2.75f, High = 1.5f, Below = 1.9f;
    static readonly Vector2 aside = new(10, 0);
    readonly Node roll = new("roll"), film = new("film");

    protected override void OnCreate()
    {
        film.Add(new Drawing(Rect.Around(Vector2.Zero, new(2 * Reach + 1, High + 1)), Draw) { Order = Shelf.Near + 1 });
        roll.Add(new Sprite(TarteCake.Art + "film") { Order = Shelf.Held });
        Add(film);
        Add(roll);
    }

    /// <summary>
    /// The film reaches from its fixed left end to wherever the roll is now. While the roll slides
    /// in from the left, right is below -2.75 and nothing is drawn; at the goal it is 2.75 and the
    /// film is 5.5 wide.
    /// </summary>
    void Draw(Painter painter)
    {
        float right = Node.ToLocal(roll.WorldPosition).X - film.Position.X;
        if (right <= -Reach) return;
        painter.Box(new(-Reach, -High / 2, right + Reach, High), Color.FromHex("#DDF3FB").Fade(0.55f), 0.2f);
        // Math.Max keeps a highlight from running backwards while the film is short: at right =
        // -2.6 the end would be -3, left of the start at -2.45, so the line shrinks to a point
        // there.
        painter.Line(new(-Reach + 0.3f, 0.4f), new(Math.Max(-Reach + 0.3f, right - 0.4f), 0.5f), 0.1f, Color.White.Fade(0.9f));
        painter.Line(new(-Reach + 0.5f, -0.2f), new(Math.Max(-Reach + 0.5f, right - 1), -0.12f), 0.06f, Color.White.Fade(0.7f));
    }

    public override async Flow Play()
    {
        var middle = Node.ToLocal(bowl.Inside.WorldPosition);
        (film.Position, roll.Position) = (middle, middle - new Vector2(Reach, 0));
        Sounds.Play("tarte_3_wrap_apepar");
        await roll.SlideIn(-aside);
        // The roll starts one Reach left of the middle and must get one Reach to the right of it.
        var pull = new Plunger { Goal = middle + new Vector2(Reach, 0), Pace = 14, SelectSound = "tarte_3_wrap_select", Noise = "tarte_3_wrap_roll" };
        roll.Add(new Box(1.7f, 4), pull);
        await Until(() => pull.IsReached);
        await CutOff();
    }

    /// <summary>Any movement down across the line cuts it all.</summary>
    async Flow CutOff()
    {
        const float Begun = 0.12f;
        FirebaseManager.Instance.SessionStart(RecipeScene.RecipeName + "_wrap_cut");
        // The line runs from 1 above the film's middle to 0.9 below it, past both edges of the
        // film, which lie at 0.75.
        var line = new Node("line", film.Position.X + Reach - 0.65f, film.Position.Y + 1);
        Add(new Node("dashes") { new Line(0.07f, Paint.Red, line.Position, line.Position - new Vector2(0, Below)) { Dash = 0.16f, Order = Shelf.Near + 2 } });
        Add(line);
        var swipe = new Plunger { Goal = line.Position - new Vector2(0, Below), Pace = 8 };
        line.Add(new Box(2.2f, 3) { Offset = new(0, -0.9f) }, swipe);
        await Until(() => swipe.Share > Begun);
        Sounds.Play("tarte_3_wrap_cut");
        Effects.Play(Effects.Trail(Paint.White), line.WorldPosition);
        line.Destroy();
        Node.Find("dashes")!.Destroy();
        film.Active = false;
        // The cover takes the place of the film, which has just been switched off. It is added to
        // the bowl and not to this step, so it goes wherever the bowl goes.
        var cover = new Node("cover") { new Sprite(TarteCake.Art + "cover") { Order = Shelf.Near + 1 } };
        bowl.Inside.Add(cover);
        roll.SlideOut(aside);
        Sounds.Play("tarte_3_particle");
        Effects.Play(Effects.Sparkle(rim: new(4.6f, 1.5f)), cover.WorldPosition);
        await cover.Squash(0.12f);
        await Seconds(0.5f);
    }
}
