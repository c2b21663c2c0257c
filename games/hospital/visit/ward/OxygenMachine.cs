/*
 * Shows the air as a row of blocks: AddBar puts in the next one, and their count decides IsFull.
 */
namespace Lumipa.Hospital;

/// <summary>Breathes fresh air. Its window shows with bars how much there is.</summary>
public sealed class OxygenMachine : Component
{
    public const int Bars = 7;
    const float Spacing = 0.5f;
    static readonly Vector2 first = new(-1.5f, 0.83f);
    int shown;

    public bool IsFull => shown == Bars;

    protected override void OnCreate() => Node.Add(new Node("machine") { new Sprite(HospitalizeActivity.Art + "oxygen") });

    public Node AddBar()
    {
        // The count rises after use, so x runs from -1.5 to -1.5 + 0.5 * 6 = 1.5 for the seventh
        // bar.
        var bar = new Node("bar", first.X + Spacing * shown++, first.Y) { new Sprite(HospitalizeActivity.Art + "block") };
        Node.Add(bar);
        bar.PopIn(1, 0.3f);
        return bar;
    }
}
