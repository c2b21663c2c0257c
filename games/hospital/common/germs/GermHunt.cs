namespace Lumipa.Hospital;

/// <summary>Germs come up again and again, and a glass at the left edge counts those that are caught. It is over when that is full.</summary>
public sealed class GermHunt : Component
{
    readonly Gauge glass;

    /// <param name="make">One of them, by its number.</param>
    public GermHunt(int enough, IReadOnlyList<Vector2> places, Func<HuntedGerm> make, int atOnce = 4, bool areTapped = false)
    {
        glass = new() { gaugeMax = enough, Marker = "hospital/common/germs/germ:green" };
        Germs = new() { Places = places, Make = number => Spawn(make(), number), AtOnce = atOnce, InAll = int.MaxValue, AreTapped = areTapped };
    }

    /// <summary>All of them together. Put where they live, they move with it.</summary>
    public PopUps Germs { get; }

    /// <summary>Heard as long as there are any.</summary>
    public required string Murmur { get; init; }

    /// <summary>From one of the first few to the next.</summary>
    public float Apart { get; init; } = 0.1f;

    /// <summary>One more is in the glass: how many there are now.</summary>
    public event Action<int>? Caught;

    protected override void OnCreate() => Node.Add(new Node("glass", -5.4f, -0.4f) { glass }.Sized(0.8f).Hidden());

    Node Spawn(HuntedGerm germ, int number)
    {
        (germ.Home, germ.Waits) = (Germs, number < Germs.AtOnce ? Apart * number : 0);
        germ.Caught += Count;
        return new Node($"germ {number}") { germ };
    }

    void Count()
    {
        if (glass.IsFull) return;
        glass.FillGauge(1);
        Caught?.Invoke((int)glass.gaugeCount);
    }

    /// <summary>The glass comes, and waits until it is full.</summary>
    public async Flow UntilFull()
    {
        Run(glass.Come());
        using (Run(Aids.Murmur(Murmur))) await Until(() => glass.IsFull);
    }

    /// <summary>Those that are left go, and the glass, too.</summary>
    public async Flow End() => await All(Germs.End(germ => germ.Need<HuntedGerm>().Vanish()), glass.Leave());
}

/// <summary>A germ that somebody hunts. Caught it pops, and makes room for the next.</summary>
/// <param name="dies">What is heard then.</param>
public abstract class HuntedGerm(string dies) : Component
{
    /// <summary>Where it finds a free place.</summary>
    public PopUps Home { get; set; } = null!;

    /// <summary>Seconds before it shows itself.</summary>
    public float Waits { get; set; }

    protected Germ Germ { get; } = new();
    public event Action? Caught;

    protected override void OnStart() => Run(Appear());

    async Flow Appear()
    {
        await Seconds(Waits);
        await Live();
    }

    /// <summary>What it does as long as nobody catches it.</summary>
    protected abstract Flow Live();

    protected virtual void BeCaught()
    {
        StopFlows();
        Node.KillTweens();
        Caught?.Invoke();
        Run(Die());
    }

    async Flow Die()
    {
        Home.Leave(Node);
        await Germ.Pop(dies);
        Node.Destroy();
    }

    /// <summary>Nobody has caught it: another one may come.</summary>
    protected void Go()
    {
        Home.Leave(Node);
        Node.Destroy();
    }

    /// <summary>The glass is full: it goes with the others, without a sound of its own.</summary>
    public async Flow Vanish()
    {
        StopFlows();
        Node.KillTweens();
        await Germ.Pop();
    }
}
