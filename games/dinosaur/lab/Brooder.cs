namespace Lumipa.Dinosaur;

/// <summary>The machine of the laboratory, as round as a hen and just as fond of eggs. What happens behind her pane she follows with her eyes, and her wings help.</summary>
public sealed class Brooder : Component
{
    const float Clear = 3.5f, Calm = 0.5f, Chin = 0.92f, Crown = 1.9f, Smallest = 0.62f;
    static readonly Vector2 shoulder = new(3.12f, 0.62f), neck = new(0, 2.62f);
    readonly Node left = new("left wing", -shoulder.X, shoulder.Y), right = new("right wing", shoulder.X, shoulder.Y), head = new("head", neck.X, neck.Y);
    float flap, bend;

    public ThingFace Face { get; } = new("dinosaur/lab/hen") { Reach = 0.16f };

    /// <summary>The plate behind the pane on which everything stands.</summary>
    public Node Stage { get; } = new("stage", 0, -1.9f);

    /// <summary>How busily her wings beat, 0 to 1; she calms down by herself.</summary>
    public float Effort { get; set; }

    /// <summary>How far she bends down to what stands there, in units.</summary>
    public float Bends { get; set; }

    protected override void OnCreate()
    {
        var tickle = new Ticklish("lab_1_hen_joy");
        tickle.Tickled += () => Face.Feel("happy", "laugh", 1);
        head.Add(Face, new SortGroup { Order = LaboratoryScene.Head }, new Circle(1), tickle);
        right.Add(new Sprite("dinosaur/lab/wing") { FlipX = true });
        left.Add(new Sprite("dinosaur/lab/wing"));
        Node.Add(left, right, Stage, head);
    }

    /// <summary>Lifts her head for whoever is taller than the pane.</summary>
    public void MakeRoom(float height) => Bends = Math.Min(0, Clear - height);

    protected override void OnUpdate()
    {
        Effort = Math.Max(0, Effort - Calm * Clock.Step);
        flap += (2 + 16 * Effort) * Clock.Step;
        float beat = MathF.Sin(flap) * (2 + 20 * Effort) + 66 * Effort;
        (left.Turn, right.Turn) = (-beat, beat);
        bend += (Bends - bend) * 0.07f;
        float chin = neck.Y - Chin - bend, size = Math.Clamp((Node.ToLocal(new(0, Camera.Area.Top)).Y - chin) / (Chin + Crown), Smallest, 1);      // her comb stays in view
        head.Scale = new(size);
        head.Position = new(neck.X, chin + size * Chin + 0.03f * MathF.Sin(flap * 0.8f));
    }
}
