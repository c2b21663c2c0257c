namespace Lumipa.Birthday;

/// <summary>The friend who wished for the present looks on while it is made: his eyes follow the finger, he starts when it bangs, and every step that is done makes him glad.</summary>
public sealed class Onlooker(int number) : Component
{
    const float Height = 3.2f;

    /// <summary>In front of what fills the place, behind what lies in the hand.</summary>
    const int Order = Shelf.Near + 5;

    /// <summary>At the upper left, behind the table of a workroom.</summary>
    public static readonly Vector2 BehindTable = new(-4.3f, -0.9f);

    /// <summary>Where he looks as long as no finger is down.</summary>
    public Func<Vector2>? LooksAt { get; set; }

    public Friend Friend { get; } = new(number, Height);

    protected override void OnCreate() => Node.Add(new Node(Friend.Name) { new SortGroup { Order = Order }, Friend });

    protected override void OnUpdate() => Friend.LooksAt = Pointer.IsDown ? Finger : LooksAt;
    static readonly Func<Vector2> Finger = () => Pointer.Position;

    /// <summary>Something banged beside him.</summary>
    public void Start() => Friend.Body.Play("startle", layer: 1);

    /// <summary>A step is done.</summary>
    public void Cheer() => Answer("joy", "joy_01");

    /// <summary>Does something with his voice: "joy_01" or the laugh "joy_02".</summary>
    public void Answer(string clip, string voice)
    {
        Sounds.Play($"contents_2_{Friend.Name}_{voice}");
        Friend.Do(clip);
    }
}
