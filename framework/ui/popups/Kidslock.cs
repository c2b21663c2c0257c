namespace Purlo.Module;

/// <summary>Keeps children in the game: three coloured circles must be touched in the order that the words ask for. The third mistake closes it.</summary>
public sealed class Kidslock : PopupBase
{
    const int Attempts = 3;
    const float Size = 1.3f, Spacing = 1.7f;
    static readonly Color touched = new(0.75f, 0.75f, 0.75f);
    static readonly Color[] colors = [Paint.Yellow, Paint.Green, Paint.Blue];

    readonly string question;
    readonly string[] names;
    readonly Node row = new("circles");
    readonly List<int> answer = [];
    readonly Node[] circles;
    int[] wanted = [0, 1, 2];
    int mistakes;
    Tween? shake;

    event Action? Success;

    /// <summary>Told after the right order; whoever opened the lock closes it.</summary>
    public void AddListenerSuccess(Action successCallback) => Success += successCallback;

    /// <param name="question">Words with the places {0}, {1} and {2} for the names of the colours.</param>
    public Kidslock(string question, string yellow, string green, string blue)
    {
        (this.question, names) = (question, [yellow, green, blue]);
        circles = [Circle(0), Circle(1), Circle(2)];
    }

    /// <summary>The colours in the order asked for: 0 yellow, 1 green, 2 blue.</summary>
    public IReadOnlyList<int> Wanted => wanted;

    Node Circle(int color)
    {
        var node = Buttons.Make(Picture.Of(new(Size), p => DrawCircle(p, colors[color])), new Circle(Size / 2), () => { }, Layers.World);
        node.Name = names[color];
        node.Need<CustomUIButton>().onRelease += () => Touch(color);
        return node;
    }

    static void DrawCircle(Painter painter, Color color)
    {
        painter.Circle(new(0, -0.03f), Size / 2 - 0.05f, Color.Mix(color, Color.Black, 0.25f));
        painter.Circle(new(0, 0.02f), Size / 2 - 0.07f, color);
        painter.Oval(Rect.Around(new(-0.12f, 0.3f), new(0.5f, 0.2f)), Color.White.Fade(0.5f));
    }

    protected override void OnCreate()
    {
        foreach (var circle in circles) row.Add(circle);
        Add(Row.Content, row, () => new(2 * Spacing + Size, Size));
        Ask();
    }

    void Ask()
    {
        Dice.Shuffle(wanted);
        SetTitleText(string.Format(question, names[wanted[0]], names[wanted[1]], names[wanted[2]]));
        answer.Clear();
        int[] places = [-1, 0, 1];
        Dice.Shuffle(places);
        for (int i = 0; i < circles.Length; i++)
        {
            circles[i].Position = new(places[i] * Spacing, 0);
            circles[i].Need<Sprite>().Color = Color.White;
        }
    }

    void Touch(int color)
    {
        if (shake is { IsEnded: false }) return;
        circles[color].Need<Sprite>().Color = touched;
        answer.Add(color);
        if (answer.Count < wanted.Length) return;
        if (answer.SequenceEqual(wanted)) Success?.Invoke();
        else shake = Node.Animate().MoveX(-0.1f, 0.05f).Ease(Linear).MoveX(0.1f, 0.1f).Ease(Linear).MoveX(-0.1f, 0.1f).Ease(Linear).MoveX(0, 0.05f).Ease(Linear).OnDone(Again);
    }

    void Again()
    {
        if (++mistakes < Attempts) Ask();
        else Leave();
    }
}
