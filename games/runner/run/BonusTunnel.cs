namespace Lumipa.Runner;

/// <summary>
/// A piece of a tunnel through a giant jelly, which each world has furnished in its own way. It is higher than any window, so the world can
/// change behind it.
/// </summary>
static class BonusTunnel
{
    /// <summary>The walls take turns; before one of them there is always somebody.</summary>
    const int Walls = 4, Guest = 2;

    public static Node Make(HeroWorld world, Column column, Column? before, Column after, int number)
    {
        bool isFirst = before is not { IsInside: true };
        int wall = isFirst ? Guest : number % Walls;
        var node = new Node("tunnel", 0, MapBuilder.FloorAt(Maps.Rows - 1)) { new Sprite(Part($"wall_{wall}")) { Order = -3 } };
        if (isFirst)
        {
            AddDoor(-1);
            node.Add(new Node("face") { new Sprite(Part("face")) { Order = -1 } });
        }
        else if (wall == Guest) node.Add(new Node("guest") { new Backdrop($"runner/worlds/{world.Name}/tunnel_guest:{column.Stage.Name}") { Order = -2 } });
        if (!after.IsInside) AddDoor(1);
        return node;

        void AddDoor(int side)
        {
            var door = new Node("door", side * MapBuilder.Column / 2, 0) { new Sprite(Part("back")) { Order = -1 }, new Sprite(Part("front")) { Order = PlayerBody.Order + 3 } };
            door.Scale = new(-side, 1);
            node.Add(door);
        }

        Picture Part(string part) => world.Tunnel(part, column.Stage);
    }
}
