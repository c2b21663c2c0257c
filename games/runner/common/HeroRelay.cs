namespace Lumipa.Runner;

/// <summary>The heads of all who take turns, in their order. Who runs is large, who is out is grey. One hero alone needs no list.</summary>
public sealed class HeroRelay : Component
{
    const float Apart = 0.46f, Size = 0.5f, Now = 0.6f, Waits = 0.86f;

    readonly GameManager game = GameManager.Instance;
    readonly List<Node> heads = [];

    /// <summary>He whose turn it is.</summary>
    public EHeroKind Hero => game.heroKind;

    protected override void OnCreate()
    {
        if (game.Team.Count == 1) return;
        float wide = Apart * (game.Team.Count - 1);
        Node.Add(new Node("back") { new Drawing(Rect.Around(new(wide / 2, 0), new(wide + 0.72f, 0.66f)), p => p.Box(Rect.Around(new(wide / 2, 0), new(wide + 0.7f, 0.64f)), Color.White.Fade(0.55f), 0.32f)) { Group = Layers.Interface } });
        foreach (var (i, hero) in game.Team.Index())
        {
            var picture = HeroLook.Head(hero);
            var head = new Node("head") { new Sprite(i < game.Gone ? picture.Grey() : picture) { Group = Layers.Interface, Order = 1, Pivot = new(0.5f) } }.Sized(1 / Math.Max(picture.Size.X, picture.Size.Y));
            heads.Add(new Node(HeroLook.NameOf(hero), Apart * i, 0) { head }.Sized(SizeOf(i)));
            Node.Add(heads[i]);
        }
    }

    float SizeOf(int place) => place == game.Gone ? Now : Size * Waits;

    /// <summary>Who runs is out, and the next one gets ready. False if nobody is left.</summary>
    public bool Next()
    {
        bool goesOn = game.Relay();
        foreach (var (i, place) in heads.Index())
        {
            if (i == game.Gone - 1) place.Children[0].Need<Sprite>().Picture = HeroLook.Head(game.Team[i]).Grey();
            place.ScaleTo(SizeOf(i), 0.4f).Ease(OutBack);
        }
        return goesOn;
    }

    /// <summary>Out of the picture, upwards.</summary>
    public void Leave() => Node.MoveBy(0, 2, 0.5f).Ease(InBack);
}
