namespace Lumipa.Hospital;

/// <summary>A thermometer as tall as the screen, with a face in its bulb. Its column goes to any height; a tag says what that means.</summary>
public sealed class ThermoGauge : Component
{
    const float High = 2.25f, Way = 0.7f, Fever = 0.8f;
    static readonly Vector2 outside = new(-3, 0);
    readonly Filling column = new(new Sprite("hospital/common/tools/thermo_fill"), empty: -1.75f, full: High);
    readonly Node tag = new Node("tag", 0.6f, High).Sized(0);
    readonly Sprite sign = new("hospital/common/tools/thermo_tag:fever");
    readonly Puppet body = new("hospital/common/tools/thermo_gauge") { Height = 6.2f };

    /// <summary>How high the column stands, from 0 to 1.</summary>
    public float Level => column.Level;

    protected override void OnCreate()
    {
        tag.Add(sign);
        Node.Add(new Node("glass", 0, -3.1f) { body });
        Node.Add(new Node("column") { column });
        Node.Add(new Node("gleam") { new Sprite("hospital/common/tools/thermo_gleam") });
        Node.Add(tag);
    }

    /// <summary>Slides in from the left edge to where it was put.</summary>
    public async Flow Come()
    {
        Node.Active = true;
        Sounds.Play("hand_in");
        await Node.SlideIn(outside, Way);
    }

    public async Flow Leave()
    {
        Sounds.Play("hand_out");
        await Node.SlideOut(outside, 1);
        Node.Active = false;
    }

    /// <summary>The column climbs or sinks, and its face follows with what it thinks of that.</summary>
    public async Flow GaugeTo(float level, float seconds = 2)
    {
        HideTag();
        body.Play(level > Fever ? "hot" : "relieved", loop: true);
        await column.RiseTo(level, seconds).Ease(InOutQuad);
    }

    /// <summary>A tag pops up beside the top of the column: fever, or health.</summary>
    public async Flow ShowTag(bool isHealthy)
    {
        sign.Picture = isHealthy ? "hospital/common/tools/thermo_tag:health" : "hospital/common/tools/thermo_tag:fever";
        tag.Position.Y = column.HeightAt(Level);
        body.Play(isHealthy ? "glad" : "hot", loop: true);
        await tag.PopIn(0.8f, 0.5f);
    }

    public void HideTag() => tag.PopOut(0.2f);
}
