namespace Lumipa.Dinosaur;

/// <summary>What one place of this world hands on to the next.</summary>
public sealed class GameData
{
    public static GameData Instance => Game.Current.Service<GameData>();

    /// <summary>Whose bones are dug out, put together and hatched; anybody's until one was chosen.</summary>
    public Define.DINOSAUR Dinosaur { get; set; } = Dice.Pick(Enum.GetValues<Define.DINOSAUR>());
}
