namespace Lumipa.Bakery;

/// <summary>The skirt comes out of its mould; the princess steps into it and is dressed from head to foot.</summary>
public sealed class PrincessDeco(PrincessMould mould, PrincessCake cake, StandMixer mixer)
    : RecipeStage(new PrincessDecoBodySelect(cake), new PrincessDecoHair(cake), new PrincessDecoCrown(cake), new PrincessDecoTop(cake), new PrincessDecoSkirt(cake))
{
    internal const float Closer = 1.7f;
    const float Way = 0.9f;
    static readonly Vector2 far = new(-1.35f, -3.5f), near = new(-1.1f, -7.7f);

    public override async Flow Play()
    {
        mixer.StepAside();
        cake.Node.MoveInto(Node, far, 1);
        cake.SetSkirt(mould.Type);
        cake.Skirt.Active = false;
        cake.Node.Active = true;
        await TurnOut();
        await base.Play();
    }

    /// <summary>The mould is put down on its rim and lifted off.</summary>
    async Flow TurnOut()
    {
        var (skirt, above) = (cake.Skirt, new Vector2(0, 7));
        mould.Node.MoveInto(Node, cake.Node.Position + skirt.Position + new Vector2(0, 1.4f), skirt.Scale.X);
        mould.Node.Turn = 180;
        mould.Empty();
        Sounds.Play("princess_9_mould_put");
        await mould.Node.SlideIn(above, 0.9f);
        await mould.Node.Squash(0.08f);
        skirt.Active = true;
        Sounds.Play("princess_9_mould_disappear");
        Effects.Play(Effects.Steam(size: 1.4f) with { Duration = 2, Spread = new(3, 1) }, skirt.WorldPosition + new Vector2(0, 1.5f));
        mould.Node.MoveBy(above, 0.9f).Ease(InQuad).OnDone(() => mould.Node.Active = false);
        await skirt.Squash(0.08f);
    }

    /// <summary>She comes near, so that a small hand meets her head.</summary>
    internal static async Flow ComeNear(PrincessCake cake)
    {
        cake.Node.ScaleTo(Closer, Way).Ease(InOutQuad);
        await cake.Node.MoveTo(near, Way).Ease(InOutQuad);
    }

    /// <summary>All of her is seen again.</summary>
    internal static async Flow GoBack(PrincessCake cake)
    {
        cake.Node.ScaleTo(1, Way).Ease(InOutQuad);
        await cake.Node.MoveTo(far, Way).Ease(InOutQuad);
    }
}

/// <summary>Six dolls want to have the skirt.</summary>
public sealed class PrincessDecoBodySelect(PrincessCake cake) : ChoiceStep("_doll_select")
{
    protected override string Narration => "narr_bakery_52_prince";

    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.PRINCESS_BODY, "") { Look = Doll }, Sound = ToolSounds.OfBar("princess_9"), StickSound = "princess_9_frame_stick",
        Places = () => [new BarPlace(cake.Node, new Box(4.6f, 6) { Offset = new(0, 3.2f) })], Put = pick => cake.SelectBody(pick.Item),
    };

    static Node Doll(int item) => new("doll")
    {
        new Node("picture", 0, -1.4f) { new Sprite($"{PrincessCake.Doll}:{ItemTables.NameOf(ItemTable.PRINCESS_BODY, item)}") }.Sized(PrincessCake.DollSize),
    };
}

/// <summary>A part of her clothes: brought to her, she wears it and is glad.</summary>
public abstract class PrincessDress(PrincessCake cake, ItemTable table, string session, string click, int number, Func<int, Picture[]> look, Action<int> put) : ChoiceStep(session, click, tellsLast: true)
{
    static readonly Color inside = Color.FromHex("#B79AAE");

    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(table, "") { Look = item => Look(look(item)) }, Sound = ToolSounds.OfBar("pincess_10"), StickSound = $"pincess_10_sticker_stick_{number:00}",
        Places = () => [new BarPlace(cake.Body, new Box(3, 3.4f) { Offset = new(0, 1.4f) })], Put = pick => put(pick.Item),
    };

    /// <summary>As large as she wears it; of hair, the inner side is darker.</summary>
    static Node Look(Picture[] pictures)
    {
        const float Size = PrincessDeco.Closer * PrincessCake.DollSize;
        var parts = pictures.Select(picture => picture.Trimmed()).ToArray();
        var middle = parts.Aggregate(Rect.Empty, (all, part) => all.Join(part.Area)).Center;
        var piece = new Node("piece");
        foreach (var part in parts) piece.Add(new Node("part", -Size * middle.X, -Size * middle.Y) { new Sprite(part) { Color = part == parts[^1] ? Color.White : inside } }.Sized(Size));
        return piece;
    }
}

public sealed class PrincessDecoHair(PrincessCake cake) : PrincessDress(cake, ItemTable.PRINCESS_HAIR, "_deco_hair", "princess_hair_coin", 2,
    item => [PrincessCake.Combed(PrincessCake.Doll + "#hair_back", item), PrincessCake.Combed(PrincessCake.Doll + "#hair", item)], cake.SelectHair)
{
    readonly PrincessCake cake = cake;

    public override async Flow Play()
    {
        await PrincessDeco.ComeNear(cake);
        await base.Play();
    }
}

public sealed class PrincessDecoCrown(PrincessCake cake) : PrincessDress(cake, ItemTable.PRINCESS_CROWN, "_deco_crown", "princess_crown_coin0", 3,
    item => [new Picture(PrincessCake.Doll + "#crown").With("crown", ItemTables.NameOf(ItemTable.PRINCESS_CROWN, item))], cake.SelectCrown);

public sealed class PrincessDecoTop(PrincessCake cake) : PrincessDress(cake, ItemTable.PRINCESS_DRESS, "_deco_clothes", "princess_top_coin", 4,
    item => [new Picture(PrincessCake.Doll + "#top").With("top", ItemTables.NameOf(ItemTable.PRINCESS_DRESS, item))], cake.SelectTop);

/// <summary>A spatula spreads icing over the whole skirt.</summary>
public sealed class PrincessDecoSkirt(PrincessCake cake) : ChoiceStep("_deco_dress", "princess_mermaid_coin")
{
    static readonly string[] colors = ["pink", "sky", "teal", "yellow", "violet", "red"];

    protected override BarStep Bar { get; } = new PaintBar
    {
        Goods = new RecipeGoods(ItemTable.PRINCESS_SKIRT, "") { Look = item => Spatula(cake.Data.skirtTypeIndex, item) }, Sound = ToolSounds.OfBar("pincess_11"),
        InHand = ToolSounds.Of("pincess_11_spatulas") with { Held = "pincess_11_spatulas_particle" }, Noise = "pincess_11_spatulas_paint", Over = cake.Skirt, Sheets = cake.Hide, Tip = new(-0.77f, -0.64f), Width = 1.9f,
    };

    /// <summary>It shows what it spreads, and comes from the right: her face stays free.</summary>
    static Node Spatula(int type, int item) => new Node("spatula")
    {
        new Node("blade", 0, -1) { new Sprite(new Picture(PrincessCake.Art + "spatula").With("icing", colors[item])) },
        new Node("sign", 0, -1.35f) { new Sprite(PrincessCake.Icing(type, item)) }.Sized(0.2f),
    }.Turned(-50);

    public override async Flow Play()
    {
        await PrincessDeco.GoBack(cake);
        await base.Play();
        cake.SelectSkirt(cake.Data.skirtIndex);
        await cake.SnapFingers();
    }
}
