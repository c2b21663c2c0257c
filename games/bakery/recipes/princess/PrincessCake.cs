namespace Lumipa.Bakery;

/// <summary>A doll whose skirt is a cake, as her record tells. In the kitchen she lives; in the showcase she stands still.</summary>
public sealed class PrincessCake : Component, ISlotObject<PrincessCakeData>
{
    public const string Art = "bakery/recipes/princess/", Doll = Art + "doll";
    /// <summary>From her drawing to units.</summary>
    public const float DollSize = 0.42f;
    const float Tall = 6.6f, SkirtSize = 0.95f;
    static readonly Vector2 foot = new(0, 0.5f), waist = new(0, 3.42f), hem = new(1.75f, 0.35f);

    readonly Node skirt = new Node("skirt", foot.X, foot.Y).Sized(SkirtSize), sponge = new("sponge"), icing = new("icing"), body = new("doll", waist.X, waist.Y);
    Puppet? doll;

    public PrincessCakeData Data { get; private set; } = new();
    public Rect Area => new(-2.6f, 0, 5.2f, waist.Y + Tall * DollSize);

    public Node Skirt => skirt;
    public Node Body => body;

    protected override void OnCreate()
    {
        skirt.Add(sponge, icing);
        Node.Add(new SortGroup());
        Node.Add(new Node("plate", 0, 0.65f) { new Sprite(Art + "plate") }, skirt, body);
    }

    public void Setup(PrincessCakeData data)
    {
        Data = data;
        SetSkirt(data.skirtTypeIndex);
        SelectSkirt(data.skirtIndex);
        var still = new Picture($"{Doll}:{Name(ItemTable.PRINCESS_BODY, data.bodyIndex)}").With("crown", Name(ItemTable.PRINCESS_CROWN, data.crownIndex)).With("top", Name(ItemTable.PRINCESS_DRESS, data.topIndex));
        body.Add(new Node("still") { new Sprite(Combed(still, data.hairIndex)) }.Sized(DollSize));
    }

    static string Name(ItemTable table, int item) => ItemTables.NameOf(table, item);

    /// <summary>A picture of her with other hair, which is seen before and behind her.</summary>
    public static Picture Combed(Picture doll, int item) => doll.With("hair", Name(ItemTable.PRINCESS_HAIR, item)).With("hair_back", Name(ItemTable.PRINCESS_HAIR, item));

    // ---- the skirt

    /// <summary>It comes out of its mould.</summary>
    public void SetSkirt(int type)
    {
        Data.skirtTypeIndex = type;
        sponge.Wear($"{Art}skirt#sponge:{Name(ItemTable.PRINCESS_SKIRT_TYPE, type)}");
    }

    public static Picture Icing(int type, int item, string part = "icing") => new Picture($"{Art}skirt#{part}:{Name(ItemTable.PRINCESS_SKIRT_TYPE, type)}").With("pattern", Name(ItemTable.PRINCESS_SKIRT, item));

    /// <summary>Icing that is still to come to light.</summary>
    public IReadOnlyList<Surface> Hide(int item)
    {
        Data.skirtIndex = item;
        var sheet = new Surface(Icing(Data.skirtTypeIndex, item), hidden: true);
        icing.Add(new Node("sheet") { sheet });
        return [sheet];
    }

    public void SelectSkirt(int item)
    {
        Data.skirtIndex = item;
        icing.Clear();
        icing.Add(new Node("icing") { new Sprite(Icing(Data.skirtTypeIndex, item)) });
    }

    // ---- the doll

    /// <summary>She steps into her skirt, with hair and top of her own.</summary>
    public void SelectBody(int item)
    {
        Data.bodyIndex = item;
        if (doll is null) body.Add(new Node("alive") { (doll = new Puppet(Doll) { Height = Tall * DollSize }) });
        doll.Skin = Name(ItemTable.PRINCESS_BODY, item);
        body.PopIn(1, 0.5f);
        Effects.Play(Effects.FlyUp(), body.WorldPosition);
        doll.Play("wave");
    }

    public void SelectHair(int item)
    {
        Data.hairIndex = item;
        string name = Name(ItemTable.PRINCESS_HAIR, item);
        Wear("hair", name, "hair", "clap", Effects.FallDown());
        doll!.Slot("hair_back").Look = name;
    }

    public void SelectCrown(int item)
    {
        Data.crownIndex = item;
        Wear("crown", Name(ItemTable.PRINCESS_CROWN, item), "crown", "pose", Effects.Burst(Paint.Yellow));
    }

    public void SelectTop(int item)
    {
        Data.topIndex = item;
        Wear("top", Name(ItemTable.PRINCESS_DRESS, item), "top", "thank", Effects.FallDown());
    }

    void Wear(string slot, string look, string bone, string joy, Emitter effect)
    {
        doll!.Slot(slot).Look = look;
        Effects.Play(effect, doll.Bone(bone).WorldPosition);
        body.Squash(0.05f);
        doll.Play(joy);
    }

    /// <summary>She snaps her fingers, and waves from then on.</summary>
    public async Flow SnapFingers()
    {
        var pop = doll!.Play("pop");
        await doll.Event("snap");
        Sounds.Play("pincess_11_princess_end");
        Effects.Play(Effects.Sparkle(rim: new(4.4f, 3), size: 1.3f), skirt.WorldPosition + new Vector2(0, 1.6f));
        skirt.Squash(0.05f);
        await pop;
        doll.Play("move", loop: true);
    }

    public void Rejoice() => doll?.Play("move", loop: true);
    public async Flow Greet(Puppet guest) => await guest.Play("bow");

    /// <summary>A corner of the hem; of the rest she has enough.</summary>
    public Node TakePiece()
    {
        var bitten = Mask.Circles((Vector2.Zero, 0.5f), (new(-0.42f, 0.1f), 0.24f), (new(-0.1f, 0.45f), 0.22f));
        var corner = Icing(Data.skirtTypeIndex, Data.skirtIndex, "corner").Trimmed();
        var piece = new Node("piece", hem.X, hem.Y) { new SortGroup(), new Node("corner", -corner.Area.Center.X, -0.4f - corner.Area.Center.Y) { new Sprite(corner) } };
        skirt.Add(new Node("bitten", hem.X, hem.Y) { bitten }, piece);
        foreach (var cloth in sponge.All<Renderer>().Concat(icing.All<Renderer>())) cloth.ShowOutside(bitten);
        return piece;
    }

    public string GetJSON() => SavedJson.Write(Data);
}
