/*
 * Keeps count of the honey and shows it as a level in the glass. Bees' drops call Swallow, which
 * adds one unit each; after Close has put the lid on, HoneyScene waits for Handle and then calls
 * Pour, which takes units out and fills the cup. Level, stream and face follow from these calls,
 * and only the sideways sway of the honey runs by itself in OnUpdate.
 */
namespace Lumipa.Farm;

/// <summary>Bees fill the glass on its head, and below it fills jars. It has opinions on both.</summary>
public sealed class HoneyMachine : Component
{
    const float Bottom = 3.2f, Deep = 1.24f, Wide = 2.42f, Rim = 4.6f, Falling = 0.5f;
    /// <summary>
    /// The level is full at this many units, which is what the six pulls in HoneyScene add up to: 1
    /// + 1 + 1 + 2 + 2 + 3.
    /// </summary>
    const int Most = 10;
    static readonly Vector2 spout = new(0, 1.1f);
    readonly Puppet face = new("farm/animals/bee/honey/machine");
    readonly Node honey = new("honey", 0, Bottom), stream = new Node("stream", spout.X, spout.Y) { new Sprite(HoneyScene.Art + "stream") { Order = 1 } }.Sized(0);
    readonly UserInput input = new() { useClick = true, Interactable = false };
    int units;

    public bool IsTouchable { set => input.Interactable = value; }

    /// <summary>How much honey is in it: a little of it can be seen, too.</summary>
    public int Units
    {
        get => units;
        set
        {
            units = value;
            // Only the height is moved here, as OnUpdate sets the sideways place. Five units give
            // a share of 0.625, so the honey rises to 3.2 + 1.24 * 0.625 = 3.975.
            honey.MoveY(Bottom + Deep * Share(value), Falling);
        }
    }

    /// <summary>
    /// Zero is a case of its own, so that an empty glass is really empty, while one unit already
    /// shows as 0.325.
    /// </summary>
    static float Share(int units) => units == 0 ? 0 : 0.25f + 0.75f * units / Most;

    /// <summary>Where a bee lets her honey go.</summary>
    public Vector2 Above => Node.ToWorld(new(0, Rim + 0.1f));
    /// <summary>
    /// Moves with the level, so a drop falls to where the honey stands when its fall begins.
    /// </summary>
    public Vector2 Surface => honey.WorldPosition;
    public Vector2 Spout => stream.WorldPosition;

    public HoneyHandle Handle { get; } = new();

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = 1 }, new Box(2.4f, 1.5f) { Offset = new(0, 2.3f) }, input);
        input.onPress += _ => Giggle();
        Node.Add(new Node("tank", 0, Bottom - 0.05f) { new Sprite(HoneyScene.Art + "tank") });
        // The honey's picture is shown through this mask, so its sway doesn't reach outside the
        // glass.
        var glass = Mask.Box(new Rect(-Wide / 2, Bottom, Wide, Deep), 0.15f);
        Node.Add(new Node("glass") { glass });
        honey.Add(new Sprite(HoneyScene.Art + "honey").ShowIn(glass));
        Node.Add(honey);
        Node.Add(new Node("face") { face });
        Node.Add(stream);
        Node.Add(new Node("handle") { Handle });
    }

    protected override void OnUpdate() => honey.Position.X = 0.35f * MathF.Sin(Clock.Time * 1.4f);

    void Giggle()
    {
        Sounds.Play("machine_giggles");
        face.Play("giggle");
        Node.Wobble(0.03f, 0.04f);
    }

    /// <summary>Somebody comes!</summary>
    public void LookUp() => face.Play("watch", loop: true);

    public void Swallow()
    {
        Units++;
        Sounds.Play("honey_plops");
        face.Play("gulp");
        Node.Squash(0.05f);
        Effects.Play(Effects.Splash(Paint.Yellow, 0.8f) with { Duration = 0.15f }, Surface);
    }

    /// <summary>Its lid comes from wherever it was.</summary>
    public async Flow Close(Node lid)
    {
        // HoneyScene.Laugh looks at the lid's parent to tell whether it is still on the hat.
        lid.MoveInto(Node);
        lid.ScaleTo(1, 0.7f);
        lid.TurnTo(0, 0.7f);
        await lid.JumpTo(new(0, Rim), 0.8f, 0.7f);
        Sounds.Play("bee_3_cap_land");
        face.Play("gulp");
        Effects.Play(Effects.Dust(Paint.Cream, 1.2f), lid.WorldPosition);
        await Node.Squash(0.16f);
    }

    /// <summary>Presses so much honey into a jar.</summary>
    public async Flow Pour(int much, HoneyCup cup)
    {
        face.Play("press", loop: true);
        Node.Shake(0.03f, 0.5f);
        await Seconds(0.4f);
        Sounds.Play("bee_3_honey_pour");
        // One unit for each jar, so the pulls together must not take more than the bees brought.
        Units -= much;
        // The stream is stretched in the machine's own space, so the distance in the world is
        // divided by its scale. With the machine at 0.86 and the cup at 0.62 that is about 0.92 /
        // 0.86 = 1.07.
        float length = (Spout.Y - cup.Bottom.Y) / Node.Scale.Y;
        stream.Scale = new(1, 0);
        await stream.ScaleTo(new Vector2(1, length), 0.15f).Ease(InQuad);
        await cup.Fill();
        // Not awaited: the stream thins out while the scene already goes on to pack the jars.
        stream.ScaleTo(new Vector2(0, length), 0.15f);
        face.Play("glad", loop: true);
    }

    public void BeGlad() => face.Play("glad", loop: true);
}
