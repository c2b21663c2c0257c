/*
 * Plays the opening of the laboratory, which the scene awaits before the bone puzzle. Both friends
 * are hidden until Appear shows them, small, inside the ring of light; Leap then lets each jump to
 * its place while it grows. The box of bones comes in alongside once Nuva has landed, and Play
 * ends only when both strands are over.
 */
namespace Lumipa.Dinosaur;

/// <summary>Nuva leaps out of the ring of light and says what there is to do. Diro is a little too round for it.</summary>
public sealed class LabGreeting(LaboratoryScene lab) : Step
{
    static readonly Vector2 nuvaHome = new(-3.5f, -2.85f), diroHome = new(-5.16f, -2.72f);
    readonly LightRing ring = new();
    readonly DigBox box = new();

    protected override void OnCreate()
    {
        Add(new Node("ring", -5.2f, -2.9f) { ring });
        Add(new Node("box") { new Anchor(Edge.Bottom, 4.5f, 0.8f), box, new SortGroup { Order = LaboratoryScene.Desk } });
    }

    public override async Flow Play()
    {
        await Seconds(0.6f);
        Sounds.Play("lab_1_teleport");
        await ring.Open();
        Appear(lab.Crew.Nuva.Node, 0.25f);
        Sounds.Play("lab_1_nuva_yap");
        await Leap(lab.Crew.Nuva.Node, nuvaHome);
        Sounds.Play("lab_1_nuva_land");
        Run(lab.Crew.Nuva.Say("narr_dino_20"));
        var bones = Run(BringBones());
        await Seconds(0.3f);
        await GetStuck(lab.Crew.Diro.Node);
        await Leap(lab.Crew.Diro.Node, diroHome);
        Sounds.Play("lab_1_diro_land");
        Run(ring.Close());
        // The puzzle follows as soon as Play returns, so the bones must have been shown by then;
        // only the box's departure may run on.
        await bones;
    }

    /// <summary>All that was dug out has come along.</summary>
    async Flow BringBones()
    {
        await box.Come();
        await box.Show(lab.Dinosaur, 1.1f);
        await Seconds(0.6f);
        Run(box.Leave());
    }

    void Appear(Node friend, float size)
    {
        (friend.Active, friend.Scale) = (true, new(size));
        // Lowers the friend by as much as its scale: Nuva, at 0.25, starts 0.25 below the ring's
        // inside, Diro, at 0.3, starts 0.3 below.
        friend.WorldPosition = ring.Inside - new Vector2(0, size);
    }

    async Flow GetStuck(Node friend)
    {
        Appear(friend, 0.3f);
        lab.Crew.Diro.Play("surprise");
        await friend.ScaleTo(new Vector2(0.62f, 0.74f), 0.22f).Ease(OutBack);
        Sounds.Play("lab_1_diro_stuck");
        for (int i = 0; i < 3; i++)
        {
            ring.Ripple();
            await friend.Animate().ScaleTo(new Vector2(0.7f, 0.66f), 0.1f).ScaleTo(new Vector2(0.6f, 0.78f), 0.13f);
        }
        Sounds.Play("lab_1_diro_free");
        Sounds.Play("lab_1_diro_yap");
    }

    async Flow Leap(Node friend, Vector2 home)
    {
        ring.Ripple();
        // Not awaited, so that the friend grows in flight: full size after 0.5 seconds, just
        // before the jump ends at 0.55.
        friend.ScaleTo(1, 0.5f);
        await friend.JumpTo(home, 1, 0.55f);
        friend.Squash(0.1f);
        Effects.Play(Effects.Dust(size: 0.7f), home);
    }
}
