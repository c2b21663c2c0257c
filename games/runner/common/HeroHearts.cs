namespace Lumipa.Runner;

/// <summary>The hero's hearts fly along behind it like balloons, each after the one before; where there is no room, they rise over its head, and they stay below the way back. The last one bursts when something has hurt.</summary>
public sealed class HeroHearts : Component
{
    const float Size = 0.36f, Apart = 0.4f, Pull = 0.22f, Sway = 0.05f, Rim = 0.28f, Highest = 1.2f, Corner = 1.6f;
    static readonly Vector2 behind = new(-0.95f, 1.5f);

    readonly List<Node> hearts = [];

    public required Node Hero { get; init; }

    /// <summary>How many times its usual size the hero has.</summary>
    public float Grown { get; set; } = 1;

    /// <summary>The way it looks; they fly on the other side.</summary>
    public bool IsRight { get; set; } = true;

    /// <summary>The most there can be, whatever the hero wears.</summary>
    public const int Most = 3;
    public int currHp => hearts.Count;

    /// <summary>With so many the hero sets out.</summary>
    public void InitHp(int value) { while (currHp < value) SpawnHeart(Hero.Position + behind); }

    /// <summary>One more comes from where it lay; none if there are enough.</summary>
    public void IncreaseHp(Vector2 from)
    {
        if (currHp < Most) SpawnHeart(from).PopIn(Size, 0.4f);
    }

    /// <summary>The last one bursts. False if it was the only one.</summary>
    public bool DecreaseHp()
    {
        if (currHp == 0) return false;
        var heart = hearts[^1];
        hearts.Remove(heart);
        Sounds.Play("run_character_heart");
        Effects.Play(Effects.Hearts(size: 0.35f) with { Rate = 0, Burst = 5 }, heart.Position);
        heart.Animate().ScaleTo(Size * 1.5f, 0.08f).ScaleTo(0, 0.08f).OnDone(heart.Destroy);
        return currHp > 0;
    }

    Node SpawnHeart(Vector2 place)
    {
        var heart = new Node("heart", place.X, place.Y) { new Sprite("cast/ui/heart") { Order = HeroFigure.Order + 1 } }.Sized(Size);
        hearts.Add(heart);
        Node.Add(heart);
        return heart;
    }

    protected override void OnLateUpdate()
    {
        float side = IsRight ? 1 : -1, rim = Camera.Area.Width / 2 - Rim;
        var leader = Hero.Position + behind * new Vector2(side * MathF.Sqrt(Grown), Grown);
        leader.Y = Math.Min(leader.Y, Camera.Area.Top - Corner);
        foreach (var (i, heart) in hearts.Index())
        {
            float hidden = Math.Max(0, side * (Camera.Area.Center.X - leader.X) - rim + Apart * (currHp - 1 - i));
            var goal = leader + new Vector2(side * hidden, Math.Min(hidden, Highest) + Sway * MathF.Sin(Clock.Time * 5 - i));
            heart.Position += (goal - heart.Position) * Pull;
            leader = heart.Position - new Vector2(side * Apart, 0);
        }
    }
}
