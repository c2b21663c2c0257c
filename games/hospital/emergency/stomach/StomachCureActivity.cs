/*
 * Runs the treatment inside the stomach in steps that Play awaits in turn: the suction hose takes
 * up the things, the water hose washes the stains, and the pill lands and dives on down. The hoses
 * work on the same arrays of things and stains that OnCreate places, and Sucked reports back so
 * that the face can react. SuctionStuff is a thing afloat, which bobs at its water line until the
 * hose calls BeSucked.
 */
namespace Lumipa.Hospital;

/// <summary>Inside the stomach, who has a face of his own and feels ever better: seven things are sucked up, stains are washed off, and a small hero leaps in.</summary>
public sealed class StomachCureActivity : ActivityBase
{
    internal const string Art = "hospital/emergency/stomach/";
    static readonly (string Name, Color Colour)[] things =
        [("sock", Paint.Red), ("ball", Paint.Sky), ("crayon", Paint.Lime), ("block", Paint.Violet), ("car", Paint.Orange), ("duck", Paint.Yellow), ("button", Paint.Pink)];
    static readonly Vector2[] floats = [new(-4.7f, -1.87f), new(-3.2f, -2.4f), new(-1.75f, -1.9f), new(-0.2f, -2.45f), new(1.3f, -1.9f), new(2.8f, -2.35f), new(4.3f, -2.5f)];
    static readonly (Vector2 Place, float Turn)[] walls = [(new(-4.2f, 1.2f), 12), (new(-3.1f, -0.6f), -20), (new(2.6f, -0.6f), 24), (new(2.9f, 1.6f), -14)];
    /// <summary>
    /// Keeps the order of things, and OnCreate pairs it with floats. A new thing needs a place
    /// there as well, since Zip stops at the shorter row.
    /// </summary>
    readonly SuctionStuff[] stuff = [.. things.Select(t => new SuctionStuff(t.Name, t.Colour))];
    readonly Surface[] stains = [.. walls.Select(_ => new Surface(Art + "stain"))];
    readonly Puppet stomach = new(Art + "face") { Height = 2.5f };
    readonly StomachSuctionHose suctionHose;
    readonly StomachWaterHose waterHose;
    readonly PillHero pill = new();

    public StomachCureActivity()
    {
        suctionHose = new(stuff);
        waterHose = new(stains);
        // Gets the number left after each thing: 6, 5 and 4 bring a hiccup, 3 down to 0 relief.
        suctionHose.Sucked += left => Feel(left > 3 ? "hiccup" : "relief");
    }

    protected override void OnCreate()
    {
        Add(new Node("place") { new Backdrop(Art + "inside") });
        Add(new Node("stomach", 0, -0.4f) { stomach, new Node("eyes", 0, 1.5f) { new Gaze(stomach) } });
        foreach (var ((place, turn), stain) in walls.Zip(stains)) Add(new Node("stain", place.X, place.Y) { stain }.Turned(turn).Sized(0.8f));
        foreach (var (place, thing) in floats.Zip(stuff)) Add(new Node("thing", place.X, place.Y) { thing });
        Add(new Node("suction", 4.35f, -0.9f) { suctionHose }.Sized(0.78f).Hidden());
        Add(new Node("water", 4.2f, -1) { waterHose }.Sized(0.82f).Hidden());
        Add(new Node("pill", 1.7f, 6) { pill }.Hidden());         // lands beside the stomach's mouth
        Aids.Tickle(stomach, "stomach").Pastime = "unwell";
    }

    /// <summary>He is ill until the last thing is gone.</summary>
    void Feel(string clip)
    {
        stomach.Play(clip);
        // Goes back to unwell even after the last thing, for the stains remain; happy comes once
        // they are washed off.
        stomach.Queue("unwell", loop: true);
    }

    public override async Flow Play()
    {
        stomach.Slot("ill").Look = "ill";
        stomach.Play("unwell", loop: true);
        Sounds.Play("narr_vet_34");
        await suctionHose.Play();
        Feel("relief");
        await waterHose.Play();
        stomach.Slot("ill").Look = "none";
        stomach.Play("happy", loop: true);
        Aids.Praise("stomach_3_particle", stomach.Bone("face").WorldPosition, 3.4f);
        await Seconds(1.6f);
        await Enter();
    }

    /// <summary>A pill falls from above, lands like a hero, and dives on.</summary>
    async Flow Enter()
    {
        Sounds.Play("stomach_3_warrior_appear");
        // Hidden since OnCreate, so it has to be shown before it falls.
        pill.Node.Active = true;
        pill.Do("fall");
        await pill.Node.MoveY(-2, 0.6f).Ease(InQuad);
        Camera.Shake(0.12f, 0.3f);
        Effects.Play(Effects.Splash(Paint.Lime, 2) with { Duration = 0.3f }, pill.Node.WorldPosition);
        await pill.Do("pose");
        stomach.Play("laugh");
        stomach.Queue("happy", loop: true);
        await pill.Node.JumpTo(new(pill.Node.Position.X, -6), 2.4f, 0.9f);
    }
}

/// <summary>Something that does not belong into a stomach, and bobs about in it.</summary>
public sealed class SuctionStuff(string thing, Color colour) : Component
{
    const float Waterline = -0.34f;

    /// <summary>What lies under water is not seen.</summary>
    readonly Mask air = Mask.Polygon(new(-1, 1), new(1, 1), new(1, Waterline + 0.1f), new(0.4f, Waterline + 0.02f), new(0, Waterline), new(-0.4f, Waterline + 0.02f), new(-1, Waterline + 0.1f));
    readonly Sprite picture = new($"{StomachCureActivity.Art}stuff:{thing}");
    readonly Node body = new("body"), ripple = new("ripple", 0, Waterline + 0.02f) { new Sprite(StomachCureActivity.Art + "ripple") };

    protected override void OnCreate()
    {
        body.Add(picture.ShowIn(air));
        // Mask and ripple hang on the node and not on the body, so the water line stays still
        // while the thing bobs through it.
        Node.Add(new Node("air") { air }, body, ripple);
        body.Scale = new(0.92f);
    }

    protected override void OnEnable()
    {
        // The times are drawn by lot, so the seven do not sway in step.
        body.Bob(0.16f, Dice.Between(1.8f, 2.6f));
        body.TurnTo(Dice.Pick(-9, 9), Dice.Between(1.4f, 2)).Swings();
    }

    /// <summary>It trembles, and is gone into the snout.</summary>
    public async Flow BeSucked(Vector2 snout)
    {
        // The bobbing must stop first, or it would pull against the trembling that follows.
        body.KillTweens();
        // Without the mask all of it is seen; otherwise what lies below the water line would stay
        // cut off on the way to the snout.
        picture.ShowIn(null);
        ripple.FadeTo(0, 0.3f);
        await body.Rattle(0.12f, 0.3f);
        Effects.Play(Effects.Splash(colour, 1.2f) with { Duration = 0.2f }, Node.WorldPosition);
        // Shrinking and turning run beside the move and last as long, 0.35 seconds, so only the
        // move is awaited.
        body.ScaleTo(0, 0.35f).Ease(InQuad);
        body.TurnBy(300, 0.35f);
        await Node.MoveToWorld(snout, 0.35f).Ease(InQuad);
        Node.Active = false;
    }
}
