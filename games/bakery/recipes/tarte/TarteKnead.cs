namespace Lumipa.Bakery;

/// <summary>The cold dough is rolled flat.</summary>
public sealed class TarteKneadPin(RolledDough dough) : KitStep
{
    protected override string Narration => "narr_bakery_71_tarte";
    protected override Step Piece { get; } = new RollingPin { Dough = dough.Rolling, Sound = ToolSounds.Of("tarte_5_pin"), Noise = "tarte_5_pin" };

    public override async Flow Play()
    {
        await base.Play();
        Sounds.Play("tarte_5_dough_disappear");
        await dough.Dough.SlideOut(new(0, 8), 0.8f);
    }
}

/// <summary>A frame for the tart: an outline shows where it will lie.</summary>
public sealed class TarteKneadFrame(RolledDough dough, TarteCake tart) : ChoiceStep("")
{
    protected override string Narration => "narr_bakery_56_tarte";

    protected override BarStep Bar { get; } = new DecoBar
    {
        Goods = new RecipeGoods(ItemTable.TARTE_KNEAD_FRAME, "") { Look = item => new Node("frame") { new Sprite(TarteCake.Part("frame", item)) } }, Sound = ToolSounds.OfBar("tarte_6"), StickSound = "tarte_6_frame_stick",
        Places = () => [new BarPlace(dough.Node, new Box(6.5f, 4.6f))], Preview = item => tart.IsFramed ? new Node("taken") : new Node("here") { new Sprite(TarteCake.Part("frame", item).Silhouette(Paint.Plum)) }.Faded(0.16f), Put = pick => tart.SetFrame(pick.Item),
    };
}

/// <summary>The dough falls onto the frame, and a press pushes it in; twice.</summary>
public sealed class TarteKneadPress(TarteCake tart) : RecipeStep
{
    const float Down = 2.2f, Pace = 8;
    static readonly Vector2 above = new(0, 8), waiting = new(0, 1.8f);
    readonly Node press = new Node("press").Sized(0.86f).Hidden();

    protected override void OnCreate()
    {
        press.Add(new SortGroup { Order = Shelf.Held }, new Sprite(TarteCake.Art + "press"));
        Add(press);
    }

    public override async Flow Play()
    {
        Sounds.Play("tarte_6_dough_appear");
        tart.Show("lying");
        await tart.DropDough();
        press.WorldPosition = tart.Node.WorldPosition + waiting;
        press.Active = true;
        Sounds.Play("tarte_6_press_appear");
        await press.SlideIn(above);
        var (top, goal) = (press.Position, press.Position - new Vector2(0, Down));
        var push = new Plunger { Goal = goal, Pace = Pace, SelectSound = "tarte_6_press_select", GuideSound = "tarte_6_press_guide" };
        press.Add(new Box(3.6f, 3.6f) { Offset = new(0, 1) }, push);
        foreach (string state in (string[])["half", "pressed"])
        {
            await push.GoOn(goal);
            Sounds.Play("tarte_6_press");
            Effects.Play(Effects.Dust(Paint.White, 1.4f), tart.Node.WorldPosition);
            tart.Show(state);
            tart.Node.Squash(0.06f);
            await press.Squash(0.08f);
            await press.MoveTo(top, 0.4f).Ease(OutBack);
        }
        push.Enabled = false;
        Sounds.Play("tarte_6_press_disappear");
        press.SlideOut(above);
        Sounds.Play("tarte_6_particle");
        Effects.Play(Effects.Sparkle(rim: new(4.2f, 4)), tart.Node.WorldPosition);
        await Seconds(0.9f);
    }
}

/// <summary>The tart goes into the oven.</summary>
public sealed class OvenTarte(TarteCake tart) : OvenBase(tart.Node, new(4.4f, 4.4f), "tarte_7_dough")
{
    protected override float SizeInOven => 0.56f;
    public override void Roast() => tart.Show("baked");
}
