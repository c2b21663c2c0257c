namespace Lumipa.Birthday;

/// <summary>What a friend would like to give, in a cloud above him. After a while he calls "me, me!", and a hand taps on the cloud.</summary>
public sealed class Wish : Component
{
    const float Size = 0.8f;
    static readonly Vector2 middle = new(1.02f, 1.56f);
    readonly Node idea = new("idea");
    IdleHint hint = null!;

    public required Friend Friend { get; init; }
    public Present? Present { get; private set; }

    /// <summary>The child has chosen it.</summary>
    public event Action<Wish>? Chosen;

    /// <summary>It can be chosen.</summary>
    public bool IsOpen
    {
        get;
        set
        {
            field = value;
            hint.Enabled = value;
        }
    }

    float Side => MathF.Sign(-Node.Position.X);

    protected override void OnCreate()
    {
        var touch = new Ticklish("contents_2_select");
        touch.Tickled += Choose;
        Friend.Tapped += Choose;
        hint = new() { Every = 7, Show = Call, TapsAt = new(Side * middle.X, middle.Y - 0.2f), Enabled = false };
        idea.Position = new(Side * middle.X, middle.Y);
        Node.Add(new SortGroup { Order = Shelf.Menu }, new Sprite("cast/ui/wish") { FlipX = Side < 0 }, touch, new Box(2.5f, 2.1f) { Offset = new(Side * middle.X, middle.Y) }, hint);
        Node.Add(idea);
        Node.Scale = Vector2.Zero;
    }

    public async Flow Show(Present present)
    {
        Present = present;
        idea.Wear(present.Idea.Name);
        Sounds.Play("contents_2_appear");
        await Node.PopIn(Size, 0.5f);
        idea.Breathe(1.08f, 0.9f);
    }

    void Choose()
    {
        if (!IsOpen || Present is null) return;
        Chosen?.Invoke(this);
    }

    Tween Call()
    {
        Sounds.Play("narr_birthday_11");
        Friend.Do("fight");
        return idea.PulseTwice(1.15f);
    }
}
