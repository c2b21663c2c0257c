namespace Lumipa.Hospital;

/// <summary>The microscope slides in; the child pushes it up in front of the eye and looks into it.</summary>
public sealed class ScopeCare : EyeStep
{
    const float Into = 0.7f;
    static readonly Vector2 start = new(-3.4f, -1.7f), outside = new(-6, 0), atEye = new(-1.2f, 0.15f);
    readonly Microscope microscope = new();
    readonly Plunger push = new()
    {
        Goal = atEye, Pace = 4, SelectSound = "eye_2_microscope_select", GuideSound = "eye_2_microscope_guide", Noise = "eye_2_microscope_drag",
        Enabled = false,
    };
    readonly Node place = new Node("microscope", start.X, start.Y);

    protected override void OnCreate()
    {
        place.Add(microscope, new Box(4, 3.4f) { Offset = new(-1, 0) }, push);
        Node.Add(place.Sized(0.85f).Hidden());
    }

    public override async Flow Play()
    {
        Sounds.Play("eye_2_microscope_appear");
        place.Active = true;
        await place.SlideIn(outside, 0.7f);
        push.Enabled = true;
        await Until(() => push.IsReached);
        Sounds.Play("eye_2_microscope_stick");
        Patient.Mood("wide", "oh");
        await place.Squash(0.05f);
        Sounds.Play("eye_2_display_on");
        microscope.Show(Visit.Skin, isRed: true);
        await Seconds(0.3f);
        Aids.Praise("eye_2_particle", place.WorldPosition);
        await Seconds(1);
        await All(Camera.Node.MoveTo(microscope.Screen, Into).Ease(InOutQuad), Camera.Node.ScaleTo(0.4f, Into).Ease(InOutQuad));
    }
}

/// <summary>Its screen shows a clean eye. Then it has done its work.</summary>
public sealed class ScopeLeaves : EyeStep
{
    static readonly Vector2 place = new(-1.2f, 0.15f);
    readonly Microscope microscope = new();
    readonly Node node = new("microscope", place.X, place.Y);

    protected override void OnCreate()
    {
        node.Add(microscope);
        Node.Add(node.Sized(0.85f));
        Room.Node.Scale = new(Near);
        Room.Node.Position = -Eyes * Near;
    }

    public override async Flow Play()
    {
        Patient.Slot("ill").Look = "none";
        Patient.Play("breathe", loop: true);
        Patient.Mood("wide", "smile");
        microscope.Show(Visit.Skin, isRed: false);
        await Seconds(1);
        microscope.Cheer();
        await Seconds(0.5f);
        Sounds.Play("eye_8_display_off");
        microscope.SwitchOff();
        await Seconds(0.4f);
        Sounds.Play("eye_8_microscope_disappear");
        await node.SlideOut(new(-10, 0));
        node.Active = false;
    }
}
