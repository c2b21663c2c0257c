namespace PlayKit.Tests;

public class SavedJsonTests
{
    [Theory]
    [InlineData("""{"coins":"x","hearts":3}""", 3)]
    [InlineData("""{"coins":"x","hearts":3,"hearts":4}""", 0)]
    [InlineData("""{"coins":5,"hea""", 0)]
    public void However_damaged_a_record_is_its_game_can_be_opened(string text, int hearts) =>
        Assert.Equal(new Purse(1, hearts), SavedJson.Read(text, () => new Purse(1, 0)));

    sealed record Purse(int coins, int hearts);
}
