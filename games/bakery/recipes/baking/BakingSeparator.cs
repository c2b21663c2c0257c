namespace Lumipa.Bakery;

/// <summary>The separator is moved to and fro until the white has run into the glass; then a bowl comes, and the yolks go into it.</summary>
public sealed class BakingSeparator : RecipeStep
{
    static readonly Vector2 aside = new(10, 0);
    readonly EggGlass glass;
    readonly MixingBowl bowl;
    readonly KitchenGauge gauge = new() { AppearSound = "baking_gauge_appear", DisappearSound = "baking_gauge_disappear" };
    readonly RubSpot white = new();
    readonly Node guide = new("guide"), room = new("room");
    readonly Tool tool;
    readonly Rub rub;

    public BakingSeparator(EggGlass glass, MixingBowl bowl) : base("_egg_seperate")
    {
        (this.glass, this.bowl) = (glass, bowl);
        Node left = new("left", -0.7f), right = new("right", 0.7f);
        guide.Add(left, right);
        guide.Add(new HandsGuideDragTwoSide { startSpot = left, endSpot = right, startDelay = 0, loopInterval = 0 });
        tool = new() { Sound = new() { Select = "baking_egg_sieve_select", Put = "baking_sieve_put" }, Room = new Box(5, 2.4f), Guide = guide, HeldSize = 1.08f };
        rub = new() { Spots = [white], Noise = "baking_sieve", Tip = new Circle(0.8f) { Offset = new(0, -0.6f) }, Splash = new Node("drops", 0, -0.75f) { new Particles(Effects.Drops(Paint.Cream, 1.3f)) { Order = -3 } } };
    }

    /// <summary>With its handle.</summary>
    static Box Grip => new(4.2f, 1.9f) { Offset = new(0.45f, 0.05f) };

    protected override void OnCreate()
    {
        Add(gauge.AtEdge());
        Add(room);
        Add(guide);
        white.Progressed += share =>
        {
            glass.Run(share);
            gauge.FillTimeGauge(share - gauge.gaugeCount);
        };
    }

    public override async Flow Play()
    {
        var separator = glass.Separator;
        var place = separator.WorldPosition;
        guide.Position = room.Position = place;
        room.Add(tool.Room!);
        glass.Node.Add(new Node("below", 0, 2) { white, new Box(2.4f, 1.6f) });
        separator.Add(Grip, tool, rub);
        glass.Mouth.Enabled = false;
        Run(gauge.Come());
        tool.IsReady = true;
        await rub.UntilFinished();
        tool.IsReady = false;
        Run(gauge.Leave());
        separator.HopBack(tool.returnPos);
        Effects.Play(Effects.Sparkle(size: 1.2f), place);
        await BringBowl();
        await EmptyInto();
        glass.Node.SlideOut(aside, 0.6f);
        await bowl.Node.MoveX(-0.2f, 0.6f).Ease(InOutQuad);
    }

    async Flow BringBowl()
    {
        Sounds.Play("baking_bowl_appear");
        FirebaseManager.Instance.SessionStart(RecipeScene.RecipeName + "_egg_add");
        glass.Node.MoveX(3.7f, 0.8f).Ease(InOutQuad);
        await Seconds(0.4f);
        (bowl.Node.Active, bowl.Node.Position.X) = (true, -2.2f);
        await bowl.Node.SlideIn(-aside);
    }

    /// <summary>Now it is a thing to be brought.</summary>
    async Flow EmptyInto()
    {
        var separator = glass.Separator;
        var carried = new Tool { Sound = tool.Sound, ShowsWay = true, HeldSize = 1.08f };
        var hand = new Node("separator with yolks", separator.WorldPosition.X, separator.WorldPosition.Y) { carried, Grip, new SortGroup { Order = Shelf.Held } };
        Add(hand);
        separator.MoveInto(hand);
        carried.IsReady = true;
        await carried.UntilLanded();
        Sounds.Play("baking_yolk_put");
        await hand.TurnTo(50, 0.4f).Ease(InOutQuad);
        glass.Empty();
        bowl.Put("yolks", 0.2f);
        bowl.Node.Squash();
        Effects.Play(Effects.Sparkle(), bowl.Inside.WorldPosition);
        await Seconds(0.4f);
        await hand.TurnTo(0, 0.3f);
        Sounds.Play("baking_egg_sieve_disappear");
        hand.SlideOut(aside, 0.6f);
    }
}
