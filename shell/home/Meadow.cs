namespace Shell;

/// <summary>Things of the home's meadow that live by themselves and answer a finger: clouds, balloons, lamps and toadstools that play a tune.</summary>
static class Meadow
{
    const int InSky = 1, OnLawn = 2, BeforeFlowers = 55;
    const float SmallestTouch = 0.9f;

    public static Node Build() => new("meadow") {
        Cloud(-4.6f, 1.45f, 1.1f), Cloud(4.9f, 1.55f, 1.2f),
        Balloon("pink", -2.85f, 2f, 1.05f), Balloon("blue", 3f, 2.1f, 0.85f),
        Toadstool(1, -5.85f, -3.25f, 1.5f), Toadstool(2, -5.25f, -3.35f, 1.1f), Toadstool(3, 5.2f, -3.35f, 1.1f), Toadstool(4, 5.85f, -3.25f, 1.5f),
    };

    /// <summary>They stand between the signs.</summary>
    public static Node Lamps() => new("lamps") { Lamp(-1.43f, -2.2f, 0.75f), Lamp(1.43f, -2.2f, 0.75f) };

    static Node Cloud(float x, float y, float size)
    {
        var place = Toy("cloud", "shell/home/cloud", InSky, size, cloud =>
        {
            cloud.Squash(0.15f);
            Effects.Play(Effects.Drops(), cloud.WorldPosition, InSky);
        }).Moved(x, y);
        place.MoveX(x + (x < 0 ? 0.6f : -0.6f), 11).Ease(InOutSine).Swings();
        return place;
    }

    static Node Balloon(string skin, float x, float y, float size)
    {
        var place = Toy("balloon", "shell/home/balloon:" + skin, InSky, size, balloon => balloon.JumpTo(Vector2.Zero, 0.9f, 1.6f)).Moved(x, y);
        place.MoveY(y + 0.2f, 2.5f).Ease(InOutSine).Swings();
        return place;
    }

    static Node Lamp(float x, float y, float size)
    {
        var glow = new Node("glow") { new Sprite("shell/home/lamp#glow") { Order = InSky } };
        var place = Toy("lamp", "shell/home/lamp#post", OnLawn, size, lamp =>
        {
            glow.PunchScale(0.7f, 0.9f, 3);
            Effects.Play(Effects.Sparkle(Paint.Yellow, 0.7f), lamp.WorldPosition + new Vector2(0, 1.1f));
        }).Moved(x, y);
        place.Add(glow);
        return place;
    }

    /// <summary>Each has its own note.</summary>
    static Node Toadstool(int note, float x, float y, float size) =>
        Toy($"toadstool_{note:00}", "shell/home/toadstool", BeforeFlowers, size, toadstool => toadstool.Squash(0.25f)).Moved(x, y);

    static Node Toy(string name, Picture picture, int order, float size, Action<Node> answer)
    {
        var sprite = new Sprite(picture) { Order = order };
        var thing = new Node("thing") { sprite };
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play("home_" + name);
            answer(thing);
        };
        var area = Vector2.Max(picture.Size, new(SmallestTouch / size));
        return new Node(name) { new Box(area.X, area.Y) { Offset = new(0, picture.Size.Y / 2) }, touch, thing }.Sized(size);
    }
}
