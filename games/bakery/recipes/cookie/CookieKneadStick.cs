namespace Lumipa.Bakery;

/// <summary>The rolling pin makes the dough flat.</summary>
public sealed class CookieKneadStick : DObjectBase
{
    const float StepsPerUnit = 5;
    static readonly Picture[] rolling = ["bakery/recipes/cookie/pin:0", "bakery/recipes/cookie/pin:1"];

    readonly CookieDough dough;
    readonly Tool pin = new() { Sound = ToolSounds.Of("cookie_3_pin"), Room = new Box(10.5f, 5.6f), StaysWhereDropped = true, ShowsWay = true, Hint = node => node.Beckon(new(0, 0.5f)) };
    readonly Rub rolls;
    readonly Sprite picture = new(rolling[0]);

    public CookieKneadStick(CookieDough dough) : base("_dough_rolling")
    {
        this.dough = dough;
        var flour = new Node("flour", 0, 0.4f) { new Particles(Effects.Dust(Paint.White, 1.3f) with { Rate = 22, Burst = 0, Spread = new(7, 0.2f) }) };
        rolls = new() { Spots = [dough.Rolling], Noise = "cookie_3_pin", Splash = flour };
    }

    protected override void OnCreate()
    {
        var (x, y) = (dough.Node.Position.X, dough.Node.Position.Y);
        Add(new Node("room", x, y) { pin.Room! });
        Add(new Node("pin", x, y - 1.2f) { pin, rolls, new Box(7.6f, 1.2f), rolls.Splash!, new Node("wood") { picture } });
    }

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_71_cookie");
        await pin.Come(new(0, 10));
        await rolls.UntilFinished();
        Effects.Play(Effects.Sparkle(rim: new(7.2f, 2.6f)), dough.Node.WorldPosition);
        await pin.Leave(new(0, 10));
    }

    protected override void OnUpdate() => picture.Picture = rolling[(int)Math.Abs(pin.Node.Position.Y * StepsPerUnit) % rolling.Length];
}
