namespace Lumipa.Farm;

/// <summary>Grows in six stages, from a sprout over the ripe plant to what is left after the harvest, and is glad of everything it gets.</summary>
public sealed class Plant : Component
{
    public const int Bare = 5;
    Puppet puppet = null!;

    public required string Drawing { get; init; }

    /// <summary>How many works are done; <see cref="Bare"/> after the harvest.</summary>
    public int Stage
    {
        get;
        set
        {
            field = value;
            puppet.Rest = $"idle_0{value + 1}";
            puppet.Play(puppet.Rest, loop: true);
        }
    }

    protected override void OnCreate() => Node.Add(puppet = new(Drawing) { Height = 2.6f, Rest = "idle_01" });

    public async Flow Sprout()
    {
        Stage = 0;
        await Node.PopIn(1, 0.4f);
    }

    /// <summary>Shoots up and laughs.</summary>
    public async Flow Grow(int stage)
    {
        await puppet.Play($"grow_0{stage}");
        Stage = stage;
    }

    /// <summary>Something good comes down on it.</summary>
    public void Enjoy() => Node.Wobble(0.05f, 0.08f, 0.9f);

    public void Giggle() => Node.Squash(0.12f);
    public void Refuse() => Node.Refuse(6);

    /// <summary>What is left of it goes.</summary>
    public void Leave() => Node.FadeTo(0, 0.35f);
}
