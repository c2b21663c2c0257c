namespace Lumipa.Hospital;

/// <summary>What flies behind a running dog: dust, the faster the more, and drops when it gives all it has.</summary>
public sealed class RunTrail : Component
{
    static readonly Vector2 paws = new(1.2f, 0.1f), brow = new(-0.4f, 3);
    readonly Particles[] dust = [.. Enumerable.Range(1, 3).Select(level => new Particles(Effects.Dust(Paint.Cream, 0.7f + 0.2f * level) with
    {
        Burst = 0, Rate = 3 * level, Angle = (5, 40), Speed = (level, 2 * level), StaysBehind = true,
    }))];
    readonly Particles drops = new(Effects.Drops(size: 0.9f) with { Rate = 7, Angle = (20, 70), Speed = (2, 3.5f), StaysBehind = true });

    /// <summary>How fast the dog runs, from 1 to 3; 0 when it stands.</summary>
    public int Level
    {
        set
        {
            for (int i = 0; i < dust.Length; i++) dust[i].IsOpen = value == i + 1;
            drops.IsOpen = value == dust.Length;
        }
    }

    protected override void OnCreate()
    {
        foreach (var cloud in dust) Node.Add(new Node("dust", paws.X, paws.Y) { cloud });
        Node.Add(new Node("drops", brow.X, brow.Y) { drops });
        Level = 0;
    }
}
