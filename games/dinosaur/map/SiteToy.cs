namespace Lumipa.Dinosaur;

/// <summary>A place to dig, as a toy on its piece of the map. One is awake, one is glad, and one sleeps until it is touched. When one of its pins was chosen, it rises.</summary>
sealed class SiteToy(Site site, Vector2 home) : Component
{
    const float Small = 0.42f, Large = 0.76f;
    readonly Node toy = new("toy");
    readonly Sprite look = new(Look(site, MoodOf(site)));

    static string MoodOf(Site site) => site == Site.Volcano ? "open" : site == Site.Glacier ? "closed" : "glad";
    static Picture Look(Site site, string mood) => new Picture("dinosaur/map/sites#" + site.Name).Trimmed().With("face", mood);

    public Site Site => site;
    public Vector2 Home => home;

    /// <summary>In the middle of its piece of the map, where it rises.</summary>
    public Vector2 Middle => site == Site.Glacier ? new(0, 0.6f) : new(MathF.Sign(home.X) * 3.6f, -0.7f);

    protected override void OnCreate()
    {
        toy.Add(look);
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => Laugh();
        Node.Add(new SortGroup());
        Node.Add(toy.Sized(Small));
        Node.Add(touch, new Circle(0.6f) { Offset = new(0, 0.6f) });
        Node.Depth = -home.Y;
    }

    protected override void OnStart()
    {
        if (site == Site.Volcano) toy.Add(new Node("smoke", 0, 3) { new Particles(Effects.Steam(size: 1.1f) with { Rate = 1.6f }) });
    }

    public void Laugh()
    {
        Sounds.Play("contents_toy");
        toy.Squash(0.16f);
        look.Picture = Look(site, "laugh");
        After(1.2f, () => look.Picture = Look(site, MoodOf(site)));
    }

    public async Flow Rise()
    {
        look.Picture = Look(site, "happy");
        Sounds.Play("contents_display_on");
        Camera.Shake(0.08f, 0.6f);
        await toy.ScaleTo(new Vector2(Small * 1.2f, 0), 0.18f).Ease(InQuad);
        (Node.Position, Node.Depth) = (Middle, -Middle.Y);
        Effects.Play(Effects.Dust(site.Earth[0], 1.8f), Middle);
        await toy.ScaleTo(new Vector2(Large * 0.94f, Large * 1.12f), 0.35f).Ease(OutQuad);
        toy.ScaleTo(Large, 0.4f).Ease(OutBack);
        await Seconds(0.15f);
    }
}
