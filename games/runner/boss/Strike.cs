namespace Lumipa.Runner;

/// <summary>
/// A thing that comes along a band: the band blinks, then the thing crosses it and is gone. It may be seen before, but hurts nobody until the band
/// has gone out. Once on its way it needs nobody any more; one that still waits goes with its band.
/// </summary>
public abstract class Strike : Component
{
    public const int Order = 8;

    readonly Node harm = new Node("harm").Hidden();
    bool isGoing;

    public required Band Band { get; init; }
    public required WarningGrid Grid { get; init; }

    /// <summary>It goes on warning as long as this is true: for who has to learn first.</summary>
    public Func<bool> Waits { get; init; } = () => false;

    /// <summary>For how long it warns. Without any time somebody else has shown its band already.</summary>
    protected virtual float Notice => 1;

    /// <summary>Where it hurts, seen from its node.</summary>
    protected abstract Shape Reach { get; }

    /// <summary>What it does while its band blinks.</summary>
    protected abstract Flow Wait();

    /// <summary>The way across, with all that hurts.</summary>
    protected abstract Flow Cross();

    /// <summary>How it goes, harmless again.</summary>
    protected abstract Flow Leave();

    /// <summary>It has met the hero.</summary>
    protected virtual void Hit() { }

    protected override void OnCreate()
    {
        var met = new Harm();
        met.Met += Hit;
        harm.Add(Reach, met);
        Node.Add(harm);
    }

    protected override void OnStart() => Run(Come());

    async Flow Come()
    {
        using (Run(Wait()))
            while (Notice > 0)
            {
                await Grid.Warn(Band, Notice);
                if (!Waits()) break;
            }
        harm.Active = true;
        await Cross();
        await Go();
    }

    async Flow Go()
    {
        (harm.Active, isGoing) = (false, true);
        await Leave();
        Node.Destroy();
    }

    /// <summary>It goes at once; unless all must go, only if it still waits.</summary>
    public void CallOff(bool all)
    {
        if (isGoing || harm.Active && !all) return;
        StopFlows();
        Run(Go());
    }
}
