namespace Lumipa.Farm;

/// <summary>Somebody looks in at the barn's door and chews on nothing, until there is hay.</summary>
public sealed class HungryCow : Component
{
    const float Tall = 1.75f, Aside = -2.6f;
    readonly Mask door = Mask.Box(3.36f, 2.6f, 0.3f);
    readonly Puppet puppet = new("cast/farm/cow") { Skin = CowScene.Skins[0], Height = Tall };
    readonly Node body = new("body", Aside);
    readonly NeedBubble bubble = new();

    protected override void OnCreate()
    {
        Node.Add(new Node("door", 0, 1.3f) { door });
        body.Add(puppet.ShowIn(door));
        var input = new UserInput { useClick = true };
        body.Add(new Circle(0.7f) { Offset = new(0, 0.7f) });
        body.Add(input);
        body.Add(new Node("need", 1.75f, 1.3f) { bubble }.Sized(0.8f));
        Node.Add(body);
        input.onPress += _ => Beg();
        bubble.Tapped += _ => Beg();
    }

    void Beg()
    {
        Sounds.Play("cow_3_cow_touch");
        bubble.Pulse();
    }

    public async Flow Come()
    {
        await puppet.WalkTo(-1.05f, 1.3f);
        puppet.Play("chew", loop: true);
        bubble.PointsLeft = true;
        bubble.Ask(0, CowScene.Art + "hay");
    }

    /// <summary>She runs to fetch the others.</summary>
    public async Flow Leave()
    {
        bubble.Hide();
        await puppet.Play("joy");
        body.Scale = new(-1, 1);
        puppet.Play("run", loop: true);
        await body.MoveX(Aside - 0.4f, 0.9f).Ease(Linear);
        Node.Active = false;
    }
}
