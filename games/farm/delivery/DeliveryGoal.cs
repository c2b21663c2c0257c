namespace Lumipa.Farm;

/// <summary>The house of whoever waits for a parcel. His face hangs beside it, and makes room for the truck.</summary>
public sealed class DeliveryGoal(string friend) : Component
{
    const float Size = 1.1f;
    readonly Node house = new("house"), face = new("face", -2, 1.7f), heart = new("heart", -1.3f, 2.2f) { new Sprite("cast/ui/heart") };
    readonly Node mailbox = new("mailbox", 1.75f, -0.2f) { new Sprite("farm/delivery/obstacles#vertical_mailbox") };

    /// <summary>The truck has arrived; once.</summary>
    public event Action<DeliveryCar>? Reached;

    protected override void OnCreate()
    {
        Node.Depth = -Node.Position.Y;
        house.Add(new Sprite("farm/delivery/house:" + friend));
        face.Add(new Sprite("farm/common/bubble"));
        face.Add(new Node("head") { new Sprite("farm/common/face:" + friend) }.Sized(0.92f));
        Node.Add(house.Sized(0.8f), mailbox, face.Sized(0), heart.Sized(0));
        var (door, street) = (new Box(3.2f, 4), new Box(6.6f, 2));
        Node.Add(door);
        Node.Add(new Node("street") { street });
        street.On<DeliveryCar>(_ => face.PopAway(0.2f));
        street.Left += _ => face.PopIn(Size, 0.2f);
        door.On<DeliveryCar>(car =>
        {
            door.Enabled = false;
            Arrive();
            Reached?.Invoke(car);
        });
    }

    /// <summary>Look who lives here.</summary>
    public Tween ShowIcon()
    {
        Sounds.Play("delivery_1_mark_01");
        house.Squash(0.06f);
        return face.PopIn(Size, 0.5f).OnDone(() => face.Bob(0.06f, 2.6f));
    }

    void Arrive()
    {
        face.Active = false;
        heart.PopIn(1, 0.4f).OnDone(() => heart.Bob(0.06f, 2.6f));
        house.Squash(0.1f);
        mailbox.JumpTo(mailbox.Position, 0.4f, 0.4f, times: 3);
        Sounds.Play("delivery_1_car_arrive");
    }
}
