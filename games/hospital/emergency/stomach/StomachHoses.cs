/*
 * Gives the stomach its two tools, each of which comes in from the right, works until its job is
 * finished, and leaves again, all within Play. The suction hose hands the things' nodes to a
 * SpotTool, which calls Suck with an index; the water hose hands its stains to a Scratch. OnCreate
 * must have run before Play, as it puts these helpers in place and hangs the hose beside the tool
 * in the parent.
 */
namespace Lumipa.Hospital;

/// <summary>An anteater for a vacuum cleaner. Brought near a thing it goes there by itself, sucks it up, and comes back into the hand.</summary>
public sealed class StomachSuctionHose : HospitalTool
{
    const float Gulp = 0.3f;
    static readonly Vector2 outside = new(7, 0), snout = new(-1.68f, -0.75f);
    readonly SuctionStuff[] stuff;
    readonly Hose hose;
    readonly Node handle = new("handle", 0.6f, 0.1f), body = new("body") { new Sprite(StomachCureActivity.Art + "suction") };
    SpotTool sucking = null!;
    int left;

    public StomachSuctionHose(SuctionStuff[] stuff) : base(stays: true)
    {
        (this.stuff, left, ShowsWay) = (stuff, stuff.Length, true);
        Sound = ToolSounds.Of("tool") with { Appear = "stomach_3_vacuum_apppear", Disappear = "stomach_3_vacuum_disapppear" };
        hose = new(this, handle, Color.FromHex("#7762A8")) { Sag = 0.5f };
        // Leans with its place: x = 2 gives 6, while 4.35 would give 13.05 and is held at 10.
        Slant = () => Math.Clamp(Node.Position.X * 3, -14, 10);
    }

    /// <summary>One more is gone; so many are left.</summary>
    public event Action<int>? Sucked;

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Circle(1.1f));
        Node.Parent!.Add(new Node("hose") { hose });
        Node.Add(handle, body);
        // The spots keep the order of stuff, so the index that Suck gets fits both.
        Node.Add(sucking = new() { Tip = snout, Spots = [.. stuff.Select(s => s.Node)], Do = Suck, Reach = 0.75f, TakesAnyPart = true });
        // The hose joined the parent after this tool, so the tool has to be brought in front of it
        // again.
        Node.ToFront();
    }

    public async Flow Play()
    {
        await Come(outside);
        await sucking.UntilFinished();
        await Seconds(0.3f);
        await Leave(outside);
    }

    async Flow Suck(int i)
    {
        Sounds.Play("stomach_3_vacuum");
        Camera.Shake(0.04f, 0.4f);
        // Handed over in world units, because the thing hangs on another node than the snout.
        await stuff[i].BeSucked(Node.ToWorld(snout));
        Sounds.Play("stomach_3_gulp");
        // Counted down before the call, so listeners hear 6 after the first of seven things.
        Sucked?.Invoke(--left);
        Run(hose.Swallow());
        await body.Animate().ScaleTo(new Vector2(1.16f, 1.1f), Gulp / 2).ScaleTo(1, Gulp / 2).Ease(OutBack);
    }
}

/// <summary>A seahorse that sprays water at the stains.</summary>
public sealed class StomachWaterHose : HospitalTool
{
    static readonly Vector2 outside = new(7, 0);
    readonly Surface[] stains;
    readonly Node handle = new("handle", 0.1f, -1.4f), water = new Node("water", -1.5f, 0.22f) { new Particles(Jet()) }.Hidden();
    readonly Scratch washing;

    public StomachWaterHose(Surface[] stains) : base(stays: true)
    {
        (this.stains, ShowsWay) = (stains, true);
        Sound = ToolSounds.Of("tool") with { Appear = "stomach_3_vacuum_apppear", Disappear = "stomach_3_hose_disapppear" };
        washing = new()
        {
            Sheets = stains, Width = 1.25f, eraseCompleteProgress = 0.65f, Brush = "cast/brushes/bubbles", Tip = new Node("jet", -2.05f, 0.2f), Noise = "stomach_3_hose",
            Splash = new Node("foam", -2.05f, 0.2f) { new Particles(Effects.Bubbles(size: 0.8f) with { Rate = 24, StaysBehind = true }) },
        };
        washing.onPaintComplete += sheet => Aids.Praise("stomach_3_clean", sheet.Node.WorldPosition, 1.4f);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Circle(1.1f));
        Node.Parent!.Add(new Node("hose") { new Hose(this, handle, Paint.Teal) });
        Node.Add(handle);
        Node.Add(washing);
        Node.Add(water);
        Node.Add(new Node("body") { new Sprite(StomachCureActivity.Art + "water_hose") });
        Node.ToFront();
    }

    /// <summary>
    /// Angles within 8 degrees of 180 shoot to the left. Speed times life gives a reach of about
    /// 0.64 to 1.56 units, enough to pass the washing tip, 0.55 away.
    /// </summary>
    static Emitter Jet() => Effects.Drops(Paint.Sky) with { Rate = 80, Angle = (172, 188), Speed = (4, 6), Pull = new(0, -2), Life = (0.16f, 0.26f), Spread = new(0.05f, 0.12f) };

    protected override void OnUpdate() => water.Active = IsHeld;

    public async Flow Play()
    {
        // Not awaited: the stains pulse while the tool comes in, which shows where to wash.
        foreach (var stain in stains) stain.Node.PulseTwice(1.08f);
        await Come(outside);
        await washing.UntilFinished();
        await Leave(outside);
    }
}
