namespace Shell;

/// <summary>A new rubbing tool from nothing: a sponge, three spots of mud on a cat, foam and its noise. That is all it takes.</summary>
public sealed class WashCorner : Corner
{
    static readonly Vector2[] places = [new(-0.7f, 1.25f), new(0.95f, -0.15f), new(-0.1f, -1.35f)];
    readonly RubSpot[] mud = [.. places.Select(_ => new RubSpot { Seconds = 1.2f })];
    readonly Tool sponge = new() { StaysWhereDropped = true, ShowsWay = true, Sound = ToolSounds.Of("sandbox_sponge") };
    readonly Puppet cat = new("persian") { Height = 4.4f, Skin = "persian_white" };

    public override string Title => "Rub, RubSpot";
    public override string Task => "Wash the cat";

    protected internal override void Build()
    {
        Add(new Node("cat", -1, -2.6f) { cat });
        foreach (var (spot, place) in mud.Zip(places))
        {
            var splat = new Node("mud", place.X - 1, place.Y) { spot, new Circle(0.45f), new Sprite("shell/developer/mud") };
            spot.Progressed += share => splat.Alpha = 1 - share;
            Add(splat);
        }
        Add(new Node("sponge", 3.4f, -0.4f)
        {
            sponge, new Circle(0.8f), new Sprite("shell/developer/sponge") { Order = 1 },
            new Rub { Spots = mud, Noise = "sandbox_sponge", Splash = new Node("foam") { new Particles(Effects.Bubbles()) } },
        });
    }

    protected override void OnStart() => Run(Wash());

    async Flow Wash()
    {
        await sponge.Come(new(8, 0));
        await sponge.Node.Get<Rub>()!.UntilFinished();
        await cat.Play("happy");
    }

    public override void Try(Play play)
    {
        play.Press(sponge);
        foreach (var spot in mud) play.RubOn(2, Play.PlaceOf(spot));
        play.Picture("sandbox_washed");
        play.Release();
        Check(mud.All(s => s.IsFinished), "the cat is clean");
    }
}
