namespace Lumipa.Hospital;

/// <summary>A spot on the patient that moves with it. It fades while a tool rubs it, and is gone with a sparkle.</summary>
public sealed class FadingSpot : RubSpot
{
    readonly Picture picture;

    public FadingSpot(Picture picture)
    {
        this.picture = picture;
        Progressed += share => Node.Alpha = 1 - share;
        Finished += () => { Effects.Play(Effects.Sparkle(size: 0.5f), Node.WorldPosition); Node.Active = false; };
    }

    protected override void OnCreate()
    {
        Node.Add(new Circle(0.3f));
        Node.Add(new Sprite(picture));
    }
}
