namespace Lumipa.Runner;

/// <summary>
/// Something in the way. Its drawing has a face, which laughs once the hero is near; whoever runs into it gets it on the head. What
/// makes one kind different from another is what it does until then.
/// </summary>
public class Obstacle : Component
{
    const float Near = 3.2f, Away = 1, HangsLow = 0.55f, Widest = 0.4f;
    static readonly Vector2 outDistance = new(13, 9);

    readonly Node body = new("body");
    Sprite sprite = null!;
    bool laughs, isSeen;

    public required Picture Picture { get; init; }
    public required TileType tileType { get; init; }
    public required MapBuilder Way { get; init; }

    /// <summary>The stage whose sounds it makes.</summary>
    public string Stage { get; init; } = "";

    /// <summary>It hurts nobody any more.</summary>
    public bool IsGone { get; private set; }

    protected Node Body => body;

    public static Node Make(string thing, TileType tile, MapBuilder way, string stage = "") => new(thing[(thing.LastIndexOf('/') + 1)..])
    {
        tile switch
        {
            TileType.ObjectMove => new RollingObstacle { Picture = thing, tileType = tile, Way = way, Stage = stage },
            TileType.Bottom => new RisingObstacle { Picture = thing, tileType = tile, Way = way, Stage = stage },
            TileType.LiveMove => new HoppingObstacle { Picture = thing, tileType = tile, Way = way, Stage = stage },
            _ => new Obstacle { Picture = thing, tileType = tile, Way = way, Stage = stage },
        },
    };

    bool IsTall => tileType is TileType.Big or TileType.Bottom;
    protected bool Hangs => tileType == TileType.Top;

    protected override void OnCreate()
    {
        sprite = new Sprite(Picture) { Order = 2 };
        body.Add(sprite);
        Node.Add(body);
        // Only half of what is seen can be hit: nobody says that it did not touch him. Of what hangs, that is the lower end. What is two floors high
        // can be hit on both.
        var (size, middle) = (Picture.Size, Hangs ? Picture.Area.Y + HangsLow : Picture.Area.Center.Y);
        float half = (Hangs ? HangsLow : size.Y / 2) * (IsTall ? 0.8f : 0.25f);
        Node.Add(new Capsule(new(0, middle - half), new(0, middle + half), Math.Min(Widest, size.X * 0.22f)));
    }

    /// <summary>Some have a voice of their own, as "city_park_villan_nomal"; the others are silent.</summary>
    void Call(string what)
    {
        string kind = tileType switch { TileType.FixJump => "jump", TileType.ObjectMove => "1track", TileType.LiveMove => "villan", TileType.Big => "2track", TileType.Top => "top", _ => "bottom" };
        string key = $"{Way.World.Name}_{Stage}_{kind}_{what}";
        if (SoundManager.Instance.GetSoundSourceByKey(key) is not null) Sounds.Play(key);
    }

    protected override void OnUpdate()
    {
        if (IsGone) return;
        if (!isSeen && Node.WorldPosition.X < Camera.Area.Right)
        {
            isSeen = true;
            Call(tileType is TileType.ObjectMove or TileType.Bottom ? "appear" : "nomal");
        }
        if (!laughs && Node.WorldPosition.X - Way.Hero.Position.X is > -1 and < Near) (laughs, sprite.Picture) = (true, Picture.With("face", "laugh"));
        if (Hangs) body.Turn = 7 * MathF.Sin(Clock.Time * 2.4f + Node.WorldPosition.X * 0.2f);
        else Live();
    }

    /// <summary>What it does as long as nobody has met it.</summary>
    protected virtual void Live() => body.Scale = Vector2.One + new Vector2(-1, 1) * (0.025f * MathF.Sin(Clock.Time * 5 + Node.WorldPosition.X * 0.1f));

