/*
 * Freezes a boss: a cloud strikes it three times, a block of ice closes round it for two seconds,
 * rattles and bursts. Cloud and block are made once and used again by each Hit, which clears both
 * away however it ends.
 */
namespace Lumipa.Runner;

/// <summary>Bimo's power: a cold breath, and the boss stands in a block of ice, where it can only wonder. Then the block bursts.</summary>
public sealed class IceSkill : HeroSkill
{
    const float High = 2.5f, Frozen = 2;

    readonly HeroPower cloud = new(EHeroKind.Bimo) { Order = Front + 2 };
    readonly Node block = new("block");

    protected override void OnCreate()
    {
        block.Add(new Sprite("runner/boss/skills/ice") { Order = Front });
        Node.Add(new Node("cloud") { cloud }, block.Hidden());
    }

    public override async Flow Hit(BossBase boss)
    {
        try
        {
            // Taken once, so the strikes, the bumps and the block all keep to the same spot.
            var place = boss.Body.Position;
            cloud.Node.Position = new(place.X, High);
            await cloud.Come(1.6f);
            for (int i = 0; i < 3; i++)
            {
                cloud.Strike(place + Dice.Inside(0.8f), wide: 1.5f);
                boss.PlaySound("scream_ice");
                boss.Bump(place);
                await Seconds(0.15f);
            }
            block.Position = place + new Vector2(0, 0.1f);
            block.PopIn(1, 0.35f);
            boss.Figure.Play("ice", loop: true);
            await Seconds(Frozen);
            await block.Rattle(0.08f);
            boss.PlaySound("scream_01");
        }
        finally
        {
            // Only a block that was there may burst; if Hit ends before the ice has come, there is
            // none.
            if (block.Active) Effects.Play(Effects.Burst(Paint.Sky, 1.6f), block.Position, Front);
            block.Active = false;
            cloud.Go();
        }
    }
}
