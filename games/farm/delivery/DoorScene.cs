namespace Lumipa.Farm;

/// <summary>At the door: the parcel is booked before anything is shown, so whoever leaves early has its coins all the same. Then the friend comes out to say thank you.</summary>
[Scene(DeliveryScene.Door)]
public sealed class DoorScene : FarmScene
{
    const float Coins = 0.8f, Joy = 2, ParcelSize = 0.8f, Held = 0.6f;
    static readonly Vector2 inside = new(0.2f, -1.9f), outside = new(1.1f, -2.9f), mat = new(-1.5f, -2.75f), arms = new(0, 0.75f), beside = new(-0.9f, -2.95f);

    readonly Node parcel = new("parcel", mat.X, mat.Y), guest = new("friend", inside.X, inside.Y);
    readonly Node laugh = new("laugh", 0.1f, 1.44f);
    readonly Puppet driver = new("piru") { Height = 2 };
    string friendName = "";
    Puppet friend = null!;
    bool isOver;

    string Voice => "delivery_2_" + (friendName == "qern" ? "tovu" : friendName);

    protected override string Music => "bgm_delivery_02";
    protected override int Area => TownPlace.Parcels;
    protected override bool HasAdvert => isOver;

    protected override void Build()
    {
        friendName = Farm.DeliveryFriend;
        friend = new(friendName) { Height = 3.7f };
        Add(new Node("place") { new Backdrop("farm/delivery/porch:" + friendName) });
        laugh.Add(new Sprite("farm/delivery/laugh:" + friendName));
        Add(laugh.Hidden());
        Add(new Node("truck", -4.9f, -3) { new TruckLook() }.Sized(1.15f));
        Add(new Node("driver", -2.7f, -3.25f) { driver, new Box(1.2f, 2) { Offset = new(0, 1) }, new Ticklish(driver, "delivery_2_piru") { Pastime = "cheer" } });
        guest.Add(friend, new Box(1.8f, 3.4f) { Offset = new(0, 1.7f) }, new Ticklish(friend, Voice) { Pastime = "joy" });
        parcel.Add(new Sprite("farm/common/parcel#closed" + FarmItem.ParcelOf(Farm.saveData.deliveryItem)));
        Add(guest.Sized(0.86f));
        Add(parcel.Sized(ParcelSize));
    }

    protected override async Flow Play()
    {
        int coins = Farm.Deliver();
        if (coins > 0) await Thank(coins);
        isOver = true;
        Leave();
    }

    async Flow Thank(int coins)
    {
        FirebaseManager.Instance.CoinGain("delivery", coins);
        friend.On("footstep", () => Sounds.Play("delivery_2_footstep"));
        friend.Play("walk_here", loop: true);
        var thanks = Sounds.Play("narr_delivery_" + friendName);
        await All(guest.MoveTo(outside, 1.6f).Ease(OutQuad), guest.ScaleTo(1, 1.6f));
        await TakeParcel();
        await thanks;
        laugh.Active = true;                            // his house, too
        driver.Play("clap");
        driver.Queue("cheer", loop: true);
        Sounds.Play(Voice);
        await friend.Play("delight");
        await PutDown();
        friend.Play("give");
        await friend.Event("coin");
        Sounds.Play("delivery_2_particle_01");
        Effects.Play(Effects.Hearts(), guest.Position + new Vector2(1.3f, 3));
        Run(ShowEarned(coins, guest.Position + new Vector2(0, 1.2f), spread: 1.2f));
        await Seconds(Coins);
        Sounds.Play("delivery_2_particle_02");
        Effects.Play(Effects.Sparkle(size: 2), guest.Position + new Vector2(0, 2));
        friend.Play("joy", loop: true);
        await Seconds(Joy);
    }

    /// <summary>Into the arms: he hugs it while he says thank you.</summary>
    async Flow TakeParcel()
    {
        friend.Play("surprise");
        await parcel.Squash(0.15f);
        friend.Play("talk", loop: true);
        friend.Play("carry", loop: true, layer: 1);
        parcel.ScaleTo(Held, 0.5f);
        await parcel.JumpTo(guest.Position + arms, 1, 0.5f);
        parcel.Squash(0.1f);
    }

    async Flow PutDown()
    {
        friend.Stop(layer: 1);
        parcel.ScaleTo(ParcelSize, 0.4f);
        await parcel.JumpTo(beside, 0.6f, 0.4f);
        parcel.Squash(0.1f);
    }

    /// <summary>Opened alone, there is something to hand over.</summary>
    protected override void Prepare() => DeliveryScene.Order(0);
}
