namespace Lumipa.Farm;

/// <summary>A piece of the dish that is taken in the hand, gone in one bite.</summary>
public class FoodPiece : GuestFood
{
    const int Lying = 1, Lifted = 3;

    public FoodPiece() => Sound = new() { Select = "restaurant_2_food_select", Put = "restaurant_2_food_put", Guide = "restaurant_2_spoon_guide" };

    public required Sprite Food { get; init; }

    public event Action? Done;

    protected override void EatFood()
    {
        IsReady = false;
        Node.Active = false;
        Done?.Invoke();
    }

    /// <summary>On the plate it lies behind its rim.</summary>
    protected override void OnLateUpdate() => Food.Order = Position == returnPos ? Lying : Lifted;
}
