namespace Lumipa.Runner;

/// <summary>The lamp under the ceiling sleeps like everybody else, until somebody needs the heroes. Then it looks about, and its light goes round.</summary>
public sealed class Siren : Component
{
    const float DegreesASecond = 110, Bright = 0.8f;
    static readonly Vector2 dome = new(0, -0.18f);

    readonly Sprite lamp = new("runner/hub/siren:asleep") { Order = 1 };
    readonly Node body = new("lamp"), light = new Node("light") { new Sprite("runner/hub/beam") };

    protected override void OnCreate()
    {
        body.Add(lamp);
        body.Add(new Circle(0.62f) { Offset = dome }, new Ticklish("contents_cloud"));
        Node.Add(light, body);
        light.Alpha = 0;
        light.Position = dome;
    }

    public async Flow Wake()
    {
        Sounds.Play("contents_warn_01");
        lamp.Picture = "runner/hub/siren:awake";
        light.FadeTo(Bright, 0.5f);
        await body.Animate().MoveY(-0.3f, 0.2f).Ease(OutQuad).MoveY(0, 0.35f).Ease(OutBack);
        body.TurnTo(5, 0.5f).Swings();
    }

    protected override void OnUpdate() => light.Turn -= DegreesASecond * Clock.Step;
}
