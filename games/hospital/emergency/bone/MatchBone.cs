/*
 * Pairs each loose bone with the one gap in the leg that accepts it. A MatchBone makes its own
 * BonePlace, which compares tools by reference, so two bones with the same name would still not
 * fit each other's gap. After a drop, UntilHome hands the bone over to the leg and hides the gap.
 */
namespace Lumipa.Hospital;

/// <summary>A bone like a toy. It floats about, stretches in the hand, and is glad when it is home.</summary>
public sealed class MatchBone : HospitalTool
{
    readonly string name;
    readonly Sprite sprite;
    readonly Node floats = new("floats");

    public MatchBone(string name)
    {
        this.name = name;
        sprite = new(Of(name));
        (Sound, ShowsWay) = (ToolSounds.Of("bone_4_bone"), true);
        Home = new(this, Of(name));
    }

    /// <summary>Its place in the leg.</summary>
    public BonePlace Home { get; }

    internal static Picture Of(string name) => new(Leg.Art + "bone:" + name);

    /// <summary>
    /// The bobbing moves the inner node only, so it does not fight with the dragging of the outer
    /// one. Each bone draws its own time, and they seldom bob in step.
    /// </summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Add(new Box(1, 1.5f));
        floats.Add(sprite);
        Node.Add(floats);
        floats.Bob(0.14f, Dice.Between(1.8f, 2.6f));
        Dropped += () => Look("open");
    }

    protected override void OnTaken()
    {
        base.OnTaken();
        Node.TurnTo(0, 0.2f).Ease(OutBack);
        Look("laugh");
    }

    /// <summary>
    /// Starts from the plain picture each time, so a new face replaces the last one.
    /// </summary>
    void Look(string face) => sprite.Picture = Of(name).With("face", face);

    /// <summary>From now on it belongs to the leg.</summary>
    public async Flow UntilHome(Node leg, Mask frame)
    {
        // Waits for the landing first; moved into the leg earlier, the bone would change its
        // parent in mid-flight.
        await UntilLanded();
        sprite.ShowIn(frame);
        // The bobbing has to end before the position is set to zero, or it would push the bone out
        // of its place again.
        floats.KillTweens();
        floats.Position = Vector2.Zero;
        Node.MoveInto(leg);
        Home.Node.Active = false;
        Look("happy");
        Sounds.Play("bone_4_bone_stick");
        Effects.Play(Effects.Sparkle(size: 0.9f), Node.WorldPosition);
        await Node.Swell(1, 0.08f, 0.4f);
    }
}

/// <summary>Here one bone is missing.</summary>
public sealed class BonePlace(MatchBone bone, Picture shape) : Component
{
    static readonly Color hollow = Color.FromHex("#1D3A70"), rim = Color.FromHex("#BFE6FA");

    protected override void OnCreate()
    {
        var shine = new Node("rim") { new Sprite(shape.Outline(0.05f, rim)) };
        Node.Add(new DropTarget { Wants = tool => tool == bone, HoldsOne = true, Reach = 0.6f, TakesAnyPart = true });
        Node.Add(shine, new Node("hollow") { new Sprite(shape.Silhouette(hollow)) });
        // Fades down and up in 0.8 seconds each, so the rim pulses once in 1.6 seconds.
        shine.Animate().FadeTo(0.35f, 0.8f).FadeTo(1, 0.8f).Loop();
    }
}
