namespace Lumipa.Runner;

/// <summary>A star that a hero fires. Where it lands it bursts.</summary>
public sealed class Bullet : Component
{
    const float Radius = 0.18f, Outside = 0.7f;
    public const float Speed = 10;

    public float bulletDmg { get; private set; } = 1;
    public bool IsSpent { get; private set; }
    float speed;

    static Node Make() => new("shot") { new Bullet(), new Circle(Radius), new Sprite("runner/boss/shot") { Order = Strike.Order + 1 } };

    public static void Fire(Node sky, Vector2 from, bool isRight, float damage = 1)
    {
        var node = MObjectPool.Spawn(Make, sky, from);
        node.Scale = new(isRight ? 1 : -1, 1);
        var shot = node.Need<Bullet>();
        (shot.bulletDmg, shot.speed, shot.IsSpent) = (damage, isRight ? Speed : -Speed, false);
    }

    protected override void OnUpdate()
    {
        Node.Position.X += speed * Clock.Step;
        if (IsSpent || Math.Abs(Node.Position.X) > Camera.Area.Width / 2 + Outside) MObjectPool.Recycle(Node);
    }

    /// <summary>It has hit something.</summary>
    public void Burst()
    {
        IsSpent = true;
        Effects.Play(Effects.Burst(Paint.Yellow, 0.5f) with { Burst = 7 }, Node.WorldPosition);
    }
}
