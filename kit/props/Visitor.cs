namespace PlayKit;

/// <summary>Somebody who walks in at the left, shows a wish, takes what he gets, is glad or sad about it, and goes home again.</summary>
public abstract class Visitor : Component
{
    const float Outside = 1.6f;
    Puppet? who;

    /// <summary>Who it is.</summary>
    protected Puppet Who => who!;

    /// <summary>All of him but his wish.</summary>
    protected Node Figure { get; } = new("figure");

    /// <summary>His wish, in a bubble that comes and goes.</summary>
    protected Node Wish { get; } = new("wish");

    /// <summary>How large it is when it is shown.</summary>
    protected virtual float WishSize => 1;

    /// <summary>Where he stops.</summary>
    protected abstract float Place { get; }

    /// <summary>The key of something he says without words: "want", "joy".</summary>
    protected abstract string Voice(string what);

    protected static float Door => -Game.Current.View.Width / 2 - Outside;

    protected override void OnCreate()
    {
        Node.Add(Figure);
        Node.Add(Wish.Sized(0).Hidden());
    }

    /// <summary>Another one stands there now.</summary>
    protected void Become(Puppet next)
    {
        who?.Node.Destroy();
        who = next;
        Figure.Add(new Node(next.Name) { next });
        (Figure.Active, Figure.Scale) = (true, Vector2.One);
    }

    public void Say(string what) => Sounds.Play(Voice(what));

    /// <summary>From the door to his place.</summary>
    protected async Flow WalkIn(float seconds)
    {
        Node.Position.X = Door;
        await Who.WalkTo(Place, seconds, Node);
    }

    /// <summary>Back to the door; afterwards nobody is seen.</summary>
    protected async Flow WalkOut(float seconds)
    {
        await Who.WalkTo(Door, seconds, Node);
        Figure.Active = false;
    }

    /// <summary>Back to the door by himself: his place is free at once, and the next one may come already.</summary>
    /// <returns>His way home.</returns>
    protected Flow MakeRoom(float seconds)
    {
        var (leaving, way) = (Who, new Node("leaving", Node.Position.X, Node.Position.Y));
        who = null;
        Node.Parent!.Add(way);
        leaving.Node.MoveInto(way);
        return leaving.Run(Leave());

        async Flow Leave()
        {
            await leaving.WalkTo(Door, seconds, way);
            way.Destroy();
        }
    }

    protected Tween ShowWish()
    {
        Wish.Active = true;
        return Wish.PopIn(WishSize, 0.5f);
    }

    public async Flow HideWish()
    {
        if (Wish.Active) await Wish.PopAway(0.3f);
    }

    /// <summary>Takes a thing in both hands and carries it.</summary>
    protected void Carry(Node thing, Vector2 hands)
    {
        thing.MoveInto(Who.Bone("body"));
        thing.MoveTo(hands, 0.2f);
        Who.Play("carry", loop: true, layer: 1);
    }
}
