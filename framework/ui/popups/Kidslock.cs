namespace Purlo.Module;

/// <summary>Keeps children in the game: three coloured circles must be touched in the order that the words ask for. The third mistake closes it.</summary>
public sealed class Kidslock : PopupBase
{
    const int Attempts = 3;
    const float Size = 1.3f, Spacing = 1.7f;
    static readonly Color touched = new(0.75f, 0.75f, 0.75f);

    readonly Node row = new("circles");
    readonly List<int> answer = [];
    readonly Node[] circles;
    readonly int[] wanted = [0, 1, 2];
    string question = "";
    string[] names = [];
    int mistakes;
    Tween? shake;

    event Action<PopupBase>? Success;

    /// <summary>Told after the right order; whoever opened the lock closes it.</summary>
    public void AddListenerSuccess(Action<PopupBase> successCallback) => Success += successCallback;

    public Kidslock() => circles = [Circle(0, "yellow", Paint.Yellow), Circle(1, "green", Paint.Green), Circle(2, "blue", Paint.Blue)];

    /// <summary>The colours in the order asked for: 0 yellow, 1 green, 2 blue.</summary>
    public IReadOnlyList<int> Wanted => wanted;

    Node Circle(int index, string name, Color color)
    {
        var node = Buttons.Make(Picture.Of(new(Size), p => DrawCircle(p, color)), new Circle(Size / 2), () => { }, Layers.World);
        node.Name = name;
        node.Need<CustomUIButton>().onRelease += () => Touch(index);
        return node;
    }

    static void DrawCircle(Painter painter, Color color)
    {
        painter.Circle(new(0, -0.03f), Size / 2 - 0.05f, Color.Mix(color, Paint.Plum, 0.25f));
        painter.Circle(new(0, 0.02f), Size / 2 - 0.07f, color);
        painter.Oval(Rect.Around(new(-0.12f, 0.3f), new(0.5f, 0.2f)), Color.White.Fade(0.5f));
    }

    protected override void OnCreate()
    {
        foreach (var circle in circles) row.Add(circle);
        Add(Row.Content, row, () => new(2 * Spacing + Size, Size));
    }

    /// <param name="contents">Words with the places {0}, {1} and {2} for the names of the colours.</param>
    public void SetQuestion(string contents, string yellow, string green, string blue)
    {
        (question, names) = (contents, [yellow, green, blue]);
        ResetQuestion();
    }

    void ResetQuestion()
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
        if (answer.SequenceEqual(wanted)) Success?.Invoke(this);
        else shake = Node.Animate().MoveX(-0.1f, 0.05f).Ease(Linear).MoveX(0.1f, 0.1f).Ease(Linear).MoveX(-0.1f, 0.1f).Ease(Linear).MoveX(0, 0.05f).Ease(Linear).OnDone(Again);
    }

    void Again()
    {
        if (++mistakes < Attempts) ResetQuestion();
        else Leave();
    }
}
