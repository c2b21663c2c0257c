namespace Lumipa.Birthday;

/// <summary>A grain of corn. When it pops it becomes four times as large, and leaps; later it takes the colour of the syrup.</summary>
public sealed class Corn(int number) : Component
{
    public const float Radius = 0.25f, Small = 0.48f;
    const float Grows = 0.12f, Up = 15, Aside = 8, Light = 0.4f;
    readonly Sprite look = new(new Picture("birthday/common/popcorn:white").With("kind", "kernel"));
    readonly Node coloured = new("coloured");

    public Body Body { get; } = new() { Bounce = 0.3f, Friction = 0.3f, Enabled = false };
    public bool IsPopped { get; private set; }

    /// <summary>How much of the syrup it has taken on, 0 to 1.</summary>
    public float Colour { set => coloured.Alpha = value; }

    protected override void OnCreate()
    {
        Node.Add(new Circle(Radius), Body);
        Node.Add(look);
        Node.Add(coloured.Faded(0));
    }

    public void Pop()
    {
        IsPopped = true;
        look.Picture = PopcornDone.Popped(number, "white");
        coloured.Add(new Sprite(PopcornDone.Popped(number)));
        Sounds.Play("popcorn_1_corn_fry");
        Node.ScaleTo(1, Grows);
        Body.Velocity += new Vector2(Dice.Between(-Aside, Aside), Up);
        Body.Weight = Light;
    }
}
