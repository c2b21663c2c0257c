/*
 * Builds one of two things, as isThere says: a hero who can be pressed, chosen and dressed anew,
 * or a pale floating shape that answers to nothing. A press only raises Asked; the owner answers
 * with Select, and calls Change once another suit is worn. Suit and hearts are both read from
 * GameManager, so the new suit has to be stored there before Change is called.
 */
namespace Lumipa.Runner;

/// <summary>A hero on his platform, with the hearts that his suit gives him. Whoever is still missing is a picture of light.</summary>
public sealed class HeroPlatform : Component
{
    const float Tall = 2.65f, Size = 0.34f, Apart = 0.4f, Hearts = -0.42f;
    const int Order = 4;
    static readonly Color light = Color.FromHex("#8FF0FF");

    readonly bool isThere;
    readonly Node figure = new("figure", 0, 0.22f), hearts = new("hearts", 0, Hearts), spot = new("spot");
    readonly Sprite ghost;
    bool isSelected;

    public HeroPlatform(EHeroKind hero, bool isThere)
    {
        (Hero, this.isThere) = (hero, isThere);
        Body = HeroLook.Front(hero);
        (Body.Height, Body.Order) = (Tall, Order);
        ghost = new(new Picture($"cast/people/{HeroLook.NameOf(hero)}#root:type_0").Silhouette(light)) { Order = Order };
    }

    public EHeroKind Hero { get; }
    public Puppet Body { get; }

    /// <summary>The child wants to see his suits.</summary>
    public event Action? Asked;

    protected override void OnCreate()
    {
        Node.Add(new Node("platform") { new Sprite("runner/shop/platform:" + (isThere ? "on" : "off")) { Order = 2 } });
        if (!isThere)
        {
            // Dividing by the picture's own height makes the shape 1.04 * 2.65, about 2.76 high,
            // whatever the size of the picture.
            figure.Add(new Node("ghost") { ghost }.Sized(1.04f * Tall / ghost.Size.Y));
            Node.Add(figure);
            figure.Alpha = 0.55f;
            figure.Bob(0.08f, 2.4f);
            // Without a hero there is no input, so Asked is never raised, and Body, spot and
            // hearts stay out of the tree.
            return;
        }
        spot.Add(new Sprite("runner/shop/spot") { Order = 1 });
        figure.Add(Body);
        Node.Add(spot.Hidden(), figure, hearts);
        var input = new UserInput { useClick = true };
        input.onPress += _ => Asked?.Invoke();
        Node.Add(new Box(2.1f, Tall + 0.6f) { Offset = new(0, Tall / 2) }, input);
        ShowHearts();
        // The other suits are made ready before they are worn.
        for (int suit = 0; suit < 3; suit++) Node.Add(new Node("later") { new Puppet("cast/people/" + HeroLook.NameOf(Hero)) { Height = Tall, Skin = "type_" + suit } }.Hidden());
    }

    public void Select(bool isChosen)
    {
        if (!isThere) return;
        if (isChosen)
        {
            Body.Play("joy");
            Body.Queue("try_on", loop: true);
            spot.PopIn(1, 0.3f);
        }
        else if (isSelected)
        {
            Body.Play("idle", loop: true);
            spot.PopAway(0.2f);
        }
        isSelected = isChosen;
    }

    void ShowHearts()
    {
        // The old hearts go first, since this runs again after each change of suit.
        hearts.Clear();
        // Suit 0 gives one heart and suit 2 gives three, which then stand at -0.4, 0 and 0.4.
        int count = GameManager.GetHeroCurrTypeNum(Hero) + 1;
        for (int i = 0; i < count; i++) hearts.Add(new Node("heart", Apart * (i - (count - 1) / 2f), 0) { new Sprite("cast/ui/heart") { Order = Order + 1 } }.Sized(Size));
    }

    /// <summary>He turns round in a puff of stars, and wears the new one.</summary>
    public void Change() => Run(PutOn());

    async Flow PutOn()
    {
        int suit = GameManager.GetHeroCurrTypeNum(Hero);
        Sounds.Play($"upgrade_0{suit}");
        Effects.Play(Effects.Puff(size: 1.8f), figure.WorldPosition + new Vector2(0, Tall / 2), Order + 2);
        Effects.Play(Effects.Burst(Paint.Yellow, 1.3f), figure.WorldPosition + new Vector2(0, Tall / 2), Order + 3);
        // The figure is squeezed to a fifth of its width before the skin changes, so the swap
        // happens while hardly anything of it can be seen.
        await figure.ScaleTo(new Vector2(0.2f, 1.05f), 0.14f).Ease(InQuad);
        Body.Skin = "type_" + suit;
        Sounds.Play("upgrade_" + HeroLook.NameOf(Hero));
        ShowHearts();
        hearts.PunchScale(0.4f, 0.5f);
        Body.Play("pose");
        Body.Queue("try_on", loop: true);
        await figure.ScaleTo(1, 0.3f).Ease(OutBack);
    }
}
