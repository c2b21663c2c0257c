namespace Lumipa.Runner;

/// <summary>What a hero fires: Nuva stars, Diro whirls, Bimo snowflakes, Wumwum sparks. Where it lands it bursts.</summary>
public sealed class Bullet : Component
{
    const float Radius = 0.18f, Outside = 0.7f, Strong = 2, StrongSize = 1.7f, Speed = 10;

    static readonly Color[] colors = [Paint.Yellow, Paint.Teal, Paint.Sky, Paint.Orange];

    float speed;
    Color color;

    /// <summary>How much it does. The same for all heroes: what makes one stronger are hearts, and for a moment the glove.</summary>
    public float bulletDmg { get; private set; }
    public bool IsSpent { get; private set; }

    static Node Make() => new("shot") { new Bullet(), new Circle(Radius), new Sprite("runner/boss/shot:nuva") { Order = Strike.Order + 1 } };

    public static void Fire(Node sky, Vector2 from, EHeroKind hero, bool isRight, bool isStrong)
    {
        var node = MObjectPool.Spawn(Make, sky, from);
        node.Scale = new Vector2(isRight ? 1 : -1, 1) * (isStrong ? StrongSize : 1);
        node.Need<Sprite>().Picture = "runner/boss/shot:" + HeroLook.NameOf(hero);
        var shot = node.Need<Bullet>();
        (shot.speed, shot.color, shot.bulletDmg, shot.IsSpent) = (isRight ? Speed : -Speed, colors[(int)hero], isStrong ? Strong : 1, false);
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
        Effects.Play(Effects.Burst(color, 0.5f * Node.Scale.Y) with { Burst = 7 }, Node.WorldPosition);
    }
}
