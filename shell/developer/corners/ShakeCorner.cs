namespace Shell;

/// <summary>Sprinkles are shaken over a donut, then small stars find their places on it by themselves.</summary>
public sealed class ShakeCorner : Corner
{
    static readonly string[] kinds = ["#FFFFFF", "blue", "violet"];
    static readonly Rect area = Rect.Around(Vector2.Zero, new(1.5f, 1.2f));
    readonly Node donut = new("donut", -1.6f, -0.3f) { new Sprite("cast/things/donut") };
    static readonly Picture[] grains = [.. new[] { Paint.White, Paint.Blue, Paint.Violet }.Select(color => Picture.Of(new(0.2f), p => p.Line(new(-0.06f, 0), new(0.06f, 0), 0.06f, color)))];
    readonly Sprinkles sprinkles = new((kind, _) => grains[kind])
    {
        On = area, Looks = 1, Places = kind => Sprinkles.Spread(20, area, p => p.Length() < 0.7f, kind * 20),
    };
    readonly FreePlaces stars = new(_ => new Node("star") { new Sprite("cast/ui/star:gold") }.Sized(0.4f), new(-0.5f, 0), new(0, 0.4f), new(0.5f, 0)) { Inside = new Circle(0.8f) };
    readonly Shaker bottles;
    readonly DecoBar bar;

    public ShakeCorner()
    {
        bottles = new() { Goods = new() { Count = kinds.Length, Look = i => new Node("bottle") { new Sprite(new Picture("cast/kitchen/bottle").With("taste", kinds[i])) } }, On = [sprinkles], Mouth = new(0, 1.1f) };
        bar = new() { Goods = new() { Count = 1, Look = _ => new Node("star") { new Sprite("cast/ui/star:gold") } }, Places = () => [stars.Area], Put = stars.Put, Preview = stars.Preview };
    }

    public override string Title => "Shaker, Sprinkles, FreePlaces";
    public override string Task => "Shake bottles over the donut, then put stars on it";

    protected internal override void Build()
    {
        donut.Add(new Node("sprinkles") { sprinkles }, new Node("stars") { stars });
        Add(donut.Sized(2.4f));
        Add(new Node("bars") { bottles, bar });
    }

    protected override void OnStart() => Run(Decorate());

    async Flow Decorate()
    {
        await bottles.Play();
        await bar.Play();
        Effects.Play(Effects.Rays(), donut.WorldPosition);
    }

    public override void Try(Play play)
    {
        play.PullFromBar(1);
        for (float x = -1.5f; x < 1.6f; x += 0.5f) play.Move(donut.WorldPosition + new Vector2(x, 1.1f), 0.2f);
        play.Picture("sandbox_shaker");
        play.Release();
        play.Confirm();
        Check(sprinkles.All.Count() is > 3 and < 20, "what the mouth has met is sprinkled, and nothing else");
        for (int i = 0; i < 4; i++) play.TakeFromBar(0, donut.WorldPosition);
        play.Picture("sandbox_places");
        play.Confirm();
        Check(stars.All.Select(s => s.Place).SequenceEqual([1, 2, 0]), "the oldest star makes room for the fourth");
    }
}
