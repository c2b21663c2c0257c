namespace Lumipa.Runner;

/// <summary>A motorcycle that is as glad as whoever rides it. It comes from behind, and drives on alone when its time is over.</summary>
public sealed class Bike : Component
{
    const float Radius = 0.3f;
    readonly Node body = new("body"), back = new("wheel", -0.52f, Radius), front = new("wheel", 0.66f, Radius);

    protected override void OnCreate()
    {
        foreach (var wheel in new[] { back, front }) wheel.Add(new Sprite("runner/run/bike#wheel") { Order = PlayerBody.Order - 1, Pivot = new(0.5f) });
        body.Add(new Sprite("runner/run/bike#body") { Order = PlayerBody.Order + 1 });
        Node.Add(back, front, body);
        Node.Add(new Node("smoke", -1.1f, 0.35f) { new Particles(new()
        {
            Pictures = ["cast/things/fx/star", "cast/things/fx/puff"], Rate = 26, Life = (0.3f, 0.6f), Angle = (165, 195), Speed = (3, 7), Size = (0.15f, 0.4f), Growth = (0.6f, 1, 0.3f),
            Colors = [Paint.Yellow, Paint.Orange, Paint.White],
        }) { Order = PlayerBody.Order - 2 } });
    }

    protected override void OnUpdate()
    {
        back.Turn -= 18;
        front.Turn -= 18;
        body.Position.Y = 0.03f * MathF.Sin(Clock.Time * 38);
    }

    /// <summary>Also while it is still driving off.</summary>
    public void Come()
    {
        Node.KillTweens();
        (Node.Active, Node.Position) = (true, new(-3.5f, 0));
        Node.MoveX(0, 0.25f).Ease(OutBack);
    }

    public void Leave() => Node.Animate().MoveX(12, 0.8f).Ease(InQuad).OnDone(() => Node.Active = false);
}
