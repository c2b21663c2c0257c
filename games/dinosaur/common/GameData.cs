namespace Lumipa.Dinosaur;

/// <summary>What one place of this world hands on to the next.</summary>
public sealed class GameData
{
    public static GameData Instance => Game.Current.Service<GameData>();

    /// <summary>Whose bones were dug out last; none when a place is opened alone.</summary>
    public Define.DINOSAUR? Dinosaur { get; set; }
}
