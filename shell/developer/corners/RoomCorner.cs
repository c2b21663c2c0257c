namespace Shell;

/// <summary>A room of six things with nine looks each. All but the first cost hearts, which are there only as long as the corner is.</summary>
public sealed class RoomCorner : Corner
{
    const int Cheapest = 5;
    static readonly string[] things = ["ui/star", "things/gift", "things/donut", "things/egg", "ui/gem", "ui/heart"];
    static readonly Color[] colours = [Color.White, Paint.Pink, Paint.Red, Paint.Yellow, Paint.Green, Paint.Teal, Paint.Blue, Paint.Violet, Paint.Brown];

    readonly Node room = new("room");
    readonly List<Sprite> looks = [];
    readonly int[] chosen = new int[things.Length];
    readonly HashSet<(int, int)> bought = [];
    readonly Node open;
    Decorating board = null!;
    int hearts = 30;

    public RoomCorner() => open = Buttons.Round("paint", Edge.Left, 0.75f, 0, () => Run(Decorate()));

    public override string Title => "Decorating, RoomPart";
    public override string Task => "Buy new looks for the six things";

    protected internal override void Build()
    {
        for (int i = 0; i < things.Length; i++)
        {
            looks.Add(new("cast/" + things[i]) { Pivot = new(0.5f) });
            room.Add(new Node(things[i], Place(i).X, Place(i).Y) { looks[i] });
        }
        Add(room);
        Add(new Node("board") { (board = new() { Room = room, Parts = [.. things.Select((_, i) => Part(i))] }) }.Hidden());
        Add(new Node("hearts") { new RewardCounter { Total = () => hearts, Picture = "cast/ui/heart:red" }, new Anchor(Edge.TopRight, -1.34f, -1.85f) });
        Add(open);
    }

    static Vector2 Place(int thing) => new(-3.3f + 3.1f * (thing % 3), 0.8f - 2 * (thing / 3));

    RoomPart Part(int thing) => new()
    {
        Name = things[thing], Sign = "cast/ui/button:paint", SignPlace = Place(thing) + new Vector2(1.2f, 0.3f), Area = Rect.Around(Place(thing), new(1.6f, 1.6f)),
        Looks = new()
        {
            Count = colours.Length, Look = look => new Node("look") { new Sprite("cast/" + things[thing]) { Color = colours[look] } },
            Price = look => Price(thing, look), CanPay = price => hearts >= price, Buy = look => Buy(thing, look),
        },
        Chosen = () => chosen[thing], Change = look => Change(thing, look), Light = () => Light.Around(looks[thing]),
    };

    int Price(int thing, int look) => look == 0 || bought.Contains((thing, look)) ? 0 : Cheapest + look;

    bool Buy(int thing, int look)
    {
        int price = Price(thing, look);
        if (hearts < price) return false;
        hearts -= price;
        return bought.Add((thing, look));
    }

    void Change(int thing, int look)
    {
        (chosen[thing], looks[thing].Color) = (look, colours[look]);
        looks[thing].Node.Squash();
    }

    async Flow Decorate()
    {
        open.PopAway(0.3f);
        board.Node.Active = true;
        await board.Play();
        open.PopIn(1, 0.3f);
    }

    public override void Try(Play play)
    {
        play.Tap(play.The<CustomUIButton>("paint"));
        play.CopyTheHand(() => hearts < 30);
        play.Picture("sandbox_room");
        play.Tap(play.The<CustomUIButton>("yes"));
        play.Until(() => open.Active, "the board is closed");
        Check(board.HasChanged && bought.Count == 1, "one new look was bought");
    }
}
