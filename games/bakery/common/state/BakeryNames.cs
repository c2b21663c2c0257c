namespace Lumipa.Bakery;

public enum BakeryRecipe { CAKE = 0, COOKIE = 1, ROLL = 2, DONUT = 3, TARTE = 4, PRINCESS = 5 }

/// <summary>The bakery's fixed names: its scenes, its recipes and its customers.</summary>
public static class BakeryNames
{
    public const string HomeScene = "3.Home", ShopScene = "100.ContentSelect",
        CakeScene = "101.Cake", PrincessScene = "102.Princess", RollScene = "103.Roll", CookieScene = "104.Cookie", DonutScene = "105.Donut", TarteScene = "106.Tarte";

    static readonly string[] scenes = [CakeScene, CookieScene, RollScene, DonutScene, TarteScene, PrincessScene];
    static readonly string[] customers = ["bimo", "pella", "ivko", "wumwum", "marro", "diro", "tovu", "zett"];

    public static int RecipeCount => scenes.Length;
    public static int CustomerCount => customers.Length;

    public static string? SceneOf(int index) => scenes.ElementAtOrDefault(index);
    public static string? CustomerNamed(int index) => customers.ElementAtOrDefault(index);

    /// <summary>A recipe's name in pictures and statistics: "cake", "cookie" …</summary>
    public static string NameOf(int recipe) => ((BakeryRecipe)recipe).ToString().ToLowerInvariant();
}
