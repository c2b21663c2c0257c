namespace Lumipa.Runner;

/// <summary>The three suits of whoever is asked. One that is owned is worn at once; another one has its price.</summary>
public sealed class SuitBar : Component
{
    const float Apart = 2.5f;
    static readonly int[] prices = [0, 10, 25];

    readonly UpgradeIcon[] icons = [.. prices.Select((price, suit) => new UpgradeIcon(suit, price))];

    public EHeroKind Hero { get; private set; }

    /// <summary>There is something that the child could still buy here.</summary>
    public bool IsTempting => icons.Any(icon => icon.IsTempting);

    /// <summary>A suit is put on.</summary>
    public event Action? Worn;

    protected override void OnCreate()
    {
        Node.Add(new Node("board") { new Panel("cast/ui/bar:violet", new(0.6f, 0.6f)) { Size = new(8.2f, 1.9f), Group = Layers.Interface } });
        foreach (var icon in icons)
        {
            icon.Pressed += () => Take(icon);
            Node.Add(new Node("suit", Apart * (icon.Suit - 1), 0.05f) { icon });
        }
    }

    public void ShowHero(EHeroKind hero)
    {
        Hero = hero;
        foreach (var icon in icons) icon.Change(hero);
    }

    void Take(UpgradeIcon icon)
    {
        if (!GameManager.IsOwned(Hero, icon.Suit))
        {
            if (!GameManager.Buy(Hero, icon.Suit, icon.Price))
            {
                Sounds.Play("upgrade_fail");
                icon.Refuse();
                return;
            }
            FirebaseManager.Instance.ShopBuyEvent(Hero.ToString(), icon.Price);
            Run(icon.Pay());
        }
        GameManager.Wear(Hero, icon.Suit);
        foreach (var each in icons) each.Refresh();
        Worn?.Invoke();
    }
}
