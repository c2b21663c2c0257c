namespace Shell;

/// <summary>The place behind the start: all friends pop up behind a hill, one after another. Touched, they hop.</summary>
static class Crowd
{
    const int BehindHill = 2, Hill = 5;
    const float Hidden = 2.6f, FirstAfter = 0.45f, EachAfter = 0.04f;

    /// <summary>From left to right, first those in the back.</summary>
    static readonly (string Who, float X, float Y, float Size)[] friends =
    [
        ("nokk", -7.2f, -3.04f, 0.42f), ("ivko", -5.48f, -3.11f, 0.46f), ("zibo", -3.78f, -2.66f, 0.4f), ("kelvo", -1.96f, -2.81f, 0.44f), ("tovu", 0.04f, -3.06f, 0.46f),
        ("hoska", 2.02f, -2.59f, 0.38f), ("qern", 3.76f, -2.61f, 0.4f), ("grib", 5.4f, -2.64f, 0.38f), ("brunk", 7.1f, -3.11f, 0.42f),
        ("marro", -7.9f, -4.79f, 0.46f), ("vimmo", -6.3f, -4.48f, 0.48f), ("pella", -4.68f, -4.56f, 0.46f), ("bimo", -2.88f, -4.52f, 0.46f), ("wumwum", 2.9f, -4.68f, 0.46f),
        ("zett", 4.6f, -4.42f, 0.46f), ("piru", 6.12f, -4.45f, 0.56f), ("nuva", -1.04f, -5.01f, 0.56f), ("diro", 1.12f, -4.94f, 0.54f),
    ];

    public static Node Build()
    {
        var place = new Node("place") { new Backdrop("shell/start/splash") { FrontFrom = "front_layer", FrontOrder = Hill } };
        for (int i = 0; i < friends.Length; i++) place.Add(Friend(i));
        return place;
    }

    static Node Friend(int number)
    {
        var (who, x, y, size) = friends[number];
        var head = new Sprite($"cast/people/{who}") { Order = BehindHill };
        var area = head.Area;
        var hop = new Node("head") { head };
        var touch = new UserInput { useClick = true };
        touch.onPress += _ =>
        {
            Sounds.Play($"start_{who}");
            hop.JumpTo(Vector2.Zero, 1.2f, 0.5f);
        };
        var node = new Node(who, x, y - Hidden) { touch, new Box(area.Width * 0.8f, area.Height * 0.8f) { Offset = area.Center }, hop }.Sized(size);
        node.Animate().Wait(FirstAfter + number * 7 % friends.Length * EachAfter).MoveY(y, 0.45f).Ease(OutBack).OnDone(() => Sway(node, number));
        return node;
    }

    /// <summary>Nobody sways in step with his neighbour.</summary>
    static void Sway(Node node, int number)
    {
        node.Turn = -2;
        node.MoveY(node.Position.Y + 0.1f, 0.5f + number % 3 * 0.08f).Ease(InOutSine).Swings();
        node.TurnTo(2, 0.8f + number % 4 * 0.1f).Ease(InOutSine).Swings();
    }
}
