namespace Lumipa.Bakery;

/// <summary>The jar of sprinkles is brought to the bowl and emptied there.</summary>
public sealed class BakingSprinkle(MixingBowl bowl) : RecipeStep("_sprinkles_add")
{
    readonly Tool jar = new() { Sound = ToolSounds.Of("baking_ingredient"), ShowsWay = true };
    readonly Particles stream = new(new()
    {
        Pictures = [new Picture("bakery/recipes/sprinkle")], Rate = 70, Life = (0.4f, 0.6f), Spread = new(0.9f, 0.1f), Angle = (235, 305), Speed = (0.4f, 1.2f), Pull = new(0, -9), Size = (0.9f, 1.1f),
        Spin = (-300, 300), Growth = (1, 1, 1), Colors = [Paint.Red, Paint.Blue, Paint.Green, Paint.Violet, Paint.Orange], StaysBehind = true,
    }) { Order = Shelf.Near - 1, IsOpen = false };

    protected override void OnCreate() =>
        Add(new Node("jar", 4, -1.2f) { jar, new Box(1.7f, 2.6f), new Sprite("bakery/recipes/sprinkles") { Order = Shelf.Held }, new Node("opening", 0, 1.2f) { stream } });

    public override async Flow Play()
    {
        Sounds.Play("narr_bakery_70");
        await jar.Come(new(10, 0));
        await jar.UntilLanded();
        await jar.Node.TurnTo(150, 0.4f);
        Sounds.Play("cookie_1_sprinkle");
        stream.IsOpen = true;
        bowl.Put("sprinkles");
        var shaking = jar.Node.Animate().MoveBy(0, 0.15f, 0.1f).MoveBy(0, -0.15f, 0.1f).Loop(7);
        await Seconds(0.5f);
        bowl.Node.Squash();
        Effects.Play(Effects.Puff(size: 0.8f), bowl.Inside.WorldPosition);
        await shaking;
        stream.IsOpen = false;
        await jar.Node.TurnTo(0, 0.3f);
        await jar.Leave(new(10, 0));
    }
}
