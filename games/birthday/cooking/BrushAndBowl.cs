namespace Lumipa.Birthday;

/// <summary>A bowl brings a brush, lets it drip and leaves. With the brush the child spreads what was in the bowl.</summary>
/// <param name="sounds">The brush's family of keys, as "pizza_4_brush"; spreading sounds like the family's own name.</param>
/// <param name="bowlLeaves">Heard when the bowl leaves.</param>
public sealed class BrushAndBowl(string sounds, string bowlLeaves) : Step
{
    const float Width = 1.25f, Lift = 0.6f;
    static readonly Vector2 aside = new(8, 0), waits = new(4.2f, -1.5f), tip = new(-0.66f, 0.67f);
    readonly Node bowl = new("bowl", waits.X, waits.Y - 0.35f), brush = new("brush", waits.X + 0.26f, waits.Y + 0.48f);
    readonly Tool tool = new() { Sound = ToolSounds.Of(sounds) with { Appear = "" }, StaysWhereDropped = true, SlidesToGrip = true, ShowsWay = true };
    Painting painting = null!;

    /// <summary>What comes to light below the brush: <c>new Surface(picture, hidden: true)</c>.</summary>
    public required Surface Sheet { get; init; }

    /// <summary>The colour of what is spread.</summary>
    public required string Taste { get; init; }

    /// <summary>A skin of the dish.</summary>
    public string Dish { get; init; } = "violet";

    protected override void OnCreate()
    {
        Node Part(string name) => new(name) { new Sprite(new Picture($"birthday/cooking/dish#{name}:{Dish}").With("taste", Taste)) };
        var colour = Color.FromHex(Taste);
        painting = new() { Sheets = [Sheet], Tip = new Node("tip", tip.X, tip.Y), Width = Width, Brush = "cast/brushes/bubbles", Noise = sounds, Splash = new Node("splash", tip.X, tip.Y) { new Particles(Effects.Splash(colour, 0.5f) with { Rate = 10, Burst = 0 }) } };
        brush.Add(new SortGroup { Order = Shelf.Held }, tool, painting, new Capsule(tip, new(0.8f, -0.8f), 0.6f));
        brush.Add(new Sprite(new Picture("birthday/cooking/brush").With("taste", Taste)));
        bowl.Add(Part("back"), Part("fill"), Part("front"));
        Add(bowl.Hidden());
        Add(brush.Hidden());
    }

    public override async Flow Play()
    {
        bowl.Active = brush.Active = true;
        Sounds.Play(sounds + "_appear");
        brush.SlideIn(aside);
        await bowl.SlideIn(aside);
        Sounds.Play(sounds + "_cover");
        await brush.Animate().MoveBy(0, -0.25f, 0.25f).MoveBy(0, Lift, 0.5f);
        for (int i = 0; i < 2; i++)
        {
            Effects.Play(Effects.Drops(Color.FromHex(Taste), 0.9f) with { Rate = 0, Burst = 4 }, brush.ToWorld(tip));
            await brush.Refuse(6);
        }
        Sounds.Play(bowlLeaves);
        bowl.SlideOut(aside, 0.8f).OnDone(() => bowl.Active = false);
        tool.returnPos = brush.Position;
        tool.IsReady = true;
        await painting.UntilFinished();
        tool.IsReady = false;
        await Seconds(0.3f);
        await tool.Leave(aside);
    }
}
