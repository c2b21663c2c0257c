namespace Lumipa.Farm;

/// <summary>All that decides how hard it is to fish.</summary>
static class FishingRules
{
    /// <summary>How likely each kind is with each rod.</summary>
    public static readonly int[][] Chances = [[10, 10], [10, 10, 15, 15], [12, 12, 15, 15, 17, 17, 12]];

    /// <summary>So many turns of the crank bring a fish out.</summary>
    public static readonly int[] Turns = [6, 12, 18];

    /// <summary>So near to the float a fish bites.</summary>
    public const float Reach = 1;

    /// <summary>Every so many seconds one comes to look at a float that lies far from all.</summary>
    public const float Curiosity = 5;

    /// <summary>For so many seconds a fish stays on the line: at first, and after each turn.</summary>
    public const float Patience = 12, AfterTurn = 11;

    /// <summary>After so many seconds on the line it is tired, and each turn counts twice; after as many again thrice, and so on: a slow hand gets there, too.</summary>
    public const float Tires = 15;

    /// <summary>Who has lost so many fish in a row gets one that stays.</summary>
    public const int Mercy = 2;

    /// <summary>How many are in a pond that was left empty.</summary>
    public const int FewFish = 3;

    /// <summary>How many swim in when all are gone: a better rod calls more.</summary>
    public static int Shoal(int rod) => rod + Dice.Between(2, 5);
}
