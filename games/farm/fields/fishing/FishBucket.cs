namespace Lumipa.Farm;

/// <summary>Brunk's bucket. The last catch lives in it, also on the next visit, and all that were caught in this one; they look out in turn.</summary>
public sealed class FishBucket : Component
{
    const float Under = 0.3f, Out = 0.86f;
    readonly Vessel vessel = new(FishingScene.Art + "bucket") { Order = Shelf.Scene + 21 };
    readonly Node guest = new Node("guest", 0, Under).Sized(0.27f);
    readonly Sprite look = new(Catches.Picture(0, "joy")) { Order = Shelf.Scene + 21 };
    readonly UserInput input = new() { useClick = true };
    readonly List<int> guests = [];
    bool isCalled;

    public Vector2 Rim => Position + new Vector2(0, 0.7f);

    protected override void OnCreate()
    {
        Node.Add(vessel);
        Node.Add(new Circle(0.6f) { Offset = new(0, 0.4f) });
        Node.Add(input);
        input.onPress += _ => Call();
        guest.Add(look);
        vessel.Inside.Add(guest);
        Hold(FarmData.Instance.saveData.fishBefore);
    }

    protected override void OnStart() => Run(Peep());

    public void Hold(int kind)
    {
        if (kind is >= 0 and not Catches.Chest) guests.Add(kind);
        guest.Active = guests.Count > 0;
        if (guest.Active) look.Picture = Catches.Picture(guests[^1], "joy");
    }

    /// <summary>Somebody knocks.</summary>
    void Call()
    {
        isCalled = true;
        Sounds.Play("fish_1_coin_get");
        Node.Squash(0.15f);
    }

    async Flow Peep()
    {
        while (true)
        {
            await Any(Seconds(Dice.Between(2f, 5f)), Until(() => isCalled));
            isCalled = false;
            await guest.MoveY(Out, 0.3f).Ease(OutBack);
            await Seconds(Dice.Between(1f, 2.5f));
            await guest.MoveY(Under, 0.4f);
            if (guests.Count > 1) look.Picture = Catches.Picture(guests[Dice.Roll(guests.Count)], "joy");
        }
    }
}
