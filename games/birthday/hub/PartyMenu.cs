namespace Lumipa.Birthday;

/// <summary>What can be done in the party room besides making presents: spend hearts on its looks, and open the album. It is there as long as the friends wish for something.</summary>
public sealed class PartyMenu : Component
{
    const float Way = 0.4f;
    readonly Node counter = new("hearts") { new Anchor(Edge.TopRight, -1.2f, -0.68f), new RewardCounter { Total = () => PartyData.Instance.saveData.heart, Picture = "cast/ui/heart:red" } };
    readonly IdleHint beckon = new() { Every = 6, TapsAt = Vector2.Zero, Enabled = false }, remember = new() { Every = 3, TapsAt = Vector2.Zero, Enabled = false };
    readonly Node album;
    bool hasNews, isItsTurn, hasDecorated;

    public PartyMenu()
    {
        Decorate = Buttons.Round("paint", Edge.BottomLeft, 1, 1.07f, () => WantsToDecorate = true);
        album = Buttons.Round("book", Edge.TopRight, -0.75f, -1.95f, () => WantsAlbum = true);
    }

    public Node Decorate { get; }

    /// <summary>A button was touched; whoever answers it takes this back.</summary>
    public bool WantsToDecorate { get; set; }
    public bool WantsAlbum { get; private set; }

    /// <summary>Its buttons are there and can be touched; what can be bought is hinted at, and the first photo.</summary>
    public bool IsOpen
    {
        set
        {
            foreach (var button in new[] { Decorate, album }) Offer(button, value);
            isItsTurn = value && RoomLooks.CanBuy && !hasDecorated && IsHalfTime;
            beckon.Enabled = value && RoomLooks.CanBuy && !isItsTurn;
            hasNews = value && AlbumScene.IsNew;
        }
    }

    protected override void OnCreate()
    {
        Decorate.Add(beckon);
        album.Add(remember);
        Node.Add(counter, album.Hidden(), Decorate.Hidden());
        IsOpen = false;
    }

    /// <summary>After every second present the hearts come first, once.</summary>
    static bool IsHalfTime => PartyData.Instance.saveData.worksState.Count(state => state == 0) is 2 or 4;

    /// <summary>The hand shows what is newest: a moment later than the wishes, album and hearts come before them.</summary>
    protected override void OnUpdate()
    {
        remember.Enabled = hasNews;
        if (isItsTurn) beckon.Enabled = true;
    }

    /// <summary>None is seen that would not answer; one that is there stays.</summary>
    static void Offer(Node button, bool isOpen)
    {
        button.Need<CustomUIButton>().Interactable = isOpen;
        if (isOpen && !button.Active) button.PopIn(1, Way);
    }

    /// <summary>The first hearts belong to the room.</summary>
    public void OnlyDecorate() => Offer(Decorate, true);

    /// <summary>The room opens without the hearts.</summary>
    public void StayAway() => counter.Active = false;

    /// <summary>The hearts are seen again; the buttons come as soon as they can be touched.</summary>
    public void Come() => counter.PopIn(1, Way);

    /// <summary>Hearts stay in sight while they are being spent.</summary>
    public void Leave(bool keepsHearts = false)
    {
        IsOpen = false;
        hasDecorated |= keepsHearts;
        foreach (var node in new[] { album, Decorate }) node.PopAway(Way);
        if (!keepsHearts) counter.PopAway(Way);
    }
}
