namespace Lumipa.Runner;

/// <summary>A piece of a tunnel through a giant jelly. It is higher than any window, so the world can change behind it.</summary>
static class BonusTunnel
{
    const int Walls = 3;

    public static Node Make(Column column, Column? before, Column after, int number)
    {
        var node = new Node("tunnel", 0, MapBuilder.FloorAt(Maps.Rows - 1)) { new Sprite(Wall("wall_" + number % Walls)) { Order = -2 } };
        if (before is not { IsInside: true })
        {
            AddDoor(node, -1);
            node.Add(new Node("face") { new Sprite(Wall("face")) { Order = -1 } });
        }
        if (!after.IsInside) AddDoor(node, 1);
        return node;

        void AddDoor(Node to, int side)
        {
            var door = new Node("door", side * MapBuilder.Column / 2, 0) { new Sprite(Wall("back")) { Order = -1 }, new Sprite(Wall("front")) { Order = PlayerBody.Order + 3 } };
            door.Scale = new(-side, 1);
            to.Add(door);
        }
    
        Picture Wall(string part) => $"runner/run/tunnel#{part}:{column.Stage.Name}";
    }
}
