namespace Lumipa.Birthday;

/// <summary>Everybody who is there: the birthday child first, then the friend at the left, the one at the right, and the guests.</summary>
public sealed class People : Component
{
    readonly List<Friend> all = [];

    public IReadOnlyList<Friend> All => all;
    public Friend Host => all[0];
    public IEnumerable<Friend> Others => all.Skip(1);

    /// <param name="seen">What is seen of him, if the table hides the rest.</param>
    public Friend Stand(int number, Vector2 place, float height, int order, bool isMirrored = false, Shape? seen = null)
    {
        var friend = new Friend(number, height) { IsMirrored = isMirrored, Area = seen, IsBehindTable = order < PartyRoom.Table };
        all.Add(friend);
        Node.Add(new Node(friend.Name, place.X, place.Y) { new SortGroup { Order = order }, friend });
        return friend;
    }

    public void LookAt(Func<Vector2?>? place) { foreach (var friend in all) friend.LooksAt = place; }

    /// <summary>A doll or a robot on the table joins in.</summary>
    public Puppet? Toy { get; set; }

    /// <summary>All at once, again and again.</summary>
    public void Play(string clip)
    {
        foreach (var friend in all) friend.Body.Play(clip, loop: true);
        Toy?.Play(clip, loop: true);
    }

    /// <summary>Each as he likes to be seen today: no two photos are the same.</summary>
    public void Pose()
    {
        foreach (var friend in all) friend.Body.Play(Dice.Pick("photo", "photo_2"), loop: true);
        Toy?.Play("photo", loop: true);
    }

    /// <summary>All go home.</summary>
    public void Leave()
    {
        foreach (var friend in all) friend.Node.Destroy();
        all.Clear();
        Toy = null;
    }
}
