/*
 * Stages the birth as a chain of awaited scenes, from the held breath to the leap into the ring,
 * while sounds, camera, friends and brooder run beside them. Burst hands the flying upper shell to
 * Roar, which lets it fall on Diro's head. The baby node carries place and size, the Puppet in it
 * the clips; both are reused from scene to scene, so each one relies on the state the last has
 * left, and their order matters.
 */
namespace Lumipa.Dinosaur;

/// <summary>The last minute: the egg holds its breath, bursts, and the smallest of all in the room roars so loudly that everything trembles.</summary>
public sealed class Hatching(LaboratoryScene lab) : Component
{
    /// <summary>
    /// Near is the camera node's scale from HoldBreath on; the jolt in Tremble starts from it and
    /// returns to it.
    /// </summary>
    const float Near = 0.8f, Tall = 2.5f, Bend = 0.85f, Hat = 0.8f, Above = 1.6f;
    static readonly Vector2 sight = new(0, -0.55f);
    readonly Species kind = lab.Dinosaur;
    readonly Node baby = new("baby", 0, 0.3f);
    readonly LightRing ring = new();
    /// <summary>
    /// Built at the first access and then kept, so that the clips, bones and the roar handler all
    /// belong to one puppet.
    /// </summary>
    Puppet Puppet => field ??= new($"cast/dinosaurs/{kind}") { Skin = SpeciesTraits.SkinAt(0), Height = Tall };

    public required Egg Egg { get; init; }

    /// <summary>
    /// Both points are read from the bones at each call, so they follow the baby as it jumps and
    /// grows.
    /// </summary>
    Vector2 Face => Puppet.Bone("face").WorldPosition;
    Vector2 Crown => Puppet.Bone("hat").WorldPosition + new Vector2(0, 0.4f);

    protected override void OnCreate()
    {
        Node.Add(new Node("ring", -1.62f, 0.02f) { ring }.Sized(0.92f));
        baby.Add(Puppet, new Circle(0.9f) { Offset = new(0, 0.8f) }, new SortGroup { Order = 2 });
        Node.Add(baby.Hidden());
        // The trembling hangs on the puppet's own "roar" event, not on the call that starts the
        // clip, so sound and shaking come when the animation asks for them.
        Puppet.On("roar", () => Run(Tremble()));
    }

    public async Flow Play()
    {
        await HoldBreath();
        var top = await Burst();
        await Squeak();
        await Roar(top);
        await BeAdmired();
        await GoToThePark();
    }

    /// <summary>It rocks like mad, stands still all at once, and somebody looks out: to the left, to the right, at the child.</summary>
    async Flow HoldBreath()
    {
        Sounds.Stop("bgm_lab");
        lab.Dusk.Fall(0.8f);
        Egg.Rocking = (7, 13);
        lab.Brooder.Bends = Bend;
        await Seconds(0.7f);
        // The two camera moves run together, and the wait below lasts just as long, so the egg
        // stops rocking when the camera has arrived.
        Camera.Node.ScaleTo(Near, 1.3f).Ease(InOutQuad);
        Camera.Node.MoveTo(sight, 1.3f).Ease(InOutQuad);
        await Seconds(1.3f);
        (Egg.Rocking, Egg.Warmth) = (default, 0.25f);
        Sounds.Play("lab_7_examiner_off");
        await Seconds(0.35f);
        Egg.Cracks = "open";
        lab.Brooder.Face.Feel("wide", "oh");
        Run(lab.Crew.Feel("surprise", "surprise"));
        await Seconds(0.5f);
        foreach (float side in new[] { -4f, 4, 0 })
        {
            // Each round has its own side, so the function keeps the right one. For 0 it returns
            // null: nothing to look at, eyes straight ahead.
            Egg.Eyes.Watches = () => side == 0 ? null : Egg.Middle + new Vector2(side, 0);
            await Seconds(0.45f);
        }
        Egg.Eyes.Feel("closed", "smile");
        lab.Crew.Nuva.Pose("surprise", 0.8f);
        lab.Crew.Diro.Pose("scream", 0.6f);
        await Seconds(0.5f);
    }

