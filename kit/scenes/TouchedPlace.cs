namespace PlayKit;

/// <summary>A finger that finds nothing to do touches the place itself: lamps swing, plants shake, and who looks out of a wall is squashed a little.</summary>
public sealed class TouchedPlace : Component
{
    protected override void OnCreate() => InputManager.Instance.OnTouchStartEvent += Touch;
    protected override void OnDestroy() => InputManager.Instance.OnTouchStartEvent -= Touch;

    void Touch(ETouchType type, Vector2 point)
    {
        if (type == ETouchType.None && Scenes.Current!.Node.All<Backdrop>().Reverse().Any(place => place.Node.IsShown && place.Touch(point))) Sounds.Play("place_touched");
    }
}
