namespace Lumipa.Bakery;

/// <summary>The room with the six parts that can be exchanged: things on the floor and on the wall, floor, showcase, wall, and what the mascot wears.</summary>
public sealed class Shop(ContentSelectShowcase showcase, ContentSelectMenu menu, ContentSelectSale sale) : Component
{
    const float Horizon = -1.05f, ZoomSeconds = 0.6f, ZoomedSize = 0.8f, ZoomedY = 0.691f;
    const int Carousel = 4;

    /// <summary>Where the parts are touched; later ones lie in front.</summary>
    static readonly (int Category, Rect Area)[] places =
    [
        (RewardData.Wall, new(-7.8f, Horizon, 15.6f, 5.8f)), (RewardData.Floor, new(-7.8f, -5.8f, 15.6f, 4.75f)), (RewardData.WallDeco, new(-5.4f, 0.1f, 1.7f, 2)),
        (RewardData.FloorDeco, new(-5.2f, -2, 1.9f, 2.5f)), (RewardData.Nuva, new(1.3f, 0.1f, 2.4f, 2.6f)), (RewardData.Showcase, new(-0.2f, -3.3f, 5.4f, 3.4f)),
    ];

    static readonly Vector2 ovenMouth = new(-1.1f, -0.5f);
    readonly List<UserInput> touches = [];
    readonly ContentCustomizeFlash flash = new();
    readonly ContentCustomizeWall wall = new("bakery/shop/wall"), floor = new("bakery/shop/floor");
    readonly Sprite floorPicture = new("bakery/shop/floordeco"), wallPicture = new("bakery/shop/walldeco");
    readonly Node wallDeco = new("wall decoration", -4.55f, 2.05f), behindNuva = new("behind", 0, 2.9f), horse = new("horse") { new Sprite("bakery/shop/floordeco:carousel_horse") };

    protected override void OnCreate()
    {
        wallDeco.Add(wallPicture);
        var counter = new Node("on the counter", 2.5f, 0) { new Sprite("bakery/shop/counter") };
        counter.Add(new Node("fresh bread", 1.68f, 0.9f) { new Particles(Effects.Steam(size: 0.7f) with { Spread = new(0.9f, 0.1f) }) });
        Node.Add(
            new Node("wall", 0, Horizon) { wall }, new Node("floor", 0, Horizon) { floor }, new Node("interior", 0, Horizon) { new Backdrop("bakery/shop/interior") },
            wallDeco.Sized(0.66f), new Node("floor decoration", -4.25f, -1.9f) { floorPicture, horse.Hidden() }.Sized(0.76f),
            new Node("nuva", 2.5f, -1.75f) { behindNuva, new Node("mascot") { Nuva } }, counter, new Node("showcase", 2.5f, -3.3f) { showcase }.Sized(0.85f),
            new Node("menu", 5.15f, 2) { menu }, new Node("sale", 5.62f, -3.25f) { sale }.Sized(0.85f), new Node("flash") { flash });
        var oven = new Ticklish("place_touched");
        oven.Tickled += () => Effects.Play(Effects.Sparkle(Paint.Orange, 0.9f), ovenMouth);
        Node.Add(new Node("oven", -1.1f, 0.9f) { new Circle(1.3f), oven });
        foreach (var (category, area) in places)
        {
            var touch = new UserInput { useClick = true, Interactable = false };
            touch.onPress += _ => Touched?.Invoke(category);
            touches.Add(touch);
            Node.Add(new Node(RewardData.categoryname[category] + " touched", area.Center.X, area.Center.Y) { touch, new Box(area.Width, area.Height) });
        }
    }

    public Puppet Nuva { get; } = new("nuva") { Height = 4.5f };

    /// <summary>A touch on one of the parts while the shop is being decorated.</summary>
    public event Action<int>? Touched;
    public bool IsTouchable { set { foreach (var touch in touches) touch.Interactable = value; } }

    /// <summary>The picture of a part; the mascot has none.</summary>
    Sprite? PictureOf(int category) => category switch
    {
        RewardData.FloorDeco => floorPicture,
        RewardData.WallDeco => wallPicture,
        RewardData.Floor => floor.Picture,
        RewardData.Showcase => showcase.Cabinet,
        RewardData.Wall => wall.Picture,
        _ => null,
    };

