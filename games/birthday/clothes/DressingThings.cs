/*
 * Furnishes the dressing room and lets its things answer a touch with a sound and a small movement
 * or a change of picture. OnCreate hands each thing to Add, which builds its node and, where there
 * is an area, ties the touch to the answer. Curtains and lamp remember their state in a bool; the
 * others come back to rest by themselves.
 */
namespace Lumipa.Birthday;

/// <summary>What stands about in the room where somebody dresses up. Each thing answers a touch in its own way.</summary>
public sealed class DressingThings : Component
{
    const string Art = "birthday/clothes/";
    readonly Sprite lamp = new(Art + "lamp:off"), curtains = new(Art + "curtains:open");
    readonly Node bunny = new("bunny") { new Sprite(Art + "backpack#bunny") };
    /// <summary>
    /// Both begin false, which must match the first pictures above: lamp off, curtains open.
    /// </summary>
    bool isLit, areDrawn;

    protected override void OnCreate()
    {
        Add("curtains", new(-5.22f, 0.92f), new Box(2.4f, 2.2f), "cloth_3_curtain", Draw, curtains).Scale = new(0.92f);
        Add("lamp", new(-1.45f, 2.45f), new Box(1.3f, 1) { Offset = new(0, -0.4f) }, "cloth_3_light", Switch, lamp);
        Add("photo", new(-1.1f, 0.95f), new Box(1.1f, 1.2f) { Offset = new(0, -0.6f) }, "cloth_3_photo", photo => photo.PunchTurn(16, 1.2f, 5), new Sprite(Art + "photo"));
        // Without an area it gets no touch, so its sound and answer are never used.
        Add("stool", new(-1.15f, -2.85f), null, "", _ => { }, new Sprite(Art + "stool"));
        // It jumps to its own position, a hop on the spot.
        Add("hat", new(-1.15f, -2), new Box(1.2f, 1.1f) { Offset = new(0, 0.4f) }, "cloth_3_hat", hat => hat.JumpTo(hat.Position, 0.7f, 0.6f), new Sprite(Art + "top_hat"));
        var bag = Add("backpack", new(-5.35f, -2.95f), new Box(1.5f, 1.7f) { Offset = new(0, 0.85f) }, "cloth_3_bagpack", Peep, new Sprite(Art + "backpack#back"));
        // The bunny goes between the back, which is the bag's own sprite, and the front.
        bag.Add(bunny, new Node("front") { new Sprite(Art + "backpack#front") });
        // Peep lifts it to 0.55 and brings it back to this same height; change both together.
        bunny.Position.Y = -0.5f;
    }

    Node Add(string name, Vector2 place, Shape? area, string sound, Action<Node> answer, Sprite look)
    {
        var node = new Node(name, place.X, place.Y) { look };
        if (area is not null)
        {
            var touch = new Ticklish(sound);
            touch.Tickled += () => answer(node);
            node.Add(touch);
            node.Add(area);
        }
        Node.Add(node);
        return node;
    }

    void Draw(Node _) => curtains.Picture = Art + ((areDrawn = !areDrawn) ? "curtains:drawn" : "curtains:open");
    void Switch(Node _) => lamp.Picture = Art + ((isLit = !isLit) ? "lamp:on" : "lamp:off");

    /// <summary>Somebody lives in the backpack.</summary>
    void Peep(Node _) => bunny.Animate().MoveY(0.55f, 0.35f).Ease(OutBack).Wait(0.9f).MoveY(-0.5f, 0.3f).Ease(InBack);
}
