/*
 * Sets five flames under a boss and bumps it from below while it plays "fire". OnCreate makes the
 * flames once, OnUpdate keeps them flickering, and Hit places them, brings them in one by one and
 * sends them all away at the end, even if it is broken off.
 */
namespace Lumipa.Runner;

/// <summary>Wumwum's power: little flames come up and tickle the boss's feet, until it cannot laugh any more.</summary>
public sealed class FireSkill : HeroSkill
{
    const int Flames = 5;
    const float Lasts = 2.7f, Apart = 0.68f, Low = -2.2f, Tickles = 0.45f;

    readonly HeroPower[] flames = [.. Enumerable.Range(0, Flames).Select(i => new HeroPower(EHeroKind.Wumwum) { Order = Front + i % 2 })];

    protected override void OnCreate()
    {
        foreach (var flame in flames) Node.Add(new Node("flame") { flame });
    }

    protected override void OnUpdate()
    {
        // Width and height go against each other: 1 by 0.9 at the lowest, 0.9 by 1.15 at the
        // highest.
        foreach (var (i, flame) in flames.Index()) flame.Node.Scale = new(1 - 0.1f * Hop(i), 0.9f + 0.25f * Hop(i));
    }

    static float Hop(int i) => MathF.Abs(MathF.Sin(Clock.Time * 7 + i * 1.3f));

    public override async Flow Hit(BossBase boss)
    {
        try
        {
            foreach (var (i, flame) in flames.Index())
            {
                // Centred on the boss, with x from -1.36 to 1.36; the outer flames stand 0.5
                // higher than the middle one.
                flame.Node.Position = boss.Body.Position + new Vector2((i - (Flames - 1) / 2f) * Apart, Low + 0.25f * MathF.Abs(i - 2));
                flame.Come(0.8f);
                await Seconds(0.07f);
            }
            boss.Figure.Play("fire", loop: true);
            for (float time = 0; time < Lasts; time += Tickles)
            {
                boss.PlaySound("scream_01");
                boss.Bump(boss.Body.Position - new Vector2(0, 0.6f), 2);
                await Seconds(Tickles);
            }
        }
        finally { foreach (var flame in flames) flame.Go(); }
    }
}
