namespace Shell;

/// <summary>The place behind the start: all friends pop up behind a hill, one after another. Touched, they hop.</summary>
static class Crowd
{
    const int BehindHill = 2, Hill = 5, FirstInFront = 7;
    /// <summary>Whoever looks over a board is smaller, and nearer to the others, than on the hill.</summary>
    const float Beside = 1, Closer = 0.76f, Small = 0.37f, LooksOver = 1.15f;
    const float Hidden = 3.2f, FirstAfter = 0.45f, EachAfter = 0.04f;

    /// <summary>From left to right, first those in the back; each with a face of his own. The two that are missing hold the title.</summary>
    static readonly (string Who, float X, float Y, float Size, string Eyes, string Mouth)[] friends =
    [
        ("nokk", -7.2f, -3.04f, 0.42f, "open", "chew"), ("ivko", -5.1f, -3.0f, 0.46f, "wide", "oh"), ("kelvo", -2.7f, -2.7f, 0.46f, "closed", "smile"), ("tovu", 0.04f, -2.9f, 0.44f, "open", "half"),
        ("qern", 2.7f, -2.5f, 0.42f, "wide", "smile"), ("grib", 4.9f, -2.64f, 0.38f, "happy", "smile"), ("brunk", 7.1f, -3.11f, 0.42f, "closed", "half"),
        ("marro", -7.9f, -4.79f, 0.46f, "happy", "chew"), ("vimmo", -6.3f, -4.48f, 0.48f, "wide", "laugh"), ("pella", -4.68f, -4.46f, 0.46f, "happy", "half"), ("bimo", -2.88f, -4.42f, 0.46f, "closed", "laugh"),
        ("wumwum", 2.9f, -4.58f, 0.46f, "open", "oh"), ("zett", 4.6f, -4.32f, 0.46f, "wide", "half"), ("piru", 6.12f, -4.45f, 0.56f, "open", "laugh"), ("nuva", -1.04f, -4.85f, 0.56f, "open", "smile"),
        ("diro", 1.12f, -4.7f, 0.54f, "happy", "laugh"),
    ];

    /// <param name="board">Stands before them: of those it would hide, the front ones look over it.</param>
    public static Node Build(Rect? board = null)
    {
        var place = new Node("place") { new Backdrop("shell/start/splash") { FrontFrom = "front_layer", FrontOrder = Hill } };
        for (int i = 0; i < friends.Length; i++)
            if (board is not { } before || MathF.Abs(friends[i].X) > before.Right + Beside) place.Add(Friend(i));
            else if (i >= FirstInFront) place.Add(Friend(i, before));
        return place;
    }

    static Node Friend(int number, Rect? board = null)
    {
        var (who, x, y, size, eyes, mouth) = friends[number];
        var head = new Sprite(new Picture($"cast/people/{who}").With("eyes", eyes).With("mouth", mouth)) { Order = BehindHill };
        var area = head.Area;
        if (board is { } before) (x, y, size) = (x * Closer, before.Top + LooksOver - area.Top * Small, Small);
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
