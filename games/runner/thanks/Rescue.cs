/*
 * Shows the caged friend and plays how he is freed. OnCreate hangs the cage into the node with a
 * sad prisoner. Play needs at least one hero: the first jumps over, opens the cage and goes back,
 * while the friend comes out, speaks and then cheers with all.
 */
namespace Lumipa.Runner;

/// <summary>The other end of a story: a friend sits in his cage. The first hero breaks the door, and he is free, and one of them.</summary>
public sealed class Rescue : Component
{
    const float Size = 1.15f;
    static readonly Vector2 place = new(3.35f, 0);

    readonly Cage cage;
    readonly EHeroKind friend;

    public Rescue(EHeroKind friend, HeroWorld world)
    {
        this.friend = friend;
        cage = new(friend, world.Kind);
    }

    protected override void OnCreate()
    {
        Node.Add(new Node("cage", place.X, place.Y) { cage }.Sized(Size));
        cage.Prisoner.Play("sad", loop: true);
    }

    /// <summary>Over when all cheer.</summary>
    public async Flow Play(IReadOnlyList<ArrivingHero> heroes)
    {
        cage.Prisoner.Play("surprise");
        var first = heroes[0];
        var from = first.Node.Position;
        // He lands 1.5 to the left of the cage: with this node at X 0, that is 1.85.
        await first.Node.JumpTo(Node.Position + place - new Vector2(1.5f, 0.1f), 1, 0.5f);
        first.Body.Play("fight");
        await Seconds(0.4f);
        Sounds.Play($"end_1_{first.Name}_crash");
        Sounds.Play("end_1_door_crash");
        Camera.Shake(0.2f, 0.4f);
        await cage.Open();
        // Not awaited, so he returns to his old place while the friend is already jumping out.
        first.Node.JumpTo(from, 0.7f, 0.5f);
        first.Body.Play("glad", loop: true);
        await cage.Prisoner.Node.JumpTo(new(-1.75f, -0.25f), 0.8f, 0.6f);
        // The line follows from the kind: the value 1 gives narr_brisko_85.
        await cage.Prisoner.Say("narr_brisko_" + (84 + (int)friend), "thank");
        Sounds.Play("end_particle");
        Sounds.Play($"end_1_{HeroLook.NameOf(friend)}_joy");
        foreach (var hero in heroes) Sounds.Play($"end_1_{hero.Name}_joy");
        Effects.Play(Effects.Confetti() with { Duration = 3 }, new(0, Camera.Area.Top + 0.5f), Shelf.Near);
        cage.Prisoner.Play("cheer", loop: true);
        foreach (var hero in heroes) hero.Run(hero.Toss());
        await Seconds(3.2f);
    }
}
