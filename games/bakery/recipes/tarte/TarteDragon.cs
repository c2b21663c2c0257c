namespace Lumipa.Bakery;

/// <summary>A small dragon lives in this kitchen. He sleeps behind the table and hiccups smoke, until somebody needs a flame.</summary>
public sealed class TarteDragon : Component
{
    const float Size = 0.6f, HiccupsEvery = 14;
    static readonly Vector2 nose = new(-1.2f, 0.55f);
    readonly Node body = new Node("asleep").Sized(Size);
    float next = HiccupsEvery;

    protected override void OnCreate()
    {
        var touch = new Ticklish("tarte_hiccup");
        touch.Tickled += () => next = 0;
        var belly = new Node("belly") { new Sprite(TarteCake.Art + "sleeper") };
        body.Add(belly);
        body.Add(new Box(3, 2) { Offset = new(0, 1) }, touch);
        Node.Add(body);
        belly.Breathe(1.05f, 1.4f);
    }

    protected override void OnUpdate()
    {
        next -= Clock.Step;
        if (!body.Active || next > 0) return;
        next = HiccupsEvery;
        Sounds.Play("tarte_hiccup");
        Effects.Play(Effects.Puff(Paint.White, 0.35f), body.ToWorld(nose));
        body.JumpTo(Vector2.Zero, 0.12f, 0.2f);
    }

    /// <summary>He leaps to where he is needed.</summary>
    public async Flow Wake(Node awake)
    {
        Sounds.Play("tarte_hiccup");
        await body.JumpTo(Vector2.Zero, 0.5f, 0.35f);
        body.Active = false;
        awake.Active = true;
        var (place, size) = (awake.Position, awake.Scale);
        awake.WorldPosition = Node.WorldPosition;
        awake.Scale = new(Size);
        awake.ScaleTo(size, 0.6f);
        await awake.JumpTo(place, 1, 0.6f);
    }

    /// <summary>He goes back to sleep.</summary>
    public async Flow GoBack(Node awake)
    {
        awake.ScaleTo(Size, 0.6f);
        await awake.JumpToWorld(Node.WorldPosition, 1, 0.6f);
        awake.Active = false;
        body.Active = true;
        next = HiccupsEvery;
        await body.Squash();
    }
}
