namespace Lumipa.Runner;

/// <summary>One tile of floor. Its ends are round where the floor ends. In the lowest row there is ground below it, or a pool where it is missing.</summary>
public sealed class Ground : Component
{
    const float Thick = 0.3f;

    readonly bool isLowest;
    readonly Sprite look;
    readonly Picture crumbs, cloud;

    public Ground(HeroWorld world, Column column, int row, bool goesOnLeft, bool goesOnRight)
    {
        isLowest = row == Maps.Rows - 1;
        IsSolid = column.Cells[row].HasFloor;
        string part = !IsSolid ? "hole" : (goesOnLeft, goesOnRight) switch { (true, true) => "middle", (false, true) => "left", (true, false) => "right", _ => "alone" };
        look = column.IsInside
            ? new(HeroWorld.Jelly(column.Stage)) { Order = Shelf.Near + 1 }           // one's boots sink into it a little
            : new(isLowest ? world.Ground(part, column.Stage) : world.Art("floor#" + part, column.Stage)) { Order = isLowest ? 0 : 1 };
        crumbs = world.Art("crumb", column.Stage);
        cloud = "runner/run/cloud:" + world.Name;
    }

    /// <summary>One can stand on it.</summary>
    public bool IsSolid { get; private set; }

    /// <summary>The block itself, in the scene.</summary>
    public Rect Bounds => Rect.Around(Node.WorldPosition - new Vector2(0, Thick / 2), new(MapBuilder.Column, Thick));

    protected override void OnCreate() => Node.Add(new Node("block") { look });

    /// <summary>A giant goes through it.</summary>
    public void Break()
    {
        IsSolid = look.Enabled = false;
        Sounds.Play("run_road_crash");
        Node.Add(new Node("crumbs", 0, -Thick / 2) { new Particles(new()
        {
            Pictures = [crumbs], Burst = 12, Life = (0.6f, 1), Spread = new(MapBuilder.Column, 0.1f), Angle = (20, 160), Speed = (2, 5), Pull = new(0, -14),
            Size = (0.5f, 1.1f), Spin = (-400, 400), Growth = (1, 1, 0.8f), FadeFrom = 0.7f,
        }) { Order = PlayerBody.Order + 1 } });
    }

    /// <summary>A cloud slips into the hole.</summary>
    public void FillUp()
    {
        if (IsSolid || !isLowest) return;
        IsSolid = true;
        var filling = new Node("cloud") { new Sprite(cloud) { Order = 1 } };
        Node.Add(filling);
        filling.PopIn(1, 0.5f);
    }
}
