namespace Lumipa.Farm;

/// <summary>Buys the next one of its kind: shows who would come and what that costs, with a lock as long as the coins are short.</summary>
public sealed class BuyButton : Component
{
    const float Pressed = 0.8f, Quick = 0.1f, IconSize = 1.3f;
    readonly Sprite icon = new("cast/ui/heart");
    readonly Node face = new("face");
    readonly Node cover = new("cover") { new Sprite("farm/common/buy_cover") }, padlock = new Node("lock", 0, -0.02f) { new Sprite("cast/ui/lock") }.Sized(0.62f);
    readonly UserInput input = new() { useClick = true };
    readonly PriceTag tag = new();

    /// <summary>Who comes next, and for how much; none when all are there.</summary>
    public required Func<(Picture Icon, int Price)?> Offer { get; init; }

    public required Func<int, bool> CanPay { get; init; }

    /// <summary>The coins are short.</summary>
    public required string LockedSound { get; init; }

    /// <summary>The finger was lifted over it, and there are coins enough.</summary>
    public event Action? Bought;

    /// <summary>It pulses until it is pressed, with a hand that taps.</summary>
    public IdleHint Hint { get; private set; } = null!;

    protected override void OnCreate()
    {
        Node.Add(new SortGroup { Order = Shelf.Menu }, new Circle(0.8f), input, new Sprite("farm/common/buy"));
        face.Add(new Node("icon") { icon });
        Node.Add(face);
        Node.Add(cover);
        cover.Add(padlock);
        Node.Add(new Node("price", 0, -0.78f) { tag }.Sized(1.1f));
        tag.Read = () => Offer() is var (_, price) ? (price, CanPay(price)) : (0, true);
        Node.Add(Hint = new() { TapsAt = new(0.1f, -0.1f), Sound = "bee_2_bees_guide", Enabled = false });
        input.onPress += _ => { Sounds.Play("chicken_1_button_select"); Node.ScaleTo(Pressed, Quick); };
        input.onRelease += _ => { if (input.IsEnter) Try(); };
        input.Ended += _ => Node.ScaleTo(1, Quick);
        Refresh();
    }

    protected override void OnUpdate() => Refresh();

    void Refresh()
    {
        if (Offer() is not var (picture, price)) return;
        icon.Picture = picture;
        icon.Node.Scale = new(IconSize / Math.Max(icon.Area.Width, icon.Area.Height));
        icon.Node.Position = -icon.Area.Center * icon.Node.Scale;
        cover.Active = !CanPay(price);
        // Whoever can be had can hardly wait.
        face.Turn = cover.Active ? 0 : 7 * MathF.Sin(Clock.Time * 5);
        face.Position.Y = 0.08f + (cover.Active ? 0 : 0.07f * MathF.Abs(MathF.Sin(Clock.Time * 5)));
    }

    void Try()
    {
        if (cover.Active) { Sounds.Play(LockedSound); padlock.Protest(4); }
        else Bought?.Invoke();
    }

    /// <summary>The coins fly here; they are paid already.</summary>
    public void ShowPaid(int price)
    {
        Run(FarmScene.ShowPaid(price, Node.WorldPosition));
        Effects.Play(Effects.FlyUp(Paint.Yellow), Node.WorldPosition + new Vector2(0, -0.6f));
    }

    /// <summary>All have been bought.</summary>
    public async Flow Leave()
    {
        input.Interactable = false;
        await Node.PopOut(0.5f);
        Node.Active = false;
    }
}