    /// <summary>Somebody has run into it: it jumps up, lands on his head and hops on over his back. What hangs swings wildly.</summary>
    public async Flow Bonk(Node hero, float height, Action hits)
    {
        IsGone = true;
        Call(tileType == TileType.LiveMove ? "attack" : "crash");
        if (Hangs)
        {
            sprite.Picture = Picture.With("face", "happy");
            await body.TurnTo(58, 0.16f).Ease(OutQuad);
            await body.TurnTo(-30, 0.34f).Ease(InOutQuad);
            hits();
            body.Animate().TurnTo(18, 0.4f).Ease(InOutQuad).TurnTo(0, 0.5f).Ease(InOutQuad);
            return;
        }
        Lift();
        var start = Node.WorldPosition;
        var head = new Vector2(hero.Position.X + 0.1f, hero.Position.Y + height);
        body.TurnBy(180, 0.5f).Ease(Linear);
        await Node.Along(Curve.Through(start, new Vector2(start.X - 0.1f, head.Y + 0.9f), head), 0.5f, inWorld: true).Ease(InOutQuad);
        hits();
        body.TurnBy(540, 0.9f).Ease(Linear);
        await Node.Along(Curve.Through(head, head + new Vector2(-1.2f, 1.1f), head + new Vector2(-2.6f, -1), new(-9, -5)), 0.8f, inWorld: true).Ease(Linear);
        Node.Destroy();
    }

    /// <summary>It spins off into the sky, as whatever meets the bike.</summary>
    public void FlyAway()
    {
        if (IsGone) return;
        IsGone = true;
        Sounds.Play("run_obstacle_fly_away");
        Lift();
        body.TurnBy(-900, Away).Ease(Linear);
        Node.Animate().Along(Curve.Through(Node.WorldPosition, Node.WorldPosition + outDistance * new Vector2(0.4f, 0.7f), Node.WorldPosition + outDistance), Away, inWorld: true).Ease(OutQuad).OnDone(Node.Destroy);
    }

    /// <summary>It bursts into stars, as whatever a giant steps on.</summary>
    public void PlayDie()
    {
        if (IsGone) return;
        IsGone = true;
        Sounds.Play("run_obstacle_boom");
        Call("die");
        Effects.Play(Effects.Burst(size: 0.8f), Node.ToWorld(Picture.Area.Center));
        body.Animate().ScaleTo(1.3f, 0.08f).ScaleTo(0, 0.12f).OnDone(Node.Destroy);
    }

    /// <summary>Off the way, in front of all, and turning about its middle.</summary>
    void Lift()
    {
        Node.MoveInto(Scenes.Current!.Node);
        sprite.Picture = Hangs ? Picture.With("face", "happy") : Picture.With("face", "happy").With("shadow", "none");
        body.Position += Picture.Area.Center;
        sprite.Pivot = new(0.5f);
        sprite.Order = PlayerBody.Order + 2;
    }
}

/// <summary>It rolls along, slower than the hero.</summary>
public sealed class RollingObstacle : Obstacle
{
    const float Pace = 0.1f, Seen = 6.4f;

    protected override void Live()
    {
        if (Node.WorldPosition.X > Seen) return;
        Node.Position.X += Pace * Way.Speed * Clock.Step;
        Body.Position.Y = 0.22f * MathF.Abs(MathF.Sin(Clock.Time * 6));
        Body.Scale = Body.Position.Y < 0.04f ? new(1.08f, 0.92f) : Vector2.One;
    }
}

/// <summary>A little rascal that cannot wait to be met: it hops on the spot.</summary>
public sealed class HoppingObstacle : Obstacle
{
    protected override void Live()
    {
        float hop = MathF.Abs(MathF.Sin(Clock.Time * 4.5f));
        Body.Position.Y = 0.14f * hop;
        Body.Scale = new(1.05f - 0.07f * hop, 0.94f + 0.08f * hop);
        Body.Turn = 5 * MathF.Sin(Clock.Time * 4.5f);
    }
}

/// <summary>It sleeps in the ground until the hero comes near. Then it shoots up, stays for a moment, and sinks again.</summary>
public sealed class RisingObstacle : Obstacle
{
    const float Low = 0.22f, Seen = 5.5f, Stays = 1;
    bool isUp;

    protected override void OnCreate()
    {
        base.OnCreate();
        Body.Scale = new(1.1f, Low);
    }

    protected override void Live()
    {
        if (isUp || Node.WorldPosition.X - Way.Hero.Position.X > Seen) return;
        isUp = true;
        Run(ShootUp());
    }

    async Flow ShootUp()
    {
        while (!IsGone)
        {
            await Body.Animate().ScaleTo(new Vector2(1.2f, 0.15f), 0.25f).ScaleTo(1, 0.25f).Ease(OutBack);
            await Seconds(Stays);
            if (!IsGone) await Body.ScaleTo(new Vector2(1.1f, Low), 0.3f);
            await Seconds(Stays);
        }
    }
}
