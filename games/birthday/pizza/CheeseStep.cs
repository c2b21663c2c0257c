/*
 * Covers the pizza with cheese by rubbing the grater over it. The rubbing spot hangs on the pizza,
 * and its progress fades in six handfuls of raw cheese one after another. When the grater is done,
 * Play blends in the pizza's own cheese layer and removes the handfuls.
 */
namespace Lumipa.Birthday;

/// <summary>Cheese snows from the grater, and piles up where the pizza is.</summary>
public sealed class CheeseStep : Step
{
    const int Handfuls = 6;
    const string Art = "birthday/common/pizza_cheese#fall_";
    static readonly Emitter falling = new()
    {
        Pictures = [Picture.Of(new(0.34f), p => p.Line(new(-0.12f, 0), new(0.12f, 0.03f), 0.06f, Color.FromHex("#FFE488")))],
        Rate = 34, Life = (0.6f, 0.75f), Spread = new(1.8f, 0.2f), Angle = (260, 280), Speed = (1.6f, 2.6f), Pull = new(0, -4), Spin = (-260, 260), Growth = (1, 1, 1), FadeFrom = 0.85f, StaysBehind = true,
    };
    readonly PizzaDone pizza;
    readonly RubSpot grating = new() { Seconds = 7.7f };
    readonly Node over = new("over the pizza", 0, 0.1f);
    readonly Node[] handfuls = [.. Enumerable.Range(0, Handfuls).Select(i => new Node("cheese") { new Sprite($"{Art}{i}:raw") }.Faded(0))];
    readonly BakingRub grater;

    public CheeseStep(PizzaDone pizza)
    {
        this.pizza = pizza;
        grater = new()
        {
            Looks = ["birthday/pizza/grater:full", "birthday/pizza/grater:half", "birthday/pizza/grater:empty"], LooksFollowWork = true,
            Spot = grating, Over = over, IsShaken = true, Tip = new(-0.6f, -2.4f), TipSize = 1.2f, Grip = new Box(4, 2.2f),
            Room = new(5.4f, 2.6f), RoomAt = new(0.6f, 2.5f), Aside = new(0, 6), Splash = falling, SplashAt = new(-0.6f, -0.5f), Sound = ToolSounds.Of("pizza_5_chease"), Noise = "pizza_5_chease_sand",
        };
        // Each handful fades in over its own sixth of the work. At a share of 0.4 the product is
        // 2.4: handfuls 0 and 1 are full, handful 2 stands at 0.4, the others are still unseen.
        grating.Progressed += share => { for (int i = 0; i < Handfuls; i++) handfuls[i].Alpha = Math.Clamp(share * Handfuls - i, 0, 1); };
    }

    protected override void OnCreate()
    {
        over.Add(grating, new Box(4.4f, 1.4f));
        pizza.Middle.Add(over);
        Add(grater);
    }

    public override async Flow Play()
    {
        // They go beside the sauce, under the same parent, so the sauce must already hang in a
        // node.
        foreach (var handful in handfuls) pizza.Sauce.Parent!.Add(handful);
        await grater.Play();
        (pizza.Cheese.Active, pizza.Cheese.Alpha) = (true, 0);
        await pizza.Cheese.FadeTo(1, 0.5f);                     // it melts together
        // Removed only after the finished layer is fully visible, or the pizza would lie bare for
        // a moment.
        foreach (var handful in handfuls) handful.Destroy();
    }
}
