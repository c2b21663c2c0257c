namespace Lumipa.Hospital;

/// <summary>Here a tool belongs: its picture glimmers, half clear, until the child has brought it.</summary>
/// <param name="belongs">The only one that is taken.</param>
/// <param name="outline">What glimmers: the tool itself, or what it is brought to.</param>
public sealed class GuideLine(Tool belongs, Picture outline) : Component
{
    readonly Node line = new Node("outline") { new Node("picture") { new Sprite(outline.Outline(0.09f, Paint.White)) }.Faded(0.5f) }.Hidden();

    /// <summary>The tool lies down here; else it stays where it is let go.</summary>
    public bool Snaps { get; init; } = true;

    protected override void OnCreate()
    {
        Node.Add(new DropTarget { Wants = tool => tool == belongs, Reach = 0.9f, TakesAnyPart = true, Snaps = Snaps });
        Node.Add(line);
    }

    /// <summary>The hand brings the tool; over when it is here.</summary>
    public async Flow Fill(SupportHand hand) => await Fill(hand.In(belongs));

    /// <summary>The tool comes its own way.</summary>
    public async Flow Fill(Flow coming)
    {
        line.Active = true;
        using (line.Glimmer())
        {
            await coming;
            await belongs.UntilLanded();
        }
        line.Active = false;
    }
}
