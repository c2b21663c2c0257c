namespace Lumipa.Hospital;

/// <summary>A syringe whose plunger follows the child's finger, and whose medicine follows the plunger. Its tip lies on its node.</summary>
public sealed class SyringeBody : Component
{
    const float Pushed = 0.58f, Pulled = 1.83f, Stopper = 1.32f;
    static readonly Vector2 middle = new(0, 1.92f);
    readonly Filling medicine = new(new Sprite("hospital/common/tools/syringe_fill"), Pushed - Stopper, Pulled - Stopper);
    readonly Node plunger;

    /// <summary>A full one is to be pushed, an empty one to be pulled. The plunger has a family of sounds, the medicine its noise.</summary>
    public SyringeBody(bool isFull, string pusher, string noise)
    {
        Plunger = new() { Goal = new(0, isFull ? Pushed : Pulled), SelectSound = pusher + "_select", GuideSound = pusher + "_guide", Noise = noise, Enabled = false };
        plunger = new Node("plunger", 0, isFull ? Pulled : Pushed) { new Sprite("hospital/common/tools/plunger"), new Box(1.9f, 1.7f) { Offset = new(0, 1.1f) }, Plunger };
    }

    /// <summary>"needle", or "spout" for medicine that is swallowed.</summary>
    public string Tip { get; init; } = "needle";

    /// <summary>Switched on when the child may move it.</summary>
    public Plunger Plunger { get; }

    protected override void OnCreate()
    {
        Node.Add(new Node("syringe", middle.X, middle.Y)
        {
            new Sprite($"hospital/common/tools/syringe_back:{Tip}"),
            new Node("medicine") { medicine },
            plunger,
            new Node("glass") { new Sprite("hospital/common/tools/syringe_front") },
        });
        Follow();
    }

    protected override void OnLateUpdate() => Follow();

    void Follow() => medicine.Level = (plunger.Position.Y - Pushed) / (Pulled - Pushed);
}
