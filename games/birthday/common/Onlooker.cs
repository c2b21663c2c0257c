namespace Lumipa.Birthday;

/// <summary>The friend who wished for the present looks on while it is made: his eyes follow the finger, he starts when it bangs, and every step that is done makes him glad.</summary>
public sealed class Onlooker(int number, int order, float height = 3.2f) : Component
{
    /// <summary>Where he looks as long as no finger is down.</summary>
    public Func<Vector2?>? LooksAt { set => Friend.LooksAt = value; }

    public Friend Friend { get; } = new(number, height) { FollowsFinger = true, IsBehindTable = order == Workroom.BehindTable.Order };

    readonly SortGroup place = new() { Order = order };

    protected override void OnCreate() => Node.Add(new Node(Friend.Name) { place, Friend });

    /// <summary>Comes round the table to stand beside what was made for him.</summary>
    /// <param name="size">Before the table he is nearer.</param>
    public async Flow ComeRound(Vector2 foot, float size)
    {
        const float Broad = 1.6f, Away = 0.8f, Back = 1;
        float outside = -Game.Current.View.Width / 2 - Broad;
        Friend.Body.Play("walk", loop: true);
        await Node.MoveX(outside, Away).Ease(InQuad);
        Friend.IsBehindTable = false;
        (place.Order, Node.Position, Node.Scale) = (Shelf.Scene + 3, new(outside, foot.Y), new(size));
        await Node.MoveX(foot.X, Back).Ease(OutQuad);
        Cheer();
    }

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
