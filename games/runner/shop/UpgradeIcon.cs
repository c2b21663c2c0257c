namespace Lumipa.Runner;

/// <summary>A suit in its box. The box of the one that is worn shines; one that is still to be bought bears its price.</summary>
public sealed class UpgradeIcon(int suit, int price) : Component
{
    const float Size = 1.6f;

    readonly Sprite box = new("runner/shop/box:off") { Group = Layers.Interface, Order = 1 }, cloth = new("runner/shop/suit") { Group = Layers.Interface, Order = 2 };
    readonly Node inside = new("inside"), tag = new("tag", 0.62f, -0.5f);
    readonly CustomUIButton button = new() { activeSize = 0.92f };
    readonly IdleHint hint = new() { TapsAt = Vector2.Zero };
    EHeroKind hero;
    bool isPaying;

    public int Suit => suit;
    public int Price => price;
    public event Action? Pressed;

    protected override void OnCreate()
    {
        inside.Add(new Node("box") { box }, new Node("cloth", 0, 0.02f) { cloth });
        tag.Add(new Sprite("cast/ui/price") { Group = Layers.Interface, Order = 3 });
        tag.Add(new Node("coin", -0.26f, 0) { new Sprite("cast/ui/coin") { Group = Layers.Interface, Order = 4 } }.Sized(0.44f),
            new Node("number", 0.14f, 0) { new Label(price.ToString(), 0.32f) { Group = Layers.Interface, Order = 4 } });
        inside.Add(tag);
        Node.Add(inside);
        button.onComplete += () => Pressed?.Invoke();
        Node.Add(new Box(Size + 0.4f, Size), button, hint);
    }

    /// <summary>The child has not got it yet, and has coins enough.</summary>
    public bool IsTempting => !GameManager.IsOwned(hero, suit) && GameManager.Coins >= price;

    protected override void OnUpdate() => hint.Enabled = IsTempting;

    /// <summary>The suits of another hero.</summary>
    public void Change(EHeroKind to)
    {
        (hero, isPaying) = (to, false);
        inside.KillTweens();
        inside.Animate().ScaleTo(0, 0.1f).Ease(Linear).Then(Refresh).ScaleTo(1, 0.25f).Ease(OutBack);
    }

    public void Refresh()
    {
        string name = HeroLook.NameOf(hero);
        cloth.Picture = $"runner/shop/suit:{name}_{suit}";
        box.Picture = GameManager.GetHeroCurrTypeNum(hero) == suit ? "runner/shop/box:on" : "runner/shop/box:off";
        if (!isPaying) tag.Active = !GameManager.IsOwned(hero, suit);
    }

    public void Refuse() => cloth.Node.Refuse();

    /// <summary>Coins fly from the counter to the price, which is gone then.</summary>
    public async Flow Pay()
    {
        isPaying = true;
        Effects.Play(Effects.Sparkle(size: 1.1f), Node.WorldPosition, Shelf.Guide, Layers.Interface);
        await FlyingReward.Spend(10, tag.WorldPosition, 0.5f, 0.1f, inArc: true);
        if (!isPaying) return;
        isPaying = false;
        await tag.PopOut(0.2f);
        tag.Scale = Vector2.One;
        Refresh();                  // by now somebody else may be asked, who has not got it
    }
}
