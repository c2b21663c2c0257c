namespace Lumipa.Birthday;

/// <summary>
/// A finished present, drawn from the record alone: so it looks the same where it was made, on the party table and on the photo.
/// It stands on its node, as large as it was made.
/// </summary>
public abstract class DoneItem : Component
{
    protected static SaveData Made => DataMNG.Instance.saveData;

    /// <summary>In a workroom it shows only what has been chosen there; the record still has the last one of its kind.</summary>
    public bool IsBeingMade { get; init; }

    /// <summary>It is alive: on the table it does as the friends do.</summary>
    public virtual Puppet? Body => null;

    /// <summary>How large it is among the others.</summary>
    public abstract float TableSize { get; }

    /// <summary>The middle of what is worth looking at, above its foot.</summary>
    public abstract Vector2 Heart { get; }

    /// <summary>What flies about while somebody makes it.</summary>
    public abstract Picture[] Scraps { get; }

    protected abstract void Build();

    /// <summary>What a friend chooses who makes it himself.</summary>
    public abstract void Invent();

    protected sealed override void OnCreate() => Build();

    protected Node Put(Picture picture, float x = 0, float y = 0, float size = 1, float turn = 0)
    {
        var part = new Node("part", x, y) { new Sprite(picture) }.Sized(size).Turned(turn);
        Node.Add(part);
        return part;
    }

    /// <summary>The name of a choice; one that is unknown is the first of its kind.</summary>
    protected static string Of(string[] kinds, int choice) => kinds[choice >= 0 && choice < kinds.Length ? choice : 0];

    /// <summary>What was chosen for a place; -1 is nothing.</summary>
    protected static int At(List<int> chosen, int place, int otherwise = -1) => place < chosen.Count ? chosen[place] : otherwise;

    protected static List<int> Any(int count, int kinds) => [.. Enumerable.Range(0, count).Select(_ => Dice.Roll(kinds))];
}
