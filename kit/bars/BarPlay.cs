namespace PlayKit;

/// <summary>What a scripted hand does with bars.</summary>
public static class BarPlay
{
    /// <summary>Waits until an item drifts into reach, pulls it out and lets it go somewhere.</summary>
    public static void TakeFromBar(this Play play, int item, Vector2 to) => play.TakeFromBar(item, () => to);

    /// <summary>Lets it go on a thing, which may still be on its way while the hand waits.</summary>
    public static void TakeFromBar(this Play play, int item, Component to) => play.TakeFromBar(item, () => Play.PlaceOf(to));

    static void TakeFromBar(this Play play, int item, Func<Vector2> to)
    {
        play.PullFromBar(item);
        play.Move(to());
        play.Release();
    }

    /// <summary>Pulls an item out and holds it.</summary>
    public static void PullFromBar(this Play play, int item)
    {
        var slot = play.Find(item);
        play.Press(slot.Input);
        play.Move(slot.Node.WorldPosition + slot.Bar.Out * 0.4f, 0.06f);
    }

    /// <summary>Taps an item.</summary>
    public static void TapOnBar(this Play play, int item) => play.Tap(play.Find(item).Input);

    /// <summary>Says that the choice is made.</summary>
    public static void Confirm(this Play play)
    {
        play.Until(() => play.Every<CheckBox>().Any(c => c.IsShow), "somebody asks whether it is enough");
        play.Tap(play.Every<CheckBox>().First(c => c.IsShow).Node.Find<UserInput>()!);
    }

    static BarSlot Find(this Play play, int item)
    {
        const float Reach = 0.6f;
        BarSlot? found = null;
        play.Until(() => play.Every<ItemBar>().FirstOrDefault(b => b.IsOpen) is { } bar && (found = bar.Slots.FirstOrDefault(s => s.Item == item && Camera.Area.Grow(-Reach).Contains(s.Node.WorldPosition) && InputManager.Instance.CanTouch(s.Input))) is not null,
            $"item {item} of a bar can be reached");
        return found!;
    }
}
