namespace Lumipa.Bakery;

/// <summary>All that the bakery remembers. It is read when it is first asked for; every change is saved at once.</summary>
public static class UserControl
{
    const int MostGold = 999;
    const string GoldKey = "key_bakery_gold";

    sealed class State
    {
        public int Gold = Math.Clamp(Saved.Get(GoldKey, 0), 0, MostGold);
        public readonly UserContentData Content = new();
        public readonly UserInGameData InGame = new();
        public readonly UserContentCustomize Customize = new();
    }
    static State All => Game.Current.Service<State>();

    public static int Gold => All.Gold;
    public static UserContentData UserContentData => All.Content;
    public static UserInGameData UserInGameData => All.InGame;
    public static UserContentCustomize UserContentCustomize => All.Customize;

    public static void ADDGold(int gold)
    {
        All.Gold = Math.Clamp(All.Gold + gold, 0, MostGold);
        Saved.Set(GoldKey, All.Gold);
    }

    public static bool ConfirmGold(int value) => Gold >= value;

    /// <summary>Pays, if there is enough.</summary>
    public static bool CostGold(int cost)
    {
        if (!ConfirmGold(cost)) return false;
        ADDGold(-cost);
        return true;
    }
}
