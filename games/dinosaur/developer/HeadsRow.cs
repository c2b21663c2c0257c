/*
 * Makes one button for each species and raises Chosen with the species that is pressed. Each node
 * bears the name of its species, and PlaceOf finds it by that name.
 */
namespace Lumipa.Dinosaur;

/// <summary>The heads of all ten in a row: one is chosen.</summary>
sealed class HeadsRow : Component
{
    const float Apart = 0.92f, Size = 0.8f;

    public event Action<Species>? Chosen;

    protected override void OnCreate()
    {
        foreach (var kind in Enum.GetValues<Species>())
        {
            var head = new Picture($"cast/dinosaurs/{kind}#skull:default").Trimmed();
            var button = Buttons.Make(head, new Circle(0.5f * head.Size.Y) { Offset = head.Area.Center }, () => Chosen?.Invoke(kind), Layers.World);
            // 4.5 is halfway between the first value, 0, and the last, 9, so the row is centred
            // and runs from -4.14 to 4.14.
            Node.Add(new Node(kind.ToString(), ((int)kind - 4.5f) * Apart) { button.Moved(-head.Area.Center.X, -head.Area.Center.Y) }.Sized(Size / Math.Max(head.Size.X, head.Size.Y)));
        }
    }

    /// <summary>Where a finger finds one.</summary>
    public Vector2 PlaceOf(Species kind) => Node.Find(kind.ToString())!.WorldPosition;
}
