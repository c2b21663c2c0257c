namespace Lumipa.Hospital;

/// <summary>The lamp of the tooth clinic is a tooth itself. It shines on what is to be done next, and feels with everybody.</summary>
public sealed class ToothLamp : Component
{
    const float Near = 0.62f, Way = 0.6f, Swift = 0.12f;
    static readonly Vector2 aside = new(3, 0);
    readonly Puppet tooth = new(TeethStep.Art + "tooth_lamp");
    readonly Node head = new("head"), corner = new Node("corner") { new Anchor(Edge.TopRight, -1.25f, -1.15f) }, outside = new("outside") { new Anchor(Edge.TopRight, 0.6f, -2.4f) };
    readonly Node neck = new Node("neck").Faded(0), light = new Node("light") { new Sprite(TeethStep.Art + "light") }.Faded(0);
    Func<Vector2?>? goal;

    /// <summary>Its place in the room, which comes nearer with that.</summary>
    public Node Home { get; } = new Node("lamp", 3.64f, 1.46f).Sized(0.92f);

    protected override void OnCreate()
    {
        neck.Add(new Cable(0.26f, Color.FromHex("#2F7C92"), head, outside));
        head.Add(tooth);
        Home.Add(head);
        foreach (var part in new[] { outside, light, neck, corner }) Node.Add(part);
    }

    /// <summary>Looks into the mouth from the corner of the screen.</summary>
    public void ComeNear()
    {
        head.MoveInto(corner, aside, Near);
        head.MoveTo(Vector2.Zero, Way).Ease(OutBack);
        neck.FadeTo(1, Way);
    }

    public void GoHome()
    {
        head.MoveInto(Home);
        head.MoveTo(Vector2.Zero, Way);
        head.ScaleTo(1, Way);
        neck.FadeTo(0, Way);
    }

    /// <summary>Does something once.</summary>
    public void Play(string clip) => tooth.Play(clip, layer: 1);

    /// <summary>Lives on in this mood.</summary>
    public void Live(string clip) => tooth.Play(clip, loop: true);

    /// <summary>Lights a place, wherever that moves; null puts the light out.</summary>
    public void ShineOn(Func<Vector2?>? place) => goal = place;

    protected override void OnUpdate()
    {
        var place = goal?.Invoke();
        light.Alpha += ((place is null ? 0 : 1) - light.Alpha) * Swift;
        if (place is { } at) light.WorldPosition = light.Alpha < 0.1f ? at : Vector2.Lerp(light.WorldPosition, at, Swift);
    }
}
