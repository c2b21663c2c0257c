namespace Lumipa.Farm;

/// <summary>The parcel truck from the side, from behind and from the front. Its wheels turn as far as it goes, and it sways on its springs.</summary>
sealed class TruckLook : Component
{
    const string Art = "farm/common/truck";
    const float Radius = 0.27f, Jump = 1;
    readonly Node turned = new("turned"), side = new("side"), body = new("body"), rear = new("rear") { new Sprite(Art + "#rear") }, nose = new("nose") { new Sprite(Art + "#nose") };
    readonly Node driver = new Node("driver") { new Sprite(Art + "#driver") }.Hidden();
    readonly Node[] wheels = [Wheel(Art + "#wheel_back", -0.76f), Wheel(Art + "#wheel_front", 0.86f)];
    Vector2 last;
    float speed;
    /// <summary>How high it stands, and how far it leans back.</summary>
    readonly Spring lift = new(220, 9), lean = new(130, 8);

    /// <summary>Somebody sits at the wheel.</summary>
    public bool HasDriver { set => driver.Active = value; }

    static Node Wheel(Picture picture, float x) => new("wheel", x, Radius) { new Node("picture", -x, -Radius) { new Sprite(picture) } };

    protected override void OnCreate()
    {
        body.Add(new Sprite(Art + "#body"));
        body.Add(driver);
        side.Add(new Node("shadow") { new Sprite(Art + "#shadow") });
        side.Add(body);
        side.Add(wheels);
        turned.Add(side, rear.Hidden(), nose.Hidden());
        Node.Add(turned);
        last = Node.WorldPosition;
    }

    /// <summary>Shows it driving this way.</summary>
    public void Face(Vector2 way)
    {
        side.Active = MathF.Abs(way.X) > MathF.Abs(way.Y);
        rear.Active = !side.Active && way.Y > 0;
        nose.Active = !side.Active && way.Y <= 0;
        turned.Scale.X = way.X < 0 ? -1 : 1;
    }

    /// <summary>Something shakes it.</summary>
    public void Bounce(float push) => lift.Pace += push;

    protected override void OnUpdate()
    {
        var way = Node.WorldPosition - last;
        last = Node.WorldPosition;
        if (way.Length() > Jump) return;                // it was put somewhere else
        float before = speed, forward = way.Length() * (way.X * turned.Scale.X < 0 ? -1 : 1);
        speed = way.Length() / Clock.Step;
        foreach (var wheel in wheels) wheel.Turn -= forward / Radius / MathF.Abs(Node.WorldScale.Y) * 180 / MathF.PI;
        lift.Swing();
        lean.Swing(Math.Clamp((speed - before) / Clock.Step, -25, 25) * 0.35f);
        lift.At = MathF.Max(lift.At, -0.07f);
        float tremble = (speed > 0.1f ? 0.016f : 0.007f) * MathF.Sin(Clock.Time * 24);
        body.Position.Y = rear.Position.Y = nose.Position.Y = lift.At + tremble;
        (body.Turn, rear.Turn, nose.Turn) = (lean.At, tremble * 60, tremble * 60);
    }
}
