namespace Lumipa.Bakery;

/// <summary>A mould is chosen for the skirt, and the dough goes into it.</summary>
public sealed class PrincessKnead(PrincessMould mould) : RecipeStage(new PrincessKneadBowlSelect(mould), new PrincessKneadBowl(mould));

/// <summary>Ball, A-line or mermaid: an outline shows where it will stand.</summary>
public sealed class PrincessKneadBowlSelect(PrincessMould mould) : ChoiceStep("_frame_select")
{
    protected override string Narration => "narr_bakery_56_princess";

    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.PRINCESS_SKIRT_TYPE, "") { Look = item => PrincessMould.Look(item) }, Sound = ToolSounds.OfBar("princess_6"), StickSound = "princess_6_frame_stick",
        Places = () => [new BarPlace(mould.Node, new Box(4.6f, 3.8f))], Preview = item => mould.Type < 0 ? PrincessMould.Look(item, picture => picture.Silhouette(Paint.White)).Faded(0.5f) : new Node("taken"), Put = pick => mould.Setup(pick.Item),
    };
}

public sealed class PrincessKneadBowl(PrincessMould mould) : KitStep("_dough_add")
{
    protected override Step Piece { get; } = new DoughBowl([mould], "princess_7_dough") { Place = new(3.3f, -2.2f), Lasts = 1.8f };

    public override async Flow Play()
    {
        await base.Play();
        Sounds.Play("princess_7_particle");
    }
}

/// <summary>The mould goes into the oven.</summary>
public sealed class OvenPrincess(PrincessMould mould) : OvenBase(mould.Node, new(4.4f, 3.6f), "princess_8_dough")
{
    protected override float SizeInOven => 0.56f;
    public override void Roast() => mould.Bake();
}
