namespace Lumipa.Dinosaur;

/// <summary>Two walls in their colours slam together before the ring, with both of them on it; when they part, the fight can begin.</summary>
public sealed class ArenaOpening : Component
{
    const float Away = 11, Slant = 1.2f, Wide = 12, High = 7, Tall = 5.4f, Stands = 3.45f, Below = 0.3f, Nose = 3;
    const int Order = Shelf.Guide;
    readonly Node vs = new("vs") { new Sprite("dinosaur/arena/vs") { Group = Layers.Interface, Order = Order + 4 } };

    protected override void OnCreate()
    {
        Node.Add(new Anchor(Edge.Center));
        Node.Add(vs.Hidden());
    }

    Node Wall(DinosaurData who, int side, bool isTwin = false)
    {
        var tint = isTwin ? ArenaDinosaur.Twin : Color.White;
        var color = Color.Mix(who.dinosaur.Coat(), Color.White, 0.25f) * tint;
        var wall = new Node("wall", side * Away) { new Drawing(new(-Wide, -High, 2 * Wide, 2 * High), p => Paint(p, color, side)) { Group = Layers.Interface, Order = Order } };
        var puppet = new Puppet($"cast/dinosaurs/{who.dinosaur}") { Skin = SpeciesTraits.SkinAt(who.level), Height = who.dinosaur == Species.brachio ? Tall * 1.1f : Tall, Color = tint };
        float aside = Stands + Nose * (Bout.Front(who.dinosaur) - 1);
        wall.Add(new Node("who", side * aside, -Game.Current.View.Size.Y / 2 - Below) { new SortGroup { Group = Layers.Interface, Order = Order + 2 }, puppet });
        wall.Find("who")!.Scale.X = -side;
        Node.Add(wall);
        return wall;
    }

    static void Paint(Painter painter, Color color, int side)
    {
        painter.Polygon([new(-Slant, -High), new(Slant, High), new(side * Wide, High), new(side * Wide, -High)], color);
        for (int i = 0; i < 5; i++)
        {
            float x = side * (2 + 2.4f * i);
            painter.Polygon([new(x - Slant, -High), new(x + Slant, High), new(x + Slant + 0.9f, High), new(x - Slant + 0.9f, -High)], Color.White.Fade(0.14f));
        }
        painter.Line([new(-Slant, -High), new(Slant, High)], 0.2f, Color.White);
    }

    /// <param name="meanwhile">What is changed behind the walls.</param>
    public async Flow Announce(DinosaurData mine, DinosaurData other, Action meanwhile)
    {
        Node[] walls = [Wall(mine, -1), Wall(other, 1, mine.dinosaur == other.dinosaur)];
        var shield = new Node("shield") { new TouchShield() };
        Node.Add(shield);
        Sounds.Play("arena_2_vs");
        await Seconds(0.05f);
        await All(walls[0].MoveX(0, 0.42f).Ease(InQuad), walls[1].MoveX(0, 0.42f).Ease(InQuad));
        Sounds.Play("arena_2_vs_impact");
        Camera.Shake(0.25f, 0.5f);
        foreach (var wall in walls) wall.Find("who")!.Squash(0.12f);
        Effects.Play(Effects.Burst(Color.White, 2), Node.WorldPosition, Order + 3, Layers.Interface);
        vs.PopIn(0.85f, 0.45f);
        meanwhile();
        foreach (var (wall, who) in walls.Zip((DinosaurData[])[mine, other]))
        {
            Sounds.Play($"arena_2_{who.dinosaur}");
            wall.Find<Puppet>()!.Play("roar");
            await Seconds(0.85f);
        }
        await Seconds(0.5f);
        vs.PopAway(0.25f);
        Sounds.Play("arena_2_close");
        await All(walls[0].MoveX(-Away, 0.5f).Ease(InBack), walls[1].MoveX(Away, 0.5f).Ease(InBack));
        foreach (var wall in walls) wall.Destroy();
        shield.Destroy();
    }
}
