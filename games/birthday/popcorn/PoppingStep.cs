namespace Lumipa.Birthday;

/// <summary>The lid drops, the flame goes on, and for five seconds nobody knows which grain leaps next.</summary>
public sealed class PoppingStep(Pot pot, Burner burner) : Step
{
    const float Cooking = 5, Rests = 1.6f;
    readonly Particles steam = new(Effects.Steam(size: 1.6f)) { IsOpen = false };

    /// <summary>A grain has popped, the first one, the second one …</summary>
    public event Action<int>? Popped;

    /// <summary>The lid is off.</summary>
    public event Action? Opened;

    protected override void OnCreate()
    {
        var place = new Node("steam") { steam };
        pot.Mouth.Add(place);
    }

    public override async Flow Play()
    {
        await pot.Close();
        await burner.UntilOn();
        steam.IsOpen = true;
        using (Run(Simmer.With("popcorn_1_oil_01"))) await All(burner.Cook(Cooking), PopAll());
        steam.IsOpen = false;
        Run(pot.Burst());
        Opened?.Invoke();
        await Seconds(Rests);
    }

    async Flow PopAll()
    {
        var left = pot.Corn.ToList();
        Dice.Shuffle(left);
        float each = (Cooking - 0.6f) / left.Count;
        foreach (var (i, corn) in left.Index())
        {
            await Seconds(each * Dice.Between(0.3f, 1.7f));
            corn.Pop();
            pot.Rattle();
            Popped?.Invoke(i + 1);
        }
    }
}
