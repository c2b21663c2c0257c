/*
 * Runs one endless flow that lets a worm pop up behind the moving car. Each round waits, takes a
 * spot from the car's position and heading, asks the soil whether it is open there, and then
 * either shows the worm for Stays seconds or starts over.
 */
namespace Lumipa.Dinosaur;

/// <summary>Now and then, behind the car, somebody looks out of the floor to see who drives through his home.</summary>
sealed class Worm : Component
{
    const float Behind = 2.9f, Floor = 1.22f, Level = 0.25f, Stays = 2;
    readonly Node body = new Node("worm") { new Sprite("dinosaur/dig/drive/worm") { Order = 2 } }.Hidden();

    public required DrillRide Car { get; init; }

    protected override void OnCreate() => Node.Add(body);
    protected override void OnStart() => Run(Peep());

    async Flow Peep()
    {
        while (true)
        {
            await Seconds(Dice.Between(5f, 11f));
            // Fast and nearly level: at 4 sideways, less than 1 up or down. Sideways speed can't
            // be zero then, so way is 1 or -1 and can mirror the worm.
            await Until(() => Car.IsDriving && Car.Velocity.Length() > 3 && MathF.Abs(Car.Velocity.Y) < Level * MathF.Abs(Car.Velocity.X));
            float way = MathF.Sign(Car.Velocity.X);
            var floor = Car.Node.Position - new Vector2(way * Behind, Floor);
            await Seconds(0.2f);
            // If the ground above the spot isn't open enough, the round ends and a new wait of 5
            // to 11 seconds begins.
            if (Car.Soil.OpenAt(floor + new Vector2(0, 0.6f)) < 1) continue;
            (body.Position, body.Turn) = (floor, 0);
            Sounds.Play("volcano_2_worm");
            body.Scale = new(way, 0);
            body.Active = true;
            await body.ScaleTo(new Vector2(way, 1), 0.35f).Ease(OutBack);
            body.Wiggle(way > 0);
            await Seconds(Stays);
            await body.ScaleTo(new Vector2(way, 0), 0.2f).Ease(InBack);
            body.Active = false;
        }
    }
}
