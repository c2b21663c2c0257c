namespace Lumipa.Hospital;

/// <summary>A tub of glass in which the lizard sits. Water rises in it, and ice floats on the water.</summary>
public sealed class HotBath : Component
{
    const float Empty = 0.1f, Full = 1.62f, Duck = 0.5f, Deep = 0.06f;
    static readonly Vector2[] icePoints = [new(1.75f, 0.05f), new(0.95f, 0), new(0.1f, -0.05f), new(-0.75f, 0), new(-1.6f, 0.05f)];
    readonly List<Vector2> free = [.. icePoints];
    readonly Vessel tub = new(HotStep.Art + "bath#back", HotStep.Art + "bath#front");
    readonly Mask glass = Mask.Polygon(new(-2.38f, 1.72f), new(-2.3f, 1.2f), new(-1.75f, 0.1f), new(1.75f, 0.1f), new(2.3f, 1.2f), new(2.38f, 1.72f));
    readonly Node water = new("water", 0, Empty), duck = new Node("duck", -1.6f, 0.3f).Hidden();

    /// <summary>Water from the shower fills it.</summary>
    public RubSpot Filling { get; } = new() { Seconds = 5 };

    /// <summary>Takes ice from the tongs, wherever they let go over it.</summary>
    public DropTarget IcePlace { get; } = new() { Wants = tool => tool is IcePincette { Held: not null }, Snaps = false, TakesAnyPart = true, Reach = 0.6f };

    protected override void OnCreate()
    {
        Node.Add(new SortGroup());
        Node.Add(tub);
        Filling.Progressed += share => water.Position.Y = Empty + (Full - Empty) * share;
        Node.Add(new Node("filling", 0, 1.3f) { Filling, new Box(4, 2.4f) });
        Node.Add(new Node("ice place", 0, 1.3f) { IcePlace, new Box(4, 2.4f) });
    }

    /// <summary>The lizard sits down in it, behind the water.</summary>
    public void Seat(Node bather)
    {
        tub.Hold(bather);
        bather.Position.Y -= Deep;
        tub.Inside.Add(new Node("glass") { glass });
        water.Add(new Node("waves") { new Sprite(HotStep.Art + "bath_water").ShowIn(glass) });
        duck.Add(new Sprite("hospital/common/duck"));
        water.Add(duck);
        tub.Inside.Add(water);
    }

    /// <summary>Now and then somebody else would like to bathe, too.</summary>
    public void Invite()
    {
        if (!Dice.Chance(Duck)) return;
        duck.Active = true;
        duck.PopIn(1, 0.5f);
    }

    protected override void OnUpdate()
    {
        water.Position.X = 0.1f * MathF.Sin(Clock.Time * 2);
        duck.Turn = 7 * MathF.Sin(Clock.Time * 2.2f);
    }

    /// <summary>The duck has cold feet, too.</summary>
    void ClimbOnIce()
    {
        duck.ToFront();
        duck.JumpTo(duck.Position + new Vector2(0, 0.5f), 0.5f, 0.4f);
    }

    /// <summary>A cube leaps into the water and floats there, at the nearest place that is free.</summary>
    public async Flow DropIce(Node ice)
    {
        ice.MoveInto(water);
        var place = free.MinBy(p => Vector2.DistanceSquared(p, ice.Position));
        free.Remove(place);
        ice.ScaleTo(0.85f, 0.4f);
        ice.TurnTo(Dice.Pick(12, -14), 0.4f);
        await ice.JumpTo(place, 1, 0.5f);
        Sounds.Play("hot_5_ice_fall");
        Effects.Play(Effects.Splash(size: 1.2f) with { Duration = 0.2f }, ice.WorldPosition);
        if (place == icePoints[^1]) ClimbOnIce();
        ice.Bob(0.14f, Dice.Between(1.6f, 2.4f));
        await Node.Squash(0.03f);
    }
}
