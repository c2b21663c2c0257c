namespace Lumipa.Hospital;

/// <summary>A curious friend with one long eye and a round screen. It shows what it sees.</summary>
public sealed class Microscope : Component
{
    static readonly Vector2 screen = new(-2.82f, 0.42f);
    readonly Puppet body = new(EyeStep.Art + "microscope") { Height = 5 };
    readonly Node picture = new Node("picture", screen.X, screen.Y).Hidden();
    readonly Mask round = Mask.Circle(1.02f);

    public Vector2 Screen => picture.WorldPosition;

    protected override void OnCreate()
    {
        picture.Add(round);
        Node.Add(new Node("body", -1.4f, -2.5f) { body });
        Node.Add(picture);
    }

    /// <summary>The picture on its screen: this patient's eye, red or healed.</summary>
    public void Show(string skin, bool isRed)
    {
        const float Small = 0.2f, Middle = -InScopeActivity.Height / 2 * Small;
        picture.Add(new Node("eye", 0, Middle) { new Sprite($"{EyeStep.Art}big_eye:{skin}").ShowIn(round) }.Sized(Small));
        if (isRed) picture.Add(new Node("red") { new Sprite(EyeStep.Art + "redness").ShowIn(round) }.Sized(Small));
        picture.Add(new Node("lids", 0, Middle) { new Sprite($"{EyeStep.Art}big_eye_lids:{skin}").ShowIn(round) }.Sized(Small));
        picture.Active = true;
        body.Play("look", loop: true);
    }

    public void SwitchOff()
    {
        picture.Active = false;
        body.Play("idle", loop: true);
    }

    public void Cheer() => body.Play("glad", loop: true);
}
