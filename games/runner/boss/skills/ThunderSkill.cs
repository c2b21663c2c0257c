/*
 * Brings a cloud from above the screen over a boss, strikes twice in each of three rounds and
 * sends it up again. The cloud is a HeroPower made once in OnCreate; Hit moves its node and
 * Lightning lets it strike.
 */
namespace Lumipa.Runner;

/// <summary>Nuva's power: a small cloud comes to help, and enjoys it. In its light one sees what a boss is made of.</summary>
public sealed class ThunderSkill : HeroSkill
{
    const int Bolts = 3;
    const float High = 2.55f, Outside = 2, Size = 1.7f;

    readonly HeroPower cloud = new(EHeroKind.Nuva) { Order = Front + 1 };

    protected override void OnCreate() => Node.Add(new Node("cloud", 0, Camera.Area.Top + Outside) { cloud });

    public override async Flow Hit(BossBase boss)
    {
        try
        {
            cloud.Node.Position = new(boss.Body.Position.X + 1, Camera.Area.Top + Outside);
            cloud.Come(Size);
            await cloud.Node.MoveTo(new(boss.Body.Position.X, High), 0.6f).Ease(OutBack);
            for (int i = 0; i < Bolts; i++)
            {
                boss.Figure.Play("thunder");
                Lightning(boss);
                await Seconds(0.14f);
                Lightning(boss);
                // With the 0.14 before, a round takes 0.9 seconds, as long as the city robot's
                // "thunder", which can so play to its end.
                await Seconds(0.76f);
            }
        }
        finally { cloud.Node.MoveY(Camera.Area.Top + Outside, 0.6f).Ease(InBack).OnDone(() => cloud.Go()); }
    }

    void Lightning(BossBase boss)
    {
        // Chosen once, so that the bolt and the bump meet in the same point.
        var place = boss.Body.Position + Dice.Inside(0.7f);
        cloud.Strike(place, wide: 1.6f);
        boss.PlaySound("scream_elec");
        boss.Bump(place);
    }
}
