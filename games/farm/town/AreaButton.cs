namespace Lumipa.Farm;

/// <summary>
/// A place of the town: its house, its sign and the friend who lives there, all of which can be tapped. A closed one lies under a
/// cloud that wakes up as soon as there are coins enough.
/// </summary>
public sealed class AreaButton(int index) : Component
{
    static readonly Color pale = Color.FromHex("#C9DBFF");

    readonly TownPlace place = TownPlace.All[index];
    readonly Node house = new("house"), sign = new("sign");
    readonly List<UserInput> touches = [];
    Node friend = null!;
    Puppet? puppet;
    PondFish? fish;
    AreaCloud? cloud;
    readonly Node mist = new("mist");

    static FarmData Farm => FarmData.Instance;

    /// <summary>It was tapped; a drag of the map is no tap.</summary>
    public event Action<AreaButton>? Selected;

    internal TownPlace Place => place;
    public int Index => index;
    public bool IsOpen => Farm.saveData.isOpen[index];
    public int Price => Balance.Table.prices[Balance.PlacePrices + index];

    /// <summary>It is closed and may be opened now: paid for, or for nothing where enough other places are open.</summary>
    public bool IsOpenable => !IsOpen && (place.Opens is { } open ? Farm.saveData.isOpen.Count(o => o) >= open : Farm.saveData.money >= Price);

    /// <summary>There is something to do for the child: to open it, or what it is there for.</summary>
    public bool IsWaiting => !IsOpen ? IsOpenable : index switch
    {
        TownPlace.Shop => Farm.HasGoods,
        TownPlace.Restaurant => Dish.All.Any(dish => dish.IsMakable(Farm.saveData.itemCounts)),
        TownPlace.Parcels => Farm.IsDeliverable,
        _ => true,
    };

    /// <summary>It pulses, and a hand taps on it.</summary>
    public IdleHint Hint { get; private set; } = null!;

    public bool Interactable { set { foreach (var touch in touches) touch.Interactable = value; } }

    /// <summary>Who lives there stands at the door.</summary>
    public bool IsAtHome { set { if (value) friend.PopIn(1, 0.4f); else friend.Active = false; } }

    /// <summary>The face of who lives there.</summary>
    public Vector2 Face => friend.WorldPosition + new Vector2(0, place.Tall * 0.6f);

    protected override void OnCreate()
    {
        (Node.Position, Node.Depth) = (place.House, -place.House.Y);
        house.Add(new Backdrop("farm/town/" + place.Name) { IsTravelled = true });
        Node.Add(house.Sized(place.Size));
        Touched(Node, new Box(4.2f, 3) { Offset = new(0, 1.4f) });

        friend = Stand("friend", place.Door);
        if (place.Friend == "fish") friend.Add(fish = new PondFish());
        else friend.Add(puppet = new Puppet(place.Friend) { Skin = place.Skin, Height = place.Tall });
        Touched(friend, new Box(1.1f, place.Tall) { Offset = new(0, place.Tall / 2) });

        var post = Stand("post", place.Sign);
        sign.Add(new Sprite("farm/town/sign:" + place.Name));
        post.Add(sign.Sized(0.8f));
        Touched(post, new Circle(0.7f) { Offset = new(0, 0.9f) });

        if (!IsOpen) Close();
        Node.Add(Hint = new() { Show = () => cloud is null ? sign.PulseTwice(1.25f) : cloud.Beckon(), TapsAt = new(0, 1), Enabled = false });
    }

    /// <summary>A node at a place of the map, nearer the lower it stands.</summary>
    Node Stand(string name, Vector2 at)
    {
        var node = new Node(name, at.X - place.House.X, at.Y - place.House.Y) { Depth = place.House.Y - at.Y };
        Node.Add(node);
        return node;
    }

    void Touched(Node part, Shape shape)
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => { house.Squash(0.04f); Sounds.Play("place_touched"); };
        touch.onRelease += _ => { if (touch.IsEnter) Selected?.Invoke(this); };
        part.Add(shape);
        part.Add(touch);
        touches.Add(touch);
    }

    // ---- it answers

    /// <summary>Somebody comes in.</summary>
    public Wait PlayJoy()
    {
        Sounds.Play("contents_" + place.Sound);
        return Play("joy");
    }

    public void Greet()
    {
        Sounds.Play($"contents_{place.Friend}_joy");
        Play("wave");
    }

    Wait Play(string clip) => fish is not null ? fish.Jump() : puppet!.Play(clip);

    // ---- closed and opened

    void Close()
    {
        mist.Add(new Sprite(new Picture("farm/town/" + place.Name).Silhouette(pale)));
        house.Add(mist.Faded(0.55f));
        IsAtHome = false;
        cloud = new() { Price = () => IsOpen ? 0 : Price, IsAwake = () => IsOpen || IsOpenable };
        var above = Stand("cloud", place.House + new Vector2(0, place.Cloud));
        above.Depth = place.House.Y - place.Sign.Y - 0.01f;
        above.Add(cloud);
    }

    /// <summary>There are not enough coins.</summary>
    public void PlayUnlockFail() => cloud?.Refuse();

    /// <summary>Pays, and is open from that moment on; then the clouds drift apart and the friend says hello.</summary>
    public async Flow UnlockArea()
    {
        if (!IsOpenable || cloud is null) return;
        int price = Price;
        Farm.ChangeMoney(-price);
        Farm.saveData.isOpen[index] = true;
        await cloud.Open(price);
        cloud = null;
        mist.FadeTo(0, 1).OnDone(mist.Destroy);
        IsAtHome = true;
        await Seconds(0.5f);
        Greet();
        await Seconds(1.5f);
    }
}
