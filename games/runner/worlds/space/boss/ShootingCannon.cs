namespace Lumipa.Runner;

/// <summary>A little cannon looks in at the edge while its band blinks. It fires a star, and goes before that has crossed.</summary>
public sealed class ShootingCannon : Flyer
{
    const float Inside = 0.6f, Outside = -1.6f, Slides = 0.4f, Hurries = 5.5f, Stays = 0.5f, Kick = 0.5f;

    readonly Node cannon = new("cannon") { new Sprite("runner/worlds/space/boss/weapon:cannon") { Order = Order + 1 } };

    protected override void OnCreate()
    {
        base.OnCreate();
        (cannon.Position, cannon.Turn) = (Band.Inside(Outside), (-Band.Way).Angle());
        Node.Parent!.Add(cannon);
    }

    protected override async Flow Wait() => await cannon.MoveTo(Band.Inside(Inside), Slides).Ease(OutBack);

    protected override async Flow Cross()
    {
        cannon.PunchPlace(-Kick * Band.Way, 0.3f);
        After(Stays, () => Withdraw());
        await base.Cross();
    }

    Tween Withdraw() => cannon.MoveAtSpeed(Band.Inside(Outside), Hurries);

    /// <summary>Not before the cannon is out of sight, too, however soon the star has met somebody.</summary>
    protected override async Flow Leave() => await All(base.Leave(), Withdraw());

    protected override void OnDestroy() => cannon.Destroy();
}