    async Flow<Node> Burst()
    {
        Sounds.Play("lab_7_egg_boom");
        var top = Egg.Burst();
        Dusk.Flash();
        Camera.Shake(0.14f, 0.4f);
        Effects.Play(Effects.Burst(size: 1.6f), Egg.Middle);
        Effects.Play(Splotch.Of(kind.Coat(), 1.5f, 44), Egg.Middle);
        Effects.Play(Effects.Crumbs(Paint.Cream, 2.4f) with { Rate = 0, Burst = 26 }, Egg.Middle);
        Effects.Play(Effects.Puff(Color.Mix(kind.Coat(), Color.White, 0.6f), 1.5f), Egg.Middle);
        // Neither flight nor spin is awaited; the shell is still on its way up while the baby
        // jumps out.
        top.Animate().MoveBy(new Vector2(1.4f, 7), 0.55f);
        top.TurnBy(-300, 0.55f);
        lab.Dusk.Lift(0.25f);
        lab.Brooder.Bends = 0;
        (baby.Active, baby.Scale) = (true, new(0.5f, 0.7f));
        Puppet.Play("up", loop: true);
        baby.ScaleTo(new Vector2(0.94f, 1.1f), 0.3f).Ease(OutBack);
        await baby.JumpTo(new(0, 0.22f), 0.9f, 0.55f);
        Run(lab.Crew.Feel("curious", "curious"));
        Puppet.Play("land");
        Sounds.Play("lab_7_land");
        baby.ScaleTo(1, 0.2f);
        baby.Squash(0.14f);
        await Seconds(0.95f);
        return top;
    }

    /// <summary>The brooder wants to see it from near by, but not to peck it.</summary>
    void BendDown(float most, bool touches = false) => lab.Brooder.Bends = Math.Clamp(Above - Crown.Y + (touches ? 0.62f : 0), 0, most);

    /// <summary>A first try: hardly a peep.</summary>
    async Flow Squeak()
    {
        Puppet.Stop();
        lab.Watch(baby);
        // The brooder bends by 1.6 less the height of the baby's crown, kept between 0 and the
        // limit given. With the crown at 1.2 she bends 0.4; at 0.7 it would be 0.9, cut here to
        // 0.6.
        BendDown(0.6f);
        await Seconds(0.35f);
        Sounds.Play($"lab_7_{kind}_peep");
        Puppet.Mood(mouth: "oh");
        await baby.JumpTo(baby.Position, 0.12f, 0.2f);
        Puppet.Mood();
        await Seconds(0.45f);
        Sounds.Play("lab_7_nuva_giggle");
        lab.Brooder.Face.Feel("happy", "smile", 1.2f);
        // Goes on as soon as one of the two is over, so the laughter holds up the roar for 1.15
        // seconds at most.
        await Any(lab.Crew.Feel("laugh", "glad"), Seconds(1.15f));
    }

    /// <summary>Now in earnest.</summary>
    async Flow Roar(Node top)
    {
        lab.Watch(null);
        // Runs beside the roar: the shell waits 1.15 seconds, falls for 0.45 and so lands 1.6
        // seconds after the clip was started.
        Run(CatchShell(top));
        await Puppet.Play("roar");
    }

    async Flow Tremble()
    {
        Sounds.Play($"lab_7_{kind}_roar");
        BendDown(0.62f);
        Camera.Shake(0.3f, 1.25f);
        lab.BeBlownAway(1.1f);
        Camera.Node.Animate().ScaleTo(1.07f * Near, 0.12f).Wait(0.9f).ScaleTo(Near, 0.6f).Ease(InOutQuad);
        for (int i = 0; i < 8; i++)
        {
            Effects.Play(Effects.Ring(Color.White.Fade(0.35f), 3), Face, order: 1);
            // Every other ring makes the room hop, lower each time: 0.36, 0.3, 0.24, 0.18. Two
            // rounds take 0.26 seconds, longer than a hop of 0.18, so one is over before the next
            // begins.
            if (i % 2 == 0) lab.Rattle(0.36f - 0.03f * i);
            await Seconds(0.13f);
        }
    }

