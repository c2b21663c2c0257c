namespace Lumipa.Birthday;

/// <summary>The child makes the party room its own. Whoever is there steps aside meanwhile, and praises it afterwards.</summary>
public sealed class RoomDecorating : Component
{
    const string Art = "birthday/hub/";

    /// <summary>Where each part is touched, where its sign hovers, where it sparkles when it changes, and how large the bar shows it.</summary>
    static readonly (Rect Area, Vector2 Sign, Vector2 Spark, float Size)[] places =
    [
        (new(-7.8f, -1.4f, 15.6f, 5.9f), new(1.95f, 0.85f), new(0, 1.5f), 1), (new(-7.8f, 2.75f, 15.6f, 0.95f), new(-2.75f, 2.25f), new(-3.5f, 3.2f), 0.75f), (new(-1.9f, 2.35f, 3.8f, 1.35f), new(0, 1.85f), new(0, 2.8f), 0.27f),
        (new(4.5f, -2.4f, 2, 3.5f), new(3.9f, -0.2f), new(5.4f, 0), 0.2f), (new(-6.6f, -1.9f, 1.7f, 3.5f), new(-4.4f, -0.75f), new(-5.8f, 0.3f), 0.37f), (new(-3.7f, -3.4f, 7.4f, 2.6f), new(-2.1f, -0.15f), new(0, -2), 0.17f),
    ];

    Decorating decorating = null!;

    public required PartyRoom Room { get; init; }
    public required Node[] Away { get; init; }

    protected override void OnCreate()
    {
        Node.Add(decorating = new() { Room = Room.Node, Parts = [.. places.Select((_, part) => Part(part))], First = RoomLooks.Balloon });
        Node.Active = false;
    }

    RoomPart Part(int part) => new()
    {
        Name = RoomLooks.Parts[part], Sign = Art + "part:" + RoomLooks.Parts[part], SignPlace = places[part].Sign, Area = places[part].Area,
        Looks = new()
        {
            Count = RoomLooks.Names.Length, Look = look => Sticker(part, look), Price = look => RoomLooks.Price(part, look), CanPay = RoomLooks.CanPay, Buy = look => RoomLooks.Buy(part, look),
        },
        Chosen = () => RoomLooks.Chosen(part), Light = () => Room.LightOn(part), Change = look => Change(part, look),
    };

    /// <summary>What the bar shows: the thing itself, or a piece of what is too large for it.</summary>
    static Node Sticker(int part, int look)
    {
        string picture = RoomLooks.Parts[part] switch { "wall" => "wall_piece", "garland" => "garland_piece", "doll" => "gramophone", "balloon" => "balloons", var same => same };
        return new Node("sticker") { new Sprite(new Picture($"{Art}{picture}:{RoomLooks.Names[look]}").Trimmed()) { Pivot = new(0.5f) } }.Sized(places[part].Size);
    }

    void Change(int part, int look)
    {
        Room.Wear(part, look, isSeen: true);
        RoomLooks.Choose(part, look);
        Sounds.Play(part == RoomLooks.Wall ? "reward_particle_02" : "reward_" + RoomLooks.Parts[part]);
        if (part != RoomLooks.Wall) Sounds.Play("reward_particle_01");
        Effects.Play(Effects.Sparkle(size: 2), Room.Node.ToWorld(places[part].Spark));
        if (!RoomLooks.HasAll || hadAll) return;
        hadAll = true;
        Effects.Celebrate();
    }
    bool hadAll = RoomLooks.HasAll;

    /// <summary>Over when the child has finished and all are back.</summary>
    public async Flow Play()
    {
        FirebaseManager.Instance.ContentsClick("Stickerbook");
        FirebaseManager.Instance.ContentsStart("Stickerbook");
        foreach (var node in Away) node.FadeTo(0, 0.3f).OnDone(() => node.Active = false);
        await Seconds(0.3f);
        Node.Active = true;
        await decorating.Play();
        Node.Active = false;
        FirebaseManager.Instance.ContentsPlaytime();
        foreach (var node in Away)
        {
            node.Active = true;
            node.FadeTo(1, 0.3f);
        }
    }

    /// <summary>Something looks different now.</summary>
    public bool HasChanged => decorating.HasChanged;
}
