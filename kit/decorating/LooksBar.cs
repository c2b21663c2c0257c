namespace PlayKit;

/// <summary>The bar at the lower edge with everything that one part of a room can look like.</summary>
sealed class LooksBar : Component
{
    const float Way = 0.5f, Above = 0.98f, HiddenBy = 2.4f;
    ItemBar? bar;

    protected override void OnCreate() => Node.Add(new Anchor(Edge.Bottom, 0, Above));

    /// <summary>A look that belongs to the child was tapped.</summary>
    public event Action<int>? Tapped;

    public bool IsShown => bar is not null;

    /// <summary>Coins are on their way; what they buy is put up before anything else happens.</summary>
    public bool IsPaying => bar is { IsPaying: true };

    /// <summary>Shows what can be had.</summary>
    public bool Beckons { set => bar?.Beckons = value; }

    /// <summary>Offers the looks of a part, with the present one in the middle.</summary>
    public void Show(RoomPart part)
    {
        bool wasShown = IsShown;
        Clear();
        bar = new()
        {
            IsHorizontal = true, IsForTapping = true, Length = Game.Current.View.Width - 0.3f, Copies = 2, Speed = 0.2f, Frame = "cast/ui/bar:violet",
            Goods = part.Looks, Sound = new() { Appear = wasShown ? "reward_sticker_reset" : "reward_sticker_appear" },
        };
        bar.Tapped += slot => Tapped?.Invoke(slot.Item);
        Node.Add(new Node("bar") { bar, new SortGroup { Order = Shelf.Menu + 1 } });
        if (wasShown) bar.Replace();
        else bar.Run(bar.Come());
        bar.Center(part.Chosen());
    }

    /// <summary>Marks the look that was chosen.</summary>
    public void Mark(int look) => bar!.Mark(look);

    public async Flow Hide()
    {
        if (IsShown) await Node.MoveBy(0, -HiddenBy, Way).Ease(InBack);
        else await Seconds(Way);
        Clear();
    }

    void Clear()
    {
        bar?.Node.Destroy();
        bar = null;
        Node.Position = Game.Current.View.At(Edge.Bottom, 0, Above);
    }
}
