/*
 * Sends a whirlwind of six rings in from the right, which holds a boss and pushes it round in a
 * circle. OnCreate stacks the rings, OnUpdate sways them while the whirl is there, and Hit moves
 * the whole and takes it away at the end.
 */
namespace Lumipa.Runner;

/// <summary>Diro's power: a whirlwind takes the boss for a ride. Whatever flies about goes round with it.</summary>
public sealed class WindSkill : HeroSkill
{
    const int Rings = 6;
    const float Lasts = 2.7f, Tall = 4.6f, Round = 0.42f, Pushes = 0.3f;

    readonly Node whirl = new("whirl");
    readonly Node[] rings = new Node[Rings];

    protected override void OnCreate()
    {
        for (int i = 0; i < Rings; i++)
        {
            // From 0 at the bottom ring to 1 at the top one, so the rings widen from 0.5 to 1.25
            // and stand from -2.3 to 2.3.
            float high = (float)i / (Rings - 1), wide = 0.5f + 0.75f * high;
            rings[i] = new Node("ring", 0, Tall * (high - 0.5f)) { new Sprite("runner/boss/skills/whirl#back") { Order = Back }, new Sprite("runner/boss/skills/whirl#front") { Order = Front } }.Sized(wide);
            whirl.Add(rings[i]);
        }
        Node.Add(whirl.Hidden());
    }

    protected override void OnUpdate()
    {
        if (!whirl.Active) return;
        for (int i = 0; i < Rings; i++)
        {
            // Each ring lags 0.9 radians behind the one below, so the sway climbs like a wave.
            float turn = Clock.Time * 9 - i * 0.9f;
            (rings[i].Position.X, rings[i].Turn) = (0.22f * MathF.Sin(turn), 5 * MathF.Cos(turn));
        }
    }

    public override async Flow Hit(BossBase boss)
    {
        try
        {
            whirl.Position = new(Camera.Area.Right + 2, boss.Body.Position.Y + 0.2f);
            whirl.PopIn(1, 0.4f);
            await whirl.MoveX(boss.Body.Position.X, 0.5f).Ease(OutQuad);
            boss.PlaySound("scream_wind");
            boss.Figure.Play("wind", loop: true);
            for (float time = 0; time < Lasts; time += Pushes)
            {
                // Two turns a second: at 0.3 seconds apart, each push comes 216 degrees further
                // round.
                float turn = time * 2 * MathF.Tau;
                boss.Bump(boss.Body.Position + Round * new Vector2(MathF.Cos(turn), MathF.Sin(turn)), 2);
                await Seconds(Pushes);
            }
        }
        finally { whirl.PopAway(0.3f); }
    }
}
