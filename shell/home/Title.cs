namespace Shell;

/// <summary>The app's name on a board that two friends hold. Touched, its letters hop and the friends laugh.</summary>
public sealed class Title : Component
{
    const int Behind = 3;
    readonly Puppet zibo = new("zibo") { Height = 2.95f, Order = Behind }, hoska = new("hoska") { Height = 2.95f, Order = Behind };
    readonly Puppet letters = new("shell/start/logo") { Order = Behind + 2 };

    protected override void OnCreate()
    {
        var touch = new UserInput { useClick = true };
        touch.onPress += _ => Cheer();
        Node.Add(new Box(7, 3));
        Node.Add(touch);
        Node.Add(new Node("zibo", -2.3f, -1.4f) { zibo });
        Node.Add(new Node("hoska", 2.3f, -1.4f) { hoska });
        Node.Add(new Node("board") { new Sprite("shell/home/title") { Pivot = new(0.5f), Order = Behind + 1 } });
        Node.Add(new Node("letters", 0.04f, -0.72f) { letters }.Sized(0.66f));
    }

    public void Cheer()
    {
        Sounds.Play("home_title");
        letters.Play("cheer");
        zibo.Play("laugh");
        hoska.Play("joy");
    }
}
