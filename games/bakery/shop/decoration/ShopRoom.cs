namespace Lumipa.Bakery;

/// <summary>The room with the six parts that can be exchanged: things on the floor and on the wall, floor, showcase, wall, and what the mascot wears.</summary>
public sealed class ShopRoom(Showcase showcase, RecipeMenu menu, Sale sale) : Component
{
    const float Horizon = -1.05f;
    const int Carousel = 4;

    /// <summary>Where each part is touched, and where its sign hovers beside it, so that nothing is hidden.</summary>
    static readonly (Rect Area, Vector2 Sign)[] places =
    [
        (new(-5.2f, -2, 1.9f, 2.5f), new(-3, -2)), (new(-5.4f, 0.1f, 1.7f, 2), new(-2.95f, 0.45f)), (new(-7.8f, -5.8f, 15.6f, 4.75f), new(-5.3f, -2.15f)),
        (new(-0.2f, -3.3f, 5.4f, 3.4f), new(-0.95f, -2.1f)), (new(-7.8f, Horizon, 15.6f, 5.8f), new(-2.85f, 1.9f)), (new(1.3f, 0.1f, 2.4f, 2.6f), new(4, 0.95f)),
    ];

    static readonly Vector2 ovenMouth = new(-1.1f, -0.5f);
    readonly ChangingWall wall = new("bakery/shop/wall"), floor = new("bakery/shop/floor");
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
            new Node("menu", 5.15f, 2) { menu }, new Node("sale", 5.62f, -3.25f) { sale }.Sized(0.85f));
        var oven = new Ticklish("place_touched");
        oven.Tickled += () => Effects.Play(Effects.Sparkle(Paint.Orange, 0.9f), ovenMouth);
        Node.Add(new Node("oven", -1.1f, 0.9f) { new Circle(1.3f), oven });
    }

    public Puppet Nuva { get; } = new("nuva") { Height = 4.5f };

    /// <summary>The picture of a part; the mascot has none.</summary>
    Sprite? PictureOf(int category) => category switch
    {
        Decorations.FloorDeco => floorPicture,
        Decorations.WallDeco => wallPicture,
        Decorations.Floor => floor.Picture,
        Decorations.Showcase => showcase.Cabinet,
        Decorations.Wall => wall.Picture,
        _ => null,
    };

    /// <summary>The parts that can be changed, in the order of their numbers.</summary>
    /// <param name="buy">Pays for an item of a part and keeps it; false if there is not enough gold.</param>
    public IReadOnlyList<RoomPart> Parts(Func<int, int, bool> buy) => [.. places.Select((place, category) => new RoomPart
    {
        Name = Decorations.Parts[category], Sign = "bakery/shop/part:" + Decorations.Parts[category], SignPlace = place.Sign, Area = place.Area,
        Looks = new()
        {
            Count = Decorations.ItemCount, Look = item => new Node("sticker") { new Sprite(StickerOf(category, item)) },
            Price = item => Data.Has(category, item) ? 0 : DecorationRecord.PriceOf(item), CanPay = BakeryRecord.HasGold, Buy = item => buy(category, item),
        },
        Chosen = () => Data.ChosenFor(category), Light = () => LightOn(category),
        Change = item =>
        {
            Data.Choose(category, item);
            ChangeItem(category, item, effect: true);
        },
    })];

    static DecorationRecord Data => BakeryRecord.Decoration;

    Light LightOn(int category) => PictureOf(category) is not { } part ? Light.Behind(behindNuva) : category is Decorations.Wall or Decorations.Floor ? Light.AllOver(part) : Light.Around(part);

    protected override void OnStart()
    {
        horse.Animate().MoveBy(0, 0.35f, 0.9f).Ease(InOutSine).MoveBy(0, -0.35f, 0.9f).Ease(InOutSine).Loop();
        wallDeco.Animate().TurnTo(2.5f, 1.4f).Ease(InOutSine).TurnTo(-2.5f, 1.4f).Ease(InOutSine).Loop();
    }

    /// <summary>The mascot is glad to be touched.</summary>
    public void TickleNuva()
    {
        if (Nuva.Clip == "happy") return;
        Sounds.Play("contents_nuva_joy_01");
        Sounds.Play("contents_particle_01");
        Nuva.Play("happy");
    }

    public void ShowHearts() => Effects.Play(Effects.Hearts(), Nuva.Node.WorldPosition + new Vector2(0, 4));

    /// <summary>Puts on what was chosen before.</summary>
    public void Load()
    {
        for (int category = 0; category < Decorations.Parts.Count; category++) ChangeItem(category, BakeryRecord.Decoration.ChosenFor(category), effect: false);
    }

    /// <summary>What is too large for a sticker has a small picture of its own.</summary>
    static Picture StickerOf(int category, int item) => category is Decorations.Wall or Decorations.Floor or Decorations.Nuva
        ? $"bakery/shop/sticker:{Decorations.Parts[category]}_{Decorations.ItemName(category, item)}" : LookOf(category, item);

    /// <summary>What an item looks like in the shop.</summary>
    public static Picture LookOf(int category, int index) => $"bakery/shop/{Decorations.Parts[category]}:{Decorations.ItemName(category, index)}";

    public void ChangeItem(int category, int index, bool effect)
    {
        var picture = LookOf(category, index);
        switch (category)
        {
            case Decorations.FloorDeco:
                horse.Active = index == Carousel;
                floorPicture.Picture = index == Carousel ? "bakery/shop/floordeco:carousel_stand" : picture;
                break;
            case Decorations.WallDeco: wallPicture.Picture = picture; break;
            case Decorations.Floor: Run(floor.Change(picture, effect)); break;
            case Decorations.Showcase: showcase.Cabinet.Picture = picture; break;
            case Decorations.Wall: Run(wall.Change(picture, effect)); break;
            case Decorations.Nuva: Nuva.Skin = Decorations.ItemName(category, index); break;
        }
        if (effect) ChangeEffect(category, index);
    }

    void ChangeEffect(int category, int index)
    {
        Effects.Play(Effects.Sparkle(size: 1.5f), category is Decorations.Wall or Decorations.Floor ? Vector2.Zero : Node.ToWorld(places[category].Area.Center));
        if (category == Decorations.Nuva) Nuva.Play("clothes");
        else if (category is not (Decorations.Wall or Decorations.Floor)) PictureOf(category)!.Node.Squash();
        if (category == Decorations.FloorDeco && index == Carousel) return;
        if (SoundOf(category) is { } sound) Sounds.Play(sound);
        Sounds.Play("reward_particle_01");
        FirebaseManager.Instance.NoneTimeContentsClick($"{Decorations.Parts[category]}_coin{(index == 0 ? 0 : DecorationRecord.PriceOf(index))}");
    }

    static string? SoundOf(int category) => category switch
    {
        Decorations.FloorDeco => "reward_sticker_floor_deco",
        Decorations.WallDeco => "reward_sticker_wall_deco",
        Decorations.Showcase => "reward_sticker_showcase",
        Decorations.Nuva => "reward_nuva_jump",
        _ => null,
    };
}
