/*
 * Plays the listening step: a close-up opens over the patient, and a stethoscope is held to three
 * points on a second, larger puppet of the same animal. OnCreate builds the node tree and hides
 * the points, the balloon and the stethoscope; Play then brings the scene on in a fixed order,
 * each await holding back what follows. Touching a point starts Rumble beside that order.
 */
namespace Lumipa.Hospital;

/// <summary>The child listens to the dog's tummy, in three places. It rumbles and gurgles, and nuva promises help.</summary>
public sealed class TummyCare : TreatmentStep
{
    const float Height = 8.2f, Zoomed = 1.2f;
    static readonly Vector2 dog = new(-0.9f, 0);
    static readonly Vector2[] places = [new(-0.75f, -0.35f), new(0.8f, -0.6f), new(0, -1.45f)];
    readonly CloseUp stethoPopup = Aids.CloseUp(watching: Visit);
    readonly Stethoscope stethoscope = new() { Sound = ToolSounds.None with { Select = "stomach_1_stethoscope_select" } };
    readonly TalkBalloon nuvaTalkBalloon = new("stomach_1_nuva_appear", "nuva");
    readonly Puppet belly = new($"cast/patients/{Visit.Animal}") { Skin = Visit.Skin, Height = Height };
    /// <summary>
    /// One point is made for each entry of places, so OnCreate can use the same index for both.
    /// </summary>
    readonly StethoTouchPoint[] touchPoints = [.. places.Select(_ => new StethoTouchPoint { autoChargeSoundKey = "stomach_1_rumble" })];

    protected override void OnCreate()
    {
        stethoPopup.Inside.Add(new Node("belly", 0, -2.7f) { belly.ShowIn(stethoPopup.Mask) });
        foreach (var (i, point) in touchPoints.Index())
        {
            stethoPopup.Inside.Add(new Node($"point {i}", places[i].X, places[i].Y) { point }.Hidden());
            // Run starts the wobble without waiting for it, so the listening in Play goes on
            // meanwhile.
            point.Touched += _ => Run(Rumble());
        }
        Node.Add(new Node("popup") { stethoPopup });
        Node.Add(new Node("balloon", 2.7f, 0.3f) { nuvaTalkBalloon }.Hidden());
        Node.Add(new Node("stethoscope") { stethoscope, new Circle(1) }.Hidden());
    }

    public override async Flow Play()
    {
        // The patient in the room and the belly in the close-up are two puppets, so each needs its
        // own clip.
        Patient.Play("ill_stomach", loop: true);
        belly.Play("belly", loop: true);
        await Seconds(0.6f);
        Room.Zoom(Zoomed, dog);
        await stethoPopup.Come();
        Sounds.Play("narr_vet_57_stomach");
        await supportHand.In(stethoscope);
        // Play stands still here until the listening is over; the surprised voice and the way out
        // depend on that.
        await stethoscope.Button.Listen(touchPoints, "stomach_1_temperature_guide_02");
        Voice("stomach_1_{0}_surprise");
        await stethoscope.Leave(new(0, -6));
        await stethoPopup.Leave();
        Patient.Play("nervous", loop: true);
        await nuvaTalkBalloon.Explain("narr_vet_27_stomach");
    }

    /// <summary>Somebody is at home in there.</summary>
    async Flow Rumble()
    {
        await Seconds(0.3f);
        // Each wobble is awaited, so the three follow one another instead of adding up.
        for (int i = 0; i < 3; i++) await belly.Node.Wobble(0.05f, 0.03f);
    }
}
