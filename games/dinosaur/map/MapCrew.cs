/*
 * Keeps the two friends at their places on the map, answers pokes and carries out their departure.
 * Each puppet has a node with its own touch; a poke squashes that one but sets both playing a
 * prank. RunTo must come before BeBeamedAway, since it puts the beam where they stand; through
 * isOff it also ends the pranks for good.
 */
namespace Lumipa.Dinosaur;

/// <summary>Nuva and Diro on the map. They fool about when they are poked, and run to wherever the child has chosen.</summary>
public sealed class MapCrew : Component
{
    const float Pace = 4.2f;

    /// <summary>What each does and sounds like when they are poked.</summary>
    static readonly (string Nuva, string Diro, string Sound)[] pranks = [("wave", "clap", "touch_02"), ("dance", "laugh", "touch_01"), ("curious", "surprise", "touch_03"), ("yawn", "sleepy", "idle")];

    readonly Node nuva = new("nuva"), diro = new("diro");
    readonly Beam beam = new();
    Crew crew = null!;
    int pokes = Dice.Roll(4);
    bool isOff;

    public required Vector2 Nuva { get; init; }
    public required Vector2 Diro { get; init; }
    public required float Height { get; init; }

    protected override void OnCreate()
    {
        // Not possible in a field initializer: Height is set only after those have run.
        crew = new("explorer", Height);
        foreach (var (node, puppet, home) in new[] { (nuva, crew.Nuva, Nuva), (diro, crew.Diro, Diro) })
        {
            var touch = new UserInput { useClick = true };
            touch.onPress += _ => Poke(node);
            (node.Position, node.Depth) = (home, -home.Y);
            node.Add(puppet, touch, new Capsule(new(0, 0.4f), new(0, 0.7f * Height), 0.5f), new SortGroup());
            Node.Add(node);
        }
        Node.Add(new Node("beam") { beam });
        crew.Pastime = "idle";
    }

    /// <summary>Each hops a little aside.</summary>
    public void MakeRoom(float way)
    {
        // Without a known park they stand at -0.75 and 0.75, so a way of 0.7 brings them to -1.45
        // and 1.45, about where they start once the park is known.
        nuva.JumpTo(nuva.Position - new Vector2(way, 0), 0.3f, 0.4f);
        diro.JumpTo(diro.Position + new Vector2(way, 0), 0.3f, 0.4f);
    }

    public void LookAt(Vector2? place) => crew.LookAt(place);

    void Poke(Node who)
    {
        who.Squash(0.1f);
        if (IsDoing || isOff) return;
        // Starts at a random prank and then goes through them in turn: a count of 3 gives the
        // yawn, and 4 % 4 = 0 the wave again.
        var (one, other, sound) = pranks[pokes++ % pranks.Length];
        Sounds.Play("contents_nuva_" + sound);
        Sounds.Play("contents_diro_" + sound);
        DoNow(Fool(one, other));
    }

    /// <summary>
    /// Ends with the feeling or after 2.5 seconds, whichever comes first.
    /// </summary>
    async Flow Fool(string one, string other) => await Any(crew.Feel(one, other), Seconds(2.5f));

    /// <summary>A new face on the map!</summary>
    public async Flow Cheer()
    {
        Sounds.Play("contents_diro_get");
        Sounds.Play("contents_nuva_get");
        Effects.Play(Effects.Confetti(5) with { Rate = 12, Duration = 1.5f }, new(0, 2));
        await Any(crew.Feel("joy_2", "clap"), Seconds(2.2f));
    }

    /// <summary>Side by side, with a hop on the way.</summary>
    public async Flow RunTo(Vector2 place)
    {
        isOff = true;
        Sounds.Play("contents_diro_go");
        Sounds.Play("contents_nuva_go");
        await All(Go(nuva, crew.Nuva, place - new Vector2(0.6f, 0), "contents_nuva_jump"), Go(diro, crew.Diro, place + new Vector2(0.6f, -0.06f), "contents_diro_jump"));
        (beam.Node.Position, beam.Node.Depth) = (place, -place.Y);
    }

    static async Flow Go(Node friend, Puppet puppet, Vector2 goal, string hop)
    {
        // A way of 4.2 takes 1 second: three quarters are run in 0.75, then the hop covers the
        // rest in 0.4, however far that is. The shrinking runs alongside.
        float seconds = Vector2.Distance(friend.Position, goal) / Pace;
        puppet.Play("run", loop: true);
        friend.ScaleTo(0.8f, seconds);
        await friend.MoveTo(Vector2.Lerp(friend.Position, goal, 0.75f), seconds * 0.75f).Ease(InQuad);
        Sounds.Play(hop);
        await friend.JumpTo(goal, 0.7f, 0.4f);
        // Depth follows -Y, so that lower figures stand in front; the extra 20 puts the friends
        // before the beam, which gets only -Y.
        friend.Depth = 20 - goal.Y;
        friend.Squash(0.14f);
        puppet.Play("cheer", loop: true);
    }

    public async Flow Say(string line) => await crew.Nuva.Say(line, "point_up");

    public async Flow BeBeamedAway()
    {
        Sounds.Play("contents_teleport");
        await beam.Open();
        Sounds.Play("contents_nuva_teleport");
        Sounds.Play("contents_diro_teleport");
        crew.Nuva.Play("surprise");
        crew.Diro.Play("scream", loop: true);
        Run(Beam.Lift(nuva));
        // Nuva has this much of a lead, and only the lift of Diro is awaited before the beam
        // closes.
        await Seconds(0.15f);
        await Beam.Lift(diro);
        await beam.Close();
    }
}
