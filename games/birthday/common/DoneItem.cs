namespace Lumipa.Birthday;

/// <summary>
/// A finished present, drawn from the record alone: so it looks the same where it was made, on the party table and on the photo.
/// It stands on its node, as large as it was made.
/// </summary>
public abstract class DoneItem : Component
{
    protected static PartyRecord Made => PartyData.Instance.saveData;

    /// <summary>In a workroom it shows only what has been chosen there; the record still has the last one of its kind.</summary>
    public bool IsBeingMade { get; init; }

    /// <summary>It is alive: on the table it does as the friends do.</summary>
    public virtual Puppet? Body => null;

    /// <summary>How large it is among the others.</summary>
    public abstract float TableSize { get; }

    /// <summary>The middle of what is worth looking at, above its foot.</summary>
    public abstract Vector2 Heart { get; }

    /// <summary>Draws all that the record tells; while it is being made, only what everybody begins with. Each choice has a method that shows it.</summary>
    protected abstract void Build();

    /// <summary>Puts any choice into the record, for whoever opens a scene alone.</summary>
    public abstract void Invent();

    protected sealed override void OnCreate() => Build();

    /// <summary>A part in its layer.</summary>
    protected static Node Put(Node layer, Picture picture, Vector2 place = default, float size = 1, float turn = 0)
    {
        var part = new Node("part", place.X, place.Y) { new Sprite(picture) }.Sized(size).Turned(turn);
        layer.Add(part);
        return part;
    }

    /// <summary>The only part of its layer: it takes the place of the one before.</summary>
    protected static Node Change(Node layer, Picture picture, Vector2 place = default, float size = 1, float turn = 0)
    {
        layer.Clear();
        return Put(layer, picture, place, size, turn);
    }

    /// <summary>What lies on a large dish leans towards the guests: the stand is behind the dish, its ledge before it.</summary>
    protected static void Lean(Node stand, Node ledge)
    {
        Put(stand, "birthday/common/dish_stand#back");
        Put(ledge, "birthday/common/dish_stand#front");
    }

    /// <summary>Its layers from back to front: so whatever is put there later lies where it belongs.</summary>
    protected void Lay(params ReadOnlySpan<Node> layers) => Node.Add(layers);

    /// <summary>Small things as they were laid down.</summary>
    protected static IEnumerable<Topping> Laid(List<PizzaToppingData> kept) => kept.Select(t => new Topping(t.index, t.localPosition));

    /// <summary>The name of a choice; one that is unknown is the first of its kind.</summary>
    protected static string Of(string[] kinds, int choice) => kinds[choice >= 0 && choice < kinds.Length ? choice : 0];

    /// <summary>What was chosen for a place; -1 is nothing.</summary>
    protected static int At(List<int> chosen, int place, int otherwise = -1) => place < chosen.Count ? chosen[place] : otherwise;

    protected static List<int> Any(int count, int kinds) => [.. Enumerable.Range(0, count).Select(_ => Dice.Roll(kinds))];
}
