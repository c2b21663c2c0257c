namespace Cast;

/// <summary>Wings beat whatever the bee does: play "flap" on a layer of its own.</summary>
sealed class BeeMoves : Moves
{
    public BeeMoves() : base("cast/farm/bee") => Loop("flap", 0.15f, (p, t) => p.Both("wing", 22 * MathF.Sin(t / 0.15f * MathF.Tau)));
}
