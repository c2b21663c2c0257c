namespace Lumipa.Runner;

/// <summary>Somebody who comes in from an edge while his band blinks, does his turn along it, and goes out where he came from.</summary>
public abstract class Peeper : Strike
{
    const float Slides = 0.4f;

    /// <summary>So far inside it stands.</summary>
    protected virtual float In => 1.25f;
    protected virtual float Out => -1.4f;

    /// <summary>What it does there.</summary>
    protected abstract Flow Act();

    protected override void OnCreate()
    {
        base.OnCreate();
        Node.Position = Band.Inside(Out);
    }

    protected override async Flow Wait() => await Node.MoveTo(Band.Inside(In), Slides).Ease(OutBack);
    protected override Flow Cross() => Act();
    protected override async Flow Leave() => await Node.MoveTo(Band.Inside(Out), Slides).Ease(InBack);
}