    /// <summary>What flew up comes down again, on whoever stands there.</summary>
    async Flow CatchShell(Node top)
    {
        await Seconds(1.15f);
        // Ends what is left of the flight from Burst, which would otherwise pull against the fall.
        // From here on the shell's positions count from Diro's "hat" bone, so it stays on his head
        // when he moves.
        top.KillTweens();
        top.MoveInto(lab.Crew.Diro.Bone("hat"), new Vector2(0.1f, 4), Hat);
        top.Turn = 40;
        top.TurnTo(-6, 0.45f);
        await top.MoveTo(new(0, -0.9f), 0.45f).Ease(InQuad);
        Sounds.Play("lab_7_shell");
        top.Squash(0.12f);
        lab.Crew.Diro.Node.Squash(0.12f);
    }

    async Flow BeAdmired()
    {
        Sounds.Play("bgm_lab_joy");
        Sounds.Play("lab_7_particle");
        Effects.Celebrate();
        Love(1.3f);
        lab.Brooder.Face.Feel("happy", "laugh");
        BendDown(0.75f);
        lab.Brooder.Effort = 0.5f;
        // Only now can the baby be tickled, when squeak and roar are over and a tap can no longer
        // cut into them. GoToThePark looks this component up without a null check, so it must have
        // been added before.
        baby.Add(new Ticklish(Puppet, $"lab_7_{kind}_off", clip: "attack"));
        lab.Crew.Diro.Play("clap");
        await lab.Crew.Nuva.Say("narr_dino_23", "joy_2");
        Puppet.Play("attack");
        await lab.Crew.Diro.Say("narr_dino_24");
        await BeKissed();
    }

    /// <summary>Hearts rise on both sides: no face is hidden.</summary>
    void Love(float beside)
    {
        foreach (float side in new[] { -beside, beside }) Effects.Play(Effects.Hearts(size: 0.7f) with { Burst = 3, Rate = 3 }, Face + new Vector2(side, 0));
    }

    /// <summary>She has brooded it, after all.</summary>
    async Flow BeKissed()
    {
        // Touching adds 0.62 to the bend: with the crown at 1.2 it is 1.02 instead of 0.4, and the
        // limit of 1.7 leaves room for it.
        BendDown(1.7f, touches: true);
        lab.Brooder.Face.Feel("closed", "smile", 0.9f);
        Puppet.Stop();
        await Seconds(0.55f);
        Sounds.Play("lab_7_kiss");
        Love(1.1f);
        baby.Squash(0.12f);
        Puppet.Play("happy");
        BendDown(0.5f);
        await Seconds(0.6f);
    }

    /// <summary>The ring opens; it hops there, looks back once more and leaps.</summary>
    async Flow GoToThePark()
    {
        Sounds.Play("lab_7_teleport");
        // A tap during the farewell would start the "attack" clip in the middle of the leap.
        baby.Get<Ticklish>()!.Enabled = false;
        await ring.Open("park");
        Puppet.Stop();
        Sounds.Play($"lab_7_{kind}_off");
        await baby.JumpTo(new(-0.62f, 0.05f), 0.45f, 0.4f);
        baby.Squash(0.1f);
        Run(Wave());
        await Seconds(0.9f);
        Puppet.Play("up", loop: true);
        // Shrinking and leaping both take 0.5 seconds, so the baby is at its smallest just when it
        // reaches the ring and is hidden.
        baby.ScaleTo(0.3f, 0.5f).Ease(InQuad);
        await baby.JumpToWorld(ring.Inside, 0.7f, 0.5f);
        baby.Active = false;
        ring.Ripple();
        Effects.Play(Effects.Sparkle(Paint.Yellow, 1.4f), ring.Inside);
        await ring.Close();
    }

    async Flow Wave()
    {
        lab.Crew.Diro.Play("bye");
        await lab.Crew.Nuva.Say("narr_dino_25", "wave");
    }
}
