namespace Lumipa.Bakery.Tests;

public class PlayTests
{
    [Fact]
    public void A_child_bakes_for_a_customer_sells_and_decorates()
    {
        using var play = Play.Start();
        PlayThroughs.Run("bakery", play);
        Assert.Equal((0, UserContentData._cake_cost - 3), (UserControl.UserContentData.ContentSlotData.Count, UserControl.Gold));
    }
}
