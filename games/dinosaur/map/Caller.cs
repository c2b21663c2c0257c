namespace Lumipa.Dinosaur;

/// <summary>Somebody who lives behind the wall. He comes up, calls, and stays to see what goes on.</summary>
/// <param name="high">How far his feet are below the top of the wall.</param>
sealed class Caller(Species who, float high) : Component
{
    const float Tall = 2.9f, Ducks = 1.8f;
    readonly Puppet puppet = new($"cast/dinosaurs/{who}") { Skin = "basic", Height = Tall };
    readonly Node body = new("body");

    protected override void OnCreate()
    {
        string voice = "home_" + who;
        body.Add(puppet, new Circle(0.8f) { Offset = new(0.3f, 0.8f * Tall) }, new Ticklish(puppet, voice, "happy"));
        body.Add(new Node("eyes", 0, 0.8f * Tall) { new Gaze(puppet) });
        body.Position.Y = -high - Ducks;
        Node.Add(body.Hidden());
    }

    public async Flow Call()
    {
        body.Active = true;
        Sounds.Play("home_" + who);
        puppet.Play("roar");
        await body.MoveY(-high, 0.35f).Ease(OutBack);
    }
}
