namespace Shell;

/// <summary>
/// The loose things of a place: in its drawing each is a layer of its own, named after what it is and a little nearer than the
/// ground. Touched, it hops and is heard: <c>sound_duck</c>.
/// </summary>
public sealed class LooseThings(string sound) : Component
{
    const float Smallest = 0.9f, Body = 0.85f, Height = 0.35f, Seconds = 0.45f;

    public IEnumerable<Node> All => Node.Children.Where(c => !c.Name.EndsWith("_layer", StringComparison.Ordinal));

    protected override void OnStart()
    {
        foreach (var thing in All) Wake(thing);
    }

    void Wake(Node thing)
    {
        var (area, home) = (thing.Need<Renderer>().Area, thing.Position);
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play($"{sound}_{thing.Name.Split('_')[0]}");
            thing.JumpTo(home, Height, Seconds);
        };
        thing.Add(new Box(Math.Max(Smallest, area.Width * Body), Math.Max(Smallest, area.Height * Body)) { Offset = area.Center });
        thing.Add(touch);
    }
}
