namespace Shell;

/// <summary>The things of a sticker map that lie in front: touched, they hop and are heard.</summary>
sealed class MapThings : Component
{
    const float Smallest = 0.9f, Body = 0.85f, Height = 0.35f, Seconds = 0.45f;

    protected override void OnStart()
    {
        foreach (var thing in Node.Children) Wake(thing);
    }

    static void Wake(Node thing)
    {
        var area = thing.Need<Renderer>().Area;
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play("map_" + thing.Name.Split('_')[0]);
            thing.JumpTo(Vector2.Zero, Height, Seconds);
        };
        thing.Add(new Box(Math.Max(Smallest, area.Width * Body), Math.Max(Smallest, area.Height * Body)) { Offset = area.Center });
        thing.Add(touch);
    }
}
