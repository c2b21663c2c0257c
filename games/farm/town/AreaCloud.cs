namespace Lumipa.Farm;

/// <summary>The clouds over a closed place. The one in front sleeps, with a lock and a price; it wakes up when the place can be opened.</summary>
sealed class AreaCloud : Component
{
    const string Art = "farm/town/clouds";
    const float Aside = 3.5f;
    readonly Node left = new("left"), right = new("right"), sleeper = new("sleeper"), padlock = new("lock", 1.28f, -0.5f), tag = new("price", 1.28f, -1.2f);
    readonly Sprite face = new(Art + "#sleeper"), closed = new(Art + "#lock");
    readonly PriceTag price = new();
    bool? wasAwake;

    public required Func<int> Price { get; init; }
    public required Func<bool> IsAwake { get; init; }

    protected override void OnCreate()
    {
        price.Read = () => (Price(), IsAwake());
        tag.Add(price);
        Node.Add(left, right, sleeper, padlock, tag.Sized(1.2f));
        Fill(left, new(Art + "#left"));
        Fill(right, new(Art + "#right"));
        Fill(sleeper, face);
        Fill(padlock, closed);
        left.Bob(0.12f, 5);
        right.Bob(-0.12f, 6);
        Look();
    }

    protected override void OnUpdate() => Look();

    void Look()
    {
        if (wasAwake == IsAwake()) return;
        wasAwake = IsAwake();
        (face.Picture, closed.Picture) = wasAwake.Value ? (Art + "#sleeper:awake", Art + "#lock:awake") : (Art + "#sleeper:asleep", Art + "#lock:asleep");
    }

    /// <summary>All parts are drawn about the middle of the cloud; the lock turns about its own.</summary>
    static void Fill(Node part, Sprite sprite) => part.Add(new Node("picture", -part.Position.X, -part.Position.Y) { sprite });

    public Tween Beckon() => padlock.PulseTwice();

    public void Refuse()
    {
        Sounds.Play("contents_lock");
        padlock.Protest(4);
        sleeper.Squash(0.06f);
    }

    /// <summary>Coins fly to the lock; it springs open, and the clouds drift apart.</summary>
    public async Flow Open(int paid)
    {
        if (paid > 0) await price.HideToBuy(Math.Min(paid, 10));
        Sounds.Play("contents_unlock");
        Effects.Play(Effects.Burst(), padlock.WorldPosition);
        padlock.JumpTo(padlock.Position, 0.6f, 0.5f);
        await Seconds(0.5f);
        padlock.PopOut(0.4f);
        foreach (var (part, way) in new[] { (left, new Vector2(-Aside, 0.4f)), (right, new Vector2(Aside, 0.4f)), (sleeper, new Vector2(0, 1.6f)) })
        {
            part.MoveBy(way, 1.4f).Ease(InOutQuad);
            part.Animate().Wait(0.4f).FadeTo(0, 1);
        }
        await Seconds(1.4f);
        Node.Active = false;
    }
}
