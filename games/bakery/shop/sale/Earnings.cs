namespace Lumipa.Bakery;

/// <summary>What the shop has earned, as coins that pop up and fly to the gold: a few for a customer, many for the sale.</summary>
public static class Earnings
{
    public static Flow EarnFromCustomer(Vector2 customer) => FlyingReward.Earn(6, customer);
    public static Flow EarnFromSale() => FlyingReward.Earn(18, new Vector2(0.5f, -0.5f), spread: 3);
}
