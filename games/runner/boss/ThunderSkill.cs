/*
 * Lets a cloud drop in from above the screen and strike a boss with lightning in three rounds.
 * OnCreate builds the cloud once and hides it; Hit shows it, moves it over the boss, calls
 * Lightning twice a round and sends it back up at the end, even if it is broken off. The cloud is
 * shared, so one Hit must be over before another starts.
 */
namespace Lumipa.Runner;

/// <summary>Nuva's power: a small cloud comes to help, and enjoys it. In its light one sees what a boss is made of.</summary>
public sealed class ThunderSkill : Component
{
    const int Bolts = 3;
    const float High = 2.55f, Outside = 2, Size = 1.7f;

    readonly Node cloud = new("cloud");

    protected override void OnCreate()
    {
        cloud.Add(new Sprite("runner/run/thunder") { Order = Strike.Order + 2 });
        Node.Add(cloud.Sized(Size).Hidden());
    }

    public async Flow Hit(BossBase boss)
    {
        try
        {
            cloud.Position = new(boss.Body.Position.X + 1, Camera.Area.Top + Outside);
            cloud.Active = true;
            await cloud.MoveTo(new(boss.Body.Position.X, High), 0.6f).Ease(OutBack);
            for (int i = 0; i < Bolts; i++)
            {
                boss.Figure.Play("thunder");
                Lightning(boss);
                await Seconds(0.14f);
                Lightning(boss);
                await Seconds(0.76f);
            }
        }
        finally { cloud.MoveY(Camera.Area.Top + Outside, 0.6f).Ease(InBack).OnDone(() => cloud.Active = false); }
    }

    void Lightning(BossBase boss)
    {
        Vector2 from = cloud.Position + new Vector2(Dice.Between(-0.5f, 0.5f), -0.3f), way = boss.Body.Position + Dice.Inside(0.7f) - from;
        var bolt = new Node("bolt", from.X, from.Y) { new Sprite("runner/run/bolt") { Order = Strike.Order + 1 } }.Turned(MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        // The bolt is turned already, so x stretches it along its way: a way of (3, -4) makes it 5
        // long at -53 degrees.
        bolt.Scale = new(way.Length(), 1.6f);
        Node.Add(bolt);
        bolt.Animate().Wait(0.08f).FadeTo(0, 0.18f).OnDone(bolt.Destroy);
        cloud.Squash(0.2f);
        boss.PlaySound("scream_elec");
        boss.Bump(from + way);
    }
}
