namespace Lumipa.Runner;

/// <summary>Where a friend is held who would like to be a hero, too: behind bubbles, ice or light. Its door can fly off.</summary>
public sealed class Cage : Component
{
    const float Tall = 2.75f;
    const int Outside = 6;

    /// <summary>Who is caught in which world, in the order in which they are freed.</summary>
    public static readonly (EHeroKind Hero, EMapKind World)[] Prisoners = [(EHeroKind.Diro, EMapKind.Ocean), (EHeroKind.Bimo, EMapKind.SnowLand), (EHeroKind.Wumwum, EMapKind.Space)];

    readonly string look;
    readonly Node door = new("door");

    public Cage(EHeroKind hero, EMapKind world)
    {
        look = "runner/common/cage#{0}:" + world.ToString().ToLowerInvariant();
        Prisoner = HeroLook.Front(hero);
        (Prisoner.Height, Prisoner.Order) = (Tall, 2);
    }

    public Puppet Prisoner { get; }

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = 5 });
        door.Add(new Sprite(string.Format(null, look, "door")) { Order = 4 });
        Node.Add(new Node("back") { new Sprite(string.Format(null, look, "back")) { Order = 1 } }, new Node("prisoner", 0, 0.2f) { Prisoner }, new Node("frame") { new Sprite(string.Format(null, look, "frame")) { Order = 5 } }, door);
    }

    /// <summary>The door spins off into the sky.</summary>
    public async Flow Open()
    {
        Effects.Play(Effects.Burst(Color.White, 2), Node.WorldPosition + new Vector2(0, Tall / 2), Shelf.Near);
        door.TurnBy(900, 0.8f).Ease(Linear);
        await door.MoveBy(9, 7, 0.8f).Ease(OutQuad);
        door.Active = false;
        Prisoner.Order = Outside;
    }
}
