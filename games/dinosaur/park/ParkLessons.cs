namespace Lumipa.Dinosaur;

/// <summary>What a child learns in the park, each once: to look after a baby, to go through the gate, to make somebody stronger.</summary>
public sealed class ParkLessons : Component
{
    public enum Lesson { None, Baby, Gate, Star }

    /// <summary>How far from the edge Nuva stands.</summary>
    const float FromEdge = 1.75f;
    readonly Greeting greeting = new() { Friend = new("nuva") { Skin = "explorer", Height = 4.6f }, IsVeiled = true, AppearSound = "park_1_nuva_appear", DisappearSound = "park_1_nuva_disappear" };
    readonly Tutorial dark = new();

    public required ParkScene Park { get; init; }

    internal static string Key(Lesson lesson) => $"park_tutorial_{(int)lesson}";
    static bool IsLearnt(Lesson lesson) => Saved.Has(Key(lesson));
    public static void Learn(Lesson lesson) { if (!IsLearnt(lesson)) Saved.Set(Key(lesson), (int)lesson); }

    public static void LearnAll() { foreach (var lesson in Enum.GetValues<Lesson>()) if (lesson != Lesson.None) Learn(lesson); }

    /// <summary>What is to be learnt now.</summary>
    public static Lesson Due(IReadOnlyList<DinosaurData> all)
    {
        if (!IsLearnt(Lesson.Baby) && all.Any(d => d.IsBaby)) return Lesson.Baby;
        if (!IsLearnt(Lesson.Gate) && all.Any(d => !d.IsBaby)) return Lesson.Gate;
        return IsLearnt(Lesson.Gate) && !IsLearnt(Lesson.Star) && all.Any(CanBecomeStronger) ? Lesson.Star : Lesson.None;
    }

    static bool CanBecomeStronger(DinosaurData d) => d.level == 1 && Herd.CanGrow(d);

    protected override void OnCreate()
    {
        Node.Add(new Node("greeting") { new Anchor(Edge.Bottom), greeting });
        Node.Add(new Node("dark") { dark });
    }

    /// <summary>Teaches what is due; over when the child has done what it asks for.</summary>
    public async Flow Teach()
    {
        switch (Due(Herd.Instance.All))
        {
            case Lesson.Baby:
                await Look(Park.Dinosaurs.First(d => d.Data.IsBaby), Lesson.Baby, "narr_dino_26", "narr_dino_27");
                break;
            case Lesson.Star:
                await Look(Park.Dinosaurs.First(d => CanBecomeStronger(d.Data)), Lesson.Star);
                break;
            case Lesson.Gate:
                Sounds.Play("park_1_arena_particle");
                Park.Gate.IsPraised = true;
                await Park.Sight.GlideTo(Park.Gate.Mouth);
                Sounds.Play("narr_dino_30");
                break;
        }
    }

    /// <summary>All is dark but one dinosaur, until a tap has made it say what it wishes for.</summary>
    async Flow Look(ParkDinosaur who, Lesson lesson, params string[] lines)
    {
        who.Wait();
        (Park.Pupil, Park.Star) = (who, who);
        try
        {
            await Park.LookAt(who);
            if (lines.Length > 0)
            {
                greeting.Node.Position.X = Aside;
                await greeting.Say(lines);
            }
            using (dark.Run(dark.Tap(who.Node))) await Until(() => who.IsWishing);
            Learn(lesson);
        }
        finally { Park.Pupil = null; }
    }

    /// <summary>At the left edge or at the right one, whichever is farther from everybody.</summary>
    float Aside
    {
        get
        {
            var free = Camera.Area.Grow(-FromEdge * Camera.Node.Scale.X);
            return new[] { free.X, free.Right }.MaxBy(x => Park.Dinosaurs.Min(d => MathF.Abs(d.Goal.X - x)));
        }
    }
}
