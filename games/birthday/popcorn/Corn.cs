namespace Lumipa.Birthday;

/// <summary>A grain of corn. When it pops it becomes four times as large, and leaps; later it takes the colour of the syrup.</summary>
public sealed class Corn(int number) : Component
{
    public const float Radius = 0.25f, Small = 0.48f;
    const float Grows = 0.12f, Up = 15, Aside = 8, Light = 0.4f, Fluff = 1.2f;
    readonly Sprite look = new(new Picture("birthday/common/popcorn:white").With("kind", "kernel"));
    readonly Node puffed = new("look"), coloured = new("coloured");

    public Body Body { get; } = new() { Bounce = 0.3f, Friction = 0.02f, Enabled = false };

    /// <summary>How much of the syrup it has taken on, 0 to 1.</summary>
    public float Colour { set => coloured.Alpha = value; }

    protected override void OnCreate()
    {
        Node.Add(new Circle(Radius), Body);
        puffed.Add(look);
        puffed.Add(coloured.Faded(0));
        Node.Add(puffed);
    }

    public void Pop()
    {
        look.Picture = PopcornDone.Popped(number, "white");
        coloured.Add(new Sprite(PopcornDone.Popped(number)));
        puffed.Scale = new(number % 2 == 0 ? Fluff : -Fluff, Fluff);        // fluff touches fluff, and no two look alike
        Sounds.Play("popcorn_1_corn_fry");
        Node.ScaleTo(1, Grows);
        Body.Velocity += new Vector2(Dice.Between(-Aside, Aside), Up);
        Body.Weight = Light;
    }

    /// <summary>Slides past its neighbours, into a gap if there is one.</summary>
    public void Settle()
    {
        const float Jolt = 1.2f;
        Body.Weight = 1;
        Body.Velocity = new(Dice.Between(-Jolt, Jolt), Dice.Between(0, Jolt));
    }
}