    /// <summary>Lets one part glow: a thing around its edge, a wall or floor as a whole, the mascot from behind.</summary>
    public void Light(int category)
    {
        if (category == RewardData.Nuva) flash.OnFalsh(behindNuva, "cast/things/halo");
        else if (PictureOf(category) is not { } part) flash.Reset();
        else if (category is RewardData.Wall or RewardData.Floor) flash.OnFalsh(part.Node, part.Picture.Silhouette(Color.White), 0.12f);
        else flash.OnFalsh(part.Node, part.Picture.Outline(0.1f, Paint.Yellow));
    }

    protected override void OnStart()
    {
        horse.Animate().MoveBy(0, 0.35f, 0.9f).Ease(InOutSine).MoveBy(0, -0.35f, 0.9f).Ease(InOutSine).Loop();
        wallDeco.Animate().TurnTo(2.5f, 1.4f).Ease(InOutSine).TurnTo(-2.5f, 1.4f).Ease(InOutSine).Loop();
    }

    /// <summary>The mascot is glad to be touched.</summary>
    public void NUVAClick()
    {
        if (Nuva.Clip == "happy") return;
        Sounds.Play("contents_nuva_joy_01");
        Nuva.Play("happy");
    }

    /// <summary>Puts on what was chosen before.</summary>
    public void Load()
    {
        for (int category = 0; category < RewardData.categoryname.Count; category++) ChangeItem(category, UserControl.UserContentCustomize.GetSelectIndex(category), effect: false);
    }

    /// <summary>What an item looks like in the shop.</summary>
    public static Picture GetSprite(int category, int index) => $"bakery/shop/{RewardData.categoryname[category]}:{RewardData.GetItemName(category, index)}";

    public void ChangeItem(int category, int index, bool effect)
    {
        var picture = GetSprite(category, index);
        switch (category)
        {
            case RewardData.FloorDeco:
                horse.Active = index == Carousel;
                floorPicture.Picture = index == Carousel ? "bakery/shop/floordeco:carousel_stand" : picture;
                break;
            case RewardData.WallDeco: wallPicture.Picture = picture; break;
            case RewardData.Floor: Run(floor.SetSprite(picture, effect)); break;
            case RewardData.Showcase: showcase.Cabinet.Picture = picture; break;
            case RewardData.Wall: Run(wall.SetSprite(picture, effect)); break;
            case RewardData.Nuva: Nuva.Skin = RewardData.GetItemName(category, index); break;
        }
        if (!effect) return;
        ChangeEffect(category, index);
        Light(category);
    }

    void ChangeEffect(int category, int index)
    {
        Effects.Play(Effects.Sparkle(size: 1.5f), category is RewardData.Wall or RewardData.Floor ? Vector2.Zero : Node.ToWorld(places.First(p => p.Category == category).Area.Center));
        if (category == RewardData.Nuva) Nuva.Play("clothes");
        else if (category is not (RewardData.Wall or RewardData.Floor)) PictureOf(category)!.Node.Squash();
        if (category == RewardData.FloorDeco && index == Carousel) return;
        if (SoundOf(category) is { } sound) Sounds.Play(sound);
        Sounds.Play("reward_particle_01");
        FirebaseManager.Instance.NoneTimeContentsClick($"{RewardData.categoryname[category]}_coin{(index == 0 ? 0 : UserContentCustomize.GetPrice(index))}");
    }

    static string? SoundOf(int category) => category switch
    {
        RewardData.FloorDeco => "reward_sticker_floor_deco",
        RewardData.WallDeco => "reward_sticker_wall_deco",
        RewardData.Showcase => "reward_sticker_showcase",
        RewardData.Nuva => "reward_nuva_jump",
        _ => null,
    };

    /// <summary>Where the sign of a part hovers: beside it, so that nothing is hidden.</summary>
    public Vector2 SignOf(int category) => Node.ToWorld(category switch
    {
        RewardData.FloorDeco => new(-3, -2),
        RewardData.WallDeco => new(-2.95f, 0.45f),
        RewardData.Floor => new(-5.3f, -2.15f),
        RewardData.Showcase => new(-0.95f, -2.1f),
        RewardData.Wall => new(-2.85f, 1.9f),
        _ => new(3.6f, 1.8f),
    });

    public void ZoomInReward() => Zoom(ZoomedSize, ZoomedY);
    public void ZoomOutReward() => Zoom(1, 0);

    void Zoom(float size, float y)
    {
        Node.ScaleTo(size, ZoomSeconds);
        Node.MoveY(y, ZoomSeconds);
    }
}
