namespace Lumipa.Hospital;

/// <summary>Everything is blurred. A knob is turned once round, and the eye grows sharp.</summary>
public sealed class FocusCare : EyeStep
{
    const float Whole = 360;
    static readonly Vector2 outside = new(4, 0);
    readonly Dial scopeDial = new() { Goal = Whole, SelectSound = "eye_3_screw_select", HintSound = "eye_3_screw_guide" };
    readonly Node place = new Node("dial", 4.8f, -1.6f), soft = new("soft"), softer = new("softer");

    protected override void OnCreate()
    {
        Patient.Bone("white").Add(new Node("red") { new Redness() });
        Room.Node.Add(new Node("lids") { new EyeLids(Patient) });
        string skin = Visit.Skin;
        var eye = Picture.Of(new(16.8f, 10.4f), p =>            // with its lids, through which no white shines while it fades
        {
            foreach (string part in (string[])["big_eye", "big_eye_lids"]) p.Picture($"{Art}{part}:{skin}", new(0, -InScopeActivity.Height / 2));
        });
        soft.Add(new Sprite(eye.Soft(0.14f)));
        softer.Add(new Sprite(eye.Soft(0.5f)));
        Node.Add(soft);
        Node.Add(softer);
        Node.Add(new Node("watching", 5.05f, 2.25f) { new WatchingFace(Aids.FaceOf(Visit)) });
        place.Add(new Circle(1.2f), new Sprite(Art + "dial"), scopeDial);
        Node.Add(place.Hidden());
        scopeDial.Moved += _ => Focus(scopeDial.Share);
        scopeDial.Notched += _ => Sounds.Play("eye_3_screw");
    }

    /// <summary>First the thick veil goes, then the thin one.</summary>
    void Focus(float share)
    {
        softer.Alpha = Math.Clamp(1 - 2 * share, 0, 1);
        soft.Alpha = Math.Clamp(2 - 2 * share, 0, 1);
    }

    public override async Flow Play()
    {
        Look("idle", loop: true);
        Voice("eye_1_{0}_curious");
        await Seconds(1);
        Sounds.Play("eye_3_screw_appear");
        place.Active = true;
        await place.SlideIn(outside, 0.5f);
        await scopeDial.UntilTurned();
        (soft.Active, softer.Active) = (false, false);
        Aids.Praise("eye_3_screw_particle", place.WorldPosition);
        Look("wide");
        await Seconds(0.7f);
        Sounds.Play("eye_3_screw_disappear");
        await place.SlideOut(outside, 0.5f);
        place.Active = false;
    }
}
